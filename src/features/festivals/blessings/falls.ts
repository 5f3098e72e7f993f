/** The waterfall as its screen shows it: the height of a ledge, and where the foot of a carp on the highest one is. */
export const LEDGE = 58;
export const POND = 52;

/** Somebody whose carp leaps, too. */
export interface FishPlayer {
  uid: number;
  name: string;
  sex: number;
  head: number | string;
  hfrm?: number;
  vip: number;
  /** The ledge that the carp has come to. */
  ledge: number;
}
