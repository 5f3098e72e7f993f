import { GObj } from '#core/GObj';
import { EffectData } from '#core/tables/EffectData';
import type { Container } from '#engine';
import { MeanEffect } from '../base/MeanEffect.ts';

/** An animation that takes the size of its place, whatever size it was drawn at. */
export class FittedEffect extends MeanEffect {
  override init(): void {
    this.touchEnabled = this.touchChildren = false;
    Object.assign(this.bitmap, { left: 0, right: 0, top: 0, bottom: 0 });
  }
}

/** How far a light runs beyond what it surrounds. */
const REACH = 6;

/** A light that runs around a button, until it is disposed: somebody should look there. */
export function surround(button: Container): FittedEffect {
  const light = button.addChild(GObj.create(FittedEffect));
  Object.assign(light, { left: -REACH, right: -REACH, top: -REACH, bottom: -REACH });
  light.start(EffectData.SURROUND_MC);
  return light;
}
