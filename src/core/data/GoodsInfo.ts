import { neighbour } from '../neighbours.ts';
import type { ItemTemp } from '../tables/templates.ts';
import { GoodsTemplate } from './GoodsTemplate.ts';
import { TemplateManager } from './TemplateManager.ts';

type Value = number | string;

const EQUIPMENT = 2;
const goods = neighbour('goods', { getGoodsCount: (_tid: number): number => 0 });

/** One stack of goods: the player's own, or one that a screen shows as a reward or a cost. */
export class GoodsInfo {
  /** The stack's own id; 0 for goods that are only shown. */
  id = 0;
  count = 0;
  /** The bag group that holds it; 1 is the main bag. */
  btype = 0;
  /** On cost displays: how many are needed. */
  needCount?: number;

  templateInfo?: ItemTemp;
  name = '';
  desc = '';
  quality = 0;
  /** The kind of goods, and the kind of kinds. */
  sonType = 0;
  masterType = 0;

  // What the server keeps with this stack alone. The sense of the numbered fields depends on the kind of goods.
  p2?: Value;
  p3?: Value;
  p4?: Value;
  p5?: Value;
  p6?: Value;
  p7?: Value;
  /** Random attributes of equipment: factor, attribute id and random template id, by "," and "|". */
  p8?: Value;
  /** The server second at which it expires; 0 for goods that last. */
  endTime = 0;
  /** Soul crystals: the soul that wears it, its ring position, age, and step. */
  soul = 0;
  subType = 0;
  year = 0;
  step = 0;
  /** Fighting power beyond that of the template. */
  fight = 0;

  // Marks of the screen that shows it
  selected = false;
  status = 0;
  isRed = false;
  isShowDouble = false;

  private _tid = 0;
  private _p1?: Value;

  get tid(): number {
    return this._tid;
  }

  /** Fills what follows from the template. */
  set tid(tid: number) {
    this._tid = tid;
    this.sonType = GoodsTemplate.sonType(tid);
    this.masterType = GoodsTemplate.masterType(tid);
    this.templateInfo = TemplateManager.getGoodsTempsById(tid);
    this.name = this.templateInfo?.name ?? '';
    this.desc = this.templateInfo?.desc ?? '';
    this.quality = this.templateInfo?.qua ?? 0;
  }

  /** Equipment: its attribute template, also where it is only shown. */
  get p1(): Value | undefined {
    return this._p1 ?? (this.masterType === EQUIPMENT ? this.templateInfo?.p1 : undefined);
  }

  set p1(value: Value | undefined) {
    this._p1 = value;
  }

  /** True while the player can not wear the piece. */
  get canWear(): boolean {
    return GoodsTemplate.checkCanWear(this.templateInfo);
  }

  /** How many the player holds. */
  get num(): number {
    return goods.getGoodsCount(this.tid);
  }

  get icon(): Value {
    return this.templateInfo?.icon ?? '';
  }

  /** The model of goods that change a figure. */
  get module(): string {
    return this.templateInfo?.p7?.split(',')[1] ?? '';
  }

  get goodsGrade(): number {
    return GoodsTemplate.goodsGrade(this.tid);
  }
}
