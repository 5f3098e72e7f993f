/** A short comment that passes over a map. */
export interface BarrageRecord {
  /** Its kind in thousands, and what it is within that. */
  type: number;
  /** Victories in a row, of comments that tell of them. */
  cc?: number;
  /** Whoever has typed it; nobody for what the server says. */
  uid?: number | string;
  name?: string;
  /** What was typed, or the id of a notice. */
  text?: string;
  /** What stands in the places of the notice. */
  params?: unknown[];
}
