import { bootstrapApplication } from '@angular/platform-browser';
import { AUTO_LOGIN_KEY, PASSWORD_KEY, TOKEN_KEY } from './app/core/constants';
import { loadCode } from './app/core/helpers/code';
import { device } from './app/device/device';
import { memory } from './app/device/memory';
import { AppRootComponent } from './app/root/app-root';
import { appConfig } from './app/root/app.config';
import { hearBothThumbs } from './app/root/both-thumbs';
import { pullByAnything, scrollFromAnywhere } from './app/root/desk-scroll';
import { holdRowsInView } from './app/root/hold-rows';
import { freePageBehindWindows } from './app/root/free-page';
import { hideMissingPictures } from './app/root/missing-pictures';
import { closeBelowMessages } from './app/root/escape';
import { moveLess } from './app/root/less-motion';
import { rememberPageFocus } from './app/root/nav/page-focus';
import { pageLoaders } from './app/root/nav/page-loaders';
import { LoginPage } from './app/pages/login/login';

// Part of the main file: small, what it needs the others need too, and a session may end without a line.
pageLoaders.LoginPage = async () => LoginPage;

async function start(): Promise<void> {
  hideMissingPictures();
  moveLess();
  scrollFromAnywhere();
  pullByAnything();
  holdRowsInView();
  hearBothThumbs();
  rememberPageFocus();
  closeBelowMessages();
  freePageBehindWindows();
  // With the first page.
  document.addEventListener('ionNavDidChange', () => document.getElementById('start')?.remove(), { capture: true, once: true });
  const { phone, credentials } = await device;
  // It was typed before a restart, for a login that may never be accepted: this run alone remembers it.
  if (credentials.entries[PASSWORD_KEY] && !credentials.entries[TOKEN_KEY]) void credentials.store.remove(PASSWORD_KEY);
  // Without automatic login there is no session until somebody logs in.
  if (phone && !logsInAutomatically()) delete credentials.entries[TOKEN_KEY];
  // What most starts show first: its code comes while the app is being created.
  const first = credentials.entries[TOKEN_KEY] ? 'HomePage' : 'LoginPage';
  if (!location.hash) void loadCode(first, pageLoaders[first]!).catch(() => undefined);
  // And what that page then asks for. In a browser the login page is drawn before that.
  if (phone || first === 'HomePage') void loadCode('effects', () => import('./app/root/store/effects')).catch(() => undefined);
  await bootstrapApplication(AppRootComponent, appConfig(phone, credentials));
}

/** Who has turned it off isn't logged in because that couldn't be read. */
const logsInAutomatically = () => memory.get<boolean>(AUTO_LOGIN_KEY) ?? memory.isWhole();

void start();
