/*
 * Checks the formulas through `ComputeFormula`, mostly at the edges where a band, a stretch or a
 * curve gives way to the next. Each test starts from a fresh game, because several formulas read
 * the player or the configuration, and some tests write to both.
 */
import { beforeEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { StaticData } from '#core/tables/StaticData';
import { startGame } from '#test/startGame';
import { DamageVO } from '../battle/DamageVO.ts';
import { ComputeFormula } from './ComputeFormula.ts';

/**
 * These work without their object. `ran_seed` is an accessor, so it has to be read and set on
 * `ComputeFormula` itself.
 */
const { bandOf, bossAttrYmg, cpCopySmallAtt, npcAttrYmg } = ComputeFormula;

beforeEach(async () => {
  await startGame();
});

test('chapters share the attributes of their band, and the last band goes on for ever', () => {
  const table = [10, 20, 30].map((hp) => ({ hp, growth: 2 }));
  const [first, second] = StaticData.CHAPTER_COMPUTE;
  // Takes out a doubling for every chapter since the first. Within the first band this leaves the
  // base; a later band starts its growth afresh, so its base appears divided by the chapters
  // before it.
  const hpIn = (chapter: number) =>
    ComputeFormula.bossAttr(bandOf(table, chapter), chapter).maxhp / 2 ** (chapter - 1);
  expect([1, first, first + 1].map(hpIn)).toEqual([10, 10, 20 / 2 ** first]);
  expect(hpIn(second + 1)).toBe(30 / 2 ** second);
  // Both chapters lie in the last band: the longer growth and the larger divisor cancel out.
  // Powers of two keep the division exact.
  expect(hpIn(900)).toBe(hpIn(second + 1));
});

test('foes of copies grow by their stretch', () => {
  const { hp, lefthp, def, recr, dodge, atk, atkmax } = npcAttrYmg(1);
  expect([hp, lefthp, def, recr, dodge, atk, atkmax]).toEqual([2300, 2300, 15, 15, 15, 10, 10]);
  // Level 20 is 19 steps into the first stretch, while level 21 takes the base of the second one
  // ungrown.
  expect([npcAttrYmg(20).hp, npcAttrYmg(21).hp]).toEqual([Math.trunc(2300 * 1.75 ** 19), 117869900]);
  expect(bossAttrYmg(61).hp).toBe(64616827000);
  expect(cpCopySmallAtt(45).def).toBe(Math.trunc(1971525 * 1.225 ** 4));
});

test('friends, runes and companions', () => {
  const friends = (grade: number) => {
    App.player.revolveLifeInfo.grade = grade;
    return ComputeFormula.getFriendLimitNum();
  };
  expect([0, 1, 3, 4, 7].map(friends)).toEqual([20, 25, 25, 30, 35]);
  // Level 0 has no experience, and from `maxLevel` on the cap is returned as it is, even if it is
  // no multiple of 5.
  expect([0, 50, 60].map((level) => ComputeFormula.getRuneExp(level, 2, 777, 50))).toEqual([0, 777, 777]);
  const steps = [1, 7, 33].map((level) => ComputeFormula.getRuneExp(level, 4, 1e9, 50));
  expect(steps.map((experience) => experience % 5)).toEqual([0, 0, 0]);
  expect(steps[0] > 0 && steps[0] < steps[1] && steps[1] < steps[2]).toBe(true);
  expect(ComputeFormula.getChildSkillAttr(9, 100, 3)).toBe(0);
  expect(ComputeFormula.getImmAttr(0, 100, 43)).toBe(0);
});

test('a random attribute keeps its way of writing, and takes the curve of its kind', () => {
  // The fourth field, the weight, is 0, so the sum over the levels drops out and the factor is the
  // seventh field in millionths: 2 for the first curve, 3 for the second.
  const flat = [0, 2_000_000, 0, 0, 1_000_000, 1];
  TemplateManager.setConfigValue('RUNE_RANDOM_ATTR_PARS', `${flat},2000000|${flat},3000000`);
  const write = (value: string, id: number) => ComputeFormula.runeRandomAttrs(5, value, id);
  // The ids give the kinds 1, 8 and 8.001. Only 1 to 8, ends included, take the first curve, so
  // the last id is tripled.
  expect([write('10', 101_000), write('10', 108_000), write('10', 108_001)]).toEqual(['20', '20', '30']);
  expect(write('1.5%', 100_500)).toBe('4.50%');
  // With a single curve there is no result, even for a kind that would use the first.
  TemplateManager.setConfigValue('RUNE_RANDOM_ATTR_PARS', `${flat},2000000`);
  expect(write('10', 101_000)).toBeUndefined();
});

test('fighting power', () => {
  expect(ComputeFormula.getCap({ atk: 100, atkmax: 110 })).toBe(525);
  expect(ComputeFormula.getCap({ atk: 100, atkmax: 110 }, 2)).toBe(1050);
  expect(ComputeFormula.getCap(undefined)).toBe(0);
  TemplateManager.allTemplateData!.attrtemp![78_001] = { tid: 78_001, hp: 100, p5: 7 };
  expect(ComputeFormula.getGragonArtifactFighting({ attrid: 78_000 }, 2, 135)).toBe(5 * 10 + 14);
  expect(ComputeFormula.getGragonArtifactFighting2(78_002, 2, 135)).toBe(0);
});

test('a hit comes again from the seed that is reported with it', () => {
  // The wide range of attack makes it unlikely that two hits agree by chance.
  const [own, foe] = [bossAttrYmg(1), npcAttrYmg(1)].map((attr) =>
    attr.take({ atk: 10, atkmax: 1e6, hit: 50 }),
  );
  const hit = () => ComputeFormula.damageCreate(false, new DamageVO(), own, foe, null, false, 1, 2).v;
  const values = [hit(), hit(), hit()];
  const { ran_seed: reported } = ComputeFormula;
  // The setter puts the rolls back to where they stood before the third hit, so the next one
  // repeats `values[2]`.
  ComputeFormula.ran_seed = reported;
  expect(hit()).toBe(values[2]);
});

test('cooldowns', () => {
  // Reductions count in thousandths: 250 leaves 7500 of 10,000, and more than 1000 stops at 0.
  expect([0, 250, 1200].map((reduction) => ComputeFormula.cooldown(10, reduction))).toEqual([
    10_000, 7500, 0,
  ]);
});
