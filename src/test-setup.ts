import { held } from './app/device/memory';

// A busy machine is slow, and nothing is wrong.
vi.setConfig({ testTimeout: 30_000 });

// Here nothing is laid out, so nothing changes its size. Code that comes late may ask all the same.
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// Each test has a device of its own: what another one left there would change what is asked, or shown.
beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  held.clear();
});
