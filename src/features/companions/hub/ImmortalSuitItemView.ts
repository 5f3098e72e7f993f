import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import { type DisplayObject, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { levelOf } from './suit.ts';

/** A part of the gear that partners wear. */
export interface SuitPart {
  piece: GoodsInfo | undefined;
  /** The piece that belongs there first. */
  icon: string | number | undefined;
  isLocked: boolean;
  dot: boolean;
}

/** The place of such a part: the worn piece with its level, or the shape of what belongs there. */
export class ImmortalSuitItemView extends BaseItemRenderer<SuitPart> {
  declare item: BaseItemView;
  declare bgImg: ImageIcon;
  declare lockImg: DisplayObject;
  declare redPointImg: DisplayObject;

  protected override draw(data: SuitPart): void {
    const { piece, icon, isLocked, dot } = data;
    this.item.specialNumTxt = piece ? Language.getString('specia002', levelOf(piece.tid)) : '';
    this.item.data = piece;
    this.bgImg.source = piece || !icon ? null : IconManager.getGoodsIconURL(icon);
    this.lockImg.visible = isLocked;
    this.redPointImg.visible = dot;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmortalSuitItemView: ImmortalSuitItemView;
  }
}

registerPart('ImmortalSuitItemView', ImmortalSuitItemView);
