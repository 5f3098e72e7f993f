/*
 * Holds lessons that lead a new player from the bottom bar to the skills and have one or all of
 * them raised. Screens report steps, and a lesson answers with an arrow, a wait or its end.
 * `RaiseOneSkill` carries the common path: it picks a row of the list, then points at the button
 * that raises. Its subclasses say only which row and how the last arrow behaves. The order
 * matters, as later steps use buttons and lists that earlier ones have kept.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GuideConst } from '#core/tables/GuideConst';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { type DisplayObject, Events, ItemEvent, type ItemRenderer, type List, type Scroller } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';

const { STEP_1, STEP_2, STEP_3, STEP_4, ID_TU_TASKS_GET_REWARD } = GuideConst;

/** Until the screen of a tap is there. */
const SOON = 50;
const ROWS_READY = 100;
const AFTER_TAP = 1;
const REWARD_WAIT = 300;
const LEAVE_WAIT = 1000;

/**
 * Looks up the instance at the moment of the tap, not while the module loads.
 */
const hideMask = () => NoviceArrowManager.instance.hideMask();
const toSkills = (tap?: () => void): Entry => ({
  at: () => BottomToolsBar.instance.encircleBtn,
  text: 'guid28',
  masked: true,
  tap,
});

/** Raises all skills with one press, on the page of the active ones. @protocol */
export class NoviceActSkillUpgrade extends Lesson {
  protected override report = GuideConst.TYPE_SKILL_UP_FRAME;
  protected override answers = true;
  protected override entry = toSkills(hideMask);
  protected override steps: Steps = {
    // Without a page or its button the lesson ends, instead of waiting for a tap that can't come.
    [STEP_1]: (page?: { oneKeyBtn?: DisplayObject }) =>
      this.point(page?.oneKeyBtn, { text: 'guid51', masked: true, missing: 'end' }),
    [STEP_2]: () => this.closeHop(UIConst.SEALEDBOOK, {}, ROWS_READY),
    [STEP_3]: 'end',
  };
}

/** Chooses a learnt skill, and raises it where it is shown in full. */
abstract class RaiseOneSkill extends Lesson {
  protected override report = GuideConst.TYPE_SKILL_UP_FRAME_1;
  protected override answers = true;
  protected override entry = toSkills(hideMask);
  protected override steps: Steps = {
    // A call with neither argument does go on: `missing: 'end'` then ends the lesson.
    [STEP_1]: (button?: DisplayObject, list?: List) => {
      // The frame names its close button, for another lesson.
      if (button && !list) return;
      this.itemList = list;
      this.point(button, {
        masked: true,
        missing: 'end',
        // The mask goes at once, but the choice waits until the screen has had time to appear.
        tap: () => {
          hideMask();
          this.later(SOON, () => this.choose());
        },
      });
    },
    [STEP_2]: (_raiseAll: unknown, _place: unknown, scroller?: Scroller) => {
      // A list from the first step is kept; the scroller only helps out where there was none.
      this.itemList ??= scroller?.viewport as List | undefined;
      // The rows come with the next frame.
      this.later(ROWS_READY, () => this.choose());
    },
    [STEP_3]: (button?: DisplayObject) => {
      // Rows report here, too, what can be learnt.
      if (this.hasChosen) this.point(button, { masked: true, missing: 'end', ...this.last });
    },
    [STEP_4]: 'end',
  };
  /** Which entry of the list it takes. */
  protected abstract readonly place: number;
  /** The arrow at the button that raises. */
  protected abstract readonly last: Arrow;
  private itemList?: List;
  /**
   * Set once a row has been picked. Until then the third step is ignored, because rows report it
   * for their own learn buttons as well.
   */
  private hasChosen = false;

  private choose(): void {
    const { itemList: list, place } = this;
    const skill = list?.dataProvider?.getItemAt(place) as UpgradeTemp | undefined;
    const row = list?.getRendererAt(place) as (ItemRenderer & { infoBtn?: DisplayObject }) | null | undefined;
    // Missing for a skill that isn't learnt, and 0 is no better: both end the lesson below, since
    // there is nothing to raise.
    const grade =
      skill && App.skill.getActSkillInfoBySonType(UpgradeTemplate.getSubTypeByTid(skill.tid))?.grade;
    if (!list || !row || !grade) {
      this.dispose();
      return;
    }
    list.selectedIndex = place;
    // Sends the tap that the player didn't make, so that listeners of the list act as if the row
    // had been touched.
    list.dispatchEvent(new ItemEvent(Events.ITEM_TAP, row));
    this.hasChosen = true;
    this.point(row.infoBtn, { text: 'guid28', masked: true });
  }
}

/** @protocol */
export class NoviceActSkillUpgrade_1_1 extends RaiseOneSkill {
  /**
   * Places count from 0, so this is the second row, while the other lesson takes the first.
   */
  protected override readonly place = 1;
  protected override readonly last: Arrow = { text: 'guid28', tap: 'end' };
}

/** @protocol */
export class NoviceActSkillUpgrade_3 extends RaiseOneSkill {
  protected override readonly place = 0;
  protected override readonly last: Arrow = {
    text: 'guid35',
    // Leaves some time to see the result, then closes the screens before the lesson itself ends.
    tap: () =>
      this.later(LEAVE_WAIT, () => {
        App.ui.closeAll();
        this.dispose();
      }),
  };
}

/** Raises all skills, leaves, and goes on to the reward. @protocol */
export class NoviceActSkillUpgrade_2 extends Lesson {
  protected override report = GuideConst.ONEKEY_UPGRADE_SKILL;
  protected override look: Arrow = { masked: true };
  protected override entry = toSkills();
  protected override steps: Steps = {
    // Only keeps the button. It has to come before the second step, whose tap leads to `leave` and
    // needs it there.
    [STEP_1]: (closeBtn?: DisplayObject) => {
      this.closeBtn = closeBtn;
    },
    [STEP_2]: { tap: () => this.later(AFTER_TAP, () => this.leave()) },
  };
  private closeBtn?: DisplayObject;

  /**
   * The reward's lesson starts a little after the tap that closes the screen, not together with
   * it.
   */
  private leave(): void {
    this.point(this.closeBtn, {
      tap: () => this.later(REWARD_WAIT, () => App.guide.do(ID_TU_TASKS_GET_REWARD)),
    });
  }
}
