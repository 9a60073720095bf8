import { sameCode, sum } from '../../core/helpers/numbers';
import { plain } from '../../shared/components/figures';
import { CommaItemPipe } from '../../shared/pipes/comma-item';

/** An amount as the server writes it. */
export const amount = (value: number | string | null | undefined) => `${plain(value)} 元`;

/** The balance after a bet, where the server names only the one before. */
export const after = (before: number | string | undefined, result: number | string | undefined) =>
  [before, result].some((part) => part === undefined || part === null || part === '') ? undefined : sum([before, result]);

const items = new CommaItemPipe();
/** One item of a text that lists several, counted from 0. */
export const item = (index: number) => (text: string | undefined) => items.transform(text, index);

/** When a bet was paid out. */
export const paidAt = (flag: number | string | boolean | undefined, time: string | undefined) =>
  typeof flag === 'boolean' ? '' : sameCode(flag, 0) ? '— —' : sameCode(flag, 1) ? time : '';
