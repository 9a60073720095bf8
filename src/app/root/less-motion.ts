/**
 * Where the device asks for less motion, whatever the app or Ionic moves stands at its end at once: pages, windows, digits,
 * lists that scroll by themselves. Styles are stopped in the theme.
 */
export function moveLess(): void {
  const wanted = matchMedia('(prefers-reduced-motion: reduce)');
  const methods = Element.prototype as unknown as Record<string, (...values: unknown[]) => unknown>;
  const still = { animate: { duration: 0 }, scrollTo: { behavior: 'instant' }, scrollIntoView: { behavior: 'instant' } };
  for (const [name, changes] of Object.entries(still)) {
    const method = methods[name];
    methods[name] = function (...values) {
      const options = values.at(-1);
      if (wanted.matches && typeof options === 'object') values.splice(-1, 1, { ...options, ...changes });
      return method.apply(this, values);
    };
  }
}
