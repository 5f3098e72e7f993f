/*
 * Lets the player put two fairy items together, choose what the new one keeps, and see what came
 * out. The choice arrives through the manager: the selection window fills a field there and sends
 * FAIRY_MERGE_SELECT, and take copies it into shown. Every change ends in redraw, which shows
 * either the two places with a forecast of the attributes or, once mergeVo has attributes, the
 * result. The locks stay in the manager until the merge is reported, and clear brings all of it
 * back to the start.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { Alert } from '#widgets/dialogs/Alert';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { FairyAttrItem } from './FairyAttrItem.ts';
import type { FairyBattleVo } from './FairyBattleVo.ts';
import { FairyMsgProxy } from './FairyMsgProxy.ts';
import { nextQuality } from './merging.ts';

type Place = 1 | 2;
const PLACES = [1, 2] as const;
/** Where the manager keeps what was chosen for each place. */
const CHOSEN = { 1: 'leftGoodsInfo', 2: 'rightGoodsInfo' } as const;
/** Plainer items have nothing worth keeping. */
const KEEPS_FROM = 3;
/** An attribute that luck decides. */
const UNKNOWN = 0;

/** Two fairy items become one, which keeps the attributes that the player has locked. */
export class FairyMergeView extends BaseUI {
  declare goodsItem1: BaseItemView;
  declare goodsItem2: BaseItemView;
  declare selectImg1: DisplayObject;
  declare selectImg2: DisplayObject;
  declare selBtn1: Button;
  declare selBtn2: Button;
  declare lockLab1: Label;
  declare lockLab2: Label;
  declare descLabel: Label;
  declare itemScorller: DisplayObject;
  declare itemList: List;
  declare mergeItem: BaseItemView;
  declare mergeLab: Label;
  declare costGroup: DisplayObject;
  declare costLabel: Label;
  declare costTxt: Label;
  declare costImg: Image;
  declare mergeBtn: Button;
  declare checkBtn: Button;
  declare autoBtn: Button;
  declare noImg: DisplayObject;

  /**
   * What the places display, apart from the manager's fields. take needs both to compare the old
   * item with the newly chosen one.
   */
  private readonly shown: Record<Place, GoodsInfo | null> = { 1: null, 2: null };
  private result: FairyBattleVo | null = null;
  /** How many attributes the new item will have. */
  private slotCount = 0;
  /**
   * Attribute ids for the list, with 0 for each one still open.
   */
  private readonly rows = new ArrayCollection<number>();

  override initView(): void {
    this.descLabel.text = Language.getString('fairy_06');
    this.mergeLab.text = Language.getString('fairy_08');
    this.costLabel.text = Language.getString('public119');
    this.mergeBtn.label = Language.getString('fairy_02');
    this.checkBtn.label = Language.getString('offline006');
    for (const place of PLACES) this[`selBtn${place}`].label = Language.getString('fairy_07');
    this.itemList.itemRenderer = FairyAttrItem;
    this.itemList.dataProvider = this.rows;
  }

  override initEvent(): void {
    for (const place of PLACES) {
      const choose = () => void App.ui.popupByName(UIConst.FAIRY_FRAME, 'FairySelectPopUI', place);
      this[`goodsItem${place}`].addEventListener(Events.TOUCH_TAP, choose);
      this[`selBtn${place}`].addEventListener(Events.TOUCH_TAP, () => this.openLocks(place));
    }
    this.mergeItem.addEventListener(Events.TOUCH_TAP, this.__resultHandler, this);
    this.mergeBtn.addEventListener(Events.TOUCH_TAP, this.__mergeHandler, this);
    this.checkBtn.addEventListener(Events.TOUCH_TAP, this.clear, this);
    this.autoBtn.addEventListener(
      Events.TOUCH_TAP,
      () => void App.ui.popupByName(UIConst.FAIRY_FRAME, 'FairyAutoPopUI'),
    );
    this.listen(GEvent.FAIRY_MERGE_SELECT, (place: Place) => this.take(place));
    this.listen(GEvent.FAIRY_MERGE_INFO, this.__mergedHandler);
    this.listen(GEvent.FAIRY_ATTR_LOCK, this.redraw);
    this.listen([GEvent.FAIRY_TAB_SWITCH, GEvent.FAIRY_CLEAR_DATA], this.clear);
  }

  override initData(): void {
    this.clear();
  }

  /** The player has chosen an item. The same one again leaves its place. */
  private take(place: Place): void {
    const { fairyManager } = App;
    // The old item has to be read before shown is overwritten. The two are compared by id, as
    // forgetGone can put a newer object for the same item into the manager.
    const [before, chosen] = [this.shown[place], fairyManager[CHOSEN[place]]];
    this.shown[place] = chosen?.id === before?.id ? null : chosen;
    // Its locks go with it.
    if (before) delete fairyManager.lockAttrDic[before.id];
    // Has to run before the loop: for an item taken away again, drawPlace also empties the
    // manager's field, and the loop would otherwise still count it.
    this.drawPlace(place);
    // The right one decides.
    for (const other of PLACES) {
      // Goes left to right, so the later value wins: if the left item would bring 3 attributes and
      // the right one 4, slotCount is 4. With both places empty the old count stays, but drawLower
      // then hides the list.
      const item = fairyManager[CHOSEN[other]];
      if (item) this.slotCount = fairyManager.getItemCount2(item.quality);
    }
    this.redraw();
  }

  private clear(): void {
    const { fairyManager } = App;
    // Also drops mergeVo, without which redraw would show the old result again.
    fairyManager.clearAll();
    this.shown[1] = this.shown[2] = null;
    this.slotCount = 0;
    this.redraw();
  }

  private redraw(): void {
    const { fairyManager } = App;
    // Set first, because drawPlace and drawLower both read it to choose between places and result.
    this.result = fairyManager.mergeVo?.aid ? fairyManager.mergeVo : null;
    for (const place of PLACES) this.drawPlace(place);
    this.drawLower();
    this.costTxt.text = String(fairyManager.getCost());
    const isReady = PLACES.every((place) => this.shown[place]);
    this.mergeBtn.skinState = isReady ? undefined : 'later';
  }

  private drawPlace(place: Place): void {
    const { fairyManager } = App;
    // A finished merge has used up both items, so the place is emptied here and, two lines on, in
    // the manager.
    if (fairyManager.mergeVo?.aid) this.shown[place] = null;
    // An item without its template is drawn as an empty place, and the manager forgets it too.
    const item = this.shown[place]?.templateInfo ? this.shown[place] : null;
    if (!item) fairyManager[CHOSEN[place]] = null;
    const cell = this[`goodsItem${place}`];
    cell.data = item;
    cell.visible = !this.result;
    this[`selectImg${place}`].visible = !item && !this.result;
    // Quality 3 already offers the lock button; 2 does not.
    const keeps = !!item && item.quality >= KEEPS_FROM;
    this[`selBtn${place}`].visible = this[`lockLab${place}`].visible = keeps;
    this[`lockLab${place}`].text = Language.getString('fairy_13', fairyManager.getCountByTid(item?.id ?? 0));
  }

  /** What the merge has brought, or else what it is going to bring. */
  private drawLower(): void {
    const { result } = this;
    const kept = App.fairyManager.getAllLockArr();
    // Held at 0 or more, since Array throws a RangeError for a negative length.
    const open = Math.max(this.slotCount - kept.length, 0);
    // With four slots and the locks 11 and 12, the rows are 11, 12, 0, 0. A result shows its own
    // ids instead.
    this.rows.replaceAll(result?.aid ?? [...kept, ...Array<number>(open).fill(UNKNOWN)]);
    const isEmpty = !result && !this.shown[1] && !this.shown[2];
    this.noImg.visible = isEmpty;
    this.itemScorller.visible = !isEmpty;
    this.mergeItem.visible = this.mergeLab.visible = this.checkBtn.visible = !!result;
    this.costGroup.visible = this.mergeBtn.visible = this.autoBtn.visible = !result;
    this.mergeItem.data = result && this.itemOf(result);
  }

  /** Its power stands in the bag, too, where the server doesn't tell it. */
  private itemOf({ fid, aid, cap }: FairyBattleVo): GoodsInfo {
    const [made, p5] = [GObj.create(GoodsInfo), aid?.join()];
    // Looks for the same goods with the same attributes in the same order: [3, 5] is joined to
    // "3,5" and compared with p5. A cap of 0 then gives way to the p4 of that item, if there is
    // one.
    const held = App.fairyManager.items.find((item) => item.tid === fid && String(item.p5) === p5);
    return Object.assign(made, { tid: fid, p4: cap || held?.p4, p5 });
  }

  private openLocks(place: Place): void {
    const item = this.shown[place];
    if (item) void App.ui.popupByName(UIConst.FAIRY_FRAME, 'FairyLockAttrPopUI', item, place);
  }

  private __resultHandler(): void {
    const { result } = this;
    if (result) void App.ui.popupByName(UIConst.FAIRY_FRAME, 'FairyTipsPopUi', this.itemOf(result));
  }

  private __mergeHandler(): void {
    const { fairyManager } = App;
    const { 1: left, 2: right } = this.shown;
    // The checks go from left item to right item to price, and just the first that fails is told.
    // Having exactly the price is enough. Where the next quality is no higher than the left
    // item's, the player has to confirm first.
    if (!left?.templateInfo) msgTip(Language.getString('fairy_19'));
    else if (!right?.templateInfo) msgTip(Language.getString('fairy_20'));
    else if (fairyManager.getCost() > App.playerVo.fjade) msgTip(Language.getString('moneyType6'));
    else if (nextQuality(left.quality) > left.quality) this.merge(left, right);
    else
      Alert.show2({
        text: Language.getString('fairy_no_better'),
        confirmCall: () => this.merge(left, right),
      });
  }

  private merge(left: GoodsInfo, right: GoodsInfo): void {
    const { fairyManager } = App;
    // The locks are read when ask runs, not when merge is called.
    const ask = () => FairyMsgProxy.sendMergeInfo(left.id, right.id, fairyManager.getAllLockArr());
    sendOnce(this, ask, GEvent.FAIRY_MERGE_INFO);
  }

  /** The locks are there until then: a merge that got lost would be made without them the next time. */
  private __mergedHandler(): void {
    // Without locks the price falls back to that of none, and the rows of the result carry no lock
    // signs. mergeVo has to be set before this event, as redraw takes the result from it.
    App.fairyManager.lockAttrDic = {};
    this.redraw();
  }
}
