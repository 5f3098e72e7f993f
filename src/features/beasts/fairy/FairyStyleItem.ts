/*
 * Draws one fairy item as a list row and sorts out which part of the row a tap was meant for.
 * Picture and lock stop their taps, so these do not choose the row; other taps go to check, which
 * stops them when the item is refused. The check mark is worked out from the row's selection, the
 * lock and the item's own flag. Subclasses can change this through isChecked, check, unlocked and
 * locks.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { msgTip } from '#core/globals';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type EngineEvent, Events, type Label, type ToggleButton } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { isLocked } from './FairyManager.ts';
import { FairyMsgProxy } from './FairyMsgProxy.ts';

/** A fairy item to choose from a list, and to lock. A tap on its picture tells all about it. */
export class FairyStyleItem extends BaseItemRenderer<GoodsInfo | null> {
  declare item: BaseItemView;
  declare goodsName: Label;
  declare capLab: Label;
  declare checkBox: ToggleButton;
  declare lockBox: ToggleButton;
  /** Off: the lock only shows. */
  protected readonly locks: boolean = true;

  override initView(): void {
    this.item.showQuality = false;
  }

  override initEvent(): void {
    this.item.addEventListener(Events.TOUCH_TAP, this.__itemHandler, this);
    // Code sets both boxes: showCheck the one, dataChanged and __lockHandler the other. If the
    // lock also toggled by itself, the flip in __lockHandler would undo it.
    this.checkBox.autoToggle = this.lockBox.autoToggle = false;
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    this.lockBox.addEventListener(Events.TOUCH_TAP, this.__lockHandler, this);
  }

  /** The record, if it is one of an item. */
  protected get fairy(): GoodsInfo | null {
    // A record without a template counts as an empty row: its texts are cleared and both boxes
    // hidden.
    return this.data?.templateInfo ? this.data : null;
  }

  override dataChanged(): void {
    if (!this.initFinish) return;
    const { fairy } = this;
    this.capLab.text = fairy?.p4
      ? Language.getString('public018', NumberUtil.goodsCount(Number(fairy.p4)))
      : '';
    this.item.data = fairy;
    this.goodsName.text = fairy?.templateInfo?.name ?? '';
    this.goodsName.textColor = GoodsQuality.getColorByQuality(fairy?.quality ?? 1);
    this.checkBox.visible = !!fairy;
    this.lockBox.visible = !!fairy && this.locks;
    this.lockBox.selected = !!fairy && isLocked(fairy);
    this.showCheck();
  }

  override selectedChange(): void {
    this.showCheck();
  }

  protected isChecked({ selected }: GoodsInfo): boolean {
    // A locked item whose own flag is off stays unchecked even when its row is selected. With the
    // flag on it can be checked, as for the item that already lies in a merge place.
    return this.selected && (selected || !this.isRefused);
  }

  /** What a tap beside picture and lock does. The list then chooses the row, unless the tap is stopped. */
  protected check(event: EngineEvent): void {
    if (!this.isRefused) return;
    event.stop();
    msgTip(Language.getString('fairy_29'));
  }

  /** Says that the item is no longer locked. */
  protected unlocked(): void {}

  protected showCheck(): void {
    const { fairy } = this;
    this.checkBox.selected = !!fairy && this.isChecked(fairy);
  }

  private get isRefused(): boolean {
    return !!this.fairy && isLocked(this.fairy) && !this.fairy.selected;
  }

  private __itemHandler(event: EngineEvent): void {
    event.stop();
    const { fairy } = this;
    if (fairy?.tid) void App.ui.popupByName(UIConst.FAIRY_FRAME, 'FairyTipsPopUi', fairy);
  }

  private __tapHandler(event: EngineEvent): void {
    if (this.fairy) this.check(event);
  }

  private __lockHandler(event: EngineEvent): void {
    event.stop();
    const { fairy, lockBox } = this;
    if (!fairy) return;
    // A checked item cannot have its lock changed. The handler returns before the box flips, so
    // nothing has to be set back.
    if (this.checkBox.selected) {
      msgTip(Language.getString('soul83'));
      return;
    }
    // The box flips at once, without waiting for an answer. The next dataChanged sets it again
    // from the item. The request carries just the id, the same for locking and unlocking.
    lockBox.selected = !lockBox.selected;
    if (lockBox.selected) msgTip(Language.getString('soul81'));
    else this.unlocked();
    FairyMsgProxy.sendAutoLock(fairy.id);
  }
}
