/*
 * Paints the faces of beasts and of soft bodies onto a canvas, for any direction of view. Points
 * of a head are given in multiples of its size, and an `OnHead` function turns them into places on
 * the picture, with a `near` that tells what lies in front. `beastHead` lays its parts over one
 * another from back to front, so the order of its calls decides what hides what. The `Face`
 * chooses the parts and colours, while the mood from `moodOf` changes mouth and eyes. `softFace`
 * is a simpler face that needs no `Face`.
 */
import { clear, darker, disc, downwards, lighter, type Pen, shape } from './canvas.ts';
import type { Pose } from './poses.ts';
import { capsule, melt, paint, type Seen, type View } from './space.ts';

/** Beasts are drawn small and shown as large as people are. */
export const SIZE = 1.3;

/** Draws a beast in a moment of its movement. */
export type Draw = (pen: Pen, turn: number, pose: Pose, colour: string) => void;

/** Those with wide ears gnaw. */
type Ears = 'pointed' | 'round' | 'wide' | 'long' | 'none';
/**
 * Tusks are drawn after the face, the other kinds before the head.
 */
type Horns = 'antlers' | 'one' | 'bull' | 'tusks';

/** What of a beast shows in its face. */
export interface Face {
  colour: string;
  /** Below, on the muzzle and at the tip of the tail. */
  belly: string;
  /**
   * How far the muzzle stands out, in the same units as the head's size and not in multiples of
   * it. With size 10 and snout 4 the nose lies 0.62 + 0.4 = 1.02 sizes ahead.
   */
  snout: number;
  /**
   * Wide ears also bring two front teeth, which show unless the beast bites.
   */
  ears: Ears;
  /** It glares; all others look kindly. */
  fierce?: boolean;
  /** Tufts of fur at the cheeks. */
  cheeks?: boolean;
  /**
   * With any of these, tusks included, pointed and long ears hang sideways.
   */
  horns?: Horns;
  /**
   * The colour of three wedges on the forehead; without it there are none.
   */
  stripes?: string;
  /** Dark rings around the eyes, ears and legs. */
  patches?: string;
}

/** Places a point of the head in multiples of its size. */
export type OnHead = (side: number, ahead: number, up: number) => Seen;

/** The face of what has no neck: a point by its distance from the middle, in multiples of the head's size. */
export const onHead =
  (view: View, head: Seen, size: number): OnHead =>
  (side, ahead, up) => {
    // What the view returns is used as an offset from the head's middle. `near` is shifted as
    // well, so that it can be compared with `head.near`.
    const { x, y, near } = view.see([side * size, ahead * size, up * size]);
    return { x: head.x + x, y: head.y + y, near: head.near + near };
  };

type Mood = 'calm' | 'biting' | 'gone';

/**
 * Falling outweighs striking: a beast with `fall` 0.5 is gone even in the middle of a blow, while
 * at exactly 0.3 it can still bite.
 */
export function moodOf({ fall, strike: force }: Pose): Mood {
  if (fall > 0.3) return 'gone';
  return force > 0 ? 'biting' : 'calm';
}

/**
 * `at` must belong to the same head as `head` and `size`, because the skull is drawn from those
 * two and the features are placed by `at`.
 */
export function beastHead(view: View, head: Seen, size: number, beast: Face, mood: Mood, at: OnHead): void {
  const { pen } = view;
  const { colour, belly } = beast;
  const facesUs = view.front > -0.55;
  // Drawn first, so that the skull covers the roots of the horns.
  if (beast.horns && beast.horns !== 'tusks') hornsOf(pen, at, beast.horns);
  // Seen from the front, ears stand behind the skull; from the back they are drawn after it
  // instead.
  if (facesUs) ears(pen, at, size, beast, true);
  const nose = at(0, 0.62 + beast.snout / size, -0.3);
  const outline = darker(colour, 0.5);
  const fur = downwards(pen, head.y - size, head.y + size, lighter(colour, 0.16), colour);
  // Skull, cheeks and snout go to `melt` together, with one fur and one outline, and so these
  // steps only lay paths and paint nothing themselves.
  melt(pen, fur, outline, [
    () => disc(pen, head.x, head.y, size),
    ...(beast.cheeks ? [() => cheeks(pen, head, size)] : []),
    ...(facesUs ? [() => capsule(pen, at(0, 0.2, -0.2), nose, size * 0.66, size * 0.44)] : []),
  ]);
  // From behind, the ears are the last thing to draw. Tusks are left out too.
  if (!facesUs) {
    ears(pen, at, size, beast, false);
    return;
  }
  if (beast.stripes) {
    for (const side of [-0.34, 0, 0.34]) {
      // Stripes run from the top of the head towards the nose and draw together: one that starts
      // 0.34 to the side ends at 0.204.
      const [root, tip] = [at(side, 0.35, 0.95), at(side * 0.6, 0.85, 0.42)];
      shape(pen, [root.x - 1.5, root.y, root.x + 1.5, root.y, tip.x, tip.y]);
      pen.fillStyle = beast.stripes;
      pen.fill();
    }
  }
  // The muzzle.
  if (mood === 'biting') {
    // The open mouth and its fangs come before the muzzle, which then covers whatever reaches
    // under it.
    const jaw = at(0, 0.5 + beast.snout / size, -0.78);
    pen.beginPath();
    pen.ellipse(jaw.x, jaw.y, size * 0.36, size * 0.34, 0, 0, Math.PI * 2);
    paint(pen, '#8f2430');
    for (const side of [-1, 1]) {
      const x = jaw.x + side * size * 0.2;
      shape(pen, [x - 1.3, jaw.y - size * 0.3, x + 1.3, jaw.y - size * 0.3, x, jaw.y + 1]);
      pen.fillStyle = '#ffffff';
      pen.fill();
    }
  }
  if (beast.ears === 'wide' && mood !== 'biting') {
    // The teeth take up -0.16 to -0.01 and 0 to 0.15 of the size, which leaves a thin gap between
    // them. They reach from 0.3 to 0.62 below the nose, and the muzzle painted next hides them
    // down to about 0.4.
    for (const side of [-1, 0]) {
      pen.beginPath();
      pen.rect(nose.x + side * size * 0.16, nose.y + size * 0.3, size * 0.15, size * 0.32);
      pen.fillStyle = '#ffffff';
      pen.fill();
    }
  }
  pen.beginPath();
  pen.ellipse(nose.x, nose.y + size * 0.06, size * 0.46, size * 0.34, 0, 0, Math.PI * 2);
  pen.fillStyle = belly;
  pen.fill();
  pen.beginPath();
  pen.ellipse(nose.x + view.profile * 2, nose.y - size * 0.14, size * 0.19, size * 0.13, 0, 0, Math.PI * 2);
  pen.fillStyle = '#2a1d22';
  pen.fill();
  for (const side of [0.5, -0.5]) {
    const place = at(side, 0.76, 0.16);
    // Leaves out the eye on the far side. The tolerance of 1 keeps an eye that is about level with
    // the head's middle.
    if (place.near < head.near - 1) continue;
    if (mood === 'gone') closedEye(pen, place, size);
    else eye(pen, place, size, beast, Math.sign(side) * view.front);
  }
  // Last, so that the tusks lie over the muzzle.
  if (beast.horns === 'tusks') hornsOf(pen, at, 'tusks');
}

/**
 * Lays both tufts into a single path and leaves the painting to `melt`. A `beginPath` inside the
 * loop would lose the first tuft.
 */
function cheeks(pen: Pen, { x, y }: Seen, size: number): void {
  pen.beginPath();
  for (const side of [-1, 1]) {
    pen.moveTo(x + side * size * 0.9, y - size * 0.1);
    pen.lineTo(x + side * size * 1.38, y + size * 0.42);
    pen.lineTo(x + side * size * 1.05, y + size * 0.46);
    pen.lineTo(x + side * size * 1.08, y + size * 0.85);
    pen.lineTo(x + side * size * 0.4, y + size * 0.85);
    pen.closePath();
  }
}

function ears(pen: Pen, at: OnHead, size: number, beast: Face, facesUs: boolean): void {
  if (beast.ears === 'none') return;
  const colour = beast.patches ?? beast.colour;
  // Patches colour the inside as well; otherwise the belly's colour shows from the front and plain
  // fur from behind.
  const inner = beast.patches ?? (facesUs ? beast.belly : colour);
  for (const side of [1, -1]) {
    const root = at(side * 0.62, -0.05, 0.62);
    if (beast.ears === 'round' || beast.ears === 'wide') {
      const isWide = beast.ears === 'wide';
      // Wide ears move outwards by half their distance from the head's middle: a root 6 to the
      // right puts the centre at 9.
      const [x, radius] = isWide ? [root.x + (root.x - at(0, 0, 0).x) * 0.5, 0.66] : [root.x, 0.38];
      const y = root.y - (isWide ? size * 0.3 : 1.5);
      disc(pen, x, y, size * radius);
      paint(pen, colour);
      disc(pen, x, y + 0.5, size * radius * (isWide ? 0.66 : 0.53), isWide && facesUs ? '#f2a6a0' : inner);
      continue;
    }
    const long = beast.ears === 'long';
    // Those with horns let their ears hang.
    const tip = beast.horns
      ? at(side * 1.75, -0.2, 0.62)
      : at(side * (long ? 0.75 : 0.92), -0.25, long ? 2.5 : 1.75);
    ear(pen, root, tip, long, 1);
    paint(pen, colour);
    ear(pen, root, tip, long, 0.55);
    pen.fillStyle = inner;
    pen.fill();
  }
}

/** The path of an ear, or with a smaller scale of what lies in it: a leaf when it is long, else a triangle. */
function ear(pen: Pen, root: Seen, tip: Seen, long: boolean, scale: number): void {
  // Points are measured along the line from root to tip and across it, so the shape turns and
  // shrinks with the ear. The smaller scale narrows it and also shortens it: 0.55 gives a reach of
  // 0.6 + 0.22 = 0.82, which leaves a rim at the tip.
  const [dx, dy] = [tip.x - root.x, tip.y - root.y];
  const reach = 0.6 + scale * 0.4;
  const at = (along: number, across: number) => [
    root.x + dx * along - dy * across * scale,
    root.y + dy * along + dx * across * scale,
  ];
  const [foot, middle] = long ? [0.25, 0.28] : [0.31, 0.22];
  shape(pen, [at(0, foot), at(0.5, middle), at(reach, 0), at(0.5, -middle), at(0, -foot)].flat(), long);
}

/**
 * Two crossed strokes, gathered in one path.
 */
function closedEye(pen: Pen, { x, y }: Seen, size: number): void {
  pen.beginPath();
  for (const way of [-1, 1]) {
    pen.moveTo(x - size * 0.2, y - size * 0.2 * way);
    pen.lineTo(x + size * 0.2, y + size * 0.2 * way);
  }
  pen.strokeStyle = '#221c26';
  pen.lineWidth = size * 0.13;
  pen.lineCap = 'round';
  pen.stroke();
}

/**
 * `outwards` is positive where the outer side of the eye lies to the right. It shrinks as the head
 * turns away from the front, which narrows the brow and lessens the tilt of the patch.
 */
function eye(pen: Pen, { x, y }: Seen, size: number, beast: Face, outwards: number): void {
  const high = size * (beast.fierce ? 0.2 : 0.25);
  if (beast.patches) {
    pen.beginPath();
    pen.ellipse(x, y + 0.6, size * 0.27, size * 0.34, outwards * 0.5, 0, Math.PI * 2);
    pen.fillStyle = beast.patches;
    pen.fill();
  }
  pen.beginPath();
  pen.ellipse(x, y, size * 0.17, high, 0, 0, Math.PI * 2);
  pen.fillStyle = beast.fierce ? '#ffd84a' : '#221c26';
  pen.fill();
  if (beast.fierce) disc(pen, x, y, size * 0.105, '#2a1010');
  disc(pen, x + size * 0.06, y - high * 0.45, size * 0.075, '#ffffff');
  if (!beast.fierce) return;
  // Lowered brows make it glare.
  pen.beginPath();
  // The inner end lies lower than the outer one, so both brows slope down towards the nose.
  pen.moveTo(x - outwards * size * 0.3, y - high * 0.25);
  pen.lineTo(x + outwards * size * 0.3, y - high * 1.75);
  pen.strokeStyle = clear(darker(beast.colour, 0.65), 1);
  pen.lineWidth = size * 0.15;
  pen.lineCap = 'round';
  pen.stroke();
}

function hornsOf(pen: Pen, at: OnHead, kind: Horns): void {
  const line = (points: Seen[], width: number) => {
    pen.lineCap = 'round';
    pen.lineJoin = 'round';
    // The same line twice, first darker and 2 wider, which leaves a rim of 1 on either side.
    for (const [extra, colour] of [
      [2, '#6b5a3c'],
      [0, '#f6e8c6'],
    ] as const) {
      pen.beginPath();
      // On an empty path the first `lineTo` merely sets the starting point.
      for (const { x, y } of points) pen.lineTo(x, y);
      pen.lineWidth = width + extra;
      pen.strokeStyle = colour;
      pen.stroke();
    }
  };
  if (kind === 'one') {
    const [root, tip] = [at(0, 0.45, 0.7), at(0, 0.85, 1.85)];
    const [x, y] = [tip.x - root.x, tip.y - root.y];
    // Scales the vector across the horn to a length of 2.6, so its foot stays 5.2 wide however
    // short the horn appears. For (3, -4) the length is 5, `half` is 0.52 and the offset (2.08,
    // 1.56).
    const half = 2.6 / Math.hypot(x, y);
    pen.beginPath();
    pen.moveTo(root.x - y * half, root.y + x * half);
    pen.lineTo(tip.x, tip.y);
    pen.lineTo(root.x + y * half, root.y - x * half);
    pen.closePath();
    pen.lineJoin = 'round';
    pen.lineWidth = 2;
    pen.strokeStyle = '#6b5a3c';
    // The fill comes after the stroke and covers its inner half.
    pen.stroke();
    pen.fillStyle = '#f6e8c6';
    pen.fill();
  }
  for (const side of [1, -1]) {
    if (kind === 'tusks')
      line([at(side * 0.42, 1, -0.55), at(side * 0.7, 1.15, -0.35), at(side * 0.75, 1.15, 0.1)], 2.6);
    if (kind === 'bull')
      line([at(side * 0.6, 0, 0.75), at(side * 1.35, 0.1, 0.95), at(side * 1.6, 0.25, 1.7)], 4);
    if (kind === 'antlers') {
      line([at(side * 0.4, 0, 0.8), at(side * 0.75, -0.2, 1.9), at(side * 1.5, -0.1, 2.8)], 2.4);
      // Starts at the bend of the main beam; the next branch leaves its upper part.
      line([at(side * 0.75, -0.2, 1.9), at(side * 0.45, 0.3, 2.8)], 2);
      line([at(side * 1.1, -0.1, 2.3), at(side * 1.75, 0.3, 2.2)], 1.8);
    }
  }
}

/** A lock of hair or a small fire: round at its root, with a point `length` below it, or above when that is negative. */
export function flame(pen: Pen, x: number, y: number, width: number, length: number, colour: string): void {
  // The sign of `length` flips the whole shape: with `y` 50 and `length` -20 the tip lies at 30,
  // and the round root bulges downwards. The tip stands a little to the right of the middle.
  const tip = y + length;
  pen.beginPath();
  pen.moveTo(x + width * 0.3, tip);
  pen.bezierCurveTo(x - width * 0.4, y + length * 0.6, x - width * 1.5, y + length * 0.3, x - width * 0.7, y);
  pen.quadraticCurveTo(x, y - length * 0.22, x + width * 0.7, y);
  pen.bezierCurveTo(
    x + width * 1.5,
    y + length * 0.3,
    x + width * 0.6,
    y + length * 0.6,
    x + width * 0.3,
    tip,
  );
  pen.closePath();
  paint(pen, colour);
}

/** A face on a soft body: large eyes, a mouth that opens for a blow, and red cheeks. */
export function softFace(view: View, middle: Seen, size: number, bites: boolean): void {
  const { pen } = view;
  // Seen from behind there is no face to draw.
  if (view.front < -0.4) return;
  const at = onHead(view, middle, size);
  for (const side of [0.42, -0.42]) {
    const eye = at(side, 0.72, 0.08);
    // Stricter than in `beastHead`: an eye even slightly behind the middle is dropped, together
    // with its cheek.
    if (eye.near < middle.near) continue;
    disc(
      pen,
      eye.x + Math.sign(side) * view.front * size * 0.2,
      eye.y + size * 0.3,
      size * 0.14,
      '#ff7f8a80',
    );
    pen.beginPath();
    pen.ellipse(eye.x, eye.y, size * 0.13, size * 0.2, 0, 0, Math.PI * 2);
    pen.fillStyle = '#1d1a26';
    pen.fill();
    disc(pen, eye.x + size * 0.05, eye.y - size * 0.08, size * 0.065, '#ffffff');
  }
  const mouth = at(0, 0.8, -0.2);
  pen.beginPath();
  // A blow opens a round mouth. Otherwise the lower part of a circle is filled, which looks like a
  // smile because y grows downwards.
  if (bites) pen.ellipse(mouth.x, mouth.y + 1, size * 0.2, size * 0.22, 0, 0, Math.PI * 2);
  else pen.arc(mouth.x, mouth.y - 1, size * 0.12, 0.1, Math.PI - 0.1);
  pen.fillStyle = '#8f2438';
  pen.fill();
}
