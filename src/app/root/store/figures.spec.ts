/*
 * Checks that each page shows the right field behind the right label. A row names a page and its
 * figures; the test fills the record behind the page with a different number per field, renders
 * the page and looks for label and number side by side in its text. It does so twice, once with
 * real numbers and once with zeros, to see which figures are left out at 0. The same `record`
 * feeds the faked answers, the inputs of the page and the payment method in the store.
 */
import { HttpClient } from '@angular/common/http';
import { type Type, reflectComponentType } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { of } from 'rxjs';
import { removePage } from '../../core/nav/page-life';
import { PageStack } from '../../core/nav/page-stack';
import type { PageName } from '../../core/nav/page-table';
import { CREDENTIALS } from '../../core/token.provider';
import { PayPageType, type PayType, type PayTypeGroup } from '../../services/pay.provider';
import { writePayPageArg } from '../../store/deposit/pay-page-arg';
import { PayListActions } from '../../store/pay-list/actions';
import * as slices from '../../store/reducers';
import { provideIonic } from '../ionic';
import { pageLoaders } from '../nav/page-loaders';
import { rootEffects } from './effects';

// The first case reads the code of all effects: a busy machine takes a while.
vi.setConfig({ testTimeout: 60_000 });

/** Codes and states without which a record isn't shown. */
const codes =
  'addOrderID billNO casinoCode casinoStatus enableStatus lotteryGroupID lotteryID memberCardID openCode orderID userID userName value';
/** What is answered with a list. */
const lists = /(\/list(\/\d)?|report|\/sync|\/cty)$/;

// A stubbed global outlives its case unless it is taken back.
afterEach(() => vi.unstubAllGlobals());

// What stands behind or before each figure of a page, with the name of the field. In brackets: what isn't told when it is 0.
// Behind a slash: the type of a contract, or what is chosen above the list.
it.each([
  'CashHistPage ￥cashAmount [变前：beforeCashAmount] [变后：afterCashAmount]',
  'CasinoCashHistPage ￥cashAmount 变前：beforeCashAmount 变后：afterCashAmount',
  'DwHistPage ￥requestAmount 手续费：fee 变前金额：beforeBalanceAmount 变后金额：afterBalanceAmount',
  'OrderHistPage 投注金额：betAmount [中奖金额：actualBonusAmount]',
  'OrderDetailPage 倍数:multiCount 模式/奖金:mode/rebate 投注金额：betAmount 中奖金额bonusAmount',
  'AddOrderHistPage (overIssueCount/totalIssueCount) 投注金额:totalBetAmount [中奖金额:totalBonusAmount]',
  'AddOrderDetailPage 投注金额：totalBetAmount 累计中奖金额totalBonusAmount (overIssueCount/totalIssueCount) 倍数：multiCount 投注金额：betAmount 中奖金额：actualBonusAmount',
  'CasinoOrderHistPage/AG/ROUND 投注：betAmount 盈亏：netAmount 变前金额：beforeCredit',
  'CasinoOrderHistPage/AG/SLOT 投注：validAccount 盈亏：cusAccount 变前金额：srcAmount',
  'CasinoOrderHistPage/AG/YOPLAY 投注：validAccount 盈亏：cusAccount 变前金额：srcAmount 变后金额：dstAmount',
  'CasinoOrderHistPage/AG/HUNTER 支出：userCashPay 盈亏：userCashDelta 变前金额：userCashBefore 变后金额：userCashCurrent',
  'CoinOrderListPage 投注金额：betAmount 中奖金额：bonusAmount 盈亏：plAmount',
  'CasinoOrderAgRoundDetailPage 投注金额：betAmount 盈亏：netAmount 操作前金额：beforeCredit',
  'CasinoOrderAgYoplayDetailPage 普通投注：validAccount 普通盈亏：cusAccount 操作前金额：srcAmount 操作后金额：dstAmount',
  'CasinoOrderAgHunterDetailPage 支出：userCashPay 收入：userCashEarn 盈亏：userCashDelta 操作前金额：userCashBefore 操作后金额：userCashCurrent',
  'OrderReportPage 消费：actualBetAmount 返点：rebateAmount 盈利：plAmount 中奖：bonusAmount',
  'OrderLotteryReportPage 代购：betAmount 返点：rebateAmount 确认代购：actualBetAmount 中奖：bonusAmount 撤单金额：revokeAmount 盈亏：plAmount',
  'TeamOrderReportPage 盈亏：plAmount 派奖：bonusAmount 消费：actualBetAmount 充值：depositAmount 提现：withdrawAmount 返点：rebateAmount 活动：eventAmount 活跃人数：auCount 活跃人数(前日)：prevAuCount',
  'TeamCasinoReportPage 盈亏：actualPlAmount 转入：inAmount 转出：outAmount 花费：betAmount 中奖：bonusAmount 返点：rebateAmount 活动：eventAmount 活跃人数：auCount 活跃人数(前日)：prevAuCount',
  'AgentPage 团队人数teamCount 代理人数agentCount 玩家人数memberCount 团队余额balanceAmount 充值量depositAmount 提现量withdrawAmount 代购量actualBetAmount 派奖量bonusAmount 返点rebateAmount 盈亏plAmount',
  'MemberListPage 返点：rebate 账户总余额：balanceAmount',
  'MemberDetailPage 当前返点数：rebate 余额：balanceAmount',
  'AccountPage 彩票返点：rebate 使用次数/总次数：useCnt/totalCnt',
  'ReturnDividendPage/4 日量要求：maxAmount 亏损要求：maxPlAmount 活跃人数：betMemberCount 抽水要求：maxBcAmount ￥contractAmount 日量要求：betAmount 亏损要求：plAmount 活跃人数：auCount 抽水要求：bcAmount',
  'DividendPage/2 累计投注：maxAmount 累计盈亏：maxPlAmount 活跃人数：betMemberCount 累计投注：betAmount 累计盈亏：plAmount 活跃人数：auCount',
  'DailyDividendPage/3 日量要求：maxAmount 亏损要求：maxPlAmount 投注/充值：depositMultiCount 日量要求：betAmount 亏损要求：plAmount 投注/充值：dmCount',
  'TimeSalaryPage/5 工资待遇：bonusAmount 工资基数：maxAmount 工资基数：betAmount',
  'PayQrPage [送充值金额：extraAmount%] 最大充值金额：maxDepositAmount [最小充值金额：minDepositAmount] 最大充值手续费：maxDepositFeeAmount 最小充值手续费：minDepositFeeAmount 充值手续费比例：depositFee',
  'WithdrawPage 还有remainWithdrawDailyCount次 第二笔提款则收取withdrawSecondFee% 提现金额的withdrawFeePercent％ 最少收取手续费为withdrawMinFee 单笔最高手续费为withdrawMaxFee',
  'TransferAccountsPage 账户:balanceAmount',
  'EventSignDetailPage 今日消费betAmount checkinCount连续签到天数',
])('%s', async (row) => {
  // Takes the calls of a page and never reports that anything came into view.
  const observer = class {
    observe = vi.fn();
    disconnect = vi.fn();
  };
  vi.stubGlobal('IntersectionObserver', observer);
  // Blanks separate the figures, so a figure can't contain one. `CasinoOrderHistPage/AG/SLOT`
  // gives the page name and the choices `AG` and `SLOT`.
  const [shows, ...figures] = row.split(' ');
  const [name, ...choices] = shows.split('/');
  const page = (await pageLoaders[name as PageName]!()) as Type<unknown>;
  // Set by `look` before it creates the page; `answer` reads it at the time of each request, so
  // both looks share one set of fakes.
  let record: object;
  // The path decides the shape: a list gets the record in an array, anything else gets the record
  // itself, which also holds itself under `orders` and `rules`. `of` answers synchronously, so
  // nothing has to be awaited after rendering.
  const answer = (path: string) =>
    of({ success: true, totalPage: 1, items: lists.test(path) ? [record] : { ...record, orders: [record], rules: [record] } });
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }),
      provideEffects(rootEffects),
      provideIonic({ useSetInputAPI: true }),
      { provide: CREDENTIALS, useValue: { entries: {} } },
      { provide: HttpClient, useValue: { get: answer, post: answer, put: answer } },
    ],
  });
  TestBed.inject(PageStack).pages = [{ page: name as PageName }];

  /** The page with another number in each field, or with none but 0. */
  function look(step: 0 | 1): string[] {
    // The numbers are 1.5, 2.5, 3.5 and so on by position, so a page that shows the wrong field
    // shows a wrong number. Step 0 turns them all into 0.
    const fields = [...figures.join().matchAll(/[a-z]\w+/gi)].map(([field], index) => [field, step * (index + 1.5)] as const);
    const numbers = Object.fromEntries(fields);
    // The numbers come last and win over a code of the same name.
    record = { ...Object.fromEntries(codes.split(' ').map((code) => [code, '1'])), ...numbers };
    const method = { ...record, pageType: PayPageType.QR } as PayType;
    const group = { payTypes: [method] } as PayTypeGroup;
    TestBed.inject(Store).dispatch(PayListActions.LoadSuccess([group]));
    // `contractType` is the first choice behind the slash, so `DividendPage/2` gets `2`.
    const params: Record<string, unknown> = { ...record, arg: writePayPageArg(method, group), contractType: choices[0] };
    const fixture = TestBed.createComponent<any>(page);
    // Only inputs that the page declares are set, as `setInput` complains about others.
    for (const { propName } of reflectComponentType(page)!.inputs) {
      if (propName in params) fixture.componentRef.setInput(propName, params[propName]);
    }
    // Ionic calls this hook when a page is entered; no outlet does so here, so it is called by
    // hand, before the first rendering.
    fixture.componentInstance.ionViewWillEnter?.();
    fixture.detectChanges();
    const selects = fixture.debugElement.queryAll(By.css('cc-list-screen label > cc-select'));
    // The nth choice goes to the nth select; a page with fewer selects skips the rest.
    choices.forEach((choice, index) => selects[index]?.triggerEventHandler('choose', choice));
    fixture.detectChanges();
    let shown = fixture.nativeElement.textContent;
    // Text of a tab may exist only while it is chosen, so the texts of all tabs are gathered into
    // one.
    for (const tab of fixture.nativeElement.querySelectorAll('cc-tab-status [role=tab]')) {
      tab.click();
      fixture.detectChanges();
      shown += fixture.nativeElement.textContent;
    }
    removePage(fixture.nativeElement);
    // A field before a percent sign is a fraction in the record: `extraAmount%` with 1.5 must
    // appear as `150%`.
    const written = (_: string, field: string, percent: string) => numbers[field] * (percent ? 100 : 1) + percent;
    // Brackets are dropped and fields replaced, so `[变前：beforeCashAmount]` is sought as `变前：2.5`.
    // Blanks are removed from the page text, since a figure has none.
    return figures.filter((figure) =>
      shown.replace(/\s/g, '').includes(figure.replace(/[[\]]/g, '').replace(/([a-z]\w+)([%％]?)/gi, written)),
    );
  }

  // Comparing lists instead of counts makes a failure name the missing figures.
  expect(look(1)).toEqual(figures);
  // At 0 the bracketed figures must be gone and all others must still be there, as `￥0` for
  // instance.
  expect(look(0)).toEqual(figures.filter((figure) => !figure.startsWith('[')));
});
