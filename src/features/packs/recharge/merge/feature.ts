/*
 * Ties the merge days together: the activity, its frame with two tabs, the rule for the red dot
 * and the button in the top bar. The rule and the gift page both reckon by giftsNow, which reads
 * the taken bits through the getter defined here. The frame and its views are imported on demand,
 * whereas the gift cell is registered at once, as the skin asks for it by name.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { TierState } from '../giftTiers.ts';
import { mergeArea } from './activities.ts';
import { giftsNow } from './gifts.ts';
import { MergeAreaFreeGiftItem } from './MergeAreaFreeGiftItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    MergeAreaFreeGiftItem: MergeAreaFreeGiftItem;
  }
}

registerPart('MergeAreaFreeGiftItem', MergeAreaFreeGiftItem);

/**
 * The same switch number stands in MergeAreaFreeGiftView; the two must stay equal, or the button
 * would show for a page that closes itself.
 */
const GIFTS = 1045;
/**
 * Shared by the tab's dot and the entry: a claim, a change of points and a turned switch.
 */
const events = [GEvent.MERGE_AREA_FREE_GIFT, GEvent.POINT_CHANGE, GEvent.SWITCH_CHANGE];

export default defineFeature({
  activities: [mergeArea],
  funny: () => ({
    // Read through at each access, so it follows mergeAreaVo when that is replaced; with no
    // activity no bit is set.
    get mergeAreaFreeGiftInfo() {
      return App.funny.mergeAreaVo?.actData.p1 ?? 0;
    },
  }),
  frames: { [UIConst.MERGE_AREA]: () => import('./MergeAreaFrame.ts') },
  tabs: {
    [UIConst.MERGE_AREA]: [
      {
        id: 'MergeAreaFreeGiftView',
        button: 'giftBtn',
        label: 'merge_gifts',
        view: () => import('./MergeAreaFreeGiftView.ts'),
        dot: { rule: () => RedPointUtils.checkMergeAreaFreeGift(), events },
      },
      {
        id: 'MergeAreaRankView',
        button: 'rankBtn',
        label: 'merge_rank',
        view: () => import('./MergeAreaRankView.ts'),
      },
    ],
  },
  rules: {
    // The activity has to be asked first: without it the taken bits read as 0, and each gift that
    // the player can pay for would pass as claimable.
    checkMergeAreaFreeGift: () =>
      !!App.funny.mergeAreaVo?.isExist && giftsNow().some(({ state }) => state === TierState.CLAIMABLE),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.MERGE_AREA,
      place: 470,
      label: 'merge_entry',
      open: UIConst.MERGE_AREA,
      activity: mergeArea,
      show: () => isopen(GIFTS),
      dot: 'checkMergeAreaFreeGift',
      events,
    },
  ],
});
