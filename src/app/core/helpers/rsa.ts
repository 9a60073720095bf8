import { loadCode } from './code';

/** Bytes of every block that the text cannot use. */
const PADDING = 11;

/**
 * PKCS#1 v1.5 in Base64, with a public key as PEM or as the bare Base64 of it. Null when the key is missing, cannot
 * be used or is too short for the text: the caller decides what goes out then. Fails when its code can't be had.
 */
export async function rsaEncrypt(text: string, publicKey: string | null | undefined): Promise<string | null> {
  if (!publicKey) return null;
  const { JSEncrypt } = await loadCode(() => import('jsencrypt'));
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
