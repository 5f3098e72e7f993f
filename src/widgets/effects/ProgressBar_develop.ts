import { App } from '#core/App';
import { ProgressBar } from '#engine';

const ROLL_SPEED = 3;
const FULL = 100;

/**
 * A bar that rolls up to its value in percent, and over its end when a level was gained on the way: write `grade`
 * before `targetValue`.
 */
export class ProgressBar_develop extends ProgressBar {
  /** A level was gained, and the bar has still to fill up for it. */
  isUpGrade = false;
  isPlaying = false;
  /** It has shown a value: the next one rolls. */
  isFinish = false;
  private speed = ROLL_SPEED;
  private target = 0;
  private _grade: number | undefined;

  get targetValue(): number {
    return this.target;
  }

  /** The first value shows at once. */
  set targetValue(value: number | undefined) {
    this.target = value ?? 0;
    if (this.isPlaying) return;
    if (!this.isFinish) {
      this.isFinish = true;
      this.value = this.target;
    } else {
      this.isPlaying = true;
      App.enterFrame.registeEnterFrame(this.roll, this);
    }
  }

  get grade(): number | undefined {
    return this._grade;
  }

  set grade(grade: number | undefined) {
    if (this._grade !== undefined && grade !== undefined && grade > this._grade) this.isUpGrade = true;
    this._grade = grade;
  }

  /** Percent for each sixtieth of a second. */
  get rollSpeed(): number {
    return this.speed;
  }

  set rollSpeed(speed: number | undefined) {
    if (speed) this.speed = speed;
  }

  /** Forgets value and grade. */
  init(): void {
    this.halt();
    this.value = this.target = 0;
    this.isUpGrade = this.isFinish = false;
    this._grade = undefined;
  }

  override dispose(): void {
    this.halt();
    super.dispose();
  }

  private halt(): void {
    this.isPlaying = false;
    App.enterFrame.unRegisteEnterFrame(this.roll, this);
  }

  private roll(): void {
    const next = this.value + this.speed * App.enterFrame.steps;
    if (this.isUpGrade) {
      // The full bar is seen for a frame before it begins anew.
      this.isUpGrade = next < FULL;
      this.value = Math.min(next, FULL);
    } else if (next >= this.target) {
      this.value = this.target;
      this.halt();
    } else this.value = next;
  }
}
