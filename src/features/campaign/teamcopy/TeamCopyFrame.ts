/*
 * Shows the podium, the player's record, the prizes and the tries left for the team waves, and
 * leads from there into a room or a sweep. The counts live in App.campaign and teamTries; every
 * CAMPAIGN_NUM event redraws what depends on them. Entering and sweeping take the same path:
 * withTry looks after the tries, canInoto checks the conditions, withBagRoom the bag, and only
 * then does a message go out. A sweep whose try has just been bought waits in raidFlag for the
 * next counts.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { CondHelp } from '#core/gates/CondHelp';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { errorNull, msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { askRank } from '#core/ranks/askRank';
import type { RankListVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { ArrayCollection, type Button, Events, type Label, type List, parseMarkup } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import type { PodiumPlace } from '#widgets/bodies/PodiumCell';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { withTry } from '#widgets/fights/Tries';
import type { TriesView } from '#widgets/fights/TriesView';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { RaidMsgProxy } from '../../character/sweeps/RaidMsgProxy.ts';
import { doubled } from '../hub/activity.ts';
import { DOUBLED, TEAM_COPY, TEAM_SWEEP } from './scene.ts';
import { TeamCopyMsgProxy } from './TeamCopyMsgProxy.ts';
import { TeamCopyRankFrame } from './TeamCopyRankFrame.ts';
import { TeamMatchFrame } from './TeamMatchFrame.ts';
import { teamTries } from './tries.ts';

const taskBar = neighbour('taskBar', { autoTaskSelected: false as boolean });

const { TYPE_TEAM_COPY, TYPE_MULTIPLAYER_COPY, STEP_1, STEP_2, STEP_3 } = GuideConst;

/** The page of the privilege cards. */
const CARDS = 'SupremesView';
/** The price of the silver card. */
const SILVER = 6;
/** Milliseconds until the next sweep. */
const REST = 1000;

/** Waves that three players fight together: who has come furthest, and the way there. */
export class TeamCopyFrame extends BaseUI {
  declare topList: List;
  declare recordLab: Label;
  declare rankBtn: Button;
  declare previewList: PreviewList;
  declare triesView: TriesView;
  declare resetLab: TimeLabel;
  declare privilegeLab: Label;
  declare enterBtn: Button;
  declare sweepBtn: Button;
  /** A sweep waits for the try that was bought for it. */
  private raidFlag = false;

  override initView(): void {
    // Only the chapter decides whether the button is seen. The day and the silver card are checked
    // on the tap, so that sweep() can tell the player what is lacking.
    showPart(this.sweepBtn, standing.chapter() >= StaticData.TEAM_CLEAR_CH);
    this.privilegeLab.textFlow = parseMarkup(Language.getString('privilege104'));
    showPart(this.privilegeLab, !App.supreme.checkSilverlegeOpen() && !WxGameUtil.isHideInIOS());
  }

  override initEvent(): void {
    this.enterBtn.addEventListener(Events.TOUCH_TAP, this.enter, this);
    this.sweepBtn.addEventListener(Events.TOUCH_TAP, this.sweep, this);
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, TeamCopyRankFrame));
    this.privilegeLab.addEventListener(Events.TOUCH_TAP, () => App.ui.open(CARDS));
    this.listen(GEvent.CAMPAIGN_NUM, this.__campaignNumHandler);
  }

  override initData(): void {
    this.triesView.show(teamTries);
    // Only the DOUBLED goods go through doubled(); the others are shown just as the preview has
    // them.
    this.previewList.goods = TemplateManager.getPreviewGInfo(TEAM_COPY, 1).map((goods) =>
      goods.tid === DOUBLED ? doubled(goods) : goods,
    );
    askRank(this, RankType.team_ymg_pass, (rank) => this.showRank(rank));
    // Called by hand as well, since the counts may have come before this page began to listen.
    this.__campaignNumHandler();
    App.guide.execute(TYPE_TEAM_COPY, STEP_1, this.enterBtn);
    App.guide.execute(TYPE_MULTIPLAYER_COPY, STEP_2, this.enterBtn);
  }

  override dispose(): void {
    // A second call ends here, so the guide steps below run once for each page.
    if (this.destory) return;
    App.guide.execute(TYPE_TEAM_COPY, STEP_2);
    App.guide.execute(TYPE_MULTIPLAYER_COPY, STEP_3);
    super.dispose();
  }

  private showRank(rank: RankListVO | undefined): void {
    // Without a ranking the podium gets an empty list and the best value reads '--'. The same
    // holds for a ranking without players.
    const list = rank?.list ?? [];
    const places = list.slice(0, 3).map(
      (player): PodiumPlace => ({
        name: player.name,
        value: Language.getString('team_wave', player.score),
        figure: figureOfPlayer(player),
      }),
    );
    this.topList.dataProvider = new ArrayCollection(places);
    setScene(this, {
      name: Language.getString('team_waves'),
      relic: 'swords',
      note: Language.getString('team_best'),
      value: list[0]?.score ?? '--',
    });
  }

  private __campaignNumHandler(): void {
    const { ymgRecord, numDict } = App.campaign;
    // A record of 0 counts as none and shows '--', as does a missing one.
    this.recordLab.text = Language.getString('teamcopy9', Number(ymgRecord) || '--');
    // The countdown to the next try is shown only while there is room for one: with 1 of 2 tries
    // left it runs, with 2 of 2 it is hidden.
    const isFull = teamTries.left() >= teamTries.most();
    showPart(this.resetLab, !isFull);
    if (!isFull) this.resetLab.countTo(numDict.next ?? 0, { left: 'teamcopy38' });
    const isDue = RedPointUtils.checkTeamYmg();
    showDot(this.enterBtn, isDue);
    // Stricter than the dot on the enter button: a try alone isn't enough, the sweep must also be
    // open to this player.
    showDot(this.sweepBtn, isDue && this.maySweep());
    if (!this.raidFlag) return;
    // Cleared before the sweep starts, so one purchase leads to one sweep at most and later counts
    // don't set off another. If these counts still show no try, the waiting sweep is dropped.
    this.raidFlag = false;
    if (teamTries.left() > 0) this.sweep();
  }

  /**
   * Asks silently for the same card and day that sweep() demands with a message; a change to one
   * belongs in both.
   */
  private maySweep(): boolean {
    return App.supreme.checkSilverlegeOpen() && DateUtil.getDayNumber2() >= StaticData.TEAMCOPH_SWEEP;
  }

  // The way there

  private enter(): void {
    if (!App.scene.isCanSwitc()) return;
    // canInoto runs inside the callback, not before withTry, because the scene may have changed by
    // the time a dialog has been answered.
    const start = () => this.canInoto() && withBagRoom(StaticData.CHECK_BAG_SIZE, () => this.enterRoom());
    // Whoever buys with a full bag has the try, and stays.
    const bought = () =>
      this.canInoto() && App.player.emptyEquipBagSize >= StaticData.CHECK_BAG_SIZE && this.enterRoom();
    withTry(this, teamTries, start, bought);
  }

  /**
   * The frame is asked for before the message is sent, because it is the one that listens for the
   * list of players and for the start of the map.
   */
  private enterRoom(): void {
    const { mapid = 0 } = TemplateManager.getOtherCampByType(TEAM_COPY) ?? {};
    App.ui.popup(null, TeamMatchFrame, null, mapid);
    TeamCopyMsgProxy.roomEnter(mapid);
  }

  /**
   * Tells whether the copy may be entered, and says why if a condition isn't met. It isn't a pure
   * test: when it succeeds it also switches off the automatic task, so call it only when the
   * player is really about to go.
   */
  private canInoto(): boolean {
    if (!App.scene.isCanSwitc()) return false;
    const copy = TemplateManager.getOtherCampByType(TEAM_COPY);
    if (!copy) {
      errorNull(`CampaignTemplate type ${TEAM_COPY}`);
      return false;
    }
    const { con = 0, conval = 0 } = copy;
    if (!CondHelp.isReach(con, conval)) {
      Alert.show2({ text: CondHelp.getCondText(con, conval), flag: Alert.YES });
      return false;
    }
    // Comes after all the checks, so a refusal leaves the automatic task running.
    if (taskBar.autoTaskSelected) taskBar.autoTaskSelected = false;
    return true;
  }

  private sweep(): void {
    const price = TolvaneUtil.moneyText(SILVER);
    // Both the day and the silver card are required, and each has a refusal of its own.
    const open = passes(
      gate(() => DateUtil.getDayNumber2() >= StaticData.TEAMCOPH_SWEEP, '493', StaticData.TEAMCOPH_SWEEP),
      {
        test: () => App.supreme.checkSilverlegeOpen(),
        refuse: () => msgTip(TolvaneUtil.tranString(Language.getString('privilege103', price))),
      },
    );
    if (!open || !App.scene.isCanSwitc()) return;
    const go = () => this.canInoto() && withBagRoom(StaticData.CHECK_BAG_SIZE, () => this.raid());
    // Buying doesn't sweep at once. The flag hands the sweep over to __campaignNumHandler, which
    // starts it when the new counts have come and show a try.
    withTry(this, teamTries, go, () => {
      this.raidFlag = true;
    });
  }

  private raid(): void {
    msgTip(Language.getString('teamcopy40'));
    RaidMsgProxy.sendraid(TEAM_SWEEP);
    // Locked for REST, 1000 milliseconds, so that quick taps don't send several sweeps before the
    // counts have changed.
    this.sweepBtn.touchEnabled = false;
    later(this, REST, () => {
      this.sweepBtn.touchEnabled = true;
    });
  }
}
