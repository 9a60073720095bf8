/**
 * Where the device asks for less motion, whatever the app or Ionic moves stands at its end at once: pages, windows, digits,
 * lists that scroll by themselves. Styles are stopped in the theme.
 */
export function moveLess(): void {
  if (!matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  const methods = Element.prototype as unknown as Record<string, (...values: unknown[]) => unknown>;
  for (const name of ['animate', 'scrollTo', 'scrollIntoView']) {
    const method = methods[name];
    methods[name] = function (...values) {
      const options = values.pop();
      return method.call(this, ...values, typeof options === 'object' ? { ...options, duration: 0, behavior: 'instant' } : options);
    };
  }
}
