import type { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';

// What client and server both ask of the mines.

/** Attacks a day, how many more can be bought, their price in jade, and when a fight needn't be fought (in percent). */
export const ATTACKS = 'DRAGON_MINE_ATTACKS';
const attackRules = (): readonly number[] =>
  parseNotation(TemplateManager.getConfigValue(ATTACKS), 'numbers');

/** 1 the attacks of a day, 2 how many more can be bought, 3 the price of one. */
export const getValueFromConfig = (place: number): number => attackRules()[place - 1] ?? 0;
/** Whoever is stronger by this factor wins at once. */
export const getCapCoe = (): number => getValueFromConfig(4) / 100;

/** What a mine brings in an hour, by its quality; the prizes of the rankings stand there, too, by their keys. */
export const INCOME = 527;
/** Rewards of the day's score, by the score. */
export const SCORE_REWARD = 536;
/** Who dug most in the week before this one. */
export const LAST_WEEK_RANK = 'dragon_last_week';

export const hourly = (quality = 1): GoodsInfo[] =>
  TemplateManager.getPreviewGInfoByKey(`${INCOME}_${quality}`);

export const getGoodsInfoFromType = (rankType: string): GoodsInfo | undefined =>
  TemplateManager.getPreviewGInfoByKey(`${INCOME}_${rankType}`)[0];

export const mineTemplate = (floor: number, index: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.DRAGON_MINE, floor, index);

/** The mines of a floor, by their index. */
export function minesOf(floor: number): UpgradeTemp[] {
  const all: UpgradeTemp[] = [];
  for (let next = mineTemplate(floor, 1); next; next = mineTemplate(floor, all.length + 1)) all.push(next);
  return all;
}

export const floors = (): number[] =>
  Object.keys(TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.DRAGON_MINE) ?? {}).map(Number);

const numberOf = (name: string) => parseNotation(TemplateManager.getConfigValue(name), 'number');
export const holdingTime = (): number => numberOf('BATTLE_TIME');
export const isSuper = ({ qua }: Pick<UpgradeTemp, 'qua'>): boolean =>
  qua === numberOf('BATTLE_SUPER_QUALITY');

export const scoreTargets = (): readonly number[] =>
  parseNotation(TemplateManager.getConfigValue('BATTLE_SCORE_REWARD'), 'numbers');

/** Beginning and end of the war, in seconds after midnight. */
export const warHours = (): readonly number[] =>
  parseNotation(TemplateManager.getConfigValue('BATTLE_ACTIVITY_TIME'), 'numbers');

const RANKINGS: Readonly<Record<string, string>> = {
  [RankType.CROSS_DRGRON_PERSONAL]: 'BATTLE_PERSON_DAY_RANK',
  [RankType.CROSS_DRGRON_WEEK]: 'BATTLE_PERSON_WEEK_RANK',
  [RankType.CROSS_DRGRON_FAMILLY]: 'BATTLE_FAMILY_WEEK_RANK',
};

/** How many places a ranking shows, and the score from which one is ranked. */
export function getValueFromType(rankType: string): { count: number; cond: number } {
  const [count = 0, cond = 0] = parseNotation(
    TemplateManager.getConfigValue(RANKINGS[rankType] ?? ''),
    'numbers',
  );
  return { count: Math.trunc(count), cond: Math.trunc(cond) };
}

/** The kinds of protection: what they cost, and how much stronger the holder's image is in a fight, in percent. */
export const PROTECTIONS = [
  { type: 1, tid: StaticData.DRAGON_GSYB, count: 4, stronger: 15 },
  { type: 2, tid: StaticData.TID_JADE_ID, count: 30, stronger: 35 },
  { type: 3, tid: StaticData.TID_JADE_ID, count: 80, stronger: 60 },
] as const;

/** What a look into the dragon's attic costs in jade. */
export const SUMMON_JADE = 40;
