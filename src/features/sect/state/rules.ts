import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { StringUtil } from '#core/text/StringUtil';

// What client and server know of all sects.

/** Preview types: the salary of a prestige grade, what a victory brings, the score boxes, places of the rankings. */
export const SALARY = 31;
export const VICTORY = 37;
export const SCORE_BOX = 302;
export const PLAYER_BOX = 300;
export const SECT_BOX = 301;
export const SPOILS_BOX = 28;

/** Points for an ordinary victory. */
const VICTORY_SCORE = 10;
/** Jade for one more provocation, and for one more fight for the head seat. */
export const PROVOKE_PRICE = 250;
export const SEAT_PRICE = 30;
/** Most fights for the seat that one can have saved up. */
export const SEAT_TRIES = 5;
/** Provocations that can be bought in a day. */
export const PURCHASES = 5;
/** Whoever has this VIP grade, or the silver card, beats weaker opponents at once. */
export const SWEEP_VIP = 20;
/** Seconds before the end of the contest in which nobody is challenged any more. */
export const LAST_CALL = 300;
const ELITE = 4;

/** The rankings of the provocations. */
export const PLAYER_RANK = 'faction_fight_user';
export const SECT_RANK = 'faction_fight';

export const prestigeTemplate = (grade: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.SECT_PRESTIGE, 1, grade);

/** What a sect calls somebody of a prestige grade, and the quality that colours it. */
export function prestigeTitle(sect: number, grade: number): { name: string; quality: number } | null {
  const template = prestigeTemplate(grade);
  const name = template && StringUtil.getObjBySplit(String(template.p5 ?? ''))[sect];
  return name ? { name, quality: UpgradeTemplate.getQualityByTid(template.tid) } : null;
}

/** Feats that a grade takes; nothing when it takes none, or isn't there. */
export function featsFor(grade: number): number | undefined {
  const [, target] = String(prestigeTemplate(grade)?.p6 ?? '')
    .split('|')[0]
    .split(',');
  return target ? Number(target) : undefined;
}

/** The scores that bring a box, rising. */
export const scoreThresholds = (): number[] =>
  Object.keys(StringUtil.getObjBySplit(TemplateManager.getConfigValue(ConfigConst.FACTION_FIGHT_BOX)))
    .map(Number)
    .sort((a, b) => a - b);

/** How many disciples a head can choose. */
export const eliteLimit = (): number =>
  Number.parseInt(TemplateManager.getConfigValue(ConfigConst.ELITE_DISCIPLE_COUNT), 10) || ELITE;

/** What a victory brings: merit and feats, by how much more than usual it is worth. */
export function victoryRewards(factor: number): { medal: number; prestige: number; score: number } {
  const parts = String(TemplateManager.getPreviewByTypeId(VICTORY, 1) ?? '').split('|');
  const [medal, prestige] = [0, 1].map((index) => {
    const [key, rate] = (parts[index] ?? '').split(',');
    return key && rate ? Math.ceil(Number.parseInt(rate, 10) * factor) : 0;
  });
  return { medal, prestige, score: Math.ceil(VICTORY_SCORE * factor) };
}

export interface Gift {
  tid: number;
  count: number;
  /** What it brings the giver. */
  merit: number;
  feats: number;
  /** How often a day. */
  daily: number;
}

/** What members can give their sect, the smaller gift first. */
export const GIFTS: readonly Gift[] = [
  { tid: StaticData.TID_GOLD_ID, count: 20_000, merit: 20, feats: 10, daily: 3 },
  { tid: StaticData.TID_JADE_ID, count: 50, merit: 120, feats: 40, daily: 2 },
];
