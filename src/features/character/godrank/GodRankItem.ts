/*
 * Draws one rank of the ladder from the state that GodRankFrame hands over, and registers itself
 * under the name that the skin uses as item renderer.
 */
import { type DisplayObject, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

interface Rank {
  /** Counted from 0. */
  index: number;
  isActive: boolean;
  /** It can be reached now. */
  dot?: boolean;
}

/** A god rank on its ring. */
export class GodRankItem extends BaseItemRenderer<Rank> {
  declare iconImg: ImageIcon;
  declare nameLab: Label;
  declare maskImg: DisplayObject;
  declare redPointImg: DisplayObject;

  protected override draw({ index, isActive, dot = false }: Rank): void {
    // Pictures and shown numbers count from 1, the index from 0.
    this.iconImg.source = IconManager.getGodRankItem(index + 1);
    this.nameLab.text = String(index + 1);
    // The dark cover lies over ranks not yet reached.
    this.maskImg.visible = !isActive;
    this.redPointImg.visible = dot;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    GodRankItem: GodRankItem;
  }
}

registerPart('GodRankItem', GodRankItem);
