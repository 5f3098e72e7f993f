/*
 * Draws a rune with a tick box and changes App.rune.selectedGoods when its picture or box is
 * tapped. The tick is worked out from that list, so the cell keeps no choice of its own.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events } from '#engine';
import { MOST_MATERIALS } from '../core/runes.ts';
import { RuneCell, type RuneMarks } from '../RuneCell.ts';

/** A rune that may be eaten. A tap on its picture takes it or leaves it; one on its name only shows it. */
export class RunesChooseItem extends RuneCell {
  declare goodItem: DisplayObject;

  protected override marksOf(rune: GoodsInfo): RuneMarks {
    return { ticked: App.rune.selectedGoods.some(({ id }) => id === rune.id) };
  }

  override initEvent(): void {
    // The base class turns autoToggle off, which leaves the tick to dataChanged.
    super.initEvent();
    for (const part of [this.goodItem, this.checkBtn])
      part.addEventListener(Events.TOUCH_TAP, () => this.toggle(this.data));
  }

  private toggle(rune: GoodsInfo): void {
    const { rune: state } = App;
    const others = state.selectedGoods.filter(({ id }) => id !== rune.id);
    // If nothing was filtered out, the rune is new. With 10 chosen a new one is refused, while a
    // tap on a chosen one leaves 9.
    const isMore = others.length === state.selectedGoods.length;
    if (isMore && others.length >= MOST_MATERIALS) {
      msgTip(Language.getString('rune030'));
      return;
    }
    state.selectedGoods = isMore ? [...others, rune] : others;
    // Must follow the assignment, as the tick is read from selectedGoods.
    this.dataChanged();
    DispatcherManager.dispatch(GEvent.RUNE_SELECTLIST, 1);
  }
}
