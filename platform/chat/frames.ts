/** The operations that this server knows. An answer has the number after its request's. */
export const ops = {
  OpHeartbeat: 3,
  OpAuth: 15,
  OpReceivedMsg: 23,
  OpConsumePushMsg: 101,
  OpConsumeRoomMsg: 103,
  OpPushMsg: 107,
  OpRoomMsg: 109,
  OpLotteryRoomMsg: 113,
  OpReceivePushMsg: 123,
  OpReceiveRoomMsg: 125,
  OpReceiveLotteryRoomMsg: 127,
  OpJoinRoomNotice: 207,
  OpLeaveRoomNotice: 211,
  OpDeleteRoom: 213,
  OpChangeRoomName: 217,
  OpChangeRoomNameNotice: 219,
  OpChangeRoomNotice: 221,
  OpChangeRoomNoticeNotice: 223,
  OpJoinLotteryRoom: 301,
  OpJoinLotteryRoomNotice: 303,
  OpLeaveLotteryRoom: 305,
  OpLeaveLotteryRoomNotice: 307,
  OpContacts: 401,
  OpRoomInfo: 403,
  OpRefreshContactsNotice: 405,
  OpPullMessageGroup: 601,
  OpPullMessage: 603,
} as const;
export type OpName = keyof typeof ops;

const names = new Map(Object.entries(ops).map(([name, op]) => [op as number, name as OpName]));
export const nameOf = (op: number): OpName | undefined => names.get(op);

const HEADER = 16;

export interface Frame {
  op: number;
  body: string;
}

/** Undefined for a frame whose header isn't true. */
export function readFrame(data: Buffer): Frame | undefined {
  // Reading header fields from a shorter buffer would throw.
  if (data.length < HEADER) return undefined;
  const length = data.readInt32BE(0);
  // The length counts the header too and has to match exactly what arrived, so a frame that is cut
  // short or has bytes left over is refused.
  const honest = length === data.length && data.readInt16BE(4) === HEADER && data.readInt16BE(6) === 1 && data.readInt32BE(12) === 1;
  return honest ? { op: data.readInt32BE(8), body: data.toString('utf8', HEADER) } : undefined;
}

/** One frame around any number of packets, each with a header of its own. */
export function writeFrame(op: number, bodies: string[]): Buffer {
  // Buffer.from turns the text into UTF-8 first, so lengths count bytes and not characters. Two
  // bodies of 5 and 7 bytes become packets of 21 and 23, and the frame around them is 16 + 44 = 60
  // bytes long.
  const packets = bodies.map((body) => packet(op, Buffer.from(body)));
  return packet(op, Buffer.concat(packets));
}

function packet(op: number, body: Buffer): Buffer {
  // Big-endian: the whole length at 0, the header's length at 4, the op at 8. readFrame tests the
  // same places, so both must change together.
  const header = Buffer.alloc(HEADER);
  header.writeInt32BE(HEADER + body.length, 0);
  header.writeInt16BE(HEADER, 4);
  header.writeInt16BE(1, 6);
  header.writeInt32BE(op, 8);
  header.writeInt32BE(1, 12);
  return Buffer.concat([header, body]);
}
