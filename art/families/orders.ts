/*
 * Draws the small labels for the state of an order, as SVG text keyed by asset path. Each state
 * names one of a few shared looks, so changing a look recolours all states that use it.
 */
import { gold, picture, soft, text, type Pictures } from '../compose.ts';

const looks = {
  win: { back: '#fbf4e6', color: gold },
  open: { back: '#eaf1fd', color: '#2f6fde' },
  quiet: { back: '#f0f1f3', color: soft },
};

const states: Record<string, [label: string, look: keyof typeof looks]> = {
  no_order: ['未下单', 'quiet'],
  no_cty: ['未开奖', 'open'],
  losing_cty: ['未中奖', 'quiet'],
  has_win: ['已中奖', 'win'],
  removed_single: ['已撤单', 'quiet'],
  not_started: ['未开始', 'quiet'],
  going: ['进行中', 'open'],
  over: ['已结束', 'quiet'],
};

export const orders: Pictures = {};

for (const [key, [label, look]] of Object.entries(states)) {
  const { back, color } = looks[look];
  // `has_win` takes the look `win` and so prints 已中奖 in gold on `#fbf4e6`.
  orders[`imgs/order/${key}.png`] = picture(52, 20, `<rect width="52" height="20" rx="10" fill="${back}"/>`, text(label, { x: 26, y: 14.4, size: 12, color }));
}
