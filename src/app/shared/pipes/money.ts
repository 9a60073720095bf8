/*
 * Lets templates write amounts through `formatMoney`, with its arguments passed unchanged.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { formatMoney } from '../../core/helpers/numbers';

@Pipe({ name: 'money' })
export class MoneyPipe implements PipeTransform {
  transform = formatMoney;
}
