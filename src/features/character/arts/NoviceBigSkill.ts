/*
 * Guides the player from the role button on the main bar to activating a big skill, and then out
 * of the frame again. The second step is started by BigSkillView, which hands over its own button
 * as the target.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import type { Button } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { type Entry, Lesson, type Steps } from '#guide/Lesson';
import { MainToolBar } from '#hud/main/MainToolBar';

const { STEP_1, STEP_2, TYPE_BIG_SKILL } = GuideConst;

/** Leads to the great arts, and to the one that waits there. */
export class NoviceBigSkill extends Lesson {
  protected override report = TYPE_BIG_SKILL;
  protected override answers = true;
  protected override look = { text: 'guid33', masked: true } as const;
  protected override entry: Entry = {
    at: () => MainToolBar.instance.roleBtn,
    tap: () => NoviceArrowManager.instance.hideMask(),
  };
  protected override steps: Steps = {
    [STEP_1]: {},
    [STEP_2]: { tap: () => this.leave() },
  };

  private leave(): void {
    // The open frame may be none or another one; the closing hint is given only for BigSkillFrame,
    // and tapping its close button ends the lesson.
    const frame = App.ui.getExistUIFrame() as { id?: string; closeBtn?: Button } | undefined;
    if (frame?.id === 'BigSkillFrame')
      this.point(frame.closeBtn, { text: undefined, direction: '', tap: 'end' });
  }
}
