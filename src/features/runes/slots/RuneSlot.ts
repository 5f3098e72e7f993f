/*
 * Paints a single slot from the rune that App.rune holds under its number. The owner sets the
 * number through the skin and calls refresh after each change, as the slot listens to nothing by
 * itself. Each refresh works out the picture, padlock, halo, name and dot anew, so calling it
 * again does no harm.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { Button, type DisplayObject, type Image, type Label, type Path } from '#engine';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import { gradeOf } from '../core/runes.ts';
import { isGoldSlot, slotChapter } from '../core/slots.ts';
import { isHungry, isOpen, isWaiting } from './rules.ts';

const EMPTY = 'rune_json.rune_add_img_png';

/** A place for a rune: on the wheel, or one of the golden ones within it. */
export class RuneSlot extends Button {
  declare haloPath: Path;
  declare lockImg: ImageIcon;
  declare padlockImg: Image;
  declare nameGroup: DisplayObject;
  declare nameLab: Label;
  /** From 1 on. */
  slot = 0;

  /** Shows what is there now. */
  refresh(): void {
    const { slot } = this;
    const rune = App.rune.runeIn(slot);
    const open = isOpen(slot);
    this.lockImg.source = rune ? IconManager.getRuneIcon(GoodsTemplate.iconId(rune.tid)) : EMPTY;
    this.lockImg.alpha = open ? 1 : 0.45;
    this.padlockImg.visible = !open;
    this.haloPath.visible = !!rune;
    // An empty slot keeps the old halo colour, which doesn't show because the halo is hidden.
    if (rune) this.haloPath.lineColor = GoodsQuality.getColorByQuality(rune.quality);
    this.nameLab.textColor = rune ? Color.F : Color.xebe6d5;
    // A rune's grade goes first, even in a closed slot. An open empty slot says nothing, and a
    // closed one names its condition, such as "Ch. 4" in English.
    this.nameLab.text = rune ? String(gradeOf(rune)) : open ? '' : this.condition;
    // Without text the plate behind the name is hidden too, as for a closed golden slot.
    showPart(this.nameGroup, this.nameLab.text !== '');
    // The dot stands for two things: a rune in the bag fits here, or the inlaid one can be
    // strengthened.
    showDot(this, isWaiting(slot) || isHungry(rune));
  }

  /** The screen tells itself what opens a golden one. */
  private get condition(): string {
    return isGoldSlot(this.slot) ? '' : Language.getString('runes_slot_chapter', slotChapter(this.slot));
  }
}
