/*
 * Shows the shared diary, sends what the player types and offers the gifts for days of writing.
 * Lines arrive by way of `App.diary`: a request goes out, the proxy stores the answer and
 * dispatches DIARY_LIST, and `showLines` copies it into the list. The gifts are drawn separately,
 * from the activity's record.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { closeWhenOver } from '#activities/closeWhenOver';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { rewardSteps } from '#core/growth/rewardSteps';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, type List, type Scroller, type TextInput } from '#engine';
import { lookAgain } from '#widgets/base/PagedList';
import { sayTyped } from '#widgets/chat/sayTyped';
import type { StepBar } from '#widgets/gifts/StepBar';
import { diary } from './activity.ts';
import { DiaryItem } from './DiaryItem.ts';
import { DiaryMsgProxy } from './DiaryMsgProxy.ts';

/** The common diary: what others have written, a line for the player's own words, and gifts for writing day by day. */
export class DiaryFrame extends ActivityPage {
  /**
   * These are the skin's parts of the same ids. `declare` creates no field, so nothing here can
   * reset them.
   */
  declare stepBar: StepBar;
  declare lineScroller: Scroller;
  declare lineList: List;
  declare sendLab: TextInput;
  declare sendBtn: Button;
  private readonly lines = new ArrayCollection<string>();

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    super.initView();
    this.lineList.itemRenderer = DiaryItem;
    this.lineList.dataProvider = this.lines;
  }

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, diary);
    // Blanks around the words are cut off before they are sent.
    sayTyped(this, (text) => DiaryMsgProxy.sendFriendListReq(text.trim()));
    this.listen(GEvent.DIARY_LIST, this.showLines);
    // Others write every day, and while the player reads.
    this.listen(GEvent.FUNNY_TEMP_UPDATE, () => DiaryMsgProxy.sendDiaryList());
    lookAgain(this, this.lineScroller, () => DiaryMsgProxy.sendDiaryList());
  }

  override initData(): void {
    // Says which activity's record this page draws.
    this.funnyData = App.funny.diaryVo;
    // Whatever was received last is shown at once, while the fresh list is on its way.
    this.showLines();
    DiaryMsgProxy.sendDiaryList();
  }

  protected override draw({ bagList, actData }: FunnyVo): void {
    // Sets the days written so far, `p1`, against the days that each gift needs. With `p1` at 2,
    // gifts for 1 and 2 days are reached, and one for 4 is not. Only status DONE counts as
    // fetched.
    const steps = rewardSteps(
      bagList.map(({ totalFinish }) => totalFinish),
      actData.p1 ?? 0,
      (index) => bagList[index].status === BagStatus.DONE,
    );
    this.stepBar.show(steps, {
      preview: (index) => bagList[index].getGoods(),
      // The step bar knows places, the server wants the id of the bag.
      claim: (index) => DiaryMsgProxy.sendReceiveReward(bagList[index].id),
      answer: [GEvent.FUNNY_USER_UPDATE],
    });
  }

  private showLines(): void {
    // The list stays bound to this one collection, so its contents are swapped rather than the
    // collection.
    this.lines.replaceAll(App.diary.diaryInfoList);
  }
}
