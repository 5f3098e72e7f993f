import { zup } from '#core/zup';
import { BgNoborderLayer } from './BgNoborderLayer.ts';

/**
 * Draws its picture larger or smaller, with the upper left corner of the view in its place. So what is small lies far
 * away, and moves past slowly; the view reaches over the edges of such a picture, so it repeats.
 */
export class BgScaleLayer extends BgNoborderLayer {
  private _scale = 1;
  private cameraX = 0;
  private cameraY = 0;

  protected override get rows(): number {
    return Math.ceil(super.rows / this._scale);
  }

  protected override get columns(): number {
    return Math.ceil(super.columns / this._scale);
  }

  get scale(): number {
    return this._scale;
  }

  set scale(scale: number) {
    if (scale === this._scale) return;
    this._scale = scale;
    super.scaleX = super.scaleY = scale;
    this.place();
  }

  override get scaleX(): number {
    return super.scaleX;
  }

  override set scaleX(_scale: number) {
    zup.warn('A layer of the background is scaled by `scale`.');
  }

  override get scaleY(): number {
    return super.scaleY;
  }

  override set scaleY(_scale: number) {
    zup.warn('A layer of the background is scaled by `scale`.');
  }

  override updateCamera(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
    this.place();
    super.updateCamera(x, y);
  }

  private place(): void {
    this.x = (1 - this._scale) * this.cameraX;
    this.y = (1 - this._scale) * this.cameraY;
  }
}
