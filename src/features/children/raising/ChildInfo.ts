type Grades = Record<number, number | undefined>;

/** What the player's children have learnt, by the kind of child. Client and server keep the same record. */
export class ChildInfo {
  /** Looks: 0 for a child that isn't activated. */
  skinUpGradeInfo: Grades = {};
  /** Ages. */
  upGradeInfo: Grades = {};
  /** Skills, as `cs_` and the kind: `actg_` and a skill for its grade, `scap_` and a skill for its power, `cap` for all. */
  skillUpGradeInfo: Record<string, Record<string, number> | undefined> = {};
  /** By growth line. */
  childGrowInfo: Grades = {};
  /** The cards that were born, each a child. */
  childList: { tid: number; name?: string; cap?: number; position?: number }[] = [];
  childAloneList: unknown[] = [];
  /** All births, and those that were paid for. */
  totalTimes = 0;
  vipBornTimes = 0;
  isOpenFirst = false;
  /** The strength that the children lend to the couple's skill. */
  shareCap = 0;
}
