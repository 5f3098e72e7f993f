/*
 * Checks how the template store joins its tables and indexes upgrade records, and how
 * configuration entries are read. Before each test a small set of tables goes through
 * `TemplateManager.set`, which files every upgrade record by master type, sub type and grade. The
 * store is static, so a repeated `set` first drops the old indexes and boss lists; each test
 * therefore meets its short series unbuilt.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { zup } from '../zup.ts';
import { ConfigManager } from './ConfigManager.ts';
import { TemplateManager } from './TemplateManager.ts';
import { UpgradeTemplate } from './UpgradeTemplate.ts';

/**
 * The id encodes sub type 1, the one whose base the builders look up: master 184, grade 1 gives
 * 184001000001.
 */
const series = (master: number, grade: number, fields: object) => ({
  [master * 1e9 + 1e6 + grade]: { tid: master * 1e9 + 1e6 + grade, ...fields },
});

beforeEach(() => {
  // Must precede `set`, which already reports the duplicate key while it files the records.
  vi.spyOn(zup, 'warn').mockImplementation(() => {});
  // Needs new literals each time, because loading merges into `attrtemp` and building a series can
  // write `maxgrade` into its base.
  TemplateManager.set({
    attrtemp: { 1: { tid: 1, hp: 5 }, 2: { tid: 2, hp: 5 } },
    attrtemp2: { 2: { tid: 2, hp: 9 } },
    ysjpveboss: { 5: { tid: 5, name: 'e' }, 1: { tid: 1, name: 'a' } },
    ysjbatpvpboss: { 3: { tid: 3, name: 'c' } },
    previewtemp: { '74_1': '301901601,5|101201601,50' },
    configtemp: {
      ACHIEVEMENT_STAGE: { value: '10,20' },
      task_map_pos_2: { value: '1,2|3,4' },
      SOUL_BONE_BUILD1: { value: '[{"value":600}]' },
      NINE_OPEN_COND: { value: 'broken' },
    },
    upgradetemp: {
      113088000001: { tid: 113088000001, qua: 4, hide: 0 },
      130415005001: { tid: 130415005001, name: 'first' },
      130415007001: { tid: 130415007001, name: 'second' },
      62001000001: { tid: 62001000001, p3: 1 },
      62002000001: { tid: 62002000001, p3: 1, hide: 2 },
      ...series(184, 1, { maxgrade: 3, attrid: 50, p1: 10, p2: 20, p3: 5, p4: 7 }),
      ...series(179, 1, { p1: 3 }),
      ...series(167, 0, { maxgrade: 4, p1: 1, p5: 'a,b,c,d' }),
    },
  });
});
afterEach(() => vi.restoreAllMocks());

test('second attributes replace first ones, boss tables join into one list that stays', () => {
  expect([1, 2, 3].map((id) => TemplateManager.getAttriTempsById(id)?.hp)).toEqual([5, 9, undefined]);
  const list = TemplateManager.getInnerBossList();
  expect(list.map((boss) => boss.tid)).toEqual([1, 3, 5]);
  // Callers share one cached array, so changing it in place would reach all of them.
  expect(TemplateManager.getInnerBossList()).toBe(list);
  expect(TemplateManager.getPreviewGInfo(74, 1)).toMatchObject([
    { tid: 301901601, count: 5, sonType: 3019, masterType: 3 },
    { tid: 101201601, count: 50 },
  ]);
});

test('an upgrade id says where its record belongs; its group digits do not count', () => {
  const id = 113088000001;
  expect(UpgradeTemplate.getSonTypeByTid(id)).toBe(113088);
  expect(UpgradeTemplate.getIconIdByTid(id)).toBe(11308800);
  expect(UpgradeTemplate.getQualityByTid(id)).toBe(4);
  expect(UpgradeTemplate.getQualityByTid(1)).toBe(1);
  const index = TemplateManager.upgradeTempCate;
  // Both ids reduce to master 130, sub type 415, grade 1; 005 and 007 are dropped, and the record
  // filed later wins.
  expect(index.getTempByParams(130, 415, 1)?.name).toBe('second');
  expect(zup.warn).toHaveBeenCalledWith('UpgradeTempCate存在相同key, tid:130415007001');
  expect(index.getHeadTmpByType(1).map((temp) => temp.tid)).toEqual([62001000001]);
});

test('series that are stored short are whole on the first look', () => {
  const index = TemplateManager.upgradeTempCate;
  const knife = index.getGradeTempByMasTypeAndSubType(184, 1);
  expect(Object.keys(knife!)).toEqual(['1', '2', '3']);
  expect(knife![1]).toMatchObject({ attrid: 50, p4: 7 });
  // Grade 3 is two steps above the base: p1 10 + 2, p3 5 + 2 × 100, p4 7 + 2 × 500,000.
  expect(knife![3]).toMatchObject({ attrid: 1, p1: 12, p3: 205, p4: 1_000_007, isCompress: true });
  const ship = index.getGradeTempByMasTypeAndSubType(179, 1)!;
  expect(Object.values(ship).map((temp) => [temp.p1, temp.maxgrade])).toHaveLength(9);
  // The base names no `maxgrade`, so 9 is filled in before copying; p1 is 3 + 8.
  expect(ship[9]).toMatchObject({ p1: 11, maxgrade: 9, isCompress: true });
  const armour = index.getGradeTempByMasTypeAndSubType(167, 1)!;
  // Here `maxgrade` 4 counts grade 0, so the last grade is 3, with the fourth value of `p5`.
  expect(Object.values(armour).map((temp) => [temp.p1, temp.p5])).toEqual([
    [1, 'a'],
    [2, 'b'],
    [3, 'c'],
    [4, 'd'],
  ]);
});

test('a configuration entry is read once, and anew after the server has changed it', () => {
  const config = new ConfigManager();
  const stages = config.getDataByName('ACHIEVEMENT_STAGE');
  expect(stages).toEqual([10, 20]);
  expect(config.getDataByName('ACHIEVEMENT_STAGE')).toBe(stages);
  config.update({ ACHIEVEMENT_STAGE: '7' });
  expect(config.getDataByName('ACHIEVEMENT_STAGE')).toEqual([7]);
  expect(config.getDataByName('task_map_pos_2')).toEqual([
    [1, 2],
    [3, 4],
  ]);
  expect(config.getDataByName('SOUL_BONE_BUILD1')).toEqual([{ value: 600 }]);
  expect(config.getDataByName('GOLD_MOUSE_BUY')).toBeUndefined();
  // Text that is no JSON is reported and gives undefined instead of throwing.
  expect(TemplateManager.getConfigValue3('NINE_OPEN_COND')).toBeUndefined();
});
