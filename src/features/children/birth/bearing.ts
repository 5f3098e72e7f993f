import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { enough } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';

/** How a birth is paid for: with goods, or with jade. */
export const Way = { GOODS: 1, JADE: 2 } as const;
export type Way = (typeof Way)[keyof typeof Way];

interface Terms {
  costStr: string;
  /** Births of a day that are open to all, and those that come with each VIP grade. */
  max: number;
  vipStr: string;
}

/** Every birth may bring one of these letters. */
export const ODDS = 'child_birth';

const termsOf = (way: Way): Terms | undefined => {
  const terms = parseNotation(TemplateManager.getConfigValue(ConfigConst.CHILD_BEARING), 'json');
  return (terms as Record<string, Terms | undefined> | undefined)?.[`g_${way}`];
};

export const priceOf = (way: Way): string => termsOf(way)?.costStr ?? '';

/** Births that somebody may pay for with jade on a day. */
export function paidBirths(vip: number): number {
  const { max = 0, vipStr = '' } = termsOf(Way.JADE) ?? {};
  return max + (parseNotation(vipStr, 'numbers')[vip] ?? 0);
}

export const paidBirthsLeft = (): number =>
  Math.max(paidBirths(standing.vip()) - App.child.childInfo.vipBornTimes, 0);

export const isGoodsBirthDue = (): boolean => !!priceOf(Way.GOODS) && enough(priceOf(Way.GOODS));

export const isPaidBirthDue = (): boolean =>
  App.child.childInfo.isOpenFirst && paidBirthsLeft() > 0 && enough(priceOf(Way.JADE));

export interface Chance {
  tid: number;
  /** In percent. */
  odds: number;
}

/** The letters that a birth may bring, with how often they come. */
export function chances(): Chance[] {
  const rows = parseNotation(TemplateManager.getPreviewByKey(ODDS), 'rows');
  const all = rows.reduce((sum, [, weight]) => sum + weight, 0);
  return rows.map(([tid, weight]) => ({ tid, odds: (100 * weight) / all }));
}
