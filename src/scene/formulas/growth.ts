import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { turnOf } from '#core/gates/standing';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';

const SPIRIT = 157;

/** A configuration entry as numbers. Those that are missing hold none. */
const rows = (name: string) => parseNotation(TemplateManager.getConfigValue(name), 'rows');

/** How many friends the player may have, or somebody of another rebirth grade: more with every rebirth. */
export function getFriendLimitNum(rebirth = App.player.revolveLifeInfo.grade): number {
  const [[base, step] = [20, 5]] = rows(ConfigConst.FRIEND_SYS_LIMIT);
  return base + turnOf(rebirth) * step;
}

// Attributes at a level

/** @protocol */
export function getImmAttr(level: number, value: number, line: number): number {
  return line === SPIRIT
    ? growthCurve('attribute', level, value)
    : growthCurve('companion', level, value, line);
}

/** @protocol */
export function getChildSkillAttr(level: number, value: number, quality: number): number {
  return growthCurve('childSkill', level, value, quality);
}

/** Of a couple's token by its stars, and of all tokens together by their level. */
export const calHeadAttr = (value: number, stars: number) => growthCurve('attribute', stars, value);
export const getCpTokenAttr = (value: number, level: number) => growthCurve('attribute', level, value);
/** Of one of the five elements by its grade. */
export const darkFiveUpgradeAttr = (value: number, grade: number) => growthCurve('attribute', grade, value);

/** @protocol */
export function getTalismanAuxAttr(level: number, value: number, kind: number, sub = 0): number {
  return growthCurve('talismanCard', level, value, kind, sub);
}

/** All experience with which a level of the spirit begins. @protocol */
export const getSpiritGradeExp = (level: number) => growthCurve('spiritExperience', level);

/** All experience with which a grade of the combat talisman begins. @protocol */
export const combatUpgradeGradeExp = (grade: number) => growthCurve('talismanExperience', grade);

// Prices

/** The goods that lead a couple to a grade of its double repair. */
export const calculationFormula = (grade: number) => growthCurve('cost', grade);
/** The books that raise a child's skill from a grade. */
export const getChildUpSkillNeedCost = (grade: number) => growthCurve('cost', grade);
/** The spirit stones that raise a skill of the family from a level. */
export const getFamilySkillCost = (level: number) => growthCurve('cost', level, 20);

// Fighting power

export { getCap, getGragonArtifactFighting, getGragonArtifactFighting2 } from '#core/data/fightingPower';

// The player's way

/** All experience with which a level begins, and with which it ends. */
export const getCurrentUpgradeExp = (level: number) => growthCurve('experience', level - 1);
export const getNextUpgradeExp = (level: number) => growthCurve('experience', level);
/** Beyond the normal levels: by how many the player is past them. */
export const getNextUpgradeExp2 = getNextUpgradeExp;

/** What a chapter yields: its tasks, its groups of foes and its boss. */
export const chapterOutputGold = (chapter: number) => 2280 + 446 * chapter;
export const chapterOutputExp = (chapter: number) => 620 + 248 * chapter;

/** How often somebody of a rebirth grade was reborn. @protocol */
export const getRevolveLifeGrade = turnOf;
export const getRevolveLifeName = (grade: number) => nameOf(MasterType.REBIRTH_GRADE, grade);
/** @protocol */
export const getTurnupName = (grade: number) => nameOf(MasterType.TURN_UP, grade);

function nameOf(master: number, grade: number): string {
  return TemplateManager.upgradeTempCate?.getTempByParams(master, 1, grade)?.name ?? '';
}
