import { spring } from './activities.ts';
import { RankedDrawPage } from './RankedDrawPage.ts';

/** A peach tree in bloom, whose branches a crane visits. */
export class XianYuView extends RankedDrawPage {
  protected readonly row = spring;
}
