/*
 * Lets the player found, fill, start and leave a team for one difficulty. The difficulty comes in
 * through draw, but an own team overrules it: showTeam moves the window to that team's map.
 * Founding and starting check their gates on the tap, and entering happens either from the start
 * button or when the news arrives that the team sets off. Closing the window means leaving the
 * team, unless the fight has begun.
 */
import { LoadingConst } from '#boot/LoadingConst';
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button, Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { withTry } from '#widgets/fights/Tries';
import type { TriesView } from '#widgets/fights/TriesView';
import type { TeamPanel } from '#widgets/teams/TeamPanel';
import { membersOf } from '#widgets/teams/teams';
import { enterCopy, funnyTeams, isOn, mapOf, teamPopup, tries } from './copy.ts';
import { FunnyCopyInviteInfoView, InviteKind, isInvited } from './FunnyCopyInviteInfoView.ts';
import { hardOf } from './rules.ts';

/** A team for one difficulty: the own one, or those that look for members. */
export class FunnyCopyTeamPopui extends PopUI {
  declare titleLab: Label;
  declare triesView: TriesView;
  declare teamPanel: TeamPanel;
  declare creatBtn: Button;
  declare startBtn: Button;
  declare InvitationBtn: Button;
  declare chatBtn: Button;
  /** The difficulty, from 1 on. */
  private dif = 0;

  /**
   * Difficulties start at 1, so a missing value or 0 leaves the window as it is.
   */
  protected override draw(dif?: number): void {
    if (!dif) return;
    this.dif = dif;
    this.updateView();
  }

  private get members(): number {
    return membersOf(funnyTeams.own()).length;
  }

  override initEvent(): void {
    this.onTap(this.creatBtn, this.__creatHandler);
    this.onTap(this.startBtn, this.__startHandler);
    this.onTap(this.InvitationBtn, () =>
      App.ui.popup(UIConst.FUNNY_COPY, FunnyCopyInviteInfoView, null, InviteKind.FUNNY),
    );
    this.onTap(this.chatBtn, () => {
      if (!LoadingConst.IS_WX_AUDIT) App.ui.popupByName(null, 'PrimordialPopui');
    });
    this.listen([GEvent.FUNNY_COPY_TEAM, GEvent.FUNNY_COPY_EXIT], this.showTeam);
    this.listen(GEvent.FUNNY_COPY_INVITE_LIST, this.showTeam);
    // The start button of this window and the news that the team sets off meet in enterMap, which
    // enters with the difficulty shown.
    this.listen(GEvent.FUNNY_COPY_ENTER, this.enterMap);
    this.listen(GEvent.SKIP_TO_CLOSE, this.dispose);
  }

  override initData(): void {
    // The invitations read this flag to avoid opening a second team window; dispose takes it back.
    teamPopup.isOpen = true;
    this.triesView.show(tries);
  }

  updateView(): void {
    this.titleLab.text = Language.getString(`funnyCopy18_${this.dif}`);
    this.showTeam();
  }

  private showTeam(): void {
    const own = funnyTeams.own();
    // The team may be for another difficulty, for instance after an invitation was accepted. Then
    // updateView sets the title and calls this method again, and since dif now fits the team, the
    // second pass goes on to the panel.
    if (own && hardOf(own.mapId) !== this.dif) {
      this.dif = hardOf(own.mapId);
      this.updateView();
      return;
    }
    this.teamPanel.show(funnyTeams, mapOf(this.dif));
    this.teamPanel.noTeamListLab.text = Language.getString('funnyCopy17');
    const hasTeam = this.members > 0;
    showPart(this.creatBtn, !hasTeam);
    showPart(this.startBtn, hasTeam);
    showDot(this.InvitationBtn, isInvited(InviteKind.FUNNY));
  }

  private __creatHandler(): void {
    const mapId = mapOf(this.dif);
    if (!passes(isOn, ...(funnyTeams.gates?.(mapId) ?? []))) return;
    // The callback may run later than the tap, and the player may have joined a team by then, so
    // membership is checked inside it.
    withTry(this, tries, () => {
      if (passes(gate(() => !this.members, 'campaign23'))) funnyTeams.found(mapId);
    });
  }

  private __startHandler(): void {
    // Having a team is asked before being its captain, so a player without one is told the nearer
    // reason.
    const mayStart = passes(
      isOn,
      gate(() => !!funnyTeams.own(), 'campaign34'),
      gate(() => tries.left() > 0, 'boss4'),
      gate(() => !!funnyTeams.own()?.captain, 'campaign48'),
    );
    if (!mayStart) return;
    const enter = () => this.enterMap();
    // A team with empty seats sets off only after a confirmation.
    if (this.members < funnyTeams.size())
      Alert.show2({ text: Language.getString('campaign22'), confirmCall: enter });
    else withBagRoom(StaticData.CHECK_BAG_SIZE, enter);
  }

  private enterMap(): void {
    enterCopy(this.dif);
  }

  /**
   * Members are asked first, because closing ends in dispose, which takes them out of the team.
   * Without members the window closes at once.
   */
  override __closeHandler(): void {
    if (!this.members) super.__closeHandler();
    else Alert.show2({ text: Language.getString('campaign55'), confirmCall: () => super.__closeHandler() });
  }

  /** Nobody stays in a team that he doesn't see. */
  override dispose(): void {
    // A second call stops here, or it would ask to leave the team again.
    if (this.destory) return;
    teamPopup.isOpen = false;
    // Going into the copy also closes windows, so isInCopy keeps the team together in that case.
    if (funnyTeams.own() && !App.campaign.funnyCopyInfo.isInCopy) funnyTeams.leave();
    super.dispose();
  }
}
