import type { GoodsInfo } from '#core/data/GoodsInfo';
import { realmName } from '#core/gates/realmName';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { ClockManager } from '#core/time/ClockManager';
import type { CardCondition } from './messages.ts';

interface Need {
  reached: () => number;
  /** What the player reads who isn't there yet. */
  refusal: TextKey;
  /** The need in words, where it is no number for players. */
  told?: (need: number) => string;
}

/** What a card asks for, by kind. */
const needs: Record<number, Need | undefined> = {
  1: { reached: standing.level, refusal: 'public143' },
  2: { reached: standing.realm, refusal: 'boxcondalert_1', told: realmName },
  3: { reached: standing.vip, refusal: 'public148' },
  4: { reached: standing.rebirths, refusal: 'boxcondalert_3' },
  5: { reached: standing.realm, refusal: 'public144', told: realmName },
};

/** Whether a card can still be used, by its rule. The third asks the stack itself. */
const inTime: Record<number, (card: CardCondition, goods: GoodsInfo) => boolean> = {
  1: ({ p4 }) => ClockManager.instance.serverSecond < p4,
  2: ({ p4 }) => DateUtil.getDayNumber2() <= p4,
  3: (_card, { p4 }) => ClockManager.instance.serverSecond < Number(p4),
};

/** Whether a recharge card may be used now; tells the player why not. */
export function canUseCard(card: CardCondition, goods: GoodsInfo): boolean {
  if (goods.p4 && !inTime[card.p3]?.(card, goods)) {
    msgTip(Language.getString('public149'));
    return false;
  }
  const need = needs[card.p1];
  if (!need) return false;
  const isReached = need.reached() >= card.p2;
  if (!isReached) msgTip(Language.getString(need.refusal, need.told?.(card.p2) ?? card.p2));
  return isReached;
}
