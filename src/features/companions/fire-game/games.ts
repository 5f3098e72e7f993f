import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';

/** A game in which a flame is won. */
export interface FlameGame {
  temp: UpgradeTemp;
  subType: number;
  floor: number;
  /** How fond of the player the flame must be before it comes. */
  need: number;
  /** The goods that stand for the flame. */
  goods: number;
  /** The flame that is won. */
  skin: number;
  /** What a guess costs, and one that is sure to win. */
  point: number;
  jade: number;
}

/** How a guess is meant: by hand, sure to win, or not at all, which only asks how things stand. */
export const Guess = { ASK: 0, HAND: 1, SURE: 2 } as const;
export type Guess = (typeof Guess)[keyof typeof Guess];

export const FLOORS = [1, 2, 3] as const;

/** Price of one more guess, and the VIP privilege that says how many a day. */
export const BUY_PRICE = 50;
export const MORE_A_DAY = 201;
const USUAL_A_DAY = 5;
export const buysADay = (privilege: number | undefined): number => privilege || USUAL_A_DAY;

/** The game of the first lesson stands for another flame than its own number says. */
export const isLesson = ({ tid }: UpgradeTemp): boolean => tid === StaticData.FIRE_GUIDE_TID;

export function gameOf(temp: UpgradeTemp): FlameGame {
  const subType = UpgradeTemplate.getSubTypeByTid(temp.tid);
  const [[, point = 0] = [], [, jade = 0] = []] = parseNotation(temp.p5, 'rows');
  return {
    temp,
    subType,
    point,
    jade,
    floor: Number(temp.p1) || 0,
    need: Number(temp.p2) || 0,
    goods: Number(temp.p3) || 0,
    skin: isLesson(temp) ? Number(temp.p6) || 0 : subType,
  };
}

export function gameBy(subType: number): FlameGame | undefined {
  const temp = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.FIRE_GUESSING, subType, 1);
  return temp && gameOf(temp);
}

/** The power that all flames together need before a floor lets the player in. */
export function floorPower(floor: number): number {
  const floors = parseNotation(TemplateManager.getConfigValue(ConfigConst.FIRE_FIGHTINGCAPACITY), 'rows');
  return floors[floor - 1]?.[1] ?? Number.POSITIVE_INFINITY;
}
