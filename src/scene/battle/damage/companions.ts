import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { ComConst } from '#core/tables/ComConst';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { BattleAttr } from '../BattleAttr.ts';
import type { SkillAttackVO } from '../SkillAttackVO.ts';
import { atLeastOne, bonus, finite, hurtNotRate, isAghrate } from './inner.ts';

/** From these skills on the companion, or the pet, fights in a form of its own. */
const FERE_FORMS = 501;
const PET_FORMS = 601;
const MOST_ATTACKS = 100;

const companions = neighbour('imm', {
  curFereSkill: 0,
  curPetSkill: 0,
  fereWorkCount: 0,
  fereWorkCap: 0,
  godPetSkillGrade: {} as Readonly<Record<number, number | undefined>>,
  getWorkPetCap: (): number => 0,
  getActiveImmCount: (_line: number): number => 0,
  getActiveImmsCount: (_first: number, _second: number): number => 0,
});
const souls = neighbour('soul', { activeSoulCount: 0 });

/** Whom the companion strikes; each gives a bonus of its own. */
export interface FereTargets {
  boss?: boolean;
  player?: boolean;
  weak?: boolean;
  full?: boolean;
}

const whole = (level: number) => Math.trunc(level / 5);

// The immortal companion

/** The skills in use, which are told with every hit. */
export const skillsInUse = {
  get fereSkill() {
    return companions.curFereSkill;
  },
  get petSkill() {
    return companions.curPetSkill;
  },
};

/** What the companion adds to a hit: a whole number, at least 1. */
export function fereDamage(
  own: BattleAttr,
  foe: BattleAttr,
  skill: SkillAttackVO | null = null,
  to: FereTargets = {},
  { more = 0, extraAttack = 0 } = {},
): number {
  if (ComConst.TEST_DAMAGE) return ComConst.TEST_DAMAGE;
  const conversion = finite(
    (own.fereatktodampre * ((own.atk + own.atkmax) / 2) +
      own.ferecritodampre * own.crit +
      own.ferehittodampre * own.hit +
      own.ferepietodampre * own.redef) /
      1000,
  );
  const fury = isAghrate(own) ? own.ferefury : 0;
  const rates =
    (bonus(
      own.fereatk,
      to.player ? own.feretoplayerdampre : 0,
      to.boss ? own.feretobossdam : 0,
      to.weak ? own.feretoweakdampre : 0,
      to.full ? own.ferefulldampre : 0,
    ) +
      more) /
    bonus(foe.superfereresist);
  const passed = 1 - hurtNotRate(own, foe, skill) * (1 - own.fereredefp / 1000);
  const toBoss = to.boss ? own.feretobossdam * Math.min(own.atkNum, MOST_ATTACKS) : 0;
  if (companions.curFereSkill >= FERE_FORMS) {
    return atLeastOne(fereFightDamage(own, fury, conversion + extraAttack, rates * passed, toBoss));
  }
  const attack = own.feredam * bonus(fury, own.fereatkp) + conversion + extraAttack;
  const flat = own.ferereal + own.feredamper5level * whole(App.playerVo.grade) + toBoss;
  return atLeastOne(attack ** 0.8 * rates * passed + flat);
}

/** Skill to its strength, how much the working companions count, and what the player's collections add. */
const fereForms: Readonly<
  Record<number, readonly [strength: number, work: number, collection: () => number]>
> = {
  501: [12.5, 1, () => 0],
  502: [5, 3, () => companions.getActiveImmCount(ImmortalSonType.FERE)],
  503: [8, 1, () => souls.activeSoulCount],
  504: [8, 1, () => companions.getActiveImmCount(ImmortalSonType.MOUNT)],
};

/** The companion in the form of its skill; 0 for a skill without one. */
function fereFightDamage(
  own: BattleAttr,
  fury: number,
  addedAttack: number,
  rates: number,
  toBoss: number,
): number {
  const form = fereForms[companions.curFereSkill];
  if (!form) return 0;
  const [strength, work, collection] = form;
  const speed = own.fereatkspeed + companions.fereWorkCount;
  const attack =
    own.feredam * (bonus(fury, own.fereatkp) + speed) + addedAttack + work * companions.fereWorkCap;
  const { each, partner = each, factor } = StaticData.COMPANION_DAMAGE;
  return factor * strength * attack ** 0.8 * rates + own.ferereal + toBoss + partner * collection();
}

// The pet

/** Boss crits come with every so many attacks. */
const BOSS_CRIT_EVERY = 200;

/**
 * What the player's own pet adds to a hit: a whole number, at least 1; 0 without a pet. The luck is a roll from 0 to 1,
 * or 0 on every 200th attack.
 */
export function petDamage(
  own: BattleAttr,
  foe: BattleAttr,
  skill: SkillAttackVO | null,
  toBoss: boolean,
  luck: number,
  againstPlayer: boolean,
  { more = 0, extraAttack = 0 } = {},
): number {
  if (own.id !== App.playerVo.uid) return 0;
  if (ComConst.TEST_DAMAGE) return ComConst.TEST_DAMAGE;
  if (own.petdam <= 0) return 0;
  const hit: PetHit = {
    attack: own.petdam * bonus(isAghrate(own) ? own.petfury : 0, own.petatkp) + extraAttack,
    rate: bonus(own.petatk) + more,
    versus: againstPlayer ? own.pvppetdam / 1000 : 0,
    passed: 1 - hurtNotRate(own, foe, skill) * (1 - own.petredefp / 1000),
    flat: own.petreal + (toBoss && luck % BOSS_CRIT_EVERY === 0 ? own.pettobosscrit : 0) + petConversion(own),
    luck,
  };
  if (companions.curPetSkill >= PET_FORMS) return atLeastOne(godPetDamage(own, foe, hit));
  const { pet, factor } = StaticData.COMPANION_DAMAGE;
  const strike = 10 * factor * hit.attack ** 0.8 * (hit.rate + hit.versus) * hit.passed;
  const perLevel = own.petdamper5level * whole(App.playerVo.grade);
  return atLeastOne(pet + strike / bonus(foe.superpetresist) + perLevel + hit.flat);
}

interface PetHit {
  attack: number;
  rate: number;
  /** On top of the rate, against players. */
  versus: number;
  /** The share that the defence lets through. */
  passed: number;
  flat: number;
  luck: number;
}

function petConversion(own: BattleAttr): number {
  return (
    (own.crittranspetdam * own.crit +
      own.dodgetranspetdam * own.dodge +
      own.hittranspetdam * own.hit +
      own.redeftranspetdam * own.redef +
      own.deftranspetdam * own.def) /
    1000
  );
}

/** The god pet in the form of its skill; 0 for a skill without one. */
function godPetDamage(own: BattleAttr, foe: BattleAttr, hit: PetHit): number {
  const skill = companions.curPetSkill;
  const temp = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.GOD_PET_SKILL, skill, 1);
  const form = Number(temp?.p3);
  const [strength, work] = godSkillP1P2(companions.godPetSkillGrade[skill] ?? 0);
  const attack = hit.attack + (work / 1000) * companions.getWorkPetCap();
  const { each, factor } = StaticData.COMPANION_DAMAGE;
  const strike = (rate: number, resistance = 0) =>
    (((factor * strength) / 1000) * attack ** 0.8 * rate * hit.passed) /
      bonus(foe.superpetresist, resistance) +
    hit.flat;
  const rate = hit.rate + hit.versus;
  switch (form) {
    case 1:
      return strike(rate);
    case 2:
      return strike(rate + (foe.lefthp / foe.maxhp < 0.4 ? 1 : 0));
    case 3:
      return strike(rate + (1000 * hit.luck < 200 ? 2 : 0));
    case 4:
      return (
        strike(rate) + each * companions.getActiveImmsCount(ImmortalSonType.PET, ImmortalSonType.PET_EVO)
      );
    case 5:
      return strike(hit.rate + own.firedamup / 1000, foe.skfireres);
    case 6:
      return strike(hit.rate + own.icedamup / 1000, foe.skiceres);
    default:
      return 0;
  }
}

/** Strength of a god pet's skill and weight of the working pets: at first those of a common pet, then more. */
function godSkillP1P2(grade: number): [strength: number, work: number] {
  return [10_000 + 100 * grade, 1000];
}

// The fire spirit

/** What the fire spirit adds to a hit. */
export function fireDamage(own: BattleAttr, foe: BattleAttr): number {
  const attack = own.firedam * bonus(own.firedamup);
  return (attack ** 0.8 * (1 - hurtNotRate(own, foe))) / bonus(foe.skfireres);
}
