/*
 * Lets the player pick one wish and sends it to the server. `draw` starts from the wish that is
 * already kept, each tap goes through `choose`, and the button hands `chosen` to `wish`. Nothing
 * is sent before that, so closing the window leaves the old wish in force.
 */
import { drawTimes } from '#activities/draws/DrawPage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { Op, wishesOf, wishGoods, wishOf } from './activities.ts';
import type { Wish } from './YokaRewardItem.ts';

/** What the willow shall think of while it decides: one of its wishes. */
export class YokaRewardPopUi extends PopUI {
  declare itemList: List;
  declare sureBtn: Button;
  private record: FunnyVo | null = null;
  private chosen = 0;
  private readonly wishes = new ArrayCollection<Wish>();

  protected override draw(record: FunnyVo): void {
    this.record = record;
    if (!this.record) return;
    const wish = wishOf(this.record);
    // A kept wish that is no longer on the list becomes 0, which means that nothing is picked.
    this.choose(wishesOf(this.record).includes(wish) ? wish : 0);
  }

  override initView(): void {
    this.itemList.dataProvider = this.wishes;
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.wish, this);
  }

  private choose(chosen: number): void {
    // The record is there by now: `draw` sets it first, and the `pick` functions exist only in
    // rows made from it.
    const record = this.record!;
    this.chosen = chosen;
    // Whether a row is picked is fixed when it is made, so each choice makes all rows anew.
    this.wishes.replaceAll(
      wishesOf(record).map((tid) => ({
        tid,
        goods: wishGoods(record, tid),
        picked: tid === chosen,
        pick: () => this.choose(tid),
      })),
    );
  }

  private wish(): void {
    const { record, chosen } = this;
    if (!record || !chosen || !passes(...drawTimes(record))) return;
    const send = () =>
      FunnyMsgProxy.sendOptionalGemSel(record.bagList[0].id, { op: Op.WISH, itemId: chosen });
    // If the request isn't sent, the window stays open and no success is told.
    if (!sendOnce(this, send, GEvent.FUNNY_USER_UPDATE)) return;
    msgTip(Language.getString('demonknife15'));
    this.__closeHandler();
  }
}
