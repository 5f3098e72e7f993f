import { GObj } from '#core/GObj';
import { StageManager } from '#core/time/StageManager';
import { Container } from '#engine';
import { BgMode, type LayerData, type MapData } from '../MapData.ts';
import { BgLayer } from './BgLayer.ts';
import { BgNoborderLayer } from './BgNoborderLayer.ts';
import { BgScaleLayer } from './BgScaleLayer.ts';
import { BuildView } from './BuildView.ts';
import { TileCache } from './TileCache.ts';

/** The pictures of the background, one over the other, and the buildings on them. */
export class BgsLayer extends Container {
  protected mode = 0;
  private readonly layers: BgLayer[] = [];
  private readonly buildings: BuildView[] = [];
  private lastX = Number.NaN;
  private lastY = Number.NaN;
  /** The size of the view that the pictures were last laid out for. */
  private seenWidth = 0;
  private seenHeight = 0;

  /** Happens once. A picture that says nothing of itself is as large as the map and lies in its folder. */
  updateData({ layers = [], buildings = [], mode = 0, mapId, resId, w, h }: MapData): void {
    if (this.layers.length || !layers.length) return;
    this.mode = mode;
    for (const data of layers) {
      const layer = this.addChild(this.createLayer(data));
      layer.updateData({ resId: resId || mapId, w, h, ...data });
      this.layers.push(layer);
    }
    for (const building of buildings) {
      const view = GObj.create(BuildView);
      view.start(building);
      this.buildings.push(view);
    }
  }

  updateCamera(x: number, y: number): void {
    const { stageWidth, stageHeight } = StageManager;
    const isSameSize = stageWidth === this.seenWidth && stageHeight === this.seenHeight;
    if (isSameSize && x === this.lastX && y === this.lastY) return;
    this.seenWidth = stageWidth;
    this.seenHeight = stageHeight;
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
    for (const view of [...this.layers, ...this.buildings]) view.dispose();
    super.dispose();
    TileCache.instance.gc();
  }

  private createLayer({ scale = 1 }: LayerData): BgLayer {
    if (scale !== 1) return Object.assign(new BgScaleLayer(), { scale });
    return this.mode & BgMode.noborder ? new BgNoborderLayer() : new BgLayer();
  }
}
