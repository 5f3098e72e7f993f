import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MaxLevel } from '#core/tables/MaxLevel';

export interface Tier {
  /** What has to be recharged, or in its place to be held in jade. */
  needCharge: number;
  jadeCount?: number;
}

/** What the player has, as far as it opens gifts. Jade counts only where the server says so. */
export interface Means {
  charge: number;
  jade: number;
  withJade: boolean;
}

/** This grade of the switch has jade count, too. */
const SWITCH = 1054;
const WITH_JADE = 2;
export const isWithJade = (grade = TemplateManager.getSwitchObjById(SWITCH)?.grade): boolean =>
  grade === WITH_JADE;

/** The gifts for couples, the first one first. A channel can have needs of its own. */
export function marryGifts(name: string = ConfigConst.DOUBLE_IMPROVE_ACT): readonly Tier[] {
  const tiers = parseNotation(TemplateManager.getConfigValue(name), 'json') as
    | Record<string, Tier>
    | undefined;
  return Object.values(tiers ?? {}).slice(0, MaxLevel.MARRY_GIFT_MAX);
}

/** Whether the player has what a gift asks for. */
export const isReached = ({ needCharge, jadeCount }: Tier, { charge, jade, withJade }: Means): boolean =>
  charge >= needCharge || (withJade && !!jadeCount && jade >= jadeCount);

/** Whether the gift at a place, counted from 0, waits to be taken. */
export function isWaiting(tiers: readonly Tier[], place: number, taken: number, means: Means): boolean {
  const tier = tiers[place];
  return !!tier && !hasBit(taken, place) && isReached(tier, means);
}

export const giftKey = (place: number): string => `marry_gift_${place + 1}`;
