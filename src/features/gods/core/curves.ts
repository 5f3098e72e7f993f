/** How gods, their artifacts and the player's forms grow. Screens, red dots and the server read the same curves. */

/** An attribute of a god at a grade of the culture. */
export const godWillAttr = (value: number, grade: number): number => value * grade;

/** What a phase of the master adds to the steps, as a fraction. */
export const godWillAttrAdd = (phase: number): number => (2 * phase) / 100;

/** An attribute at a step of a god, or of an artifact. */
export const godWillStepAttr = (value: number, step: number, phase = 0): number =>
  value * step * (1 + godWillAttrAdd(phase));

/** What a piece of equipment gives the god, and by him the player. */
export const godWillEquipAttr = (value: number, level: number): number => value * level;
export const godWillEquipAiAttr = godWillEquipAttr;

/** The part of an artifact's power that comes from its stars. */
export const getGodArtiquipAttr = (share: number, grade: number, base: number): number =>
  share * grade * base;

/** All experience that leads up to a grade of the culture. */
export const godwillCost = (grade: number): number => 5 * grade * (grade + 9);

/** The values of a god's battle skill, in tenths. */
export const godWillBattleAttr1 = (base: number, level: number): number => base + 5 * Math.max(level - 1, 0);
export const godWillBattleAttr2 = godWillBattleAttr1;

/** A star of an artifact. */
export const STAR_EXPERIENCE = 100;

/** All experience that leads up to a level of the training. */
export const trainingCost = (level: number): number => 5 * level * (level + 19);

/** What awakening, training and the learnt skills of forms give. */
export const getGodAttr = (value: number, level: number): number => value * level;
export const getTraAttrRate = getGodAttr;
export const monsterStarAttr = getGodAttr;

/** What the armour of harmony adds to a form, by the level of its suit and two numbers in thousandths. */
export const flashUpgradeAttr = (value: number, level: number, first: number, more: number): number =>
  (value * (first + more * (level - 1))) / 1000;
