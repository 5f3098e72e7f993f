import { closeWhenOver } from '#activities/closeWhenOver';
import { TabFrame } from '#widgets/base/TabFrame';
import { findPowerPack, powerGifts } from './fightPurchase.ts';

/** A pack that pays as the player's power grows. */
export class FightPurchaseFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, () => (findPowerPack() ? powerGifts : undefined));
  }
}
