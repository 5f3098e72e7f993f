/*
 * A frame with the tomb as its single activity, which asks the server for news on it while setting
 * up.
 */
import { ActivityFrame } from '#activities/ActivityFrame';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { tomb } from './activities.ts';

/** The tombs that are open. */
export class TreasureTombFrame extends ActivityFrame {
  protected override readonly activities = [tomb];

  override initData(): void {
    super.initData();
    FunnyMsgProxy.sendOptionalGrand('own_choice_grid_1');
  }
}
