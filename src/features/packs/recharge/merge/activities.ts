import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { type Tier, TierState } from '../giftTiers.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    mergeAreaVo: FunnyVo | null;
    /** The gifts that the player has taken, a bit each. */
    readonly mergeAreaFreeGiftInfo: number;
  }
}

/** The days after two servers have become one. */
export const mergeArea: Activity = {
  type: 31393,
  slot: 'mergeAreaVo',
  settle: () => DispatcherManager.dispatch(GEvent.MERGE_AREA_FREE_GIFT),
};

export const MERGE_RANK = 'merge_area_rank';
export const PLACES = 20;
/** What a place brings stands under this and its number. */
export const PRIZE_PREVIEW = 'merge_rank_';

/** The gifts for jade, as client and sample server reckon them. */
export function mergeGifts(jade: number, taken: number, setting: string): Tier[] {
  return parseNotation(TemplateManager.getConfigValue(setting), 'numbers').map((value, index) => ({
    index,
    value,
    worth: 0,
    preview: `merge_gift_${index + 1}`,
    state: hasBit(taken, index) ? TierState.CLAIMED : value <= jade ? TierState.CLAIMABLE : TierState.AHEAD,
  }));
}

export const { FREE_PURCHAS_PREVIEW, FREE_PURCHAS_PREVIEW_TOSK_WXXYX, FREE_PURCHAS_TITLE } = ConfigConst;
