type Grades = Record<string, number>;

/** What a place of an immortal part is enchanted with. */
export interface Enchantment {
  /** Its quality, counted from 0. */
  qt: number;
  /** The attribute, and its value; rates count in tenths of a percent. */
  et: string;
  ev: number;
}

/** What the server tells of the suits, by the names of its message. Parts are numbered from 1 to 10. */
export class SuperSuitRecord {
  // The devil suit: grades of its parts, their evolution, and the skills that this has unlocked (part x 1000 + skill)
  devilGradeInfo: Grades = {};
  devilEvoGradeInfo: Grades = {};
  devilEvoSKillStatus: Grades = {};
  devilSuitMasterGrade = 0;

  // The immortal suit: merging and steps with their masters, both under 1, and enchantments by part and place
  immorGradeinfo: Grades = {};
  immorMaster: Grades = {};
  immorStepGradeInfo: Grades = {};
  immorStepMasterGrade: Grades = {};
  immorEnchantInfo: Record<string, Record<string, Enchantment> | undefined> = {};

  // The fighting power that each way adds
  devilGradeSuitCap = 0;
  devilEvoCap = 0;
  mergeCap = 0;
  evoluCap = 0;
  enchantCap = 0;

  /** The rolls of the last enchanting, in their order, and whether the last one is what the player wanted. */
  enchantList: number[] = [];
  enchantSussce = false;
}
