/*
 * Shows one look that can go into a talent's slot, with its goods, name and power, and sends the
 * request to place it. `draw` reads the placed looks from `App.skinManager` and shows either the
 * mark or the button; a tap takes the look and slot from the row's own data.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { artBy } from './talents.ts';

/** A look that fits into the slot of a talent. */
export interface SkinChoice {
  subtype: number;
  masType: number;
  /** The slot. */
  ktype: number;
}

export class SkinSelectItem extends BaseItemRenderer<SkinChoice> {
  declare goodsItem: GoodsItemView;
  declare nameLab: Label;
  declare capLab: Label;
  declare haveImg: DisplayObject;
  declare selectBtn: Button;

  override initEvent(): void {
    this.selectBtn.addEventListener(Events.TOUCH_TAP, this.__selectHandler, this);
  }

  protected override draw(data: SkinChoice): void {
    const { subtype, masType, ktype } = data;
    const { skinManager } = App;
    const art = artBy(masType);
    const template = skinManager.getSkinInfo(masType)?.stempDict[subtype];
    // The look is pictured by the goods that it costs, so `cost` serves as their id.
    this.goodsItem.data = Object.assign(GObj.create(GoodsInfo), { tid: Number(template?.cost) });
    this.nameLab.text = template?.name ?? '';
    this.capLab.text = Language.getString('rank30', Math.round(skinManager.calSingleCap(masType, subtype)));
    // This asks about the slots of the whole line, not just this one, so a look placed elsewhere
    // offers no button here either.
    const isPlaced = skinManager.getListByDic(masType).includes(subtype);
    showPart(this.haveImg, isPlaced);
    showPart(this.selectBtn, !isPlaced);
    // Whoever follows the dot of an empty slot finds here what fills it.
    showDot(this.selectBtn, !isPlaced && !!art && !skinManager[art.slots][ktype]);
  }

  private __selectHandler(): void {
    const { subtype = 0, masType = 0, ktype = 0 } = this.data ?? {};
    const art = artBy(masType);
    if (!art) return;
    // `sendOnce` is given the second event of the art, so the order of `events` in an art matters
    // here. The tip appears only when it reports that the request has gone.
    const hasGone = sendOnce(this, () => App.socket.sendArgs(art.place, ktype, subtype), art.events[1]);
    if (hasGone) msgTip(Language.getString('demonknife15'));
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SkinSelectItem: SkinSelectItem;
  }
}

// Runs when the module loads, which is why the list imports this module for its side effect as
// well.
registerPart('SkinSelectItem', SkinSelectItem);
