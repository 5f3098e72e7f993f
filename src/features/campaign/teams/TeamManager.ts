import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';
import { MyTeamInfo } from './MyTeamInfo.ts';

/** The bosses that these teams are for. */
export const TeamType = { PALACE: 101, SEASON: 102 } as const;

/** A team that looks for members, or one that the player is invited to. */
export interface TeamEntry {
  tid: number;
  /** The kind of team, where the server says it. */
  type?: number;
  name: string;
  /** Members now, and the power of all. */
  ct?: number;
  tcap?: number;
  sex?: number;
  /** The server second until which an invitation holds. */
  time?: number;
  /** Set once an invitation holds no longer: the team is gone, full or on its way. */
  over?: 1;
}

/** Somebody without a team. */
export type FreePlayer = SeatPlayer & { relife?: number; headGrade?: number };

/** Others on the map, by their ids. */
type Roles = Readonly<Record<string, { data?: { familyid?: number | string } | null } | undefined>>;

const SIZES: Record<number, number> = { [TeamType.PALACE]: 3, [TeamType.SEASON]: 3 };

const family = neighbour('family', { info: { familyId: undefined as number | string | undefined } });

/** The teams for the bosses of the palace and of the season. */
export class TeamManager {
  /** What each other member adds to the player's damage, in percent, and what each one of the family adds to that. */
  addHurt = 10;
  addFamHurt = 5;
  /** Players on the boss's map. */
  count = 0;
  invitedDict: Record<number, TeamEntry> = {};
  noTeamPlayers: FreePlayer[] | undefined;
  teamList: TeamEntry[] | undefined;
  private readonly _myTeam = new MyTeamInfo();
  private _roleDict: Roles | undefined;

  static get instance(): TeamManager {
    return instanceOf(TeamManager);
  }

  get myTeam(): MyTeamInfo {
    return this._myTeam;
  }

  /** The others on the present map; nothing once it ends. */
  setRoleDict(roles?: Roles): void {
    this._roleDict = roles;
  }

  /** Whether members of the family count on this map. */
  get isFamilyMap(): boolean {
    return !!this._roleDict;
  }

  getMaxPlayerByType(type: number): number {
    return SIZES[type] ?? 0;
  }

  /** Members of the player's family who fight along, without the player. */
  getFamMemberCount(roles = this._roleDict): number {
    const { familyId } = family.info;
    if (!roles || !familyId) return 0;
    return this._myTeam.ps.filter(
      ({ uid }) =>
        String(uid) !== String(App.playerVo.uid) && String(roles[uid]?.data?.familyid) === String(familyId),
    ).length;
  }

  /** The invitations that still hold; the others are forgotten. */
  get invitedList(): TeamEntry[] {
    const now = App.clock.serverSecond;
    for (const [id, { time = 0 }] of Object.entries(this.invitedDict))
      if (time < now) delete this.invitedDict[Number(id)];
    return Object.values(this.invitedDict);
  }

  /** Those for one kind of team. */
  invitedTo(kind: number): TeamEntry[] {
    return this.invitedList.filter(({ type = kind }) => type === kind);
  }
}
