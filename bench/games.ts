/*
 * Lets benchNextPage serve made-up games in pages of 30, and compares the step from 900 to 930
 * rows with that from 30 to 60.
 */
import type { BenchRow } from './measure.ts';
import { benchNextPage } from './paging.ts';

export const benchGames = (): Promise<BenchRow[]> =>
  benchNextPage({
    name: 'the next 30 games below 900',
    path: 'app/sin/lobby/game/list',
    row: (index) => ({ casinoPfCode: 'AG', gameID: index, gameName: `游戏${index}`, imgURL: '', enableStatus: 1 }),
    size: 30,
    upTo: 900,
    limit: 2,
    address: 'casion-list/AG/SLOT/games/3',
    page: 'page-casion-list',
    rows: '.games button',
  });
