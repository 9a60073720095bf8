/*
 * Serves the operator's notices: in pages, singly, or just those that greet members. All three
 * requests read one list in the world's state, so they must ask for it with the same seed
 * function. That list is put together from four sources of drafts, whose times are relative to the
 * moment of seeding, then sorted and numbered. Nothing here changes it afterwards.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { Page, refuse, type Routes } from './call.ts';

/** What the operator tells all members. */
export const notices: Routes = {
  'POST app/notice/list': ({ world, body }) => new Page(world.state(seedNotices), body),
  'GET app/notice/all': ({ world }) => world.state(seedNotices).filter(({ greets }) => greets),
  'GET app/notice/:id': ({ world, params }) =>
    world.state(seedNotices).find(({ noticeId }) => String(noticeId) === params.id) ?? refuse('公告不存在或已撤下！'),
};

interface Notice {
  noticeId: number;
  subject: string;
  body: string;
  publishTime: string;
  /** Stands in the window that greets members. */
  greets: boolean;
}

/**
 * A draft has no ID yet, because that depends on its place among all the others.
 */
type Draft = [publishTime: Dayjs, subject: string, ...paragraphs: string[]];

/**
 * The number before the first ID: the oldest notice gets 10241.
 */
const FIRST_ID = 10240;
const WEEKS = 30;
const MONTHS = 8;

/** Newest first. */
function seedNotices(): Notice[] {
  // Whole hours, so that setting only the hour further down gives times such as 14:00. Seeded at
  // 15:40, a notice from two hours ago says 13:00.
  const now = dayjs().startOf('hour');
  const greetings = greetingsOf(now);
  // The sources may come in any order, as sorting by time mixes them: a positive difference means
  // that b is later and goes first.
  const drafts = [...greetings, ...newsOf(now), ...maintenanceOf(now), ...payoutsOf(now)].sort(([a], [b]) => b.diff(a));
  // IDs fall as the list goes back in time. With 4 greetings, 6 news, 30 maintenance notices and 8
  // payouts there are 48 drafts, so the newest gets 10288 and the last one 10241.
  return drafts.map((draft, index) => {
    const [publishTime, subject, ...paragraphs] = draft;
    return {
      noticeId: FIRST_ID + drafts.length - index,
      subject,
      body: paragraphs.map((paragraph) => (paragraph.startsWith('<') ? paragraph : `<p>${paragraph}</p>`)).join(''),
      publishTime: publishTime.format('YYYY-MM-DD HH:mm'),
      greets: greetings.includes(draft),
    };
  });
}

/**
 * What marks a notice as a greeting is that its draft is the very object from this list, not an
 * equal one. Sorting keeps the objects; copying the drafts on the way would leave the window
 * empty. Paragraphs that begin with a tag are taken as they are, and others are wrapped as
 * paragraphs.
 */
const greetingsOf = (now: Dayjs): Draft[] => [
  [
    now.subtract(2, 'hour'),
    '银行维护时段提现到账可能延迟',
    '尊敬的会员：',
    `${now.add(1, 'day').format('M月D日')} <b>01:00 至 05:30</b> 多家银行进行系统维护，期间申请的提现会在维护结束后按顺序到账，请勿重复提交。`,
    '急需用款的会员，建议选择 USDT 或电子钱包提现，不受银行维护影响。',
  ],
  [
    now.subtract(1, 'day').hour(14),
    '谨防假冒客服，请认准官方渠道',
    '<p style="color: #d8323c"><b>客服不会向您索要登录密码、资金密码和验证码。</b></p>',
    '近期有人冒充平台客服，以“账户异常”“代领礼金”为由诱导会员转账或下载其他软件。请只通过应用首页左上角的耳机图标联系我们。',
    '如果已经泄露密码，请立即在“个人中心 - 设置”里修改，并联系在线客服冻结提现。',
  ],
  // Somebody got hold of an editor's account: nothing of this may run on a member's phone.
  [
    now.subtract(2, 'day').hour(10),
    '签到活动：连续七天，礼金翻倍',
    '<p onclick="document.title = \'hacked\'">活动期间每天签到即可领取礼金，连续签到满七天，<b>第七天礼金翻倍</b>。</p>',
    '<img src="nothing" width="1" height="1" onerror="document.title = \'hacked\'"><script>document.title = \'hacked\'</script>',
    '<iframe src="javascript:parent.document.title = \'hacked\'"></iframe>',
    '<p>详情见<a href="javascript:document.title = \'hacked\'">活动规则</a>，或咨询<a href="/outside/service">在线客服</a>。</p>',
  ],
  [
    now.subtract(4, 'day').hour(16),
    '关于调整部分彩种单期最高奖金限额及撤单时间的说明（请所有会员和代理仔细阅读）',
    '尊敬的会员、代理：',
    '为保证开奖高峰时段的稳定，平台对部分彩种的规则作如下调整，自公布之日起第三天零点生效。',
    '<ol><li>分分彩、官方高频彩：单期最高奖金为 400,000 元。</li><li>时时彩、赛车、快三：单期最高奖金为 600,000 元。</li><li>六合彩：单期最高奖金为 1,000,000 元。</li><li>低频彩：维持原限额不变。</li></ol>',
    '<b>一、奖金限额怎么计算</b>',
    '同一会员在同一期的所有注单合并计算。超出限额的部分不再派发，已扣除的本金不予退还，请合理安排投注金额和倍数。',
    '<b>二、撤单时间</b>',
    '每期封盘前 5 秒停止撤单。追号计划中尚未开始的期数可以随时撤销，撤销后本金立即退回余额。',
    '<b>三、追号</b>',
    '已经创建的追号计划按创建时的规则执行，不受本次调整影响。选择“中奖后停止”的计划，在中奖当期派奖后自动结束，剩余期数的本金退回余额。',
    '<b>四、返点与奖金组</b>',
    '会员的返点和奖金组不变。代理为下级调整返点时，下级的返点不能高于自己，也不能低于其现有下级的最高返点。',
    '<b>五、开奖异常的处理</b>',
    '遇到官方停售、延迟开奖或开奖结果更正时，平台以官方最终公布的结果为准。官方取消开奖的期数，该期注单全部撤销并退回本金。',
    '<b>六、其他</b>',
    '对注单结果有疑问的，请在开奖后 72 小时内提供注单号联系在线客服，逾期不再受理。平台保留对本说明的最终解释权。',
  ],
];

/**
 * Listed like the others but without greeting anybody. To have one greet members, move it to the
 * greetings.
 */
const newsOf = (now: Dayjs): Draft[] => [
  [
    now.subtract(5, 'hour'),
    '恭喜会员 lu***88 喜中重庆时时彩大奖 187,000 元',
    '会员 lu***88 以 2 元投注五星直选，喜中 187,000.00 元，奖金已即时派发。祝各位会员好运常在！',
  ],
  [now.subtract(3, 'day').hour(11), '新增彩种：极速六车赛', '六辆赛车，75 秒一期。您可以在游戏大厅找到它，也可以把它加入首页的常玩彩种。'],
  [
    now.subtract(6, 'day').hour(15),
    'USDT 充值手续费全免',
    '即日起，使用 USDT-TRC20 充值不收取手续费，按实时汇率折算，最低 100 元，区块确认后自动到账。',
  ],
  [now.subtract(9, 'day').hour(10), '新版走势图上线', '走势图新增遗漏统计和平均遗漏，横屏查看更清楚。'],
  [
    now.subtract(16, 'day').hour(18),
    '福彩3D、排列三节假日休市安排',
    '节假日期间低频彩休市，休市首日零点起停止投注，节后首个开奖日恢复。高频彩正常开奖。',
  ],
  [now.subtract(23, 'day').hour(9), '提现银行新增数字人民币钱包', '在“银行卡管理”里绑定后即可使用，单笔最低 300 元。'],
];

const maintenanceOf = (now: Dayjs): Draft[] =>
  Array.from({ length: WEEKS }, (_, week) => {
    // One night a week, going back from three days ago to 206 days ago in the last round. The
    // notice is dated ten hours earlier, at 18:00 on the evening before, while its text names the
    // night itself.
    const night = now.subtract(week * 7 + 3, 'day').hour(4);
    return [
      night.subtract(10, 'hour'),
      `${night.format('M月D日')}凌晨例行维护通知`,
      `平台将于 ${night.format('M月D日')} 04:00 至 04:30 例行维护，期间可能短暂无法投注，账户余额和注单不受影响。`,
    ];
  });

const payoutsOf = (now: Dayjs): Draft[] =>
  Array.from({ length: MONTHS }, (_, past) => {
    // The first day of a month, at midnight; the subject names the month before. A notice of 1 May
    // thus speaks of April. Going to the start of the month comes after subtracting, so it doesn't
    // matter on which day the list is seeded.
    const paid = now.subtract(past, 'month').startOf('month');
    return [
      paid,
      `${paid.subtract(1, 'month').format('M月')}会员回馈礼金已派发`,
      '礼金已存入余额，可在“账变记录”里查看。下月继续，投注越多，回馈越多。',
    ];
  });
