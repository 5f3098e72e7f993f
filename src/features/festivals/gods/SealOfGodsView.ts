/*
 * Shows how much of a group is awake and offers the one step that fits: go and wake more, claim
 * the reward, or see that it was taken. Both the page's data and the WAKING event lead to draw,
 * which works everything out afresh from the record and the current grades. Claiming goes through
 * a gate, a check for bag room and then the request.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { gradeOf, groupOf, isCollected } from './seals.ts';
import { WAKING } from './waking.ts';

/** A group of things to wake around their seal, and what it brings to break it. */
export class SealOfGodsView extends ActivityPage {
  declare itemList: List;
  declare countLab: Label;
  declare rewardList: PreviewList;
  declare goBtn: Button;
  declare getBtn: Button;
  declare getedImg: DisplayObject;
  private readonly members = new ArrayCollection<GoodsInfo>();

  override initView(): void {
    super.initView();
    this.itemList.dataProvider = this.members;
  }

  override initEvent(): void {
    super.initEvent();
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
    this.goBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.GOD_WILL));
    // Grades change outside the record, so waking something needs its own redraw.
    this.listen(WAKING, () => this.record && this.draw(this.record));
  }

  /**
   * Of the image and the two buttons exactly one is shown. A taken bag wins over everything, then
   * isReady chooses between claiming and going.
   */
  protected override draw(record: FunnyVo): void {
    const group = groupOf(record);
    const [bag] = record.bagList;
    const awake = group.filter((tid) => gradeOf(tid) > 0).length;
    const isTaken = bag?.status === BagStatus.DONE;
    const isReady = isCollected(record);
    // Refilled on each draw, because the items read their grade only when their data is set.
    this.members.replaceAll(group.flatMap((tid) => goodsList(`${tid},1`)));
    // With three of four members awake this reads "3/4". It is only for display; isCollected
    // decides whether the reward is ready.
    this.countLab.text = `${awake}/${group.length}`;
    this.rewardList.goods = bag?.getGoods() ?? [];
    showPart(this.getedImg, isTaken);
    showPart(this.getBtn, !isTaken && isReady);
    showPart(this.goBtn, !isTaken && !isReady);
    showDot(this.getBtn, isReady);
  }

  private claim(): void {
    const [bag] = this.record?.bagList ?? [];
    // Tests the collection again at the tap instead of relying on the button being visible.
    // Without a bag nothing happens.
    if (!bag || !passes(gate(() => isCollected(this.record ?? undefined), 'funny2'))) return;
    const send = () => FunnyMsgProxy.sendReceiveReward(bag.id);
    withBagRoom(bag.getGoods(), () => void sendOnce(this, send, GEvent.FUNNY_USER_UPDATE));
  }
}
