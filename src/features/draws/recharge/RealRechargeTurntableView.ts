import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { Language } from '#core/text/Language';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { embers } from './activities.ts';
import { RechargeDrawPage } from './RechargeDrawPage.ts';

/** Embers on which a dragon lies curled up, a prize on each of its scales. */
export class RealRechargeTurntableView extends RechargeDrawPage {
  protected readonly row = embers;

  override initEvent(): void {
    super.initEvent();
    FunnyMsgProxy.sendRealRechargeTurn();
  }

  protected override rule(price: number | string): string {
    return TolvaneUtil.tranString(Language.getString('kelb_funny24', price));
  }
}
