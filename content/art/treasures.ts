import type { Draw } from './beastFace.ts';
import { apart, clear, disc, lighter, outwards, type Pen } from './canvas.ts';
import { vanishing } from './poses.ts';
import { paintPieces } from './relicKit.ts';
import { RELICS } from './relics.ts';
import { floating } from './wisps.ts';

/** The box in which relics are painted, and how large they float. */
const BOX = 200;
const SCALE = 0.42;
const LIGHTS = 5;

/** Lights on their way around something: those behind it come first. */
function circling(pen: Pen, x: number, y: number, start: number, colour: string, before: boolean): void {
  for (let i = 0; i < LIGHTS; i++) {
    const angle = start + (i / LIGHTS) * Math.PI * 2;
    if (Math.sin(angle) > 0 !== before) continue;
    const size = 2.6 + Math.sin(angle);
    disc(pen, x + Math.cos(angle) * 52, y + Math.sin(angle) * 15, size, lighter(colour, 0.55));
  }
}

/** A treasure that has woken. It floats in its own light, and small lights circle around it. */
export const woken =
  (relic: string): Draw =>
  (pen, turn, pose, colour) => {
    const { middle, drift, bites } = floating(pen, turn, pose, 52);
    const { x, y } = middle;
    const start = turn / 57 + pose.sway * 0.5;
    apart(pen, () => {
      vanishing(pen, pose);
      disc(pen, x, y, 56, outwards(pen, x, y, 56, clear(lighter(colour, 0.35), 0.5), clear(colour, 0)));
      circling(pen, x, y, start, colour, false);
      apart(pen, () => {
        pen.translate(x, y);
        pen.rotate((drift / 180) * Math.PI * (bites ? 5 : 1.2));
        pen.scale(SCALE, SCALE);
        pen.translate(-BOX / 2, -BOX / 2);
        paintPieces(pen, RELICS[relic](), 5);
      });
      circling(pen, x, y, start, colour, true);
    });
  };
