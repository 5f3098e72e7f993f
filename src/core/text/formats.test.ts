/*
 * Checks the text, number, copy, identity, date and angle helpers against fixed results. One small
 * language table is loaded before the tests; it has no `number_units`, so amounts come out in ten
 * thousands and hundred millions. The two tests about server time set the shared `ClockManager`
 * and leave it set, so a new test that depends on the clock must set its own.
 */
import { beforeAll, expect, test } from 'vitest';
import { provide } from '#core/App';
import { ClockManager } from '#core/time/ClockManager';
import { DateUtil } from './DateUtil.ts';
import { markup, quoted } from './escapeMarkup.ts';
import { GMath } from './GMath.ts';
import { GMath2 } from './GMath2.ts';
import { identityFault } from './identityFault.ts';
import { Language } from './Language.ts';
import { NumberUtil } from './NumberUtil.ts';
import { ObjectTwoUtil } from './ObjectTwoUtil.ts';
import type { TextKey } from './TextTable.ts';

beforeAll(() =>
  Language.init({
    public024: '{}y',
    public025: '{}w',
    2: '{} and {}',
    tagged: '<b>{}</b>',
    attr_name: { hp: 'HP' },
    duration_dh: '{}d {}h',
    calendar_3: 'Day 3',
    calendar_4: 'Day 4',
    calendar_5: 'Day 5',
  }),
);

test('texts take their values one by one; foreign signs stay plain where markup counts', () => {
  const get = (key: string, ...values: (string | number)[]) => Language.getString(key as TextKey, ...values);
  expect(get('2', 'a')).toBe('a and {}');
  // A filled-in `{}` is not a place for the next value: `b` goes to the second place of the
  // pattern.
  expect(get('2', '{}', 'b')).toBe('b and {}');
  // `$&` must not act as a replacement pattern, and without tags in the pattern itself `<b>` is
  // not escaped.
  expect(get('2', '$&<b>', 3)).toBe('$&<b> and 3');
  expect(get('missing', 1)).toBe('');
  expect(get('tagged', "<i>'")).toBe('<b>&lt;i&gt;&#39;</b>');
  expect(Language.getString('tagged' as TextKey, markup('<i>x</i>'))).toBe('<b><i>x</i></b>');
  // `quoted` escapes before the text is filled in, so the sign is escaped once in both, with tags
  // in the pattern or without.
  const both = ['tagged', '2'].map((key) => Language.getString(key as TextKey, quoted('A&B')));
  expect(both).toEqual(['<b>A&amp;B</b>', 'A&amp;B and {}']);
  const flow = (key: string, ...values: (string | ReturnType<typeof markup>)[]) =>
    Language.getFlow(key as TextKey, ...values).map(({ text, bold }) => [text, !!bold]);
  // One value with markup does not make the tags of the other count: those of the plain string
  // stay visible.
  expect(flow('2', '<b>Ann</b>', markup('<b>Bo</b>'))).toEqual([
    ['<b>Ann</b> and ', false],
    ['Bo', true],
  ]);
  expect(Language.getStringByKey('attr_name', 'hp')).toBe('HP');
});

// The writers are passed without their class, so they must not rely on `this`. `toString` cuts:
// 99999 gives 9.9, not 10.
test.each<[(value: number) => string, number, string]>([
  [NumberUtil.toString, 123456, '12.3w'],
  [NumberUtil.toString, 9999, '9,999'],
  [NumberUtil.toString, 99999, '9.9w'],
  [NumberUtil.toString1, 50000, '50,000'],
  [NumberUtil.toString1, 100000, '10w'],
  [NumberUtil.getDamageString, 1234567, '123w'],
  [NumberUtil.getGoldString, 12345678, '1,234w'],
  [NumberUtil.getGoldString, 99999, '99,999'],
  [NumberUtil.getDiamondString, 123456, '12.34w'],
  [NumberUtil.getDiamondString, 120000, '12w'],
  [NumberUtil.getDiamondString, 45600, '4.56w'],
  [NumberUtil.conversCount2, 15000, '1.5w'],
  [NumberUtil.conversCount2, 10500, '1w'],
  [NumberUtil.conversCount2, 0, ''],
  [NumberUtil.goodsCount, 123456789, '1.2y'],
  [NumberUtil.formatLotteryNum, 42, '000042'],
])('%o writes %d as %s', (write, value, text) => expect(write(value)).toBe(text));

test('bits are read in signed and in long masks', () => {
  // -2147483646 is a word with bits 1 and 31 set, which the indexes 33 and 63 reach in the second
  // word.
  expect(NumberUtil.getBitByArr([0, -2147483646], 33)).toBe(1);
  expect(NumberUtil.getBitByArr([0, -2147483646], 63)).toBe(1);
  expect(NumberUtil.getBitByArr([1], 40)).toBe(0);
  expect([0, 33, 34, 60].map((bit) => NumberUtil.getBitByNumber(2 ** 33 + 1, bit))).toEqual([1, 1, 0, 0]);
});

test('copies are whole, and laying one over another keeps what it lacks', () => {
  const source = { list: [{ a: 1 }], none: null };
  const copy = ObjectTwoUtil.deepCopy(source);
  copy.list[0].a = 2;
  expect(source.list[0].a).toBe(1);
  expect(copy.none).toEqual({});
  const target = { list: [{ b: 1 }, 2], none: 5 };
  // The source's null leaves the 5 alone, and its shorter list leaves the 2 at index 1.
  expect(ObjectTwoUtil.addDeepCopy(source, target)).toEqual({ list: [{ a: 1, b: 1 }, 2], none: 5 });
});

// Faults are looked for in the order of form, region, date and check digit. The first number has
// the weighted sum 177, and 177 % 11 is 1.
test.each([
  ['11010519491231002X', undefined],
  ['11010519491231002x', undefined],
  ['110105194912310021', 'authen_desc12'],
  ['1101051949123100', 'authen_desc9'],
  ['99010519491231002X', 'authen_desc10'],
  ['11010519490230002X', 'authen_desc11'],
])('identity number %s: %s', (text, fault) => expect(identityFault(text)).toBe(fault));

test('moments are written in the zone of the device, days begin when the server does', () => {
  // Built from local parts, so the written hours match in whatever zone the test runs.
  const moment = new Date(2021, 2, 5, 7, 4, 9).getTime() / 1000;
  expect(DateUtil.formatDateBySec(moment)).toBe('2021-03-05 07:04');
  expect(DateUtil.formatDateBySec7(moment)).toBe('07:04');
  expect(DateUtil.formatDateBySec2_1(moment)).toBe('03-05 07:04');
  expect(DateUtil.formatDateBySec(0)).toBe('');

  // Friday, 5 March 2021, 00:30 in UTC+8
  ClockManager.instance.serverTime = Date.UTC(2021, 2, 4, 16, 30);
  // One minute before midnight on 3 March in UTC+8. That day counts as the first, which makes 5
  // March the third.
  provide({ playerVo: () => ({ openServerTime: Date.UTC(2021, 2, 3, 15, 59) }) });
  expect(DateUtil.getDayNumber()).toBe(3);
  expect(DateUtil.getTodaySecond()).toBe(1800);
  expect(DateUtil.getMonDay() * 1000).toBe(Date.UTC(2021, 1, 28, 16));
  expect(DateUtil.getTimeStampByInt(1230)).toBe(Date.UTC(2021, 2, 5, 4, 30));
});

test('hours of the server that a text marks are the player’s own', () => {
  // Friday, 5 March 2021, noon in UTC+8
  ClockManager.instance.serverTime = Date.UTC(2021, 2, 5, 4);
  // 20:00 in UTC+8 on the Thursday of that week, the moment that `{4@20:00}` marks.
  const thursday = new Date(Date.UTC(2021, 2, 4, 12));
  const clock = DateUtil.formatDateBySec7(thursday.getTime() / 1000);
  const text = Language.withHours('{4@20:00}, {20:00}, {}: {one|more}');
  expect(text).toBe(`Day ${thursday.getDay()}, ${clock}, {}: {one|more}`);
});

test.each([
  [DateUtil.format1, 65, '01:05'],
  [DateUtil.format1, 90000, '25:00:00'],
  [DateUtil.formatDateBySec4, 90061, '1d 1h'],
  [DateUtil.formatDateBySec5, -3, '00:00:00'],
])('%o writes %d seconds as %s', (write, seconds, text) => expect(write(seconds)).toBe(text));

test('angles, points on the way and cut decimals', () => {
  // Results are cut, not rounded: the sine of 30 degrees falls just short of 0.5 in floating point
  // and becomes 0.4999.
  expect([GMath.sin(30), GMath.cos(60), GMath.cos(90), GMath.toFixed(-2.345, 2)]).toEqual([
    0.4999, 0.5, 0, -2.34,
  ]);
  expect([GMath.angle(0, 0, 0, -1), GMath.angle(0, 0, -1, 0)]).toEqual([270, 180]);
  expect(GMath.towards(0, 0, 10, 0, 5)).toEqual({ x: 5, y: 0, dis: 10 });
  expect(GMath.towards(0, 0, 10, 0, 5, true)).toEqual({ x: 15, y: 0, dis: 10 });
  expect(GMath.towardSource(0, 0, 10, 0, 4, true).x).toBe(-4);
  // The range runs from 350 through 0 to 10.
  expect([355, 5, 180].map((angle) => GMath2.withinAngle(angle, 350, 10))).toEqual([true, true, false]);
  expect(GMath2.withinAngle(350, 350, 10, false)).toBe(true);
});
