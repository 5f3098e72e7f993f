/*
 * Draws a rune as food for stars and lets a tap tick it. The tick is written into the
 * `StarMaterial` row, from which the window reads its choice. `RUNE_SELECTLIST` then makes the
 * window count again and set `App.rune.isFullStar`, which the next tap here consults.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { Events, type Image, type Label } from '#engine';
import { starPicture, starTier } from '../core/runeLines.ts';
import { starsOf } from '../core/runes.ts';
import { RuneCell, type RuneMarks } from '../RuneCell.ts';

/** What `RUNE_SELECTLIST` says of this material. */
export const UPSTAR = 2;

/** A rune that may be eaten for its stars. */
export interface StarMaterial {
  goods: GoodsInfo;
  selected: boolean;
}

export class RunesUpstarItem extends RuneCell<StarMaterial> {
  declare starImg: Image;
  declare starTxt: Label;

  protected override runeOf({ goods }: StarMaterial): GoodsInfo {
    return goods;
  }

  protected override marksOf({ selected }: StarMaterial): RuneMarks {
    return { ticked: selected };
  }

  override initEvent(): void {
    super.initEvent();
    this.addEventListener(Events.TOUCH_TAP, () => this.toggle(this.data));
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const stars = starsOf(this.data.goods);
    this.starImg.source = starPicture(starTier(stars), true);
    this.starTxt.text = String(stars);
  }

  private toggle(material: StarMaterial): void {
    // Just ticking is barred when the stars are full. Taking a tick away must stay possible, or a
    // full choice could not be changed.
    if (!material.selected && App.rune.isFullStar) {
      msgTip(Language.getString('rune018'));
      return;
    }
    material.selected = !material.selected;
    App.rune.starGoods = material;
    // The row is changed in place and its list is not told, so the cell redraws itself.
    this.dataChanged();
    DispatcherManager.dispatch(GEvent.RUNE_SELECTLIST, UPSTAR);
  }
}
