/*
 * Holds `readAddress` and `addressOf` to the segments of `pageTable`, in both directions and with
 * values that must not get through.
 */
import { addressOf, readAddress } from './page-address';

it.each([
  ['#/order-detail/a%2Fb', 'OrderDetailPage', { orderID: 'a/b' }],
  ['#/link-reg/a%2Fb=', 'LinkRegPage', { id: 'a%2Fb=' }],
] as const)('%s opens %s with %o, and is its address again', (address, page, params) => {
  expect(readAddress(address)).toEqual({ page, params });
  expect(addressOf(page, params)).toBe(address);
});

// `e8afb7` and `BONUS` are plain text yet missing, as their names are in `told`; `pay%20me`
// decodes to a text with a space, which `plain` refuses.
it.each([
  ['#/casion-list/AG/SLOT/BONUS/3', { casinoPfCode: 'AG', casinoTypeCode: 'SLOT', cols: '3' }],
  ['#/open-code-detail/6131/e8afb7/6b33/0', { lotteryID: '6131', lotteryGroupID: '6b33', mode: '0' }],
  ['#/member-transfer/%E8%AF%B7%E8%BD%AC', {}],
  ['#/member-transfer/pay%20me', {}],
])('%s says no more than %o', (address, params) => expect(readAddress(address)?.params).toEqual(params));
