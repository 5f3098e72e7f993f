import type { GoodsInfo } from '#core/data/GoodsInfo';
import { IconManager } from '#widgets/base/IconManager';
import { GrowthCell } from '#widgets/growth/GrowthCell';
import { pieceLook } from './SlotGrid.ts';

/** A slot on its own: the piece that is worn there, or another one. */
export class StoreItemView extends GrowthCell {
  private slot = 0;
  private piece: GoodsInfo | null = null;

  get equipType(): number {
    return this.slot;
  }

  set equipType(slot: number) {
    this.slot = slot;
    this.look = pieceLook(slot);
  }

  get data(): GoodsInfo | null {
    return this.piece;
  }

  /** The piece on show; without one the place is empty. */
  set data(piece: GoodsInfo | null | undefined) {
    this.piece = piece ?? null;
    this.look = piece ? { icon: IconManager.getGoodsIconURL(piece.icon), quality: piece.quality } : {};
  }

  /** Writes a grade of evolution on it. */
  updateEvoTip(grade: number): void {
    this.look = { ...this.look, grade: grade > 0 ? `+${grade}` : '' };
  }
}
