import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { type Entry, Lesson, type Steps } from '#guide/Lesson';
import { hasTurnTask } from '#guide/turnTask';
import { MainToolBar } from '#hud/main/MainToolBar';

const { STEP_1, STEP_2, STEP_3 } = GuideConst;
const ACTIVATES = 500;
/** Until the rows show what has been claimed. */
const CLAIMED = 1000;

/** Teaches to take the rewards of a level of the script, and then to activate it. */
export class NoviceActiveGod extends Lesson {
  protected override report = GuideConst.ACTIVE_GOD;
  protected override look = { masked: true };
  protected override entry: Entry = {
    at: () => MainToolBar.instance.godScriptBtn,
    text: 'guid62',
    when: () => hasTurnTask() && !App.ui.existUI,
  };
  protected override steps: Steps = {
    [STEP_1]: {},
    [STEP_2]: (button: DisplayObject, index: number) => {
      this.btnDict[index] = button;
      this.choose();
    },
    [STEP_3]: (button: DisplayObject) => {
      this.actBtn = button;
      this.choose();
    },
  };
  /** The buttons of rewards that wait, by their rows. */
  private btnDict: Record<number, DisplayObject> = {};
  private actBtn: DisplayObject | null = null;

  override next(): void {
    if (this.entry.when?.()) super.next();
    else if (!App.ui.getUIById(UIConst.GOD_SCRIPT)) NoviceArrowManager.instance.dispose();
  }

  override dispose(): void {
    this.btnDict = {};
    super.dispose();
  }

  /** The first reward that still waits, and after the last one the level. */
  private choose(): void {
    const [index, reward] =
      Object.entries(this.btnDict).find(([, { visible, disposed }]) => visible && !disposed) ?? [];
    const { actBtn } = this;
    if (reward) this.point(reward, { tap: () => this.claim(Number(index)) });
    else if (actBtn) this.later(ACTIVATES, () => this.point(actBtn, { tap: 'end' }));
    else this.dispose();
  }

  /** The row is gone with its reward, and the next ones report anew; the last one has the level reported. */
  private claim(index: number): void {
    delete this.btnDict[index];
    this.later(CLAIMED, () => this.choose());
  }
}

/** Teaches to find the meridians on the board. @protocol */
export class NoviceTotemsUpgrade extends Lesson {
  protected override report = GuideConst.TOMTEMS_UPGRADE;
  protected override look = { masked: true };
  protected override entry: Entry = { at: () => MainToolBar.instance.godScriptBtn, text: 'guid42' };
  protected override steps: Steps = { [STEP_1]: {}, [STEP_2]: { tap: 'end' } };
}
