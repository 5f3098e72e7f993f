import { immortalSteps } from './growth.ts';
import { PartUpPopUI } from './PartUpPopUI.ts';

/** Takes one part to its next step. */
export class EvoluUpPopUI extends PartUpPopUI {
  protected override readonly row = immortalSteps;
  protected override readonly deed = 'immortal_step';
}
