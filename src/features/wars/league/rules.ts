import { StaticData } from '#core/tables/StaticData';

/** The chapter that opens the league. */
export const LEAGUE_CHAPTER = 30;

/** Who sits in the league, by the server's numbers. */
export const Seat = { MASTER: 1, MATE: 2, LEFT: 3, RIGHT: 4, FLAG: 5 } as const;

/** The ways into the tower frame: its one page is the last of those that the number could name. */
export const TOWER_TAB = 3;

/** The tower, and how often somebody may challenge its boss. */
export const tower = {
  storeys: 30,
  tries: 5,
  purchases: 5,
  price: 40,
  /** Seconds until a challenge is back. */
  period: 7200,
} as const;

/** Rewards of storeys and treasures, and of the places of players and leagues. */
export const Preview = { STOREY: 88, PLAYERS: 92, LEAGUES: 93, TREASURE: 205 } as const;
export const PLACES = 20;

/** The names of the bosses take turns. */
export const BOSSES = 3;

/** The type of the boss's map, and the map itself. */
export const WUSHEN_MAP = 923;
export const WUSHEN_MAP_ID = 923_001;

/** So many blows of the tower's boss fell anybody. */
export const BLOWS = 16;

/** A seal of a great weapon, for the master alone. */
export const LEAGUE_WEAPON = 397_900_004;

/** Peaches can be picked from then on, in seconds after midnight. Watering ends. */
export const RIPE = 18 * 3600;
export const PEACHES = 5;

/** What the score of the league is counted in. */
export const SCORE = 301_901_619;

export const challengePrice = { tid: StaticData.TID_JADE_ID, count: tower.price };

/** What the request for the pool asks for. */
export const PoolOp = { WATER: 1, PICK: 2 } as const;
