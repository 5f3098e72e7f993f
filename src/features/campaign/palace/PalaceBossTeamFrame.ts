import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { TeamPanel } from '#widgets/teams/TeamPanel';
import { palaceTeams, teamBonus } from './team.ts';

/** The player's team in the palace, or those to join. */
export class PalaceBossTeamFrame extends PopUI {
  declare titleLab: Label;
  declare bonusLab: Label;
  declare teamPanel: TeamPanel;
  declare inviteBtn: Button;
  declare leaveBtn: Button;

  override initEvent(): void {
    this.inviteBtn.addEventListener(Events.TOUCH_TAP, () => palaceTeams.invite?.());
    this.leaveBtn.addEventListener(Events.TOUCH_TAP, () => palaceTeams.leave());
    this.listen(GEvent.MY_TEAM_UPDATE, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const isMember = App.team.myTeam.tid > 0;
    this.titleLab.text = Language.getString(isMember ? 'pboss21' : 'pboss17');
    this.bonusLab.text = Language.getString('pboss19', teamBonus());
    this.teamPanel.show(palaceTeams, StaticData.PALACE_BOSS_MAP_ID);
    showPart(this.leaveBtn, isMember);
  }
}
