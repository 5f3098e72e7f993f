/*
 * Lets the player tick one quality for merging without further choice and lists the items with
 * those it marks. The ticks and marks live in the manager: a quality row changes them there and
 * sends FAIRY_AUTO_QUE, on which this window tells the server and draws itself again. The button
 * then asks for a merge of the marked ids.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { GOODS_TAKEN } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { FairyAutoItem } from './FairyAutoItem.ts';
import { FairyAutoQualItem } from './FairyAutoQualItem.ts';
import { FairyMsgProxy } from './FairyMsgProxy.ts';
import { RISING } from './merging.ts';

/** So many become one. */
const PAIR = 2;

/** Which quality merges by itself as it comes. Those that are there already merge at the press of a button. */
export class FairyAutoPopUI extends PopUI {
  declare quaList: List;
  declare itemList: List;
  declare sureBtn: Button;
  private readonly qualities = new ArrayCollection<number>([...RISING]);
  private readonly rows = new ArrayCollection<GoodsInfo>();

  override initView(): void {
    this.quaList.itemRenderer = FairyAutoQualItem;
    this.quaList.dataProvider = this.qualities;
    this.itemList.itemRenderer = FairyAutoItem;
    this.itemList.dataProvider = this.rows;
    this.readChoice();
  }

  /** As the server knows it. */
  private readChoice(): void {
    // A stored quality of 3 becomes { 3: true }; 0 or nothing leaves no quality ticked.
    const { fairyauto } = App.playerVo;
    App.fairyManager.quaDic2 = fairyauto ? { [fairyauto]: true } : {};
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__mergeHandler, this);
    this.listen(GEvent.GOODS_UPDATE, this.initData);
    // After a reconnection the tick is taken from playerVo again, before initData derives the
    // marks from it.
    this.listen(KsEvent.GAME_RECONNECTION, () => {
      this.readChoice();
      this.initData();
    });
    this.listen(GEvent.FAIRY_AUTO_QUE, () => {
      FairyMsgProxy.sendAutoCombine2();
      this.initData();
    });
  }

  /** What has come meanwhile is marked, too, unless it is locked. */
  override initData(): void {
    const { fairyManager } = App;
    const { fairyArr, quaDic2, items } = fairyManager;
    // Emptied in place because the manager's array is shared with the rows, then filled again from
    // the ticked quality.
    fairyArr.length = 0;
    for (const quality of RISING) if (quaDic2[quality]) fairyManager.setGoodsInfoBuyQua2(quality);
    this.qualities.refresh();
    this.rows.replaceAll(items.sort((a, b) => fairyManager.sortByBag(a, b)));
    // The skin changes just the look, so the handler checks the number of items again.
    this.sureBtn.skinState = fairyArr.length < PAIR ? 'later' : undefined;
  }

  private __mergeHandler(): void {
    const { fairyArr } = App.fairyManager;
    if (fairyArr.length < PAIR) {
      msgTip(Language.getString('fairy_no_pair'));
      return;
    }
    // Sends a copy, as initData empties the shared array in place.
    const ask = () => FairyMsgProxy.sendAutoCombine([...fairyArr]);
    // Whatever was chosen for a merge by hand may be among them.
    if (sendOnce(this, ask, GOODS_TAKEN)) DispatcherManager.dispatch(GEvent.FAIRY_CLEAR_DATA);
  }
}
