/*
 * Tests the messaging socket against a running platform, with a small client that builds and takes
 * apart the binary frames itself. What arrives is kept in a list, and a test takes out the first
 * entry with the op it wants, waiting if there is none yet. The tests share one platform, so what
 * one of them writes is still there for the next, and message ids must not be reused by accident:
 * a known id is not posted again.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { WebSocket } from 'ws';
import { ops, type OpName } from './chat/frames.ts';
import { startPlatform, type Platform } from './platform.ts';
import { Client } from './test-client.ts';

let platform: Platform;
before(async () => (platform = await startPlatform()));
after(() => platform.close());

/** Speaks to the messaging socket as the client does. */
class Talker {
  readonly #socket: WebSocket;
  /**
   * What has arrived and was not yet taken, in order of arrival.
   */
  readonly #heard: { op: number; data: any }[] = [];
  readonly closed: Promise<unknown>;
  #wake = () => undefined as void;

  constructor(line: string) {
    // Replaces the first "http" alone, which also turns "https" into "wss".
    this.#socket = new WebSocket(`${line.replace('http', 'ws')}/app/goim`);
    this.closed = new Promise((resolve) => this.#socket.on('close', resolve));
    this.#socket.on('message', (frame: Buffer) => {
      const op = frame.readInt32BE(8);
      // A bare header, such as the reply to a login, is recorded with empty data so that hear can
      // find it.
      if (frame.length === 16) this.#heard.push({ op, data: {} });
      // Behind the outer header come inner frames, each with a 16-byte header that starts with its
      // own full length. Bodies of 10 and 20 bytes begin their frames at 16 and 42, and the whole
      // ends at 78.
      for (let at = 16; at < frame.length; at += frame.readInt32BE(at)) {
        const data = JSON.parse(frame.toString('utf8', at + 16, at + frame.readInt32BE(at)));
        if (data.payload) data.payload = JSON.parse(data.payload);
        this.#heard.push({ op, data });
      }
      this.#wake();
    });
  }

  /**
   * A given length is written into the header in place of the true one, to make a header that
   * lies.
   */
  async say(op: number, body: object | string = '', length?: number): Promise<void> {
    // The ws library throws when something is sent while the socket is still connecting.
    if (this.#socket.readyState === WebSocket.CONNECTING) await new Promise((resolve) => this.#socket.once('open', resolve));
    const text = Buffer.from(typeof body === 'string' ? body : JSON.stringify(body));
    const header = Buffer.alloc(16);
    header.writeInt32BE(length ?? 16 + text.length, 0);
    // Two 16-bit numbers in one write: the header's size of 16 in the upper half and 1 in the
    // lower.
    header.writeInt32BE((16 << 16) + 1, 4);
    header.writeInt32BE(op, 8);
    header.writeInt32BE(1, 12);
    this.#socket.send(Buffer.concat([header, text]));
  }

  /**
   * Takes the entry out, so that the next call with the same op gets the next one. There is room
   * for one waiting resolver, so a talker must not wait in two calls at once.
   */
  async hear(op: number): Promise<any> {
    for (;;) {
      const index = this.#heard.findIndex((each) => each.op === op);
      if (index >= 0) return this.#heard.splice(index, 1)[0].data;
      await new Promise<void>((resolve) => (this.#wake = resolve));
    }
  }

  /**
   * The reply is found by its op alone, not by messageID, so requests of the same name must be
   * asked one after the other.
   */
  async ask(name: OpName, payload?: object, messageID = `M${Math.random()}`): Promise<any> {
    await this.say(ops[name], { messageID, payload: payload && JSON.stringify(payload) });
    return this.hear(ops[name] + 1);
  }

  /**
   * The id goes into the payload and serves as messageID, since the platform refuses a message
   * where the two differ. Passing the same id again repeats the message.
   */
  write(receiver: string, content: string, id = `M${Math.random()}`): Promise<any> {
    return this.ask('OpPushMsg', { id, receiver, content, messageType: 'TEXT', opType: 0 }, id);
  }
}

const userID = (userName: string) => platform.world.members.get(userName)!.userID;

async function enter(userName: string): Promise<{ talker: Talker; client: Client }> {
  const client = await new Client(platform.url).enter(userName);
  const talker = new Talker(platform.lines[1]);
  await talker.say(ops.OpAuth, client.token);
  await talker.hear(ops.OpAuth + 1);
  return { talker, client };
}

test('nobody is heard before the login, nor with a wrong token or a header that lies', async () => {
  const { token } = await new Client(platform.url).enter('demo');
  // A request before the login, an unknown token, and a good token under a header that claims 20
  // bytes. Each must end in a closed socket; if one stayed open, the wait below would never
  // finish.
  for (const [op, body, length] of [
    [ops.OpContacts, { messageID: 'm' }],
    [ops.OpAuth, 'nobody'],
    [ops.OpAuth, token, 20],
  ] as const) {
    const talker = new Talker(platform.url);
    await talker.say(op, body, length);
    await talker.closed;
  }
});

test('a message is one message however often it is sent, and is kept until it is stored', async () => {
  const { talker: demo } = await enter('demo');
  assert.equal((await demo.write(userID('player'), '你好', 'm1')).success, true);
  // The repeat is answered with success as well; that it made no second letter shows when the
  // messages are pulled.
  assert.equal((await demo.write(userID('player'), '你好', 'm1')).success, true);
  assert.equal((await demo.write(userID('moved'), '?')).success, false);
  await demo.write(userID('player'), '在吗', 'm2');

  // The player enters only now, so that the messages have to wait in the box instead of being
  // pushed.
  const { talker: player } = await enter('player');
  // Keeps the private conversations, whose ids contain "_"; the seeded group has a letter waiting
  // for the player too.
  const waiting = async () => (await player.ask('OpPullMessageGroup')).groupIDs.filter((id: string) => id.includes('_'));
  const [groupID] = await waiting();
  const { messages } = await player.ask('OpPullMessage', { groupID });
  assert.deepEqual(
    messages.map((item: any) => [item.messageID, JSON.parse(item.payload).content]),
    [
      ['m2', '在吗'],
      ['m1', '你好'],
    ],
  );
  // Storing m2 also stores m1, which came before it, so the conversation drops out of the list.
  await player.ask('OpConsumePushMsg', { roomID: userID('demo') }, 'm2');
  assert.deepEqual(await waiting(), []);

  // The player is connected by now, so m3 comes as a push without being pulled.
  await demo.write(userID('player'), '现在', 'm3');
  assert.deepEqual((await player.hear(ops.OpReceivePushMsg)).payload.id, 'm3');
  // The same receiver was accepted a moment ago, so the refusal that follows can only come from
  // this fault.
  platform.fault('OpPushMsg', { refuse: '', times: 1 });
  assert.equal((await demo.write(userID('player'), 'no')).success, false);
});

test('a group belongs to its owner, and its members hear of every change', async () => {
  const [{ talker: demo, client }, { talker: player }] = [await enter('demo'), await enter('player')];
  const invite = { roomID: 'G1', userIDs: [userID('player')], sendTime: 1 };
  // The room is created over HTTP, yet the notice reaches the player on the socket. The payload is
  // JSON inside JSON here as well.
  const answer = await client.ask('POST', 'app/imapi/createRoom', { messageID: 'c1', payload: JSON.stringify(invite) });
  assert.deepEqual([answer.success, (answer as any).messageID], [true, 'c1']);
  assert.equal((await player.hear(ops.OpJoinRoomNotice)).payload.roomID, 'G1');

  // The player is a member but not the owner, so the new name must be refused.
  assert.equal((await player.ask('OpChangeRoomName', { roomID: 'G1', roomName: '我的' })).success, false);
  await demo.ask('OpChangeRoomName', { roomID: 'G1', roomName: '新名' });
  assert.equal((await player.hear(ops.OpChangeRoomNameNotice)).payload.roomName, '新名');
  const info = await player.ask('OpRoomInfo', { roomID: 'G1' });
  // The invitation listed the player alone; the second user is demo, who created the room.
  assert.deepEqual([info.roomName, info.users.length], ['新名', 2]);
});
