/*
 * Handles what a player can do with the mine he holds: give it up after a question, or open the
 * pop-up that protects it. Both take the mine's template, which may be undefined.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { msgTip } from '#core/globals';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Alert } from '#widgets/dialogs/Alert';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { MineOp } from '../protocol.ts';
import { DragonProtectedUi } from './DragonProtectedUi.ts';

/** Leaves the player's mine, after a question: its button lies where "Attack" was. */
export function giveUpMine(template: UpgradeTemp | undefined, then: () => void): void {
  if (!template) return;
  // Floor and index are both read from the template's tid. The two functions are called apart from
  // their class, so they must not rely on this.
  const { getSubTypeByTid: floorOf, getGradeByTid: indexOf } = UpgradeTemplate;
  const leave = () => {
    DragonMsgProxy.sendKuangOperator(MineOp.GIVE_UP, floorOf(template.tid), indexOf(template.tid));
    msgTip(Language.getString('teammsg1'));
    // This runs right after sending and does not wait for an answer.
    then();
  };
  Alert.show2({ text: Language.getString('mines_leave_ask'), confirmCall: leave });
}

/**
 * Without a mine the player gets a tip instead of the pop-up.
 */
export function protectMine(template: UpgradeTemp | undefined): void {
  if (template) App.ui.popup(UIConst.DRAGON_CRAFT, DragonProtectedUi, null, template);
  else msgTip(Language.getString('dragoncraft80'));
}
