import { DispatcherManager } from '#core/events/DispatcherManager';
import { GConfig } from '#core/tables/GConfig';
import { GConst } from '#core/tables/GConst';
import { KsEvent } from '#core/tables/KsEvent';
import { BitmapUtil } from '#core/visual/BitmapUtil';
import { Bitmap, type Texture } from '#engine';
import { BgTileHelp, type TileVO } from './BgTileHelp.ts';
import { folderOf } from './folderOf.ts';
import { TileCache, type TilePicture } from './TileCache.ts';

/** One tile of the background. As long as its picture is not there, it shows its piece of the map's thumbnail. */
export class BgTile extends Bitmap {
  readonly suffix = '.jpg';
  mapWidth = 0;
  mapHeight = 0;
  private thumb: Texture | null = null;
  /** Map pixels for each pixel of the thumbnail. */
  private thumbX = 1;
  private thumbY = 1;
  private url = '';
  /** Where the tile lies in the picture. */
  private pictureX = 0;
  private pictureY = 0;
  private isLoaded = false;
  private isMirrored = false;
  /** Used before the tile listens: the cache hears of a reconnection first, and forgets what had failed. */
  private readonly cache = TileCache.instance;

  constructor() {
    super();
    this.touchEnabled = false;
    DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
  }

  updateThumb(texture: Texture | null, scaleX: number, scaleY: number): void {
    this.thumb = texture;
    this.thumbX = scaleX;
    this.thumbY = scaleY;
    if (this.url && !this.isLoaded) this.showThumb();
  }

  /** Stands at a place of the map's grid. */
  updatePos(mapId: number | string, row: number, column: number): void {
    this.updateTile(BgTileHelp.getTiteVO(mapId, this.mapWidth, this.mapHeight, row, column));
  }

  /** Its left edge, whichever way it looks. */
  get leftEdge(): number {
    return this.isMirrored ? this.x - GConfig.$TILE_SIZE : this.x;
  }

  updateTile({ mid, x, y, bc, br, isMirrored = false }: TileVO): void {
    this.x = x;
    this.y = y;
    const url = folderOf(mid) + br + GConst.STR_ + bc + this.suffix;
    if (isMirrored !== this.isMirrored) this.scaleX *= -1;
    this.isMirrored = isMirrored;
    if (url === this.url) return;
    this.forget();
    this.url = url;
    this.pictureX = bc * GConfig.$TILE_SIZE;
    this.pictureY = br * GConfig.$TILE_SIZE;
    this.showThumb();
    this.cache.addCache(url);
    this.load();
  }

  recycle(): void {
    this.forget();
    this.texture = null;
    this.removeFromParent();
  }

  override dispose(): void {
    if (this.disposed) return;
    DispatcherManager.removeListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
    this.recycle();
    super.dispose();
  }

  private load(): void {
    this.cache.getDisplay(this.url, this.__loaded, this);
  }

  private __loaded(picture: TilePicture): void {
    if (picture.args !== this.url) return;
    this.isLoaded = true;
    this.texture = picture.data;
    this.scaleX = this.isMirrored ? -1 : 1;
    this.scaleY = 1;
  }

  /** A picture that could not be had may be there now. */
  private __reconnectHandler(): void {
    if (this.url && !this.isLoaded) this.load();
  }

  /** Without a thumbnail the tile is empty: what it showed before belongs to another place. */
  private showThumb(): void {
    const { thumb, thumbX, thumbY, pictureX: x, pictureY: y } = this;
    const isThere = thumb && x / thumbX < thumb.width && y / thumbY < thumb.height;
    const piece = {
      x: x / thumbX,
      y: y / thumbY,
      width: Math.min(GConfig.$TILE_SIZE, this.mapWidth - x) / thumbX,
      height: Math.min(GConfig.$TILE_SIZE, this.mapHeight - y) / thumbY,
    };
    this.texture = isThere ? BitmapUtil.drawToTexture(thumb, piece) : null;
    this.scaleX = this.isMirrored ? -thumbX : thumbX;
    this.scaleY = thumbY;
  }

  private forget(): void {
    if (this.url) this.cache.delCache(this.url);
    this.url = '';
    this.isLoaded = false;
  }
}
