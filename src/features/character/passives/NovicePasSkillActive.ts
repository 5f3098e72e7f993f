/*
 * Leads the player to the list of passive skills: to a tab button, an item's icon and then the
 * first row of the list. If the tab at index 1 is already selected, the first step ends the lesson
 * instead of pointing.
 */
import { GuideConst } from '#core/tables/GuideConst';
import type { DisplayObject, List } from '#engine';
import { type Entry, Lesson, type Steps } from '#guide/Lesson';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';

const { STEP_1, STEP_2, STEP_3, STEP_4, STEP_5, TYPE_PSKILL_UP_FRAME } = GuideConst;
const PAGE = 1;
const ROWS_READY = 50;

/** Teaches to learn a passive skill. @protocol */
export class NovicePasSkillActive extends Lesson {
  protected override report = TYPE_PSKILL_UP_FRAME;
  protected override look = { text: 'guid19' } as const;
  protected override entry: Entry = { at: () => BottomToolsBar.instance.encircleBtn };
  protected override steps: Steps = {
    [STEP_1]: (tabs?: { selectedIndex: number }, button?: DisplayObject) => {
      if (tabs?.selectedIndex === PAGE) this.dispose();
      else this.point(button, { missing: 'end' });
    },
    [STEP_2]: (item?: { iconView?: DisplayObject }) => this.point(item?.iconView),
    [STEP_3]: (icons?: List) => {
      // The first list given is kept, so a repeated call schedules no second pointer. A call
      // without a list stores nothing and lets a later one through.
      if (this.icons) return;
      this.icons = icons;
      this.later(ROWS_READY, () => this.point(icons?.getRendererAt(0), { masked: true }));
    },
    [STEP_4]: { masked: true, tap: 'end' },
    [STEP_5]: 'end',
  };
  private icons?: List;
}
