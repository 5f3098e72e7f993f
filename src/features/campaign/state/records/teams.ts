import type { SeatPlayer } from '#widgets/teams/PlayerSeat';

/** What players ask of the teams for the god spirit and the dark cave. */
export const TeamOp = {
  FOUND: 1,
  JOIN: 2,
  LEAVE: 3,
  INVITE: 4,
  /** Sets off with all members. */
  START: 5,
  /** Beats a boss once more without a fight. */
  SWEEP: 6,
  /** One more challenge of the god spirit. */
  BUY: 7,
  /** Which teams look for members, and who for a team. */
  LIST: 8,
  /** An invitation. */
  REFUSE: 9,
  /** A full team at once. */
  QUICK: 14,
} as const;
export type TeamOp = (typeof TeamOp)[keyof typeof TeamOp];

/** A team that looks for members, or one that the player is invited to. */
export interface OpenTeam {
  teamId: number | string;
  /** The boss map that it is for. */
  mapId: number;
  /** The captain's name and power. */
  name: string;
  cap: number;
  /** Members now. */
  num: number;
}

/** The player's own team. */
export interface MyTeam<Member = object> {
  /** "1" for a team that the server has made up for a quick start. */
  teamId: number | string;
  mapId: number;
  /** Set when the player leads it. */
  captain?: number | boolean;
  /** It is on its way, or fights. */
  isGone?: boolean;
  playerList?: Member[];
}

/** Teams by their ids. */
export type TeamDict = Record<string, OpenTeam>;

/** The team for the copies of the god spirit and of the dark cave, of which a player has one at most. */
export class PrimordialSpiritInfo {
  myTeamInfo?: MyTeam;
  /** A quick start was asked for, or has made the team. */
  isQuick = false;
  /** Players who can be invited. */
  guests: SeatPlayer[] = [];

  // The rules of the god spirit, and those of the dark cave
  teamMax = 0;
  challengeMax = 0;
  helpMax = 0;
  buyMax = 0;
  price = 0;
  maxReliveTime = 0;
  darkCaveTeamMax = 0;
  darkCaveChallengeMax = 0;
  darkCaveBuyMax = 0;
  darkCavePrice = 0;
  darkCaveMaxReliveTime = 0;
}

/** What is left of the challenges of a team copy. */
export class GodSpiritChallengeInfo {
  /** Those with the great reward. */
  bigAwardCount = 0;
  /** Those that only help others. */
  helpCount = 0;
  /** Those that can still be bought. */
  buyCount = 0;
  /** The bosses up to this place in their list are open. */
  maxPassDiff = 0;
  reviveCount = 0;
}

export class DarkCaveChallengeInfo extends GodSpiritChallengeInfo {}

export interface RollMember {
  userId: number | string;
  sex: number;
  nickname: string;
  head: number | string;
  hf: number;
}

/** Those who turn a card at the end of the dark cave. */
export class GodSpiritRollInfo {
  rollInfos: RollMember[] = [];
}
