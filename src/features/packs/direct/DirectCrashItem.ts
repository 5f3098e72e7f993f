/*
 * Shows one pack as a row whose single button leads through all its stages, with `cashState`
 * deciding the label and whether the button is still there. Taps send the next request, and the
 * events that follow redraw the row from its data.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type EngineEvent,
  Events,
  type Label,
  type List,
} from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { OPEN_PACK, WEEK_CARD } from './activities.ts';
import { cashState, isCashWaiting } from './cashState.ts';
import { DirectCrashBoxPopUi } from './DirectCrashBoxPopUi.ts';

const ANSWERS = [GEvent.FUNNY_USER_UPDATE, GEvent.RED_ENVELOPES_UP, GEvent.PAY_SUCCESS];
/**
 * `DONE` has a label too because the button outlives that status until the envelope is opened.
 */
const LABELS = {
  [BagStatus.UNMET]: 'shop6',
  [BagStatus.CLAIMABLE]: '104',
  [BagStatus.DONE]: 'redbag50',
} as const;

/** A pack with its envelope: bought, then claimed, then opened. A tap beside the button shows what is in it. */
export class DirectCrashItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare moneyLab: Label;
  declare goodsList: List;
  declare buyBtn: Button;
  declare getImg: DisplayObject;
  /** Says what a pack is that isn't what it holds. */
  declare cardLab: Label;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.addEventListener(Events.TOUCH_TAP, this.__showHandler, this);
    this.listen(
      [GEvent.RED_ENVELOPES_UP, GEvent.FUNNY_USER_UPDATE, GEvent.RECHARGE_CARD_UPDATE],
      this.dataChanged,
    );
  }

  override dataChanged(): void {
    const { data: bag, initFinish } = this;
    if (!initFinish || !bag) return;
    const { status, isOpened } = cashState(bag);
    // Both are needed: a pack that is done but whose envelope is still closed keeps its button.
    const isDone = status === BagStatus.DONE && isOpened;
    this.moneyLab.text = Language.getString('recharge_price', bag.conditionList[0]?.value ?? 0);
    // The row shows three goods at most; the popup gets the full list.
    this.goodsList.dataProvider = new ArrayCollection(bag.getGoods().slice(0, 3));
    showPart(this.cardLab, Number(bag.conditionList[0]?.value) === WEEK_CARD);
    showPart(this.buyBtn, !isDone);
    showPart(this.getImg, isDone);
    this.buyBtn.label = Language.getString(LABELS[status]);
    showDot(this.buyBtn, isCashWaiting(bag));
  }

  private __buyHandler(event: EngineEvent): void {
    // The row listens for the same tap, so without this the popup with the contents would open as
    // well.
    event.stop();
    sendOnce(this, () => PlayerMsgProxy.sendDirectCrash(this.data), ANSWERS);
  }

  private __showHandler(): void {
    const { data: bag } = this;
    // A missing value becomes NaN, which differs from `OPEN_PACK`, so such a pack still shows its
    // contents.
    if (bag && Number(bag.conditionList[0]?.value) !== OPEN_PACK)
      App.ui.popup(null, DirectCrashBoxPopUi, bag.getGoods());
  }
}
