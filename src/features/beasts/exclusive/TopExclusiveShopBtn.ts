import { later } from '#core/time/later';
import { EntryBtn } from '#hud/base/EntryBtn';

/** What stands in the shop is known a little after the log-in. */
const FIRST_TEST = 300;

/** The way to the exclusive shop. */
export class TopExclusiveShopBtn extends EntryBtn {
  private isDue = false;

  override initData(): void {
    super.initData();
    later(this, FIRST_TEST, () => {
      this.isDue = true;
      this.update();
    });
  }

  override update(): void {
    super.update();
    if (!this.isDue) this.showRedPoint = false;
  }
}
