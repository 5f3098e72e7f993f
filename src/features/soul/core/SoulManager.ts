import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { Bag } from '#core/goods/bags';
import { heldCount } from '#core/goods/held';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { guideSkill } from './growth/guides.ts';
import { SoulArwourInfo, SoulGuideInfo, SoulInfo, type SoulRecord } from './SoulVo.ts';
import {
  evolutionGuides,
  evolvers,
  isAwake,
  lowestGuide,
  ringBonus,
  soulTemplate,
  suitGuides,
  suitMembers,
} from './souls.ts';

const { getSubTypeByTid } = UpgradeTemplate;
const bags = neighbour('goods', {
  getGoodsListByBagType: (_bag: number): readonly { soul: number }[] => [],
});

/** The player's souls with their crystals and their force, their guides and their armour. */
export class SoulManager implements SoulRecord {
  readonly info = new SoulInfo();
  readonly soulGuideInfo = new SoulGuideInfo();
  readonly soulArwourInfo = new SoulArwourInfo();
  /** How far guides have risen with the souls, by line, and their suits evolved, by type. */
  readonly soulUpDic: Record<number, number> = {};
  readonly soulEvolutDic: Record<number, number> = {};
  /** Crystals that the player keeps, by their ids, and the server second at which the last one was locked. */
  lockIdVec: readonly number[] = [];
  lastLockTime = 0;

  // Souls, which count from 0 here

  /** The years that count for the activation of souls. */
  get getUnlockSoulTotalYear(): number {
    return this.info.soulYear;
  }

  /** Whether the soul at a place is active. */
  soulIsLock(index: number): boolean {
    return isAwake(this, index + 1);
  }

  get activeSoulCount(): number {
    return this.info.soulListVO.filter((_, index) => this.soulIsLock(index)).length;
  }

  crystalsOf(soul: number): number {
    return bags.getGoodsListByBagType(Bag.SOUL_CRYSTALS).filter((crystal) => crystal.soul === soul).length;
  }

  /** Whether the player has locked a crystal. */
  checkSoulItemLocl(id: number): boolean {
    return this.lockIdVec.includes(id);
  }

  /** The grade of the force on show. */
  get getSoulForceGrade(): number {
    return this.info.soulListVO[this.info.soulForceIndex]?.grade ?? 0;
  }

  /** Pills of a kind that a soul has taken. */
  getSoulForcePill(index: number, kind: number): number | undefined {
    if (kind !== 1 && kind !== 2 && kind !== 3) return undefined;
    return this.info.soulListVO[index]?.[`pill${kind}Num`] ?? 0;
  }

  /** The same of the soul on show. */
  getSoulForcePillNum(kind: number): number | undefined {
    return this.getSoulForcePill(this.info.soulForceIndex, kind);
  }

  // Guides

  /** How many guides of a suit stand high enough for its next grade. */
  getCanUpPartNum(suit: number): number {
    return suitGuides(this, templateOf(suit)).have;
  }

  /** Whether a suit can be activated or raised. */
  isSoulGuideCanUp(suit: number): boolean {
    return suitGuides(this, templateOf(suit)).all;
  }

  /** The lowest grade among the guides of a suit. */
  getCanUpPatMinGrade(suit: number): number {
    return lowestGuide(this, templateOf(suit));
  }

  /** A suit stays a secret while all of its guides do. */
  isHideSuit(suit: UpgradeTemp): boolean {
    const most = StaticData.SOULGUIDE_MAX_NUM;
    const members = parseNotation(suit.p5, 'numbers')
      .slice(0, most)
      .flatMap((member) => templateOf(member) ?? []);
    const isKnown = ({ tid, cost }: UpgradeTemp) =>
      (this.soulGuideInfo.gradeDic[getSubTypeByTid(tid)] ?? 0) > 0 ||
      heldCount(Number.parseInt(String(cost), 10)) > 0;
    return !members.some(isKnown) && members.filter(({ hide }) => hide === 1).length === most;
  }

  /** The power of a guide's skill, also before the guide is active. */
  getSoulGuideSkillBaseCap(guide: number): number {
    return guideSkill(getSubTypeByTid(guide), this.info.soulYear).gives?.p1 ?? 0;
  }

  getSoulEvolutLv(type: number): number {
    return this.soulEvolutDic[type] ?? 0;
  }

  /** How many guides of a suit are ready for the next level of its evolution. */
  getSoulEvolutConNum(type: number, level: number): number {
    return evolutionGuides(this, type, level).have;
  }

  /** Whether a suit evolves at all. */
  canShowEvolutBtn(type: number): boolean {
    return !!soulTemplate(MasterType.SOUL_GUIDE_SUIT_EVOLUTION, type);
  }

  getSoulUpLv(kind: number): number {
    return this.soulUpDic[kind] ?? 0;
  }

  /** The skills that the levels of a rise have brought, level by level. */
  getSoulUpSkillList(kind: number): number[] {
    const levels = Array.from({ length: Math.max(this.getSoulUpLv(kind), 0) }, (_, index) => index + 1);
    return levels.flatMap((level) =>
      parseNotation(soulTemplate(MasterType.SOUL_UP, kind, level)?.p6, 'numbers'),
    );
  }

  // Armour

  /** How many parts have advanced as far as the evolution of one of them asks, from a grade. */
  soulArmourEvolution(grade: number, part: number): number {
    return evolvers(this, grade, part).have;
  }

  /** How many parts have evolved beyond a grade of the suit. */
  soulSuitProByGrade(grade: number): number {
    return suitMembers(this, grade).have;
  }

  /** What a grade of the ring suit adds to each ring, as a fraction. */
  soulRingExtraAddVal(suitGrade: number): number {
    return ringBonus(suitGrade);
  }
}

const templateOf = (tid: number) => TemplateManager.upgradeTempCate?.getGradeTempByTId(tid);
