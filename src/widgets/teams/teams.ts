import type { Gate } from '#core/gates/passes';
import type { TextKey } from '#core/text/TextTable';
import type { SeatPlayer } from './PlayerSeat.ts';

/** A team that looks for members. */
export interface OpenTeam {
  teamId: number | string;
  /** The map that it is for. */
  mapId: number;
  /** The captain's name, and the power that counts. */
  name: string;
  cap: number;
  /** Members now. */
  num: number;
}

/** The player's own team. */
export interface OwnTeam {
  mapId: number;
  /** Set when the player leads it. */
  captain?: number | boolean;
  /** It is on its way, or fights. */
  isGone?: boolean;
  playerList?: readonly object[];
}

/** One kind of team: what its screens and its server have to say to each other. */
export interface TeamKind {
  /** Members of a full team. */
  size: () => number;
  /** The maps to found teams for, the easiest first. */
  maps: () => readonly number[];
  /** The player's team, when it is one of these. */
  own: () => OwnTeam | undefined;
  /** Asks the server which teams look for members. */
  ask: () => void;
  open: (mapId: number) => readonly OpenTeam[];
  found: (mapId: number) => void;
  join: (team: OpenTeam) => void;
  leave: () => void;
  /** Declines an invitation. */
  refuse?: (team: OpenTeam) => void;
  /** Those that have invited the player, where members come as they like: who joins one goes to its `page`. */
  invited?: () => readonly OpenTeam[];
  /** What such a page is called, and the way to it. */
  pageKey?: TextKey;
  openPage?: () => unknown;
  /** In their order: why the player can't fight on a map, as captain or as member. */
  gates?: (mapId: number) => readonly (Gate | false)[];
  /** What else a member needs, before a team that is full says so. */
  joinGates?: readonly Gate[];
  /** A tap on a vacant seat. */
  invite?: () => void;
  /** Events after which teams are others. */
  events: readonly string[];
}

declare module '#core/contributions' {
  interface Feature {
    /** The kinds of teams that players found and join. */
    teams?: Record<string, TeamKind>;
  }
}

/** Members as their seats show them. */
export const membersOf = (team: OwnTeam | undefined) => (team?.playerList ?? []) as readonly SeatPlayer[];
