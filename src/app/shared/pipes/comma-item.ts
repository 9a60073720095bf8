import { Pipe, PipeTransform } from '@angular/core';

/** Item n, counted from 0, of a text of items joined by ",". A single one may come as a number. */
@Pipe({ name: 'commaItem' })
export class CommaItemPipe implements PipeTransform {
  transform(text: string | null | undefined, index: number): string {
    return (text ? String(text).split(',')[index] : undefined) ?? '- -';
  }
}
