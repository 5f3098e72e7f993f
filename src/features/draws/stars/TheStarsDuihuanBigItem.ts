/*
 * Draws one row in the list of big treasures: the level, the first goods of its bag, and a mark
 * once the level is passed.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { isPassed } from './levels.ts';

/** A level with its big treasure. */
export interface Level {
  funnyVo: FunnyVo;
  bagVo: FunnyBagData;
}

export class TheStarsDuihuanBigItem extends BaseItemRenderer<Level | null> {
  declare levelLab: Label;
  declare itemView: GoodsItemView;
  declare hasImg: DisplayObject;

  override dataChanged(): void {
    const { data, initFinish, itemView } = this;
    if (!initFinish || !data) return;
    // The level comes from the row's place, not from the bag: row 0 is level 1. The list must
    // therefore hold the levels in order.
    const level = this.itemIndex + 1;
    this.levelLab.text = Language.getString('southrelic3', level);
    itemView.data = data.bagVo.getGoods()[0] ?? null;
    // At level 3 of 5, rows 1 and 2 bear the mark.
    showPart(this.hasImg, isPassed(data.funnyVo, level));
  }
}
