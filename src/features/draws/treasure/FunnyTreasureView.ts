import { autumn } from './activities.ts';
import { RankedDrawPage } from './RankedDrawPage.ts';

/** A trail through the fallen leaves, which a deer follows. */
export class FunnyTreasureView extends RankedDrawPage {
  protected readonly row = autumn;
}
