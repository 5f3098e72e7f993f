/*
 * Draws one tier of the treasure track: its threshold, its pictures and its two lists of rewards.
 * A single answer from isReached decides the background, the lock, the mark and the mask, so they
 * can't disagree.
 */
import { App } from '#core/App';
import { toChars } from '#core/globals';
import type { DisplayObject, Image, Label, List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showRewards } from './rewardCells.ts';
import { isReached, type Tier } from './tiers.ts';

/** A tier of the track, with its free and its paid rewards. */
export class HmDrawTreasureItem extends BaseItemRenderer<Tier | undefined> {
  declare proTxt: Label;
  declare proImg: DisplayObject;
  declare listbgimg: Image;
  declare lockimg: Image;
  declare maskImg: DisplayObject;
  declare itemGroup1: List;
  declare itemGroup2: List;

  override dataChanged(): void {
    const { data: tier } = this;
    // Data may be missing or come before the parts are ready; then nothing is drawn.
    if (!this.initFinish || !tier) return;
    const record = App.harmony.hmtreasureInfo;
    const reached = isReached(tier, record);
    this.proTxt.text = toChars(tier.threshold);
    this.listbgimg.source = `harmonydraw_json.hmd_listbg2_${reached ? 2 : 1}_png`;
    this.lockimg.source = lockOf(reached);
    this.proImg.visible = reached;
    this.maskImg.visible = !reached;
    // The order of the lists matters: the free rewards go first, the paid ones second.
    showRewards([this.itemGroup1, this.itemGroup2], tier, record);
  }
}

export const lockOf = (reached: boolean): string =>
  reached ? 'harmonydraw_json.hmd_lock_2_png' : 'harmonydraw_json.hmd_lock_1_png';
