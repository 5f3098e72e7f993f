import { App } from '#core/App';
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
export const InviteKind = { GOD_SPIRIT: 0, FUNNY: 1, DARK_CAVE: 2 } as const;
export type InviteKind = (typeof InviteKind)[keyof typeof InviteKind];

interface Source {
  teams: TeamKind;
  invites: () => TeamDict;
  event: string;
  /** Shows the team that the player joins. */
  open: (team: OpenTeam) => unknown;
  gate?: ReturnType<typeof gate>;
}

const trial = (teams: TeamKind, tab: CopyTab): Source => ({
  teams,
  invites: () => App.campaign.teamInviteListDict,
  event: GEvent.GOD_SPIRIT_INVITE_LIST,
  open: () => App.ui.getUIById(UIConst.CAMPAIGN) ?? SwitchHelps.openCampaign(tab),
});

const sources: Record<InviteKind, Source> = {
  [InviteKind.GOD_SPIRIT]: trial(spiritDungeon, CopyTab.GOD_SPIRIT),
  [InviteKind.DARK_CAVE]: trial(caveDungeon, CopyTab.DARK_CAVE),
  [InviteKind.FUNNY]: {
    teams: funnyTeams,
    invites: () => App.campaign.funnyTeamInviteListDict,
    event: GEvent.FUNNY_COPY_INVITE_LIST,
    open: ({ mapId }) =>
      teamPopup.isOpen || App.ui.popupByName(UIConst.FUNNY_COPY, 'FunnyCopyTeamPopui', hardOf(mapId)),
    gate: gate(() => tries.left() > 0, 'campaign62'),
  },
};

const invitationsOf = ({ teams, invites }: Source): OpenTeam[] => {
  const maps = teams.maps();
  return Object.values(invites()).filter(({ mapId }) => maps.includes(mapId));
};

const gatesOf = ({ teams, gate: own }: Source, { mapId }: OpenTeam) => [
  ...(own ? [own] : (teams.joinGates ?? [])),
  ...(teams.gates?.(mapId) ?? []),
];

const mayFollow = (source: Source, team: OpenTeam): boolean =>
  !source.teams.own() && areOpen(...gatesOf(source, team));

/** Whether the player can follow somebody who has invited him. */
export const isInvited = (kind: InviteKind): boolean =>
  invitationsOf(sources[kind]).some((team) => mayFollow(sources[kind], team));

/** The invitations to teams of one kind, which is the last value that it opens with. */
export class FunnyCopyInviteInfoView extends PopUI {
  declare teamList: List;
  private kind: InviteKind = InviteKind.FUNNY;

  protected override draw(...values: number[]): void {
    this.kind = (values.at(-1) ?? InviteKind.FUNNY) as InviteKind;
    this.update();
  }

  override initEvent(): void {
    this.listen([...new Set(Object.values(sources).map(({ event }) => event))], this.update);
  }

  private update(): void {
    const source = sources[this.kind];
    const rows = invitationsOf(source).map(
      (team): Invitation => ({
        team,
        size: source.teams.size(),
        isOpen: mayFollow(source, team),
        accept: () => this.accept(team),
        refuse: () => this.refuse(team),
      }),
    );
    this.teamList.dataProvider = new ArrayCollection(rows);
  }

  private async accept(team: OpenTeam): Promise<void> {
    const source = sources[this.kind];
    await source.open(team);
    if (!passes(...gatesOf(source, team))) return;
    source.teams.join(team);
    this.forget(team);
    this.dispose();
  }

  private refuse(team: OpenTeam): void {
    sources[this.kind].teams.refuse?.(team);
    this.forget(team);
    if (!this.teamList.dataProvider?.length) this.dispose();
  }

  private forget({ teamId }: OpenTeam): void {
    const { invites, event } = sources[this.kind];
    delete invites()[teamId];
    DispatcherManager.dispatch(event);
  }
}
