/*
 * Shows the player's own team as seats, or, while he has none, the open teams for a map, or a
 * notice when there are none. `show` stores the kind and map, and `update` rebuilds everything
 * from what the kind answers at that moment. A tap on a row comes back through the entry's `join`,
 * which checks the gates before it sends.
 */
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { showPart } from '../dialogs/showPart.ts';
import type { OpenTeamEntry } from './OpenTeamItem.ts';
import type { Seat } from './PlayerSeat.ts';
import { membersOf, type OpenTeam, type TeamKind } from './teams.ts';

/**
 * The player's team with its vacant seats, or else the teams that look for members:
 *
 *     <Part is="TeamPanel" id="teamPanel" fill />
 *     this.teamPanel.show(kind, mapId);
 */
export class TeamPanel extends BaseUI {
  declare seatGroup: DisplayObject;
  declare seatList: List;
  declare totalLab: Label;
  declare teamGroup: DisplayObject;
  declare teamList: List;
  declare noTeamListLab: Label;
  private kind: TeamKind | null = null;
  private mapId = 0;

  /** Another map takes the place of the one before. */
  show(kind: TeamKind, mapId: number): void {
    // `update` writes to the labels and lists of the skin, so they have to be there first.
    this.completeSkin();
    // Listening and asking belong to the first call only. TeamPage calls `show` at each
    // `showView`, which itself runs on the kind's events, so asking each time could go round in
    // circles.
    const isNew = !this.kind;
    Object.assign(this, { kind, mapId });
    if (isNew) {
      this.listen(kind.events, this.update);
      kind.ask();
    }
    this.update();
  }

  update(): void {
    const { kind, mapId } = this;
    if (!kind) return;
    const own = kind.own();
    const members = membersOf(own);
    // Strongest first. The copy is needed because `sort` works in place and the array belongs to
    // the kind.
    const teams = own ? [] : [...kind.open(mapId)].sort((a, b) => b.cap - a.cap);
    showPart(this.seatGroup, !!own);
    showPart(this.teamGroup, !own && teams.length > 0);
    showPart(this.noTeamListLab, !own && !teams.length);
    // A size of 3 with 2 members gives 3 seats, the last without a player and so vacant. Should
    // there be 4 members, the maximum gives 4 seats and nobody is cut off.
    const seats = Array.from(
      { length: Math.max(kind.size(), members.length) },
      (_, index): Seat => ({ player: members[index], invite: kind.invite }),
    );
    this.seatList.dataProvider = new ArrayCollection(own ? seats : []);
    // Members without a `cap` count as 0: 500, none and 300 make 800.
    const total = members.reduce((sum, { cap = 0 }) => sum + cap, 0);
    this.totalLab.text = Language.getString('campaign19', NumberUtil.goodsCount(total));
    const entry = (team: OpenTeam): OpenTeamEntry => ({
      team,
      size: kind.size(),
      join: () => this.join(team),
    });
    this.teamList.dataProvider = new ArrayCollection(teams.map(entry));
  }

  private join(team: OpenTeam): void {
    const { kind } = this;
    if (!kind) return;
    const hasRoom = gate(() => team.num < kind.size(), 'campaign25');
    if (passes(...(kind.gates?.(team.mapId) ?? []), ...(kind.joinGates ?? []), hasRoom))
      sendOnce(this, () => kind.join(team), kind.events);
  }
}
