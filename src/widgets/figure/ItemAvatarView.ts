import { neighbour } from '#core/neighbours';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { FigureView } from './FigureView.ts';

interface Look {
  model: string;
  part: string;
  sex: number;
  offsetX: number;
  offsetY: number;
}

const goods = neighbour('goods', { getAvatarTransform: (_tid: number): Look | undefined => undefined });

/** What goods look like that change somebody's look. Other goods show nothing. */
export class ItemAvatarView extends FigureView {
  updateItem(tid: number): void {
    for (const kind of this.parts.keys()) this.updatePart(null, kind);
    const look = goods.getAvatarTransform(tid);
    if (!look?.model) return;
    const kind = look.part || AvatarConsts.PART_BODY;
    this.anchorX = -look.offsetX;
    this.anchorY = -look.offsetY;
    this.updatePart(kind === AvatarConsts.PART_BODY ? `${look.model}${look.sex}` : look.model, kind);
  }
}
