import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf, enough } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';

/** The common forge, and the one for rare bones. */
export const FORGES = [1, 2] as const;
export type Forge = (typeof FORGES)[number];

/** One of the things that a forge may make. */
export interface Chance {
  /** In tenths of a percent. */
  value: number | string;
  /** What it is, each of it as often; not everybody tells. */
  goods?: string;
}

const PRICES = { 1: ConfigConst.SOUL_BONE_BUILD_COST1, 2: ConfigConst.SOUL_BONE_BUILD_COST2 } as const;
export const CHANCES = { 1: ConfigConst.SOUL_BONE_BUILD1, 2: ConfigConst.SOUL_BONE_BUILD2 } as const;

export const priceOf = (forge: Forge, times = 1): Amount[] =>
  amountsOf(TemplateManager.getConfigValue(PRICES[forge]), times);

/** Whether there is essence for a piece of work. */
export function canForge(forge: Forge): boolean {
  const price = priceOf(forge);
  return price.length > 0 && enough(price);
}

export const chancesOf = (forge: Forge): readonly Chance[] =>
  (App.config.getDataByName(CHANCES[forge]) as readonly Chance[] | undefined) ?? [];
