// Each test has a device of its own: what another one left there would change what is asked, or shown.
beforeEach(() => localStorage.clear());
