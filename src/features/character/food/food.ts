import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { turnOf } from '#core/gates/standing';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart, theTimes } from '#core/growth/Growth';
import { pillCap } from '#core/growth/pillCap';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';

const { FoodMsgProxy: Ask } = Outgoing;

/** How many of each food were eaten, by its sub type, and the points of all of them in `fe`. */
export type Eaten = Record<string, number>;
/** The epicure level in 1. */
export type Epicure = Record<string, number>;

/** The one part that the epicure ladder has. */
export const EPICURE = 1;
const EAT = 1;
const MOST_AT_ONCE = 100;

const HIGHEST = MaxLevel.REVOLVE_LIFE_MAX_LEVEL;

/** How many of a food may be eaten at a rebirth grade. */
export function allowanceOf(food: UpgradeTemp | undefined, rebirth: number): number {
  const [from = 0, base = 0, step = 1, add = 0] = parseNotation(food?.p5, 'numbers');
  const grade = Math.min(rebirth, HIGHEST);
  if (grade < (food?.needgrade ?? 0)) return 0;
  return pillCap(Math.max(grade - from, 0), { base, step, add });
}

/** So many times the attributes of a template. */
function times(attributes: AttrTemp | undefined, count: number): AttrTemp | undefined {
  const grown = Object.entries(attributes ?? {}).map(([name, value]) => [
    name,
    typeof value === 'number' ? value * count : value,
  ]);
  return attributes && Object.fromEntries(grown);
}

/** Each piece of food that is eaten strengthens for good. */
export const foods: Growth<Eaten> = {
  master: MasterType.FOOD,
  state: () => App.food.eatFoodInfos,
  grade: (eaten, food) => eaten[food] ?? 0,
  top: (food) => allowanceOf(templateOf(foods, food), HIGHEST),
  limit: (who, food) => allowanceOf(templateOf(foods, food), who.rebirth()),
  cost: (food) => ({ tid: Number(templateOf(foods, food)?.cost), count: 1 }),
  gates(who, food) {
    const { needgrade = 0 } = templateOf(foods, food) ?? {};
    return [gate(() => who.rebirth() >= needgrade, 'food07', turnOf(needgrade))];
  },
  attributes: (food, count) =>
    times(TemplateManager.getAttriTempsById(templateOf(foods, food)?.attrid ?? 0), count),
  send: [Ask.sendEatFoodRequest, thePart, theTimes, EAT],
  atOnce: MOST_AT_ONCE,
  fills: true,
  event: GEvent.EAT_FOOD_UPDATE,
  texts: { limit: 'food15' },
};

export function epicureTemplate(level: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.EPICURE, EPICURE, level);
}

/** Who has eaten much rises among the epicures. That spends nothing. */
export const epicure: Growth<Epicure> = {
  master: MasterType.EPICURE,
  parts: [EPICURE],
  state: () => App.food.epicureInfos,
  grade: (own) => own[EPICURE] ?? 0,
  top: () =>
    Object.keys(
      TemplateManager.upgradeTempCate?.getGradeTempByMasTypeAndSubType(MasterType.EPICURE, EPICURE) ?? {},
    ).length,
  cost: () => undefined,
  gates: (who, _part, level) => {
    const { needgp = Number.POSITIVE_INFINITY } = epicureTemplate(level + 1) ?? {};
    return [gate(() => (who.stateOf(foods).fe ?? 0) >= needgp, 'food05')];
  },
  attributes: (_part, level) => TemplateManager.getAttriTempsById(epicureTemplate(level)?.attrid ?? 0),
  send: [Ask.sendEpicureUpGradeRequest, 1, 1],
  event: [GEvent.EPICURE_UPDATE, GEvent.EAT_FOOD_UPDATE],
};

/** The goods that an epicure of a level waits for. */
export function epicureReward(level: number): number {
  return parseNotation(TemplateManager.getConfigValue('eat_apell'), 'numbers')[level] ?? 0;
}
