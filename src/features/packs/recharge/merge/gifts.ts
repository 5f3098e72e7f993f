import { words } from '#activities/words';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Tier } from '../giftTiers.ts';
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

/** Words, or the key of a text. */
export const titleOf = (index: number): string =>
  words(TemplateManager.getConfigValue(FREE_PURCHAS_TITLE).split(',')[index]);
