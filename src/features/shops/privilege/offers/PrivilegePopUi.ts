/*
 * Asks the player about one fight and counts down on the button that accepts it. Accepting,
 * declining and running out of time each close the window and report to `App.privilege`, which
 * keeps what was declined. The offer arrives through `draw` and is what all three report.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { countdown } from '#core/time/later';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const SECONDS = 15;

/** Offers a fight, and goes there by itself unless the player declines. */
export class PrivilegePopUi extends PopUI {
  declare titleLab: Label;
  declare desc: Label;
  declare cancelBtn: Button;
  declare goBtn: Button;
  /**
   * Fixed when the window is created, in seconds of the server, so the countdown has an end before
   * `initData` starts it.
   */
  private readonly endTime = App.clock.serverSecond + SECONDS;
  private offer = 0;

  protected override draw(key: TextKey | '' = '', offer = 0): void {
    this.offer = offer;
    this.desc.text = key && Language.getString(key);
  }

  override initView(): void {
    this.titleLab.text = Language.getString('5');
    this.cancelBtn.label = Language.getString('6');
  }

  override initEvent(): void {
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.go, this);
    this.cancelBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }

  override initData(): void {
    const tick = (left: number) => {
      this.goBtn.label = Language.getString('fightingwin001', left);
    };
    countdown(this, this.endTime, tick, () => this.__timeUpHandler());
  }

  /** Nobody is taken from what he has begun meanwhile. */
  private __timeUpHandler(): void {
    if (App.privilege.checkFrame()) {
      this.go();
      return;
    }
    // Closed directly, because `__closeHandler` would count as a refusal and keep the fight from
    // being offered again while it stays due.
    GObj.disposeObject(this);
    App.privilege.postpone(this.offer);
  }

  private go(): void {
    const { offer } = this;
    GObj.disposeObject(this);
    App.privilege.openPrivilegeFrame(offer);
  }

  /**
   * Closing the window in any way that comes through here is a refusal, just like the cancel
   * button.
   */
  override __closeHandler(): void {
    App.privilege.decline(this.offer);
    super.__closeHandler();
  }
}
