import { constants, generateKeyPairSync, privateDecrypt, type KeyObject } from 'node:crypto';
import type { World } from '../world.ts';
import { refuse, text, type Routes } from './call.ts';

/** The key with which clients encrypt passwords and answers. */
export const secrets: Routes = {
  'GET app/encrypt/key': { anyone: ({ world }) => world.state(keyPair).publicKey.export({ type: 'spki', format: 'pem' }) },
};

const keyPair = (): { publicKey: KeyObject; privateKey: KeyObject } => generateKeyPairSync('rsa', { modulusLength: 2048 });

/** A password or an answer in a body whose `encrypt` says whether it is encrypted. */
export function secret(world: World, body: unknown, field: string): string {
  const value = text(body, field);
  const encrypted = Number((body as { encrypt: unknown }).encrypt) === 1;
  return encrypted ? decrypt(value, world.state(keyPair).privateKey) : value;
}

/**
 * Takes the PKCS#1 v1.5 padding off by hand: Node's own way gives random bytes for what was encrypted with another key,
 * and they could become somebody's password.
 */
function decrypt(value: string, key: KeyObject): string {
  const failed = '密码解密失败，请重试！';
  try {
    const block = privateDecrypt({ key, padding: constants.RSA_NO_PADDING }, Buffer.from(value, 'base64'));
    const end = block.indexOf(0, 2);
    if (block[0] !== 0 || block[1] !== 2 || end < 10) return refuse(failed);
    return block.toString('utf8', end + 1);
  } catch {
    return refuse(failed);
  }
}
