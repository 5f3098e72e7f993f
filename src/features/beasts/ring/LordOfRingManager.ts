import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { attributesAt, partsOf } from '#core/growth/attributes';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { cloakMeals, cloakOf, cloakSets, cloakStars, RING, type RingRecord } from './growth.ts';

/** The ring that holds every cloak there is. */
export class LordOfRingManager implements RingRecord {
  readonly upgData: RingRecord['upgData'] = {};
  readonly starAndEatData: RingRecord['starAndEatData'] = {};
  readonly totalData: RingRecord['totalData'] = {};
  /** By cloak, and by set and grade. */
  readonly starTempDir: Readonly<Record<number, UpgradeTemp | undefined>>;
  readonly skillTempDir: Readonly<Record<number, Record<number, UpgradeTemp>>>;

  constructor() {
    this.starTempDir = Object.fromEntries(partsOf(cloakStars).map((cloak) => [cloak, cloakOf(cloak)]));
    this.skillTempDir = TemplateManager.upgradeTempCate?.getSubTempByMasType(cloakSets.master) ?? {};
  }

  // The ring

  getUpgLv(): number {
    return this.upgData[RING] ?? 0;
  }

  getUpgExp(): number {
    return this.upgData[`gp_${RING}`] ?? 0;
  }

  // Cloaks

  getStarTemp(cloak: number): UpgradeTemp | undefined {
    return this.starTempDir[cloak];
  }

  getPartLv(cloak: number): number {
    return this.starAndEatData[cloak] ?? 0;
  }

  getHaveEatCount(cloak: number): number {
    return this.starAndEatData[`gat_${cloak}`] ?? 0;
  }

  /** The stars of all cloaks. */
  getTotalPartsNum(): number {
    return partsOf(cloakStars).reduce((sum, cloak) => sum + this.getPartLv(cloak), 0);
  }

  getTotalEatCount(): number {
    return partsOf(cloakStars).reduce((sum, cloak) => sum + this.getHaveEatCount(cloak), 0);
  }

  /** What the stars of a cloak give. One that isn't there yet shows its first. */
  starAttributes(cloak: number): AttrTemp | undefined {
    return attributesAt(cloakStars, cloak, this.getPartLv(cloak) || 1);
  }

  partPower(cloak: number): number {
    const eaten = attributesAt(cloakMeals, cloak, this.getHaveEatCount(cloak));
    return (this.starAttributes(cloak)?.p1 ?? 0) + (eaten?.p1 ?? 0);
  }

  // Sets

  getSkillTemp(set: number, grade: number): UpgradeTemp | undefined {
    return this.skillTempDir[set][grade];
  }

  getStarSubTypesBySkillTemp(set: number): number[] {
    return parseNotation(this.getSkillTemp(set, 1)?.p5, 'numbers');
  }

  getTotalData(set: number): number {
    return this.totalData[set] ?? 0;
  }

  /** How many cloaks of a set are there. */
  getHaveActivate(set: number): number {
    return this.getStarSubTypesBySkillTemp(set).filter((cloak) => this.getPartLv(cloak) > 0).length;
  }

  getTotalLvNum(set: number): number {
    return Object.keys(this.skillTempDir[set]).length;
  }

  /** The grade that a set can have by its cloaks. None is skipped. */
  showCanTotalLv(set: number): number {
    const cloaks = this.getHaveActivate(set);
    const grades = Object.keys(this.skillTempDir[set]).map(Number);
    const beyond = grades.findIndex((grade) => Number(this.getSkillTemp(set, grade)?.p1) > cloaks);
    return (beyond < 0 ? grades.at(-1) : grades[beyond - 1]) ?? 0;
  }
}
