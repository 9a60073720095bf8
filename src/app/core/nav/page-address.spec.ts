import { addressOf, readAddress } from './page-address';

it.each([
  ['#/order-detail/a%2Fb', 'OrderDetailPage', { orderID: 'a/b' }],
  ['#/link-reg/a%2Fb=', 'LinkRegPage', { id: 'a%2Fb=' }],
] as const)('%s opens %s with %o, and is its address again', (address, page, params) => {
  expect(readAddress(address)).toEqual({ page, params });
  expect(addressOf(page, params)).toBe(address);
});
