/*
 * Draws one person of a ship's crew as a head, and takes the 'dead' skin as soon as the status of
 * the entry is not 0.
 */
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { BattleshipPlayerVo } from './BattleshipManager.ts';

/** Somebody on board; whoever has fallen is pale. */
export class BattleshipCrewItem extends BaseItemRenderer<BattleshipPlayerVo> {
  declare headCell: HeadCell;

  protected override draw(data: BattleshipPlayerVo): void {
    this.headCell.showPlayer(data);
    this.skinState = data.status ? 'dead' : '';
  }
}
