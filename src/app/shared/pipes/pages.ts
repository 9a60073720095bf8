import { Pipe, PipeTransform } from '@angular/core';
import { PAGE_SIZE } from '../../core/constants';

/** Rows page by page, for blocks (`far`) of which only those near the screen are drawn: the fiftieth comes as quickly as the first. */
@Pipe({ name: 'pages' })
export class PagesPipe implements PipeTransform {
  transform<T>(rows: readonly T[], size = PAGE_SIZE): T[][] {
    return Array.from({ length: Math.ceil(rows.length / size) }, (_, page) => rows.slice(page * size, (page + 1) * size));
  }
}
