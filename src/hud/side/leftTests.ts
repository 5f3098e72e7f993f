import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { StaticData } from '#core/tables/StaticData';
import { isSold } from '#platform/game/isSold';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { type Offer, offers, runs } from './activities.ts';

// Whether the ways at the left are offered, and lit.

const SOLD = 2;

export function isFightPurchase(): boolean {
  const bags = offers.findFightPurchaseBagFunny();
  if (WxGameUtil.isHideInIOS() || !runs(offers.findFightPurchaseFunny()) || !runs(bags)) return false;
  const isLeft = bags?.bagList?.some(({ status }) => status !== SOLD) ?? false;
  return isLeft && standing.chapter() >= StaticData.ONE_YUAN_GIFT;
}

/** Boxes that something has triggered, as long as they can be bought. */
export function activeBoxes(): Offer[] {
  if (!isSold() || standing.chapter() < StaticData.TRIGGER_BOX) return [];
  return offers.triggerBoxVo.filter(
    (box) => !App.clock.hasCome(boxEnd(box)) && offers.checkDirectBoxBuy(box),
  );
}

/** A box has an end of its own, or lasts some time from when it was triggered. */
function boxEnd({ endTime = 0, p3, actData }: Offer): number {
  return Number(p3) ? (actData?.p1 ?? 0) + Number(p3) : endTime;
}
