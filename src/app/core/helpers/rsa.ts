import { loadCode, orReload } from './code';
import { whenDrawn } from './drawn';

/** Bytes of every block that the text cannot use. */
const PADDING = 11;

const encryption = () => loadCode('encryption', () => import('jsencrypt'));

/** For pages that will need it: sent without it, a form is lost when the app has to start anew. */
export const prepareRsa = () => void whenDrawn().then(() => encryption().catch(() => undefined));

/**
 * PKCS#1 v1.5 in Base64, with a public key as PEM or as the bare Base64 of it. Null when the key is missing, cannot
 * be used or is too short for the text: the caller decides what goes out then. Fails when its code can't be had.
 */
export async function rsaEncrypt(text: string, publicKey: string | null | undefined, beforeReload?: () => unknown): Promise<string | null> {
  if (!publicKey) return null;
  const { JSEncrypt } = await encryption().catch((error) => orReload(error, beforeReload));
  try {
    const rsa = new JSEncrypt();
    rsa.setPublicKey(publicKey);
    const sealed = rsa.encrypt(text) || null;
    // The package cuts a text that doesn't fit, and says nothing.
    return sealed && new TextEncoder().encode(text).length <= atob(sealed).length - PADDING ? sealed : null;
  } catch {
    return null;
  }
}
