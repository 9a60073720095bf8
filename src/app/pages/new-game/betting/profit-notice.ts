import { Injectable, inject } from '@angular/core';
import dayjs from 'dayjs';
import { ViewProvider } from '../../../core/view.provider';
import { memory } from '../../../device/memory';
import { familyOf } from '../../../rules/families';

const DISMISSED_KEY = 'maxBonusConfirm';

/** Tells the most that can be won, before a bet is taken over. */
@Injectable()
export class ProfitNotice {
  private readonly view = inject(ViewProvider);

  before(lotteryGroupID: string, gameID: string | null, maxAmount: number | undefined, add: () => void): void {
    const today = Number(dayjs().format('YYYYMMDD'));
    const dismissed = Number(memory.get(DISMISSED_KEY) ?? -1);
    if (!gameID || !familyOf(lotteryGroupID).profitNotice?.test(gameID) || !(dismissed < today)) {
      add();
      return;
    }
    const dismiss = () => {
      void memory.set(DISMISSED_KEY, today);
      add();
    };
    // Either answer bets on the issue that is shown by then, at the odds of that moment.
    const htmlAttributes = { 'app-reads': 'issue odds' };
    void this.view.show('限额提示', `当前彩种最大利润为${maxAmount ?? ''}，请知悉`, [
      { text: '今日不在提醒', handler: dismiss, htmlAttributes },
      { text: '确定', handler: add, htmlAttributes },
    ]);
  }
}
