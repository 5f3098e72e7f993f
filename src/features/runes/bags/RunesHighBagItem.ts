import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { isGoldRune } from '#core/goods/runes';
import { RuneCell, type RuneMarks } from '../RuneCell.ts';

/** A rune to choose for a gold slot, or for a composition. */
export class RunesHighBagItem extends RuneCell {
  protected override marksOf(rune: GoodsInfo): RuneMarks {
    return { ticked: this.selected, dot: isGoldRune(rune) && App.rune.isHighShowRedPoint };
  }

  override selectedChange(): void {
    this.checkBtn.selected = this.selected;
  }
}
