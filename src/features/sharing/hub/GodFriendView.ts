/*
 * Shows the friends who help, the steps they fill and the rewards for them. Shared state in
 * `App.share` feeds `update`, which runs on opening and on `SHARE_GODFRIEND_UPDATE`. Claims go out
 * through `ShareMsgProxy`, and the same event is named as their answer, so a claim ends in a
 * redraw.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { StepBar } from '#widgets/gifts/StepBar';
import type { Seat } from '#widgets/teams/PlayerSeat';
import { helpSteps, Reward } from './records.ts';
import { ShareMsgProxy } from './ShareMsgProxy.ts';
import { SharePlayerItem, seatsOf } from './SharePlayerItem.ts';

/** Invited friends who have come far enough to help, and what the player gets for it. */
export class GodFriendView extends BaseUI {
  declare seatList: List;
  declare stepBar: StepBar;
  declare shareBtn: Button;
  declare rankBtn: Button;
  private readonly seats = new ArrayCollection<Seat>();

  override initView(): void {
    this.seatList.itemRenderer = SharePlayerItem;
    // Bound once; later updates replace the contents of `seats` and leave the list itself alone.
    this.seatList.dataProvider = this.seats;
  }

  override initEvent(): void {
    this.shareBtn.addEventListener(Events.TOUCH_TAP, () => App.share.share());
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popupByName(UIConst.SHARE, 'InviteRankPopUi'),
    );
    this.listen(GEvent.SHARE_GODFRIEND_UPDATE, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const { godFriendVo, payerArr } = App.share;
    // `payerArr` keeps its length when a message comes in, so vacant places stay in it as empty
    // records and become seats that invite.
    this.seats.replaceAll(seatsOf(payerArr));
    this.stepBar.show(helpSteps(godFriendVo), {
      // Previews count from 1 and claims from 0: the first step previews `Reward.HELP` with `_1`
      // and claims index 0.
      preview: (index) => `${Reward.HELP}_${index + 1}`,
      claim: (index) => ShareMsgProxy.getGodFriendReward(index),
      answer: [GEvent.SHARE_GODFRIEND_UPDATE],
    });
    setScene(this, {
      name: Language.getString('share_help_name'),
      note: Language.getString('share_helpers'),
      value: godFriendVo.num,
      relic: 'cups',
    });
  }
}
