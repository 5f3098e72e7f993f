import { neighbour } from '#core/neighbours';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { FigureView } from './FigureView.ts';
import { ownFigure } from './ownFigure.ts';
import type { Subject } from './SubjectView.ts';

interface Look {
  model: string;
  part: string;
  sex: number;
  offsetX: number;
  offsetY: number;
}

const goods = neighbour('goods', { getAvatarTransform: (_tid: number): Look | undefined => undefined });

/** The part of somebody that it changes, and its new model. */
function changeOf({ model, part, sex }: Look): [kind: string, model: string] {
  const isBody = !part || part === AvatarConsts.PART_BODY;
  return isBody ? [AvatarConsts.PART_BODY, `${model}${sex}`] : [part, model];
}

/** The player with goods on that change somebody's look. Other goods show nothing. */
export function figureOfGoods(tid: number): Subject['figure'] {
  const look = goods.getAvatarTransform(tid);
  return look?.model ? { ...ownFigure(), ...Object.fromEntries([changeOf(look)]) } : undefined;
}

/** What goods look like that change somebody's look. Other goods show nothing. */
export class ItemAvatarView extends FigureView {
  updateItem(tid: number): void {
    for (const kind of this.parts.keys()) this.updatePart(null, kind);
    const look = goods.getAvatarTransform(tid);
    if (!look?.model) return;
    this.anchorX = -look.offsetX;
    this.anchorY = -look.offsetY;
    const [kind, model] = changeOf(look);
    this.updatePart(model, kind);
  }
}
