import { GuideConst } from '#core/tables/GuideConst';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { MainToolBar } from '#hud/main/MainToolBar';

/** By way of the god script to somebody to marry. @protocol */
export class NoviceMarry extends Lesson {
  protected override report = GuideConst.MARRY;
  protected override look: Arrow = { masked: true };
  protected override entry: Entry = { at: () => MainToolBar.instance.godScriptBtn, text: 'guid63' };
  protected override steps: Steps = { [GuideConst.STEP_1]: { text: 'guid64', tap: 'end' } };
}
