/*
 * Checks how toDrawRow splits a draw and when it adds a sum and its status.
 */
import type { OpenCode } from '../../core/issue-info';
import { toDrawRow } from './draw-row';

describe('a draw in a list', () => {
  // In these rows the status is the sum's remainder by 3 plus 1: 15 gives 1, 1 gives 2, 2 gives 3.
  // The sums 0, 13, 14 and 27 give 0 instead. Codes keep their leading zeros, and a missing draw
  // gets no sum appended.
  it.each([
    ['3,5,7', ['3', '5', '7', '15'], 15, 1],
    ['1,0,0', ['1', '0', '0', '1'], 1, 2],
    ['1,1,0', ['1', '1', '0', '2'], 2, 3],
    ['0,0,0', ['0', '0', '0', '0'], 0, 0],
    ['4,4,5', ['4', '4', '5', '13'], 13, 0],
    ['4,5,5', ['4', '5', '5', '14'], 14, 0],
    ['9,9,9', ['9', '9', '9', '27'], 27, 0],
    ['07,01,04', ['07', '01', '04', '12'], 12, 1],
    [undefined, [], 0, 0],
  ])('of a sum game: %s', (openCode, codes, addCodes, codeStatus) => {
    expect(toDrawRow({ openCode, lotteryGroupID: 'pcdd' } as OpenCode)).toMatchObject({ codes, addCodes, codeStatus });
  });

  // The numbers would add up to 14, but addCodes stays 0 and no fourth code appears.
  it('of another family has no sum', () => {
    const draw = { openCode: '03,10,01', lotteryGroupID: 'pk10' } as OpenCode;
    expect(toDrawRow(draw)).toEqual({ ...draw, codes: ['03', '10', '01'], addCodes: 0, codeStatus: 0 });
  });
});
