// What client and server tell each other about the dragon mines, their artifacts and the summon.
import type { RankVO } from '#core/ranks/records';

/** What a player does about a mine, by `sendKuangOperator`. */
export const MineOp = { ATTACK: 1, GIVE_UP: 4, FIND: 5, SEIZE: 9 } as const;
/** What he wants to know. */
export const AskOp = { OWN: 2, LOGS: 3, LEFT: 4 } as const;
export const FamilyOp = { FLOORS: 1, CALL: 2 } as const;
/** The requests of the screens around the mines. */
export const CareOp = { FLOORS: 1, PROTECT: 2, BUY: 3, FOUGHT: 4 } as const;
export const ArtifactOp = {
  ACTIVATE: 1,
  RAISE: 2,
  RAISE_ALL: 3,
  ADVANCE: 4,
  SUMMON: 5,
  ITEM: 6,
  SUMMON_JADE: 7,
} as const;

/** How a player comes for a mine who holds another one: to change places, or for the spoils only. */
export const Attack = { MOVE: 1, RAID: 2 } as const;

/** How an attack has ended. */
export const Outcome = { TAKEN: 1, RAIDED: 2, LATE: 3, LOST: 5 } as const;

/** A mine is free, held, or closed. */
export const MineState = { FREE: 0, HELD: 1, CLOSED: 2 } as const;

/** The family on a floor. */
export interface FloorFamily {
  fcount: number;
  /** What it adds to the income, in tenths of a percent. */
  fprofit: number;
}

/** A mine, with its holder. */
export class DragonKVo implements Partial<FloorFamily> {
  floor = 0;
  index = 0;
  userid = 0;
  name = '';
  sex = 0;
  head = 0;
  hfrm = 0;
  cap = 0;
  fid = '';
  fname = '';
  /** How it is protected; 0 not at all. */
  ptype = 0;
  /** What is left of its strength, out of 100. */
  hp = 0;
  /** The second at which it was seized. */
  owntime = 0;
  state = 0;
  fcount = 0;
  fprofit = 0;
}

/** The mine that the player holds, if any. */
export class DragonMineVo extends DragonKVo {
  /** Today's score. */
  dayscore = 0;
  /** What the mines have brought today, by goods. */
  income: Record<number, number> = {};
}

export interface FamilyFloor extends FloorFamily {
  floor: number;
}

/** The floors on which the player's family holds mines. */
export class DragonFamillyInfo {
  points: readonly FamilyFloor[] = [];
}

/** How the last attack has ended. */
export class DragonResultVo {
  type = 0;
}

/** What has happened to a mine. */
export const MineLog = { SEIZED: 1, LOST: 2, DEFENDED: 3, ENDED: 4, RAIDED: 5, RAID_ON: 6 } as const;

export interface MineLogEntry {
  /** One of `MineLog`. */
  type: number;
  time: number;
  floor: number;
  index: number;
  /** Whom it happened to, in the log of the family. */
  name?: string;
  /** Against whom. */
  foe?: string;
}

/** All that the server says of the mines. It sends what has changed. */
export interface MineNews {
  floors?: Record<number, FloorFamily>;
  /** By floor and index, those that are held or closed. */
  mines?: Record<number, Record<number, Partial<DragonKVo>>>;
  own?: Partial<DragonMineVo>;
  buyc?: number;
  remain?: number;
  status?: readonly number[];
  points?: readonly FamilyFloor[];
  famLog?: readonly MineLogEntry[];
  ownLog?: readonly MineLogEntry[];
}

/** The answer to an attack or a search. */
export interface AttackNews {
  type?: number;
  /** Whom the player has to beat first. */
  copy?: Record<string, unknown>;
  /** A mine within reach. */
  found?: { floor: number; index: number };
}

/** An artifact of the dragons as client and server keep it. */
export interface ArtifactState {
  /** 1 once it is activated. */
  advan: number;
  grade: number;
  /** All points that it has gathered. */
  gp: number;
  skillLv: number;
}

export interface ArtifactNews {
  artifacts?: Record<number, ArtifactState | undefined>;
  items?: Record<number, number | undefined>;
  won?: readonly { tid: number; count: number }[];
}

/** Raised with the mine that a search has found. */
export const MINE_FOUND = 'DRAGON_MINE_FOUND';
/** Raised with the goods that a summon has brought. */
export const SUMMONED = 'DRAGON_SUMMONED';

/** A place in the ranking of the miners, with what the first one is known for. */
export type Miner = RankVO & { cap?: number; fname?: string };
