import type { RewardSteps } from '#core/growth/rewardSteps';
import type { Group, ProgressBar } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { StepBox, type StepRewards } from './StepBox.ts';

/** How wide a box is. */
const BOX = 60;

/**
 * `rewardSteps` as a bar with a box at each step:
 *
 *     <Part is="StepBar" id="stepBar" width={444} />
 *     this.stepBar.show(steps(), { preview: (index) => `87_${index + 1}`, claim: Proxy.sendBox, answer: [GEvent.BOX] });
 *
 * The steps stand at equal distances, and the bar fills from one to the next. For a box alone there is `StepBox`, whose
 * data is `{ ...steps().next, rewards }`.
 */
export class StepBar extends BaseUI {
  declare proBar: ProgressBar;
  declare boxGroup: Group;
  private readonly boxes: StepBox[] = [];

  /** Call it again whenever something was reached or claimed. */
  show({ steps, value }: RewardSteps, rewards: StepRewards): void {
    if (!this.initFinish) this.completeSkin();
    while (this.boxes.length < steps.length) this.boxes.push(this.boxGroup.addChild(new StepBox()));
    const width = this.width - BOX;
    for (const [place, box] of this.boxes.entries()) {
      const step = steps[place];
      box.visible = !!step;
      box.x = (width * (place + 1)) / steps.length;
      if (step) box.data = { ...step, rewards };
    }
    this.proBar.value = 100 * progressOf(steps, value);
  }
}

/** The share of the bar: between two steps as far as the value is between their needs. */
export function progressOf(steps: readonly { need: number }[], value: number): number {
  const ahead = steps.findIndex(({ need }) => need > value);
  if (ahead < 0) return 1;
  const from = steps[ahead - 1]?.need ?? 0;
  return (ahead + (value - from) / (steps[ahead].need - from)) / steps.length;
}
