import { GoodsQuality } from '#core/data/GoodsQuality';
import type { DisplayObject, Image, Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import { BaseUI } from '../base/BaseUI.ts';
import type { ImageIcon } from '../base/ImageIcon.ts';
import { showPart } from '../dialogs/showPart.ts';

/** What a cell shows of something that can be raised. */
export interface CellLook {
  icon?: string | null;
  quality?: number;
  /** Not the player's yet: dark, under a lock. */
  locked?: boolean;
  /** At the lower corner: a grade, a count. */
  grade?: string | number;
  /** In use. */
  worn?: boolean;
  dot?: boolean;
  /** Under the cell. */
  text?: string;
}

/** The square that shows a skill, a companion, a treasure: whatever the player raises. */
export class GrowthCell extends BaseUI {
  declare qualityImg: Image;
  declare iconImg: ImageIcon;
  declare shadeImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare gradeLab: Label;
  declare wornImg: DisplayObject;
  declare dotImg: DisplayObject;
  declare textLab: Label;
  private shown: CellLook = {};

  get look(): CellLook {
    return this.shown;
  }

  set look(look: CellLook | null | undefined) {
    this.shown = look ?? {};
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish) return;
    const { icon, quality = 1, locked = false, grade = '', worn = false, dot = false, text } = this.shown;
    this.iconImg.source = icon;
    this.qualityImg.source = GoodsQuality.getQualityTexture(quality);
    this.shadeImg.visible = locked && !!icon;
    this.lockImg.visible = locked;
    this.gradeLab.text = String(grade);
    this.wornImg.visible = worn;
    this.dotImg.visible = dot;
    this.textLab.text = text ?? '';
    showPart(this.textLab, text !== undefined);
  }
}

/** A cell as the row of a list. What it shows of a record is for a subclass to say. */
export abstract class GrowthRow<T> extends BaseItemRenderer<T> {
  declare cell: GrowthCell;

  protected abstract lookOf(record: T): CellLook;

  override dataChanged(): void {
    if (this.initFinish) this.cell.look = this.data === undefined ? null : this.lookOf(this.data);
  }
}
