/*
 * Checks the app's sources against the oldest browser versions that the project's browserslist
 * configuration names. A table of web features is first reduced to one map, from the name of what
 * is lacking to the browsers that lack it, and both tests read that map. One walks the TypeScript
 * syntax trees and asks the type checker where a name is declared; the other searches the styles
 * with regular expressions.
 */
import assert from 'node:assert/strict';
import { readFileSync, readdirSync } from 'node:fs';
import { test } from 'node:test';
import { fileURLToPath } from 'node:url';
import browserslist from 'browserslist';
import ts from 'typescript';
import { features } from 'web-features';

const root = fileURLToPath(new URL('../', import.meta.url));

/** What `.browserslistrc` calls them, and what the table of features does. */
const names = { chrome: 'chrome_android', edge: 'edge', firefox: 'firefox', safari: 'safari', ios_saf: 'safari_ios' } as const;
const oldest = Object.entries(names).map(([name, browser]) => {
  const ours = browserslist(null, { path: root }).filter((each) => each.startsWith(`${name} `));
  // A range such as "17.4-17.5" counts as its lower end, because `parseFloat` stops at the hyphen.
  return { browser, version: Math.min(...ours.map((each) => parseFloat(each.split(' ')[1]))) };
});

/** What one of them lacks, and since when there is any: "Element.checkVisibility" -> "safari_ios 17.4". */
const lacking = new Map<string, string>();
for (const feature of Object.values(features)) {
  const table = feature.kind === 'feature' ? feature.status.by_compat_key : undefined;
  for (const [key, { support }] of Object.entries(table ?? {})) {
    // Negated on purpose: "never" parses to NaN, and every comparison with NaN is false, so a
    // plain `>` would take a missing feature for a supported one. "≤37" is read as 37.
    const late = oldest.filter(({ browser, version }) => !(parseFloat(support[browser]?.replace('≤', '') ?? 'never') <= version));
    const since = late.map(({ browser }) => `${browser} ${support[browser] ?? 'never'}`).join(', ');
    // Cuts keys to the form that `ownerOf` and a member's name make together:
    // "api.Element.checkVisibility" becomes "Element.checkVisibility", and members of the window
    // lose their owner.
    if (since) lacking.set(key.replace(/^(api|javascript\.builtins)\.(Window\.)?|_static$/g, ''), since);
  }
}
// iPhones open windows, only without a size of their own. The other one is Angular's, who puts something else in its place.
for (const fine of ['open', 'css.selectors.host-context']) lacking.delete(fine);

const lastOf = (key: string) => key.slice(key.lastIndexOf('.') + 1);

test('no code counts on what one of our browsers lacks, unless it asks: `navigator.locks?.request(...)`', () => {
  const { config } = ts.readConfigFile(`${root}tsconfig.app.json`, ts.sys.readFile);
  const { fileNames, options } = ts.parseJsonConfigFileContent(config, ts.sys, root);
  const program = ts.createProgram(fileNames, options);
  const checker = program.getTypeChecker();
  const late = new Set([...lacking.keys()].map(lastOf));
  const found: string[] = [];
  const look = (node: ts.Node): void => {
    ts.forEachChild(node, look);
    if (!ts.isIdentifier(node) || !late.has(node.text) || ts.isPartOfTypeNode(node)) return;
    // Steps out to the expression that uses the name. For `locks` in `navigator.locks?.request`
    // that is the outer access, whose question mark shows that the code asks first.
    const { parent } = ts.isPropertyAccessExpression(node.parent) ? node.parent : node;
    if ('questionDotToken' in parent && parent.questionDotToken) return;
    for (const declaration of checker.getSymbolAtLocation(node)?.declarations ?? []) {
      // A method of the app or of a package may share its name with a lacking one; only
      // declarations from TypeScript's own libraries count.
      if (!program.isSourceFileDefaultLibrary(declaration.getSourceFile())) continue;
      const owner = ownerOf(declaration);
      // Nobody gets at a part of what is lacking as a whole without having asked for that.
      const since = lacking.has(owner) ? undefined : lacking.get(owner ? `${owner}.${node.text}` : node.text);
      if (since) found.push(`${owner}.${node.text} (${since}): ${node.getSourceFile().fileName.slice(root.length)}`);
    }
  };
  for (const file of program.getSourceFiles()) if (file.fileName.startsWith(`${root}src/`)) look(file);
  assert.deepEqual(found, []);
});

/** "Array", or "Intl.NumberFormat"; empty for what stands on the window. */
function ownerOf({ parent }: ts.Declaration): string {
  // Static members are often declared in a type literal on a variable, as in `declare var X: { …
  // }`, so the name is one level further up.
  const owner = ts.isTypeLiteralNode(parent) ? parent.parent : parent;
  const name = ts.isInterfaceDeclaration(owner) || ts.isVariableDeclaration(owner) ? owner.name.getText() : '';
  const space = ts.findAncestor(parent, ts.isModuleDeclaration)?.name.text;
  return [space, name.replace(/^Window$|^Readonly|Constructor$/, '')].filter(Boolean).join('.');
}

test('no style needs a rule, selector or function that one of our browsers lacks', () => {
  const patterns = [...lacking].flatMap(([key, since]) => {
    const [, kind] = /^css\.(at-rules|selectors|types)\./.exec(key) ?? [];
    // The lookbehind keeps a function's name from matching at the end of a longer one, such as
    // `min(` in `my-min(`.
    const look = { 'at-rules': `@${lastOf(key)}\\b`, selectors: `:${lastOf(key)}\\b`, types: `(?<![\\w.-])${lastOf(key)}\\(` }[kind];
    return look ? [{ look: new RegExp(look), since }] : [];
  });
  const found = readdirSync(`${root}src`, { recursive: true, encoding: 'utf8' }).flatMap((file) => {
    if (!/\.(scss|ts)$/.test(file)) return [];
    const text = readFileSync(`${root}src/${file}`, 'utf8');
    // In TypeScript files only the literals after `styles:` are searched; `\1` ends each at the
    // same kind of quote that opened it.
    const styles = file.endsWith('.ts') ? [...text.matchAll(/styles: (['"`])[^]*?\1/g)].join('\n') : text;
    return patterns.flatMap(({ look, since }) => (look.test(styles) ? [`${look.exec(styles)} (${since}): ${file}`] : []));
  });
  assert.deepEqual(found, []);
});
