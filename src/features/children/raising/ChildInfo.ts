export type Grades = Record<number, number | undefined>;

/** A skill record: `actg_` and a skill for its grade, `scap_` and a skill for its power, `cap` for all of them. */
export type Lessons = Record<string, number>;

/** A child that is activated, as everybody may see it. */
export interface ChildRecord {
  /** The goods of its card. */
  tid: number;
  /** The name that the player gave it. */
  name?: string;
  cap?: number;
  /** 1 for the one that stands by in fights. */
  position?: number;
}

/** What the player's children have learnt, by the kind of child. Client and server keep the same record. */
export class ChildInfo {
  /** Looks: 0 for a child that isn't activated. */
  skinUpGradeInfo: Grades = {};
  /** Ages, in months. */
  upGradeInfo: Grades = {};
  /** Skills, as `cs_` and the kind. */
  skillUpGradeInfo: Record<string, Lessons | undefined> = {};
  /** By growth line, which has the number of its child. */
  childGrowInfo: Grades = {};
  childList: ChildRecord[] = [];
  /** The kinds that may train alone. */
  childAloneList: unknown[] = [];
  /** All births, and those of today that were paid for. */
  totalTimes = 0;
  vipBornTimes = 0;
  /** Births can be paid for: the first child is there. */
  isOpenFirst = false;
  /** The card that the last birth has brought. */
  born = 0;
  /** What spare cards have added to the share, in percent. */
  fed = 0;
  /** The strength that the children lend to the couple's skill. */
  shareCap = 0;
}
