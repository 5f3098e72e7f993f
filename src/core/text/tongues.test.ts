/*
 * Checks that numbers, dates and plurals follow the table given to `Language.init`, which runs
 * once and is shared by all the tests here.
 */
import { expect, it } from 'vitest';
import { DateUtil } from './DateUtil.ts';
import { Language } from './Language.ts';
import { NumberUtil } from './NumberUtil.ts';
import type { TextKey } from './TextTable.ts';

Language.init({
  number_marks: ',.',
  date_form: 'D.M.Y, ',
  number_units: 'K,M,B',
  power: 'Power {}',
  wait: 'In {} {Tag|Tagen} und {} {Stunde|Stunden}',
  link: "<a href='event:{}'>{}</a>",
});

it('writes large numbers in the thousands of a language that counts so', () => {
  // Digits are cut, not rounded: 12 399 gives 12,3K and 999 999 stays 999K. Past the last unit the
  // number itself grows, so 1.5e13 is 15.000B.
  const written = [9999, 12_399, 100_000, 999_999, 2_419_999, 45_600_000, 3e9, 1.5e13].map((value) =>
    NumberUtil.toString(value),
  );
  expect(written).toEqual(['9.999', '12,3K', '100K', '999K', '2,41M', '45,6M', '3B', '15.000B']);
});

it.each([
  [1_234_567.5, 'Power 1.234.567,5'],
  [0.1 + 0.2, 'Power 0,3'],
  ['92.26%', 'Power 92,26%'],
  ['9000001', 'Power 9000001'],
])('a text says %s as its language does', (value, text) =>
  expect(Language.getString('power' as TextKey, value)).toBe(text),
);

it('says of one what holds for one', () => {
  // Counts sent as strings choose the singular or plural just as numbers do.
  const wait = (...values: (string | number)[]) => Language.getString('wait' as TextKey, ...values);
  expect([wait(1, 12), wait('3', '1')]).toEqual(['In 1 Tag und 12 Stunden', 'In 3 Tagen und 1 Stunde']);
});

it('writes dates in the order of the language', () => {
  // Months count from 0, so 11 is December.
  const moment = new Date(2026, 11, 24, 16, 58).getTime() / 1000;
  const written = [
    DateUtil.formatDateBySec(moment),
    DateUtil.formatDateBySec(moment, false),
    DateUtil.formatDateBySec2(moment),
  ];
  expect(written).toEqual(['24.12.2026, 16:58', '24.12.2026', '24.12. 16:58']);
});

it('leaves the numbers of tags to the game', () => {
  // The same value goes in twice: inside the tag it stays raw, in the visible text it gets its
  // marks.
  expect(Language.getString('link' as TextKey, 12_345, 12_345)).toBe("<a href='event:12345'>12.345</a>");
});
