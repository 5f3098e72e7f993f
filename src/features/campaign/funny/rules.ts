import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

// What client and server reckon alike.

/** A prize of the lottery: its condition has the layer, whether it is a great one, and how many there are. */
export interface LuckPrize {
  haveGet: number;
  totalGet: number;
  conditionList: readonly { value: number; p1?: number }[];
}

export const layerAt = ({ conditionList: [first] }: LuckPrize): number => first?.value ?? 1;
export const isGreat = ({ conditionList: [first] }: LuckPrize): boolean => !!first?.p1;
const isLeft = ({ haveGet, totalGet }: LuckPrize) => haveGet < totalGet;

/** The first layer on which something is left, or the last one. */
export function layerOf(prizes: readonly LuckPrize[]): number {
  const next = prizes.find(isLeft) ?? prizes.at(-1);
  return next ? layerAt(next) : 1;
}

/** How often one can still draw from these. */
export const drawsLeft = (prizes: readonly LuckPrize[]): number =>
  prizes.reduce((sum, { haveGet, totalGet }) => sum + totalGet - haveGet, 0);

/** The price of new prizes in jade, and what a draw costs. */
export function lottery(): { refresh: number; tid: number; cost: number } {
  const [refresh = 0, tid = 0, cost = 1] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.ADJ_LOTTERY_CONFIG),
    'numbers',
  );
  return { refresh, tid, cost };
}

/** What a revival costs, in jade. */
export const revivalPrice = (): number =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.ADJ_REVIVE_COST), 'numbers')[1] ?? 0;

/** Difficulties count from 1; the last digit of its map is that of each. */
export const hardOf = (mapId: number): number => mapId % 10;
