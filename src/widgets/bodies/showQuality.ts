import type { Rectangle } from '#engine';
import { mix } from '../look/index.ts';

const DARK = 0x17131a;

/** Gives the ground behind somebody or something the colour of its quality: a glow in the dark, and a bright border. */
export function showQuality(ground: Rectangle, hue: number): void {
  ground.color = mix(hue, DARK, 0.5);
  ground.colorTo = mix(hue, DARK, 0.84);
  ground.lineColor = mix(hue, 0xffffff, 0.15);
}
