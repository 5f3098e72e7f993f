import { instanceOf } from '#core/services';
import { PartsManager } from '../PartsManager.ts';
import { eightTrigrams, isComplete } from './growth.ts';

/** The old paintings that the player puts together. */
export class EightTrigramsManager extends PartsManager {
  protected override readonly parts = eightTrigrams;

  static get instance(): EightTrigramsManager {
    return instanceOf(EightTrigramsManager);
  }

  /** Whether a painting is complete. */
  isLastGradeMax(group: number): boolean {
    return isComplete(this, group);
  }
}
