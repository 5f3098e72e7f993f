/*
 * Draws one row of a result list, a faction's name beside its score, and registers the renderer
 * under the name by which a skin can ask for it.
 */
import { toChars } from '#core/globals';
import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** What a faction has won in the battle of the sects. */
export class ResultHarryItem extends BaseItemRenderer<{ faction: string; score: number }> {
  declare factionLab: Label;
  declare scoreLab: Label;

  override dataChanged(): void {
    // Without its labels or its data the row stays as it is.
    if (!this.factionLab || !this.data) return;
    this.factionLab.text = this.data.faction;
    this.scoreLab.text = toChars(this.data.score);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ResultHarryItem: ResultHarryItem;
  }
}

registerPart('ResultHarryItem', ResultHarryItem);
