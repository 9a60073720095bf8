/*
 * Holds the fixed tables that members choose from, as pairs of a shown name and the value behind
 * it. The same value can mean different things in different tables: -1 goes with 全部 in cashTypes,
 * casinoCashTypes, dwStatus and salaryStatusOptions, but with 永久 in validDays. The password
 * questions take their value from their place, as text: the first is '0' and the last of the 17 is
 * '16'. Putting one in between or sorting them would therefore give other questions new values;
 * one added at the end leaves the rest as they are.
 */
import { DateRange } from '../../core/helpers/date-util';
import type { Option } from '../../core/option';
import { mantissaList, ordersList, zodiacList } from './mark-six';
import { AddOrderStatus, OrderStatus } from './order-status';
import { RelationType } from './relation-type';

/**
 * Turns rows of [name, value] into options and keeps their order. V is inferred from the rows, so
 * a table of enum members is typed by its enum and one of numbers by number.
 */
const options = <V>(...rows: [name: string, value: V][]): Option<V>[] => rows.map(([name, value]) => ({ name, value }));

/** What members choose from. The slice holds each table under its name. */
export const choices = {
  dateTypes: options(
    ['今天', DateRange.TODAY],
    ['昨天', DateRange.YESTERDAY],
    ['近三天', DateRange.LAST_THREE_DAY],
    ['近一周', DateRange.WEEK],
    ['近一月', DateRange.MONTH],
  ),
  dateIntTypes: options(['按日统计', '1d'], ['按月统计', '1M']),
  // prettier-ignore
  cashTypes: options(
    ['全部', -1], ['返奖', 11], ['撤单', 12], ['后台撤单', 13], ['私返', 14],
    ['彩票返水', 15], ['返点', 16], ['代购', 17], ['充值', 21], ['充值工资', 62],
    ['下级充值', 22], ['充值手续费', 23], ['提款', 24], ['上级取款', 25], ['提款失败', 26],
    ['提款手续费', 27], ['平台转帐', 28], ['佣金', 31], ['活动优惠', 32], ['分红', 33],
    ['契约日工资', 34], ['契约分红', 35], ['契约日分红', 36], ['修正活动', 41], ['修正充值', 42],
    ['修正提款', 43], ['系统修正', 44], ['修正手续费', 45], ['修正分红', 46], ['修正资金', 47],
  ),
  // prettier-ignore
  casinoCashTypes: options(
    ['全部', -1], ['转入', 11], ['转出', 12], ['消费', 21], ['亏损', 22],
    ['中奖', 23], ['返点', 24], ['盈亏', 25], ['抽水', 26], ['活动', 31],
    ['工资', 32], ['分红', 33], ['日分红', 34],
  ),
  relationTypes: options(
    ['自己', RelationType.SELF],
    ['直属下级', RelationType.DIRECT_JUNIOR],
    ['所有下级', RelationType.ALL_JUNIOR],
    ['自己和直属', RelationType.SELF_AND_DIRECT_JUNIOR],
    ['自己和所有', RelationType.SELF_AND_ALL_JUNIOR],
  ),
  // prettier-ignore
  validDays: options(
    ['1天有效', 1], ['7天有效', 7], ['15天有效', 15], ['30天有效', 30], ['3个月有效', 90], ['6个月有效', 180], ['永久', -1],
  ),
  linkTypes: options(['链接', 0]),
  // prettier-ignore
  dwStatus: options(
    ['全部', -1], ['未支付', 1], ['已支付', 2], ['审核通过', 3], ['审核中', 4], ['已取消', 5], ['拒绝', 6], ['失败', 7],
  ),
  orderStatusList: options(
    ['全部', OrderStatus.ALL],
    ['未开奖', OrderStatus.UNDRAW],
    ['未中奖', OrderStatus.LOSE],
    ['已中奖', OrderStatus.WIN],
    ['已撤单', OrderStatus.REVOKE],
  ),
  addOrderStatusList: options(
    ['全部', AddOrderStatus.ALL],
    ['未开始', AddOrderStatus.NOT_BEGIN],
    ['进行中', AddOrderStatus.PROCEEING],
    ['已结束', AddOrderStatus.OVER],
    ['已撤单', AddOrderStatus.REVOKE],
  ),
  salaryStatusOptions: options(['全部', -1], ['未发放', 0], ['已发放', 1]),
  transferTypes: options(['普通', 1], ['活动', 2]),
  pwdQuestionOptions: [
    '您的出生地是?',
    '您小学班主任的名字是?',
    '您中学班主任的名字是?',
    '您高中班主任的名字是?',
    '您大学班主任的名字是?',
    '您的小学校名是?',
    '您母亲的姓名是?',
    '您母亲的生日是?',
    '您父亲的姓名是?',
    '您父亲的生日是?',
    '您配偶的姓名是?',
    '您配偶的生日是?',
    '对您影响最大的人名字是?',
    '您最喜欢的运动是?',
    '您的学号（或工号）是?',
    '您最喜欢的明星名字是?',
    '您最熟悉的童年好友名字是?',
  ].map((name, index) => ({ name, value: String(index) })),
  ordersList,
  zodiacList,
  mantissaList,
};
