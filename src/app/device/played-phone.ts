import { browserSecrets } from './browser-secrets';
import { type Phone, browserNetwork } from './phone';
import { photographScreen, savePicture } from './played-camera';
import { playedKeyboard } from './played-keyboard';
import { closeView, openView } from './played-view';

/**
 * The browser plays a phone, so that the installed app runs on a desk: Escape is the back button, coming back to the
 * browser's tab is the resume, and the browser's own connection is the network. The address asks for more: `&keyboard`
 * for one that takes its room, `&refuse=screen,album,save` for what the phone doesn't do.
 */
export function playedPhone(platform: Phone['platform'], address = new URLSearchParams(location.search)): Phone {
  const note = (what: string, ...details: unknown[]) => console.info(`[phone] ${what}`, ...details);
  const refused = (address.get('refuse') ?? '').split(',');
  const unlessRefused = async <T>(what: 'screen' | 'album' | 'save', act: () => T | Promise<T>): Promise<T> => {
    if (refused.includes(what)) throw new Error(`The phone refuses: ${what}.`);
    return act();
  };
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
    keyboard: playedKeyboard(platform, address.has('keyboard')),
    network: browserNetwork,
    onResume: (handler) =>
      document.addEventListener('visibilitychange', () => {
        if (document.visibilityState === 'visible') handler();
      }),
    onBackButton: (handler) =>
      addEventListener('keydown', (event) => {
        if (event.key === 'Escape' && !closeView()) handler();
      }),
    exit: () => note('the app would close now'),
    openBrowser: (url, target, options) => {
      if (target === '_blank') openView(url, options?.closeCaption);
      else window.open(url, '_blank', 'noopener');
    },
    captureScreen: (quality) => unlessRefused('screen', () => photographScreen(quality)),
    album: {
      authorize: () => unlessRefused('album', () => note('the photo album may be used')),
      save: (picture, album) => unlessRefused('save', () => savePicture(picture, album)),
    },
    checkFingerprint: async () => 'Success',
    secrets: browserSecrets(),
  };
}
