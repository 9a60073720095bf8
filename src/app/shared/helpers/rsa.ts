/**
 * PKCS#1 v1.5 in Base64, with a public key as PEM or as the bare Base64 of it. Null when the key is missing or cannot
 * be used: the caller decides what goes out then.
 */
export async function rsaEncrypt(text: string, publicKey: string | null | undefined): Promise<string | null> {
  if (!publicKey) return null;
  try {
    const { JSEncrypt } = await import('jsencrypt');
    const rsa = new JSEncrypt();
    rsa.setPublicKey(publicKey);
    return rsa.encrypt(text) || null;
  } catch {
    return null;
  }
}
