import { InjectionToken, inject } from '@angular/core';
import { Observable, defer } from 'rxjs';

/**
 * Everything the app asks of a phone. The installed app's shell puts such a set on the window before the page starts;
 * in the web build there is none.
 */
export interface Phone {
  platform: 'android' | 'ios';
  /** Resolves when the services below can be used. */
  ready: Promise<void>;
  appVersion(): Promise<string>;
  hideSplash(): void;
  statusBar: { overlay(over: boolean): void; color(argb: string): void; blackOpaque(): void };
  keyboard: {
    isOpen(): boolean;
    close(): void;
    disableScroll(disable: boolean): void;
    /** Both give back what ends the listening. */
    onShow(handler: (height: number) => void): () => void;
    onHide(handler: () => void): () => void;
  };
  network: { type(): string; onConnect(handler: () => void): void; onDisconnect(handler: () => void): void };
  onResume(handler: () => void): void;
  onBackButton(handler: () => void): void;
  exit(): void;
  /** "_system" is the phone's own browser, "_blank" a view inside the app. */
  openBrowser(url: string, target: '_system' | '_blank', options?: { closeCaption?: string; location?: boolean; hideUrl?: boolean }): void;
  /** The whole screen as the address of a picture; `quality` goes up to 100. */
  captureScreen(quality: number): Promise<string>;
  album: {
    /** Rejects when the member doesn't allow it. */
    authorize(): Promise<void>;
    save(picture: string, album: string): Promise<void>;
  };
  checkFingerprint(request: { clientId: string; clientSecret: string; disableBackup: boolean; reason: string }): Promise<string>;
  /** The protected credential store. */
  secrets: SecretStore;
}

export interface SecretStore {
  readAll(): Promise<Record<string, string>>;
  write(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export const PHONE = new InjectionToken<Phone | null>('phone', { factory: () => null });

export const browserNetwork: Phone['network'] = {
  type: () => (navigator.onLine ? 'wifi' : 'none'),
  onConnect: (handler) => addEventListener('online', handler),
  onDisconnect: (handler) => addEventListener('offline', handler),
};

/** The phone's, in the web build the browser's. */
export const NETWORK = new InjectionToken<Phone['network']>('network', { factory: () => inject(PHONE)?.network ?? browserNetwork });

/** Emits once, when all effects are there. The phone's services can be used by then: the app is created after that. */
export const platformReady = (): Observable<void> => defer(() => Promise.resolve());

declare global {
  interface Window {
    phone?: Phone;
  }
}
