import { DrawPage } from '#activities/draws/DrawPage';
import { mill } from './activities.ts';

/** A water mill with a prize in each bucket. */
export class FunnyTreasureViewNew extends DrawPage {
  protected readonly row = mill;
}
