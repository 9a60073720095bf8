/**
 * Puts into the built `index.html` what makes a browser ask for the first page's code together with the main file,
 * instead of after it has come and run; and for what Ionic needs later, as soon as that page is drawn.
 */
import { readFileSync, readdirSync, writeFileSync } from 'node:fs';

const index = 'dist/index.html';
const html = readFileSync(index, 'utf8');
const read = (file: string) => readFileSync(`dist/${file}`, 'utf8');

/** A file, and what the browser has to have before it runs. */
function withImports(file: string, found = new Set<string>()): Set<string> {
  if (found.has(file)) return found;
  found.add(file);
  for (const [, needed] of read(file).matchAll(/(?:from|import)\s*["'`]\.\/([\w-]+\.js)["'`]/g)) withImports(needed, found);
  return found;
}

const main = /main-[\w-]+\.js/.exec(html)![0];
const ofMain = withImports(main);
const codeOf = (page: string) => {
  const loader = new RegExp(`${page}:\\(\\)=>import\\(["'\`]\\./([\\w-]+\\.js)`);
  const chunk = [...ofMain].map((file) => loader.exec(read(file))?.[1]).find(Boolean);
  if (!chunk) throw new Error(`The build has no code of its own for ${page}.`);
  return [...withImports(chunk)].filter((file) => !ofMain.has(file));
};

// Ionic asks for some code that the main file already has through little files, when a list or a second page appears.
// It can't do without, and the line may be gone by then.
const handsOn = /^import\{[^}]*\}from["'`]\.\/main-[\w-]+\.js["'`];export\{[^}]*\};?\s*$/;
const little = readdirSync('dist').filter((file) => file.endsWith('.js') && handsOn.test(read(file)));
if (!little.length) throw new Error('The build has none of the little files that Ionic asks for.');

// As the app itself finds out: who has logged in on this browser has left something there. Browsers never ask again for a
// module that nobody answers for, nor Firefox for one that got lost: what can wait is only fetched. Without an answer, that
// would hold up all who ask for the same.
const script = `(function(){try{var k=localStorage.getItem('sealed token')}catch(e){}
function get(f){var c=new AbortController();setTimeout(function(){c.abort()},15000)
fetch(f,{signal:c.signal}).catch(function(){setTimeout(get,3000,f)})}
function load(f){var l=document.createElement('link');l.rel='modulepreload';l.href=f;document.head.appendChild(l)}
(k&&!location.hash?${JSON.stringify(codeOf('HomePage'))}:[]).forEach(/Firefox/.test(navigator.userAgent)?get:load);
document.addEventListener('ionNavDidChange',function(){${JSON.stringify(little)}.forEach(function(f){setTimeout(get,200,f)})},{capture:true,once:true})})()`;

writeFileSync(
  index,
  html.replace('</head>', () => `<script>${script}</script></head>`),
);
