/*
 * Keeps a panel at the map's edge up to date during a visit and opens two popups from it, one for
 * the goods won and one for teams. Events of the server and the heartbeat drive it; what was won
 * is added up here, because the popups hold no sums of their own. When the hours end it sends
 * `PALACE_LEAVE`, on which `MapPalaceBossObiter` takes the player out. That observer also creates
 * and disposes of the panel.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { msgTip, toChars } from '#core/globals';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { OpenWindow } from '#core/time/windowState';
import { type Button, Events, type Label } from '#engine';
import { MapEdgePanel } from '#scene/dungeon/MapEdgePanel';
import { dots, showDot } from '#widgets/base/dots';
import { TeamType } from '../teams/TeamManager.ts';
import { PalaceBossRewardFrame, PalaceBossWinPopUi, type RewardMap } from './PalaceBossRewardFrame.ts';
import { PalaceBossTeamFrame } from './PalaceBossTeamFrame.ts';
import { buyToken, tokens } from './rules.ts';
import { teamBonus } from './team.ts';

/** On the palace's map: the time left, tokens, the team, and what was won. */
export class PalaceBossUIView extends MapEdgePanel {
  declare timeTxt: Label;
  declare numTxt: Label;
  declare haveTxt: Label;
  declare addHurtTxt: Label;
  declare teamBtn: Button;
  declare buyBtn: Button;
  declare rewardBtn: Button;
  private openInfo: OpenWindow | null = null;
  /**
   * Sums by the goods' `tid` since the panel was made. The popups are handed this very object.
   */
  private rewardDic: RewardMap = {};
  /**
   * Real teams have a `tid` above 0, so a team that the player already has at the first update
   * counts as news.
   */
  private preTid = -1;
  /** The player came with tokens, and hasn't heard yet that they are used up. */
  private isOpenWin = false;
  private rewardFrame: PalaceBossRewardFrame | null = null;
  private teamFrame: PalaceBossTeamFrame | null = null;

  protected override readonly place = { edge: 'right', shown: 0, hidden: -170 } as const;

  constructor() {
    super('PalaceBossUIView');
    // Between the entries of the game and those of the map.
    this.top = 204;
  }

  show(): void {
    if (!this.parent) LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initEvent(): void {
    super.initEvent();
    this.teamBtn.addEventListener(Events.TOUCH_TAP, this.switchTeam, this);
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => buyToken(this));
    this.rewardBtn.addEventListener(Events.TOUCH_TAP, this.switchRewards, this);
    this.listen(GEvent.MY_TEAM_UPDATE, this.showTeam);
    this.listen(GEvent.PALACE_COUNT, this.showCount);
    this.listen(GEvent.GOODS_UPDATE, this.showTokens);
    this.listen(GEvent.PALACE_REWARD, this.take);
    this.listen(KsEvent.HEARTBEAT, this.tick);
  }

  override initData(): void {
    super.initData();
    // It has to be set before `tick`, which does nothing without it.
    this.openInfo = App.campaign.pbInfo.openInfo;
    this.tick();
    this.showCount();
    // Taken once, on arrival: tokens bought later don't set it, so someone who came without any
    // gets no closing popup.
    this.isOpenWin = tokens() > 0;
    this.showTokens();
    this.addHurtTxt.text = '';
    // Whoever looks at the teams sees who has invited him.
    const isInvited = () => App.team.invitedTo(TeamType.PALACE).length > 0 && !this.isTeamOpen;
    dots(this, { on: this.teamBtn, rule: isInvited, events: [GEvent.TEAM_LIST_UPDATE, KsEvent.HEARTBEAT] });
    CommonMsgProxy.getUiData(this.id);
  }

  /**
   * The start belongs to the hours, the end doesn't: `st` 100 and `ct` 50 run from 100 to 149. At
   * the first tick outside them `openInfo` is dropped, so the message and the order to leave go
   * out once, although the heartbeat goes on.
   */
  private tick(): void {
    if (!this.openInfo) return;
    const { st, ct } = this.openInfo;
    const now = DateUtil.getTodaySecond();
    const isOpen = st <= now && now < st + ct;
    this.timeTxt.text = DateUtil.format2(isOpen ? st + ct - now : 0);
    if (isOpen) return;
    this.openInfo = null;
    msgTip(Language.getString('palace_closed'));
    DispatcherManager.dispatch(GEvent.PALACE_LEAVE);
  }

  private showCount(): void {
    this.numTxt.text = Language.getString('palace_players', toChars(App.team.count));
  }

  private showTokens(): void {
    this.haveTxt.text = Language.getString('revivie9', tokens());
  }

  // What was won

  private take(rewards: readonly RewardMap[]): void {
    // The sums come first, so that the popup for the last token includes what that token brought.
    // A reward of `{5: 2}` followed by `{5: 1}` makes `{5: 3}`.
    for (const reward of rewards)
      for (const [tid, count] of Object.entries(reward))
        this.rewardDic[tid] = (this.rewardDic[tid] ?? 0) + count;
    // An open list is drawn anew with the sums; a closed one gets them when it is next opened.
    if (this.rewardFrame && !this.rewardFrame.destory) this.rewardFrame.preData(this.rewardDic);
    if (!this.isOpenWin || tokens() > 0) return;
    // Cleared before the popup opens, so later rewards don't open it a second time.
    this.isOpenWin = false;
    App.ui.popup(null, PalaceBossWinPopUi, null, this.rewardDic);
  }

  private switchRewards(): void {
    // A popup closed by its own button is still referred to here, so `destory` must be asked as
    // well. Otherwise the next tap would close a dead window instead of opening a new one.
    if (!this.rewardFrame || this.rewardFrame.destory)
      this.rewardFrame = App.ui.popup(null, PalaceBossRewardFrame, null, this.rewardDic);
    else this.rewardFrame.__closeHandler();
  }

  // The team

  private get isTeamOpen(): boolean {
    return !!this.teamFrame && !this.teamFrame.destory;
  }

  private switchTeam(): void {
    // Hides the dot at once; the rule would do so only at its next event.
    showDot(this.teamBtn, false);
    if (this.isTeamOpen) this.teamFrame?.__closeHandler();
    else this.teamFrame = App.ui.popup(null, PalaceBossTeamFrame);
  }

  /** Another team shows itself. Whoever comes back after a lost connection is only told again of the one he knows. */
  private showTeam(): void {
    const { tid } = App.team.myTeam;
    this.addHurtTxt.text = tid > 0 ? Language.getString('pboss28', teamBonus()) : '';
    // A team that was left is a change too, and then the frame opens with teams to join. `preTid`
    // is stored even if nothing opens, so a change that came while the frame was open isn't
    // announced after it closes.
    const isNews = tid !== this.preTid && !App.enterFrame.resting;
    if (isNews && !this.isTeamOpen) this.switchTeam();
    this.preTid = tid;
  }

  override dispose(): void {
    if (this.destory) return;
    // Both popups stand on their own and would stay on the screen after the panel has gone.
    GObj.disposeObject(this.rewardFrame);
    GObj.disposeObject(this.teamFrame);
    this.openInfo = this.rewardFrame = this.teamFrame = null;
    super.dispose();
  }
}
