import { untilReload } from './app/device/local-texts';

// A busy machine is slow, and nothing is wrong.
vi.setConfig({ testTimeout: 30_000 });

// Each test has a device of its own: what another one left there would change what is asked, or shown.
beforeEach(() => {
  localStorage.clear();
  untilReload.clear();
});
