/*
 * Holds the client's rules for the lotteries against the platform's, with one test for each group
 * that has an open lottery. The client's rules are bundled and imported first; then each play is
 * bet on simulated draws, with bets counted by the client and hits and chances given by the
 * platform, so a disagreement between the two shows as a wrong average. The draws of a group pile
 * up in one array that its plays share, and `isFair` lengthens it when a play needs more.
 */
import assert from 'node:assert/strict';
import { existsSync } from 'node:fs';
import { test } from 'node:test';
import { build } from 'esbuild';
import { familyOf } from './api/families.ts';
import { lotteryGroups } from './api/lotteries.ts';
import { seeded } from './api/numbers.ts';
import { rowsOf } from './api/wins.ts';

/**
 * The least number of draws for a play; `isFair` takes more once fewer than 21 hits are expected
 * of these.
 */
const DRAWS = 400;

/** The client's rules, which Node can't read as they stand. */
const files = ['families', 'game-factory', 'chip/catalog', 'chip/count', '../store/open-code-trend/shaped-open-codes'].map(
  (file) => `export * from './src/app/rules/${file}';`,
);
/**
 * `write: false` keeps the bundle in memory, and the data URL below lets Node import it without a
 * file. Both are awaited before the loop registers any test.
 */
const { outputFiles } = await build({ stdin: { contents: files.join(''), resolveDir: '.' }, bundle: true, format: 'esm', write: false });
const client = await import(`data:text/javascript,${encodeURIComponent(outputFiles[0].text)}`);

/** All that the member can choose; what stands in the first of two rows can't stand in the other. */
function fullBoard({ digits, mutex }: any): string[][] {
  // Only the first row's `max` is read. With codes 0 to 9 and a `max` of 2, the first row gets 0
  // and 1 and the others keep 2 to 9; without a `max`, the others keep all their codes.
  const [{ codes, max }, ...others] = digits;
  const chosen = codes.slice(0, mutex ? 1 : max);
  return [chosen, ...others.map((row: any) => row.codes.filter((code: string) => !max || !chosen.includes(code)))];
}

for (const { lotteryGroupID, lotteries } of lotteryGroups) {
  const open = lotteries.filter(({ enableStatus, casinoPfCode }) => enableStatus && !casinoPfCode);
  if (!open.length) continue;

  test(`${lotteryGroupID}: the client knows the family, and each play pays what a bet on it is worth`, () => {
    for (const { imgURL } of open) assert.ok(existsSync(`src/${imgURL}`), imgURL);
    const known = client.familyOf(lotteryGroupID);
    // The client answers for an unknown ID too, so a missing family shows by being equal to that
    // answer.
    assert.notDeepEqual(known, client.familyOf('unknown'), `src/app/rules/families.ts has no "${lotteryGroupID}"`);
    const { draw, plays, chips } = familyOf(lotteryGroupID);
    assert.ok(
      !known.shapes || plays?.some(({ gameGroupID }) => client.shapeOpenCodes(lotteryGroupID, [], gameGroupID).indexs),
      'no play has these shapes',
    );
    const random = seeded(lotteryGroupID);
    const draws = Array.from({ length: DRAWS }, () => draw(random, 1));
    // One tick for each place of a draw. The platform's `hits` takes them joined without commas,
    // the client's `subID` with them.
    const ticked = draws[0].map(() => '1');
    const [places] = known.trends?.configs ?? [];
    assert.ok(!places || places.items.length <= ticked.length, 'its trends have more places than a draw');
    assert.ok(!places || draws.flat().every((number) => known.trends.codes.includes(number)), 'its trends lack a number');

    const isFair = (gameID: string, { hits, choices, chance }: any, rows: string[][], count: number) => {
      const chances = choices.length ? choices.map((choice: any) => choice.chance) : [chance];
      // The hits expected per draw: the number of bets times the mean chance of the choices. Ten
      // bets at a chance of 0.1 are worth 1.
      const worth = (count * chances.reduce((sum: number, each: number) => sum + each)) / chances.length;
      // A rare play takes more of them, or one that never wins would pass.
      const enough = Math.max(DRAWS, Math.ceil(21 / worth));
      while (draws.length < enough) draws.push(draw(random, 1));
      const won = draws.slice(0, enough).reduce((sum, drawn) => sum + hits(rows, drawn, ticked.join('')), 0) / enough;
      // If nothing is won, this holds only while `worth * enough` is below 20.25, so the 21 hits
      // expected at least make a play that never wins fail.
      assert.ok(Math.abs(won - worth) < worth / 3 + 3 * Math.sqrt(worth / enough), `${gameID} wins ${won} times, not ${worth}`);
    };

    const names = plays?.flatMap(({ games }) => games.map(({ gameName }) => gameName)) ?? [];
    assert.deepEqual(names, [...new Set(names)], 'records tell plays apart by their names');
    for (const play of plays?.flatMap(({ games }) => games) ?? []) {
      const context = client.gameFactory.getContext(lotteryGroupID, play.gameID);
      assert.ok(context, `src/app/rules has no ${play.gameID}`);
      // A play whose example shows typed numbers has no board to fill: its own example must win
      // exactly once, and the average is not tested.
      const typed = /输入([\d ]+).*\n开奖([\d* ]+)/.exec(context.desc.example);
      if (typed) {
        // Numbers of two digits are parted by spaces, single digits are not: "01 02" gives two
        // places, and so does "12".
        const drawn = typed[2].trim().split(typed[2].trim().includes(' ') ? ' ' : '');
        assert.equal(play.hits(rowsOf(typed[1].replaceAll(' ', '')), drawn, ticked.join('')), 1, context.desc.example);
        continue;
      }
      const rows = fullBoard(context);
      // Commas part the codes of a row and bars the rows, as in "1,2|3".
      const betNum = rows.map((row) => row.join()).join('|');
      const gameConfig = { minBonus: 1, minMode: 1 };
      const { betCount } = context.onSelectCheck({ gameConfig, betNum, subID: ticked.join(), multiCount: 1, mode: 1, unit: 1 });
      isFair(play.gameID, play, rows, betCount);
    }

    const menu: any[] = chips ? client.getFdGameCatalog(lotteryGroupID) : [];
    // Sorted lists are compared, so a game that is missing, unknown or listed twice in the menu
    // fails.
    assert.deepEqual(Object.keys(chips ?? {}).sort(), menu.flatMap(({ gamesIDs }) => gamesIDs).sort());
    for (const { name, gamesIDs } of menu) if (gamesIDs.length === 1) assert.equal(name, chips![gamesIDs[0]].gameName);
    for (const [gameID, play] of Object.entries(chips ?? {})) {
      const keyboards = [{ keyboards: play.choices.map(() => ({ status: true })) }];
      isFair(gameID, play, [play.choices.map(({ code }) => code)], client.getFdBetCount({ activeGameID: gameID, keyboards }));
    }
    // Each stands for the balls of one colour.
    for (const { code, name } of chips?.banbo?.choices ?? []) {
      for (const ball of name!.split(','))
        assert.equal(known.chipColor('tema', ball), known.chipColor('banbo', code), `${ball} in ${code}`);
    }
  });
}
