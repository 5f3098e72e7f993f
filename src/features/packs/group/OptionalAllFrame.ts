import { ActivityFrame } from '#activities/ActivityFrame';
import type { FunnyVo } from '#activities/FunnyVo';
import { optionalAlls } from './activities.ts';
import { chestsNow } from './chests.ts';

/** The chests that the combined pack leads to, a tab each. */
export class OptionalAllFrame extends ActivityFrame {
  protected override readonly activities = optionalAlls;

  protected override get shown(): FunnyVo[] {
    return chestsNow();
  }

  /** Whoever asks for a tab beyond the last one gets that. */
  override preData(tabIndex?: unknown): void {
    super.preData(Math.min(Math.max(Number(tabIndex) || 0, 0), Math.max(this.shown.length - 1, 0)));
  }
}
