import { Events, type Image } from '#engine';
import { TabFrame } from './TabFrame.ts';

/** A frame whose scene lies in another land on each of its tabs. */
export abstract class LandFrame extends TabFrame {
  declare landImg: Image;
  /** By tab the picture in `scene/`, and the light there. */
  protected abstract readonly lands: Readonly<Record<number, readonly [picture: string, light?: number]>>;

  override initView(): void {
    super.initView();
    this.toggles.addEventListener(Events.CHANGE, this.travel, this);
  }

  private travel(): void {
    const land = this.lands[this.tabIndex];
    if (!land) return;
    const [picture, light = 0xffffff] = land;
    this.landImg.source = `scene/${picture}.jpg`;
    this.landImg.tint = light;
  }
}
