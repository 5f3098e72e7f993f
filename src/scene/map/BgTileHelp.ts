import { int } from '#core/globals';
import { GConfig } from '#core/tables/GConfig';

/** A place of the map's grid, and the tile of the picture that shows there. */
export interface TileVO {
  /** The folder of the picture, and its size. */
  mid: number | string;
  w: number;
  h: number;
  /** In map pixels. */
  x: number;
  y: number;
  /** Column and row of the tile in the picture. */
  bc: number;
  br: number;
  /** It is seen from behind, and `x` is its right edge. */
  isMirrored?: boolean;
}

export class BgTileHelp {
  /** Inside the picture each place has its own tile; around it the picture repeats. */
  static getTiteVO(mid: number | string, w: number, h: number, row: number, column: number): TileVO {
    return {
      mid,
      w,
      h,
      x: column * GConfig.$TILE_SIZE,
      y: row * GConfig.$TILE_SIZE,
      bc: wrap(column, w),
      br: wrap(row, h),
    };
  }

  /** The same beside a picture that goes on as its own reflection, so that no edge is seen. */
  static mirrored(mid: number | string, w: number, h: number, row: number, column: number): TileVO {
    const size = GConfig.$TILE_SIZE;
    const count = Math.ceil(w / size);
    const bc = column < 0 ? -1 - column : 2 * count - 1 - column;
    const x = (column < 0 ? 0 : 2 * w) - bc * size;
    return { mid, w, h, x, y: row * size, bc, br: row, isMirrored: true };
  }
}

/** The tile at this place of a side of the picture. */
function wrap(index: number, length: number): number {
  const size = GConfig.$TILE_SIZE;
  const at = index * size;
  const count = int((length - 1) / size) + 1;
  if (at < 0) return int(((at % length) + length) / size) % count;
  return (at + size > length ? int((at % length) / size) : index) % count;
}
