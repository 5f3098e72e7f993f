/*
 * Joins the player's jade, the taken bits and the platform's price list into tiers, for the gift
 * page and the red dot alike, so both judge by the same state.
 */
import { App } from '#core/App';
import type { Tier } from '../giftTiers.ts';
import { packTitle } from '../packSetting.ts';
import {
  FREE_PURCHAS_PREVIEW,
  FREE_PURCHAS_PREVIEW_TOSK_WXXYX,
  FREE_PURCHAS_TITLE,
  mergeGifts,
} from './activities.ts';

/** How the gifts stand. One platform has prices of its own. */
export function giftsNow(): Tier[] {
  const setting = App.tavrelSDK.isWeiXin() ? FREE_PURCHAS_PREVIEW_TOSK_WXXYX : FREE_PURCHAS_PREVIEW;
  return mergeGifts(App.playerVo.fjade, App.funny.mergeAreaFreeGiftInfo, setting);
}

export const titleOf = (index: number): string => packTitle(index, FREE_PURCHAS_TITLE);
