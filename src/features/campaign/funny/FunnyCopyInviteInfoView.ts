/*
 * Builds the rows for invitations to several kinds of team and carries out the player's answer to
 * each. Every kind is reached through a Source, which says where its invitations lie, how to drop
 * one, which event tells of changes and what to open on joining. The view asks sourcesOf for its
 * kind and gives each row closures over its source and team. Both answers end in forget, which
 * changes the table and sends the source's event, and the view listens to that event to redraw
 * itself.
 */
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { areOpen, gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { TeamKind } from '#widgets/teams/teams';
import { CopyTab } from '../hub/copyTab.ts';
import { caveDungeon, spiritDungeon } from '../spirits/dungeons.ts';
import type { OpenTeam, TeamDict } from '../state/records/teams.ts';
import { funnyTeams, teamPopup, tries } from './copy.ts';
import type { Invitation } from './FunnyCopyInviteInfoItem.ts';
import { hardOf } from './rules.ts';

/** The teams that players are invited to. */
export const InviteKind = { GOD_SPIRIT: 0, FUNNY: 1, DARK_CAVE: 2, BOSS: 3 } as const;
export type InviteKind = (typeof InviteKind)[keyof typeof InviteKind];

interface Source {
  teams: TeamKind;
  invited: () => readonly OpenTeam[];
  forget: (team: OpenTeam) => void;
  event: string;
  /** Shows the team that the player joins. */
  open: (team: OpenTeam) => unknown;
  gate?: ReturnType<typeof gate>;
}

/** Invitations to teams of several kinds may lie in the same table. */
const inTable = (teams: TeamKind, table: () => TeamDict): Pick<Source, 'teams' | 'invited' | 'forget'> => ({
  teams,
  // The table is fetched on every call because a new message replaces the whole object, so a kept
  // reference would go stale. The maps filter separates the kinds: GOD_SPIRIT and DARK_CAVE both
  // read teamInviteListDict, and without it each would show the other's teams.
  invited: () => {
    const maps = teams.maps();
    return Object.values(table()).filter(({ mapId }) => maps.includes(mapId));
  },
  forget: ({ teamId }) => delete table()[teamId],
});

const trial = (teams: TeamKind, tab: CopyTab): Source => ({
  ...inTable(teams, () => App.campaign.teamInviteListDict),
  event: GEvent.GOD_SPIRIT_INVITE_LIST,
  open: () => App.ui.getUIById(UIConst.CAMPAIGN) ?? SwitchHelps.openCampaign(tab),
});

/** A boss's team waits for nobody: whoever joins it goes there by himself. */
const boss = (teams: TeamKind): Source => ({
  teams,
  invited: () => teams.invited?.() ?? [],
  forget: ({ teamId }) => delete App.team.invitedDict[Number(teamId)],
  event: GEvent.TEAM_LIST_UPDATE,
  open: () => teams.openPage?.(),
});

/**
 * BOSS has no entry here because its sources are gathered from the contributed teams each time
 * sourcesOf is called.
 */
const sources: Record<Exclude<InviteKind, typeof InviteKind.BOSS>, Source> = {
  [InviteKind.GOD_SPIRIT]: trial(spiritDungeon, CopyTab.GOD_SPIRIT),
  [InviteKind.DARK_CAVE]: trial(caveDungeon, CopyTab.DARK_CAVE),
  [InviteKind.FUNNY]: {
    ...inTable(funnyTeams, () => App.campaign.funnyTeamInviteListDict),
    event: GEvent.FUNNY_COPY_INVITE_LIST,
    // An open team window is left as it is, since FunnyCopyTeamPopui moves to the difficulty of
    // the own team by itself. Otherwise one opens for the difficulty of the invitation's map.
    open: ({ mapId }) =>
      teamPopup.isOpen || App.ui.popupByName(UIConst.FUNNY_COPY, 'FunnyCopyTeamPopui', hardOf(mapId)),
    gate: gate(() => tries.left() > 0, 'campaign62'),
  },
};

const sourcesOf = (kind: InviteKind): readonly Source[] =>
  kind === InviteKind.BOSS
    ? Object.values(contributedTable('teams'))
        .filter(({ invited }) => invited)
        .map(boss)
    : [sources[kind]];

/**
 * A source's own gate takes the place of the joinGates of its teams, while the gates of the map
 * are added in both cases.
 */
const gatesOf = ({ teams, gate: own }: Source, { mapId }: OpenTeam) => [
  ...(own ? [own] : (teams.joinGates ?? [])),
  ...(teams.gates?.(mapId) ?? []),
];

const mayFollow = (source: Source, team: OpenTeam): boolean =>
  !source.teams.own() && areOpen(...gatesOf(source, team));

/** Whether the player can follow somebody who has invited him. */
export const isInvited = (kind: InviteKind): boolean =>
  sourcesOf(kind).some((source) => source.invited().some((team) => mayFollow(source, team)));

/** The invitations to teams of one kind, which is the last value that it opens with. */
export class FunnyCopyInviteInfoView extends PopUI {
  declare teamList: List;
  private kind: InviteKind = InviteKind.FUNNY;

  /**
   * With several values only the last counts, and with none the kind is FUNNY. The ?? matters
   * because GOD_SPIRIT is 0 and has to survive.
   */
  protected override draw(...values: number[]): void {
    this.kind = (values.at(-1) ?? InviteKind.FUNNY) as InviteKind;
    this.update();
  }

  override initEvent(): void {
    // The events of all kinds are taken, so the listeners stay right whatever kind draw sets. The
    // Set is needed because both trials share one event and all bosses another.
    const events = Object.values(InviteKind).flatMap((kind) => sourcesOf(kind).map(({ event }) => event));
    this.listen([...new Set(events)], this.update);
  }

  private update(): void {
    const rows = sourcesOf(this.kind).flatMap((source) =>
      source.invited().map(
        (team): Invitation => ({
          team,
          place: source.teams.pageKey,
          size: source.teams.size(),
          isOpen: mayFollow(source, team),
          accept: () => this.accept(source, team),
          refuse: () => this.refuse(source, team),
        }),
      ),
    );
    this.teamList.dataProvider = new ArrayCollection(rows);
  }

  /**
   * The page opens before the gates are checked, so a refusal leaves it open and keeps both the
   * invitation and this window.
   */
  private async accept(source: Source, team: OpenTeam): Promise<void> {
    await source.open(team);
    if (!passes(...gatesOf(source, team))) return;
    source.teams.join(team);
    forget(source, team);
    this.dispose();
  }

  private refuse(source: Source, team: OpenTeam): void {
    source.teams.refuse?.(team);
    forget(source, team);
    // The length is that of the redrawn list, because forget has just sent the event that update
    // listens to. The window closes with the last invitation.
    if (!this.teamList.dataProvider?.length) this.dispose();
  }
}

/**
 * The entry goes first and the event follows, so that listeners read a table without it.
 */
function forget(source: Source, team: OpenTeam): void {
  source.forget(team);
  DispatcherManager.dispatch(source.event);
}
