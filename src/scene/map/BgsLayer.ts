import { Container, type Texture } from '#engine';
import type { MapData } from '../MapData.ts';
import { BgLayer } from './BgLayer.ts';
import { TileCache } from './TileCache.ts';

/** The pictures of the background, one over the other. */
export class BgsLayer extends Container {
  protected mode = 0;
  private readonly layers: BgLayer[] = [];
  private lastX = Number.NaN;
  private lastY = Number.NaN;

  set thumb(thumb: Texture | null) {
    for (const layer of this.layers) layer.thumb = thumb;
  }

  /** Happens once. A picture that says nothing of itself is as large as the map and lies in its folder. */
  updateData({ layers = [], mode = 0, mapId, resId, w, h }: MapData): void {
    if (this.layers.length) return;
    this.mode = mode;
    for (const data of layers) {
      const layer = this.addChild(new BgLayer());
      layer.updateData({ resId: resId || mapId, w, h, ...data });
      this.layers.push(layer);
    }
  }

  updateCamera(x: number, y: number): void {
    if (x === this.lastX && y === this.lastY) return;
    this.updateTile(x, y);
    for (const layer of this.layers) layer.updateCamera(x, y);
  }

  /** Remembers where the view is, without moving it there. */
  updateTile(x: number, y: number): void {
    this.lastX = x;
    this.lastY = y;
  }

  override dispose(): void {
    if (this.disposed) return;
    for (const layer of this.layers) layer.dispose();
    super.dispose();
    TileCache.instance.gc();
  }
}
