import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';

/** The share of its measure at which the exorcism is worth a visit. */
const SHARE = 0.05;

/** The exorcism can be used, or opened by whoever has paid. */
export function isExorcismDue(): boolean {
  const { exorcismOpen, exorcismExp } = App.player;
  const hasPaid = App.playerVo.allcharge > 0;
  if ((!exorcismOpen && !hasPaid) || standing.chapter() < StaticData.TASK_EXORCISM_CH) return false;
  const measures = parseNotation(TemplateManager.getConfigValue(ConfigConst.DEMON_ALCHEMY_PARAM), 'table');
  const measure = measures[standing.vip()] ?? Number.POSITIVE_INFINITY;
  return exorcismExp >= SHARE * measure || !exorcismOpen;
}
