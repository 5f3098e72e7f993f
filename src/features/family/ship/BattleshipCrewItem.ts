import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { BattleshipPlayerVo } from './BattleshipManager.ts';

/** Somebody on board; whoever has fallen is pale. */
export class BattleshipCrewItem extends BaseItemRenderer<BattleshipPlayerVo> {
  declare headCell: HeadCell;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    this.headCell.showPlayer(this.data);
    this.skinState = this.data.status ? 'dead' : '';
  }
}
