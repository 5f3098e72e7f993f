/*
 * Shows one building, with its place at the middle of the picture's foot. `start` sets the place,
 * asks for the picture and hands the view to the avatar layer; the picture is shifted once its
 * size is known.
 */
import { App } from '#core/App';
import { ComConst } from '#core/tables/ComConst';
import { GConfig } from '#core/tables/GConfig';
import { Container } from '#engine';
import { BitmapIcon } from '#widgets/base/BitmapIcon';
import type { Building } from '../MapData.ts';

/** A building that stands on the map, beneath everybody who walks there. */
export class BuildView extends Container {
  private readonly picture = this.addChild(new BitmapIcon());
  private isStarted = false;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    // Registered before `start` sets a source, so that no completion is missed.
    this.picture.loadCompleteCall(this.__loaded, this);
  }

  /** Happens once. Its place is the middle of its foot. */
  start(building?: Building | null): void {
    if (!building || this.isStarted) return;
    this.isStarted = true;
    const { key, x = 0, y = 0 } = building;
    this.x = x;
    this.y = y;
    this.picture.source = ComConst.RES_URL + GConfig.PATH_BUILD + key;
    App.avatarLayer.addEffect(this, true);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.isStarted = false;
    this.picture.dispose();
    super.dispose();
  }

  private __loaded(): void {
    // A picture of 256 by 256 goes to -128, -256, which puts its foot on the view's own origin.
    this.picture.x = -this.picture.width / 2;
    this.picture.y = -this.picture.height;
  }
}
