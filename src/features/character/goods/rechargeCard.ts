import type { GoodsInfo } from '#core/data/GoodsInfo';
import { realmName } from '#core/gates/frameCheck';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';

import { ClockManager } from '#core/time/ClockManager';
import type { CardCondition } from './messages.ts';

/** What a card asks for, by kind, and what the player reads who isn't there yet. */
const conditions: Record<number, { reached: () => number; refusal: string } | undefined> = {
  1: { reached: standing.level, refusal: 'public143' },
  2: { reached: standing.realm, refusal: 'boxcondalert_1' },
  3: { reached: standing.vip, refusal: 'public148' },
  4: { reached: standing.rebirths, refusal: 'boxcondalert_3' },
  5: { reached: standing.realm, refusal: 'public144' },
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
  const condition = conditions[card.p1];
  if (condition && condition.reached() >= card.p2) return true;
  if (condition) {
    const isRealm = condition.reached === standing.realm;
    msgTip(Language.getString(condition.refusal, isRealm ? realmName(card.p2) : card.p2));
  }
  return false;
}
