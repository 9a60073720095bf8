/** Length, length of the header, version, operation and sequence, big-endian; the body follows. */
export const rawHeaderLen = 16;
const packetOffset = 0;
const headerOffset = 4;
const verOffset = 6;
const opOffset = 8;
const seqOffset = 12;

const encoder = new TextEncoder();
const decoder = new TextDecoder();

export function buildFrame(op: number, body = ''): ArrayBuffer {
  // Lengths count bytes, not characters: the body "é" takes two, which makes a frame of 18.
  const bytes = encoder.encode(body);
  const frame = new Uint8Array(rawHeaderLen + bytes.length);
  const header = new DataView(frame.buffer);
  header.setInt32(packetOffset, frame.length);
  header.setInt16(headerOffset, rawHeaderLen);
  header.setInt16(verOffset, 1);
  header.setInt32(opOffset, op);
  header.setInt32(seqOffset, 1);
  frame.set(bytes, rawHeaderLen);
  return frame.buffer;
}

/**
 * Throws on fewer than 12 bytes, so `getMessage` turns away short frames first.
 */
export function readOp(frame: ArrayBuffer): number {
  return new DataView(frame).getInt32(opOffset);
}

/** The bodies of the packets that lie end to end behind the frame's own header. */
export function* readBodies(frame: ArrayBuffer): Generator<string> {
  const view = new DataView(frame);
  for (let at = rawHeaderLen; at < frame.byteLength;) {
    // With fewer than 16 bytes left there is no whole header to read: the length counts as 0 and
    // fails the check below.
    const packetLen = at + rawHeaderLen <= frame.byteLength ? view.getInt32(at + packetOffset) : 0;
    const headerLen = packetLen && view.getInt16(at + headerOffset);
    // What passes spans at least 16 bytes, so `at` moves on and the loop ends.
    if (headerLen < rawHeaderLen || packetLen < headerLen || at + packetLen > frame.byteLength) {
      throw new RangeError(`A packet of ${packetLen} bytes doesn't fit into its frame.`);
    }
    // Handed out before the next packet is checked: a broken one doesn't cost the bodies ahead of
    // it.
    yield decoder.decode(new Uint8Array(frame, at + headerLen, packetLen - headerLen));
    at += packetLen;
  }
}
