import { AvatarConsts } from '#core/tables/AvatarConsts';
import { FigureView } from '#widgets/figure/FigureView';

/** A boss on a screen. It stands there whatever it wears, and never enters a map. */
export class FigureBattleView extends FigureView {
  override updatePart(
    resId: string | number | null | undefined,
    kind: string = AvatarConsts.PART_BODY,
  ): void {
    super.updatePart(resId, kind);
    const part = this.getPart(kind);
    if (part) part.action = AvatarConsts.ACTION_STAND;
  }

  show(): void {}
  hide(): void {}
}
