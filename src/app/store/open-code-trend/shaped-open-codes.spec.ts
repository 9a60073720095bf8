/*
 * Checks which name a draw gets for a play, and when it gets none. The first table sends one draw
 * at a time through `shapeOpenCodes`, so each line shows which positions count: for "sscz3" the
 * draw 1,4,4,4,1 is read as 4,4,4, a triple. The later tests cover the reported positions and the
 * cases that return the draws as they came.
 */
import type { OpenCode } from '../../core/issue-info';
import { shapeOpenCodes } from './shaped-open-codes';

const draw = (openCode: string) => ({ issueNO: '1', openCode }) as OpenCode;

describe('the shape of a draw', () => {
  it.each([
    ['ssc5x', '', '7,7,7,7,7', '组5'],
    ['ssc5x', '', '7,7,2,7,7', '组5'],
    ['klc5x', '', '7,2,7,2,7', '组10'],
    ['ssc5x', '', '7,2,7,3,7', '组20'],
    ['ssc5x', '', '1,1,2,2,3', '组30'],
    ['ssc5x', '', '1,1,2,4,3', '组60'],
    ['ssc5x', '', '0,1,2,3,4', '组120'],
    ['sscq4', '', '2,2,2,2,8', '组4'],
    ['ssch4', '', '2,2,2,8,8', '组6'],
    ['klch4', '', '2,1,2,8,8', '组12'],
    ['sscq4', '', '2,1,3,8,8', '组24'],
    ['sscz3', '', '1,4,4,4,1', '豹子'],
    ['ssch3', '', '9,0,5,5,6', '组三'],
    ['sscq3', '', '9,0,5,5,6', '组六'],
    ['klch2', '', '3,4,1,1,1', '对子'],
    ['sscq2', '', '3,4,1,1,1', '-'],
    ['sscnewlh', 'sscqw2bgnewlh', '1,3,2,6,7', '虎'],
    ['ssclh', 'sscqw2wqlh', '3,1,2,6,7', '龙'],
    ['klclh', 'klcqw2sglh', '3,1,2,7,7', '和'],
    ['ssc5x', '', '3,1', '-'],
  ])('for the play group %s %s: %s is %s', (gameGroupID, gameID, openCode, value) => {
    const { openCodes } = shapeOpenCodes('ssc', [draw(openCode)], gameGroupID, gameID);
    // A dash stands for numbers without a named shape, such as 3,4 for a pair, and for a draw too
    // short for the play, such as "3,1" for five positions.
    expect(openCodes[0].shape?.value).toBe(value);
  });

  it('says which positions it speaks of and leaves the draws alone', () => {
    const draws = [draw('1,3,2,6,7')];
    // In "wqbsg" the letters b and g stand at 2 and 4, so 3 is compared with 7.
    expect(shapeOpenCodes('gpssc', draws, 'sscnewlh', 'sscqw2bgnewlh').indexs).toEqual([2, 4]);
    expect(draws[0]).not.toHaveProperty('shape');
  });

  it.each([
    ['pk10', 'ssc5x', 'ssc5x11111ixfs'],
    ['ssc', 'sscdwd', 'sscdwd'],
    ['ssc', 'klclh', 'klcqw2wqnewlh'],
  ])('has no name for %s, play group %s, play %s', (lotteryGroupID, gameGroupID, gameID) => {
    const draws = [draw('1,1,1,1,1')];
    // No `indexs` may appear either. The play "klcqw2wqnewlh" fails because the group "klclh"
    // builds its ids with the ending "lh".
    expect(shapeOpenCodes(lotteryGroupID, draws, gameGroupID, gameID)).toEqual({ openCodes: draws });
  });
});
