/** A way to deposit, as the method list names it. */
interface Method {
  /**
   * Unique among the methods, and the key by which `codeForms` and `platformBanks` are looked up.
   */
  pfID: string;
  pfName: string;
  payTypeGroupID: string;
  /**
   * Doesn't identify a method: BANKPAY and DIRECT both have "1", both H5 methods "6".
   */
  payTypeCode: string;
  payTypeName: string;
  /**
   * The three methods with "QR" are the ones that have an entry in `codeForms`, so a new one needs
   * an entry there too.
   */
  pageType: string;
  minDepositAmount: number;
  maxDepositAmount: number;
  depositFee: number;
  minDepositFeeAmount: number;
  /**
   * Both methods with a fee set this as well, because the default is 0.
   */
  maxDepositFeeAmount: number;
  randomDecimal: number;
  extraAmount?: number;
  /**
   * Where it is set, a list of amounts joined by commas. They should lie within the limits: ALI
   * offers 50 and so lowers its minimum from the default 100.
   */
  remark?: string;
}

/** What a QR method answers with. */
export const codeForms: Record<string, 'text' | 'image' | 'redirect'> = { WX: 'text', ALI: 'image', QQ: 'redirect' };

/** This one needs no payment page: what is ordered is paid by the bank at once. */
export const DIRECT = 'BANKNOW';

/** What is ordered in yuan here is paid in USDT. */
export const COINS = 'COIN';

/** Yuan for one USDT. */
export const COIN_RATE = 7.1;

/**
 * Builds a method from the six texts that each one must have, in this fixed order. All are
 * strings, so the compiler won't notice two that are swapped. `more` is spread last, so even a 0
 * replaces a default, as the minimum of H5ALI does; `extraAmount` and `remark` are absent unless
 * given.
 */
const method = (
  [pfID, pfName, payTypeGroupID, payTypeCode, payTypeName, pageType]: [string, string, string, string, string, string],
  more: Partial<Method> = {},
): Method => ({
  pfID,
  pfName,
  payTypeGroupID,
  payTypeCode,
  payTypeName,
  pageType,
  minDepositAmount: 100,
  maxDepositAmount: 50000,
  depositFee: 0,
  minDepositFeeAmount: 0,
  maxDepositFeeAmount: 0,
  randomDecimal: 0,
  ...more,
});

/**
 * Methods sit in groups, so finding one by its `pfID` means searching the `payTypes` of each
 * group. DIRECT and COINS are used here as IDs in place of plain text, which keeps the list in
 * step with code that compares against these constants.
 */
export const payMethods = [
  {
    payTypeGroupID: 'bank',
    payTypeGroupName: '网银充值',
    payTypes: [
      method(['BANKPAY', '网银快充', 'bank', '1', '网银支付', 'CARD'], {
        depositFee: 0.01,
        minDepositFeeAmount: 1,
        maxDepositFeeAmount: 50,
      }),
      method([DIRECT, '网银即时到账', 'card', '1', '网银支付', 'CARD'], { randomDecimal: 1, remark: '100,500,1000,5000' }),
    ],
  },
  {
    payTypeGroupID: 'h5',
    payTypeGroupName: 'H5支付',
    payTypes: [
      method(['H5ALI', '支付宝H5', 'h5', '6', '支付宝H5', 'H5'], { randomDecimal: 1, minDepositAmount: 0 }),
      method(['H5WX', '微信H5固定金额', 'h5', '6', '微信H5', 'H5'], { remark: '100,200,300', extraAmount: 0.005 }),
    ],
  },
  {
    payTypeGroupID: 'qr',
    payTypeGroupName: '扫码支付',
    payTypes: [
      method(['WX', '微信扫码', 'qr', '2', '微信扫码', 'QR'], {
        randomDecimal: 1,
        extraAmount: 0.05,
        depositFee: 0.02,
        maxDepositFeeAmount: 100,
      }),
      method(['ALI', '支付宝扫码', 'qr', '3', '支付宝扫码', 'QR'], {
        randomDecimal: 1,
        remark: '50,100,200,500,1000',
        minDepositAmount: 50,
      }),
      method(['QQ', 'QQ钱包', 'qr', '4', 'QQ钱包', 'QR']),
      method(['WXNOTE', '微信扫码转账', 'qr', '19', '微信转账', 'QR_TRANSFER'], { randomDecimal: 1 }),
      method(['ALINOTE', '支付宝扫码转账', 'qr', '20', '支付宝转账', 'QR_TRANSFER']),
    ],
  },
  {
    payTypeGroupID: 'transfer',
    payTypeGroupName: '银行卡转账',
    payTypes: [
      method(['ALITOCARD', '支付宝转银行卡', 'transfer', '5', '支付宝转账', 'TRANSFER'], { randomDecimal: 1, extraAmount: 0.1 }),
      method([
        'BANKTOBANK',
        '网银转账（支持工行、农行、建行、招行等多家银行，转账后几分钟内到账）',
        'transfer',
        '13',
        '网银转账',
        'TRANSFER',
      ]),
    ],
  },
  { payTypeGroupID: 'coin', payTypeGroupName: '数字货币', payTypes: [method([COINS, 'USDT充值', 'coin', '40', 'USDT', 'H5'])] },
  { payTypeGroupID: 'wallet', payTypeGroupName: '电子钱包', payTypes: [method(['OKPAY', 'OKPAY钱包', 'wallet', '33', 'OKPAY', 'H5'])] },
];

/** The banks with which a platform works. */
export const platformBanks: Record<string, { bankCode: string; bankName: string }[]> = {
  BANKPAY: [
    { bankCode: 'ICBC', bankName: '中国工商银行' },
    { bankCode: 'CCB', bankName: '中国建设银行' },
    { bankCode: 'ABC', bankName: '中国农业银行' },
  ],
  [DIRECT]: [{ bankCode: 'BOC', bankName: '中国银行' }],
  BANKTOBANK: [
    { bankCode: 'CMB', bankName: '招商银行' },
    { bankCode: 'BOCOM', bankName: '交通银行' },
  ],
};
