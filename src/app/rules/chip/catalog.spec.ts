/*
 * Checks the chip menus of each lottery group against the keyboards built from them. Plays and
 * groups need distinct, non-empty IDs and names, and a play must get one keyboard for each of its
 * server plays.
 */
import { getFdGameCatalog, getFdGameGroupCatalog } from './catalog';
import { buildFdKeyboards } from './keyboards';

/**
 * Returns second and later occurrences, so a failure names the duplicates.
 */
const repeated = (texts: string[]) => texts.filter((text, index) => texts.indexOf(text) !== index);

describe.each([
  ['ssc', 6, 6],
  ['gpssc', 6, 6],
  ['pk10', 4, 4],
  ['pcdd', 4, 4],
  ['mark6', 31, 9],
])('the chip plays of %s', (lotteryGroupID, playCount, groupCount) => {
  const plays = getFdGameCatalog(lotteryGroupID);
  const groups = getFdGameGroupCatalog(lotteryGroupID);

  it('can be told apart in the menu and the picker', () => {
    expect(plays).toHaveLength(playCount);
    expect(groups).toHaveLength(groupCount);
    // Also fixes the order: the plays are those of the groups, one group after another.
    expect(groups.flatMap(({ games }) => games)).toEqual(plays);
    for (const texts of [
      plays.map(({ value }) => value),
      plays.map(({ name }) => name),
      groups.map(({ groupID }) => groupID),
      groups.map(({ groupName }) => groupName),
      plays.flatMap(({ gamesIDs }) => gamesIDs),
    ]) {
      expect(texts).not.toContain('');
      expect(repeated([...texts])).toEqual([]);
    }
  });

  it('each have a keyboard for every server play', () => {
    // Minimal server plays with a single odds entry, named after their ID so that the titles show
    // which play each keyboard came from and in what order.
    const games = plays
      .flatMap(({ gamesIDs }) => gamesIDs)
      .map((gameID) => ({
        gameID,
        gameName: `name of ${gameID}`,
        minMode: 1,
        maxMode: 2,
        oddsList: [{ oddsCode: '1', oddsName: '1', odds: 2 }],
      }));
    for (const { value, type, gamesIDs } of plays) {
      const keyboards = buildFdKeyboards({ games, lotteryGroupID, gameID: value, mode: 1 });
      expect(keyboards.map(({ title }) => title)).toEqual(gamesIDs.map((id) => `name of ${id}`));
      expect(keyboards.every((keyboard) => keyboard.type === type && keyboard.keyboards.length > 0)).toBe(true);
    }
  });
});

// 'constructor' is a property that plain objects inherit, so an unguarded lookup by group ID would
// find it.
it.each(['k3', 'constructor'])('the group %s shows the five-digit menu', (lotteryGroupID) => {
  expect(getFdGameCatalog(lotteryGroupID)).toEqual(getFdGameCatalog('ssc'));
  expect(getFdGameGroupCatalog(lotteryGroupID)).toEqual(getFdGameGroupCatalog('ssc'));
});
