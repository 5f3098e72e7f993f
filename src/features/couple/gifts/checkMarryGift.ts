import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { StaticData } from '#core/tables/StaticData';
import { isWaiting, isWithJade, type Means, marryGifts } from './marryGift.ts';

/** What the player of this client has. */
export function means(): Means {
  const { charge, fjade: jade } = App.playerVo;
  return { charge, jade, withJade: isWithJade() };
}

export const isMarriageOpen = (): boolean => standing.godScript() >= StaticData.GODSCRIPT_MARRIAGE_LV;

/** Whether a gift for couples waits to be taken. */
export function checkMarryGift(): boolean {
  const own = means();
  const { marryGiftState } = App.activity;
  return isMarriageOpen() && marryGifts().some((_, place) => isWaiting(place, marryGiftState, own));
}
