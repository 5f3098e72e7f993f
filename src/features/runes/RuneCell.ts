import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';
import type { CheckBox, DisplayObject, Label } from '#engine';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { showPart } from '#widgets/dialogs/showPart';
import { gradeOf, isChip, isLocked } from './core/runes.ts';

/** What the card of a rune shows besides the rune. */
export interface RuneMarks {
  dot?: boolean;
  /** Whether its box is ticked. Without it the card has no box. */
  ticked?: boolean;
}

/** How a rune looks on any card. */
export function cardOf(rune: GoodsInfo): GalleryLook {
  return {
    relic: String(rune.icon),
    name: rune.name,
    quality: rune.quality,
    grade: isChip(rune) ? '' : gradeOf(rune),
    worn: rune.btype === Bag.RUNES,
  };
}

/** A rune in a list. Rows of records that hold one say which it is. */
export class RuneCell<T = GoodsInfo> extends GalleryCell<T> {
  declare nameTxt: Label;
  declare padlockImg: DisplayObject;
  declare checkBtn: CheckBox;

  protected runeOf(record: T): GoodsInfo {
    return record as GoodsInfo;
  }

  protected marksOf(_record: T): RuneMarks {
    return {};
  }

  protected override lookOf(record: T): GalleryLook {
    return { ...cardOf(this.runeOf(record)), dot: this.marksOf(record).dot };
  }

  override initEvent(): void {
    this.checkBtn.autoToggle = false;
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const { ticked } = this.marksOf(this.data);
    const rune = this.runeOf(this.data);
    this.nameTxt.text = rune.name;
    this.padlockImg.visible = isLocked(rune);
    showPart(this.checkBtn, ticked !== undefined);
    this.checkBtn.selected = !!ticked;
  }
}
