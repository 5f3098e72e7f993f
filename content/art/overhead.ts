import { apart, chance, clear, darker, disc, downwards, lighter, mix, outwards, type Pen } from './canvas.ts';

// What reaches into a land from above, at the size of a page.

const LEAF = '#6fae7f';
const BARK = '#6a5540';

/** A bough from the stem's top to one side, thinner and thinner. */
function bough(pen: Pen, from: number, top: number, to: number, end: number, width: number): void {
  pen.beginPath();
  pen.moveTo(from - width / 2, top + width);
  pen.quadraticCurveTo(between(from, to, 0.35), end - 4, to, end);
  pen.quadraticCurveTo(between(from, to, 0.4), end + width * 0.6, from + width / 2, top + width * 2);
  pen.closePath();
  pen.fillStyle = darker(BARK, 0.18);
  pen.fill();
}

const between = (from: number, to: number, part: number) => from + (to - from) * part;

/** A twig that hangs down, with narrow leaves on both sides. */
function twig(pen: Pen, x: number, y: number, length: number, colour: string, roll: () => number): void {
  const sway = (roll() - 0.5) * 16;
  const at = (part: number) => [x + sway * part * part, y + length * part] as const;
  pen.beginPath();
  pen.moveTo(x, y);
  pen.quadraticCurveTo(x, y + length / 2, ...at(1));
  pen.lineWidth = 0.9;
  pen.strokeStyle = darker(colour, 0.25);
  pen.stroke();
  for (let along = 4, side = 1; along < length; along += 4.5, side = -side) {
    const part = along / length;
    const [leafX, leafY] = at(part);
    apart(pen, () => {
      pen.translate(leafX, leafY);
      pen.rotate(side * (0.42 + roll() * 0.3));
      pen.beginPath();
      pen.ellipse(0, 5, 1.5, 6 - 2 * part, 0, 0, Math.PI * 2);
      pen.fillStyle = mix(darker(colour, 0.14), lighter(colour, 0.32), roll());
      pen.fill();
    });
  }
}

/** An old willow that one stands under: its twigs hang around whatever is tied to them. */
export function willow(pen: Pen, w: number, h: number): void {
  const roll = chance('willow');
  const middle = w / 2;
  const hang = (count: number, colour: string, reach: number) => {
    for (let i = 0; i < count; i++) {
      const x = ((i + roll()) / count) * w;
      const out = Math.abs(x - middle) / middle;
      twig(pen, x, -8 + roll() * 22, reach * (0.55 + 0.45 * out) * (0.7 + roll() * 0.5), colour, roll);
    }
  };
  hang(52, darker(LEAF, 0.42), h * 0.62);
  const foot = h * 0.93;
  apart(pen, () => {
    pen.translate(middle + 10, foot);
    pen.scale(1, 0.2);
    disc(pen, 0, 0, 74, outwards(pen, 0, 0, 74, clear('#101c26', 0.5), clear('#101c26', 0)));
  });
  for (const [to, end, width] of [
    [middle - 190, 26, 16],
    [middle + 184, 30, 16],
    [middle - 90, 6, 13],
    [middle + 96, 4, 13],
  ])
    bough(pen, middle, 66, to, end, width);
  pen.beginPath();
  pen.moveTo(middle - 40, foot + 3);
  pen.bezierCurveTo(middle - 14, foot - 20, middle - 24, h * 0.5, middle - 16, -4);
  pen.lineTo(middle + 18, -4);
  pen.bezierCurveTo(middle + 16, h * 0.5, middle + 16, foot - 24, middle + 44, foot + 3);
  pen.quadraticCurveTo(middle, foot - 6, middle - 40, foot + 3);
  const bark = pen.createLinearGradient(middle - 26, 0, middle + 30, 0);
  bark.addColorStop(0, lighter(BARK, 0.24));
  bark.addColorStop(0.45, BARK);
  bark.addColorStop(1, darker(BARK, 0.42));
  pen.fillStyle = bark;
  pen.fill();
  hang(46, LEAF, h * 0.5);
  hang(34, lighter(LEAF, 0.12), h * 0.3);
  pen.fillStyle = downwards(pen, 0, 40, clear(darker(LEAF, 0.55), 0.85), clear(darker(LEAF, 0.55), 0));
  pen.fillRect(0, 0, w, 40);
}

/** Banks of clouds from the farthest to the nearest: how low they hang, how large their puffs are, light and shade. */
const BANKS = [
  [54, 34, '#9a8aae', '#574a70'],
  [34, 38, '#d3c6dd', '#8573a3'],
  [6, 44, '#ffffff', '#bba9d0'],
] as const;

/** Heavy clouds from edge to edge, out of which something falls. */
export function clouds(pen: Pen, w: number): void {
  const roll = chance('clouds');
  for (const [low, size, light, shade] of BANKS) {
    const count = Math.round(w / size);
    const puffs = Array.from({ length: count + 1 }, (_, i) => ({
      x: ((i + 0.4 * (roll() - 0.5)) * w) / count,
      y: low + size * 0.3 * (roll() - 0.5),
      radius: size * (0.75 + 0.4 * roll()),
    }));
    pen.fillStyle = shade;
    pen.fillRect(0, 0, w, low);
    for (const { x, y, radius } of puffs) disc(pen, x, y, radius, shade);
    // Light on each of them, so that they are seen one by one.
    for (const { x, y, radius } of puffs) {
      const [shineY, reach] = [y - radius * 0.08, radius * 0.92];
      disc(
        pen,
        x,
        shineY,
        reach,
        outwards(pen, x, shineY, reach, light, clear(light, 0.85), clear(light, 0)),
      );
    }
  }
}
