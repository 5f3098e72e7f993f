/*
 * Checks the short forms for a language that names its own units for thousands.
 */
import { expect, it } from 'vitest';
import { Language } from './Language.ts';
import { NumberUtil } from './NumberUtil.ts';

it('writes large numbers in the thousands of a language that counts so', () => {
  Language.init({ number_units: 'K,M,B' });
  const written = [9999, 12_399, 100_000, 999_999, 2_419_999, 45_600_000, 3e9, 1.5e13].map((value) =>
    NumberUtil.toString(value),
  );
  // Figures are cut, so 999,999 gives 999K; past the last unit the number just grows.
  expect(written).toEqual(['9999', '12.3K', '100K', '999K', '2.41M', '45.6M', '3B', '15000B']);
});
