import { ComConst } from '#core/tables/ComConst';
import { GConfig } from '#core/tables/GConfig';
import { GConst } from '#core/tables/GConst';
import { BitmapUtil } from '#core/visual/BitmapUtil';
import { Bitmap, type Texture } from '#engine';
import { BgTileHelp, type TileVO } from './BgTileHelp.ts';
import { TileCache, type TilePicture } from './TileCache.ts';

/** One tile of the background. Until its picture comes, it shows its piece of the map's thumbnail. */
export class BgTile extends Bitmap {
  readonly suffix = '.jpg';
  mapWidth = 0;
  mapHeight = 0;
  private thumb: Texture | null = null;
  /** Map pixels for each pixel of the thumbnail. */
  private thumbX = 1;
  private thumbY = 1;
  private url = '';

  constructor() {
    super();
    this.touchEnabled = false;
  }

  updateThumb(texture: Texture | null, scaleX: number, scaleY: number): void {
    this.thumb = texture;
    this.thumbX = scaleX;
    this.thumbY = scaleY;
  }

  /** Stands at a place of the map's grid. */
  updatePos(mapId: number | string, row: number, column: number): void {
    this.updateTile(BgTileHelp.getTiteVO(mapId, this.mapWidth, this.mapHeight, row, column));
  }

  updateTile({ mid, x, y, bc, br }: TileVO): void {
    this.x = x;
    this.y = y;
    const folder = ComConst.RES_URL + GConfig.PATH_MAP + mid + GConst.STR_DIR;
    const url = folder + br + GConst.STR_ + bc + this.suffix;
    if (url === this.url) return;
    this.forget();
    this.url = url;
    this.showThumb(bc * GConfig.$TILE_SIZE, br * GConfig.$TILE_SIZE);
    TileCache.instance.addCache(url);
    TileCache.instance.getDisplay(url, this.__loaded, this);
  }

  recycle(): void {
    this.forget();
    this.texture = null;
    this.removeFromParent();
  }

  override dispose(): void {
    if (this.disposed) return;
    this.recycle();
    super.dispose();
  }

  private __loaded(picture: TilePicture): void {
    if (picture.args !== this.url) return;
    this.texture = picture.data;
    this.scaleX = this.scaleY = 1;
  }

  private showThumb(x: number, y: number): void {
    const { thumb, thumbX, thumbY } = this;
    if (!thumb || x / thumbX >= thumb.width || y / thumbY >= thumb.height) return;
    const piece = {
      x: x / thumbX,
      y: y / thumbY,
      width: Math.min(GConfig.$TILE_SIZE, this.mapWidth - x) / thumbX,
      height: Math.min(GConfig.$TILE_SIZE, this.mapHeight - y) / thumbY,
    };
    this.texture = BitmapUtil.drawToTexture(thumb, piece);
    this.scaleX = thumbX;
    this.scaleY = thumbY;
  }

  private forget(): void {
    if (this.url) TileCache.instance.delCache(this.url);
    this.url = '';
  }
}
