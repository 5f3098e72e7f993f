import { type DisplayObject, Ease, Tween } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';

const GROWS = 1000;

/** Has a part come out of nothing, along one side. */
export function grow(part: DisplayObject, side: 'width' | 'height', full: number): void {
  if (part.visible) return;
  showPart(part, true);
  part[side] = 0;
  Tween.get(part).to({ [side]: full }, GROWS, Ease.elasticOut);
}
