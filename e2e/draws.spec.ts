/*
 * Checks what members see of past and new draws, mostly by measuring boxes rather than reading
 * text. `platform.draw` publishes a result while the page is open, and the tests then wait until
 * the list or the trend table has taken it in. Measurements come after a count or text has
 * settled, since they don't retry unless they are polled. The phone tests narrow the viewport
 * before entering.
 */
import type { Locator } from '@playwright/test';
import { drawLarge, expect, test } from './app.ts';

for (const browser of ['Chromium', 'Safari']) {
  test(`a new draw comes on top of its history, older ones when the member scrolls, and the row in view stays: ${browser}`, async ({
    page,
    platform,
    enter,
  }) => {
    // That one doesn't hold rows by itself.
    if (browser === 'Safari') await page.addInitScript(() => (CSS.supports = () => false));
    await enter();
    // The scroller sits in the shadow tree of ion-content, so page styles reach it only through
    // its part. Going to the route changes just the hash, which keeps this document and its added
    // style.
    if (browser === 'Safari') await page.addStyleTag({ content: 'ion-content::part(scroll) { overflow-anchor: none }' });
    await page.goto(`${platform.url}/#/open-code-list`);
    await page.getByRole('button', { name: '幸运28' }).click();
    const draws = page.locator('page-open-code-detail .item');
    await expect(draws).toHaveCount(20);
    platform.draw('xy28', '3,5,7');
    await expect(draws.first()).toContainText('最新');
    await expect(draws.first().locator('pc-open-code')).toHaveText('3+5+7=15');
    await draws.last().scrollIntoViewIfNeeded();
    await expect(draws).toHaveCount(40);

    // The row is found by its own text, not by its place: a new draw on top moves the others down
    // by one, so nth(25) would then be another row.
    const read = page.locator('page-open-code-detail .item', { hasText: (await draws.nth(25).locator('.muted').textContent())! });
    await read.scrollIntoViewIfNeeded();
    const place = await read.boundingBox();
    platform.draw('xy28', '1,2,3');
    await expect(draws.first().locator('pc-open-code')).toHaveText('1+2+3=6');
    await page.waitForTimeout(300);
    // Boxes count from the viewport, so equality means that the row hasn't moved on screen. The
    // pause before gives a late jump time to happen.
    expect(await read.boundingBox()).toEqual(place);
  });
}

test('the trend line joins the hits, also those of a draw that has just arrived', async ({ page, platform, enter }) => {
  await enter();
  const lottery = { lotteryID: 'cqssc', lotteryGroupID: 'ssc', lotteryName: '重庆时时彩' };
  await page.evaluate((record) => localStorage.setItem('current-lottery', JSON.stringify(record)), lottery);
  await page.goto(`${platform.url}/#/new-open-code-trend`);

  const table = page.locator('.sheet > *');
  const hits = table.locator('.c');
  /** How far the line's corners are from the middle of the hits, at most; -1 when there are more or fewer. */
  const distance = () =>
    table.evaluate((table) => {
      const corners = [...(table.querySelector('polyline')?.points ?? [])];
      const origin = table.getBoundingClientRect();
      const places = [...table.querySelectorAll('.c')].map((hit) => hit.getBoundingClientRect());
      // Without this, a table without hits would yield the maximum of nothing, -Infinity. As -1 is
      // not 0, polling goes on until each hit has its corner.
      if (!places.length || places.length !== corners.length) return -1;
      // Hits are measured from the viewport and corners from the line's own origin, so the table's
      // corner is subtracted. A 20 px wide hit at x 110 in a table at x 100 has its middle at 20,
      // where its corner must lie.
      const gaps = places.map(({ x, y, width, height }, index) =>
        Math.hypot(x + width / 2 - origin.x - corners[index].x, y + height / 2 - origin.y - corners[index].y),
      );
      return Math.round(Math.max(...gaps));
    });

  /** How red the line between the last two hits is, where it is palest. */
  const redness = async () => {
    const [above, below] = [(await hits.nth(-2).boundingBox())!, (await hits.last().boundingBox())!];
    // A strip 4 px wide and 5 px high below the upper hit, at the middle of the lower one. It
    // meets the line only when both hits share a column, which is why the draws in the loop below
    // end with 0 twice.
    const clip = { x: Math.round(below.x + below.width / 2) - 2, y: Math.round(above.y) + 29, width: 4, height: 5 };
    const picture = (await page.screenshot({ clip })).toString('base64');
    return page.evaluate(async (picture) => {
      const image = new Image();
      image.src = `data:image/png;base64,${picture}`;
      await image.decode();
      const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
      canvas.drawImage(image, 0, 0);
      const rows = Array.from({ length: image.height }, (_, y) => canvas.getImageData(0, y, image.width, 1).data);
      // Pixels come as red, green, blue, alpha. Each row yields its largest excess of red over
      // green, say 220 - 60 = 160, and white yields 0. The smallest row counts, so a single white
      // gap in the line brings the result to 0.
      return Math.min(...rows.map((row) => Math.max(...row.map((value, index) => (index % 4 ? 0 : Math.max(0, value - row[index + 1]))))));
    }, picture);
  };

  await expect(hits).toHaveCount(30);
  await expect.poll(distance).toBe(0);
  for (const first of [9, 0, 0]) {
    platform.draw('cqssc', `${first},1,2,3,4`);
    await expect(hits.last()).toHaveText(String(first));
    await expect.poll(distance).toBe(0);
    await expect(page.getByText('最大连值')).toBeInViewport({ ratio: 1 });
  }
  await expect.poll(redness).toBeGreaterThan(40);
  await page.getByRole('button', { name: '100期' }).click();
  await expect(hits).toHaveCount(100);
  await expect.poll(distance).toBe(0);
  await page.getByRole('button', { name: '选择走势' }).click();
  await page.getByRole('button', { name: '千个' }).click();
  await expect(page.getByRole('heading', { name: '龙虎和_千个' })).toBeVisible();
  await expect(hits).toHaveCount(100);
  await expect.poll(distance).toBe(0);
  await page.setViewportSize({ width: 1280, height: 800 });
  await expect.poll(distance).toBe(0);
});

test('the marks of a race leave its ten numbers in sight, also where a phone draws large letters', async ({ page, enter }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await enter();
  await page.getByRole('button', { name: '北京赛车' }).click();
  await page.getByRole('tab', { name: '走势' }).click();
  await page.getByRole('button', { name: '选择走势' }).click();
  await page.getByRole('button', { name: '1v10' }).click();
  const numbers = page.locator('.draw .numbers');
  await expect(numbers).toHaveCount(30);
  const covered = await numbers.evaluateAll((cells) =>
    cells.map((cell) => {
      (cell as HTMLElement).style.fontSize = `${1.3 * parseFloat(getComputedStyle(cell).fontSize)}px`;
      const { x, width } = cell.nextElementSibling!.getBoundingClientRect();
      const mark = parseFloat(getComputedStyle(cell.parentElement!.querySelector('.c')!, '::before').width);
      // Positive when the last number reaches under the mark, which is centred in the next cell.
      // With that cell at 100, 40 wide, and a mark of 20, the mark starts at 110, so a number
      // ending at 108 gives -2. A pseudo-element has no box to ask for, hence its computed width.
      return cell.lastElementChild!.getBoundingClientRect().right - (x + (width - mark) / 2);
    }),
  );
  expect(Math.max(...covered)).toBeLessThan(1);
});

test('a narrow phone shows the recent races to their last car, also beside long issues', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await enter();
  await page.goto(`${platform.url}/#/new-game-lobby`);
  await page.getByRole('button', { name: '幸运飞艇' }).click();
  await page.getByRole('button', { name: '近期开奖' }).click();
  const cars = page.locator('new-game-open-code .row').first().locator('.ball');
  await expect(cars).toHaveCount(11);
  await expect(cars.last()).toBeInViewport({ ratio: 1 });
});

test('the last draw can be read on the narrowest phone, also where it draws large letters', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await enter();
  // Its letters have 11 px.
  await page.addStyleTag({ content: 'new-open-cord .ball { font-size: 14.3px !important }' });
  const least = (numbers: Locator) =>
    numbers.evaluateAll((balls) => {
      // A range over a ball's contents measures the digits alone, without the empty room around
      // them.
      const digits = document.createRange();
      const left = balls.map((ball) => {
        digits.selectNodeContents(ball);
        return ball.getBoundingClientRect().width - digits.getBoundingClientRect().width;
      });
      return Math.min(...left);
    });
  // In a ball, digits that reach its edge are white on white.
  for (const [lottery, count, room] of [
    ['北京赛车', 10, 0],
    ['广东快乐十分', 8, 2.5],
  ] as const) {
    await page.goto(`${platform.url}/#/new-game-lobby`);
    await page.getByRole('button', { name: lottery }).click();
    const numbers = page.locator('new-open-cord .ball');
    await expect(numbers).toHaveCount(count);
    // The clock comes later.
    await expect(page.locator('new-game-time')).toContainText('期开奖:');
    expect(await least(numbers), lottery).toBeGreaterThan(room);
    await expect(numbers.last()).toBeInViewport({ ratio: 1 });
  }

  await page.goto(`${platform.url}/#/open-code-list`);
  const race = page.getByRole('button', { name: '北京赛车' }).locator('.ball');
  await expect(race).toHaveCount(10);
  await drawLarge(race);
  expect(await least(race)).toBeGreaterThan(0);
});
