/*
 * Fills the side panel of the boss map and keeps what the player has won there. Events drive it:
 * team changes redraw the bonus, rewards add to a running total, and the countdown's end is
 * announced as PALACE_LEAVE, which MapSeasonBossObiter answers by leaving the map. That observer
 * also creates, shows and disposes of the panel.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Button, Label } from '#engine';
import { dots } from '#widgets/base/dots';
import { popupFrom } from '#widgets/base/popupFrom';
import { SidePanel } from '#widgets/base/SidePanel';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { PalaceBossRewardFrame, type RewardMap } from '../../campaign/palace/PalaceBossRewardFrame.ts';
import { PalaceBossTeamFrame } from '../../campaign/palace/PalaceBossTeamFrame.ts';
import { teamBonus } from '../../campaign/palace/team.ts';
import { TeamType } from '../../campaign/teams/TeamManager.ts';
import { bossHours } from '../core/dots.ts';
import { SeasonBossStageFrame } from './SeasonBossStageFrame.ts';
import { isStageDue } from './stages.ts';
import { seasonTeams } from './teams.ts';

/** Beside the fight: how long the beast stays, what damage brings, and the player's team. */
export class SeasonBossUIView extends SidePanel {
  declare timeLab: TimeLabel;
  declare addHurtTxt: Label;
  declare stageBtn: Button;
  declare rewardBtn: Button;
  declare teamBtn: Button;
  /**
   * Totals by item id for as long as this panel lives. The reward popup gets this very object, so
   * it must be changed in place and not replaced.
   */
  private readonly won: RewardMap = {};

  constructor() {
    super('SeasonBossUIView');
    this.right = 0;
    this.top = 8;
  }

  show(): void {
    // With a parent it is already on the layer, so a second call changes nothing.
    if (!this.parent) LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initEvent(): void {
    this.onTap(this.stageBtn, () => popupFrom(this, SeasonBossStageFrame));
    this.onTap(this.teamBtn, () => popupFrom(this, PalaceBossTeamFrame, seasonTeams));
    this.onTap(this.rewardBtn, () => popupFrom(this, PalaceBossRewardFrame, this.won));
    this.listen(GEvent.MY_TEAM_UPDATE, this.showTeam);
    this.listen(GEvent.MONSTER_CAMP_REWARD, this.take);
  }

  override initData(): void {
    // Hidden until take has something to list.
    showPart(this.rewardBtn, false);
    const onEnd = () => DispatcherManager.dispatch(GEvent.PALACE_LEAVE);
    // The panel doesn't leave the map itself; it only tells when the hours are over.
    this.timeLab.countTo(bossHours().end, { format: DateUtil.formatDateBySec5, onEnd });
    dots(
      this,
      {
        on: this.stageBtn,
        rule: isStageDue,
        events: [GEvent.RANK_UPDATE_DATA, GEvent.SEASON_BOSS_STAGE],
      },
      {
        on: this.teamBtn,
        rule: () => App.team.invitedTo(TeamType.SEASON).length > 0,
        events: [GEvent.TEAM_LIST_UPDATE, GEvent.MY_TEAM_UPDATE, KsEvent.HEARTBEAT],
      },
    );
    // MY_TEAM_UPDATE tells of changes only, so the bonus of a team that already stands is drawn
    // here.
    this.showTeam();
  }

  /** The open list hears of it, too. */
  private take(goods: readonly Amount[]): void {
    // An id not seen before starts at 0: 5 of an item and later 3 more make 8, in one entry.
    for (const { tid, count } of goods) this.won[tid] = (this.won[tid] ?? 0) + count;
    showPart(this.rewardBtn, true);
  }

  private showTeam(): void {
    const bonus = teamBonus();
    // A bonus of 0 empties the label, so the line from an earlier team doesn't stay.
    this.addHurtTxt.text = bonus ? Language.getString('pboss28', bonus) : '';
  }
}
