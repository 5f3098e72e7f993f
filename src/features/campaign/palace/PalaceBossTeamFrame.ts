/*
 * Shows a `TeamKind` in a popup: its teams, the bonus for fighting together, and buttons to invite
 * or leave. `draw` stores the kind before `update` reads it, and news of the player's team runs
 * `update` again with the same kind.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { TeamPanel } from '#widgets/teams/TeamPanel';
import type { TeamKind } from '#widgets/teams/teams';
import { palaceTeams, teamBonus } from './team.ts';

/** The player's team for a boss, or those to join. Without another kind of teams it is that of the palace. */
export class PalaceBossTeamFrame extends PopUI {
  declare titleLab: Label;
  declare bonusLab: Label;
  declare familyLab: Label;
  declare teamPanel: TeamPanel;
  declare inviteBtn: Button;
  declare leaveBtn: Button;
  private kind = palaceTeams;

  protected override draw(kind: TeamKind = palaceTeams): void {
    this.kind = kind;
    this.update();
  }

  override initEvent(): void {
    // Both handlers look up `this.kind` at the tap, so they follow whatever `draw` has stored
    // since. A kind without `invite` ignores the tap.
    this.inviteBtn.addEventListener(Events.TOUCH_TAP, () => this.kind.invite?.());
    this.leaveBtn.addEventListener(Events.TOUCH_TAP, () => this.kind.leave());
    this.listen(GEvent.MY_TEAM_UPDATE, this.update);
    // The dice wait for nobody.
    this.listen(GEvent.SHOW_PLACE_REWARD, this.dispose);
  }

  private update(): void {
    const isMember = App.team.myTeam.tid > 0;
    this.titleLab.text = Language.getString(isMember ? 'pboss21' : 'pboss17');
    const { addFamHurt, isFamilyMap } = App.team;
    // On a family map, an `addFamHurt` of 5 and 3 members add 15 to the team's bonus. Elsewhere it
    // is 0.
    const ofFamily = isFamilyMap ? addFamHurt * App.team.getFamMemberCount() : 0;
    this.bonusLab.text = Language.getString('pboss19', teamBonus() + ofFamily);
    showPart(this.familyLab, isFamilyMap);
    this.teamPanel.show(this.kind, this.kind.maps()[0]);
    showPart(this.leaveBtn, isMember);
  }
}
