/*
 * Pins the exact strings, rows and records that `AttributeUtil` produces from four small
 * templates. The setup loads the texts and then the templates once, and most tests look a template
 * up by its id, so changing one stored number shifts the expectations of several tests.
 */
import { beforeAll, expect, test } from 'vitest';
import { $configDataInit } from '#core/data/configDataInit';
import { TemplateManager } from '#core/data/TemplateManager';
import { AttributeUtil } from './AttributeUtil.ts';
import { Language } from './Language.ts';

/**
 * `attrType1` has one space before its plus sign, while rows and counted texts write two on their
 * own, which is why the expected strings differ in spacing.
 */
const texts = {
  attr_name: { atk: 'Min', atkmax: 'Max', hp: 'HP', def: 'Defence' },
  attr_rate_name: { decrate: 'Reduction' },
  attr_color: {},
  qua_name: {},
  attr01: 'Attack',
  public052: 'Lower attack',
  public053: 'Upper attack',
  skill006: 'Top',
  public014: 'MAX',
  attrType1: '{} +{}',
  mount13: "{}<font color='{}'>{}</font>",
};

beforeAll(() => {
  // `Language.init` ignores later calls, so every test here runs on this one table.
  Language.init(texts);
  $configDataInit(undefined);
  // Template 2 has both attack bounds and a rate, where 125 reads as 12.5%. Template 3 has a lower
  // bound alone, the case that several methods treat apart.
  TemplateManager.set({
    attrtemp: {
      1: { tid: 1, hp: 200, atk: 100, atkmax: 100 },
      2: { tid: 2, atk: 100, atkmax: 123, def: 7, decrate: 125 },
      3: { tid: 3, atk: 100 },
      4: { tid: 4, decrate: 1000 },
    },
  });
});

test('an attribute text names the attack first, then values, then rates in percent', () => {
  expect(AttributeUtil.getAttrAsStringByAttrId(2)).toBe('Attack +110\nDefence +7\nReduction +12.5%');
  expect(AttributeUtil.getAttrAsStringByAttrId(3)).toBe('Lower attack +100');
  expect(AttributeUtil.getAttrAsStringByAttrId(99)).toBe('');
});

test('a multiplier adds to the attack and multiplies the rest', () => {
  // Each bound becomes 100 + 100 * 3 = 400, but the 200 HP become 200 * 3 = 600.
  expect(AttributeUtil.getAttrAsStringByAttrId(1, false, false, 3)).toBe('Attack +400\nHP +600');
});

test('previews and ended growth keep one line for each attribute', () => {
  expect(AttributeUtil.getAttrAsStringByAttrId(1, true)).toBe('Attack +0\nHP +0');
  expect(AttributeUtil.getAttrAsStringByAttrId(3, false, true)).toBe('Top\n');
  expect(AttributeUtil.getAttrAsStringArrByAttrId(2, false, true)).toBe('\nMAX\nTop');
});

test('values that count several times leave a lone attack bound as it is', () => {
  // The mean of 100 and 123 counts as 112 before it is doubled, hence 224 and not 223.
  expect(AttributeUtil.getAttrAsStringByAttrIdcount(2, 2)).toBe(
    'Attack  +224\nDefence  +14\nReduction  +25.0%',
  );
  expect(AttributeUtil.getAttrAsStringByAttrIdcount(3, 2)).toBe('Lower attack  +100');
  expect(AttributeUtil.getAttrAsArrayByAttrId(4)).toEqual(['Reduction +100.0%']);
});

test('rows take a lone lower attack for a pair, lists show a stored 0', () => {
  // The upper bound is taken as 100 * 1.105 = 110.5, and its mean with 100 shows as 105.
  expect(AttributeUtil.getAttrAsObjArrayByAttrId(3)).toMatchObject([
    { attrKey: 'atk|atkmax', attrValue: 105, text: 'Attack  +105' },
  ]);
  expect(AttributeUtil.getAttrStringArrByAttrTemp({ tid: 0, hp: 0, def: 10 }, 'attrType1', 0.5)).toEqual([
    'HP +0',
    'Defence +15',
  ]);
});

test('colouring touches the value alone, multiplying loses its percent sign', () => {
  // The second line has no plus sign, so it is dropped rather than copied.
  expect(AttributeUtil.addColor('HP  +12\nnothing', 'red')).toBe("HP  <font color='red'>+12</font>");
  expect(AttributeUtil.AddMultiply('HP  +12%', 'red', 10)).toBe("HP  +<font color='red'>120</font>");
});

test('records are summed field by field, and grown without touching the template', () => {
  const sum = AttributeUtil.multiAttrAdd2([TemplateManager.getAttriTempsById(1), { tid: 5, hp: 1, p1: 9 }]);
  expect(sum).toMatchObject({ hp: 201, atk: 100, p1: 9 });
  const grown = AttributeUtil.computeAttrByFun(sum, (value, grade: number) => value * grade, 2);
  expect(grown).toMatchObject({ hp: 402, p1: 18 });
  // Summing and growing each fill a fresh record, so the stored 200 must survive both.
  expect(TemplateManager.getAttriTempsById(1)?.hp).toBe(200);
});
