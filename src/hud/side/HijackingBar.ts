import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { type Button, Events } from '#engine';
import { BarView } from '../base/BarView.ts';

const hijacking = neighbour('hijacking', {
  /** Whether the season of the heavenly trials has something to buy. */
  show: (): boolean => false,
  openOffer: (): void => {},
});

/** The way to the purchases of the heavenly trials. It stays away until there are any. */
export class HijackingBar extends BarView {
  declare clickBtn: Button;

  static get instance(): HijackingBar {
    return instanceOf(HijackingBar);
  }

  constructor() {
    super('HijackingBar');
  }

  isShow(): boolean {
    return hijacking.show();
  }

  override initEvent(): void {
    this.clickBtn.addEventListener(Events.TOUCH_TAP, () => hijacking.openOffer());
  }
}
