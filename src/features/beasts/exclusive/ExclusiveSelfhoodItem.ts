/*
 * Draws a card as a sheet of paper with its saying, its owner and two buttons that open popups for
 * it. All that is visible is written in draw, which runs again when cards or goods change, because
 * the ExclusiveVo stays the same object while its grade and dot change.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type Rectangle, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { NumberView } from '#widgets/effects/NumberView';
import { ExclusiveFansPopUi } from './ExclusiveFansPopUi.ts';
import { ExclusivePopUi } from './ExclusivePopUi.ts';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { showVip } from './showVip.ts';

/** A card with a saying of its owner. */
export class ExclusiveSelfhoodItem extends BaseItemRenderer<ExclusiveVo> {
  declare paperRect: Rectangle;
  declare nameLab: Label;
  declare sayingLab: Label;
  declare ownerLab: Label;
  declare vipGroup: DisplayObject;
  declare vipView: NumberView;
  declare gradeLab: Label;
  declare fansBtn: Button;
  declare upBtn: Button;

  override initEvent(): void {
    // The card is read at the moment of the tap, not when the listener is added, so a row that has
    // been given other data opens the popup for the card it shows now.
    this.upBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.EXCLUSIVE, ExclusivePopUi, null, this.data),
    );
    this.fansBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.EXCLUSIVE, ExclusiveFansPopUi, null, this.data),
    );
    this.listen([GEvent.EXCLUSIVE_INFO_UPDATE, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override draw({ temp, grade, rankVo, isMy, isRed }: ExclusiveVo): void {
    // A card without a quality is coloured as quality 1.
    this.paperRect.lineColor = GoodsQuality.getColorByQuality(temp.qua ?? 1);
    this.nameLab.text = temp.name ?? '';
    this.sayingLab.text = temp.desc ?? '';
    this.ownerLab.text = isMy ? Language.getString('exclusive_own') : rankVo.name;
    showVip(this.vipGroup, this.vipView, rankVo.vip);
    this.gradeLab.text = grade ? Language.getString('465', grade) : Language.getString('public010');
    // With grade 0 the button offers the first step, from grade 1 on the next one. The label
    // beside it switches on the same test.
    this.upBtn.label = Language.getString(grade ? 'public103' : 'public012');
    showDot(this.upBtn, isRed);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ExclusiveSelfhoodItem: ExclusiveSelfhoodItem;
  }
}

registerPart('ExclusiveSelfhoodItem', ExclusiveSelfhoodItem);
