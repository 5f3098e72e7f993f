import { river } from './activities.ts';
import { RechargeDrawPage } from './RechargeDrawPage.ts';

/** Stones in a river, over which a turtle crosses. What was recharged is saved up for it. */
export class RechargeTreasureView extends RechargeDrawPage {
  protected readonly row = river;
  protected override readonly many = { least: 10, dot: 10 };
  protected override readonly byTens = true;
}
