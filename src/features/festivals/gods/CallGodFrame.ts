import { ActivityFrame } from '#activities/ActivityFrame';
import type { FunnyVo } from '#activities/FunnyVo';
import { callGod } from './activities.ts';
import { mayCall } from './calls.ts';

/** The gods who can be called now, a tab each. */
export class CallGodFrame extends ActivityFrame {
  protected override readonly activities = [callGod];

  protected override get shown(): FunnyVo[] {
    return super.shown.filter(mayCall);
  }
}
