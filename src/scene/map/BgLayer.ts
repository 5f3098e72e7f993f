import { int } from '#core/globals';
import { GConfig } from '#core/tables/GConfig';
import { StageManager } from '#core/time/StageManager';
import { Container, type Texture } from '#engine';
import type { LayerData } from '../MapData.ts';
import { BgTile } from './BgTile.ts';
import { BgTileHelp } from './BgTileHelp.ts';
import { THUMBNAIL } from './firstSight.ts';
import { folderOf } from './folderOf.ts';
import { TileCache, type TilePicture } from './TileCache.ts';

/** Pixels that a trembling view may stray. */
const NEAR = 32;

/** One picture of the background. Only the tiles around the view exist; those that leave it serve again elsewhere. */
export class BgLayer extends Container {
  protected data: Required<Pick<LayerData, 'resId' | 'w' | 'h'>> = { resId: 0, w: 0, h: 0 };
  private readonly tiles = new Map<string, BgTile>();
  private range = '';
  private _thumb: Texture | null = null;
  private thumbUrl = '';

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  /** How many rows and columns cover the view, with some to spare. */
  protected get rows(): number {
    return GConfig.$TILE_ROW;
  }

  protected get columns(): number {
    return GConfig.$TILE_COL;
  }

  /** Tiles show pieces of it until their own pictures come. */
  set thumb(thumb: Texture | null) {
    this._thumb = thumb;
    for (const tile of this.tiles.values()) this.giveThumb(tile);
  }

  updateData({ resId = 0, w = 0, h = 0 }: LayerData): void {
    this.data = { resId, w, h };
    this.forgetThumb();
    this.thumbUrl = folderOf(resId) + THUMBNAIL;
    TileCache.instance.addCache(this.thumbUrl);
    TileCache.instance.getDisplay(this.thumbUrl, this.__thumbLoaded, this);
  }

  /** The upper left corner of what the stage shows, in map pixels. */
  updateCamera(x: number, y: number): void {
    this.updateTile(x, y);
    this.hideUnseen(x, y);
  }

  override dispose(): void {
    if (this.disposed) return;
    for (const tile of this.tiles.values()) tile.dispose();
    this.tiles.clear();
    this.forgetThumb();
    super.dispose();
  }

  /**
   * Decides which tiles are needed. They begin a little before the view and end with the picture, unless the view reaches
   * over its sides: there they are mirrored, once.
   */
  protected updateTile(x: number, y: number): void {
    const size = GConfig.$TILE_SIZE;
    const column = Math.max(0, int(x / size) - 1);
    const row = Math.max(0, int(y / size) - 1);
    const last = int((this.data.w - 1) / size);
    const right = Math.floor((x + StageManager.stageWidth - 1) / size);
    this.addTile(
      x < 0 ? Math.max(Math.floor(x / size), -1 - last) : column,
      right > last ? Math.min(right, 2 * last + 1) : Math.min(column + this.columns, last),
      row,
      Math.min(row + this.rows, int((this.data.h - 1) / size)),
    );
  }

  /** Shows the tiles of these columns and rows, ends included, and no others. */
  protected addTile(firstColumn: number, lastColumn: number, firstRow: number, lastRow: number): void {
    const range = [firstColumn, lastColumn, firstRow, lastRow].join();
    if (range === this.range) return;
    this.range = range;
    const wanted = new Map<string, [row: number, column: number]>();
    for (let row = firstRow; row <= lastRow; row++)
      for (let column = firstColumn; column <= lastColumn; column++)
        wanted.set(`${row},${column}`, [row, column]);
    const spare: BgTile[] = [];
    for (const [place, tile] of this.tiles) {
      if (wanted.delete(place)) continue;
      this.tiles.delete(place);
      spare.push(tile);
    }
    for (const [place, [row, column]] of wanted) {
      const tile = spare.pop() ?? this.createTile();
      this.tiles.set(place, tile);
      this.placeTile(tile, row, column);
    }
    for (const tile of spare) tile.dispose();
  }

  protected placeTile(tile: BgTile, row: number, column: number): void {
    const { resId, w, h } = this.data;
    if (column >= 0 && column * GConfig.$TILE_SIZE < w) tile.updatePos(resId, row, column);
    else tile.updateTile(BgTileHelp.mirrored(resId, w, h, row, column));
  }

  /** Tiles that lie ready around the view are drawn only once it comes near them. */
  private hideUnseen(x: number, y: number): void {
    if (!this.stage) return;
    const reach = GConfig.$TILE_SIZE + NEAR;
    const right = x + this.stage.stageWidth / this.scaleX + NEAR;
    const bottom = y + this.stage.stageHeight / this.scaleY + NEAR;
    for (const tile of this.tiles.values())
      tile.visible =
        tile.leftEdge > x - reach && tile.leftEdge < right && tile.y > y - reach && tile.y < bottom;
  }

  private createTile(): BgTile {
    const tile = this.addChild(new BgTile());
    tile.mapWidth = this.data.w;
    tile.mapHeight = this.data.h;
    this.giveThumb(tile);
    return tile;
  }

  private giveThumb(tile: BgTile): void {
    const thumb = this._thumb;
    if (thumb) tile.updateThumb(thumb, this.data.w / thumb.width, this.data.h / thumb.height);
    else tile.updateThumb(null, 1, 1);
  }

  private __thumbLoaded({ args, data }: TilePicture): void {
    if (args === this.thumbUrl) this.thumb = data ?? null;
  }

  private forgetThumb(): void {
    if (this.thumbUrl) TileCache.instance.delCache(this.thumbUrl);
    this.thumbUrl = '';
  }
}
