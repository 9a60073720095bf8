import { bootstrapApplication } from '@angular/platform-browser';
import { appConfig } from './app/core/app.config';
import { TOKEN_KEY } from './app/core/constants';
import { hideMissingPictures } from './app/core/missing-pictures';
import { pageLoaders } from './app/core/nav/page-loaders';
import { AppRootComponent } from './app/core/root/app-root';
import { browserSecrets } from './app/device/browser-secrets';
import type { Phone } from './app/device/phone';
import { phoneInBrowser } from './settings/settings';

async function phone(): Promise<Phone | null> {
  if (window.phone) return window.phone;
  const played = phoneInBrowser && new URLSearchParams(location.search).get('phone');
  if (played !== 'android' && played !== 'ios') return null;
  return (await import('./app/device/played-phone')).playedPhone(played);
}

async function start(): Promise<void> {
  hideMissingPictures();
  const device = await phone();
  const store = device?.secrets ?? browserSecrets();
  // Read before anything else: the first page and the first request depend on them.
  const entries: Record<string, string> = await store.readAll().catch(() => ({}));
  // What most starts show first: its code comes while the app is being created.
  if (!location.hash) void pageLoaders[entries[TOKEN_KEY] ? 'HomePage' : 'LoginPage']?.();
  await bootstrapApplication(AppRootComponent, appConfig(device, { store, entries }));
}

void start();
