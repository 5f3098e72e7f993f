/*
 * Draws one seat of the table: the guest's picture and rank, or a button that tells the player to
 * wait for others.
 */
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { Guest } from './activities.ts';

/** A seat, and who has taken it. */
export class SpecialOfferPlayerItem extends BaseItemRenderer<Partial<Guest>> {
  declare headImg: Image;
  declare headGroup: DisplayObject;
  declare vipLab: Label;
  declare addBtn: Button;

  override initEvent(): void {
    this.addBtn.addEventListener(Events.TOUCH_TAP, () => msgTip(Language.getString('offer_wait')));
  }

  /**
   * An empty object stands for a free seat, so head decides everything. The parts are switched
   * both ways because a row may be used again for another guest.
   */
  protected override draw({ head, sex = 1, vip }: Partial<Guest>): void {
    this.addBtn.visible = !head;
    this.headGroup.visible = !!head;
    if (head) this.headImg.source = IconManager.getgameIcon(sex, head);
    this.vipLab.text = head && vip ? Language.getString('so_2', vip) : '';
  }
}
