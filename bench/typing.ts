import type { Page } from '@playwright/test';
import { median } from './measure.ts';

/** How long a letter typed into a field takes to be drawn. */
export async function typingTime(page: Page, field: string, letters: string): Promise<number> {
  const times: number[] = [];
  for (const letter of letters) times.push(await page.evaluate(typeUntilDrawn, [field, letter] as const));
  return median(times);
}

async function typeUntilDrawn([name, letter]: readonly [string, string]): Promise<number> {
  const field = document.querySelector<HTMLInputElement>(name)!;
  await new Promise(requestAnimationFrame);
  const start = performance.now();
  field.value += letter;
  field.dispatchEvent(new Event('input', { bubbles: true }));
  // Told after this frame has been drawn.
  await new Promise((drawn) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = drawn;
    port2.postMessage(null);
  });
  return performance.now() - start;
}
