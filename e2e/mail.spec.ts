/*
 * Checks mail from writing to deleting, and how its pages hold out on bad lines and small screens.
 * Two members take part in the first test, each in a browser context of its own, meeting only at
 * `platform`. The others open the inbox by its route; where they lose an answer, they do so after
 * a first one has arrived, and clear the fault before trying again.
 */
import { logIn } from './log-in.ts';
import { expect, greetings, test, toast } from './app.ts';

test('a member writes to a junior, who reads it', async ({ page, browser, platform, enter }) => {
  test.slow();
  await enter('demo');
  await page.getByRole('button', { name: '我的' }).click();
  await page.getByRole('button', { name: '站内信' }).click();
  await page.getByRole('button', { name: '写邮件' }).click();
  const form = page.locator('page-mail-new');
  await form.getByRole('radio', { name: '下级' }).click();
  await form.getByRole('button', { name: '选择下级' }).click();
  const contacts = page.locator('page-mail-contacts');
  await contacts.getByRole('checkbox', { name: 'player' }).click();
  await contacts.getByRole('button', { name: '完成' }).click();
  await form.getByPlaceholder('请输入主题').fill('周末一起吗');
  await form.getByPlaceholder('请输入内容').fill('第一行\n第二行');
  // Two quick taps have to send one mail, which the outbox shows below.
  await form.getByRole('button', { name: '发送' }).dblclick();
  await toast(page, '发送成功!');
  await expect(form).toHaveCount(0);
  const list = page.locator('page-mail-list');
  await list.getByRole('tab', { name: '发件箱' }).click();
  await expect(list.getByText('周末一起吗')).toHaveCount(1);

  // A page made from the browser has its own storage, so the second login leaves the first alone.
  // Routes set on the first page don't reach it either, which is why it answers the greetings
  // itself, before loading.
  const other = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await other.route(greetings, (route) => route.fulfill({ json: { success: true, items: [] } }));
  await other.goto(platform.url);
  await logIn(other, 'player');
  await other.getByRole('button', { name: '我的' }).click();
  const icon = other.getByRole('button', { name: '站内信' });
  await expect(icon).toHaveText('1');
  await icon.click();
  await expect(other.getByAltText('未读')).toHaveCount(1);
  await other.getByText('周末一起吗').click();
  const mail = other.locator('page-mail-detail');
  await expect(mail).toContainText('上级');
  await expect(mail.getByLabel('内容')).toHaveValue('第一行\n第二行');
  await mail.getByRole('button', { name: '返回' }).click();
  await expect(other.getByAltText('未读')).toHaveCount(0);
  await other.locator('page-mail-list').getByRole('button', { name: '返回' }).click();
  await expect(icon).toHaveText('');
  await other.close();
});

test('a page shows and deletes no other mail than its own', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/mail-list`);
  const list = page.locator('page-mail-list');
  const mail = page.locator('page-mail-detail');
  await list.getByText('本月团队安排').click();
  await expect(mail.getByRole('button', { name: '删除' })).toBeVisible();
  await mail.getByRole('button', { name: '返回' }).click();

  // The first mail has loaded by now. When this one fails, neither the subject nor the button of
  // the first may show, or a member could delete the wrong mail.
  platform.fault('GET app/inbox/*', { lost: 'cut' });
  await list.getByText('谢谢').first().click();
  const again = mail.getByRole('button', { name: '获取数据失败' });
  await expect(again).toBeVisible();
  await expect(mail.getByLabel('主题')).toBeHidden();
  await expect(mail.getByRole('button', { name: '删除' })).toBeHidden();
  platform.clearFaults();
  await again.click();
  await mail.getByRole('button', { name: '删除' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await toast(page, '删除成功!');
  await expect(mail).toBeHidden();
});

test('a member who deletes on the way, on a bad line, still sees every mail', async ({ page, platform, enter }) => {
  await enter();
  await page.goto(`${platform.url}/#/mail-list`);
  const list = page.locator('page-mail-list');
  const cards = list.locator('mail-list-inbox .card');
  await expect(cards).toHaveCount(20);
  platform.fault('POST app/inbox/list', { lost: 'cut' });
  await cards.last().scrollIntoViewIfNeeded();
  const again = list.getByRole('button', { name: '获取数据失败' });
  await expect(again).toBeVisible();
  platform.clearFaults();
  await again.click();
  await expect(cards).toHaveCount(40);
  await list.getByRole('button', { name: '编辑' }).click();
  // One from the first load and two from the second, so that the rows behind them move up across
  // the border between loads.
  for (const place of [0, 21, 22]) await cards.nth(place).click();
  await list.getByRole('button', { name: '删除' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await toast(page, '删除成功！');
  await expect(cards).toHaveCount(37);
  await cards.last().scrollIntoViewIfNeeded();
  // Three of 40 rows are gone, and the mails behind have moved up to places 38 to 40. Going on
  // with the third load of 20 would start at place 41 and miss them, so the count has to pass
  // through 37 + 3 = 40 first. The next load brings the last 7.
  await expect(cards).toHaveCount(40);
  await cards.last().scrollIntoViewIfNeeded();
  await expect(cards).toHaveCount(47);
});

test('whoever wrote a mail stands beside its time, also where a narrow phone draws large letters', async ({ page, platform, enter }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await enter();
  await page.goto(`${platform.url}/#/mail-list`);
  const cards = page.locator('mail-list-inbox .card');
  await expect(cards).toHaveCount(20);
  const room = await cards.evaluateAll((all) =>
    all.map((card) => {
      const [name, time] = ['.h', 'time'].map((part) => card.querySelector<HTMLElement>(part)!);
      // Letters grow by 1.3, so 14 px become 18.2. Reading the boxes afterwards makes the browser
      // lay out the card first.
      for (const text of [name, time]) text.style.fontSize = `${1.3 * parseFloat(getComputedStyle(text).fontSize)}px`;
      return time.getBoundingClientRect().left - name.getBoundingClientRect().right;
    }),
  );
  expect(Math.min(...room)).toBeGreaterThan(0);
});

test('a long mail stands there as a whole, on a low screen and after the phone is turned', async ({ page, platform, enter }) => {
  await enter();
  await page.setViewportSize({ width: 568, height: 320 });
  await page.goto(`${platform.url}/#/mail-list`);
  await page.getByText('本月团队安排').click();
  const text = page.locator('page-mail-detail').getByLabel('内容');
  const hidden = () => text.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
  // An empty field hides nothing either, so the text has to be there before measuring.
  await expect(text).toHaveValue(/辛苦了/);
  await expect.poll(hidden).toBe(0);
  // Narrower lines break more often, so the field has to grow after the turn.
  await page.setViewportSize({ width: 320, height: 568 });
  await expect.poll(hidden).toBe(0);
});
