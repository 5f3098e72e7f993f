import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { RuneCell, type RuneMarks } from '../RuneCell.ts';

/** A rune in the bag, lit where it does better than what is in the slot. */
export class RunesBagItem extends RuneCell {
  protected override marksOf(rune: GoodsInfo): RuneMarks {
    return { dot: RedPointUtils.checkRuneBagItemRedPoint(rune, ...App.rune.openArr) };
  }
}
