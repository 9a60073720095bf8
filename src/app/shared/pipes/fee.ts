import { Pipe, PipeTransform } from '@angular/core';
import { times } from '../../core/helpers/numbers';

type Amount = number | string | null | undefined;

/** The fee of a deposit: a share of it, within bounds. */
@Pipe({ name: 'fee' })
export class FeePipe implements PipeTransform {
  transform(amount: Amount, rate: Amount, maxFee: Amount, minFee: Amount): number {
    if (!Number(amount)) return 0;
    // A bound that isn't there doesn't bind.
    return Math.min(Math.max(times(amount, rate ?? 0), Number(minFee ?? 0)), Number(maxFee ?? Infinity));
  }
}
