import { DrawPage } from '#activities/draws/DrawPage';
import { godPool } from './activities.ts';

/** Eleven prizes around a hot spring, which a water lily sprite crosses. */
export class GodPoolView extends DrawPage {
  protected readonly row = godPool;
}
