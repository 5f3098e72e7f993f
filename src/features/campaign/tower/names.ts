import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** What a tower is called, by its place in the list. */
export const towerName = (index: number): string =>
  TemplateManager.getConfigValue(ConfigConst.TENTACLES_TITLE_NAME)?.split(',')[index] ?? '';
