/*
 * Drives the platform over real HTTP in the client's wire format. Requests go through one method
 * that packs the body and adds the token, and API calls add the unpacking of the answer on top. A
 * successful login stores the token that later requests carry.
 */
import assert from 'node:assert/strict';
import { constants, createHash, publicEncrypt } from 'node:crypto';
import LZString from 'lz-string';

export interface Answer {
  success: boolean;
  items: any;
  errorMessage?: string;
  errorCode?: number;
  totalPage?: number;
}

/** Speaks to the platform as the client does, for tests. */
export class Client {
  token = '';
  readonly line: string;
  readonly deviceID = String(Date.now());

  constructor(line: string) {
    this.line = line;
  }

  async fetch(method: string, path: string, body: unknown = null, compressed = true): Promise<Response> {
    const headers: Record<string, string> = { 'Content-Type': 'application/json' };
    // The header and the packed body belong together: the server looks for `data` only when this
    // header is "1".
    if (compressed) headers.encrypt = '1';
    if (this.token) headers.Authorization = this.token;
    const sent = compressed ? { data: LZString.compressToBase64(JSON.stringify(body)) } : body;
    return fetch(`${this.line}/${path}`, { method, headers, body: method === 'GET' ? undefined : JSON.stringify(sent) });
  }

  async ask(method: string, path: string, body?: unknown): Promise<Answer> {
    const response = await this.fetch(method, path, body);
    assert.equal(response.status, 200, `${method} ${path}`);
    // The answer is wrapped twice: a JSON string holds the compressed text, and that text is JSON
    // again.
    return JSON.parse(LZString.decompressFromBase64((await response.json()) as string));
  }

  async encrypt(text: string): Promise<string> {
    const { items: key } = await this.ask('GET', 'app/encrypt/key');
    return publicEncrypt({ key, padding: constants.RSA_PKCS1_PADDING }, Buffer.from(text)).toString('base64');
  }

  async login(username: string, { password = 'a123456', captcha = '0000' } = {}): Promise<Answer> {
    const device = this.deviceID + this.deviceID.slice(0, 4) + this.deviceID + this.deviceID.slice(-4);
    // The captcha is put in lower case before hashing, so "AbCd" and "abcd" give the same digest.
    const digest = createHash('md5').update(captcha.toLowerCase() + LZString.compressToBase64(device));
    const answer = await this.ask('POST', 'app/login?ga=1', {
      encrypt: '1',
      username,
      password: await this.encrypt(password),
      sign: '5F2C1E8A9B7D4036A1C8E4F7D2B90563',
      captcha,
      randtx: LZString.compressToBase64(digest.digest('hex')),
      deviceID: this.deviceID,
    });
    if (answer.success) this.token = answer.items.token;
    return answer;
  }

  /** A login to its end, for members of whom nothing more is asked. */
  async enter(username: string): Promise<this> {
    assert.ok((await this.login(username)).success);
    // Needs the token of the login before it. The leading slash makes a double one in the URL,
    // which the server drops when it splits the path.
    assert.ok((await this.ask('GET', '/app/mem/location/verify')).success);
    return this;
  }

  async userInfo(): Promise<any> {
    return (await this.ask('GET', 'app/account/user_info')).items;
  }
}
