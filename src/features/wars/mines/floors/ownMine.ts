import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { msgTip } from '#core/globals';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { MineOp } from '../protocol.ts';
import { DragonProtectedUi } from './DragonProtectedUi.ts';

/** Leaves the player's mine. Answers whether there was one. */
export function giveUpMine(template: UpgradeTemp | undefined): boolean {
  if (!template) return false;
  const { getSubTypeByTid: floorOf, getGradeByTid: indexOf } = UpgradeTemplate;
  DragonMsgProxy.sendKuangOperator(MineOp.GIVE_UP, floorOf(template.tid), indexOf(template.tid));
  msgTip(Language.getString('teammsg1'));
  return true;
}

export function protectMine(template: UpgradeTemp | undefined): void {
  if (template) App.ui.popup(UIConst.DRAGON_CRAFT, DragonProtectedUi, null, template);
  else msgTip(Language.getString('dragoncraft80'));
}
