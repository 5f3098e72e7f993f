/** Somebody who has a seat on the deck. */
export interface Sailor {
  uid: number;
  name: string;
  sex: number;
  head: number;
  hfrm: number;
  cap: number;
}

/** A ship that was beaten. */
export interface Trophy {
  /** The family that sailed it. */
  name: string;
  score: number;
}

/** Keys from here on are shield seats, those below battle seats. */
export const SHIELD_SEATS = 1000;

/** The family's war ship. */
export class FamilyWarShipInfo {
  /** 0 while there is none. */
  grade = 0;
  /** Experience on the way to the next grade, and what this week has brought. */
  gp = 0;
  week_gp = 0;
  /** The crew by the keys of their seats, and the ids of them all. */
  playList: Record<string, Sailor> = {};
  useList: number[] = [];
  /** Combat power: of the ship, of those on battle seats, and the strength of its shield. */
  cap = 0;
  val = 0;
  hd = 0;
  /** The weekly rewards that the player has claimed, a bit each. */
  status = 0;
  /** Trophy chests that wait for the player, and the ships that they come from. */
  awardCount = 0;
  slist: Trophy[] = [];

  get battleSeats(): number {
    return Object.keys(this.playList).filter((key) => Number(key) < SHIELD_SEATS).length;
  }

  get shieldSeats(): number {
    return Object.keys(this.playList).length - this.battleSeats;
  }

  clearInfo(): void {
    Object.assign(this, new FamilyWarShipInfo());
  }
}
