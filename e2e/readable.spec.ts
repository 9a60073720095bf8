/*
 * Walks through the pages of a logged-in member and measures the contrast of the text on them. The
 * test opens each address, waits until one page is visible and runs `faintTexts` in the browser
 * until it returns an empty list. The last steps do the same on the betting page with the mouse
 * over a key. An entry in the list names the text, its ratio and the address, so a failure tells
 * where to look.
 */
import { expect, test } from './app.ts';

const pages = `home new-game-lobby discover profile pay-list withdraw pay-transfer-accounts settings card-list add-card
  order-hist add-order-hist dw-hist cash-hist order-report mail-list notice-list member-list`;

/** Texts of less than 4.5 : 1 on plain colours. What can't be tapped now may be faint, and pictures are looked at by people. */
function faintTexts(): string[] {
  // Numbers are taken from the computed colour: `rgba(0, 0, 0, 0.5)` gives black with alpha 0.5,
  // and a missing fourth number means opaque. `color(...)` counts from 0 to 1 and is scaled to
  // 255.
  const read = (color: string) => {
    const [red, green, blue, alpha = 1] = color.match(/[\d.]+/g)!.map(Number);
    return { rgb: color.startsWith('color(') ? [red, green, blue].map((value) => value * 255) : [red, green, blue], alpha };
  };
  // Relative luminance as WCAG defines it, with its 0.05 already added: white gives 1.05 and black
  // 0.05, hence a ratio of 21.
  const brightness = (rgb: number[]) => {
    const [red, green, blue] = rgb.map((value) => (value <= 10 ? value / 255 / 12.92 : ((value / 255 + 0.055) / 1.055) ** 2.4));
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05;
  };
  const faint: string[] = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const holder = texts.currentNode.parentElement!;
    const text = texts.currentNode.textContent!.trim();
    if (!text || holder.closest(':disabled, [aria-hidden=true], script, style')) continue;
    if (!holder.checkVisibility({ visibilityProperty: true, opacityProperty: true })) continue;
    const grounds: { rgb: number[]; alpha: number }[] = [];
    let opacity = 1;
    let isPicture = false;
    // Climbs from the text outwards and gathers backgrounds until one is opaque. A picture or an
    // absolutely placed element ends the climb too, as what lies behind it need not be its parent.
    for (let element: Element | null = holder; element && !isPicture && grounds.at(-1)?.alpha !== 1; element = element.parentElement) {
      const style = getComputedStyle(element);
      isPicture = style.backgroundImage !== 'none' || style.position === 'absolute';
      opacity *= Number(style.opacity);
      if (read(style.backgroundColor).alpha) grounds.push(read(style.backgroundColor));
    }
    if (isPicture && grounds.at(-1)?.alpha !== 1) continue;
    const over = (ground: number[], { rgb, alpha }: { rgb: number[]; alpha: number }) =>
      ground.map((value, index) => value + (rgb[index] - value) * alpha);
    // The outermost background was pushed last, so blending starts from the right, on white. Black
    // at alpha 0.5 over white gives 127.5.
    const ground = grounds.reduceRight(over, [255, 255, 255]);
    const { rgb, alpha } = read(getComputedStyle(holder).color);
    const [low, high] = [brightness(ground), brightness(over(ground, { rgb, alpha: alpha * opacity }))].sort((a, b) => a - b);
    if (high / low < 4.5) faint.push(`${text.slice(0, 20)} ${(high / low).toFixed(1)} ${location.hash}`);
  }
  return faint;
}

test('what is written can be read, under the mouse too', async ({ page, platform, enter }) => {
  test.slow();
  await enter();
  const look = async () => {
    // What it shows has arrived by then. What still fades in gets its time.
    await page.waitForTimeout(300);
    // The function is sent to the browser as text, so it can use nothing declared outside its own
    // body.
    await expect.poll(() => page.evaluate(faintTexts)).toEqual([]);
  };
  for (const address of pages.split(/\s+/)) {
    await page.goto(`${platform.url}/#/${address}`);
    await expect(page.locator('ion-nav > .ion-page:not(.ion-page-hidden, .ion-page-invisible)')).toHaveCount(1);
    await look();
    await expect(page.locator('ion-nav [title]'), 'hints under the mouse').toHaveCount(0);
  }
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('button', { name: '重庆时时彩' }).click();
  await page.getByRole('button', { name: /^倍数/ }).click();
  await page.locator('cc-keyboard').getByRole('button', { name: /^7/ }).hover();
  await look();
});
