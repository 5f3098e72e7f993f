/** A fairy item as the server tells of it: one that lies in a battle seat, or one that a merge has made. */
export class FairyBattleVo {
  /** The stack's own id; 0 where the seat is vacant. */
  id = 0;
  /** Its goods. */
  fid = 0;
  /** Its random attributes, in their order. */
  aid?: number[];
  /** Its fighting power. */
  cap = 0;
}
