/*
 * Starts the grid one tile before the one that holds the view's upper left corner, and lets places
 * outside the picture wrap round to tiles inside it.
 */
import { int } from '#core/globals';
import { GConfig } from '#core/tables/GConfig';
import { BgLayer } from './BgLayer.ts';
import type { BgTile } from './BgTile.ts';

/** Repeats its picture on all sides, however far the camera goes. */
export class BgNoborderLayer extends BgLayer {
  protected override updateTile(x: number, y: number): void {
    // At `x` -256 with tiles of 256 this is column -2.
    const column = int(x / GConfig.$TILE_SIZE) - 1;
    const row = int(y / GConfig.$TILE_SIZE) - 1;
    this.addTile(column, column + this.columns, row, row + this.rows);
  }

  protected override placeTile(tile: BgTile, row: number, column: number): void {
    // `updatePos` wraps row and column separately, so negative places are valid here.
    tile.updatePos(this.data.resId, row, column);
  }
}
