import { carousel } from './activities.ts';
import { RechargeDrawPage } from './RechargeDrawPage.ts';

/** A carousel, on which a horse goes round. */
export class RechargeTurntableView extends RechargeDrawPage {
  protected readonly row = carousel;
  protected override readonly many = { least: 1, dot: 1 };
}
