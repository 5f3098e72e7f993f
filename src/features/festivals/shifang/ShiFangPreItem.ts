/*
 * Names one floor in the preview's list and shows the player's current floor at full strength, the
 * others slightly faded. Floor numbers start at 1, so 0 draws nothing.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A floor of the pagoda, to look into. */
export class ShiFangPreItem extends BaseItemRenderer<number | undefined> {
  declare nameLab: Label;

  override dataChanged(): void {
    const { data: floor, initFinish } = this;
    if (!initFinish || !floor) return;
    this.nameLab.text = Language.getString('shifang_floor', floor);
    this.alpha = floor === App.shifang.getLv() ? 1 : 0.85;
  }
}
