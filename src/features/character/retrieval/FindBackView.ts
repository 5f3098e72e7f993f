/*
 * Fills one page from the backlog in App.findBack: a list with a button that claims all of it, or,
 * when nothing waits, the entries of today in its place. initData redraws everything from current
 * data and runs again on each of the events it listens to. A claim therefore changes nothing here
 * itself; the list empties when the next update arrives.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import './FindBackItem.ts';
import type { FindBack } from './FindBackManager.ts';
import { FindBackMsgProxy, TAKE_ALL } from './FindBackMsgProxy.ts';
import './TodayItem.ts';
import { today } from './today.ts';

/** What the player has missed lately, to be taken back by one press. */
export class FindBackView extends BaseUI {
  declare itemList: List;
  declare todayGroup: DisplayObject;
  declare todayList: List;
  declare receiveBtn: Button;
  readonly isShort = true;
  private readonly rows = new ArrayCollection<FindBack>();

  override initView(): void {
    this.itemList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.receiveBtn.addEventListener(Events.TOUCH_TAP, this.__receiveHandler, this);
    // Raids and the campaign count too, because isDone of the entries in today reads their state.
    this.listen(
      [GEvent.FINDBACK_INFO_UPDATE, GEvent.RAID_INFO_UPDATE, GEvent.CAMP_INFO_UPDATE],
      this.initData,
    );
  }

  override initData(): void {
    const { findBackData } = App.findBack;
    this.rows.replaceAll(findBackData);
    const hasAny = findBackData.length > 0;
    setScene(this, {
      name: Language.getString(hasAny ? 'retrieval_waits' : 'retrieval_nothing'),
      relic: 'hourglass',
    });
    showPart(this.todayGroup, !hasAny);
    // The spread makes a copy, since today is a readonly array that outlives the page.
    this.todayList.dataProvider = new ArrayCollection(hasAny ? [] : [...today]);
    showPart(this.receiveBtn, hasAny);
    showDot(this.receiveBtn, hasAny);
  }

  private __receiveHandler(): void {
    const goods = App.findBack.findBackData.flatMap(({ reward }) => reward);
    // Tids of all rewards go in joined by "|", as in "100|200". The request sits in the callback,
    // so nothing is sent unless withBagRoom calls it.
    withBagRoom(goodsList(goods.map(({ tid }) => tid).join('|')), () =>
      sendOnce(this, () => FindBackMsgProxy.sendFindBack(TAKE_ALL), GEvent.FINDBACK_INFO_UPDATE),
    );
  }
}
