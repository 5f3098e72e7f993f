import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** The level of the fairy suits' dungeon that opens a module of the immortal suit, counted from 1. */
export const levelFor = (module: number): number | undefined =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.XIAN_SUIT_COND), 'numbers')[module - 1];
