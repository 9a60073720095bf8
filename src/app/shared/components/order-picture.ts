/*
 * Turns the status of a bet or a chase into a picture with its words, and draws the two on top of
 * each other. Holders look the pair up with one of the functions and pass it in; without a pair
 * nothing is drawn.
 */
import { Component, input } from '@angular/core';
import { AddOrderStatus, OrderStatus } from '../../store/master/order-status';

/**
 * The file goes without folder and ending, which the template adds.
 */
type Picture = readonly [file: string, words: string];

/**
 * The type promises an entry for every number, so the lookups below add the `undefined`
 * themselves.
 */
const orders: Record<number, Picture> = {
  [OrderStatus.UNDRAW]: ['no_cty', '未开奖'],
  [OrderStatus.LOSE]: ['losing_cty', '未中奖'],
  [OrderStatus.WIN]: ['has_win', '已中奖'],
  [OrderStatus.REVOKE]: ['removed_single', '已撤单'],
};

const chases: Record<number, Picture> = {
  [AddOrderStatus.NOT_BEGIN]: ['not_started', '未开始'],
  [AddOrderStatus.PROCEEING]: ['going', '进行中'],
  [AddOrderStatus.OVER]: ['over', '已结束'],
  [AddOrderStatus.REVOKE]: ['removed_single', '已撤单'],
};

/** What names a status; nothing for one that isn't known. */
export const orderPicture = (status: number): Picture | undefined => orders[status];
export const chasePicture = (status: number): Picture | undefined => chases[status];
/**
 * Stands outside both tables, as it has no status number: holders pass it directly.
 */
export const unplaced: Picture = ['no_order', '未下单'];

/** What has become of a bet. The picture covers its words as soon as it is there. */
@Component({
  selector: 'cc-order-picture',
  template: `
    @if (of(); as picture) {
      <span class="tag">{{ picture[1] }}</span>
      <img [src]="'assets/imgs/order/' + picture[0] + '.png'" alt="" width="52" height="20" />
    }
  `,
  styles: `
    :host {
      flex: none;
      display: grid;
    }
    .tag,
    img {
      grid-area: 1 / 1;
    }
    /* As large as the picture, whatever size the device gives to letters. */
    .tag {
      display: grid;
      place-content: center;
      width: 52px;
      height: 20px;
      padding: 0;
      overflow: clip;
    }
  `,
})
export class OrderPictureComponent {
  readonly of = input<Picture>();
}
