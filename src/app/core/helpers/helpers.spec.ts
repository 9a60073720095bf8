/*
 * Checks the helpers for dates, numbers, texts and codecs, mostly by tables of input and expected
 * result. The dates run on a faked clock that is given back after each case. The codecs are
 * checked from the other end: the library's own decompressor and Node's private key have to read
 * what the helpers wrote.
 */
import { LZMA } from 'lzma/src/lzma-d-min.js';
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';
import { DateRange, DateUtil } from './date-util';
import { lzmaHex } from './lzma';
import { formatMoney, formatNumber, sameCode, sum, times } from './numbers';
import { path } from './path';
import { rsaEncrypt } from './rsa';
import { hexToStr, randomDecimalAmount, strToHex, toPositiveInt } from './text';

describe('dates', () => {
  afterEach(() => vi.useRealTimers());
  // Only `Date` is faked, so real timers go on. Without a zone the text is local time, which is
  // what dayjs formats in.
  const on = (day: string) => vi.useFakeTimers({ now: new Date(`${day}T14:25:00`), toFake: ['Date'] });

  // The last row is a number outside the enum, which has to fall back to today.
  it.each([
    ['2024-03-10', DateRange.TODAY, '2024-03-10', '2024-03-10'],
    ['2024-03-01', DateRange.YESTERDAY, '2024-02-29', '2024-02-29'],
    ['2024-03-10', DateRange.LAST_THREE_DAY, '2024-03-07', '2024-03-10'],
    ['2024-03-10', DateRange.WEEK, '2024-03-03', '2024-03-10'],
    ['2024-03-31', DateRange.MONTH, '2024-02-29', '2024-03-31'],
    ['2024-03-31', 9 as DateRange, '2024-03-31', '2024-03-31'],
  ])('on %s range %s is %s to %s', (today, range, dateFrom, dateTo) => {
    on(today);
    expect(DateUtil.getDate(range)).toEqual({ dateFrom, dateTo });
  });

  // The 15th and 16th are the two sides of the change, and 10 January has to reach back into the
  // year before.
  it.each([
    ['2024-01-10', '2023-12-1'],
    ['2024-01-16', '2024-01-0'],
    ['2024-03-15', '2024-02-1'],
    ['2024-03-31', '2024-03-0'],
  ])('on %s the latest ended half-month is %s', (today, key) => {
    on(today);
    expect(DateUtil.getFirstHalfMonthKey()).toBe(key);
  });

  it('offers 26 half-months without losing a short month', () => {
    on('2024-05-31');
    const options = DateUtil.getDateRangeOptions();
    // This month and the twelve before it, two halves each.
    expect(options).toHaveLength(26);
    expect(new Set(options.map((option) => option.value)).size).toBe(26);
    expect(options[0]).toEqual({ name: '2024-05-下半月', value: '2024-05-1' });
    expect(options[25]).toEqual({ name: '2023-05-上半月', value: '2023-05-0' });
  });

  it('knows the days of a half-month', () => {
    expect(DateUtil.getSelectDate('2024-02-1')).toEqual({ dateFrom: '2024-02-16', dateTo: '2024-02-29' });
    expect(DateUtil.getSelectContractDate('2024-02-0')).toEqual({ startTime: '2024-02-01', endTime: '2024-02-15' });
  });

  it('steps back an hour over midnight', () => {
    // One step changes hour, day and month, and 2024 has a 29 February.
    expect(DateUtil.formatHour('2024-03-01T00:10:00')).toEqual({ beforeHour: '2024-02-29T23:00:00', nowHour: '2024-03-01T00:00:00' });
  });
});

describe('numbers', () => {
  // -0.0001 rounds to zero and must lose its sign. '0x10' and blanks show nothing, though `Number`
  // would read them as 16 and 0.
  it.each([
    [1234.5, '1,234.50'],
    [-1234567.0005, '-1,234,567.001'],
    [0.1234, '0.123'],
    [1.0005, '1.001'],
    [99.999, '99.999'],
    ['12345.678', '12,345.678'],
    [0, '0.00'],
    [null, ''],
    [undefined, ''],
    [-0.0001, '0.00'],
    [' +5.5 ', '5.50'],
    [1e21, '1,000,000,000,000,000,000,000.00'],
    ['  ', ''],
    ['0x10', ''],
    ['--', ''],
  ])('shows %s as "%s"', (amount, text) => expect(formatMoney(amount)).toBe(text));

  // The two bounds are the least and the most decimals: 7 is first written as 7.000, then loses
  // the zeros behind the first decimal.
  it.each([
    [7, 1, 3, '7.0'],
    [7.25, 1, 3, '7.25'],
    [1234.5, 0, 0, '1,235'],
    [-0.4, 0, 0, '0'],
    [100, 0, 3, '100'],
    [1.98, 3, 3, '1.980'],
  ])('shows %s with %s to %s decimals as "%s"', (value, least, most, text) => expect(formatNumber(value, least, most)).toBe(text));

  it('computes on decimal digits', () => {
    // In binary floating point this product is 28.999999999999996.
    expect(times(0.29, 100)).toBe(29);
    expect(sum([0.1, 0.2])).toBe(0.3);
    expect(sum(['100', -20, null, undefined])).toBe(80);
  });

  it('compares codes as texts, and nothing equals nothing', () => {
    expect(sameCode(1, '1')).toBe(true);
    // A leading zero is part of a code, so '01' and 1 are different.
    expect(sameCode('01', 1)).toBe(false);
    for (const nothing of [null, undefined, '']) expect(sameCode(nothing, nothing)).toBe(false);
  });
});

describe('texts', () => {
  it('writes UTF-8 as hexadecimal and reads it back', () => {
    expect(strToHex('彩')).toBe('e5bda9');
    expect(hexToStr(strToHex('重庆时时彩 {"a":1}'))).toBe('重庆时时彩 {"a":1}');
  });

  it('encodes the values of a path, not its own slashes', () => {
    expect(path`app/quota/${'a/..b?c'}`).toBe('app/quota/a%2F..b%3Fc');
    // The commas between the values stay bare while one inside a value is encoded, so the two can
    // be told apart.
    expect(path`app/inbox/${[7, 'a,b']}`).toBe('app/inbox/7,a%2Cb');
    // URL parsers resolve a `..` segment and read a backslash as a slash, so such values have to
    // throw. `..b` above is an ordinary name.
    for (const value of ['..', '../../logout', 'a\\..']) expect(() => path`app/order/revoke/${value}/1`).toThrow();
  });

  it('adds random decimals to an amount', () => {
    // The given decimals are replaced, not added to: 100.5 keeps only its 100.
    expect(randomDecimalAmount('100.5', 2)).toMatch(/^100\.\d\d$/);
    for (const none of ['', 0, null]) expect(randomDecimalAmount(none, 2)).toBe('0.00');
  });

  it.each([
    ['12', 12],
    [12, 12],
    ['0', null],
    ['012', null],
    ['1.5', null],
    ['-3', null],
    ['3a', null],
    [' 3', null],
    ['', null],
  ])('reads %j as the whole number %s', (text, value) => expect(toPositiveInt(text)).toBe(value));
});

describe('codecs', () => {
  it('writes a classic stream with its length in the header', () => {
    const text = '重庆时时彩,1,2,3|4,5,6'.repeat(20);
    const bytes = Buffer.from(lzmaHex(text), 'hex');
    // Five bytes of properties come first, then the length in eight bytes, lowest first. It counts
    // UTF-8 bytes, not characters: 27 in each repetition, 540 in all.
    expect(bytes.readBigUInt64LE(5)).toBe(BigInt(Buffer.byteLength(text)));
    expect(LZMA.decompress([...bytes])).toBe(text);
  });

  // 80 characters are 240 bytes; a 2048-bit key takes up to 245, as padding needs 11 of its 256.
  it.each(['', '答'.repeat(80)])('encrypts "%s" so that the key\'s owner reads it', async (text) => {
    const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
    const pem = publicKey.export({ type: 'spki', format: 'pem' }).toString();
    // The key without its frame and line breaks has to work as well as the whole PEM.
    const bare = pem.replace(/-----.*?-----|\s/g, '');
    for (const key of [pem, bare]) {
      const sealed = Buffer.from((await rsaEncrypt(text, key))!, 'base64');
      // Without padding Node returns the raw block, so its layout can be checked: 0, 2, filler
      // without zeros, a 0, then the text.
      const block = privateDecrypt({ key: privateKey, padding: constants.RSA_NO_PADDING }, sealed);
      expect([block[0], block[1]]).toEqual([0, 2]);
      // The search starts at 2 to pass the leading zero; the next one ends the filler.
      expect(block.subarray(block.indexOf(0, 2) + 1).toString()).toBe(text);
    }
  });

  it('gives nothing without a usable key', async () => {
    expect(await rsaEncrypt('a', '')).toBeNull();
    expect(await rsaEncrypt('a', 'no key')).toBeNull();
    const { publicKey } = generateKeyPairSync('rsa', { modulusLength: 1024 });
    const short = publicKey.export({ type: 'spki', format: 'pem' }).toString();
    // A 1024-bit key leaves 128 - 11 = 117 bytes, exactly 39 characters of three bytes. One more
    // gives null.
    expect(await rsaEncrypt('答'.repeat(39), short)).not.toBeNull();
    expect(await rsaEncrypt('答'.repeat(40), short)).toBeNull();
  });
});
