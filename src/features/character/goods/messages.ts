/** A stack as messages carry it. In a change only what has changed. */
export interface Stack {
  id: number;
  tid?: number;
  /** 0 when it is used up. */
  count?: number;
  /** The bag that holds it; a stack that never named one lies in the main bag. */
  btype?: number;
  /** The second at which it expires. */
  endTime?: number;
  [field: `p${number}`]: number | string | undefined;
}

/** The condition of a recharge card. */
export interface CardCondition {
  /** What must be reached: 1 level, 2 realm, 3 VIP, 4 rebirth, 5 realm. */
  p1: number;
  p2: number;
  /** When it can be used: 1 until the second `p4`, 2 on the first `p4` days of the server, 3 as the stack says. */
  p3: number;
  p4: number;
}
