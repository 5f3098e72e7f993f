/*
 * Paints a wide banner on one canvas: a close-up of a face and a raised blade over streaks of
 * light, cut to a slanted band with gilded edges. cutIn works from back to front, so ground,
 * streaks, face and blade each cover what came before. The person's trim tints ground, ribbons and
 * blade, while hair, skin and woman vary the face. The helpers share one pen and its current path,
 * and some only lay a path for their caller to fill, so the order of calls matters.
 */
import {
  apart,
  type Canvas,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  outwards,
  type Pen,
  picture,
  shape,
} from './canvas.ts';
import type { Person } from './human.ts';

const WIDTH = 496;
const HEIGHT = 204;
/** The band leans like a blow that comes from above. */
const BAND = [0, 42, WIDTH, 8, WIDTH, 164, 0, 198];
/** Where the game lets a light flash: on the tip of the blade. */
const TIP = { x: 432, y: 42 };

/** Lines of speed that run out at both ends. */
export function speedLines(pen: Pen, w: number, h: number, colour: string): void {
  // Multiplying by fixed numbers and taking the remainder scatters the lines without chance, so
  // the same size gives the same pattern. For i = 1 at 496 by 204, y is 55, length is 496 * 0.57 =
  // 282.72 and x is 131: the streak runs from about -10 to 272, partly outside the picture.
  for (let i = 0; i < 46; i++) {
    const [y, length] = [((i * 53) % h) + 2, w * (0.2 + ((i * 97) % 60) / 100)];
    const x = (i * 131) % w;
    const line = pen.createLinearGradient(x - length / 2, 0, x + length / 2, 0);
    for (const [at, alpha] of [
      [0, 0],
      [0.5, i % 3 ? 0.4 : 0.85],
      [1, 0],
    ])
      line.addColorStop(at, clear(i % 3 ? colour : '#ffffff', alpha));
    pen.fillStyle = line;
    pen.fillRect(x - length / 2, y, length, 1 + (i % 3));
  }
}

/** The outline of an eye; `out` is 1 when its outer corner lies to the right. */
function almond(pen: Pen, x: number, y: number, out: 1 | -1, high: number): void {
  // Only lays the path, from the inner corner over the top to the outer one and back below. The
  // caller fills it and then clips to it, so no other path may be started in between.
  pen.beginPath();
  pen.moveTo(x - 29 * out, y + 9);
  pen.bezierCurveTo(x - 18 * out, y - high, x + 14 * out, y - high - 3, x + 32 * out, y - 6);
  pen.bezierCurveTo(x + 24 * out, y + 13, x + 2 * out, y + 19, x - 29 * out, y + 9);
  pen.closePath();
}

/** Wide awake, under a brow that is drawn down to the nose. */
function eye(pen: Pen, x: number, y: number, out: 1 | -1, who: Person): void {
  const high = who.woman ? 24 : 19;
  const iris = who.woman ? '#8a4fc0' : '#1f8fa8';
  almond(pen, x, y, out, high);
  pen.fillStyle = downwards(pen, y - 18, y + 14, '#b9c4d4', '#ffffff');
  pen.fill();
  apart(pen, () => {
    // Filling keeps the almond as the current path, so it now also bounds iris, pupil and glints.
    // Lid and brow follow after this block because they reach past the almond.
    pen.clip();
    const [middle, height] = [x + 2 * out, y - 1];
    pen.beginPath();
    pen.ellipse(middle, height, 16, 19, 0, 0, Math.PI * 2);
    pen.fillStyle = downwards(pen, height - 18, height + 18, darker(iris, 0.75), iris, lighter(iris, 0.6));
    pen.fill();
    pen.beginPath();
    pen.ellipse(middle, height - 1, 6.5, 9, 0, 0, Math.PI * 2);
    pen.fillStyle = '#10141f';
    pen.fill();
    disc(pen, middle + 6, height - 7, 4.6, '#ffffff');
    disc(pen, middle - 6, height + 8, 2.4, '#ffffffc0');
  });
  // The upper lid grows thick towards the outer corner.
  shape(
    pen,
    [
      x - 31 * out,
      y + 10,
      x - 14 * out,
      y - high * 0.72,
      x + 12 * out,
      y - high * 0.84,
      x + 41 * out,
      y - 15,
      x + 33 * out,
      y - 2,
      x + 13 * out,
      y - high * 0.5,
      x - 12 * out,
      y - high * 0.5,
    ],
    true,
  );
  pen.fillStyle = '#191620';
  pen.fill();
  const lift = who.woman ? 5 : 0;
  shape(pen, [
    x - 37 * out,
    y - 13 - lift,
    x - 35 * out,
    y - 24 - lift,
    x + 14 * out,
    y - 40 - lift,
    x + 46 * out,
    y - 36 - lift,
    x + 12 * out,
    y - 33 - lift,
  ]);
  pen.fillStyle = darker(who.hair, 0.1);
  pen.fill();
}

function face(pen: Pen, who: Person): void {
  const { hair, skin, trim } = who;
  // Hair and ribbons blow back.
  for (const [lift, colour] of [
    [0, trim],
    [24, lighter(trim, 0.2)],
  ] as const) {
    shape(
      pen,
      [90, 30 + lift, 40, 34 + lift, -20, 62 + lift, -20, 74 + lift, 40, 50 + lift, 92, 50 + lift],
      true,
    );
    pen.fillStyle = colour;
    pen.fill();
  }
  // The mass of hair goes down before the skin, which covers its middle; the locks at the end then
  // fall over forehead and brows. Points beyond the picture's edges let the hair run out of view.
  shape(
    pen,
    [60, -40, 300, -50, 318, 70, 296, 160, 240, 220, 110, 220, 30, 190, -30, 196, 34, 140, 6, 120, 44, 70],
    true,
  );
  pen.fillStyle = downwards(pen, 0, 200, lighter(hair, 0.12), hair);
  pen.fill();
  pen.beginPath();
  pen.moveTo(82, 30);
  pen.bezierCurveTo(74, 120, 96, 190, 176, 240);
  pen.bezierCurveTo(262, 190, 284, 120, 278, 30);
  pen.closePath();
  const light = pen.createLinearGradient(80, 0, 280, 0);
  light.addColorStop(0, darker(skin, 0.16));
  light.addColorStop(0.45, skin);
  light.addColorStop(1, lighter(skin, 0.5));
  pen.fillStyle = light;
  pen.fill();
  // The fringe throws a shadow.
  pen.fillStyle = downwards(pen, 40, 104, clear(darker(skin, 0.5), 0.55), clear(darker(skin, 0.5), 0));
  pen.fillRect(80, 30, 200, 74);
  for (const x of [112, 248]) disc(pen, x, 152, 24, outwards(pen, x, 152, 24, '#f5707058', '#f5707000'));
  eye(pen, 130, 120, -1, who);
  eye(pen, 228, 116, 1, who);
  pen.beginPath();
  pen.moveTo(184, 148);
  pen.lineTo(190, 158);
  pen.lineTo(181, 160);
  pen.strokeStyle = darker(skin, 0.35);
  pen.lineWidth = 2.5;
  pen.lineJoin = pen.lineCap = 'round';
  pen.stroke();
  // Locks over the forehead, the long ones at the temples.
  for (const [from, to, tip, low] of [
    [40, 100, 74, 182],
    [70, 140, 106, 92],
    [112, 176, 158, 100],
    [160, 214, 178, 76],
    [190, 262, 232, 84],
    [238, 300, 270, 92],
    [268, 320, 288, 176],
  ]) {
    pen.beginPath();
    pen.moveTo(from, -10);
    pen.quadraticCurveTo(from - 4, low * 0.6, tip, low);
    pen.quadraticCurveTo(to + 2, low * 0.62, to, -10);
    pen.closePath();
    pen.fillStyle = downwards(pen, 0, low, lighter(hair, 0.16), hair);
    pen.fill();
    pen.strokeStyle = clear(lighter(hair, 0.4), 0.5);
    pen.lineWidth = 1.6;
    pen.stroke();
  }
}

/** Raised for the blow, with the light of the coming skill on its edge. */
function blade(pen: Pen, colour: string): void {
  const [foot, half] = [{ x: 344, y: 226 }, 13];
  // The foot lies at y 226, below the picture, so the blade enters from outside. From there to TIP
  // is 88 across and 184 up, a length of about 204 at about -64 degrees. Once the pen is turned,
  // the blade is drawn along the x axis from 0 to length, so its point follows TIP.
  const length = Math.hypot(TIP.x - foot.x, TIP.y - foot.y);
  apart(pen, () => {
    pen.translate(foot.x, foot.y);
    pen.rotate(Math.atan2(TIP.y - foot.y, TIP.x - foot.x));
    pen.shadowColor = lighter(colour, 0.4);
    pen.shadowBlur = 22;
    shape(pen, [0, -half, length * 0.86, -half * 0.9, length, 0, length * 0.86, half * 0.9, 0, half]);
    pen.fillStyle = '#f4fbff';
    pen.fill();
    pen.shadowBlur = 0;
    shape(pen, [0, 0, length, 0, length * 0.86, half * 0.9, 0, half]);
    pen.fillStyle = lighter(colour, 0.35);
    pen.fill();
    pen.fillStyle = darker(colour, 0.25);
    pen.fillRect(0, -1, length * 0.8, 2);
  });
}

/** The great moment of a skill: the caster's eyes and a raised blade, on a slanted band. */
export function cutIn(who: Person): Canvas {
  return picture(WIDTH, HEIGHT, (pen) => {
    apart(pen, () => {
      shape(pen, BAND);
      pen.clip();
      pen.fillStyle = downwards(pen, 0, HEIGHT, darker(who.trim, 0.2), darker(who.trim, 0.6), '#0c141a');
      pen.fillRect(0, 0, WIDTH, HEIGHT);
      speedLines(pen, WIDTH, HEIGHT, lighter(who.trim, 0.5));
      face(pen, who);
      blade(pen, who.trim);
    });
    // BAND holds the x and y of four corners, clockwise from the upper left. The gaps skip the x
    // values that repeat, which leaves rise = 8 and fall = 164 for the right side.
    const [left, top, right, rise, , fall, , low] = BAND;
    for (const [width, colour] of [
      [7, '#5a3a14'],
      [4, '#f0cf7c'],
    ] as const) {
      // Both slanted edges share one path and the short sides stay bare. Gold of width 4 over
      // brown of width 7 leaves 1.5 of brown on either side. This stands after the clipped block
      // because half of each line lies outside the band.
      pen.beginPath();
      pen.moveTo(left, top);
      pen.lineTo(right, rise);
      pen.moveTo(left, low);
      pen.lineTo(right, fall);
      pen.lineWidth = width;
      pen.strokeStyle = colour;
      pen.stroke();
    }
  });
}
