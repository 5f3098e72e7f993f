import type { ItemTemp } from '../tables/templates.ts';
import { TemplateManager } from './TemplateManager.ts';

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

  private _tid = 0;

  get tid(): number {
    return this._tid;
  }

  /** Fills what follows from the template. */
  set tid(tid: number) {
    this._tid = tid;
    this.sonType = Math.floor(tid / 100_000);
    this.masterType = Math.floor(tid / 100_000_000);
    this.templateInfo = TemplateManager.getGoodsTempsById(tid);
    this.name = this.templateInfo?.name ?? '';
    this.desc = this.templateInfo?.desc ?? '';
    this.quality = this.templateInfo?.qua ?? 0;
  }
}
