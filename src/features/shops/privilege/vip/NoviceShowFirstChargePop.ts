import { App } from '#core/App';
import { Lesson } from '#guide/Lesson';
import { FirstChargeBar } from '#hud/main/FirstChargeBar';

/** Shows whoever has recharged nothing yet what the first time brings. Nothing starts it by itself. */
export class NoviceShowFirstChargePop extends Lesson {
  override canDisplay(): boolean {
    return App.vip.vipInfo.vipGrade < 1;
  }

  override next(): void {
    FirstChargeBar.instance.showPop();
    this.dispose();
  }
}
