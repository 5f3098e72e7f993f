import { ToggleButton } from './ToggleButton.ts';

/** A box to tick, with its text beside it. */
export class CheckBox extends ToggleButton {
  protected override readonly lookName = 'CheckBox';
}
