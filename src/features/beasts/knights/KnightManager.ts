import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { RankListVO } from '#core/ranks/records';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { type AncestorInfo, AncestorVo } from '../ancestors/AncestorVo.ts';
import { ancestorGroup, ancestors, starsIn } from '../ancestors/growth.ts';
import {
  type CardGroup,
  collLevels,
  diffLevels,
  type Grades,
  getUpKnightCount,
  groupOf,
  type KnightRecord,
  knightLevels,
  knightsOf,
  knightTypes,
} from './growth.ts';

/** Who has made most of a card. The player's own place is below 0 without one. */
export type CardRank = Omit<RankListVO, 'type' | 'rtime'>;

const { getSubTypeByTid } = UpgradeTemplate;

/** Knights, the masks of gods and demons, the shadow plays, and the ancestors. */
export class KnightManager implements KnightRecord {
  static get instance(): KnightManager {
    return instanceOf(KnightManager);
  }

  /** By knight the level, and under "cap_3" the power of the third one. */
  knightInfos: Grades = {};
  knightUpInfos: Grades = {};
  knightTypeInfos: Grades = {};
  /** By bond between knights. */
  bondsInfos: Grades = {};
  collKnightInfo: Grades = {};
  singleStar: Grades = {};
  singleCap: Grades = {};
  diffInfo: Grades = {};
  diffStar: Grades = {};
  diffCap: Grades = {};
  /** By the master type of a collection, and by card. */
  readonly collKnightRankList: Record<number, Record<number, CardRank>> = {};
  readonly ancestorDict: Record<number, AncestorVo[]> = { 1: [], 2: [] };

  init(): void {
    for (const sonType of partsOf(ancestors)) {
      const record = Object.assign(new AncestorVo(), { temp: templateOf(ancestors, sonType), sonType });
      this.ancestorDict[ancestorGroup(sonType)].push(record);
    }
    // Before any screen hears of it.
    DispatcherManager.addListener(GEvent.KNIGHT_STAR_UPDATE, this.countStars, this);
  }

  // Knights

  /** By order what its levels are called, the first one after the order. */
  getKnightType(): Record<number, UpgradeTemp[]> {
    const levels = TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.KNIGHT_TYPE) ?? {};
    return Object.fromEntries(Object.entries(levels).map(([type, rows]) => [type, Object.values(rows)]));
  }

  getKnightByIndex2(type: number): UpgradeTemp[] {
    return knightsOf(type).flatMap((knight) => templateOf(knightLevels, knight) ?? []);
  }

  compareFunBySort = (a: UpgradeTemp, b: UpgradeTemp): number => (a.sort ?? 0) - (b.sort ?? 0);

  /** What a level of an order asks of its knights; 0 where there is none. */
  KnightTypeLimit(type: number, level: number): number {
    return knightTypes.threshold(type, level);
  }

  getKnightLv(type: number): number {
    return knightsOf(type).reduce((sum, knight) => sum + (this.knightInfos[knight] ?? 0), 0);
  }

  // Bonds, of which only red dots know

  getGradeTempByType1(bond: number): UpgradeTemp | undefined {
    return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.TALISMAN_CARD, bond, 1);
  }

  /** The souls that a bond takes for its next level, by the goods and the count that its template names. */
  getUpgradeCount1(cost: string | undefined, level: number): number {
    const [, base = 1] = parseNotation(cost, 'numbers');
    return getUpKnightCount(base, level);
  }

  // Both collections

  getTempByCollType(mask: number): UpgradeTemp | undefined {
    return templateOf(collLevels, mask);
  }

  getTotalCap(group: CardGroup): number {
    return sumOf(this.singleCap, groupOf(collLevels, group));
  }

  getDiffUpg(shadow: number): number {
    return this.diffInfo[shadow] ?? 0;
  }

  getDiffStar(shadow: number): number {
    return this.diffStar[shadow] ?? 0;
  }

  getDiffCap(shadow: number): number {
    return this.diffCap[shadow] ?? 0;
  }

  getDiffTotalCap(group: CardGroup): number {
    return sumOf(this.diffCap, groupOf(diffLevels, group));
  }

  // Ancestors

  get ancestors(): AncestorVo[] {
    return Object.values(this.ancestorDict).flat();
  }

  /** Takes what the server tells of some of them. */
  set ancestors(told: Readonly<Record<string, Partial<AncestorInfo>>>) {
    for (const record of this.ancestors) Object.assign(record, told[record.sonType]);
  }

  get ancestorGrades(): Grades {
    return Object.fromEntries(this.ancestors.map(({ sonType, grade }) => [sonType, grade]));
  }

  /** By group the power of all, whether one can be swept now, and how many have no trial left. */
  get ancestorCapDict(): Grades {
    return this.inGroups((all) => all.reduce((sum, { cap }) => sum + cap, 0));
  }

  get ancestorMopDict(): Record<string, boolean> {
    return this.inGroups((all) => all.some(({ isMop }) => isMop));
  }

  get ancestorTasDict(): Grades {
    return this.inGroups((all) => all.filter(({ isTas }) => isTas).length);
  }

  AncestorSort = ({ temp: a }: AncestorVo, { temp: b }: AncestorVo): number => this.compareFunBySort(a, b);

  /** The bag holds more or fewer of these: a tablet may be among them. */
  goodsCounted(tids: ReadonlySet<number>): void {
    for (const record of this.ancestors) if (tids.has(Number(record.temp.cost))) record.updateStatus();
  }

  private countStars(): void {
    for (const group of [1, 2] as const) {
      const othergrade = starsIn(this, group);
      for (const record of this.ancestorDict[group]) record.othergrade = othergrade;
    }
  }

  private inGroups<Value>(read: (all: readonly AncestorVo[]) => Value): Record<string, Value> {
    return Object.fromEntries(Object.entries(this.ancestorDict).map(([group, all]) => [group, read(all)]));
  }
}

const sumOf = (powers: Grades, cards: readonly UpgradeTemp[]): number =>
  cards.reduce((sum, { tid }) => sum + (powers[getSubTypeByTid(tid)] ?? 0), 0);
