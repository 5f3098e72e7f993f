import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { type DisplayObject, type Scroller, Tween } from '#engine';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';

const { STEP_1, STEP_2, STEP_3, TYPE_SKILL_UP_FRAME_1, ID_TU_TASKS_GET_REWARD } = GuideConst;

const ROW_HEIGHT = 100;
/** Sub types count in tens, and three rows are in sight anyway. */
const ROWS_IN_SIGHT = 3;
const SCROLL_MS = 300;
const BETWEEN = 100;

/** Teaches to learn a skill, to place it and to raise all of them. */
export class NoviceActSkillUpgrade_1 extends Lesson {
  protected override report = TYPE_SKILL_UP_FRAME_1;
  protected override look: Arrow = { masked: true };
  protected override entry: Entry = { at: () => BottomToolsBar.instance.encircleBtn, text: 'guid28' };
  protected override steps: Steps = {
    [STEP_1]: (closeBtn?: DisplayObject) => (this.closeBtn = closeBtn),
    [STEP_2]: (oneKeyUpBtn: DisplayObject, oneKeyOnBtn: DisplayObject, scroller: Scroller) => {
      Object.assign(this, { oneKeyUpBtn, oneKeyOnBtn, scroller });
      this.choose();
    },
    [STEP_3]: (button: DisplayObject, subType: number) => (this.btnDict[subType] = button),
  };

  /** The learn buttons of the rows, by the skill's sub type. */
  private readonly btnDict: Record<number, DisplayObject> = {};
  private closeBtn?: DisplayObject;
  private oneKeyUpBtn?: DisplayObject;
  private oneKeyOnBtn?: DisplayObject;
  private scroller?: Scroller;

  constructor() {
    super();
    DispatcherManager.addListener(GEvent.ARROW_ONEKEY, this.choose, this);
  }

  override dispose(): void {
    DispatcherManager.removeListener(GEvent.ARROW_ONEKEY, this.choose, this);
    super.dispose();
  }

  /** What can be learnt comes first; then the skills are placed and raised. */
  private choose(): void {
    const ready = App.skill.skillActiveStatue as Record<number, unknown>;
    const subType = Object.keys(ready)
      .map(Number)
      .find((type) => ready[type]);
    if (subType === undefined) this.pointAtPlacing();
    else this.pointAtLearning(subType);
  }

  private pointAtLearning(subType: number): void {
    const { scroller } = this;
    if (!scroller) {
      this.point(this.btnDict[subType]);
      return;
    }
    const scrollV = Math.max(0, ROW_HEIGHT * (subType / 10 - ROWS_IN_SIGHT));
    Tween.get(scroller)
      .to({ scrollV }, SCROLL_MS)
      .wait(BETWEEN)
      .call(() => this.point(this.btnDict[subType]));
  }

  private pointAtPlacing(): void {
    this.chain([
      [this.oneKeyOnBtn, BETWEEN],
      [this.oneKeyUpBtn, BETWEEN],
      [this.closeBtn, SCROLL_MS],
    ]);
  }

  /** One arrow after the other, each some time after the tap on the one before; then the reward. */
  private chain([step, ...rest]: [target: DisplayObject | undefined, pause: number][]): void {
    if (!step) App.guide.do(ID_TU_TASKS_GET_REWARD);
    else this.point(step[0], { tap: () => this.later(step[1], () => this.chain(rest)) });
  }
}
