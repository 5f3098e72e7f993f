/*
 * Decides when the tower is open and when something in it deserves a dot, reading the player's
 * state without changing it.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { day, rebirthTurn } from '#core/gates/gates';
import { standing, turnOf } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { DateUtil } from '#core/text/DateUtil';

const SWITCH = 1064;

/**
 * Floors count from 1 and the list from 0; floor 0 and floors past the end give undefined.
 */
export const floorAt = (floor: number): BossTemp | undefined => TemplateManager.getSwordBossList()[floor - 1];

/**
 * A missing boss or an unreadable value counts as 0, which any player's power would meet.
 */
export const powerOf = (boss: BossTemp | undefined): number =>
  Number(TemplateManager.getAttriTempsById(boss?.attrid ?? 0)?.p1) || 0;

/** What clearing out so many floors brings: more for each of the first ten. */
export const wipeCount = (level: number): number => 5 * Math.min(10, level) + 2 * Math.max(level - 10, 0);

export const swordGates = () => [
  day(StaticData.SWORD_RAIDS_OPEN_DAY),
  rebirthTurn(StaticData.SWORD_RAIDS_OPEN_TURNCOUNT),
];

/** The next floor is within the player's power. */
export function checkSwordEnter(): boolean {
  const { count, level, maxPass } = App.campaign.swordInfo;
  // The level is compared before floorAt, since past maxPass a missing boss would ask for no power
  // at all.
  return count > 0 && level < maxPass && standing.power() >= powerOf(floorAt(level + 1));
}

export function checkSwordWipe(): boolean {
  const { level, mop } = App.campaign.swordInfo;
  return level > 0 && !mop;
}

/**
 * With stage 5, the next reward on floor 10 and level 12 this holds. Once stage reaches the last
 * reward's floor it stays false.
 */
export function checkSwordBigReward(): boolean {
  const info = App.campaign.swordInfo;
  const floor = info.getBigRewardNum();
  return info.stage < floor && info.level >= floor;
}

/**
 * Repeats the day and turn from swordGates, so no dot calls to a tab that is still shut.
 */
export function checkSwordPage(): boolean {
  return (
    standing.godScript() >= StaticData.GODSCRIPT_ZEDLING_LV &&
    isopen(SWITCH) &&
    DateUtil.getDayNumber2() >= StaticData.SWORD_RAIDS_OPEN_DAY &&
    turnOf(standing.rebirth()) >= StaticData.SWORD_RAIDS_OPEN_TURNCOUNT &&
    (checkSwordEnter() || checkSwordWipe() || checkSwordBigReward())
  );
}
