import { Pipe, PipeTransform } from '@angular/core';
import { times } from '../../core/helpers/numbers';

/** The fee of a deposit: a share of it, within bounds. */
@Pipe({ name: 'fee' })
export class FeePipe implements PipeTransform {
  transform(amount: number | string | null | undefined, rate: number, maxFee: number, minFee: number): number {
    if (!Number(amount)) return 0;
    return Math.min(Math.max(times(amount, rate), minFee), maxFee);
  }
}
