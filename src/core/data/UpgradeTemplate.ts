import { neighbour } from '../neighbours.ts';
import { ComConst } from '../tables/ComConst.ts';
import { FileConst } from '../tables/FileConst.ts';
import { PATH } from '../tables/PATH.ts';
import type { UpgradeTemp } from '../tables/templates.ts';
import { TemplateManager } from './TemplateManager.ts';

const MASTER = 1_000_000_000;
const SUB = 1_000_000;

/** What the lists of companion skins need to know of a companion line. */
interface CompanionState {
  /** Sub type to grade. */
  sgradeDict: Record<string, number>;
  /** The sub type in use. */
  use?: number;
}

/** A row of a companion's upgrade list. */
export interface UpgradeItem {
  temp: UpgradeTemp;
  grade: number;
  maxType: number;
  subType: number;
  isRed?: boolean;
  isAllRed?: boolean;
}

const companions = neighbour('imm', {
  getImmInfoByType: (_type: number): CompanionState | undefined => undefined,
});
const goods = neighbour('goods', { getGoodsCountByGoodsId: (_tid: number): number => 0 });

/**
 * The rules of upgrade template ids: master type (the growth system), sub type (its part) and grade in one number.
 * Instances are the records that the game itself builds; those of the template files are plain.
 */
export class UpgradeTemplate implements UpgradeTemp {
  tid = 0;
  isCompress = false;

  static getMasterTypeByTid(tid: number): number {
    return Math.floor(tid / MASTER);
  }

  static getSubTypeByTid(tid: number): number {
    return Math.floor(tid / SUB) % 1000;
  }

  static getGradeByTid(tid: number): number {
    return tid % 1000;
  }

  /** Master and sub type together. */
  static getSonTypeByTid(tid: number): number {
    return Math.floor(tid / SUB);
  }

  static getIconIdByTid(tid: number): number {
    return Math.floor(tid / 10_000);
  }

  static getIconPathByTid(tid: number): string {
    return ComConst.RES_URL + PATH.skill_icon + UpgradeTemplate.getIconIdByTid(tid) + FileConst.png;
  }

  static getQualityByTid(tid: number): number {
    return TemplateManager.upgradeTempCate?.getGradeTempByTId(tid)?.qua || 1;
  }

  /** The smaller `sort` first; of equal ones the second. */
  static smallToLargeBySort(a: { sort?: number }, b: { sort?: number }): number {
    return Number(a.sort) < Number(b.sort) ? -1 : 1;
  }

  /** Skins of one companion: those to activate, the one in use, the active ones, the others. */
  static sortHandler(a: UpgradeTemp, b: UpgradeTemp): number {
    const skins = UpgradeTemplate.getMasterTypeByTid(a.tid);
    const { sgradeDict = {}, use = undefined } = companions.getImmInfoByType(skins) ?? {};
    const grade = (temp: UpgradeTemp) => sgradeDict[UpgradeTemplate.getSubTypeByTid(temp.tid)] ?? 0;
    const activatable = (temp: UpgradeTemp) =>
      grade(temp) <= 0 && goods.getGoodsCountByGoodsId(Number.parseInt(String(temp.cost), 10)) > 0;
    return (
      firstThat(a, b, activatable) ||
      firstThat(a, b, (temp) => UpgradeTemplate.getSubTypeByTid(temp.tid) === use) ||
      (grade(a) > 0 && grade(b) > 0 ? 0 : firstThat(a, b, (temp) => grade(temp) > 0)) ||
      UpgradeTemplate.smallToLargeBySort(a, b)
    );
  }

  /** Rows of one companion's upgrade list: those to activate, the one in use, those to raise, the others. */
  static sortUpHandler(a: UpgradeItem, b: UpgradeItem): number {
    return (
      firstThat(a, b, (item) => Boolean(item.isRed) && !item.grade) ||
      inUseFirst(a, b) ||
      firstThat(a, b, (item) => Boolean(item.isRed) && item.grade > 0) ||
      firstThat(a, b, (item) => Boolean(item.isAllRed)) ||
      activeFirst(a, b)
    );
  }

  /** The same, but what can be activated or raised in all ways keeps its place. */
  static sortUpHandler2(a: UpgradeItem, b: UpgradeItem): number {
    return (
      inUseFirst(a, b) ||
      firstThat(a, b, (item) => Boolean(item.isRed) && item.grade > 0) ||
      activeFirst(a, b)
    );
  }
}

function inUseFirst(a: UpgradeItem, b: UpgradeItem): number {
  const use = companions.getImmInfoByType(a.maxType)?.use;
  return firstThat(a, b, (item) => item.subType === use);
}

function activeFirst(a: UpgradeItem, b: UpgradeItem): number {
  const active = (item: UpgradeItem) => item.grade > 0;
  return (
    (active(a) && active(b) ? 0 : firstThat(a, b, active)) ||
    UpgradeTemplate.smallToLargeBySort(a.temp, b.temp)
  );
}

/** -1 when the test holds for the first, 1 when it only holds for the second, 0 when for neither. */
function firstThat<T>(a: T, b: T, test: (item: T) => boolean): number {
  if (test(a)) return -1;
  return test(b) ? 1 : 0;
}
