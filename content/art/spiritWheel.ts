/*
 * Paints a wheel of seven coloured sectors, its needle, its hub cap and a glowing flower in the
 * colour of the best sector. The four drawers share only the colours and can run in any order.
 * Each moves the origin to its own centre or pivot and scales by the frame's width, so the numbers
 * further on are units of that drawing and not pixels; the frame's height is not read. Whatever
 * repeats in a circle goes through `around`, which turns the pen so that the callback draws as if
 * at the top.
 */
import { Path2D } from '@napi-rs/canvas';
import { apart, clear, darker, disc, downwards, lighter, outwards, type Pen } from './canvas.ts';
import type { FrameSize } from './interfaceParts.ts';

// The test of the spirit root. The pointer always rests just before the top, so the best grade stands there.

const BEST = '#b84dc1';
/** From the top to the right. */
const SECTORS = [BEST, '#70ca6f', '#3875b1', '#9aa4ab', '#1fae6a', '#8cb28e', '#2f6fd0'];
/**
 * Runs parallel to SECTORS: one index gives a sector both its colour and its number of stars.
 * Reorder the two lists together, or the 7 stars leave BEST.
 */
const STARS = [7, 3, 5, 1, 4, 2, 6];
const GOLD = '#e8c27a';
const INK = '#0f1c26';

/** Eight signs of three whole or broken lines. */
const TRIGRAMS = [0b111, 0b110, 0b101, 0b100, 0b011, 0b010, 0b001, 0b000];

/**
 * The angle is counted from the first copy, not from the last one, so `apart` has to undo each
 * turn. With a count of 8, i = 2 stands at 90 degrees, to the right.
 */
function around(pen: Pen, count: number, draw: (i: number) => void): void {
  for (let i = 0; i < count; i++)
    apart(pen, () => {
      pen.rotate((i / count) * Math.PI * 2);
      draw(i);
    });
}

/** The hub is as far from the top as from both sides. */
export function wheel(pen: Pen, { w }: FrameSize): void {
  const r = w / 2;
  apart(pen, () => {
    pen.translate(r, r);
    pen.scale(r / 100, r / 100);
    disc(pen, 0, 0, 99, outwards(pen, 0, 0, 99, '#ffe9b000', '#ffe9b000', '#ffe9b055', '#ffe9b000'));
    disc(pen, 0, 0, 88, outwards(pen, 0, 0, 88, '#2a4656', '#16252f', INK));
    // About 25.7 degrees. The arc goes this far to both sides of -90 degrees, so sector 0
    // straddles the top instead of starting there.
    const half = Math.PI / SECTORS.length;
    around(pen, SECTORS.length, (i) => {
      pen.beginPath();
      pen.moveTo(0, 0);
      pen.arc(0, 0, 64, -Math.PI / 2 - half, -Math.PI / 2 + half);
      pen.closePath();
      const colour = SECTORS[i];
      pen.fillStyle = outwards(
        pen,
        0,
        0,
        64,
        clear(colour, 0.12),
        clear(colour, 0.42),
        clear(lighter(colour, 0.15), 0.85),
      );
      pen.fill();
      pen.strokeStyle = clear(GOLD, 0.55);
      pen.lineWidth = 0.7;
      pen.stroke();
      for (let star = 0; star < STARS[i]; star++) {
        // Centres the row on its sector: 3 stars stand at -0.105, 0 and 0.105 radians. Seven reach
        // 0.315, still within the half sector of 0.449.
        const turn = (star - (STARS[i] - 1) / 2) * 0.105;
        disc(pen, Math.sin(turn) * 56, -Math.cos(turn) * 56, 1.7, lighter(colour, 0.75));
      }
    });
    around(pen, 8, (i) => {
      for (let line = 0; line < 3; line++) {
        pen.fillStyle = GOLD;
        const y = -80 + line * 4.2;
        // Bit 0 is the outermost line, bit 2 the one nearest the hub. So 0b110 has its outer line
        // broken, into two pieces with a gap of 2.8.
        if (TRIGRAMS[i] & (1 << line)) pen.fillRect(-8, y, 16, 2);
        else {
          pen.fillRect(-8, y, 6.6, 2);
          pen.fillRect(1.4, y, 6.6, 2);
        }
      }
    });
    pen.strokeStyle = GOLD;
    for (const [radius, width] of [
      [87.5, 1.6],
      [84.6, 0.5],
      [66.5, 0.5],
      [64, 1.3],
    ]) {
      disc(pen, 0, 0, radius);
      pen.lineWidth = width;
      pen.stroke();
    }
  });
}

/** A needle of jade and gold; it turns about a point three quarters down. */
export function pointer(pen: Pen, { w }: FrameSize): void {
  apart(pen, () => {
    pen.scale(w / 121, w / 121);
    // The pivot. 127.5 is three quarters of 170, so the frame should keep the proportion 121 to
    // 170.
    pen.translate(60.5, 127.5);
    pen.shadowColor = '#00000088';
    pen.shadowBlur = 8;
    pen.fillStyle = downwards(pen, -122, 34, '#fff6d8', '#e8c27a', '#8d6a2c');
    pen.fill(
      new Path2D(
        'M0,-122 C5,-96 8,-60 9,-24 L16,-16 L9,-8 C7,8 4,22 0,36 C-4,22 -7,8 -9,-8 L-16,-16 L-9,-24 C-8,-60 -5,-96 0,-122 Z',
      ),
    );
    // With neither blur nor offset the canvas draws no shadow, so the jade casts none on the gold.
    pen.shadowBlur = 0;
    pen.fillStyle = downwards(pen, -110, 20, '#bff2e2', '#35a58a', '#17574a');
    pen.fill(
      new Path2D('M0,-108 C3,-84 5,-54 5,-22 C4,0 2,14 0,24 C-2,14 -4,0 -5,-22 C-5,-54 -3,-84 0,-108 Z'),
    );
  });
}

/** Light and dark in each other. */
export function cap(pen: Pen, { w }: FrameSize): void {
  apart(pen, () => {
    pen.translate(w / 2, w / 2);
    pen.scale(w / 56, w / 56);
    disc(pen, 0, 0, 26, downwards(pen, -26, 26, '#f6dda0', '#9a7430'));
    disc(pen, 0, 0, 22, '#f4efe2');
    pen.fillStyle = INK;
    // The dark half runs down the right rim, returns to the middle with a bulge to the left, and
    // goes on up around a light bulge to the right. The two dots sit in the centres of these
    // bulges.
    pen.fill(new Path2D('M0,-22 A22,22 0 0,1 0,22 A11,11 0 0,1 0,0 A11,11 0 0,0 0,-22 Z'));
    disc(pen, 0, -11, 3.4, INK);
    disc(pen, 0, 11, 3.4, '#f4efe2');
  });
}

/** The best grade, as a lotus of light. */
export function result(pen: Pen, { w }: FrameSize): void {
  apart(pen, () => {
    pen.translate(w / 2, w / 2);
    pen.scale(w / 200, w / 200);
    disc(
      pen,
      0,
      0,
      99,
      outwards(
        pen,
        0,
        0,
        99,
        '#ffffffdd',
        clear(lighter(BEST, 0.45), 0.75),
        clear(BEST, 0.3),
        clear(BEST, 0),
      ),
    );
    // Odd rays are long and wide, even ones short and narrow. The count must stay even, or two of
    // a kind meet at the top.
    around(pen, 28, (i) => {
      pen.fillStyle = downwards(pen, -98, -20, '#ffffff00', i % 2 ? '#fff3c488' : '#f3c4ff77');
      pen.fill(new Path2D(`M-${i % 2 ? 3 : 1.6},-24 L0,-${i % 2 ? 96 : 78} L${i % 2 ? 3 : 1.6},-24 Z`));
    });
    for (const [count, length, colour] of [
      [12, 52, lighter(BEST, 0.25)],
      [10, 40, lighter(BEST, 0.5)],
      [8, 27, lighter(BEST, 0.78)],
    ] as const)
      around(pen, count, () => {
        // The minus signs are written into the path, so a length must be positive: a negative one
        // would give two signs in a row.
        const petal = new Path2D(
          `M0,0 C-${length * 0.3},-${length * 0.3} -${length * 0.22},-${length * 0.75} 0,-${length} C${length * 0.22},-${length * 0.75} ${length * 0.3},-${length * 0.3} 0,0 Z`,
        );
        pen.fillStyle = downwards(pen, -length, 0, lighter(colour, 0.45), colour);
        pen.fill(petal);
        pen.strokeStyle = clear(darker(BEST, 0.3), 0.35);
        pen.lineWidth = 0.6;
        pen.stroke(petal);
      });
    disc(pen, 0, 0, 9, outwards(pen, 0, 0, 9, '#fffdf0', '#ffe08a'));
  });
}
