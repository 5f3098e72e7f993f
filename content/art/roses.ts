import { apart, type Canvas, chance, clear, disc, outwards, type Pen, picture } from './canvas.ts';
import { paintPieces } from './relicKit.ts';
import { roseOf } from './relicsOfNature.ts';

/** How many roses fly, and how large the one in the middle grows. */
const BURSTS: Readonly<Record<string, { roses: number; middle: number }>> = {
  charm_putong: { roses: 9, middle: 0.42 },
  charm_gaoji: { roses: 22, middle: 0.6 },
};

const SIZE = 320;
const PETALS = 26;
const REDS = ['#e0432f', '#f47a8e', '#ffb3c6', '#c92f45'];
/** A rose is painted in a box of this size. */
const BOX = 200;

function rose(pen: Pen, x: number, y: number, scale: number, turn: number): void {
  apart(pen, () => {
    pen.translate(x, y);
    pen.rotate(turn);
    pen.scale(scale, scale);
    pen.translate(-BOX / 2, -BOX / 2);
    paintPieces(pen, roseOf(), 5);
  });
}

/** Thrown up from the middle, and falling at the end. */
function flight(time: number, angle: number, reach: number): readonly [x: number, y: number] {
  const far = reach * (1 - (1 - time) ** 2.4);
  return [Math.cos(angle) * far, Math.sin(angle) * far + SIZE * 0.2 * time * time];
}

function moment(pen: Pen, time: number, name: string): void {
  const { roses, middle } = BURSTS[name];
  const roll = chance(name);
  const left = 1 - time ** 3;
  const light = SIZE * 0.5 * Math.min(1, time * 3);
  disc(pen, 0, 0, light, outwards(pen, 0, 0, light, clear('#fff0f4', 0.75 * left), clear('#ff8ac0', 0)));
  pen.globalAlpha = left;
  for (let i = 0; i < PETALS; i++) {
    const [x, y] = flight(time, roll() * Math.PI * 2, SIZE * (0.25 + roll() * 0.22));
    apart(pen, () => {
      pen.translate(x, y);
      pen.rotate(roll() * 6 + time * 5);
      pen.scale(1, 0.55);
      disc(pen, 0, 0, 4 + roll() * 5, REDS[i % REDS.length]);
    });
  }
  for (let i = 0; i < roses; i++) {
    const angle = ((i + roll() * 0.6) / roses) * Math.PI * 2;
    const [x, y] = flight(time, angle, SIZE * (0.2 + roll() * 0.2));
    rose(pen, x, y, 0.1 + roll() * 0.12, angle + time * 2.5);
  }
  // The one in the middle swells, rests, and goes with the others.
  const grown = middle * Math.min(1, time * 4) * (1 + 0.12 * Math.sin(time * 14) * left);
  if (grown > 0.01) rose(pen, 0, 0, grown, 0.12 * Math.sin(time * 9));
}

/** Of a wedding: blossoms that fall without an end, each as often as it likes while the picture plays once. */
const WEDDING = 'jiehun_hua';
const BLOSSOMS = 30;
const PINKS = ['#ffd0de', '#f8a5cc', '#ffffff', '#f47a8e'];

function blossoms(pen: Pen, time: number): void {
  const roll = chance(WEDDING);
  for (let i = 0; i < BLOSSOMS; i++) {
    const [x, start, size, turn] = [roll() - 0.5, roll(), 3 + roll() * 3, roll() * 6];
    const fallen = (start + time * (1 + (i % 2))) % 1;
    const sway = 0.05 * Math.sin((time + start) * 2 * Math.PI);
    apart(pen, () => {
      pen.translate((x + sway) * SIZE, (fallen - 0.5) * SIZE);
      pen.rotate(turn + time * 2 * Math.PI);
      pen.globalAlpha = Math.sin(fallen * Math.PI) ** 0.5;
      for (let petal = 0; petal < 5; petal++) {
        pen.rotate((2 * Math.PI) / 5);
        apart(pen, () => {
          pen.translate(size * 0.6, 0);
          pen.scale(1, 0.7);
          disc(pen, 0, 0, size * 0.55, PINKS[i % PINKS.length]);
        });
      }
      disc(pen, 0, 0, size * 0.25, '#ffe58a');
    });
  }
}

/** Roses that burst over the screen, or blossoms that fall; nothing for other animations. */
export function roseStrip(plain: string, frames: number): Canvas | undefined {
  if (plain !== WEDDING && !Object.hasOwn(BURSTS, plain)) return undefined;
  return picture(SIZE * frames, SIZE, (pen) => {
    for (let frame = 0; frame < frames; frame++) {
      apart(pen, () => {
        pen.beginPath();
        pen.rect(frame * SIZE, 0, SIZE, SIZE);
        pen.clip();
        pen.translate((frame + 0.5) * SIZE, SIZE / 2);
        if (plain === WEDDING) blossoms(pen, frame / frames);
        else moment(pen, (frame + 0.5) / frames, plain);
      });
    }
  });
}
