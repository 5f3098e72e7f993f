/*
 * Leads the player from the role button to the merge popup of part 1 and ends with a tap on its
 * upgrade button. Steps 2 and 3 are started by ImmortalMergeView and MergeUpPopUI, which hand in
 * the buttons to point at.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { MainToolBar } from '#hud/main/MainToolBar';

/** From the role to the first merge of the immortal suit. */
export class NoviceImmSuit extends Lesson {
  protected override report = GuideConst.STORE_IMM_SUIT;
  protected override look: Arrow = { masked: true, text: 'guid68' };
  protected override entry: Entry = { at: () => MainToolBar.instance.roleBtn, text: 'guid67' };
  protected override steps: Steps = {
    [GuideConst.STEP_1]: { text: 'guid67' },
    [GuideConst.STEP_2]: { tap: () => void App.ui.popupByName(UIConst.SUPER_SUIT, 'MergeUpPopUI', 1) },
    [GuideConst.STEP_3]: (button) => this.later(1, () => this.point(button, { tap: 'end' })),
  };
}
