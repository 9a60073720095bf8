/*
 * Steers a running platform through plain addresses. The handler takes the second part of the path
 * as a command's name, looks it up in a table and calls it with the platform and the query. The
 * result goes out as JSON, or as it stands when it is already Content. Without a name it serves a
 * page of forms whose fields are the same query parameters, so browser, curl and tests take one
 * path. Nothing is remembered here; what a command changes lives in the platform.
 */
import { Content } from './api/call.ts';
import type { Fault } from './faults.ts';
import type { Platform } from './platform.ts';
import { HttpError, type Address, type Reply } from './wire.ts';

/**
 * What a command returns becomes the answer; one that returns nothing is answered with "done".
 */
type Command = (platform: Platform, query: URLSearchParams) => unknown;

/** The platform's controls for a browser or curl. The page under "/control" has a form for each. */
const commands: Record<string, Command> = {
  // A form also submits the fields left empty, as empty strings. That is why the defaults in this
  // table mostly use `||`, which replaces those as well as missing ones.
  fault: (platform, query) => platform.fault(query.get('request') || '*', readFault(query)),
  clear: (platform) => platform.clearFaults(),
  captcha: (platform, query) => platform.captcha(query.get('deviceID') ?? ''),
  // Silences unless told "0", so the bare address silences too.
  silence: (platform, query) => platform.silence(query.get('silent') !== '0'),
  draw: (platform, query) => platform.draw(query.get('lotteryID') || 'ffssc', query.get('openCode') || undefined),
  // Here `??` keeps an amount of 0, while an empty or missing field gives 88.
  win: (platform, query) => platform.win(query.get('member') || 'demo', readNumber(query, 'amount') ?? 88),
  reward: (platform, query) =>
    platform.push({ type: 'REWARD_COUNT', message: { items: readNumber(query, 'count') ?? 1 } }, query.get('member') || undefined),
  write: ({ chats }, query) =>
    chats.write(query.get('from') || 'chief', query.get('to') || 'demo', query.get('text') || '在吗？', readNumber(query, 'count')),
  connection: ({ chats }, query) => {
    const what = query.get('what');
    // Anything other than "silent" or "speak" counts as a cut, and so does a missing value.
    chats.connection(query.get('member') || 'demo', what === 'silent' || what === 'speak' ? what : 'cut');
  },
  letters: ({ chats }, query) => table(chats.letters(readNumber(query, 'limit'))),
  version: (platform, query) => platform.release(query.get('version') || '9.9.9'),
};

export function createControl(platform: Platform): (address: Address) => Reply {
  return ({ segments, query }) => {
    // The first segment is the "control" that led here.
    const [, name] = segments;
    if (!name) return { status: 200, headers: { 'Content-Type': 'text/html; charset=utf-8' }, body: page };
    // Looks at the table's own keys, so that a name like "constructor" gives a 404 instead of
    // finding an inherited function.
    if (!Object.hasOwn(commands, name)) throw new HttpError(404);
    const result = commands[name](platform, query);
    if (result instanceof Content) return { status: 200, headers: { 'Content-Type': result.type }, body: result.body };
    // `??` replaces null and undefined alone, so a result of false or 0 is still shown as such.
    return { status: 200, headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(result ?? 'done') };
  };
}

function table(rows: Record<string, string>[]): Content {
  // Turns "<" and "&" into references with the numbers 60 and 38, so that markup inside a message
  // shows as text. A single pass does both, and so the "&" of a new reference isn't replaced
  // again.
  const escape = (text: string) => text.replace(/[<&]/g, (sign) => `&#${sign.charCodeAt(0)};`);
  // The closing tags of rows and cells are left out, which HTML allows.
  const cells = (values: string[]) => `<tr>${values.map((value) => `<td>${escape(value)}`).join('')}`;
  // The headings are the keys of the first row and the other rows give just their values, so the
  // rows must have the same keys in the same order. No rows at all gives an empty heading.
  const body = [Object.keys(rows[0] ?? {}), ...rows.map((row) => Object.values(row))].map(cells).join('\n');
  return new Content('text/html; charset=utf-8', `<!doctype html><table cellpadding="4">${body}</table>`);
}

/**
 * Fields that are empty or missing become undefined. The two checkboxes count by presence, since a
 * browser leaves an unticked one out; in a typed address, "done=0" therefore switches it on as
 * well. A "lost" other than the two known words is ignored.
 */
function readFault(query: URLSearchParams): Fault {
  const lost = query.get('lost');
  return {
    delay: readNumber(query, 'delay'),
    refuse: query.get('refuse') || undefined,
    code: readNumber(query, 'code'),
    status: readNumber(query, 'status'),
    lost: lost === 'cut' || lost === 'silent' ? lost : undefined,
    done: query.has('done'),
    twice: query.has('twice'),
    times: readNumber(query, 'times'),
  };
}

function readNumber(query: URLSearchParams, field: string): number | undefined {
  const text = query.get(field);
  // Must come before the conversion, because Number('') is 0 and an empty field would otherwise
  // count as a zero.
  if (!text) return undefined;
  const value = Number(text);
  // Written as a negation to catch NaN too: "abc" and "-5" are answered with 400, while "0" and
  // "0.5" pass.
  if (!(value >= 0)) throw new HttpError(400, `${field} must be a number`);
  return value;
}

/**
 * The field names must match what the commands read from the query, and the placeholders repeat
 * the defaults set there, so a change on one side needs the other. The forms use GET, as none
 * names a method, and most answers land in the frame at the bottom. The table of messages targets
 * a name that no frame has, so a browser opens it in a window of its own.
 */
const page = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Local platform</title>
<style>
  body { font: 14px/1.6 system-ui; max-width: 640px; margin: 24px auto; padding: 0 16px }
  form { display: flex; flex-wrap: wrap; gap: 8px; padding: 12px 0; border-top: 1px solid #ddd }
  input { width: 150px } input[type=checkbox] { width: auto } p { flex-basis: 100%; margin: 0 }
</style>
<h1>Local platform</h1>
<p>Each form calls an address that curl and tests can call too. What it does holds on every line and in the test area.</p>
<form action="/control/fault" target="answer">
  <p>Spoil requests. "*" stands for anything; fields left empty do nothing.</p>
  <input name="request" placeholder="POST app/login">
  <input name="delay" placeholder="delay in ms">
  <input name="refuse" placeholder="refuse with this message">
  <input name="code" placeholder="refuse with this code: 22003">
  <input name="status" placeholder="HTTP status: 401, 500">
  <select name="lost"><option value="">answered</option><option value="cut">cut off</option><option value="silent">never answered</option></select>
  <input name="times" placeholder="how often (always)">
  <label><input type="checkbox" name="done"> takes effect all the same</label>
  <label><input type="checkbox" name="twice"> arrives twice (chats)</label>
  <button>Spoil</button>
</form>
<form action="/control/clear" target="answer"><button>All requests work again</button></form>
<form action="/control/silence" target="answer">
  <p>Push sockets</p>
  <button name="silent" value="1">Fall silent</button> <button name="silent" value="0">Speak again</button>
</form>
<form action="/control/draw" target="answer">
  <p>A draw before its time</p>
  <input name="lotteryID" placeholder="ffssc"> <input name="openCode" placeholder="1,2,3,4,5"> <button>Draw</button>
</form>
<form action="/control/win" target="answer">
  <p>A win</p>
  <input name="member" placeholder="demo"> <input name="amount" placeholder="88"> <button>Pay</button>
</form>
<form action="/control/reward" target="answer">
  <p>Red packets to open</p>
  <input name="member" placeholder="everybody"> <input name="count" placeholder="1"> <button>Announce</button>
</form>
<form action="/control/write" target="answer">
  <p>Write in a chat, as a member or "clerk", to a member or a group (OWNGROUP, APPLEGROUP)</p>
  <input name="from" placeholder="chief"> <input name="to" placeholder="demo"> <input name="text" placeholder="在吗？">
  <input name="count" placeholder="how many (1)"> <button>Write</button>
</form>
<form action="/control/connection" target="answer">
  <p>A member's chat connections. Their operations can be spoiled above by name: OpPushMsg, OpPushMsgReply</p>
  <input name="member" placeholder="demo">
  <button name="what" value="cut">Cut off</button> <button name="what" value="silent">Fall silent</button> <button name="what" value="speak">Speak again</button>
</form>
<form action="/control/letters" target="letters"><button>What became of each message</button></form>
<form action="/control/version" target="answer">
  <p>The installed app's newest version</p>
  <input name="version" placeholder="9.9.9"> <button>Release</button>
</form>
<iframe name="answer" title="Answer" style="width:100%;height:60px;border:1px solid #ddd"></iframe>
</html>`;
