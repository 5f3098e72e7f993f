/*
 * Opens the festival tabs at a given place, and takes the title from the current entry.
 */
import { words } from '#activities/words';
import { App } from '#core/App';
import type { Label } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

/** The way to all festivals. */
export class ActivityEntryFrame extends TabFrame {
  declare titleLab: Label;

  /**
   * Anything that isn't a number, such as a missing index, opens tab 0.
   */
  override preData(index?: unknown): void {
    super.preData(Number.parseInt(String(index), 10) || 0);
  }

  protected override tabShown(): void {
    const name = words(App.funny.activityEntry?.describe);
    if (name) this.titleLab.text = name;
  }
}
