/**
 * Lists the ways of payment a member can hold and sorts them into Alipay, wallets and banks. The
 * kind follows from payType alone, not from the code or the name. As payType may be a number or a
 * text, kindOf converts it first, and other code that compares it has to do the same.
 */
export interface Bank {
  bankCode: string;
  bankName: string;
  /** 3: Alipay; 30 to 40: a wallet; anything else: a bank. Some come as texts, as from the real servers. */
  payType: number | string;
}

const ALIPAY = 3;

/**
 * The numbers at the edge matter: 40 still makes ECNY a wallet, while '41' puts RCB among the
 * banks.
 */
export const banks: Bank[] = [
  { bankCode: 'ICBC', bankName: '中国工商银行', payType: 1 },
  { bankCode: 'CCB', bankName: '中国建设银行', payType: 1 },
  { bankCode: 'ABC', bankName: '中国农业银行', payType: 1 },
  { bankCode: 'BOC', bankName: '中国银行', payType: 1 },
  { bankCode: 'BOCOM', bankName: '交通银行', payType: 1 },
  { bankCode: 'PSBC', bankName: '中国邮政储蓄银行', payType: 1 },
  { bankCode: 'CMBCS', bankName: '招商银行', payType: 1 },
  { bankCode: 'CMBC', bankName: '中国民生银行', payType: 1 },
  { bankCode: 'ECITIC', bankName: '中信银行', payType: 1 },
  { bankCode: 'CEBBANK', bankName: '中国光大银行', payType: 1 },
  { bankCode: 'CIB', bankName: '兴业银行', payType: 1 },
  { bankCode: 'SPDB', bankName: '上海浦东发展银行', payType: 1 },
  { bankCode: 'PINGAN', bankName: '平安银行', payType: 1 },
  { bankCode: 'HXB', bankName: '华夏银行', payType: 1 },
  { bankCode: 'CGB', bankName: '广发银行', payType: 1 },
  { bankCode: 'BCCB', bankName: '北京银行', payType: 1 },
  { bankCode: 'BOS', bankName: '上海银行', payType: 1 },
  { bankCode: 'NBB', bankName: '宁波银行', payType: 1 },
  { bankCode: 'BHB', bankName: '渤海银行', payType: 1 },
  { bankCode: 'HSBANK', bankName: '徽商银行', payType: 1 },
  { bankCode: 'BEA', bankName: '东亚银行', payType: 1 },
  { bankCode: 'RCB', bankName: '农村商业银行', payType: '41' },
  { bankCode: 'ALIPAY', bankName: '支付宝', payType: ALIPAY },
  { bankCode: 'USDT', bankName: 'USDT-TRC20', payType: 30 },
  { bankCode: 'USDTERC', bankName: 'USDT-ERC20', payType: '31' },
  { bankCode: 'OKPAY', bankName: 'OKPAY钱包', payType: 33 },
  { bankCode: 'TOPAY', bankName: 'TOPAY钱包', payType: 34 },
  { bankCode: 'GOPAY', bankName: 'GOPAY钱包', payType: '35' },
  { bankCode: 'KBPAY', bankName: 'KBPAY钱包', payType: 36 },
  { bankCode: 'ECNY', bankName: '数字人民币', payType: 40 },
];

export function kindOf({ payType }: Bank): 'alipay' | 'wallet' | 'bank' {
  // Without the conversion a '3' would fail the strict comparison with ALIPAY. '31' becomes 31 and
  // gives 'wallet'; a text that is no number becomes NaN, which fails all three comparisons and
  // ends as 'bank'.
  const type = Number(payType);
  if (type === ALIPAY) return 'alipay';
  return type >= 30 && type <= 40 ? 'wallet' : 'bank';
}
