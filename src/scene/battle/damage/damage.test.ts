/*
 * Checks the damage code through whole hits from `damageCreate`, through single formulas and
 * through hits on special maps. `startGame` runs and the seed is set before each test, so the
 * rolls come out alike from run to run. Many attributes are 32 because 32 ** 0.8 is 16, which
 * keeps expected values whole under the exponent that many formulas share. Tests of a map have to
 * call `onMap` before they strike.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { provide } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { StaticData } from '#core/tables/StaticData';
import { startGame } from '#test/startGame';
import { AvatarType } from '../AvatarType.ts';
import { BattleAttr } from '../BattleAttr.ts';
import { DamageFlag, hasFlag, withFlag } from '../DamageFlag.ts';
import { DamageVO } from '../DamageVO.ts';
import { damageCreate } from '../damageCreate.ts';
import { rolls } from '../rolls.ts';
import { SkillAttackVO, SkillFamily } from '../SkillAttackVO.ts';
import { fereDamage, petDamage } from './companions.ts';
import { darkGoDamage, dbDamage } from './darkSeries.ts';
import { getBshurt } from './elements.ts';
import { computeKnifeDamage } from './relics.ts';
import { currMapHp } from './sceneRules.ts';
import { dzDamage, getSpecialSkillType, skillRegainHp, spiritDamage, swordDamage } from './skills.ts';

const fighter = (attributes: object = {}) => new BattleAttr().setAttrTemp(attributes);
const skillOf = (fields: Partial<SkillAttackVO>) => Object.assign(new SkillAttackVO(), fields);
const foe = fighter({ hp: 1000 });

/** Puts the fight on a kind of map, without the map. */
function onMap(sceneType: number, mapId = 1): void {
  provide({ scene: () => ({ sceneType, mapId, row: {} }) });
}

function strike(
  own: BattleAttr,
  victim = fighter({ hp: 1000 }),
  skill: SkillAttackVO | null = null,
  type: number = AvatarType.MONSTER,
) {
  // Both the flag for a player and the avatar type come from `type`, so a test can't make them
  // contradict each other.
  return damageCreate(false, new DamageVO(), own, victim, skill, type === AvatarType.ROLE, 1, type);
}

beforeEach(async () => {
  await startGame();
  // The rolls are shared by all tests, so a test that draws more of them would otherwise shift the
  // results of the next.
  rolls.seed = 1;
});

describe('a hit', () => {
  test('is fought again with the same seed', () => {
    const own = fighter({ atk: 100, atkmax: 200, hit: 50, crit: 40, feredam: 30 });
    const victim = fighter({ hp: 5000, dodge: 50, recr: 20, def: 60 });
    const series = () => Array.from({ length: 50 }, () => ({ ...strike(own, victim) }));
    rolls.seed = 99;
    const first = series();
    // Without winding the seed back, the second series would go on where the first one stopped.
    rolls.seed = 99;
    expect(series()).toEqual(first);
    // Guards against a series that is equal only because the rolls have no effect.
    expect(new Set(first.map(({ v }) => v)).size).toBeGreaterThan(10);
  });

  // With `atkmax` 1000 and `def` 2000 the defence takes 0.4 of a strike, so 1000 becomes 600, and
  // a critical one 1200. Attack has no spread here, so no other values may appear. With precision
  // 1 the shares may be off by less than 0.05, which 20,000 hits keep to easily.
  test('misses, is critical and is weakened as often and as much as the attributes say', () => {
    const own = fighter({ atk: 1000, atkmax: 1000, hit: 100, crit: 100, crdamrate: 500 });
    const victim = fighter({ hp: 1, dodge: 100, recr: 300, def: 2000 });
    const hits = Array.from({ length: 20_000 }, () => ({ ...strike(own, victim) }));
    const landed = hits.filter(({ c }) => !hasFlag(c, DamageFlag.MISS));
    const crits = landed.filter(({ c }) => hasFlag(c, DamageFlag.CRIT));
    expect(landed.length / hits.length).toBeCloseTo(0.85, 1);
    expect(crits.length / landed.length).toBeCloseTo(0.125, 1);
    expect(new Set(landed.map(({ v }) => v))).toEqual(new Set([600, 1200]));
    expect(hits.find(({ c }) => c === DamageFlag.MISS)?.v).toBe(0);
  });

  // A realm skill leaves the common strike of 100 in place and puts its own damage in `enc`: 2000
  // thousandths of 100, plus 5, is 205. `v` has to contain every share exactly once, and a
  // `vampire` of 100 thousandths gives back a tenth of that whole, rounded down.
  test('holds its shares in the whole, and shows the family of its skill', () => {
    const own = fighter({ atk: 100, atkmax: 100, feredam: 100, firedam: 100, vampire: 100 });
    const { v, c, fere, fire, enc, allHp } = strike(
      own,
      foe,
      skillOf({ p1: 2000, p2: 5, specialSkillType: SkillFamily.REALM }),
    );
    expect([fere > 0, fire > 0, enc, c]).toEqual([true, true, 205, DamageFlag.REALM]);
    expect(v).toBe(100 + 205 + fere + fire);
    expect(allHp).toBe(Math.trunc(v / 10));
  });

  test('is a number whatever the attributes are', () => {
    const broken = fighter();
    Object.assign(broken, { atk: Number.NaN, petdam: 1, isbs: 1, metedam: Number.NaN });
    // 863 is no key of the dark forms, so this goes through `darkGoDamage` and not through the
    // form that the player has chosen.
    const forms = skillOf({ id: 863, specialSkillType: SkillFamily.DARK });
    for (const skill of [null, forms, skillOf({ isMapSkill: true })]) {
      const { v } = strike(broken, fighter(), skill, AvatarType.ROLE);
      expect(Number.isInteger(v) && v > 0).toBe(true);
    }
  });
});

describe('formulas', () => {
  // The order of the element table decides, not the order of the flags: poison comes before
  // thunder, and thunder before meteor. Meteor strikes only on rolls below 50, so 50 itself gives
  // nothing, while 99 is still enough for the other two.
  test('of several elements one strikes', () => {
    const { METEOR, THUNDER, POISON } = DamageFlag;
    const own = fighter({ metedam: 100, deifikonhone: 2, thunderdam: 30, poisondam: 7, deifigenki: 1 });
    const damage = (roll: number, flags: number) => getBshurt(own, foe, roll, flags);
    expect(damage(20, METEOR)).toBe(200);
    expect(damage(50, METEOR)).toBe(0);
    expect(damage(99, METEOR | THUNDER)).toBe(30);
    expect(damage(99, METEOR | THUNDER | POISON)).toBe(7);
    own.metecrit = 500;
    own.metedamatt = 1000;
    own.petdam = 10;
    // Roll 3 is below 5 and therefore critical: 200 * 1.5, plus 10 from the pet, is 310. Roll 20
    // gets the pet's 10 but no crit.
    expect([damage(3, METEOR), damage(20, METEOR)]).toEqual([310, 210]);
  });

  test('mythical animals weigh 1000 unless their skill says otherwise', () => {
    const own = fighter({ dbatk: 200 });
    expect(dbDamage(500, own, foe, 0)).toBe(0);
    // A `p1` of 0 falls back to 1000 and counts 1, and 500 counts a half, hence 1.5. The base is 5
    // * 200 = 1000. With no followers at all, as above, the sum of the weights is 0 and so is the
    // damage.
    own.dbAttrDic = { 1: { p1: 0 }, 2: { p1: 500 } };
    expect(dbDamage(500, own, foe, 0)).toBe(Math.round(1.5 * 1000 ** 0.8));
  });

  test('without shadow power there is still damage', () => {
    expect(darkGoDamage(fighter(), foe, 1000)).toBeCloseTo(10 * 1000 ** 0.8);
  });

  test('a demon knife without grade counts as grade 1', () => {
    StaticData.RELIC_DAMAGE = { base: 500_000, factor: 1 };
    // Grade 0 is read as 1, which adds no steps. Attack is 0, so only the base of 500,000 remains,
    // and a strike that isn't critical has the factor 1 + 1.
    expect(computeKnifeDamage(fighter(), foe, 0, 0, false)).toBe(1_000_000);
  });

  // Each row is a roll and the multiple of 16 expected for it; both ends of the range beat the
  // middle.
  test.each([
    [0.98, 10],
    [0.95, 5],
    [0.5, 1],
    [0.05, 2],
  ])('a sword with the luck of %f strikes %i times as hard', (roll, times) => {
    const own = fighter({ bladedam: 32 });
    const skill = { p1: 1000, p2: 0, p3: 0 };
    expect(swordDamage(roll, own, foe, skill, { isboss: false })).toBe(16 * times);
  });

  test('the spirit takes at least one', () => {
    const skill = { p1: 1000, p2: 0, p3: 1 };
    expect(spiritDamage(fighter({ origindam: 32 }), foe, skill, 0, false, 0.9)).toBe(16);
    // The huge resistance pushes the result towards 0, where the lower limit of 1 takes over.
    expect(spiritDamage(fighter(), fighter({ originresist: 1e6 }), skill, 0, false, 0.9)).toBe(1);
  });

  test('a big skill without a star is weaker by one step, and heals by its kind', () => {
    const tid = 19_001_000_001;
    const temp = { tid, p1: 1000, p2: 300, p3: 400, p4: 100, p6: '2' };
    TemplateManager.upgradeTempCate.getSubTempByMasType(19)!['1'] = { 1: temp };
    const skill = skillOf({ id: 1, tid, isMapSkill: true });
    expect(dzDamage(fighter(), skill, 32)).toBeCloseTo(10_000 + 0.6 * 16);
    const wounded = fighter({ hp: 1000 });
    wounded.lefthp = 500;
    const damage = Object.assign(new DamageVO(), { v: 1000 });
    expect(skillRegainHp({ skill, atkAttr: wounded }, fighter({ vampire: 50 }), damage)).toBe(100 + 50);
    // At full life there is nothing to heal, so even the part from `vampire` is gone.
    wounded.lefthp = 1000;
    expect(skillRegainHp({ skill, atkAttr: wounded }, fighter({ vampire: 50 }), damage)).toBe(0);
  });

  // The companion's 32 gives 16, and with no attributes the floor of 1 holds. The pet adds 3000 +
  // 10 * 16 = 3160, but only for a fighter whose id is the player's; anybody else gets 0, not 1.
  test('companions', () => {
    StaticData.COMPANION_DAMAGE = { each: 0, pet: 3000, factor: 1 };
    expect(fereDamage(fighter(), foe)).toBe(1);
    expect(fereDamage(fighter({ feredam: 32 }), foe)).toBe(16);
    const own = fighter({ petdam: 32 });
    own.id = 'somebody else';
    expect(petDamage(own, foe, null, false, 0.5, false)).toBe(0);
    own.id = 0;
    expect(petDamage(own, foe, null, false, 0.5, false)).toBe(3160);
  });

  test('families and flags', () => {
    expect(getSpecialSkillType(5, skillOf({ specialSkillType: SkillFamily.SWORD_GROUP }))).toBe(32768);
    expect(getSpecialSkillType(5, skillOf({ specialSkillType: SkillFamily.FLASH }))).toBe(5);
    // Bit 31 makes the result of a plain `|` negative in JavaScript; the flags have to stay
    // positive.
    expect(withFlag(1, DamageFlag.INVULNERABLE)).toBe(2147483649);
  });
});

describe('maps change a hit', () => {
  // Before a map changes it, this hit is 10,000 with shares of 16 and 16. The fighter is shared by
  // the tests below, so what one of them sets on him has to be taken back.
  const own = fighter({ atk: 10_000, atkmax: 10_000, feredam: 32, firedam: 32 });

  // `v` is written as the changed main hit plus the changed shares, because the shares are added
  // after the rules. The god will's map raises each part to the power 0.9: 10,000 gives 3981 and
  // 16 gives 12. The hijacking leaves a fifth, and 3.2 is rounded up to 4.
  test.each([
    ['of the god will', 0, 2005, { v: 3981 + 12 + 12, fere: 12, fire: 12 }],
    ['of the hijacking', 45, 1, { v: 2000 + 4 + 4, fere: 4, fire: 4 }],
    ['of its second stage', 46, 1, { v: 10_032, fere: 16, fire: 16 }],
    ['of the family hunt', 48, 1, { v: 5000 + 80 + 8, fere: 80, fire: 8 }],
    ['of an activity', 54, 1, { v: 12_500 + 32, fere: 16, fire: 16 }],
  ])('%s', (_name, type, mapId, expected) => {
    onMap(type, mapId);
    provide({
      familyHunter: () => ({ damageTheme: 2 }),
      // The 250 is in thousandths and raises only the main hit, from 10,000 to 12,500.
      funny: () => ({ funnyCopyAddtion: { p4: '4,250|a|b|c' } }),
      southRelic: () => ({ isDisplayDamageTheme: () => true }),
    });
    const { v, fere, fire } = strike(own);
    expect({ v, fere, fire }).toEqual(expected);
  });

  test('in the fairyland every hit on a boss counts one', () => {
    onMap(44);
    own.gwAttrDic = { 1: { p1: 1000 } };
    const { v, fere, godwill } = strike(own, fighter({ hp: 1 }), null, AvatarType.BOSS_NODE);
    expect([v, fere, godwill]).toEqual([1, 0, 1]);
    // Otherwise the god will would add its share to later hits of this fighter.
    own.gwAttrDic = {};
  });

  test('and the life that counts', () => {
    // Only a role has his life scaled: a tenth of 2000 on type 54, while a fighter without
    // `isRole` keeps it all.
    const role = Object.assign(fighter({ hp: 2000 }), { isRole: true });
    expect([currMapHp(role, 54), currMapHp(role, 44), currMapHp(fighter({ hp: 2000 }), 54)]).toEqual([
      200, 2000, 2000,
    ]);
    expect(currMapHp(role, 52)).toBeCloseTo(100 ** 0.8);
  });
});
