import { compressToBase64 } from 'lz-string';
import { loginSettings } from '../../../settings/login-settings';
import { rsaEncrypt } from '../../core/helpers/rsa';
import type { LoginRequest } from '../../services/user.provider';
import type { LoginState } from './reducer';

/** Without a usable key the password goes out as typed: servers accept both and are told which. */
export async function loginRequest(
  { username, password, captcha, deviceID }: LoginState,
  key: string | null,
  beforeReload?: () => unknown,
): Promise<LoginRequest> {
  const typed = password ?? '';
  const encrypted = await rsaEncrypt(typed, key, beforeReload);
  return {
    encrypt: encrypted ? '1' : '0',
    username: username ?? '',
    password: encrypted ?? typed,
    sign: loginSettings.sign,
    ...(captcha && { captcha }),
    randtx: captchaProof(deviceID, captcha),
    deviceID,
  };
}

function captchaProof(deviceID: string, captcha: string | undefined): string {
  if (!deviceID || !captcha) return '';
  const { proofCount, proofDigest } = loginSettings;
  const device = deviceID + deviceID.slice(0, proofCount) + deviceID + deviceID.slice(-proofCount);
  return compressToBase64(proofDigest(captcha.toLowerCase() + compressToBase64(device)));
}
