import { GoodsQuality } from '#core/data/GoodsQuality';
import { NumberUtil } from '#core/text/NumberUtil';
import type { DisplayObject, Label, Rectangle } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import { shrinkToStrip } from '../base/shrinkToFit.ts';
import { showPart } from '../dialogs/showPart.ts';
import type { Subject, SubjectView } from '../figure/SubjectView.ts';
import { GALLERY, SMALLEST_NAME } from '../look/index.ts';
import { showQuality } from './showQuality.ts';

/** What a card of a gallery shows. */
export interface GalleryLook extends Subject {
  name: string;
  quality?: number;
  /** In the upper left corner. */
  grade?: string | number;
  /** Above the end of the name: a second grade. */
  note?: string;
  /** Not the player's yet: a dark shape. `owned` says in place of the name how much there is: "32/50". */
  locked?: boolean;
  owned?: string;
  /** In use. */
  worn?: boolean;
  dot?: boolean;
}

const MARGIN = 12;
/** What isn't owned is a dark shape. */
const SHADE = 0x2c2826;

/** Somebody or something on show. What it shows of other records is for a subclass to say by `lookOf`. */
export class GalleryCell<T = GalleryLook> extends BaseItemRenderer<T> {
  declare groundRect: Rectangle;
  declare subjectView: SubjectView;
  declare gradeGroup: DisplayObject;
  declare gradeLab: Label;
  declare lockImg: DisplayObject;
  declare wornImg: DisplayObject;
  /** Small cards have neither. */
  declare noteLab: Label | undefined;
  declare nameLab: Label | undefined;
  declare redPointImg: DisplayObject;

  protected lookOf(record: T): GalleryLook {
    return record as GalleryLook;
  }

  protected override draw(data: T): void {
    const look = this.lookOf(data);
    const { name, quality = 1, grade = '', note = '', locked = false } = look;
    const { owned, worn = false, dot = false } = look;
    const hue = locked ? 0x5a5148 : GoodsQuality.getColorByQuality(quality);
    showQuality(this.groundRect, hue);
    this.subjectView.tint = locked ? SHADE : 0xffffff;
    this.subjectView.show(look);
    this.gradeLab.text = typeof grade === 'number' ? NumberUtil.grouped(grade) : grade;
    showPart(this.gradeGroup, grade !== '' && !locked);
    if (this.noteLab) this.noteLab.text = locked ? '' : note;
    // What can be had now has a dot, and no padlock before it.
    this.lockImg.visible = locked && !dot;
    this.wornImg.visible = worn;
    if (this.nameLab) {
      this.nameLab.text = (locked && owned) || name;
      shrinkToStrip(this.nameLab, GALLERY.width - MARGIN, SMALLEST_NAME);
    }
    this.redPointImg.visible = dot;
  }
}
