/*
 * Shows the cart's offers through the general activity page and adds a button that opens a popup
 * with an explanation, wired once the base class has set up its own events.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { ComposeBuyAwardPopui } from './ComposeBuyAwardPopui.ts';

/** A cart full of iron, for money. */
export class ComposeDirectBuyView extends ActivityPage {
  declare howBtn: Button;

  override initEvent(): void {
    super.initEvent();
    this.howBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.COMPOSE_FUNNY, ComposeBuyAwardPopui),
    );
  }
}
