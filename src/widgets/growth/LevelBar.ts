import type { Growth } from '#core/growth/Growth';
import type { LevelProgress } from '#core/growth/levelProgress';
import { pointsProgress } from '#core/growth/pointsProgress';
import { player } from '#core/growth/raiseState';
import { type ProgressBar, Tween } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { followGrowth } from './followGrowth.ts';

/** One full bar, and all of them together where many grades are gained. */
const FILL = 200;
const LONGEST = 2000;

/** The way to the next grade. Grades that were gained fill the bar, one after the other, before it shows how things are. */
export class LevelBar extends BaseUI {
  declare proBar: ProgressBar;
  private show = () => {};
  private grade: number | undefined;

  /** Shows the points of a part, and changes with them from then on. */
  follow<State extends object>(growth: Growth<State>, part: number): void {
    this.grade = undefined;
    this.show = () =>
      this.play(growth.grade(player.stateOf(growth), part), (grade) => pointsProgress(growth, part, grade));
    followGrowth(this, growth, () => this.show());
    this.initData();
  }

  override initData(): void {
    if (this.initFinish) this.show();
  }

  /** Shows a grade and the progress within it; the grades since the last one pass by. */
  play(grade: number, progressAt: (grade: number) => LevelProgress): void {
    const { proBar } = this;
    const gained = Math.max(grade - (this.grade ?? grade), 0);
    // The first one was on its way already.
    const passed = gained && Math.max(gained - 1, 1);
    this.grade = grade;
    Tween.removeTweens(proBar);
    const way = Tween.get(proBar);
    for (let past = grade - passed; past < grade; past++) {
      way
        .call(() => this.draw(progressAt(past).text, 0))
        .to({ value: 100 }, Math.min(FILL, LONGEST / passed));
    }
    const settle = () => {
      const { text, percent } = progressAt(grade);
      this.draw(text, percent);
    };
    if (passed) way.call(settle);
    else settle();
  }

  override dispose(): void {
    if (this.proBar) Tween.removeTweens(this.proBar);
    super.dispose();
  }

  private draw(text: string, percent: number): void {
    this.proBar.labelFunction = () => text;
    this.proBar.value = percent;
  }
}
