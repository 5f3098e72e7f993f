/*
 * Indexes the auction templates three levels deep, so that a lookup needs no search. `setup` fills
 * the index from the raw table, and the lookups by type find nothing until it has run. The lookup
 * by id bypasses the index and reads `TemplateManager`.
 */
import { errorNull } from '../globals.ts';
import type { Table, VendueTemp } from '../tables/templates.ts';
import { inner } from './inner.ts';
import { TemplateManager } from './TemplateManager.ts';

/** Goods template id to auction template. */
type GoodsTable = Record<string, VendueTemp>;

/** The auction templates by auction type, kind of goods and goods. */
export class VendueTempCate {
  private readonly _allTemps: Record<string, Record<string, GoodsTable>> = {};

  setup(table: Table<VendueTemp> | undefined): void {
    for (const tid in table) {
      const temp = table[tid];
      const goods = inner(inner(this._allTemps, temp.type), temp.vendueType);
      // Rows with equal type, kind and goods share one slot, so a clash is reported before the
      // slot is written.
      if (temp.templateId in goods) errorNull(`VendueTempCate存在相同key, tid:${tid}`);
      goods[temp.templateId] = temp;
    }
  }

  getVendueTempByTId(tid: number): VendueTemp | undefined {
    return TemplateManager.allTemplateData?.venduetemp?.[tid];
  }

  getVendueTempByType(type: number): Record<string, GoodsTable> | undefined {
    return this._allTemps[type];
  }

  getVendueTempByTypeAndVendueType(type: number, vendueType: number): GoodsTable | undefined {
    return this._allTemps[type]?.[vendueType];
  }

  getVendueTempByParams(type: number, vendueType: number, templateId: number): VendueTemp | undefined {
    return this._allTemps[type]?.[vendueType]?.[templateId];
  }
}
