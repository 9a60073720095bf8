import { md5 } from 'js-md5';

export const loginSettings = {
  sign: '5F2C1E8A9B7D4036A1C8E4F7D2B90563',
  /** Characters of the device identifier that go twice into the captcha proof. */
  proofCount: 4,
  proofDigest: (text: string): string => md5(text),
};
