/*
 * Draws a figure's head from any side: hair, face, and what is worn on top. `head` hands its parts
 * to the view with a depth, so that loose hair lies under the head from the front and over it from
 * behind. Points fixed to the head go through the `see` that the caller passes, while the free
 * ends of hair and ribbons go through `view.see` and add the sway of the pose. The features of the
 * face slide sideways with `view.profile`, which makes the flat drawing seem to turn.
 */
import { apart, box, clear, darker, disc, downwards, lighter, type Pen, shape } from './canvas.ts';
import type { Person } from './human.ts';
import { helmet } from './plates.ts';
import type { Pose } from './poses.ts';
import { ink, paint, type Seen, type Spot, type View } from './space.ts';

/** The height of the head's middle over the ground. */
export const HEAD = 67;
/**
 * Radius shared by the skull, the gleam, the fringe and the helmet, so that they keep fitting one
 * another.
 */
const SKULL = 14.2;

type See = (spot: Spot) => Seen;

/**
 * The order inside the layer at 14 matters: horns first so that the skull covers their roots, then
 * the skull in the colour of the hair, the face on it, the fringe over the forehead, and headgear
 * last.
 */
export function head(view: View, see: See, pose: Pose, person: Person): void {
  const middle = see([0, 1, HEAD]);
  const seenFromBehind = view.front < -0.1;
  if (!person.young)
    view.at(seenFromBehind ? 15 : -10, () =>
      person.horns ? wildHair(view.pen, middle, person.hair) : longHair(view, middle, pose, person),
    );
  if (!person.woman && !person.hat && !person.horns && !person.armour && !person.young)
    view.at(seenFromBehind ? 16 : -11, () => ribbons(view, see, pose, person.trim));
  view.at(14, () => {
    const { pen } = view;
    if (person.horns) horns(view, see);
    disc(pen, middle.x, middle.y - 2, SKULL);
    paint(pen, person.hair);
    // Turned further away than this, the head shows the plain disc of hair without a face.
    if (view.front > -0.5) {
      face(view, middle, person, pose.fall > 0.3);
      fringe(view, middle, person);
    }
    gleam(pen, middle, person.hair);
    if (person.armour) helmet(view, middle, SKULL, person.armour, person.trim);
    else if (!person.hat && !person.horns) headdress(view, see, person);
  });
  // Above the head at 14 and also above the hair, which is at 15 from behind.
  if (person.hat) view.at(16, () => strawHat(view, see));
}

/** It falls over the back and follows the movement, in three locks. */
function longHair(view: View, middle: Seen, pose: Pose, { woman, hair }: Person): void {
  const { pen } = view;
  // Despite its name, this is the height of the ends over the ground, so the smaller number hangs
  // lower: 31 falls 36 below the head's middle, 42 falls 25.
  const length = woman ? 31 : 42;
  const width = woman ? 11.5 : 7.5;
  // Swaying moves the ends forwards or back, and `Math.abs` lifts them a little either way.
  const end = view.see([0, -14 + pose.sway * 9, length + pose.bob + Math.abs(pose.sway) * 4]);
  // Carries the upper control points 0.35 of the way towards the ends, so the hair bends rather
  // than shears.
  const flow = (end.x - middle.x) * 0.35;
  pen.beginPath();
  pen.moveTo(middle.x - width, middle.y - 4);
  pen.bezierCurveTo(
    middle.x - width - 2 + flow,
    middle.y + 14,
    end.x - width - 1,
    end.y - 10,
    end.x - width * 0.7,
    end.y + 3,
  );
  // The lower edge alternates between tips at 3, 7 and 2 below the end and notches 2 above it,
  // which makes the three locks.
  pen.lineTo(end.x - width * 0.25, end.y - 2);
  pen.lineTo(end.x + 0.5, end.y + 7);
  pen.lineTo(end.x + width * 0.35, end.y - 2);
  pen.lineTo(end.x + width * 0.8, end.y + 2);
  pen.bezierCurveTo(
    end.x + width + 1,
    end.y - 10,
    middle.x + width + 2 + flow,
    middle.y + 14,
    middle.x + width,
    middle.y - 4,
  );
  pen.quadraticCurveTo(middle.x, middle.y - 17, middle.x - width, middle.y - 4);
  pen.closePath();
  pen.fillStyle = downwards(pen, middle.y, end.y, hair, lighter(hair, 0.16));
  pen.fill();
  ink(pen, hair);
  pen.beginPath();
  pen.moveTo(middle.x - 1, middle.y + 6);
  pen.quadraticCurveTo(middle.x + flow, (middle.y + end.y) / 2, end.x - width * 0.25, end.y - 4);
  pen.strokeStyle = clear(lighter(hair, 0.35), 0.6);
  pen.lineWidth = 1.4;
  pen.stroke();
}

/** It stands off in all directions, longest below. */
function wildHair(pen: Pen, { x, y }: Seen, hair: string): void {
  for (const [scale, tone] of [
    [1, hair],
    [0.68, lighter(hair, 0.14)],
  ] as const) {
    // Reach alternates between 23 and 15, so 22 points give 11 spikes. Stretching by 1.25 below
    // the middle and 0.8 above it makes the lower ones longest.
    const points = Array.from({ length: 22 }, (_, i) => {
      const angle = (i / 22) * Math.PI * 2 - Math.PI / 2;
      const reach = (i % 2 ? 15 : 23) * scale;
      return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach * (Math.sin(angle) > 0 ? 1.25 : 0.8)];
    });
    shape(pen, points.flat());
    paint(pen, tone);
  }
}

function gleam(pen: Pen, { x, y }: Seen, hair: string): void {
  pen.beginPath();
  pen.arc(x, y - 2, SKULL - 3.6, -2.55, -1.35);
  pen.strokeStyle = clear(lighter(hair, 0.6), 0.55);
  pen.lineWidth = 2;
  pen.lineCap = 'round';
  pen.stroke();
}

function face(view: View, middle: Seen, person: Person, asleep: boolean): void {
  const { pen } = view;
  const side = Math.abs(view.profile);
  // At a profile of 1 the face moves 4.4 sideways and narrows from 11.8 to 10 on each side of its
  // middle.
  const [x, y, width] = [middle.x + view.profile * 4.4, middle.y, 11.8 - side * 1.8];
  pen.beginPath();
  pen.moveTo(x - width, y - 4);
  pen.bezierCurveTo(x - width - 0.6, y + 7, x - width * 0.55, y + 12, x + view.profile * 2, y + 12.6);
  pen.bezierCurveTo(x + width * 0.7, y + 12, x + width + 0.6, y + 7, x + width, y - 4);
  pen.quadraticCurveTo(x, y - 14, x - width, y - 4);
  pen.closePath();
  pen.fillStyle = downwards(pen, y - 8, y + 12, lighter(person.skin, 0.25), person.skin);
  pen.fill();
  ink(pen, person.skin, 0.8);
  for (const sign of [1, -1]) {
    // The height is 0 because just `x` and `near` are read; the vertical place comes from `y`
    // below.
    const eye = view.see([sign * (5.2 + side), 9.6, 0]);
    // An eye that has turned to the far side of the head is left out.
    if (eye.near < 1) continue;
    const place = middle.x + eye.x * (0.94 - 0.08 * side);
    if (asleep) closedEye(pen, place, y + 5);
    else eyeOf(view, place, y + 3.2, sign, person);
  }
  const mouth = middle.x + view.see([0, 11, 0]).x * (0.9 - 0.08 * side);
  // The beard comes before the mouth, which would otherwise vanish under it. A mask takes the
  // place of the mouth altogether.
  if (person.beard) beard(pen, x, y, width, person.hair);
  if (person.mask) scarf(pen, x, y, width);
  else if (person.horns) fangs(pen, mouth, y + 8);
  else smile(pen, mouth, y + 7.6);
}

/** Long and pointed, with a moustache that hangs over it. */
function beard(pen: Pen, x: number, y: number, width: number, hair: string): void {
  pen.beginPath();
  pen.moveTo(x - width * 0.92, y + 3);
  pen.quadraticCurveTo(x - 4, y + 8, x, y + 6.5);
  pen.quadraticCurveTo(x + 4, y + 8, x + width * 0.92, y + 3);
  pen.bezierCurveTo(x + width * 0.9, y + 16, x + 4, y + 20, x + 1, y + 29);
  pen.bezierCurveTo(x - 4, y + 20, x - width * 0.9, y + 16, x - width * 0.92, y + 3);
  pen.closePath();
  paint(pen, hair);
  pen.strokeStyle = darker(hair, 0.2);
  pen.lineWidth = 0.9;
  // Three strands that start apart and draw together towards the tip of the beard.
  for (const side of [-3, 0.5, 4]) {
    pen.beginPath();
    pen.moveTo(x + side, y + 11);
    pen.quadraticCurveTo(x + side * 0.9, y + 17, x + side * 0.3 + 0.5, y + 22);
    pen.stroke();
  }
}

function smile(pen: Pen, x: number, y: number): void {
  pen.beginPath();
  // The arc runs below its centre, so the corners of the mouth turn up.
  pen.arc(x, y, 1.7, 0.25, Math.PI - 0.25);
  pen.strokeStyle = '#a5483e';
  pen.lineWidth = 1.1;
  pen.stroke();
}

function closedEye(pen: Pen, x: number, y: number): void {
  pen.beginPath();
  pen.arc(x, y - 2, 3, 0.3, Math.PI - 0.3);
  pen.strokeStyle = '#1a1820';
  pen.lineWidth = 1.4;
  pen.lineCap = 'round';
  pen.stroke();
}

const IRIS = { calm: '#3b4a63', soft: '#5a3f5e', fierce: '#e0381c' };

function eyeOf(view: View, x: number, y: number, sign: number, person: Person): void {
  const { pen } = view;
  const fierce = person.horns || person.mask;
  // Eyes narrow as the head turns: 2.5 when `view.front` is 0.85 or more, 1.5 when it is 0.45 or
  // less.
  const width = 2.5 * Math.min(1, Math.max(0.6, view.front + 0.15));
  const height = fierce ? 2.4 : 3.7;
  // Left and right swap on the picture once the head faces away. The face is still drawn down to
  // -0.5, so cheeks and brows need this sign to stay on the outer side.
  const outwards = sign * (view.front > 0 ? 1 : -1);
  if (!fierce) disc(pen, x + outwards * 1.6, y + 5, 2.3, '#f58a8a59');
  pen.beginPath();
  pen.ellipse(x, y, width, height, 0, 0, Math.PI * 2);
  const iris = fierce ? IRIS.fierce : person.woman ? IRIS.soft : IRIS.calm;
  pen.fillStyle = downwards(pen, y - height, y + height, '#171a24', darker(iris, 0.15), lighter(iris, 0.35));
  pen.fill();
  disc(pen, x + 0.7, y - 1.5, 1.05, '#ffffff');
  // The lashes, and a brow that says how somebody feels.
  pen.strokeStyle = '#1a1820';
  pen.lineCap = 'round';
  pen.lineWidth = 1.3;
  pen.beginPath();
  pen.moveTo(x - width - 0.4, y - height * 0.62);
  pen.quadraticCurveTo(x, y - height - 1.1, x + width + 0.4, y - height * 0.62);
  pen.stroke();
  // Lowers the inner end of the brow. With 2.4 it ends 3 below the outer end and looks angry; with
  // 0.9 it is 1.5 below, and with -0.4 the brow is almost level.
  const slope = fierce ? 2.4 : person.woman || person.young ? -0.4 : 0.9;
  pen.beginPath();
  pen.moveTo(x - outwards * 2.6, y - height - 1.6 + slope);
  pen.lineTo(x + outwards * 2.8, y - height - 2.2);
  pen.strokeStyle = darker(person.hair, 0.1);
  pen.lineWidth = fierce ? 1.9 : 1;
  pen.stroke();
}

/** The cloth that robbers pull over the nose. */
function scarf(pen: Pen, x: number, y: number, width: number): void {
  shape(pen, [
    x - width,
    y + 4.5,
    x,
    y + 6.4,
    x + width,
    y + 4.5,
    x + width * 0.7,
    y + 12,
    x,
    y + 16,
    x - width * 0.7,
    y + 12,
  ]);
  paint(pen, '#8f2f2a');
}

function fangs(pen: Pen, x: number, y: number): void {
  pen.beginPath();
  pen.ellipse(x, y, 4, 1.6, 0, 0, Math.PI * 2);
  pen.fillStyle = '#3a0f14';
  pen.fill();
  for (const side of [-3, 3]) {
    // The base sits in the mouth and the tip points up, so these teeth rise from the lower jaw.
    shape(pen, [x + side - 1.1, y + 0.8, x + side, y - 3.8, x + side + 1.1, y + 0.8]);
    pen.fillStyle = '#fff6df';
    pen.fill();
  }
}

/** The lower edge of the hair over the face, from ear to ear: locks of uneven length. */
const FRINGE = [
  [-13.6, 8],
  [-10.4, 1],
  [-8, -1.5],
  [-5.5, -0.5],
  [-2.5, -6.5],
  [1, -7.5],
  [4.5, -2],
  [7.5, -0.5],
  [10, -1],
  [13.6, 8],
] as const;

function fringe(view: View, { x, y }: Seen, { hair, woman }: Person): void {
  const { pen } = view;
  // The same shift as in `face`, so hair and face turn together.
  const shift = view.profile * 4.4;
  const narrow = 1 - Math.abs(view.profile) * 0.12;
  // On a turned head, the far side ends with the skull.
  const edge = FRINGE.map(([across, up]) => {
    // Keeps the edge within 13.6 of the middle. At a profile of 1 the last point would be at 4.4 +
    // 13.6 * 0.88, about 16.4, and is held at 13.6.
    const reach = Math.min(SKULL - 0.6, Math.max(0.6 - SKULL, shift + across * narrow));
    return [x + reach, y + up] as const;
  });
  pen.beginPath();
  pen.moveTo(...edge[0]);
  for (let i = 1; i < edge.length; i++) {
    const [[fromX, fromY], [toX, toY]] = [edge[i - 1], edge[i]];
    // The control point lies above the higher of the two ends, so the hairline arches between the
    // tips.
    pen.quadraticCurveTo((fromX + toX) / 2 + 0.8, Math.min(fromY, toY) - 0.6, toX, toY);
  }
  // Goes back from the right ear to the left one counterclockwise, over the top of the skull; the
  // other direction would pass under the chin.
  pen.arc(x, y - 2, SKULL - 0.3, 0.35, -Math.PI - 0.35, true);
  pen.closePath();
  pen.fillStyle = hair;
  pen.fill();
  if (!woman) return;
  // Two strands frame her face.
  for (const [end] of [edge[0], edge[edge.length - 1]]) {
    // Set in by 8 percent towards the middle, and the tip bends one further in, to the cheek.
    const root = x + (end - x) * 0.92;
    shape(pen, [
      root - 2,
      y + 2,
      root + 2,
      y + 2,
      root + 1.4,
      y + 12,
      root - Math.sign(end - x),
      y + 18,
      root - 1.4,
      y + 12,
    ]);
    // Still uses the hair colour that was set for the fringe.
    pen.fill();
  }
}

/** Hers are two buns with rings and a flower; his is a knot that a small crown holds. */
function headdress(view: View, see: See, person: Person): void {
  const { pen } = view;
  if (!person.woman) {
    // The knot comes first so that the crown lies across its foot.
    knot(pen, see([0, -2, HEAD + 16]), person.hair);
    crown(view, see, person);
    return;
  }
  for (const side of [8.5, -8.5]) {
    const bun = see([side, -3, HEAD + 11]);
    knot(pen, bun, person.hair);
    pen.beginPath();
    // The lower half of a ring just inside the bun's edge, so it seems to hold the bun from below.
    pen.arc(bun.x, bun.y, 5.2, 0.3, Math.PI - 0.3);
    pen.strokeStyle = person.trim;
    pen.lineWidth = 2.2;
    pen.stroke();
  }
  blossom(pen, see, person.rank);
}

function knot(pen: Pen, { x, y }: Seen, hair: string): void {
  disc(pen, x, y, 5.5);
  paint(pen, hair);
  disc(pen, x - 1.6, y - 2, 1.3, clear(lighter(hair, 0.6), 0.6));
}

/** The great wear it in gold. */
function crown(view: View, see: See, { trim, rank }: Person): void {
  const { pen } = view;
  const { x, y } = see([0, 0, HEAD + 12.4]);
  const metal = rank >= 4 ? '#eebf55' : trim;
  if (rank >= 4) {
    // Pairs of across and up from the crown's middle; even places get `x` added and odd ones `y`.
    // The first pair becomes (x - 7.5, y - 5.5).
    const spikes = [-7.5, -5.5, -3, -3, 0, -8, 3, -3, 7.5, -5.5];
    shape(pen, [x - 6.5, y, ...spikes.map((value, i) => value + (i % 2 ? y : x)), x + 6.5, y]);
    paint(pen, metal);
  }
  box(pen, x - 6.6, y - 2, 13.2, 4, 2);
  paint(pen, metal);
  // The jewel sits 5 in front of the head's axis, so it slides sideways as the head turns. It
  // needs rank 3 and is left out from behind.
  if (rank >= 3 && view.front > -0.3) disc(pen, see([0, 5, 0]).x, y, 1.7, lighter(trim, 0.65));
}

/** Two ends of the hair band that flutter behind. */
function ribbons(view: View, see: See, pose: Pose, trim: string): void {
  const { pen } = view;
  const root = see([0, -7, HEAD + 12]);
  for (const side of [1, -1]) {
    // The root is fixed to the head, but the ends trail 19 behind and rise with a sway in either
    // direction.
    const end = view.see([
      side * 7 + pose.sway * 3,
      -19 + pose.sway * 9,
      HEAD - 5 + pose.bob + Math.abs(pose.sway) * 8,
    ]);
    pen.beginPath();
    pen.moveTo(root.x, root.y);
    pen.quadraticCurveTo((root.x + end.x) / 2 + side * 2, root.y - 3, end.x, end.y);
    pen.strokeStyle = trim;
    pen.lineWidth = 2.4;
    pen.lineCap = 'round';
    pen.stroke();
  }
}

/** Peach blossom behind the ear, with a pin of pearls for the great. */
function blossom(pen: Pen, see: See, rank: number): void {
  const { x, y, near } = see([11.5, 5, HEAD + 6]);
  // Flower and pearls sit on one side of the head, and both are dropped when that side is turned
  // well away.
  if (near < -5) return;
  if (rank >= 4) {
    for (const drop of [5, 8.5, 12]) disc(pen, x + 2.5, y + drop, 1.2, '#fff2cf');
  }
  for (let i = 0; i < 5; i++) {
    // 1.257 is about a fifth of a full turn, which spaces the five petals evenly.
    disc(pen, x + Math.cos(i * 1.257) * 2.6, y + Math.sin(i * 1.257) * 2.6, 2.2, '#ff9fbd');
  }
  disc(pen, x, y, 1.5, '#ffe9a8');
}

function horns(view: View, see: See): void {
  for (const side of [1, -1]) {
    const root = see([side * 9, 2, HEAD + 6]);
    const tip = see([side * 19, 6, HEAD + 25]);
    const { pen } = view;
    pen.beginPath();
    pen.moveTo(root.x - 4, root.y);
    // The first curve swings out past the tip and the second returns closer to the head, so the
    // horn bends and tapers.
    pen.quadraticCurveTo(tip.x + (tip.x - root.x) * 0.4, root.y - 2, tip.x, tip.y);
    pen.quadraticCurveTo(root.x + (tip.x - root.x) * 0.5, root.y - 8, root.x + 4, root.y - 2);
    pen.closePath();
    paint(pen, '#efe0bd');
  }
}

/** A wide cone of straw. */
function strawHat(view: View, see: See): void {
  const { pen } = view;
  const { x, y } = see([0, 1, HEAD + 4]);
  const [wide, high] = [23, 17];
  pen.beginPath();
  pen.moveTo(x - wide, y);
  pen.quadraticCurveTo(x - 8, y - 9, x, y - high);
  pen.quadraticCurveTo(x + 8, y - 9, x + wide, y);
  pen.quadraticCurveTo(x, y + 9, x - wide, y);
  pen.closePath();
  pen.fillStyle = downwards(pen, y - high, y + 5, '#f0d48c', '#c99d4e');
  pen.fill();
  ink(pen, '#c99d4e');
  apart(pen, () => {
    // Clips to the outline of the hat, which is still the current path. The ribs run down to y +
    // 8, past the brim, and are cut off there; `apart` keeps the clip from reaching later drawing.
    pen.clip();
    pen.strokeStyle = '#8a642c66';
    pen.lineWidth = 1;
    for (let i = -3; i <= 3; i++) {
      pen.beginPath();
      pen.moveTo(x, y - high);
      pen.lineTo(x + i * 8, y + 8);
      pen.stroke();
    }
  });
}
