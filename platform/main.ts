/*
 * Starts the platform on the port that the environment names, or 4200, and prints its addresses
 * and logins.
 */
import { EASY_CAPTCHA } from './api/captcha.ts';
import { CASH_PASSWORD, PASSWORD } from './api/members.ts';
import { REFERRAL } from './api/registration.ts';
import { startPlatform } from './platform.ts';

/**
 * With `||`, an empty `PORT` gives 4200 as well.
 */
const port = Number(process.env.PORT || 4200);

try {
  const { url, lines } = await startPlatform({ port });
  console.log(`
  The app            ${url}/
  as installed       ${url}/?phone=android   ${url}/?phone=ios
  Log in as          demo   password ${PASSWORD}   captcha ${EASY_CAPTCHA}   cash password ${CASH_PASSWORD}
  Others             player and Apple88 (below demo), chief (above), bind (binds an authenticator: 123456), guard (has one), moved (王小明 6216610100012345678), fresh
  Register           ${url}/#/link-reg/${REFERRAL}
  Server lines       ${lines.join('  ')}
  Make things fail   ${url}/control
`);
} catch (error) {
  // Only a taken port gets a hint; any other error goes on. Setting `exitCode` lets the process
  // end by itself.
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken. Another one: PORT=${port + 100} npm start`);
  process.exitCode = 1;
}
