/*
 * Draws one gem in the list of GemFrame, with its name in the colour of its quality, a mark if it
 * sits in a hole and a dot if it can be upgraded.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { Bag } from '#core/goods/bags';
import type { DisplayObject, Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** A gem to choose. */
export class GemItemRenderer extends BaseItemRenderer<GoodsInfo> {
  declare gemItem: GoodsItemView;
  declare nameLab: Label;
  declare inlaidLab: DisplayObject;
  declare dotImg: DisplayObject;

  /**
   * Every part is set with or without a gem, so nothing of the former gem stays behind when the
   * cell gets other data.
   */
  override dataChanged(): void {
    if (!this.initFinish) return;
    const gem = this.data;
    // An empty cell can't be chosen.
    this.touchEnabled = this.touchChildren = !!gem;
    this.gemItem.data = gem ?? null;
    // Touches go to the cell, which selects the gem, and not to the item drawn inside it.
    this.gemItem.setTouchEnabled(false);
    this.nameLab.text = gem?.name ?? '';
    this.nameLab.textColor = GoodsQuality.getColorByQuality(gem?.quality ?? 1);
    this.inlaidLab.visible = gem?.btype === Bag.GEMS;
    this.dotImg.visible = !!gem && RedPointUtils.hasCanUpgradeGem(gem);
  }
}
