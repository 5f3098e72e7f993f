/*
 * Lets a fallen hunter buy his return: the price is checked against his `fjade`, then confirmed,
 * and just then is the request sent.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { ReviveView } from '#scene/dungeon/ReviveView';
import { Alert } from '#widgets/dialogs/Alert';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { rebirthCost } from './quarry.ts';

/** The hunter has fallen: he waits, or pays. */
export class FamilyDeadView extends ReviveView {
  protected override __revivieHandler(): void {
    const { tid, count } = rebirthCost();
    const name = TemplateManager.getGoodsTempsById(tid)?.name ?? '';
    // Holding exactly the price is enough: at a cost of 20, 20 passes and 19 ends with a tip.
    if (count > App.playerVo.fjade) {
      msgTip(Language.getString('mount03', name));
      return;
    }
    // `pay` is handed over unbound, so `thisObj` goes with it.
    Alert.show2({
      text: Language.getString('hj_31', count, name),
      title: Language.getString('hj_32'),
      flag: Alert.YES,
      confirmCall: this.pay,
      thisObj: this,
    });
  }

  protected override pay(): void {
    FamilyMsgProxy.requestReborn(App.playerVo.uid);
    msgTip(Language.getString('hj_33'));
  }
}
