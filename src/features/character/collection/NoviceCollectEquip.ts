/*
 * A guide lesson that leads from the role button to wearing gear and on to the collection, where a
 * tap ends it.
 */
import { GuideConst } from '#core/tables/GuideConst';
import type { DisplayObject } from '#engine';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { MainToolBar } from '#hud/main/MainToolBar';

const { STEP_1, STEP_2, COLLECT_EQUIP } = GuideConst;
const WORN = 1;

/** Teaches to wear all that is better, and then shows the collection. @protocol */
export class NoviceCollectEquip extends Lesson {
  protected override report = COLLECT_EQUIP;
  protected override look: Arrow = { masked: true };
  protected override entry: Entry = { at: () => MainToolBar.instance.roleBtn, text: 'guid61' };
  protected override steps: Steps = {
    // The second arrow waits for the tap on the first button and a short delay, so the two are not
    // shown together.
    [STEP_1]: (wearBtn?: DisplayObject | null, gatherBtn?: DisplayObject) =>
      this.point(wearBtn, { tap: () => this.later(WORN, () => this.point(gatherBtn)) }),
    [STEP_2]: { tap: 'end' },
  };
}
