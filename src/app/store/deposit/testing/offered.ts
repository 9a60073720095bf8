import { PayPageType, type PayType } from '../../../services/pay.provider';
import { PayListActions } from '../../pay-list/actions';
import { writePayPageArg } from '../pay-page-arg';

const payTypes = Object.values(PayPageType).map(
  (pageType) => ({ pfID: 'A', pfName: '充值', payTypeCode: '5', randomDecimal: 1, pageType }) as PayType,
);
const group = { payTypeGroupID: 1, payTypeGroupName: '', payTypes };

/** Every deposit page has a method to offer, and one argument opens it. */
export const offered = { arg: writePayPageArg(payTypes[0], group), list: PayListActions.LoadSuccess([group]) };
