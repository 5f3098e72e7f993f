import { ChoicePopup } from '#activities/choices/ChoicePopup';

/** The choice of what stands in the niches of the tomb. */
export class TreasureTombPopUi extends ChoicePopup {
  protected override readonly tierKey = 'optionalgrand_';
  protected override readonly countKey = 'optional_grand16';
}
