/*
 * Answers whether weapons or wings have something to raise. The rules look up the companion or its
 * record when they are asked, so they follow the current state, and a missing one gives false.
 * checkArtifact sums up a whole type, and first asks whether that type counts for the player yet.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { standing } from '#core/gates/standing';
import { waivers } from '#core/gates/waivers';
import { SHARED } from '#core/growth/Look';
import { reachesNext } from '#core/growth/pointsProgress';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';

const { WEAPON, WINGS } = MasterType;

/** They count from a chapter on, for noble players and those who were given some earlier. */
const counts = {
  // One of the three is enough: a player short of the chapter still passes by VIP grade or waiver.
  [WEAPON]: () =>
    standing.chapter() >= StaticData.ARTIFACT_CH ||
    standing.vip() >= StaticData.IMM_ARTIFACT_VIP ||
    waivers.getArtAct(),
  [WINGS]: () =>
    standing.chapter() >= StaticData.PINION_CH ||
    standing.vip() >= StaticData.IMM_WING_VIP ||
    waivers.getWingAct(),
};

/**
 * Returns a function, so the lookup happens on each call and not while the module loads.
 */
const canRefine = (type: number) => () => {
  const row = companionBy(type);
  return !!row && reachesNext(row.levels, SHARED);
};
const canRise = (type: number, part: number) => {
  const row = companionBy(type);
  return !!row && canRaise(row.raise, part);
};

/**
 * The type given to checkArtifact must be a key of counts. After the level, it looks at the first
 * list of upList only, and skips hidden entries.
 */
export const armsRules: Partial<RedPointRules> = {
  checkArtifact: (type) =>
    counts[type]() &&
    (RedPointUtils.checkImmortalRedPointByType(type) ||
      !!App.imm.getImmInfoByType(type)?.upList[0]?.some(({ hide, isAllRed }) => !hide && isAllRed)),
  checkImmortalRedPointByType: (type) => canRefine(type)(),
  checkWeaponCanUpgrade: canRefine(WEAPON),
  checkWingCanUpgrade: canRefine(WINGS),

  checkArtifactUpgrade: (type, part) => canRise(type, part),
  // A part needs an entry in sgradeDict too; without one this stays false even if canRise holds.
  checkArtifactItem: (type, part) =>
    !!App.imm.getImmInfoByType(type)?.sgradeDict[part] && canRise(type, part),
  checkAwallow: (type, part) => App.imm.getImmInfoByType(type)?.upDict[part]?.isAwallow ?? false,
  /** Whether a companion can eat an ordinary pill. */
  checkSkinActiated(type) {
    const row = companionBy(type);
    return !!row && canRaise(row.soulPills, SHARED);
  },
};
