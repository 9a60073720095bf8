import type { World } from '../world.ts';
import { casinoHistory } from './casino-bets.ts';
import { orderHistory } from './order-history.ts';
import { dwOrders } from './payments.ts';

/**
 * The families' states whose seeds tell the book of money what happened in the past. The book asks for them before it
 * shows anything.
 */
export const histories = (): ((world: World) => unknown)[] => [orderHistory, casinoHistory, dwOrders];
