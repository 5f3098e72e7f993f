/*
 * Draws a cell with goods, the draws left in it and its marks, and plays an effect over it when
 * ControlDrawView reports a draw. The effect is made at the first hit, used again for later ones
 * and disposed of with the cell.
 */
import { App } from '#core/App';
import { EffectData } from '#core/tables/EffectData';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { ControlDrawItemVo } from './ControlDrawItemVo.ts';

const INTERVAL = 120;

/** Something that hangs in the wind, and how often it can still be drawn. */
export class ControlDrawItem extends BaseItemRenderer<ControlDrawItemVo> {
  declare item: GoodsItemView;
  declare countLab: Label;
  declare goneImg: DisplayObject;
  declare bigImg: DisplayObject;
  private effect: MeanEffect | undefined;

  protected override draw(data: ControlDrawItemVo): void {
    const { goodsInfo, dropnum, havenum, isBigReward } = data;
    this.item.data = goodsInfo;
    // With 5 in all and 2 taken, 3 are left.
    this.countLab.text = Language.getString('shop_left', dropnum - havenum);
    // A total of 0 doesn't count as used up, so the mark needs at least one draw.
    this.goneImg.visible = dropnum > 0 && dropnum <= havenum;
    this.bigImg.visible = isBigReward;
  }

  /** A draw has taken something of it. */
  playHit(): void {
    this.effect ??= this.createEffect();
    // Needed at each hit, because the effect leaves the cell when it completes.
    this.addChild(this.effect);
    this.effect.play(1);
  }

  override dispose(): void {
    // Between hits the effect is no child of the cell, so it is disposed of separately.
    this.effect?.dispose();
    super.dispose();
  }

  private createEffect(): MeanEffect {
    const effect = App.uiEffFactory.getUIEffect(EffectData.ITEM_UPGRADE_MC, INTERVAL, 1);
    effect.horizontalCenter = effect.verticalCenter = 0;
    effect.addEventListener(Events.COMPLETE, effect.removeFromParent, effect);
    return effect;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ControlDrawItem: ControlDrawItem;
  }
}

registerPart('ControlDrawItem', ControlDrawItem);
