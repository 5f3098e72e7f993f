import { ActivityFrame } from '#activities/ActivityFrame';
import type { FunnyVo } from '#activities/FunnyVo';
import { optionalBuys } from './activities.ts';
import { isOpenTo } from './chests.ts';

/** Packs of one's choice. Some are only for those who have recharged enough. */
export class OptionalBuyFrame extends ActivityFrame {
  protected override readonly activities = optionalBuys;

  protected override get shown(): FunnyVo[] {
    return super.shown.filter(isOpenTo);
  }
}
