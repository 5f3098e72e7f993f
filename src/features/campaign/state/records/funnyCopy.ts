import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';
import type { MyTeam, OpenTeam } from './teams.ts';

/** How a difficulty is cleared. Each has its own times and rewards. */
export const Play = { SOLO: 1, TEAM: 2 } as const;
export type Play = (typeof Play)[keyof typeof Play];

/** A prize for speed: the difficulty, the gear from 1 on (0 is the unearned look), and the limit in seconds. */
export interface SpeedTrophy {
  hard: number;
  gear: number;
  time: number;
  hadGet: boolean;
}

/** Any time will do. */
const ANY = -1;

/** The limits of a difficulty in seconds, one for each gear. */
export const gearTimes = (play: Play, hard: number): number[] =>
  parseNotation(TemplateManager.getConfigValue(`${ConfigConst.ADJ_RANK_CONFIG}_${play}_${hard}`), 'numbers');

/** Whether somebody was faster than a limit. Without a time he wasn't there yet. */
export const isFaster = (time: number, limit = 0): boolean => time > 0 && (limit === ANY || time < limit);

/** The team copy that is there while its activity runs. */
export class FunnyCopyInfo {
  myTeamInfo?: MyTeam;
  teamList?: OpenTeam[];
  teamMax = 0;
  challengeMax = 0;
  price = 0;
  maxReliveTime = 0;
  isInCopy = false;
  /** The difficulty of the run. */
  chapter = 0;
  /** When the player last invited somebody, by player: the server second. */
  readonly inviteCdDict: Record<string, number> = {};
  /** What the player has for the lottery. */
  funnyCopyCost = 0;
  /** Who can be invited. */
  guests: SeatPlayer[] = [];
  /** The best times in seconds, by difficulty. */
  solo: Record<number, number | undefined> = {};
  team: Record<number, number | undefined> = {};

  /** The power of the whole team. */
  get teamTotalFight(): number {
    const members = (this.myTeamInfo?.playerList ?? []) as SeatPlayer[];
    return members.reduce((sum, { cap = 0 }) => sum + cap, 0);
  }

  myPersonInfo(hard: number): number | undefined {
    return this.solo[hard];
  }

  myPersonInfoClear(hard: number): number {
    return this.solo[hard] ?? 0;
  }

  myTeamInfoClear(hard: number): number {
    return this.team[hard] ?? 0;
  }

  /** The best trophy of each difficulty that was cleared, for its times from the first one on. */
  getTrophyByTimes(times: readonly (number | undefined)[]): SpeedTrophy[] {
    return times.flatMap((time = 0, index) => {
      const limits = gearTimes(Play.SOLO, index + 1);
      const gear = limits.findLastIndex((limit) => isFaster(time, limit)) + 1;
      return gear ? { hard: index + 1, gear, time: limits[gear - 1], hadGet: true } : [];
    });
  }

  /** The hardest first. */
  readonly trophySort = (a: SpeedTrophy, b: SpeedTrophy): number => b.hard - a.hard || b.gear - a.gear;
}

export class FunnyCopyChallengeInfo {
  /** Challenges left, and bought. */
  cc = 0;
  bc = 0;
  /** The highest difficulty that is open, counted from 0. */
  mpd = 0;
  /** Revivals used in this run. */
  urc = 0;
}

/** What the player's last card held. */
export class FunnyCopyRollInfo {
  award?: Record<string, number>;
}
