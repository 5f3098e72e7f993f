import { campaignGates } from '#core/gates/campaignGates';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { waivers } from '#core/gates/waivers';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { Bosses } from './Bosses.ts';
import type { CampVO } from './CampVO.ts';
import { FunnyCopyChallengeInfo, FunnyCopyInfo, FunnyCopyRollInfo } from './records/copies.ts';
import {
  DarkCaveChallengeInfo,
  GodSpiritChallengeInfo,
  GodSpiritRollInfo,
  type OpenTeam,
  PrimordialSpiritInfo,
  type TeamDict,
} from './records/teams.ts';

/** The tabs of the copies. */
const GOD_SPIRIT_TAB = 6;
const DARK_CAVE_TAB = 7;
const GOD_SPIRIT_SWITCH = 1081;
const DARK_CAVE_SWITCH = 1170;

/** The kinds of teams that share one record. */
export const TeamKind = { GOD_SPIRIT: 1, DARK_CAVE: 2 } as const;
export type TeamKind = (typeof TeamKind)[keyof typeof TeamKind];

const isOpen = (tab: number) => campaignGates(tab).every(({ test }) => test());
const indexOf = (list: readonly CampVO[], mapId: number) =>
  list.findIndex(({ templateInfo }) => templateInfo?.mapid === mapId);

/** The copies that are fought in teams: the teams, invitations and challenges left. */
export class TeamCopies extends Bosses {
  // The god spirit and the dark cave
  readonly psInfo = new PrimordialSpiritInfo();
  readonly challengeInfo = new GodSpiritChallengeInfo();
  readonly darkCaveChallengeInfo = new DarkCaveChallengeInfo();
  readonly rollInfo = new GodSpiritRollInfo();
  /** Teams that look for members, and those that have invited the player. */
  readonly teamListDict: TeamDict = {};
  readonly teamInviteListDict: TeamDict = {};

  // The team copy of an activity; its screens exchange the tables
  readonly funnyCopyInfo = new FunnyCopyInfo();
  readonly funnyCopeChallengeInfo = new FunnyCopyChallengeInfo();
  readonly funnyCopyRollInfo = new FunnyCopyRollInfo();
  funnyTeamListDict: TeamDict = {};
  funnyTeamInviteListDict: TeamDict = {};

  get godSpiritIsOpen(): boolean {
    return isOpen(GOD_SPIRIT_TAB) && !this.godSpiritClosedTip;
  }

  get darkCaveIsOpen(): boolean {
    return isOpen(DARK_CAVE_TAB) && isopen(DARK_CAVE_SWITCH);
  }

  /** Why the god spirit is closed to the player; nothing when it is open. */
  get godSpiritClosedTip(): string | undefined {
    const { YUANSHEN_MAP_VIP, PS_OPEN_DAY, PS_OPEN_CH } = StaticData;
    if (!isopen(GOD_SPIRIT_SWITCH)) return Language.getString('4');
    if (standing.vip() >= YUANSHEN_MAP_VIP) return undefined;
    if (DateUtil.getDayNumber2() < PS_OPEN_DAY) return Language.getString('public082', PS_OPEN_DAY);
    const isFar = standing.chapter() >= PS_OPEN_CH || waivers.checkDragonEnter();
    return isFar ? undefined : Language.getString('public044', PS_OPEN_CH);
  }

  /** The rebirth grade from which the god spirit can be fought: that of its first boss. */
  get openCondition(): number {
    return this.psBossList[0]?.templateInfo?.conval ?? 0;
  }

  get isHasInvite(): boolean {
    return this.isInvitedTo(this.psBossList);
  }

  get darkCaveIsHasInvite(): boolean {
    return this.isInvitedTo(this.umbraBossList);
  }

  get funnyCopyIsHasInvite(): boolean {
    return Object.keys(this.funnyTeamInviteListDict).length > 0;
  }

  /** Takes the teams that look for members, by their ids; null for one that is full or gone. */
  addListInfo(teams: Record<string, OpenTeam | null>): void {
    for (const [id, team] of Object.entries(teams)) {
      if (team) this.teamListDict[id] = team;
      else delete this.teamListDict[id];
    }
  }

  getTeamListByMapid(mapId: number): OpenTeam[] {
    return Object.values(this.teamListDict).filter((team) => team.mapId === mapId);
  }

  funnyCopyGetTeamListByMapid(mapId: number): OpenTeam[] {
    return Object.values(this.funnyTeamListDict).filter((team) => team.mapId === mapId);
  }

  /** Whether the player's team is one of this kind. */
  myTeamGay(kind: TeamKind): boolean {
    const mapId = this.psInfo.myTeamInfo?.mapId ?? 0;
    return indexOf(kind === TeamKind.DARK_CAVE ? this.umbraBossList : this.psBossList, mapId) >= 0;
  }

  /** The members of the player's team, when it is one of this kind. */
  getMyTeamInfo(kind: TeamKind): object[] {
    return (this.myTeamGay(kind) && this.psInfo.myTeamInfo?.playerList) || [];
  }

  getCurrGodSpiritIndexByMapId(mapId: number): number {
    return indexOf(this.psBossList, mapId);
  }

  getCurrDarkCaveIndexByMapId(mapId: number): number {
    return indexOf(this.umbraBossList, mapId);
  }

  funnyCopyGetCurrIndexByMapId(mapId: number): number {
    return indexOf(this.funnyCopyBossList, mapId);
  }

  /** The place of the dark cave for which the player has a team; nothing without one. */
  get currDarkCaveIndex(): number | undefined {
    const index = this.getCurrDarkCaveIndexByMapId(this.psInfo.myTeamInfo?.mapId ?? 0);
    return index < 0 ? undefined : index;
  }

  private isInvitedTo(bosses: readonly CampVO[]): boolean {
    return Object.values(this.teamInviteListDict).some(({ mapId }) => indexOf(bosses, mapId) >= 0);
  }
}
