/*
 * Shows a red bag with the player's own portrait and name, and uses it up when the button is
 * tapped. The drawing keeps the goods for the tap, which either sends the request or explains why
 * it can't, and closes the popup in both cases.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { GoodsMsgProxy } from '../goods/GoodsMsgProxy.ts';

/** Red bags for the people of the own family only. */
const FAMILY = 4;

/**
 * Grade 0 stands in for having no family, so without other data family bags are refused.
 */
const family = neighbour('family', { info: { grade: 0 } as { grade?: number } });

/** Hands a red bag out. */
export class RedBagFrame extends PopUI {
  declare headImg: ImageIcon;
  declare frameImg: ImageIcon;
  declare playerLab: Label;
  declare nameLab: Label;
  declare amountLab: Label;
  declare descLab: Label;
  declare sendBtn: Button;
  private goods: GoodsInfo | null = null;

  protected override draw(goods: GoodsInfo): void {
    this.goods = goods;
    if (!goods) return;
    // A sex, head or frame of 0 falls back to 1 below, just as a missing one does.
    const { name, sex, currentHead, currentFrame } = App.playerVo;
    this.headImg.source = IconManager.getgameIcon(sex || 1, currentHead || 1);
    this.frameImg.source = IconManager.getFrameIcon(currentFrame || 1);
    this.playerLab.text = name;
    this.nameLab.text = goods.templateInfo?.name ?? '';
    this.amountLab.text = Language.getString('redbag48', Number(goods.templateInfo?.p3) || 0);
    this.descLab.textFlow = parseMarkup(goods.templateInfo?.desc ?? '');
    // Others are only looked at, in a pack or a shop.
    showPart(this.sendBtn, goods.id > 0);
  }

  override initEvent(): void {
    this.sendBtn.addEventListener(Events.TOUCH_TAP, this.__sendHandler, this);
  }

  private __sendHandler(): void {
    const { goods } = this;
    if (!goods) return;
    // Only family bags ask for a family grade. A refusal sends nothing, so the bag stays with the
    // player.
    if (Number(goods.templateInfo?.p1) === FAMILY && !family.info.grade)
      msgTip(Language.getString('moncamp31'));
    else {
      GoodsMsgProxy.useGoods(goods.id, 1);
      msgTip(Language.getString('celebrity9'));
    }
    GObj.disposeObject(this);
  }
}
