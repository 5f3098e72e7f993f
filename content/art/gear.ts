/*
 * Draws what a figure carries: a weapon, wings or a spirit light. Points are set in three
 * dimensions from the pose and put through a View to places on the picture; outlines are then
 * built flat between these places. The number for shape picks the form of blade or wing, rank and
 * great raise their size, and the tones are mostly mixed from the one colour of the gear.
 */
import { apart, clear, darker, disc, downwards, lighter, outwards, type Pen, shape } from './canvas.ts';
import { fallen, leant, type Pose } from './poses.ts';
import { capsule, ink, melt, paint, type Seen, type Spot, View } from './space.ts';

/** How a thing that somebody carries looks; its shapes follow from the number in its name. */
export interface Gear {
  colour: string;
  /**
   * A whole number from 0 up; it is taken modulo the number of forms, so 7 means blade 2 and wing
   * 1, counted from 0.
   */
  shape: number;
  rank: number;
  /** One of those that legends tell of: larger, and never quite still. */
  great?: boolean;
}

type DrawGear = (pen: Pen, turn: number, pose: Pose, gear: Gear) => void;

function glow(pen: Pen, colour: string, rank: number): void {
  if (rank < 5) return;
  // The shadow stays on the pen, so callers have to end it: the weapon does so through apart, the
  // wings by setting the blur to 0. At rank 5, the first that glows, the blur is 9.
  pen.shadowColor = clear(colour, 0.9);
  pen.shadowBlur = 4 + rank;
}

/**
 * The part is a share of the way between two places and may pass 1; aside is a distance across it,
 * whose sign picks the side. From 0, 0 to 10, 0, a part of 0.5 and an aside of 2 give 5, 2. When a
 * blade points straight at the viewer and both places coincide, the length of 1 avoids a division
 * by zero.
 */
const along = (from: Seen, to: Seen, part: number, aside = 0): readonly [number, number] => {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(dx, dy) || 1;
  return [from.x + dx * part - (dy / length) * aside, from.y + dy * part + (dx / length) * aside];
};

/** Outlines of blades along their length, as pairs of place and half width. */
const BLADES: readonly (readonly (readonly [number, number])[])[] = [
  [
    [0.16, 2],
    [0.85, 1.8],
    [1, 0],
  ],
  [
    [0.16, 2.4],
    [0.5, 3.4],
    [0.8, 4.6],
    [1, 0],
  ],
  [
    [0.16, 1.6],
    [0.3, 3.6],
    [0.7, 3],
    [0.84, 4],
    [1, 0],
  ],
  [
    [0.16, 1.2],
    [0.72, 1.2],
    [0.76, 5],
    [0.86, 3.4],
    [1, 0],
  ],
  [
    [0.16, 3.4],
    [0.9, 3.8],
    [0.96, 1.5],
    [1, 0],
  ],
];

export const drawWeapon: DrawGear = (pen, turn, pose, gear) => {
  const view = new View(pen, turn + pose.spin);
  apart(pen, () => {
    fallen(pen, pose);
    const hand = leant(pose, pose.right);
    // Measured in space before the view flattens it, so a blade that points towards the viewer
    // looks shorter. Rank 3 gives 52, or 66 for a great one.
    const length = 46 + gear.rank * 2 + (gear.great ? 14 : 0);
    const broad = gear.great ? 1.5 : 1;
    const to: Spot = [
      hand[0] + pose.blade[0] * length,
      hand[1] + pose.blade[1] * length,
      hand[2] + pose.blade[2] * length,
    ];
    const back: Spot = [
      hand[0] - pose.blade[0] * 9,
      hand[1] - pose.blade[1] * 9,
      hand[2] - pose.blade[2] * 9,
    ];
    const [start, end, pommel] = [view.see(hand), view.see(to), view.see(back)];
    pen.beginPath();
    pen.moveTo(pommel.x, pommel.y);
    pen.lineTo(...along(start, end, 0.17));
    pen.strokeStyle = darker(gear.colour, 0.6);
    pen.lineWidth = 3.6;
    pen.lineCap = 'round';
    pen.stroke();
    const outline = BLADES[gear.shape % BLADES.length];
    const edge = outline.map(([part, width]) => along(start, end, part, broad * width));
    // The second side is reversed so that the points go up one edge and down the other; in the
    // same order the outline would cross itself.
    const other = outline.map(([part, width]) => along(start, end, part, -broad * width)).reverse();
    if (gear.great) embers(pen, start, end, gear.colour, pose);
    apart(pen, () => {
      glow(pen, gear.colour, gear.rank);
      shape(pen, [...edge, ...other].flat());
      paint(pen, lighter(gear.colour, 0.62), darker(gear.colour, 0.35), 1.2);
    });
    pen.beginPath();
    pen.moveTo(...along(start, end, 0.2));
    pen.lineTo(...along(start, end, 0.9));
    pen.strokeStyle = '#ffffffcc';
    pen.lineWidth = 1;
    pen.stroke();
    pen.beginPath();
    pen.moveTo(...along(start, end, 0.16, 6 * broad));
    pen.lineTo(...along(start, end, 0.16, -6 * broad));
    pen.strokeStyle = gear.colour;
    pen.lineWidth = 3;
    pen.stroke();
    // A tassel swings from the hilt.
    pen.beginPath();
    pen.moveTo(pommel.x, pommel.y);
    // Offsets here are on the flat picture rather than along the blade, so the tassel hangs down
    // however the weapon is held.
    pen.quadraticCurveTo(pommel.x - 2, pommel.y + 6, pommel.x - 3 - pose.sway * 7, pommel.y + 12);
    pen.strokeStyle = '#d9503f';
    pen.lineWidth = 2.6;
    pen.stroke();
    disc(pen, pommel.x, pommel.y, 2.4, lighter(gear.colour, 0.3));
  });
};

/** Sparks that rise from a great blade, and a curl of light around it. */
function embers(pen: Pen, start: Seen, end: Seen, colour: string, { sway }: Pose): void {
  pen.strokeStyle = clear(lighter(colour, 0.45), 0.7);
  pen.lineWidth = 1.8;
  pen.beginPath();
  for (let i = 0; i <= 20; i++) {
    const part = 0.2 + i * 0.045;
    // The curl swings from side to side of the blade, with a reach that shrinks from 11 near the
    // hilt to 6.5 just past the tip.
    const [x, y] = along(start, end, part, Math.sin(part * 9 + sway * 3) * (12 - part * 5));
    if (i) pen.lineTo(x, y);
    else pen.moveTo(x, y);
  }
  pen.stroke();
  for (const [part, aside, size] of [
    [0.5, 10, 1.8],
    [0.78, -11, 2.2],
    [1.04, 7, 1.5],
    [1.12, -4, 2],
  ]) {
    const [x, y] = along(start, end, part + sway * 0.06, aside + sway * 3);
    disc(pen, x, y, size, lighter(colour, 0.6));
  }
}

/** A place on an open wing, by how far out and up it is from its root. */
type OnWing = (out: number, up: number) => Seen;
/**
 * A wing places its points through the function it is handed, and so needs to know neither its
 * side nor the turn of the figure.
 */
type Wing = (pen: Pen, at: OnWing, gear: Gear) => void;

/** Feathers by their tips, from above to below, and where on the arm they grow: 0 at the back, 1 at its end. */
const FEATHERS: readonly (readonly [out: number, up: number, from: number])[] = [
  [50, 50, 1],
  [56, 37, 1],
  [55, 23, 0.95],
  [49, 10, 0.86],
  [41, -1, 0.72],
  [31, -9, 0.55],
  [21, -14, 0.38],
  [12, -15, 0.2],
];
const WRIST = [33, 31] as const;

/** Long feathers below an arm, and a second, shorter row that covers their roots. */
const birdWing: Wing = (pen, at, gear) => {
  // The power below 1 bows the arm upwards: halfway along, at 16.5 out, it stands at 17.8 instead
  // of 15.5.
  const onArm = (part: number) => at(WRIST[0] * part, WRIST[1] * part ** 0.8);
  for (const [length, tone] of [
    [1, gear.colour],
    [0.55, lighter(gear.colour, 0.45)],
  ] as const) {
    for (const [out, up, from] of FEATHERS) {
      const [armOut, armUp] = [WRIST[0] * from, WRIST[1] * from ** 0.8];
      // Both rows grow from the same places on the arm. The first feather runs from 33, 31 to 50,
      // 50; in the short row it ends at 42.35, 41.45.
      const tip = at(armOut + (out - armOut) * length, armUp + (up - armUp) * length);
      feather(pen, onArm(from), tip, tone, 5.5);
    }
  }
  melt(
    pen,
    lighter(gear.colour, 0.75),
    darker(gear.colour, 0.35),
    [0.33, 0.66, 1].map((end) => () => capsule(pen, onArm(end - 0.33), onArm(end), 3.4, 3)),
    0.9,
  );
};

/** Blades of light that fan out from the back. */
const lightWing: Wing = (pen, at, gear) => {
  for (const [out, up] of FEATHERS.filter((_, i) => i % 2 === 0 || i === 1))
    feather(pen, at(0, 0), at(out * 1.05, up), gear.colour, 4);
};

/** Skin between long fingers, with a claw where they meet. */
const dragonWing: Wing = (pen, at, { colour }) => {
  const wrist = at(28, 36);
  const fingers = [at(56, 46), at(56, 18), at(42, -4), at(20, -14)];
  pen.beginPath();
  pen.moveTo(wrist.x, wrist.y);
  let last = fingers[0];
  pen.lineTo(last.x, last.y);
  for (const tip of [...fingers.slice(1), at(0, -4)]) {
    // The edge hangs through between two fingers.
    const [x, y] = [(last.x + tip.x) / 2, (last.y + tip.y) / 2];
    // The control point lies 35 percent of the way from the middle of the edge to the wrist, which
    // pulls the skin inwards.
    pen.quadraticCurveTo(x + (wrist.x - x) * 0.35, y + (wrist.y - y) * 0.35, tip.x, tip.y);
    last = tip;
  }
  pen.closePath();
  pen.fillStyle = downwards(pen, wrist.y, fingers[3].y, lighter(colour, 0.25), darker(colour, 0.3));
  pen.fill();
  ink(pen, colour);
  const bone = darker(colour, 0.45);
  for (const tip of fingers) {
    capsule(pen, wrist, tip, 2, 0.7);
    pen.fillStyle = bone;
    pen.fill();
  }
  capsule(pen, at(0, 0), wrist, 3.4, 2.6);
  paint(pen, bone);
  const claw = at(31, 49);
  shape(pen, [wrist.x - 2.4, wrist.y, claw.x, claw.y, wrist.x + 2.4, wrist.y]);
  paint(pen, '#fff3d4');
};

const WINGS = [birdWing, lightWing, dragonWing];

export const drawWings: DrawGear = (pen, turn, pose, gear) => {
  const view = new View(pen, turn + pose.spin);
  apart(pen, () => {
    fallen(pen, pose);
    const open = 0.86 + pose.sway * 0.2;
    const size = (0.86 + gear.rank * 0.045) * (gear.great ? 1.12 : 1);
    for (const side of [1, -1]) {
      // As open falls, the wing gets narrower, swings further back and rises, so that it beats
      // instead of merely shrinking. With no sway, open is 0.86, and a point 46 out lies 9.2
      // behind its root.
      const at: OnWing = (out, up) =>
        view.see(
          leant(pose, [
            side * (4 + out * open * size),
            -7 - (out / 46) * (5 + (1 - open) * 30),
            46 + up * size * (0.9 + (1 - open)),
          ]),
        );
      // The side is added so that two wings whose roots are equally near still get different keys.
      view.at(at(0, 0).near * 10 + side, () => {
        if (gear.great) {
          // A second pair of light beats behind them.
          pen.globalAlpha = 0.4;
          const beyond: OnWing = (out, up) => at(out * 1.08, up * 1.1 + 4 + pose.sway * 4);
          lightWing(pen, beyond, { ...gear, colour: lighter(gear.colour, 0.3) });
          pen.globalAlpha = 1;
        }
        glow(pen, gear.colour, gear.rank);
        WINGS[gear.shape % WINGS.length](pen, at, gear);
        // Otherwise the glow would also lie on what is drawn next, such as the pale second pair on
        // the other side.
        pen.shadowBlur = 0;
      });
    }
    view.finish();
  });
};

function feather(pen: Pen, root: Seen, tip: Seen, colour: string, width: number): void {
  // The two bends sit at different places, 0.55 and 0.7, which makes the feather lopsided. A curve
  // reaches half as far aside as its control point, so a width of 5.5 bulges by 2.75.
  const [a, b] = [along(root, tip, 0.55, width), along(root, tip, 0.7, -width)];
  pen.beginPath();
  pen.moveTo(root.x, root.y);
  pen.quadraticCurveTo(a[0], a[1], tip.x, tip.y);
  pen.quadraticCurveTo(b[0], b[1], root.x, root.y);
  pen.closePath();
  const light = pen.createLinearGradient(root.x, root.y, tip.x, tip.y);
  light.addColorStop(0, lighter(colour, 0.7));
  light.addColorStop(1, colour);
  pen.fillStyle = light;
  pen.fill();
  pen.strokeStyle = clear(darker(colour, 0.4), 0.75);
  pen.lineWidth = 0.9;
  pen.stroke();
}

/** A spirit light that circles the shoulder. */
export const drawSoul: DrawGear = (pen, turn, pose, gear) => {
  // Unlike weapon and wings, the light uses the turn without the pose's spin and is neither leant
  // nor fallen, so it follows just the sway and bob of the figure.
  const view = new View(pen, turn);
  const place = view.see([26 + pose.sway * 3, -4, 78 + pose.bob * 2 + pose.sway * 4]);
  disc(
    pen,
    place.x,
    place.y,
    15,
    outwards(pen, place.x, place.y, 15, clear(gear.colour, 0.8), clear(gear.colour, 0)),
  );
  disc(
    pen,
    place.x,
    place.y,
    5.5,
    outwards(pen, place.x - 1.5, place.y - 1.5, 6, '#ffffff', lighter(gear.colour, 0.25)),
  );
  pen.strokeStyle = lighter(gear.colour, 0.5);
  pen.lineWidth = 1.3;
  for (const tilt of [0.5, -0.6]) {
    pen.beginPath();
    pen.ellipse(place.x, place.y, 11, 4, tilt + pose.sway, 0, Math.PI * 2);
    pen.stroke();
  }
};
