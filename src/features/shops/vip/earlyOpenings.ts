import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** A feature that a VIP grade opens before its time: words, or the keys of texts. */
export interface EarlyOpening {
  /** What it is, and what it usually takes. */
  desc: string;
  vipopen: string;
  pic: string;
}

/** By VIP grade. */
export function earlyOpenings(): Record<string, EarlyOpening[]> {
  return TemplateManager.getConfigValue3(ConfigConst.VIP_OPEN_EARLY) ?? {};
}
