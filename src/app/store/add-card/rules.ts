import type { FormRule } from '../form';
import type { AddCardState } from './reducer';
import { CardKind } from './selectors';

type Rules = readonly FormRule<AddCardState>[];

const differ = ({ cardNO, confirmCardNO }: AddCardState) => cardNO !== confirmCardNO;
const cashPwd: Rules = [[(form) => !form.cashPwd, '资金密码不能为空!']];

export const addCardRules: Record<CardKind, Rules> = {
  [CardKind.BANK]: [
    [(form) => !form.bankCode, '银行名不能为空!'],
    [(form) => !form.bankProvince || !form.bankCity, '开户地址不能为空!'],
    [(form) => !form.bankBranch, '开户网点不能为空!'],
    [(form) => !form.cardNO, '银行卡号不能为空!'],
    [(form) => !form.confirmCardNO, '确认银行卡号不能为空!'],
    [differ, '两次输入的银行卡不一致!'],
    ...cashPwd,
  ],
  [CardKind.ALIPAY]: [
    [(form) => !form.cardNO, '支付宝账号不能为空!'],
    [({ cardNO }) => cardNO.length < 6 || cardNO.length > 20, '请输入6~20位支付宝账号!'],
    [(form) => !form.confirmCardNO, '确认支付宝账号不能为空!'],
    [differ, '两次输入的支付宝账号不一致!'],
    ...cashPwd,
  ],
  [CardKind.WALLET]: [
    [(form) => !form.cardNO, '钱包地址不能为空!'],
    [(form) => !form.confirmCardNO, '确认钱包地址不能为空!'],
    [differ, '两次输入的钱包地址不一致!'],
    ...cashPwd,
  ],
};
