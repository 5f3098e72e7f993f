/*
 * Presents the difficulties as a row of cards and leads into the fight, alone or through the team
 * window. The chosen card is held in selectedIndex, from which hard, the gates, the boss shown and
 * its trophies all follow. Messages run updateView, which rebuilds the cards and ends in showBoss;
 * choosing a card runs only showBoss. While this view is open it hears of the teams, and disposing
 * of it leaves a team that isn't fighting.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { areOpen, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown, later } from '#core/time/later';
import { ArrayCollection, type Button, Events, type Label, type List, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { Alert } from '#widgets/dialogs/Alert';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { NumberView } from '#widgets/effects/NumberView';
import { withTry } from '#widgets/fights/Tries';
import type { TriesView } from '#widgets/fights/TriesView';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { GALLERY } from '#widgets/look/index';
import { membersOf } from '#widgets/teams/teams';
import { gearTimes, Play } from '../state/records/funnyCopy.ts';
import { bossOf, enterCopy, funnyTeams, isOn, leaveTeams, mapOf, tries } from './copy.ts';
import { isFightDue } from './dots.ts';
import { FunnyCopyFastRankPopUi } from './FunnyCopyFastRankPopUi.ts';
import { FunnyCopyInviteInfoView, InviteKind, isInvited } from './FunnyCopyInviteInfoView.ts';
import { FunnyCopyMsgProxy, FunnyOp } from './FunnyCopyMsgProxy.ts';
import { FunnyCopyTeamPopui } from './FunnyCopyTeamPopui.ts';

/** Milliseconds until the cards stand in their places. */
const SETTLE = 50;
/** Cards side by side. */
const SEEN = 3;

/** The counter of victories that still pay. */
const REWARDS = 20135;

/** The difficulties of the copy, the way in alone, and the one in a team. */
export class FunnyCopyView extends BaseUI {
  declare bossScroller: Scroller;
  declare bossList: List;
  declare triesView: TriesView;
  declare numView: NumberView;
  declare awardGroup: List;
  declare itemGroup: PreviewList;
  declare rewardLab: Label;
  declare soloBtn: Button;
  declare teamBtn: Button;
  declare InvitationBtn: Button;
  declare supBtn: Button;
  declare helpBtn: Button;
  /**
   * Counts from 0 like the list, while difficulties count from 1. It is the accepted choice, to
   * which the list is put back when a change is refused.
   */
  selectedIndex = 0;
  /**
   * Does nothing at first, so that countTime can stop the previous countdown without asking
   * whether there is one.
   */
  private stopTime = (): void => {};
  private readonly bosses = new ArrayCollection<GalleryLook>();

  private get hard(): number {
    return this.selectedIndex + 1;
  }

  override initView(): void {
    this.bossList.dataProvider = this.bosses;
  }

  override initEvent(): void {
    this.onTap(this.soloBtn, this.playAlone);
    this.onTap(this.teamBtn, () => App.ui.popup(UIConst.FUNNY_COPY, FunnyCopyTeamPopui, null, this.hard));
    this.onTap(this.InvitationBtn, () =>
      App.ui.popup(UIConst.FUNNY_COPY, FunnyCopyInviteInfoView, null, InviteKind.FUNNY),
    );
    this.onTap(this.supBtn, () =>
      App.ui.popup(UIConst.FUNNY_COPY, FunnyCopyFastRankPopUi, null, [this.hard]),
    );
    this.onTap(this.helpBtn, () => Alert.show2({ text: Language.getString('raids_rules') }));
    this.bossList.addEventListener(Events.CHANGE, this.__changeHandler, this);
    this.listen(
      [GEvent.FUNNY_COPY_CHALLENGE_INFO, GEvent.REWARD_COUNT_UPDATE, GEvent.FUNNY_COPY_RANK_INFO],
      this.updateView,
    );
    // At midnight one may end and the next begin.
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.countTime);
    const invited = [GEvent.FUNNY_COPY_INVITE_LIST, GEvent.FUNNY_COPY_CHALLENGE_INFO, ...funnyTeams.events];
    // The challenge info is among the events because progress can open the gates that decide
    // whether an invitation can be followed.
    dots(this, { on: this.InvitationBtn, rule: () => isInvited(InviteKind.FUNNY), events: invited });
  }

  override initData(): void {
    FunnyCopyMsgProxy.teamOperation(FunnyOp.OPEN);
    FunnyCopyMsgProxy.teamOperation(FunnyOp.LIST);
    // The value mpd is the highest index that isn't locked, so the view starts on the hardest
    // difficulty open to the player.
    this.selectedIndex = App.campaign.funnyCopeChallengeInfo.mpd;
    this.triesView.show(tries);
    this.updateView();
    later(this, SETTLE, () => {
      // The last ones stand beyond the edge.
      const card = GALLERY.width + GALLERY.gap;
      // The cards need their places before the scroller can be moved to one of them.
      this.stage?.layoutNow();
      // Scrolls just far enough for the chosen card to be the last of the three in sight: index 4
      // moves by two cards, and indices 0 to 2 don't move at all.
      this.bossScroller.scrollH = Math.max(0, this.selectedIndex + 1 - SEEN) * card;
    });
    this.countTime();
  }

  private countTime(): void {
    const note = (seconds: number) =>
      setScene(this, {
        note:
          seconds > 0
            ? Language.getString('packs4', DateUtil.formatDateBySec4(seconds))
            : Language.getString('s4'),
      });
    // Without this, each update of the activity would add another countdown writing the same note.
    this.stopTime();
    this.stopTime = countdown(this, App.funny.funnyCopy?.endTime ?? 0, note);
  }

  updateView(): void {
    const { mpd } = App.campaign.funnyCopeChallengeInfo;
    // The index compared with mpd counts from 0: at mpd 2 the first three cards are open and the
    // fourth is locked.
    const looks = App.campaign.funnyCopyBossList.map(
      ({ templateInfo }, index): GalleryLook => ({
        name: Language.getString(`funny_copy_dif${index + 1}`),
        beast: String(templateInfo?.res ?? ''),
        quality: index + 2,
        locked: index > mpd,
      }),
    );
    this.bosses.replaceAll(looks);
    // The cards have just been replaced, so the choice is set again. If this raises a change,
    // __changeHandler ignores it, because the index is the same.
    this.bossList.selectedIndex = this.selectedIndex;
    this.numView.setNumber(Number(App.funny.funnyCopy?.p2) || 1, BitmapNumberType.NUM_FUNNYCOPY);
    const count = App.campaign.rewardCount[REWARDS];
    // Shows what remains, not what was used: 2 of 5 taken reads as 3 of 5. Until the counter is
    // known the label stays empty.
    this.rewardLab.text = count
      ? Language.getString('limit1_1', count.maxCount - count.curCount, count.maxCount)
      : '';
    showDot(this.soloBtn, isFightDue());
    this.showBoss();
  }

  override dispose(): void {
    if (this.destory) return;
    // Leaving this view for the fight itself must not break up the team, hence the look at
    // isInCopy.
    if (funnyTeams.own() && !App.campaign.funnyCopyInfo.isInCopy) leaveTeams();
    super.dispose();
  }

  private showBoss(): void {
    const { hard } = this;
    // Only the look changes; the button can still be tapped, and playAlone then checks the same
    // gates with passes.
    this.soloBtn.skinState = areOpen(...this.gates) ? undefined : 'later';
    const { name = '', res = '', pre = '' } = bossOf(hard) ?? {};
    setScene(this, { name, beast: String(res) });
    this.itemGroup.goods = TemplateManager.getPreviewGInfoByKey(String(pre));
    // No victory yet gives Infinity, which is within no limit, where a plain 0 would count as
    // faster than all of them.
    const best = App.campaign.funnyCopyInfo.myPersonInfo(hard) || Infinity;
    // Gears are numbered before the filter below drops the zero times, so each keeps its place:
    // times of 0, 180 and 120 leave gears 2 and 3. A best of 150 then has the 180 but not the 120.
    const trophies = gearTimes(Play.SOLO, hard).map((time, index) => ({
      hard,
      gear: index + 1,
      time,
      hadGet: best <= time,
    }));
    // Any victory brings the first one.
    this.awardGroup.dataProvider = new ArrayCollection(trophies.filter(({ time }) => time > 0));
  }

  private __changeHandler(): void {
    const { selectedIndex: index } = this.bossList;
    // A negative index means that nothing is selected, and an equal one comes from the view's own
    // setting of the list.
    if (index < 0 || index === this.selectedIndex) return;
    const inTeam = membersOf(funnyTeams.own()).length > 0;
    // Being in a team is checked first and blocks every other card, even an open one; after that
    // only locked cards are refused.
    const refusal = inTeam
      ? 'campaign51'
      : index > App.campaign.funnyCopeChallengeInfo.mpd
        ? 'campaign52'
        : null;
    if (refusal) {
      msgTip(Language.getString(refusal));
      // The list has already moved to the tapped card, so it is put back to match the boss still
      // shown.
      this.bossList.selectedIndex = this.selectedIndex;
      return;
    }
    this.selectedIndex = index;
    this.showBoss();
  }

  /**
   * Worked out anew on each use, because the map and its gates change with the chosen card.
   */
  private get gates() {
    return [isOn, ...(funnyTeams.gates?.(mapOf(this.hard)) ?? [])];
  }

  private playAlone(): void {
    // Taken at the tap, so that the fight is the one chosen then, even if the questions about
    // tries or bag room are answered later.
    const { hard } = this;
    if (!passes(...this.gates) || !App.scene.isCanSwitc()) return;
    const start = () => withBagRoom(StaticData.CHECK_BAG_SIZE, () => enterCopy(hard));
    // Both callbacks are start, so whichever one withTry calls, the fight goes on.
    withTry(this, tries, start, start);
  }
}
