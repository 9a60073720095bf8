import { Pipe, PipeTransform } from '@angular/core';
import { PAGE_SIZE } from '../../core/constants';

/** Rows page by page, for blocks (`far`) of which only those near the screen are drawn: the fiftieth comes as quickly as the first. */
@Pipe({ name: 'pages' })
export class PagesPipe implements PipeTransform {
  transform<T>(rows: readonly T[]): T[][] {
    return Array.from({ length: Math.ceil(rows.length / PAGE_SIZE) }, (_, page) => rows.slice(page * PAGE_SIZE, (page + 1) * PAGE_SIZE));
  }
}
