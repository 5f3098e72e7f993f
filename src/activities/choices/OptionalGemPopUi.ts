import { ChoicePopup } from './ChoicePopup.ts';

/** The choice of gems: an activity of type 20169. */
export class OptionalGemPopUi extends ChoicePopup {}
