/*
 * Shows one battle seat with the item on it, its power and a dot if something stronger could lie
 * there. The data is just the seat number; the contents are looked up in the manager's battleDic
 * at each drawing, so the row has to listen for changes itself.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type DisplayObject, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { SeatPopup } from '#widgets/growth/seats/SeatPopup';
import { strongerOnes } from '#widgets/growth/seats/seats';
import { fairySeats } from './seats.ts';

/** A toadstool, which is a seat by its number, and what lies on it. A tap lets the player choose. */
export class FairyBattleItem extends BaseItemRenderer<number> {
  declare seatImg: Image;
  declare itemView: SubjectView;
  declare freeImg: DisplayObject;
  declare capGroup: DisplayObject;
  declare capLab: Label;
  declare dotImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(
      Events.TOUCH_TAP,
      () => void App.ui.popup(UIConst.FAIRY_FRAME, SeatPopup, null, fairySeats, this.data),
    );
    this.listen([GEvent.FAIRY_BATTLE_INFO, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override draw(data: number): void {
    // A seat that is missing from battleDic is drawn like one whose id is 0: no item, the free
    // sign shown and the power hidden.
    const { id = 0, fid = 0, cap = 0 } = App.fairyManager.battleDic[data] ?? {};
    const icon = TemplateManager.getGoodsTempsById(fid)?.icon;
    this.seatImg.source = `prop/toadstool_${data}.png`;
    // The icon belongs to the goods, not the stack, hence the lookup by fid. Goods without a
    // template give null.
    this.itemView.show({ relic: id && icon ? String(icon) : null });
    this.freeImg.visible = !id;
    this.capGroup.visible = id > 0;
    this.capLab.text = Language.getString('public018', NumberUtil.goodsCount(Number(cap)));
    this.dotImg.visible = strongerOnes(fairySeats).some(({ seat }) => seat === data);
  }
}
