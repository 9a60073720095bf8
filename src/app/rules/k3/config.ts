import { countCodes, countCombination } from '../checks/code-checks';
import { countDanTuoCombination } from '../checks/dan-tuo-checks';
import { countRowProductDistinct } from '../checks/row-checks';
import { CODES_111_666, CODES_11_66, CODES_11x_66x, CODES_123_456, CODES_1_6, CODES_3_18, CODES_ALL } from '../lottery-util';
import { buttons, catalogue, danTuoRows, keyboard, row } from '../plays';
import { danTuoBets } from '../zone';

/** The plays of a draw of three dice. */
export const K3PlayConfig = catalogue(() => ({
  k32btbz: keyboard([row('号码', CODES_1_6)], countCombination(2), {
    title: '选择至少2个号码，每2个不同号码1注。3个骰子中，这2个号码都出现，即中奖。',
    example: '示例：选择1、2\n开奖125，即中奖。',
  }),
  k32btdt: keyboard(danTuoRows(1, CODES_1_6), countDanTuoCombination(2), {
    title: '选择1个胆码和至少1个拖码，胆码与每个拖码组成1注。3个骰子中，这2个号码都出现，即中奖。',
    example: '示例：胆码选1，拖码选2、3\n开奖125，即中奖。',
  }),
  k32thbz: keyboard([row('同号', CODES_11_66), row('不同', CODES_1_6)], countRowProductDistinct(2), {
    title: '选择至少1个对子（2个相同的号码）和1个单号，每个对子与每个单号组成1注。3个骰子正好是这个对子和这个单号，顺序不限，即中奖。',
    example: '示例：同号选11，不同选2\n开奖112，即中奖。',
  }),
  k32thfs: buttons([row('号码', CODES_11x_66x)], countCodes, {
    title: '选择对子（2个相同的号码），每个对子1注。3个骰子中出现所选对子，另一个骰子不限，即中奖。',
    example: '示例：选择11*\n开奖115，即中奖。',
  }),
  k33btbz: keyboard([row('号码', CODES_1_6)], countCombination(3), {
    title: '选择至少3个号码，每3个不同号码1注。3个骰子正好是这3个号码，顺序不限，即中奖。',
    example: '示例：选择1、2、5\n开奖125，即中奖。',
  }),
  k33btdt: keyboard(danTuoRows(2, CODES_1_6), countDanTuoCombination(3), {
    title: `${danTuoBets(3)}。3个骰子正好是这3个号码，顺序不限，即中奖。`,
    example: '示例：胆码选1，拖码选2、3、5\n开奖125，即中奖。',
  }),
  k33thbz: buttons([row('号码', CODES_111_666)], countCodes, {
    title: '选择豹子（3个相同的号码），每个豹子1注。3个骰子与所选豹子相同，即中奖。',
    example: '示例：选择111\n开奖111，即中奖。',
  }),
  k33thtx: buttons([row('通选', CODES_ALL)], countCodes, {
    title: '选择“全”。3个骰子全部相同，即中奖。',
    example: '示例：选择全\n开奖222，即中奖。',
  }),
  k33lhtx: buttons([row('通选', CODES_ALL)], countCodes, {
    title: '选择“全”。3个骰子是3个连续的号码（123、234、345或456），即中奖。',
    example: '示例：选择全\n开奖234，即中奖。',
  }),
  k33lhbz: buttons([row('三连', CODES_123_456)], countCodes, {
    title: '选择3个连续的号码，每组1注。3个骰子正好是所选的一组，即中奖。',
    example: '示例：选择123\n开奖123，即中奖。',
  }),
  k33xhz: keyboard([row('和值', CODES_3_18)], countCodes, {
    title:
      '选择和值，每个和值1注。3个骰子相加等于所选和值，即中奖。' +
      '奖金分八级：3或18为一级，4或17为二级，5或16为三级，6或15为四级，7或14为五级，8或13为六级，9或12为七级，10或11为八级。',
    example: '示例：选择和值8\n开奖125（1+2+5=8），即中奖。',
  }),
}));
