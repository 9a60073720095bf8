export const HTTP_TIMEOUT = 15000;
export const PAGE_SIZE = 20;

export const ALL_LOTTERY_NAME = '全部彩种';
export const ALL_LOTTERY_VALUE = '-1';

/** The value of every filter choice "全部"; it travels as null. */
export const ALL = -1;

// The keys below are a format: the next version has to find what this one has kept.

// Read at once.
export const DOMAIN_MODE_KEY = 'domain-mode';
export const REAL_DOMAIN_KEY = 'real-domain';
export const TEST_DOMAIN_KEY = 'test-domain';
export const CURRENT_LOTTERY_KEY = 'current-lottery';
export const CART_KEY = 'cart';
// With a lottery's id behind them.
export const LAST_GAME_KEY = 'last-game-';
export const LAST_FD_GAME_KEY = 'last-fd-game-';

// Read by `AppStorage`.
export const REAL_DOMAINS_KEY = 'real-domains';
export const TEST_DOMAINS_KEY = 'test-domains';
export const AUTO_LOGIN_KEY = 'auto-login';
export const FAST_ORDER_KEY = 'fast-order';
export const MODE_KEY = 'mode';
export const FD_MODE_KEY = 'fd-mode';
export const MULTI_COUNT_KEY = 'multi-count';
export const UNIT_KEY = 'unit';
export const AUTO_TOGGLE_KEY = 'auto-toggle';
export const SHOW_SUSPENSION_KEY = 'show-suspension';
export const SOUND_KEY = 'sound';
export const FD_BET_AMOUNT_KEY = 'fd-bet-amount';
export const CHIPS_KEY = 'chips';
export const MY_LOTTERY_KEY = 'my-lottery';
// With a lottery's id behind them.
export const LOTTERY_CONFIG_KEY = 'lottery-config-';
export const CREDIT_CONFIG_KEY = 'credit-config-';
export const MY_GAMES_KEY = 'my-games-';
export const MY_FD_GAMES_KEY = 'my-fd-games-';

// Sealed.
export const TOKEN_KEY = 'token';
export const USERNAME_KEY = 'username';
export const PASSWORD_KEY = 'password';
