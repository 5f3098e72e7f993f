import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { isWaiting, isWithJade, type Means, marryGifts, type Tier } from './marryGift.ts';

/** The gifts of the channel that this client runs on. */
export function ownGifts(): readonly Tier[] {
  const { DOUBLE_IMPROVE_ACT, DOUBLE_IMPROVE_ACTIVITY_TOSK_WXXYX } = ConfigConst;
  return marryGifts(App.tavrelSDK.isWeiXin() ? DOUBLE_IMPROVE_ACTIVITY_TOSK_WXXYX : DOUBLE_IMPROVE_ACT);
}

/** What the player of this client has. */
export function means(): Means {
  const { charge, fjade: jade } = App.playerVo;
  return { charge, jade, withJade: isWithJade() };
}

export const isMarriageOpen = (): boolean => standing.godScript() >= StaticData.GODSCRIPT_MARRIAGE_LV;

/** Whether a gift for couples waits to be taken, where they can be seen. */
export function checkMarryGift(): boolean {
  if (!isMarriageOpen() || WxGameUtil.isHideInIOS()) return false;
  const own = means();
  const gifts = ownGifts();
  const { marryGiftState } = App.activity;
  return gifts.some((_, place) => isWaiting(gifts, place, marryGiftState, own));
}
