import { App } from '#core/App';
import { growthCurve, growthSum } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { turnOf } from '#core/gates/standing';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';

const SPIRIT = 157;

/** A configuration entry as numbers. Those that are missing hold none. */
const rows = (name: string) => parseNotation(TemplateManager.getConfigValue(name), 'rows');

/** How many friends the player may have: more with every rebirth. */
export function getFriendLimitNum(): number {
  const [[base, step] = [20, 5]] = rows(ConfigConst.FRIEND_SYS_LIMIT);
  return base + turnOf(App.player.revolveLifeInfo.grade) * step;
}

// Attributes at a level

export function getImmAttr(level: number, value: number, line: number): number {
  return line === SPIRIT
    ? growthCurve('attribute', level, value)
    : growthCurve('companion', level, value, line);
}

export function getChildSkillAttr(level: number, value: number, quality: number): number {
  return growthCurve('childSkill', level, value, quality);
}

export function getTalismanAuxAttr(level: number, value: number, kind: number, sub = 0): number {
  return growthCurve('talismanCard', level, value, kind, sub);
}

// Runes

/** All experience up to a rune's level, in steps of 5. */
export function getRuneExp(level: number, quality: number, cap: number, maxLevel: number): number {
  if (level <= 0) return 0;
  if (level >= maxLevel) return cap;
  const scale = (rows(ConfigConst.RUNE_EXP_SCALE)[0]?.[quality - 2] ?? 0) / 10_000;
  return 5 * Math.round((scale * 1000 * growthSum(level, 0.08333, 1.00996, 0.01042)) / 5);
}

const MILLION = 1_000_000;
const FIELDS = 7;

/** A rune's random attribute as text. Rates are written in percent, and stay so. */
export function runeRandomAttrs(
  level: number,
  value: string | number,
  attributeId: number,
): string | undefined {
  const kind = (Math.trunc(Number(attributeId)) % 100_000) / 1000;
  const curves = rows(ConfigConst.RUNE_RANDOM_ATTR_PARS);
  const curve = curves[kind >= 1 && kind <= 8 ? 0 : 1];
  if (curves.length < 2 || curve.length < FIELDS) return undefined;
  const [first, ratio, step, weight, power, times, base] = curve;
  const sum = growthSum(level, first / MILLION, ratio / MILLION, step / MILLION) * times;
  const factor = base / MILLION + (weight / MILLION) * sum ** (power / MILLION);
  const text = String(value);
  if (!text.includes('%')) return String(Math.trunc(Number(text) * factor));
  return `${(Number(text.replace('%', '')) * factor).toFixed(2)}%`;
}

// Fighting power

export { getCap, getGragonArtifactFighting, getGragonArtifactFighting2 } from '#core/data/fightingPower';

// The player's way

/** All experience with which a level begins, and with which it ends. */
export const getCurrentUpgradeExp = (level: number) => growthCurve('experience', level - 1);
export const getNextUpgradeExp = (level: number) => growthCurve('experience', level);
/** Beyond the normal levels: by how many the player is past them. */
export const getNextUpgradeExp2 = getNextUpgradeExp;

/** What a chapter yields in a minute. */
export const chapterOutputGold = (chapter: number) => growthCurve('cost', chapter, 200);
export const chapterOutputExp = (chapter: number) => growthCurve('cost', chapter, 100);

/** How often somebody of a rebirth grade was reborn. */
export const getRevolveLifeGrade = turnOf;
export const getRevolveLifeName = (grade: number) => nameOf(MasterType.REBIRTH_GRADE, grade);
export const getTurnupName = (grade: number) => nameOf(MasterType.TURN_UP, grade);

function nameOf(master: number, grade: number): string {
  return TemplateManager.upgradeTempCate?.getTempByParams(master, 1, grade)?.name ?? '';
}
