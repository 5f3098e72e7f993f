/*
 * Shows one gift a god wants, how much of it the player holds, and whether it has been given. The
 * row keeps the god's shared record, not a copy of its state, so after a server message it only
 * has to read p1 again. Giving sends a request, and the row changes when CALL_GOD_ITEM or an
 * update of this activity arrives.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { msgTip } from '#core/globals';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { CallGodMsgProxy } from './CallGodMsgProxy.ts';

export interface Mission {
  funnyVo: FunnyVo;
  /** From 0. */
  index: number;
  /** The gift, and how much of it. */
  rewardItem: GoodsInfo;
}

/** A gift that a god wants before he comes. */
export class CallGodItem extends BaseItemRenderer<Mission | undefined> {
  declare goodsItem: GoodsItemView;
  declare titleTxt: Label;
  declare contentTxt: Label;
  declare activeBtn: Button;
  declare activeImg: DisplayObject;

  override initEvent(): void {
    this.activeBtn.addEventListener(Events.TOUCH_TAP, this.give, this);
    // A change in held goods alters the count, its colour and the button's mark, so the whole row
    // is redrawn.
    this.listen(HELD_EVENTS, this.dataChanged);
    this.listen(GEvent.CALL_GOD_ITEM, this.updateDone);
    // The update lists the ids that changed, and rows of other gods ignore it.
    this.listen(GEvent.FUNNY_USER_UPDATE, (changed?: readonly number[]) => {
      if (this.data && changed?.includes(this.data.funnyVo.id)) this.updateDone();
    });
  }

  /**
   * Without data this compares against a count of 0, so give checks the data first.
   */
  private get isEnough(): boolean {
    const { tid = 0, count = 0 } = this.data?.rewardItem ?? {};
    return heldCount(tid) >= count;
  }

  protected override draw(data: Mission): void {
    const { rewardItem } = data;
    const { tid, count, name } = rewardItem;
    this.goodsItem.data = rewardItem;
    this.contentTxt.text = Language.getString('public055', heldCount(tid), count);
    this.contentTxt.textColor = this.isEnough ? Color.B : Color.C;
    this.titleTxt.text = Language.getString('callGod_1', count, name);
    showDue(this.activeBtn, this.isEnough);
    this.updateDone();
  }

  /**
   * p1 holds one bit per gift. Index 2 asks for mission 3, which tests bit 2. A p1 that is no
   * number counts as 0, meaning nothing given.
   */
  private updateDone(): void {
    if (!this.initFinish || !this.data) return;
    const { funnyVo, index } = this.data;
    const isDone = App.callGod.getMissionIsComplete(Number(funnyVo.p1) || 0, index + 1);
    for (const part of [this.activeBtn, this.contentTxt]) showPart(part, !isDone);
    showPart(this.activeImg, isDone);
  }

  /**
   * Sends index + 1, because mission 0 is the request that calls the god himself.
   */
  private give(): void {
    if (!this.data) return;
    const { funnyVo, index, rewardItem } = this.data;
    const [bag] = funnyVo.bagList;
    if (!this.isEnough) msgTip(Language.getString('mount03', rewardItem.name));
    else if (bag)
      sendOnce(this, () => CallGodMsgProxy.requestCultivate(bag.id, index + 1), GEvent.CALL_GOD_ITEM);
  }
}
