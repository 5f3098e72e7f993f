/*
 * Adds wearing and smelting to the bag page for gear. The buttons go into the action group of
 * `BagView`, and their dots are worked out anew whenever the page reloads its goods. Both handlers
 * ask the goods manager whether there is anything to do, and show a tip instead of sending when
 * there is not.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { GOODS_TAKEN } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { Button, Events } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { BagView } from './BagView.ts';

/** The gear that the player carries. What beats the worn pieces is put on at once, the rest is smelted. */
export class EquipmentBagView extends BagView {
  protected readonly masterTypes = [2];
  private readonly wearBtn = new Button();
  private readonly smeltBtn = new Button();

  override initView(): void {
    super.initView();
    this.smeltBtn.labelKey = 'bag_smelt';
    this.wearBtn.labelKey = 'role1';
    this.wearBtn.kind = 'primary';
    this.actionGroup.addChild(this.smeltBtn);
    this.actionGroup.addChild(this.wearBtn);
  }

  override initEvent(): void {
    super.initEvent();
    this.wearBtn.addEventListener(Events.TOUCH_TAP, this.__wearHandler, this);
    this.smeltBtn.addEventListener(Events.TOUCH_TAP, this.__smeltHandler, this);
  }

  override initData(): void {
    super.initData();
    showDot(this.wearBtn, RedPointUtils.checkMoreEquipRedPoint());
    // Spare gear alone raises no dot; the free cells must also have shrunk to `CHECK_BAG_SIZE` or
    // fewer.
    const isFull = App.player.emptyEquipBagSize <= StaticData.CHECK_BAG_SIZE;
    showDot(this.smeltBtn, isFull && App.goods.getCanSmeltingEquip().length > 0);
  }

  private __wearHandler(): void {
    if (RedPointUtils.checkMoreEquipRedPoint())
      sendOnce(this, () => App.goods.onekeyWearEquip(), GEvent.EQUIP_BAG_UPDATE);
    else msgTip(Language.getString('role_best_worn'));
  }

  /** What beats the worn pieces stays. Here it is put on at once, to make more room. */
  private __smeltHandler(): void {
    // A better piece is reason enough to go on even with nothing to smelt, since putting it on
    // frees a cell.
    if (!App.goods.getCanSmeltingEquip().length && !RedPointUtils.checkMoreEquipRedPoint()) {
      msgTip(Language.getString('nothing_to_smelt'));
      return;
    }
    // The request to wear goes out ahead of the one to smelt. Either sends nothing when it finds
    // no piece.
    const smelt = () => {
      App.goods.onekeyWearEquip();
      App.goods.onekeySmeltingEquip();
    };
    // `GOODS_TAKEN` fits both requests: it is raised when a stack shrinks and also when it moves
    // to another bag.
    sendOnce(this, smelt, GOODS_TAKEN);
  }
}
