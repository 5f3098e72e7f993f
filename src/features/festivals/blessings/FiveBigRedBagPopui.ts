/*
 * Claims the first bag of the red bag record on a tap and then tells what it brought. The tap only
 * sends the request. The result comes through the two events, whose handler reads the record anew
 * and shows an alert once p2 is above zero. Both ways out of that alert show a tip and dispose the
 * popup.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';

/** The big red bag: a tap opens it. */
export class FiveBigRedBagPopui extends PopUI {
  declare redBagBtn: Button;
  private record: FunnyVo | null = null;

  override initEvent(): void {
    this.redBagBtn.addEventListener(Events.TOUCH_TAP, () => {
      const bag = this.record?.bagList[0];
      if (bag) sendOnce(this, () => FunnyMsgProxy.sendReceiveReward(bag.id), GEvent.FUNNY_USER_UPDATE);
    });
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.__updateHandler);
  }

  override initData(): void {
    this.record = App.funny.fiveFortuneComeVo;
  }

  private __updateHandler(): void {
    this.record = App.funny.fiveFortuneComeVo;
    const { p1, p2 } = this.record ?? {};
    // A missing p2 parses to NaN, and NaN > 0 is false, so the negated test returns for it just as
    // for 0. A test for p2 <= 0 would let NaN through to the alert.
    if (!(Number.parseInt(String(p2), 10) > 0)) return;
    const { name = '' } = TemplateManager.getGoodsTempsById(Number(p1)) ?? {};
    const leave = () => {
      msgTip(Language.getString('five_collect30'));
      GObj.disposeObject(this);
    };
    Alert.show2({
      text: Language.getString('five_collect8', `${name}*${p2}`),
      flag: Alert.YES,
      confirmCall: leave,
      cancelCall: leave,
    });
  }
}
