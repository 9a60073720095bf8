import { browserSecrets } from './browser-secrets';
import type { Phone } from './phone';

/**
 * The browser plays a phone, so that the installed app runs on a desk: Escape is the back button, coming back to the
 * browser's tab is the resume, and the browser's own connection is the network.
 */
export function playedPhone(platform: Phone['platform']): Phone {
  const note = (what: string, ...details: unknown[]) => console.info(`[phone] ${what}`, ...details);
  return {
    platform,
    ready: Promise.resolve(),
    appVersion: async () => '1.0.0',
    hideSplash: () => note('splash screen hidden'),
    statusBar: {
      overlay: (over) => note('status bar overlays the view:', over),
      color: (argb) => note('status bar colour', argb),
      blackOpaque: () => note('status bar black opaque'),
    },
    keyboard: {
      isOpen: () => false,
      close: () => (document.activeElement as HTMLElement | null)?.blur(),
      disableScroll: () => undefined,
      onShow: () => undefined,
      onHide: () => undefined,
    },
    network: {
      type: () => (navigator.onLine ? 'wifi' : 'none'),
      onConnect: (handler) => addEventListener('online', handler),
      onDisconnect: (handler) => addEventListener('offline', handler),
    },
    onResume: (handler) =>
      document.addEventListener('visibilitychange', () => {
        if (document.visibilityState === 'visible') handler();
      }),
    onBackButton: (handler) =>
      addEventListener('keydown', (event) => {
        if (event.key === 'Escape') handler();
      }),
    exit: () => note('the app would close now'),
    openBrowser: (url) => void window.open(url, '_blank', 'noopener'),
    checkFingerprint: async () => 'Success',
    secrets: browserSecrets(),
  };
}
