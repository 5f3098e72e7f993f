/** A question, as the server tells of it. Its words may come by the ids of notices. */
export interface Question {
  /** The server's second. */
  time: number;
  /** From 1 on, of so many. */
  no: number;
  total: number;
  text: string;
  /** What the areas stand for. */
  a1: string;
  a2: string;
  /** The second at which nobody answers any more. */
  end: number;
  /** The right area, once it is shown. */
  right?: number;
  /** Where the player stands. */
  own?: number;
}

/** Somebody has chosen an area. */
export interface Choice {
  id: number | string;
  area: number;
}
