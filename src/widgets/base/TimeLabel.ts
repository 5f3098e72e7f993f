import { Color } from '#core/tables/Color';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { countdown } from '#core/time/later';
import { Label } from '#engine';

export interface TimeTexts {
  /** The key of a text that takes the time left; without one the time stands alone. */
  left?: TextKey;
  /** The key of the text for afterwards. */
  over?: TextKey;
  /** Something is lost then: the text for afterwards stands in red. */
  loses?: true;
  /** How the seconds are written. */
  format?: (seconds: number) => string;
  /** Runs when the time is over. */
  onEnd?: () => void;
}

/** Counts down to a second of the server's clock, for as long as it lives. */
export class TimeLabel extends Label {
  private stop: (() => void) | null = null;
  private ownColor: number | null = null;

  /** Another end takes the place of the one before. */
  countTo(
    end: number,
    { left, over, loses, format = DateUtil.formatDateBySec4, onEnd }: TimeTexts = {},
  ): void {
    this.halt();
    this.ownColor ??= this.textColor;
    this.textColor = this.ownColor;
    const show = (seconds: number) => {
      const time = format(seconds);
      if (seconds > 0) this.text = left ? Language.getString(left, time) : time;
      else this.text = over ? Language.getString(over) : '';
      if (loses && seconds <= 0) this.textColor = Color.C;
    };
    this.stop = countdown(this, end, show, onEnd);
  }

  /** Stands still with what it shows. */
  halt(): void {
    this.stop?.();
    this.stop = null;
  }

  override dispose(): void {
    this.halt();
    super.dispose();
  }
}
