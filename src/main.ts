import { device } from './app/device/device';

import { bootstrapApplication } from '@angular/platform-browser';
import { appConfig } from './app/core/app.config';
import { TOKEN_KEY } from './app/core/constants';
import { hideMissingPictures } from './app/core/missing-pictures';
import { pageLoaders } from './app/core/nav/page-loaders';
import { AppRootComponent } from './app/core/root/app-root';

async function start(): Promise<void> {
  hideMissingPictures();
  const { phone, credentials } = await device;
  // What most starts show first: its code comes while the app is being created.
  if (!location.hash) void pageLoaders[credentials.entries[TOKEN_KEY] ? 'HomePage' : 'LoginPage']?.();
  await bootstrapApplication(AppRootComponent, appConfig(phone, credentials));
}

void start();
