/*
 * Describes a lesson as a table of steps for Lesson to run, from the head item through the SETNAME
 * and CELESTIAL windows to the end.
 */
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { ResourcesBar } from '#hud/resources/ResourcesBar';
import { type Entry, Lesson, type Steps } from '../Lesson.ts';

const { SETTING_GUIDE, STEP_1, STEP_2, STEP_3 } = GuideConst;

/** A walk through the settings. */
export class NoviceSettingConfigClose extends Lesson {
  protected override report = SETTING_GUIDE;
  /**
   * A function, so the bar is looked up when the entry is asked for.
   */
  protected override entry: Entry = { at: () => ResourcesBar.instance.headItem };
  protected override steps: Steps = {
    [STEP_1]: {},
    [STEP_2]: { tap: () => this.closeHop(UIConst.SETNAME, { tap: () => this.closeHop(UIConst.CELESTIAL) }) },
    [STEP_3]: 'end',
  };
}
