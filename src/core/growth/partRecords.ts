import { BindingVo } from '../base/BindingVo.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { UpgradeTemplate } from '../data/UpgradeTemplate.ts';
import { heldCount } from '../goods/held.ts';
import type { UpgradeTemp } from '../tables/templates.ts';
import { canRaise, growthsOf } from './raiseState.ts';

/** Templates that no list ever shows. */
const NEVER = 2;

/** A part of a growth, as lists and red dots see it. */
export class PartRecord extends BindingVo {
  /** The first of its templates. */
  declare temp: UpgradeTemp;
  declare subType: number;
  /** 0 while the player has none of it. */
  declare grade: number;
  /** How many there are of the goods that activate and raise it. */
  declare count: number;
  /** Found out when somebody asks: a log-in brings hundreds of parts, and most are never looked at. */
  declare private mayRise?: boolean;

  protected override init(): void {
    Object.assign(this, { grade: 0, count: 0 });
    this.register('grade');
    this.register('count');
  }

  /** Some parts show only once the player has them, or their goods. */
  get hide(): boolean {
    const { hide = 0 } = this.temp;
    return hide === NEVER || (hide > 0 && this.count <= 0 && this.grade <= 0);
  }

  /** It can be activated or raised now. */
  get isRed(): boolean {
    this.mayRise ??= !!this.temp && !this.hide && this.canRise();
    return this.mayRise;
  }

  override updateStatus(): void {
    this.mayRise = undefined;
  }

  private canRise(): boolean {
    const { temp, subType, count, grade } = this;
    const master = UpgradeTemplate.getMasterTypeByTid(temp.tid);
    // What raises it comes before its pills and whatever else there is for the same templates.
    const growth = growthsOf(master).find(({ parts }) => parts?.includes(subType) ?? true);
    return growth ? canRaise(growth, subType) : count > 0 && grade < (temp.maxgrade ?? 0);
  }
}

const goodsOf = ({ cost }: UpgradeTemp) => Number.parseInt(String(cost), 10) || 0;

/**
 * All parts of a growth in records of one class:
 *
 *     const fashions = partRecords(MasterType.FASHION, PartRecord);
 *     fashions.bySubType[3].grade = 2;
 *     fashions.some(({ isRed }) => isRed);
 *
 * Whoever owns them hands on which goods the player has more or fewer of: `goodsCounted: (tids) => fashions.count(tids)`.
 */
export class PartRecords<Part extends PartRecord = PartRecord> {
  readonly bySubType: Record<string, Part> = {};
  /** By the goods that raise them, which may be the same for several. */
  readonly byGoods: Record<string, Part[] | undefined> = {};

  constructor(master: number, type: new () => Part, fields: Partial<Part> = {}) {
    const templates = TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? {};
    for (const [subType, { 1: temp }] of Object.entries(templates)) {
      if (!temp || temp.hide === NEVER) continue;
      const part = Object.assign(new type(), { temp, subType: Number(subType) }, fields);
      this.bySubType[subType] = part;
      const goods = goodsOf(temp);
      this.byGoods[goods] = [...(this.byGoods[goods] ?? []), part];
      part.count = heldCount(goods);
    }
  }

  get all(): Part[] {
    return Object.values(this.bySubType);
  }

  /** Those that a list may show. */
  shown(): Part[] {
    return this.all.filter(({ hide }) => !hide);
  }

  some(test: (part: Part) => boolean): boolean {
    return this.shown().some(test);
  }

  /** Counts the held goods anew, as far as they are among these. */
  count(tids: Iterable<number>): void {
    for (const tid of tids) {
      for (const part of this.byGoods[tid] ?? []) part.count = heldCount(tid);
    }
  }
}

export function partRecords<Part extends PartRecord>(
  master: number,
  type: new () => Part,
  fields?: Partial<Part>,
): PartRecords<Part> {
  return new PartRecords(master, type, fields);
}
