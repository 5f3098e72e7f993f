import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';

/** What client and server know of all families. */

export const gradeTemplate = (grade: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.FAMILY_GRADE, 1, grade);

export const altarTemplate = (grade: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.FAMILY_LAR, 1, grade);

export const emblemTemplate = (id: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.FAMILY_EMBLEM, id, 1);

/**
 * Up to which grade a member who has come this far feels the family's altar and its war ship: newcomers of an old family
 * grow into its strength.
 */
export const feltGrade = (chapter: number): number => 1 + Math.floor(chapter / 10);

/** A grade of the war ship. */
export const shipTemplate = (grade: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.FAMILY_WAR_SHIP, 1, grade);

export const emblemIds = (): number[] =>
  Object.keys(TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.FAMILY_EMBLEM) ?? {}).map(
    Number,
  );

/** What the treasury has to hold for the next grade; nothing at the highest one. */
export function priceOf(template: UpgradeTemp | undefined): number {
  return Number(template?.cost ?? 0);
}

export interface Donation {
  tid: number;
  count: number;
  /** What it brings the treasury, and the giver in contribution. */
  worth: number;
  /** How often a day. */
  daily: number;
}

/** What something given is worth to a family of that grade, and to the giver: the higher, the more. */
export const worthTo = (grade: number, worth: number): number =>
  Math.round(worth * (1 + Number(gradeTemplate(grade)?.p4 ?? 0) / 100));

/** What members can give, the smallest gift first. */
export const GIFTS: readonly Donation[] = [
  { tid: StaticData.TID_GOLD_ID, count: 20_000, worth: 20, daily: 3 },
  { tid: StaticData.TID_POINT_ID, count: 100, worth: 60, daily: 3 },
  { tid: StaticData.TID_JADE_ID, count: 50, worth: 150, daily: 2 },
];

/** Seconds until somebody who has left so many families today, the last one then, may join another; below 0 he may. */
export function waitToJoin(exits: number, left: number, now: number): number {
  const wait = Number.parseInt(TemplateManager.getConfigValue(ConfigConst.FAMILY_EXIT_CD), 10) || 0;
  // The last second still counts. With a new day all of today's are forgotten.
  const tomorrow = dayStart(now) + DAY_SECONDS;
  return exits > 1 ? Math.max(-1, Math.min(left + wait, tomorrow) - now) : -1;
}

/** What it takes to found a family. */
export const FOUNDING = { tid: StaticData.TID_POINT_ID, count: 500 } as const;

/** The thresholds of a weekly reward list: each entry begins with one. */
export const thresholdOf = (entry: string): number => Number(entry.split('|')[0]) || 0;

export const LONGEST_NAME = 12;
export const LONGEST_NOTICE = 80;

/** Letters, digits and the signs within names, in any script; none at the ends. */
const NAME = /^[\p{L}\p{N}](?:[\p{L}\p{N} '’·-]*[\p{L}\p{N}])?$/u;

/** Why a text is no name for a family, as the key of what the player reads. */
export function nameFault(name: string): 'famSel8' | 'family_name_long' | 'family_name_signs' | undefined {
  if (!name) return 'famSel8';
  if ([...name].length > LONGEST_NAME) return 'family_name_long';
  return NAME.test(name) ? undefined : 'family_name_signs';
}
