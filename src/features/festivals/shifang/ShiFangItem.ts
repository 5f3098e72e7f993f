/*
 * Draws one door, closed or with what was found behind it, and sends the request to open it. The
 * item holds only its number; what lies behind comes from App.shifang, which the server's messages
 * fill. After a tap nothing is drawn ahead of the answer: the state event makes the frame refill
 * its list, and dataChanged then shows the find.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, type DisplayObject, Ease, Events, motion, type Rectangle } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { tellWon } from '#widgets/prizes/tellWon';
import { DOORS_OF_FLOOR, Op, prizeOn } from './activities.ts';
import { ShiFangSelectPop } from './ShiFangSelectPop.ts';

/** The lacquer of the doors: `getIconType` says with which the first floor begins. */
const LACQUERS = [0xb8402f, 0x2f7d6b, 0x3f5fa8, 0xb07a2a];

/** A door of the pagoda, by its number. */
export class ShiFangItem extends BaseItemRenderer<number | undefined> {
  declare doorBtn: Button;
  declare closedGroup: DisplayObject;
  declare leftLeaf: Rectangle;
  declare rightLeaf: Rectangle;
  declare goodsView: GoodsItemView;
  /**
   * Undefined until the first draw, so doors that were open already when the item appeared aren't
   * celebrated; only a change from false to open counts as news.
   */
  private wasOpen: boolean | undefined;

  override initEvent(): void {
    this.doorBtn.addEventListener(Events.TOUCH_TAP, this.__openHandler, this);
    this.listen(HELD_EVENTS, this.showKey);
  }

  override dataChanged(): void {
    const { data: door, initFinish } = this;
    if (!initFinish || !door) return;
    const { shifang } = App;
    const found = shifang.getRewardByIndex(door);
    // The test for more than 0 matters: with no prize chosen and the door closed, both numbers are
    // 0 and would match.
    const isPrize = found > 0 && found === shifang.bigReward;
    this.skinState = isPrize ? 'prize' : found ? 'open' : undefined;
    // Both numbers start at 1, hence the 2 taken off. Icon type 3 on floor 1 gives index 2, and on
    // floor 3 index 4, which wraps to 0.
    const lacquer = LACQUERS[(shifang.getIconType() + shifang.getLv() - 2) % LACQUERS.length];
    this.leftLeaf.color = this.rightLeaf.color = lacquer;
    this.closedGroup.visible = this.doorBtn.visible = !found;
    this.goodsView.visible = found > 0;
    // This must come before wasOpen is updated. The chosen prize is left out, as the frame shows
    // it in a window of its own.
    if (found) this.showGoods(found, this.wasOpen === false && !isPrize);
    this.wasOpen = found > 0;
    this.showKey();
  }

  private showGoods(tid: number, isNews: boolean): void {
    const { shifang } = App;
    const floor = shifang.getLv();
    // The floor's pool is searched first, then the bag of choosable prizes, so that the goods
    // carry the right number.
    const goods = shifang.getReward(floor)?.find((one) => one.tid === tid) ?? prizeOn(floor, tid);
    this.goodsView.data = goods;
    if (!isNews) return;
    motion.come(this.goodsView, { scale: 0.2, y: 20 }, { ms: 360, ease: Ease.backOut });
    tellWon([goods]);
  }

  /** The first closed door tells where a key fits. */
  private showKey(): void {
    const { shifang, funny } = App;
    const { data: door = 0 } = this;
    // Door 3 is first when doors 1 and 2 are both open; door 1 has none before it and always
    // passes.
    const isFirst = !DOORS_OF_FLOOR.slice(0, door - 1).some((other) => !shifang.getRewardByIndex(other));
    const fits = isFirst && shifang.bigReward > 0 && !shifang.getRewardByIndex(door);
    showDot(
      this.doorBtn,
      fits && !!funny.shiFangVo?.isProcessing && heldCount(Number(funny.shiFangVo.p3)) > 0,
    );
  }

  private __openHandler(): void {
    const { shiFangVo: record } = App.funny;
    const { shifang } = App;
    const bag = record?.bagList[shifang.getLv() - 1];
    if (!passes(gate(() => !!record?.isProcessing, 's4')) || !record || !bag) return;
    // The order of the checks decides what the player sees: without a prize the choice opens, and
    // only then is a missing key reported.
    if (!shifang.bigReward) {
      App.ui.popup(UIConst.SHIFANG, ShiFangSelectPop);
      return;
    }
    if (heldCount(Number(record.p3)) < 1) {
      OutputAlert.show(Number(record.p3));
      return;
    }
    const open = () => FunnyMsgProxy.sendReceiveReward(bag.id, 1, { op: Op.OPEN, door: this.data });
    // What the door hides isn't known before the answer, so the check for room gets everything
    // that this floor could give.
    const prizes = [...(shifang.getReward(shifang.getLv()) ?? []), ...bag.getGoods()];
    withBagRoom(prizes, () => void sendOnce(this, open, GEvent.SHIFANG_INFO));
  }
}
