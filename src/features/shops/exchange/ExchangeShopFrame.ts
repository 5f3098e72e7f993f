import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { TabFrame } from '#widgets/base/TabFrame';
import { hasOpenTab } from '#widgets/base/tabs';
import { integralShop } from './activities.ts';

/** What the frame can be opened for. */
const Target = { ACTIVITY: 1, TAB: 2 } as const;
const INTEGRAL_SHOP = 3;

/** Shops that take money of their own. Each has a tab for as long as it is open. */
export class ExchangeShopFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.updateTabs);
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.leaveWhenClosed);
  }

  override initData(): void {
    super.initData();
    later(this, 0, () => this.leaveWhenClosed());
  }

  /** For a shop that is closed, the first that is open stays. */
  override preData(target?: unknown, value?: unknown): void {
    if (target === Target.TAB) this.showTab(Number.parseInt(String(value), 10) || 0);
    if (target === Target.ACTIVITY && value === integralShop.type) this.showTab(INTEGRAL_SHOP);
  }

  private leaveWhenClosed(): void {
    if (hasOpenTab(this.id)) return;
    msgTip(Language.getString('public035'));
    GObj.disposeObject(this);
  }
}
