import { GObj } from '#core/GObj';
import { int } from '#core/globals';
import { Container, Shape } from '#engine';
import { MeanEffect } from '#widgets/base/MeanEffect';

const INTERVAL = 100;

/** A round gauge: water in a flask, whose surface is as wide as the flask is at its height. */
export class BubbleBar extends Container {
  private readonly bubbleMask = this.addChild(new Shape());
  private readonly contentGroup = this.addChild(new Container());
  private bodyEff: MeanEffect | null = null;
  private waterEff: MeanEffect | null = null;
  private radius = 0;
  private pro = 0;

  /** Takes the animations of the water and of its surface, which reaches `surfaceAnchorY` above the water. */
  setData(radius: number, bodyEffect: string, surfaceEffect: string, surfaceAnchorY: number): void {
    this.radius = radius;
    this.width = this.height = 2 * radius;
    this.bubbleMask.clear();
    this.bubbleMask.fillCircle(radius, radius, radius, 0xffffff);
    this.contentGroup.mask = this.bubbleMask;
    GObj.disposeObject(this.bodyEff);
    GObj.disposeObject(this.waterEff);
    this.bodyEff = this.play(bodyEffect);
    this.waterEff = this.play(surfaceEffect);
    this.waterEff.anchorY = surfaceAnchorY;
    this.update();
  }

  /** From 0 to 100. */
  set progress(percent: number) {
    this.pro = Math.min(Math.max(percent, 0), 100);
    this.update();
  }

  private play(name: string): MeanEffect {
    const effect = this.contentGroup.addChild(GObj.create(MeanEffect));
    effect.touchEnabled = effect.touchChildren = false;
    effect.setComputeHandler(this.update, this);
    effect.start(name, INTERVAL);
    return effect;
  }

  /** Runs again when the pictures of an animation have come. */
  private update(): void {
    const { bodyEff, waterEff, radius } = this;
    if (!bodyEff?.width || !waterEff?.width) return;
    const top = 2 * radius - int(((2 * radius) / 100) * this.pro);
    const scale = Math.sqrt(1 - ((50 - this.pro) / 50) ** 2);
    bodyEff.x = radius - bodyEff.width / 2;
    waterEff.scaleX = waterEff.scaleY = scale;
    waterEff.x = radius - (waterEff.width * scale) / 2;
    bodyEff.y = waterEff.y = top;
  }
}
