import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { ImageIcon } from '#widgets/base/ImageIcon';

export interface SignLook {
  name: string;
  /** Its picture, and the one while it is chosen. */
  plain: string;
  chosen: string;
  dot: boolean;
}

/** A tab for one of the groups that the templates tell, by its number. Its look is `signTab`. */
export abstract class SignTab extends BaseItemRenderer<string | number> {
  declare signImg: ImageIcon;
  declare nameLab: Label;
  declare redPointImg: DisplayObject;
  /** After these its dot may answer otherwise. */
  protected abstract readonly events: readonly string[];

  /** The group. */
  get type(): number {
    return Number(this.data) || 0;
  }

  protected abstract lookOf(type: number): SignLook;

  override initEvent(): void {
    this.listen(this.events, this.dataChanged);
  }

  override dataChanged(): void {
    if (!this.initFinish || !this.type) return;
    const { name, plain, chosen, dot } = this.lookOf(this.type);
    this.signImg.source = this.selected ? chosen : plain;
    this.nameLab.text = name;
    this.redPointImg.visible = dot;
  }

  override selectedChange(): void {
    this.dataChanged();
  }
}
