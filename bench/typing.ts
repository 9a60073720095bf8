import type { Page } from '@playwright/test';
import { median } from './measure.ts';

/** How long a letter typed into a field takes to be drawn. */
export async function typingTime(page: Page, field: string, letters: string): Promise<number> {
  const times: number[] = [];
  for (const letter of letters) times.push(await page.evaluate(actUntilDrawn, [field, letter] as const));
  return median(times);
}

/** The same for a tap, of several. */
export async function tapTime(page: Page, button: string, taps: number): Promise<number> {
  const times: number[] = [];
  while (times.length < taps) times.push(await page.evaluate(actUntilDrawn, [button, null] as const));
  return median(times);
}

async function actUntilDrawn([name, letter]: readonly [string, string | null]): Promise<number> {
  const target = document.querySelector<HTMLInputElement>(name)!;
  await new Promise(requestAnimationFrame);
  const start = performance.now();
  if (letter === null) {
    target.click();
  } else {
    target.value += letter;
    target.dispatchEvent(new Event('input', { bubbles: true }));
  }
  // Told after this frame has been drawn.
  await new Promise((drawn) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = drawn;
    port2.postMessage(null);
  });
  return performance.now() - start;
}
