import { Pipe, PipeTransform } from '@angular/core';
import { formatNumber } from '../../core/helpers/numbers';

/** With least and most decimals: `rebate | decimals: 1 : 3`, whole yuan `| decimals: 0 : 0`, odds `| decimals: 3 : 3`. */
@Pipe({ name: 'decimals' })
export class DecimalsPipe implements PipeTransform {
  transform = formatNumber;
}
