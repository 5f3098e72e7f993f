import { apart, type Canvas, chance, clear, disc, mix, outwards, type Pen, picture } from './canvas.ts';
import { LAND } from './route.ts';

const DEEP = '#5d9fd2';
const BRIGHT = '#8fc6ea';
const SHADE = '#a9c9e6';
const LIGHT = '#fffdf6';

/** Draws around a point, and once more wherever that reaches over the edge, so that the picture can be repeated. */
function wrapped(x: number, y: number, reach: number, draw: (x: number, y: number) => void): void {
  const places = (at: number) => [at - LAND, at, at + LAND].filter((p) => p > -reach && p < LAND + reach);
  for (const atX of places(x)) for (const atY of places(y)) draw(atX, atY);
}

function glow(pen: Pen, x: number, y: number, radius: number, colour: string, alpha: number): void {
  wrapped(x, y, radius, (atX, atY) =>
    disc(pen, atX, atY, radius, outwards(pen, atX, atY, radius, clear(colour, alpha), clear(colour, 0))),
  );
}

/** A cloud from above and a little from the side: puffs in a flat heap, each with the light on its shoulder. */
export function cloud(pen: Pen, x: number, y: number, size: number, roll: () => number): void {
  glow(pen, x + size * 0.3, y + size * 0.55, size * 1.25, mix(DEEP, '#1c3a63', 0.5), 0.28);
  const puffs = Array.from({ length: 22 }, () => {
    const [angle, way] = [roll() * Math.PI * 2, Math.sqrt(roll())];
    return {
      x: x + Math.cos(angle) * way * size,
      y: y + Math.sin(angle) * way * size * 0.4,
      radius: size * (0.5 - way * 0.26) * (0.75 + roll() * 0.4),
    };
  }).sort((a, b) => a.y - b.y);
  for (const { x: px, y: py, radius } of puffs) {
    wrapped(px, py, radius, (atX, atY) => {
      const fill = outwards(pen, atX - radius * 0.3, atY - radius * 0.45, radius * 1.6, LIGHT, LIGHT, SHADE);
      disc(pen, atX, atY, radius, fill);
    });
  }
}

/** A bank of mist around a point: thin at both ends, and flat. */
export function mist(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  roll: () => number,
  colour = '#ffffff',
): void {
  const unit = width / 292;
  for (let i = 0; i < 26; i++) {
    const along = (i + roll()) / 26;
    const swell = Math.sin(along * Math.PI);
    const radius = ((26 + roll() * 34) * swell + 8) * unit;
    apart(pen, () => {
      pen.translate(x + (along - 0.5) * width, y + (roll() - 0.5) * 56 * swell * unit);
      pen.scale(1.5, 0.8);
      disc(pen, 0, 0, radius, outwards(pen, 0, 0, radius, clear(colour, 0.44), clear(colour, 0)));
    });
  }
}

/** The sea of clouds under those who fly. It has no end: its edges fit each other. */
export function paintCloudSea(): Canvas {
  const roll = chance('sea of clouds');
  const anywhere = () => [roll() * LAND, roll() * LAND] as const;
  return picture(LAND, LAND, (pen) => {
    pen.fillStyle = DEEP;
    pen.fillRect(0, 0, LAND, LAND);
    for (let i = 0; i < 60; i++)
      glow(pen, ...anywhere(), 170 + roll() * 260, i % 3 ? BRIGHT : '#4a86bd', 0.5);
    // Thin veils lie deeper than the clouds.
    for (let i = 0; i < 90; i++) glow(pen, ...anywhere(), 60 + roll() * 130, '#ffffff', 0.28);
    const clouds = Array.from({ length: 46 }, () => [...anywhere(), 60 + roll() ** 2 * 150] as const);
    for (const [x, y, size] of clouds.sort((a, b) => a[1] - b[1])) cloud(pen, x, y, size, roll);
  });
}
