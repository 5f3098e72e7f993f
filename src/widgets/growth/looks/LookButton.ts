import { RaiseButton } from '../RaiseButton.ts';

/** Activates a look. Of one that the player has, it opens what raises it. */
export class LookButton extends RaiseButton {
  /** Set while the look is owned. */
  opens: (() => void) | null = null;

  override press(): void {
    if (this.opens) this.opens();
    else super.press();
  }
}
