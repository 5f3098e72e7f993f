/*
 * Shows a god's wanted gifts, his reward and the button that calls him. draw runs for a record and
 * again on CALL_GOD_ITEM, by which time CallGodMsgProxy has copied the new state into the record.
 * The gift rows listen for themselves, so draw refills their list only when the wanted goods have
 * changed.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, type DisplayObject, Events, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { Mission } from './CallGodItem.ts';
import { missionsOf } from './CallGodManager.ts';
import { CallGodMsgProxy } from './CallGodMsgProxy.ts';

/** A god who can be called: what he wants, and what he brings. */
export class CallGodView extends ActivityPage {
  declare itemList: List;
  declare rewardList: PreviewList;
  declare completeBtn: Button;
  declare cultivateImg: DisplayObject;
  private readonly missions = new ArrayCollection<Mission>();
  /**
   * The record and p4 last used to fill the list. It starts empty, so the first draw fills it.
   */
  private shown: readonly unknown[] = [];

  override initView(): void {
    super.initView();
    this.itemList.dataProvider = this.missions;
  }

  override initEvent(): void {
    super.initEvent();
    this.completeBtn.addEventListener(Events.TOUCH_TAP, this.call, this);
    this.listen(GEvent.CALL_GOD_ITEM, () => this.record && this.draw(this.record));
  }

  protected override draw(record: FunnyVo): void {
    const { callGod } = App;
    const [bag] = record.bagList;
    // His gifts stay where they are while he gets them, unless the server has told of them anew.
    const wants = [record, record.p4];
    // The record is compared by identity and p4 by value. Progress in p1 alone therefore leaves
    // the rows in place.
    if (wants.some((part, index) => part !== this.shown[index])) {
      this.shown = wants;
      // The index is the gift's position in p4, even if an earlier entry yields no goods, because
      // it selects the bit in p1 and the number sent. "7,5|8,1" gives indexes 0 and 1.
      this.missions.replaceAll(
        missionsOf(record).flatMap((mission, index) =>
          goodsList(mission).map((rewardItem) => ({ funnyVo: record, index, rewardItem })),
        ),
      );
    }
    this.rewardList.goods = bag?.getGoods() ?? [];
    setScene(this, { figure: { body: record.backicon } });
    const isHere = callGod.getIsCultivate(record);
    // Ready needs every gift given and p2 set. Once he is here, the button gives way to
    // cultivateImg.
    const isReady = !isHere && callGod.getIsCompleteBtn(record);
    showPart(this.cultivateImg, isHere);
    showPart(this.completeBtn, !isHere);
    this.completeBtn.enabled = isReady;
    showDot(this.completeBtn, isReady);
  }

  /**
   * Checks for bag room before sending, since calling him brings the bag's goods. The 0 stands for
   * the call, as gifts count from 1.
   */
  private call(): void {
    const [bag] = this.record?.bagList ?? [];
    const send = () => bag && CallGodMsgProxy.requestCultivate(bag.id, 0);
    if (bag) withBagRoom(bag.getGoods(), () => void sendOnce(this, send, GEvent.CALL_GOD_ITEM));
  }
}
