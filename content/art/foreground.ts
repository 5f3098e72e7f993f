/*
 * Paints separate pieces of scenery at a point that the caller gives. Cranes, pines and pagodas
 * are described in a space of about 100 units, which is moved to that point and scaled by size /
 * 100; the ledge and the lettering compute with their own measure instead. Ledge and pine take
 * their random numbers from a seeded source in a fixed order, so an added or removed call shifts
 * what follows.
 */
import { Path2D } from '@napi-rs/canvas';
import { apart, box, chance, clear, disc, downwards, lighter, look, mix, type Pen, text } from './canvas.ts';

// What stands before the peaks of the first screens: rock, pines, cranes, a pagoda far off, and the game's name.

const ROCK = ['#2c5561', '#1a3640', '#0c1d26'];

/** A ledge that reaches in from the right side; its tip is the point. */
export function ledge(pen: Pen, x: number, y: number, width: number, height: number, unit: number): void {
  // Here width and height are the right and lower edges in the pen's coordinates, not the extent
  // of the rock. The outline runs along the top to the right, 4 beyond that edge, then down and
  // back along the bottom to the left flank.
  const roll = chance('ledge');
  const outline = new Path2D();
  outline.moveTo(x, y);
  // The step must be above 0, or the loop would not end. The edge rises by 0.05 of the distance
  // from the tip and wavers by up to 3.5 units either way.
  for (let at = x; at < width; at += unit * 26)
    outline.lineTo(at, y - (at - x) * 0.05 + (roll() - 0.5) * unit * 7);
  outline.lineTo(width + 4, y - (width - x) * 0.07);
  outline.lineTo(width + 4, height);
  outline.lineTo(x - unit * 150, height);
  let [left, top] = [x - unit * 130, height];
  while (top > y + unit * 40) {
    top -= unit * (30 + roll() * 34);
    const depth = (top - y) / (height - y);
    left = x - unit * 130 * depth ** 0.9 + (roll() - 0.25) * unit * 42;
    outline.lineTo(left, Math.max(top, y + unit * 16));
  }
  outline.closePath();
  apart(pen, () => {
    pen.fillStyle = downwards(pen, y, height, ...ROCK);
    pen.fill(outline);
    pen.clip(outline);
    for (let i = 0; i < 170; i++) {
      const at = x - unit * 120 + roll() * (width - x + unit * 120);
      const from = y + roll() ** 1.6 * (height - y);
      const length = unit * (40 + roll() * 150);
      pen.fillStyle = downwards(
        pen,
        from,
        from + length,
        clear(i % 3 ? '#08151c' : '#7fb0b0', i % 3 ? 0.3 : 0.14),
        '#08151c00',
      );
      pen.beginPath();
      pen.moveTo(at, from);
      pen.lineTo(at + unit * (4 + roll() * 16), from + length * 0.4);
      pen.lineTo(at + unit * (roll() * 10 - 6), from + length);
      pen.fill();
    }
  });
  // The grass comes after the clipped part, since its blades stand above the rock's edge. The
  // power makes it denser near the tip.
  for (let i = 0; i < 120; i++) grass(pen, x + roll() ** 1.3 * (width - x), y, x, unit, roll);
}

function grass(pen: Pen, at: number, y: number, x: number, unit: number, roll: () => number): void {
  // This follows the same rise of 0.05 as the top edge, but 4 units lower; the edge dips by at
  // most 3.5, so the blades grow out of the rock.
  const foot = y - (at - x) * 0.05 + unit * 4;
  pen.strokeStyle = mix('#2c5a55', '#8fbf8a', roll() * 0.7);
  pen.lineWidth = unit * 1.1;
  pen.beginPath();
  pen.moveTo(at, foot);
  pen.quadraticCurveTo(
    at + unit * 2,
    foot - unit * 7,
    at + unit * (5 + roll() * 6),
    foot - unit * (8 + roll() * 8),
  );
  pen.stroke();
}

/** A tuft of needles: flat, dark below and lit above. */
function tuft(pen: Pen, x: number, y: number, size: number, colour: string, roll: () => number): void {
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(1, 0.42);
    disc(
      pen,
      0,
      0,
      size,
      downwards(pen, -size, size, lighter(colour, 0.22), colour, mix(colour, '#0a1a20', 0.5)),
    );
  });
  pen.lineWidth = Math.max(0.6, size * 0.025);
  for (let i = 0; i < 46; i++) {
    // Angles from half a turn to a full turn lie above the middle, as y grows downwards, so the
    // needles stand on the upper rim. Dividing by 45 lets the last of the 46 reach the end.
    const turn = Math.PI + (i / 45) * Math.PI;
    const [from, to] = [size * (0.6 + roll() * 0.2), size * (1 + roll() * 0.16)];
    pen.strokeStyle = clear(lighter(colour, 0.15 + roll() * 0.3), 0.8);
    pen.beginPath();
    pen.moveTo(x + Math.cos(turn) * from, y + Math.sin(turn) * from * 0.42);
    pen.lineTo(x + Math.cos(turn) * to, y + Math.sin(turn) * to * 0.5 - size * 0.03);
    pen.stroke();
  }
}

/** A pine that storms have bent to the left. */
export function pine(pen: Pen, x: number, y: number, size: number, seed = 'pine'): void {
  const roll = chance(seed);
  const s = size / 100;
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(s, s);
    const trunk = new Path2D(
      'M6,2 C3,-18 12,-30 4,-46 C-2,-58 -16,-62 -26,-76 C-14,-68 2,-64 8,-54 C12,-66 10,-76 16,-92 C17,-76 18,-64 13,-48 C20,-34 14,-18 16,2 Z',
    );
    pen.fillStyle = downwards(pen, -92, 2, '#5a463c', '#33282a', '#1b1a20');
    pen.fill(trunk);
    pen.strokeStyle = '#2a2226';
    pen.lineWidth = 2;
    pen.stroke(new Path2D('M8,-50 C22,-56 30,-54 42,-62 M9,-38 C-8,-41 -26,-38 -44,-44'));
  });
  const tufts: [number, number, number][] = [
    [-44, -44, 17],
    [-30, -50, 15],
    [42, -62, 18],
    [28, -66, 14],
    [-26, -78, 20],
    [-8, -72, 14],
    [16, -92, 24],
    [2, -98, 16],
    [30, -88, 16],
  ];
  // The tufts are scaled by hand, outside the scaled space of the trunk, so that the least line
  // width in tuft stays 0.6 however small the pine is. Later tufts cover earlier ones.
  for (const [tx, ty, radius] of tufts)
    tuft(pen, x + tx * s, y + ty * s, radius * s, mix('#1f4a48', '#3d7a62', roll()), roll);
}

/** A crane in flight to the left. */
export function crane(pen: Pen, x: number, y: number, size: number, beat = 0): void {
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(size / 100, size / 100);
    // A larger beat lowers the wings. The tip moves twice as far as the bend in the wing: with a
    // beat of 0 it stands at -58, with 1 at -6, almost level with the body.
    const lift = beat * 26;
    pen.fillStyle = '#25323b';
    pen.fill(new Path2D('M24,4 L62,12 L62,14 L24,8 Z'));
    pen.fillStyle = '#fffdf6';
    pen.fill(
      new Path2D('M-50,-9 C-40,-12 -30,-4 -16,-4 C0,-10 18,-6 30,4 C18,10 0,10 -14,4 C-28,4 -38,-4 -50,-7 Z'),
    );
    pen.fill(
      new Path2D(
        `M-8,-2 C-2,${-30 + lift} 22,${-52 + lift * 2} 54,${-58 + lift * 2} C40,${-40 + lift} 30,-14 20,0 Z`,
      ),
    );
    pen.fill(
      new Path2D(
        `M-10,0 C-16,${-20 + lift} -8,${-40 + lift * 2} 6,${-54 + lift * 2} C8,${-36 + lift} 12,-14 10,0 Z`,
      ),
    );
    pen.fillStyle = '#25323b';
    // These dark feathers repeat the offsets of the first wing's tip; changing one path without
    // the other would pull them apart during a beat.
    pen.fill(
      new Path2D(
        `M54,${-58 + lift * 2} C48,${-46 + lift * 2} 40,${-34 + lift} 33,-18 C32,${-32 + lift} 36,${-46 + lift * 2} 40,${-54 + lift * 2} Z`,
      ),
    );
    pen.fill(new Path2D('M-50,-9 L-66,-6 L-50,-6 Z M-44,-9 C-38,-11 -32,-5 -24,-4 C-32,-1 -40,-5 -46,-7 Z'));
    disc(pen, -48, -9.4, 2.6, '#d9503f');
  });
}

/** A pagoda so far away that only its shape is left. */
export function farPagoda(pen: Pen, x: number, y: number, size: number, colour: string): void {
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(size / 100, size / 100);
    pen.fillStyle = colour;
    for (let floor = 0; floor < 5; floor++) {
      // Each floor stands 17 above the last and is 2 narrower on either side, from 15 down to 7. A
      // roof ends 18 above its floor's foot, so the next wall starts 1 inside it and no gap shows.
      const [foot, half] = [-floor * 17, 15 - floor * 2];
      pen.fillRect(-half * 0.66, foot - 12, half * 1.32, 12);
      pen.fill(
        new Path2D(
          `M${-half - 5},${foot - 9} C${-half},${foot - 12} ${-half * 0.7},${foot - 16} ${-half * 0.5},${foot - 18} L${half * 0.5},${foot - 18} C${half * 0.7},${foot - 16} ${half},${foot - 12} ${half + 5},${foot - 9} C${half},${foot - 10} ${-half},${foot - 10} ${-half - 5},${foot - 9} Z`,
        ),
      );
    }
    pen.fillRect(-0.8, -100, 1.6, 16);
  });
}

/** The name of the game between two fine lines. */
export function gameName(pen: Pen, x: number, y: number, size: number): void {
  apart(pen, () => {
    pen.shadowColor = '#0d2a3acc';
    pen.shadowBlur = size * 0.5;
    text(pen, 'Wandering Cloud', x, y, size, '#fff4d6');
    pen.shadowBlur = size * 0.12;
    pen.shadowOffsetY = size * 0.05;
    text(
      pen,
      'Wandering Cloud',
      x,
      y,
      size,
      downwards(pen, y - size * 0.4, y + size * 0.4, '#fffdf0', '#fbe6b0', '#e2a955'),
    );
  });
  const line = pen.createLinearGradient(x - size * 3.4, 0, x + size * 3.4, 0);
  for (const [at, colour] of [
    [0, '#f6d99a00'],
    [0.5, '#fff1cc'],
    [1, '#f6d99a00'],
  ] as const)
    line.addColorStop(at, colour);
  pen.fillStyle = line;
  pen.fillRect(x - size * 3.4, y + size * 0.78, size * 6.8, size * 0.03);
  apart(pen, () => {
    // The turn has to follow the move, so that the square spins about its own middle. That middle
    // lies on the line: 0.78 plus half the thickness of 0.03 is 0.795.
    pen.translate(x, y + size * 0.795);
    pen.rotate(Math.PI / 4);
    box(pen, -size * 0.07, -size * 0.07, size * 0.14, size * 0.14, 0);
    pen.fillStyle = look.title;
    pen.fill();
  });
}
