import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** The wheel has eleven slots for normal runes; the four after them are for gold ones. */
export const NORMAL_SLOTS = 11;
export const GOLD_SLOTS = [12, 13, 14, 15];

/** The chapters that open the slots of the wheel, one after the other. */
const CHAPTERS = [2, 4, 7, 11, 16, 24, 36, 52, 75, 105, 145];

export const isGoldSlot = (slot: number): boolean => slot > NORMAL_SLOTS;

/** The chapter that opens a slot of the wheel. */
export const slotChapter = (slot: number): number => CHAPTERS[slot - 1] ?? Number.POSITIVE_INFINITY;

/** How many slots of the wheel are open in a chapter. */
export const openedBy = (chapter: number): number => CHAPTERS.filter((from) => from <= chapter).length;

/** The grades that all inlaid runes together need for each gold slot. */
export const goldSlotGrades = (): number[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.HIGHT_RUNE_OPEN_GRADES), 'numbers');
