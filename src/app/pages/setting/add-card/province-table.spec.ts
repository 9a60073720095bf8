/*
 * Pins the number of distinct cities in each province, and the order of the provinces.
 */
import { provinceTable } from './province-table';

it('every province has its cities, none twice', () => {
  // A set counts equal names once: if one city of 海南 were overwritten with a copy of another, its
  // 8 would become 7.
  const counts = provinceTable.map(({ name, cities }) => `${name}${new Set(cities.map((city) => city.name)).size}`);
  expect(counts.join(' ')).toBe(
    '北京1 上海1 天津1 重庆1 内蒙古23 山西22 河北33 辽宁31 吉林29 黑龙江31 江苏40 安徽22 山东48 浙江33 江西21 福建23 湖南30 湖北37 ' +
      '河南38 广东44 海南8 广西22 贵州18 四川35 云南25 陕西13 甘肃17 宁夏7 青海11 新疆33 西藏11',
  );
});
