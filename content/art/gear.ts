import { apart, clear, darker, disc, lighter, outwards, type Pen, shape } from './canvas.ts';
import { fallen, leant } from './human.ts';
import type { Pose } from './poses.ts';
import { paint, type Seen, type Spot, View } from './space.ts';

/** How a thing that somebody carries looks; its shapes follow from the number in its name. */
export interface Gear {
  colour: string;
  shape: number;
  rank: number;
}

type DrawGear = (pen: Pen, turn: number, pose: Pose, gear: Gear) => void;

function glow(pen: Pen, colour: string, rank: number): void {
  if (rank < 5) return;
  pen.shadowColor = clear(colour, 0.9);
  pen.shadowBlur = 4 + rank;
}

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
    const length = 46 + gear.rank * 2;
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
    const edge = outline.map(([part, width]) => along(start, end, part, width));
    const other = outline.map(([part, width]) => along(start, end, part, -width)).reverse();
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
    pen.moveTo(...along(start, end, 0.16, 6));
    pen.lineTo(...along(start, end, 0.16, -6));
    pen.strokeStyle = gear.colour;
    pen.lineWidth = 3;
    pen.stroke();
    disc(pen, pommel.x, pommel.y, 2.4, lighter(gear.colour, 0.3));
  });
};

/** Feathers of one wing: how far out and up their tips stand when it is open. */
const FEATHERS: readonly (readonly [out: number, up: number])[] = [
  [40, 44],
  [46, 30],
  [46, 16],
  [40, 3],
  [31, -7],
  [21, -14],
];

export const drawWings: DrawGear = (pen, turn, pose, gear) => {
  const view = new View(pen, turn + pose.spin);
  apart(pen, () => {
    fallen(pen, pose);
    const open = 0.86 + pose.sway * 0.2;
    const size = 0.86 + gear.rank * 0.045;
    for (const side of [1, -1]) {
      const root = view.see(leant(pose, [side * 4, -7, 46]));
      view.at(root.near * 10 + side, () => {
        glow(pen, gear.colour, gear.rank);
        for (const [out, up] of FEATHERS) {
          const spread = gear.shape % 3 === 1 ? 1.1 : 1;
          const tip = view.see(
            leant(pose, [
              side * out * open * size * spread,
              -12 - (1 - open) * 30,
              46 + up * size * (0.9 + (1 - open)),
            ]),
          );
          feather(pen, root, tip, gear, out / 46);
        }
        pen.shadowBlur = 0;
        disc(pen, root.x, root.y, 3.4, lighter(gear.colour, 0.5));
      });
    }
    view.finish();
  });
};

function feather(pen: Pen, root: Seen, tip: Seen, { colour, shape: form }: Gear, part: number): void {
  const width = form % 3 === 1 ? 4 : 7;
  const [a, b] = [along(root, tip, 0.55, width), along(root, tip, 0.62, -width)];
  pen.beginPath();
  pen.moveTo(root.x, root.y);
  pen.quadraticCurveTo(a[0], a[1], tip.x, tip.y);
  pen.quadraticCurveTo(b[0], b[1], root.x, root.y);
  pen.closePath();
  const light = pen.createLinearGradient(root.x, root.y, tip.x, tip.y);
  light.addColorStop(0, lighter(colour, 0.7));
  light.addColorStop(1, form % 3 === 2 ? darker(colour, 0.35) : lighter(colour, 0.1 * part));
  pen.fillStyle = light;
  pen.fill();
  pen.strokeStyle = clear(darker(colour, 0.4), 0.75);
  pen.lineWidth = 0.9;
  pen.stroke();
}

export const drawCloak: DrawGear = (pen, turn, pose, gear) => {
  const view = new View(pen, turn + pose.spin);
  apart(pen, () => {
    fallen(pen, pose);
    const see = (spot: Spot) => view.see(leant(pose, spot));
    const [left, right] = [see([11, -4, 52]), see([-11, -4, 52])];
    const [low, far] = [view.see([19, -10 + pose.sway * 13, 9]), view.see([-19, -10 + pose.sway * 13, 9])];
    shape(pen, [
      left.x,
      left.y,
      low.x,
      low.y,
      (low.x + far.x) / 2,
      (low.y + far.y) / 2 + 5,
      far.x,
      far.y,
      right.x,
      right.y,
    ]);
    paint(pen, gear.colour);
    pen.beginPath();
    pen.moveTo(low.x, low.y);
    pen.quadraticCurveTo((low.x + far.x) / 2, (low.y + far.y) / 2 + 8, far.x, far.y);
    pen.strokeStyle = lighter(gear.colour, 0.5);
    pen.lineWidth = 2.4;
    pen.stroke();
  });
};

/** A spirit light that circles the shoulder. */
export const drawSoul: DrawGear = (pen, turn, pose, gear) => {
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
