/*
 * Runs the play keys of each lottery group through the factory, from lookup to counting and
 * saving. The lists of keys are written out here rather than read from the configuration, so a
 * play that disappears fails the test. For each play a bet is derived from its own context, either
 * a full board or the typed example, and the same bet is then counted and saved. Further tests
 * cover keys that must find nothing and the flags that steer selection.
 */
import { gameFactory } from './game-factory';
import { KeyboardType, type GameContext } from './play-config';
import { checkInput } from './testing/check-input';

const FIVE_DIGIT_KEYS = `
  5x11111ixfs 5x11111ixds 5x11111ixzh 5x11111ux120 5x11111ux60 5x11111ux30 5x11111ux20 5x11111ux10 5x11111ux5
  5x11111zhdxds 4x11110ixfs 4x11110ixds 4x11110ixzh 4x11110ux24 4x11110ux12 4x11110ux6 4x11110ux4 4x01111ixfs
  4x01111ixds 4x01111ixzh 4x01111ux24 4x01111ux12 4x01111ux6 4x01111ux4 3x11100ixfs 3x11100ixds 3x11100ixhz
  3x11100ixkd 3x11100ixzh 3x11100u3fs 3x11100u3dt 3x11100u6fs 3x11100u3ds 3x11100u6ds 3x11100u6dt 3x11100uxhz
  3x11100uxbd 3x11100uxhh 3x01110ixfs 3x01110ixds 3x01110ixhz 3x01110ixkd 3x01110ixzh 3x01110u3fs 3x01110u3dt
  3x01110u6fs 3x01110u3ds 3x01110u6ds 3x01110u6dt 3x01110uxhz 3x01110uxhh 3x01110uxbd 3x00111ixfs 3x00111ixds
  3x00111ixhz 3x00111ixkd 3x00111ixzh 3x00111u3fs 3x00111u3dt 3x00111u6fs 3x00111u3ds 3x00111u6ds 3x00111u6dt
  3x00111uxhz 3x00111uxhh 3x00111uxbd 2x11000ixfs 2x11000ixds 2x11000ixhz 2x11000ixkd 2x11000uxfs 2x11000uxds
  2x11000uxhz 2x11000uxbd 2x00011ixfs 2x00011ixds 2x00011ixhz 2x00011ixkd 2x00011uxfs 2x00011uxds 2x00011uxhz
  2x00011uxbd 1xdwd 3x111001mbdw 3x011101mbdw 3x001111mbdw 3x111002mbdw 3x011102mbdw 3x001112mbdw 4x011111mbdw
  4x011112mbdw 4x111101mbdw 4x111102mbdw 5x111111mbdw 5x111112mbdw 5x111113mbdw 5x111112mjc 5x111113mjc
  2x11000dxds 2x00011dxds qw1yffs qw2hscs qw3sxbx qw4sjfc qw2wqlh qw2wblh qw2wslh qw2wglh qw2qblh qw2qslh
  qw2qglh qw2bslh qw2bglh qw2sglh qw2wqnewlh qw2wbnewlh qw2wsnewlh qw2wgnewlh qw2qbnewlh qw2qsnewlh qw2qgnewlh
  qw2bsnewlh qw2bgnewlh qw2sgnewlh 4rixfs 4rixds 4rux24 4rux12 4rux6 4rux4 3rixfs 3rixds 3rixhz 3ru3fs 3ru6fs
  3ruxhh 3ruxhz 2rixfs 2rixds 2rixhz 2ruxfs 2ruxds 2ruxhz
`;
const THREE_DIGIT_KEYS = `
  q3ixfs q3ixds u3fs u3dt u6fs u6dt uxhh q2ixfs q2ixds h2ixfs h2ixds bdw dwd1 dwd2 dwd3 ixhz u3hz u6hz dxhz qwjo qwtlj
`;
const DICE_KEYS = '2btbz 2btdt 2thbz 2thfs 3btbz 3btdt 3thbz 3thtx 3lhtx 3lhbz 3xhz';
const EIGHT_NUMBER_KEYS = `
  dwd1x dwd2x dwd3x dwd4x dwd5x dwd6x dwd7x dwd8x q2ixfs q2uxfs q3ixfs h3ixfs q3uxfs h3uxfs
  dt2z2 dt3z3 dt4z4 dt5z5 rx1z1 rx2z2 rx3z3 rx4z4 rx5z5
`;
const RACING_KEYS = `
  q1ixfs q2ixfs q2ixds q3ixfs q3ixds q4ixfs q4ixds q5ixfs q5ixds dwd 1xdx 2xdx 3xdx 1xds 2xds 3xds q2hz q3hz
  r2ixfs r2ixds r3ixfs r3ixds r2hz r3hz
`;
/**
 * Joined straight onto `RACING_KEYS`, whose trailing line break keeps r3hz and dwd0 apart. Only
 * pk10 has these; pk6 gets the racing keys alone.
 */
const TEN_CAR_KEYS = 'dwd0 dwd1 1xlh 2xlh 3xlh 4xlh 5xlh';
const FIVE_NUMBER_KEYS = `
  q3mixfs q3mixds q3muxfs q3muxdt z3mixfs z3mixds z3muxfs z3muxdt h3mixfs h3mixds h3muxfs h3muxdt
  q2mixfs q2mixds q2muxfs q2muxdt h2mixfs h2mixds h2muxfs h2muxdt q3bdw z3bdw h3bdw 1xdwd qwds qwzs
  rxfs1z1 rxfs2z2 rxfs3z3 rxfs4z4 rxfs5z5 rxfs6z5 rxfs7z5 rxfs8z5
  rxds1z1 rxds2z2 rxds3z3 rxds4z4 rxds5z5 rxds6z5 rxds7z5 rxds8z5
  rxdt2z2 rxdt3z3 rxdt4z4 rxdt5z5 rxdt6z5 rxdt7z5 rxdt8z5
`;
/**
 * Written without the prefix: they are filtered out of the gpoffic list and later expected to give
 * null there.
 */
const LACKING_IN_FFC = '2x11000uxbd 2x00011uxbd 4x111101mbdw 4x111102mbdw 4x011111mbdw 4x011112mbdw'.split(' ');

/**
 * The blocks start with a line break, so without `trim` the first key would be the bare prefix.
 */
const withPrefix = (prefix: string, keys: string) =>
  keys
    .trim()
    .split(/\s+/)
    .map((key) => prefix + key);

/** The play keys that servers list for the lotteries of each group. */
const LISTED_PLAYS: Record<string, string[]> = {
  ssc: withPrefix('ssc', FIVE_DIGIT_KEYS),
  gpssc: withPrefix('klc', FIVE_DIGIT_KEYS),
  gpoffic: withPrefix('ffc', FIVE_DIGIT_KEYS).filter((key) => !LACKING_IN_FFC.includes(key.slice(3))),
  dp3d: withPrefix('fc3d', THREE_DIGIT_KEYS),
  pcdd: withPrefix('pcdd', THREE_DIGIT_KEYS),
  k3: withPrefix('k3', DICE_KEYS),
  klsf: withPrefix('klsf', EIGHT_NUMBER_KEYS),
  pk10: withPrefix('pk10', RACING_KEYS + TEN_CAR_KEYS),
  pk6: withPrefix('pk6', RACING_KEYS),
  syxw: withPrefix('syxw', FIVE_NUMBER_KEYS),
};

// `void` keeps the spy from being returned, because Vitest runs a function returned by
// `beforeEach` as cleanup.
beforeEach(() => void vi.spyOn(console, 'debug').mockReturnValue());

/** As much as a player can select: one code in a mutex row, as many 胆码 as allowed, and no code as 胆码 and 拖码. */
function fullBoard({ digits, mutex }: GameContext): string {
  // A row without `max` is taken whole, since `slice(0, undefined)` keeps everything.
  const dan = digits[0].codes!.slice(0, mutex ? 1 : digits[0].max);
  // With `max` 2 and the codes 0 to 9, the board is 0,1|2,3,4,5,6,7,8,9. Rows of plays without 胆码
  // may repeat each other's codes.
  const others = digits.slice(1).map(({ codes }) => (digits[0].max ? codes!.filter((code) => !dan.includes(code)) : codes!));
  return [dan, ...others].map((codes) => codes.join(',')).join('|');
}

/** The bet that a typed play's example shows; the betting page drops blanks inside a bet that a semicolon ends. */
const typedSample = (example: string) => example.match(/输入([\d ]+)/)![1].replaceAll(' ', '');

// The key is passed as the message of the assertions, since one test loops over a whole group.
it.each(Object.entries(LISTED_PLAYS))('group %s: every play can be shown, explained, bet and saved', (group, keys) => {
  for (const key of keys) {
    const context = gameFactory.getContext(group, key);
    // `expect.fail` throws, so `context` can't be null from here on.
    if (!context) expect.fail(`${key} is not available`);
    const { digits, desc, onSelectCheck, onSaveCheck } = context;
    const typed = context.keyboardType === KeyboardType.INPUT;
    // Typed plays have a single placeholder row without codes; other plays need codes in every
    // row.
    if (typed) expect(digits, key).toEqual([{ title: 'input' }]);
    else for (const { codes } of digits) expect(codes?.length, key).toBeGreaterThan(0);
    expect(desc.title, key).toMatch(/中奖/);
    // The example has two lines, the bet and then the draw.
    expect(desc.example, key).toMatch(/^示例：.+\n开奖/);

    // Betting a typed play's own example also proves that the text shows a bet the checker
    // accepts.
    const betNum = typed ? typedSample(desc.example) : fullBoard(context);
    const result = onSelectCheck(checkInput(betNum, { subID: '1,1,1,1,1' }));
    expect(result, key).toMatchObject({ success: true, errorMessage: 'success', bonusAmount: 2 });
    expect(result.betCount, key).toBeGreaterThan(0);
    // Saving must hand the bet back unchanged.
    expect(onSaveCheck({ betNum }), key).toMatchObject({ success: true, betNum });

    // An empty selection is not an error: it counts no bets and costs nothing, but the bonus
    // amount stays 2.
    const empty = { success: true, betCount: 0, betAmount: 0, bonusAmount: 2 };
    expect(onSelectCheck(checkInput('')), key).toMatchObject(empty);
  }
});

// Covers groups without such plays, keys with another group's prefix, and names such as
// "constructor" that plain objects inherit and a careless lookup would find.
it.each([
  ['mark6', 'ssc5x11111ixfs'],
  ['hash', 'ssc5x11111ixfs'],
  ['ssc', 'klc5x11111ixfs'],
  ['pcdd', 'fc3dq3ixfs'],
  ['ssc', 'constructor'],
  ['toString', 'length'],
  ['__proto__', 'toString'],
  ...LACKING_IN_FFC.map((key) => ['gpoffic', `ffc${key}`]),
])('group %s has no play %s', (group, key) => {
  expect(gameFactory.getContext(group, key)).toBeNull();
});

// Samples the flags one play at a time: `check` is true for 4rux24 and `mutex` for uxbd, where
// `fullBoard` may take only one code from the first row.
it('says how a play is selected', () => {
  expect(gameFactory.getContext('dp3d', 'fc3dq3ixds')).toMatchObject({ keyboardType: KeyboardType.INPUT });
  expect(gameFactory.getContext('dp3d', 'fc3ddxhz')).toMatchObject({ keyboardType: KeyboardType.BUTTON });
  const direct = gameFactory.getContext('ssc', 'ssc5x11111ixfs');
  expect(direct).toMatchObject({ keyboardType: KeyboardType.NORMAL, check: false, mutex: false });
  expect(direct).not.toHaveProperty('subType');
  expect(gameFactory.getContext('ssc', 'ssc4rux24')).toMatchObject({ check: true, mutex: false });
  expect(gameFactory.getContext('ssc', 'ssc3x11100uxbd')).toMatchObject({ check: false, mutex: true });
});
