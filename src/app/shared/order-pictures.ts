/*
 * Gives the picture for the status number of an order or of a chase, each looked up in a table of
 * its own.
 */
import { AddOrderStatus, OrderStatus } from '../store/master/order-status';

const path = (name: string) => `assets/imgs/order/${name}.png`;

/**
 * Keyed by plain `number`, so the compiler won't report a status that has no entry; looking it up
 * gives undefined.
 */
const orders: Record<number, string> = {
  [OrderStatus.UNDRAW]: path('no_cty'),
  [OrderStatus.LOSE]: path('losing_cty'),
  [OrderStatus.WIN]: path('has_win'),
  [OrderStatus.REVOKE]: path('removed_single'),
};

const chases: Record<number, string> = {
  [AddOrderStatus.NOT_BEGIN]: path('not_started'),
  [AddOrderStatus.PROCEEING]: path('going'),
  [AddOrderStatus.OVER]: path('over'),
  [AddOrderStatus.REVOKE]: path('removed_single'),
};

/** The picture that names a status; none for one that isn't known. */
export const orderPicture = (status: number): string | undefined => orders[status];
export const chasePicture = (status: number): string | undefined => chases[status];
