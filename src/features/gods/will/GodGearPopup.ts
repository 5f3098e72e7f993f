/*
 * Ties the piece popup to the gear of the gods. The icon is found through the template's cost,
 * which is read as the number of a good, not an amount.
 */
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { IconManager } from '#widgets/base/IconManager';
import { PiecePopup } from '#widgets/tips/GearPopup';
import { godGear } from '../core/growth/gods.ts';

/** Makes and raises a piece that a god wears. */
export class GodGearPopup extends PiecePopup {
  protected override readonly growth = godGear as Growth;

  protected override iconOf(piece: number): string {
    return IconManager.getGoodsBigIconURL(Number(templateOf(godGear, piece)?.cost));
  }
}
