import { App } from '#core/App';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** Leads to the platform's page for the winter days. */
export class ChristmasFrame extends PopUI {
  declare goBtn: Button;

  override initEvent(): void {
    this.goBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.tavrelSDK.openURL(OpenUrlConst.CHRISTMAS_DAY_URL),
    );
  }
}
