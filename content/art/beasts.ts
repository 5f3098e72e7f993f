import { apart, clear, darker, disc, lighter, mix, outwards, type Pen, shape } from './canvas.ts';
import { rolled, vanishing } from './human.ts';
import type { Pose } from './poses.ts';
import { limb, paint, type Seen, type Spot, View } from './space.ts';

type Ears = 'pointed' | 'round' | 'long';
type Tail = 'bushy' | 'thin' | 'tuft' | 'short';
type Horns = 'antlers' | 'one' | 'bull' | 'tusks';

/** An animal on four legs. Lengths are in pixels of a beast as high as a player's chest. */
export interface Quadruped {
  colour: string;
  belly?: string;
  length: number;
  height: number;
  girth: number;
  neck: number;
  head: number;
  snout: number;
  ears: Ears;
  tail: Tail;
  horns?: Horns;
  mane?: string;
  stripes?: string;
  /** Legs and ears, where they differ. */
  legs?: string;
  /** A dome of shell on the back. */
  shell?: string;
  saddle?: string;
}

export const QUADRUPEDS: Record<string, Quadruped> = {
  wolf: {
    colour: '#7c8796',
    belly: '#c9d0d8',
    length: 19,
    height: 21,
    girth: 9,
    neck: 9,
    head: 8.5,
    snout: 7,
    ears: 'pointed',
    tail: 'bushy',
  },
  fox: {
    colour: '#e0803a',
    belly: '#fff2df',
    length: 16,
    height: 17,
    girth: 7.5,
    neck: 8,
    head: 8.5,
    snout: 6,
    ears: 'pointed',
    tail: 'bushy',
  },
  tiger: {
    colour: '#e89a3c',
    belly: '#fff4e2',
    length: 22,
    height: 20,
    girth: 11,
    neck: 7,
    head: 11,
    snout: 4,
    ears: 'round',
    tail: 'thin',
    stripes: '#3a2418',
  },
  lion: {
    colour: '#d9a45a',
    belly: '#f4dcb0',
    length: 22,
    height: 21,
    girth: 11,
    neck: 8,
    head: 10.5,
    snout: 4.5,
    ears: 'round',
    tail: 'tuft',
    mane: '#8f4a22',
  },
  boar: {
    colour: '#6b4f45',
    belly: '#8d6d5f',
    length: 19,
    height: 15,
    girth: 12.5,
    neck: 2,
    head: 10,
    snout: 7,
    ears: 'pointed',
    tail: 'short',
    horns: 'tusks',
    mane: '#3a2a26',
  },
  bear: {
    colour: '#5f4636',
    belly: '#82634c',
    length: 20,
    height: 18,
    girth: 14,
    neck: 5,
    head: 11,
    snout: 5,
    ears: 'round',
    tail: 'short',
  },
  panda: {
    colour: '#f2f0ea',
    belly: '#2b2d33',
    length: 17,
    height: 15,
    girth: 13.5,
    neck: 5,
    head: 12,
    snout: 3.5,
    ears: 'round',
    tail: 'short',
    legs: '#2b2d33',
  },
  deer: {
    colour: '#c08a56',
    belly: '#f0dcc0',
    length: 18,
    height: 28,
    girth: 8.5,
    neck: 17,
    head: 7,
    snout: 6,
    ears: 'long',
    tail: 'short',
    horns: 'antlers',
  },
  horse: {
    colour: '#8d5a3b',
    belly: '#a8744f',
    length: 23,
    height: 30,
    girth: 11,
    neck: 18,
    head: 7.5,
    snout: 9,
    ears: 'pointed',
    tail: 'tuft',
    mane: '#2c2019',
  },
  ox: {
    colour: '#5b5560',
    belly: '#77707c',
    length: 23,
    height: 21,
    girth: 14,
    neck: 5,
    head: 10,
    snout: 7,
    ears: 'long',
    tail: 'tuft',
    horns: 'bull',
  },
  qilin: {
    colour: '#3fae96',
    belly: '#d8f2d0',
    length: 22,
    height: 26,
    girth: 11,
    neck: 13,
    head: 9,
    snout: 7,
    ears: 'long',
    tail: 'tuft',
    horns: 'one',
    mane: '#f0b040',
  },
  rabbit: {
    colour: '#f4f1ec',
    belly: '#ffffff',
    length: 9,
    height: 9,
    girth: 8,
    neck: 7,
    head: 8,
    snout: 2,
    ears: 'long',
    tail: 'short',
  },
  turtle: {
    colour: '#6f8f5c',
    belly: '#c8d0a0',
    length: 20,
    height: 10,
    girth: 12,
    neck: 4,
    head: 8,
    snout: 4,
    ears: 'round',
    tail: 'short',
    shell: '#3e6b58',
  },
};

/** Beasts are drawn small and shown as large as people are. */
const SIZE = 1.3;

/** A tint tells one kind of a beast from another. */
export type DrawBeast = (pen: Pen, turn: number, pose: Pose, tint?: string) => void;

export function drawQuadruped(pen: Pen, turn: number, pose: Pose, beast: Quadruped): void {
  const view = new View(pen, turn + pose.spin);
  const { length, height, girth, colour } = beast;
  const leap = pose.lean > 8 ? 4 : 0;
  const see = ([side, ahead, up]: Spot) => view.see([side, ahead + pose.lean * 0.7, up + pose.bob + leap]);
  const legs = beast.legs ?? colour;
  apart(pen, () => {
    pen.scale(SIZE, SIZE);
    rolled(pen, pose, height * 0.8);
    const steps = [
      [1, 1, pose.stride, pose.lift[0]],
      [-1, 1, -pose.stride, pose.lift[1]],
      [1, -1, -pose.stride, pose.lift[1]],
      [-1, -1, pose.stride, pose.lift[0]],
    ] as const;
    for (const [side, end, stride, lift] of steps) {
      const hip = see([side * girth * 0.55, end * length * 0.72, height]);
      const foot = view.see([side * girth * 0.6, end * length * 0.78 + stride * 0.9, lift + 2]);
      const far = hip.near < 0;
      view.at(hip.near - 60, () => {
        limb(pen, hip, foot, girth * 0.85, girth * 0.46, far ? darker(legs, 0.22) : legs);
        disc(pen, foot.x + view.profile, foot.y, girth * 0.3, darker(legs, 0.35));
      });
    }
    const [rear, chest] = [see([0, -length * 0.8, height + 2]), see([0, length * 0.7, height + 4])];
    view.at(rear.near - 3, () => tail(view, see, beast, pose));
    view.at((rear.near + chest.near) / 2, () => torso(view, rear, chest, beast));
    const neck = see([0, length * 0.8, height + 5]);
    const head = see([0, length + 6, height + 6 + beast.neck]);
    view.at(chest.near + 1, () => limb(pen, neck, head, girth * 1.35, beast.head * 1.3, colour, colour));
    if (beast.mane) view.at(head.near - (view.front < 0 ? -3 : 2), () => mane(pen, neck, head, beast));
    view.at(head.near + (view.front < -0.2 ? -4 : 4), () => beastHead(view, see, head, beast));
    view.finish();
  });
}

function torso(view: View, rear: Seen, chest: Seen, beast: Quadruped): void {
  const { pen } = view;
  const { girth, colour } = beast;
  const angle = Math.atan2(chest.y - rear.y, chest.x - rear.x);
  pen.beginPath();
  pen.arc(rear.x, rear.y, girth, angle + Math.PI / 2, angle - Math.PI / 2);
  pen.arc(chest.x, chest.y, girth * 1.06, angle - Math.PI / 2, angle + Math.PI / 2);
  pen.closePath();
  const top = Math.min(rear.y, chest.y) - girth;
  const light = pen.createLinearGradient(0, top, 0, Math.max(rear.y, chest.y) + girth);
  light.addColorStop(0, lighter(colour, 0.25));
  light.addColorStop(0.6, colour);
  light.addColorStop(1, beast.belly ?? darker(colour, 0.2));
  pen.fillStyle = light;
  pen.fill();
  pen.strokeStyle = darker(colour, 0.5);
  pen.lineWidth = 1.2;
  pen.stroke();
  apart(pen, () => {
    pen.clip();
    if (beast.stripes) {
      pen.strokeStyle = beast.stripes;
      pen.lineWidth = 2.4;
      for (let i = 0; i < 6; i++) {
        const part = i / 5;
        const [x, y] = [rear.x + (chest.x - rear.x) * part, rear.y + (chest.y - rear.y) * part - girth];
        pen.beginPath();
        pen.moveTo(x, y - 1);
        pen.quadraticCurveTo(x + 3, y + girth * 0.6, x - 1, y + girth * 1.1);
        pen.stroke();
      }
    }
  });
  if (beast.saddle) {
    const [x, y] = [(rear.x + chest.x) / 2, (rear.y + chest.y) / 2 - girth * 0.55];
    pen.beginPath();
    pen.ellipse(x, y, 6 + 6 * Math.abs(view.profile), girth * 0.62, 0, 0, Math.PI * 2);
    paint(pen, beast.saddle, '#f0d089', 1.6);
  }
  if (beast.shell) {
    const [x, y] = [(rear.x + chest.x) / 2, (rear.y + chest.y) / 2 - 5];
    const wide = view.spread(girth * 1.4, beast.length * 1.1);
    pen.beginPath();
    pen.ellipse(x, y, wide, girth * 1.35, 0, Math.PI, Math.PI * 2);
    pen.ellipse(x, y, wide, girth * 0.6, 0, 0, Math.PI);
    paint(pen, beast.shell);
    pen.strokeStyle = lighter(beast.shell, 0.35);
    for (const part of [-0.5, 0, 0.5]) {
      pen.beginPath();
      pen.ellipse(x + part * wide, y - girth * 0.5, wide * 0.22, girth * 0.4, 0, 0, Math.PI * 2);
      pen.stroke();
    }
  }
}

function tail({ pen }: View, see: (spot: Spot) => Seen, beast: Quadruped, pose: Pose): void {
  const { length, height, girth } = beast;
  const root = see([0, -length * 0.8 - girth * 0.7, height + 5]);
  const reach = beast.tail === 'short' ? 5 : 17;
  const end = see([
    pose.sway * 8,
    -length - reach,
    height + (beast.tail === 'tuft' ? -4 : 12) - pose.sway * 3,
  ]);
  if (beast.tail === 'bushy') {
    const [x, y] = [(root.x + end.x) / 2, (root.y + end.y) / 2];
    pen.beginPath();
    pen.ellipse(
      x,
      y,
      Math.hypot(end.x - root.x, end.y - root.y) * 0.72 + 3,
      6,
      Math.atan2(end.y - root.y, end.x - root.x),
      0,
      Math.PI * 2,
    );
    paint(pen, beast.colour);
    disc(pen, end.x, end.y, 4, beast.belly ?? lighter(beast.colour, 0.4));
    return;
  }
  pen.beginPath();
  pen.moveTo(root.x, root.y);
  pen.quadraticCurveTo(end.x, root.y + 4, end.x, end.y);
  pen.lineCap = 'round';
  pen.lineWidth = beast.tail === 'short' ? 6 : 3.6;
  pen.strokeStyle = darker(beast.colour, 0.2);
  pen.stroke();
  if (beast.tail === 'tuft') {
    disc(pen, end.x, end.y + 2, 5);
    paint(pen, beast.mane ?? darker(beast.colour, 0.4));
  }
}

function mane(pen: Pen, neck: Seen, head: Seen, beast: Quadruped): void {
  const colour = beast.mane ?? beast.colour;
  for (let i = 0; i <= 6; i++) {
    const part = i / 6;
    const size = beast.head * (1.25 - 0.35 * (1 - part));
    disc(
      pen,
      neck.x + (head.x - neck.x) * part + (i % 2 ? 2 : -2),
      neck.y + (head.y - neck.y) * part - 2,
      size,
    );
    pen.fillStyle = i % 2 ? colour : lighter(colour, 0.12);
    pen.fill();
  }
}

function beastHead(view: View, see: (spot: Spot) => Seen, head: Seen, beast: Quadruped): void {
  const { pen } = view;
  const { length, height, colour } = beast;
  const size = beast.head * 1.15;
  const base = height + 6 + beast.neck;
  const at = (side: number, ahead: number, up: number) =>
    see([side * size, length + 6 + ahead * size, base + up * size]);
  const ears = () => {
    for (const side of [1, -1]) {
      const root = at(side * 0.62, -0.1, 0.62);
      const tip = at(side * (beast.ears === 'long' ? 1.1 : 0.85), -0.3, beast.ears === 'long' ? 1.9 : 1.6);
      if (beast.ears === 'round') {
        disc(pen, root.x, root.y - 1, size * 0.36);
        paint(pen, beast.legs ?? beast.stripes ?? darker(colour, 0.15));
      } else {
        shape(pen, [root.x - size * 0.36, root.y + 1, tip.x, tip.y, root.x + size * 0.36, root.y + 1]);
        paint(pen, colour);
      }
    }
  };
  ears();
  disc(pen, head.x, head.y, size);
  paint(pen, colour);
  if (view.front > -0.55) {
    const nose = at(0, 0.55 + beast.snout / size / 1.6, -0.25);
    limb(pen, at(0, 0.3, -0.2), nose, size * 1.15, size * 0.8, lighter(colour, 0.15));
    disc(pen, nose.x + view.profile * 2.4, nose.y - 1.5, 1.9, '#2a1d1d');
    for (const side of [0.5, -0.5]) {
      const eye = at(side, 0.72, 0.22);
      if (eye.near < head.near - 1) continue;
      disc(pen, eye.x, eye.y, 1.9, '#1d1a22');
      disc(pen, eye.x + 0.6, eye.y - 0.6, 0.7, '#ffffff');
    }
  }
  if (beast.horns) hornsOf(pen, at, beast.horns);
}

function hornsOf(pen: Pen, at: (side: number, ahead: number, up: number) => Seen, kind: Horns): void {
  const bone = '#efe3c4';
  const line = (points: Seen[], width: number) => {
    pen.lineCap = 'round';
    pen.lineJoin = 'round';
    for (const [extra, colour] of [
      [1.6, '#6b5a3c'],
      [0, bone],
    ] as const) {
      pen.beginPath();
      for (const { x, y } of points) pen.lineTo(x, y);
      pen.lineWidth = width + extra;
      pen.strokeStyle = colour;
      pen.stroke();
    }
  };
  if (kind === 'one') line([at(0, 0.4, 0.8), at(0, 0.9, 2.3)], 3);
  for (const side of [1, -1]) {
    if (kind === 'tusks') line([at(side * 0.5, 1.2, -0.4), at(side * 0.75, 1.5, 0.3)], 2.4);
    if (kind === 'bull')
      line([at(side * 0.6, 0, 0.7), at(side * 1.5, 0.1, 0.9), at(side * 1.7, 0.3, 1.7)], 3.4);
    if (kind === 'antlers') {
      line([at(side * 0.4, 0, 0.9), at(side * 0.9, -0.2, 2.2), at(side * 1.7, -0.1, 3.3)], 2.2);
      line([at(side * 0.9, -0.2, 2.2), at(side * 0.5, 0.3, 3.2)], 1.8);
      line([at(side * 1.3, -0.1, 2.7), at(side * 1.9, 0.3, 2.6)], 1.6);
    }
  }
}

/** A body of balls along a winding line: snakes on the ground, dragons in the air. */
function winding(pen: Pen, turn: number, pose: Pose, colour: string, dragon: boolean): void {
  const view = new View(pen, turn + pose.spin);
  const count = 17;
  const rise = dragon ? 30 : 5;
  apart(pen, () => {
    pen.scale(SIZE, SIZE);
    vanishing(pen, pose);
    const balls = Array.from({ length: count }, (_, i) => {
      const part = i / (count - 1);
      const phase = part * 7 + pose.sway * 1.4 + pose.stride * 0.12;
      const ahead = 28 - part * 74 + pose.lean * (1 - part) * 1.6;
      const up = dragon
        ? rise + Math.sin(phase) * 11 + (1 - part) * 16
        : part < 0.3
          ? 6 + (0.3 - part) * 110
          : 6;
      const size = (dragon ? 9.5 : 9) * Math.min(1, 0.55 + part * 2.4) * (1.05 - part * 0.85);
      return {
        place: view.see([
          Math.cos(phase) * 10,
          dragon ? ahead : Math.max(ahead, -34 + part * 8),
          up + pose.bob,
        ]),
        size,
        part,
      };
    });
    for (const { place, size, part } of balls) {
      view.at(place.near, () => {
        if (dragon) {
          shape(pen, [
            place.x - 4,
            place.y - size + 2,
            place.x - 1,
            place.y - size - 7 * (1 - part * 0.6),
            place.x + 4,
            place.y - size + 2,
          ]);
          paint(pen, '#f0a83c');
        }
        disc(pen, place.x, place.y, size);
        pen.fillStyle = outwards(
          pen,
          place.x - 2,
          place.y - size * 0.5,
          size * 1.7,
          lighter(colour, 0.45),
          colour,
          darker(colour, 0.35),
        );
        pen.fill();
      });
    }
    const front = balls[0].place;
    view.at(front.near + 8, () => serpentHead(view, front, colour, dragon));
    view.finish();
  });
}

function serpentHead(view: View, { x, y }: Seen, colour: string, dragon: boolean): void {
  const { pen } = view;
  const size = dragon ? 12 : 9;
  const snout = view.see([0, size * 1.25, 0]);
  if (dragon) {
    for (let i = 0; i < 7; i++) {
      const angle = Math.PI * (1.12 + (i / 6) * 0.76);
      shape(pen, [x - 5, y, x + Math.cos(angle) * size * 1.9, y + Math.sin(angle) * size * 1.5, x + 5, y]);
      paint(pen, i % 2 ? '#f0a83c' : '#ffd06a');
    }
  }
  disc(pen, x, y, size);
  paint(pen, colour);
  if (view.front < -0.5) return;
  limb(
    pen,
    { x, y: y + 1, near: 0 },
    { x: x + snout.x, y: y + snout.y + 2, near: 0 },
    size * 1.5,
    size,
    lighter(colour, 0.14),
  );
  for (const side of [0.5, -0.5]) {
    const eye = view.see([side * size, size * 0.7, size * 0.25]);
    if (eye.near < 0) continue;
    disc(pen, x + eye.x, y + eye.y, 2.5, '#ffe14a');
    disc(pen, x + eye.x, y + eye.y, 1.2, '#2a1010');
    if (!dragon) continue;
    const [root, tip] = [
      view.see([side * size, 0, size * 0.8]),
      view.see([side * size * 2.3, -size, size * 2.1]),
    ];
    pen.beginPath();
    pen.moveTo(x + root.x, y + root.y);
    pen.quadraticCurveTo(x + root.x, y + tip.y, x + tip.x, y + tip.y);
    pen.strokeStyle = '#efe3c4';
    pen.lineWidth = 3;
    pen.stroke();
    const whisker = view.see([side * size * 2.6, size * 1.2, -size]);
    pen.beginPath();
    pen.moveTo(x + snout.x, y + snout.y);
    pen.quadraticCurveTo(x + whisker.x, y + snout.y - 8, x + whisker.x, y + whisker.y);
    pen.strokeStyle = '#ffd06a';
    pen.lineWidth = 1.4;
    pen.stroke();
  }
}

/** A wing of broad feathers behind a strong front edge. `at` places a point by its distance from the body. */
function wing(
  pen: Pen,
  root: Seen,
  at: (out: number, back: number, lift: number) => Seen,
  colour: string,
): void {
  const feathers = [
    [50, 2, 10],
    [50, -9, 3],
    [44, -19, -5],
    [34, -26, -11],
    [22, -28, -14],
  ] as const;
  for (const [i, [out, back, lift]] of feathers.entries()) {
    const [tip, front, rear] = [at(out, back, lift), at(out * 0.7, 7, 8), at(out * 0.45, -16, 1)];
    shape(pen, [root.x, root.y, front.x, front.y, tip.x, tip.y, rear.x, rear.y], true);
    paint(pen, i < 2 ? darker(colour, 0.4) : lighter(colour, i * 0.09));
  }
}

/** Birds beat their wings all the time; `long` ones have a crane's neck and legs. */
function bird(pen: Pen, turn: number, pose: Pose, colour: string, long: boolean): void {
  const view = new View(pen, turn + pose.spin);
  const up = 34 + pose.bob * 3;
  const see = ([side, ahead, height]: Spot) => view.see([side, ahead + pose.lean, height + up]);
  const beat = pose.sway * 1.3 + Math.sin(pose.stride / 4);
  apart(pen, () => {
    pen.scale(SIZE, SIZE);
    vanishing(pen, pose);
    for (const side of [1, -1]) {
      const root = see([side * 5, 0, 4]);
      view.at(root.near, () =>
        wing(pen, root, (out, back, lift) => see([side * out, back, lift + beat * out * 0.42]), colour),
      );
    }
    const [rear, chest] = [see([0, -10, 0]), see([0, 8, 3])];
    view.at(rear.near - 5, () => {
      for (const side of [-1, 0, 1]) {
        const tip = see([side * 12, long ? -26 : -36, -4 - Math.abs(side) * 3]);
        limb(pen, rear, tip, 5, 3, side ? darker(colour, 0.2) : '#f0a83c');
      }
    });
    view.at(0, () => limb(pen, rear, chest, 12, 18, colour));
    const head = see([0, long ? 20 : 15, long ? 24 : 12]);
    view.at(chest.near + 3, () => {
      limb(pen, chest, head, 9, 6, lighter(colour, 0.15));
      disc(pen, head.x, head.y, 6.5);
      paint(pen, lighter(colour, 0.1));
      disc(pen, head.x, head.y - 5, 2.8, '#e0432f');
      const beak = see([0, long ? 36 : 26, long ? 22 : 9]);
      if (view.front > -0.6) {
        shape(pen, [head.x - 2, head.y - 2.5, beak.x, beak.y, head.x + 2, head.y + 3]);
        paint(pen, '#f0b040');
        disc(pen, head.x + view.profile * 3, head.y - 1, 1.5, '#1d1a22');
      }
    });
    view.finish();
  });
}

function spider(pen: Pen, turn: number, pose: Pose, colour: string): void {
  const view = new View(pen, turn + pose.spin);
  const see = ([side, ahead, up]: Spot) => view.see([side, ahead + pose.lean, up + pose.bob]);
  apart(pen, () => {
    rolled(pen, pose, 17);
    for (const side of [1, -1]) {
      for (let i = 0; i < 4; i++) {
        const step = (i % 2 ? pose.stride : -pose.stride) * side * 0.5;
        const [root, knee, foot] = [
          see([side * 7, 8 - i * 5, 15]),
          see([side * 27, 20 - i * 14 + step, 34]),
          view.see([side * 40, 28 - i * 19 + step, 0]),
        ];
        view.at(knee.near - 12, () => {
          limb(pen, root, knee, 5, 4, darker(colour, 0.25));
          limb(pen, knee, foot, 4, 1.8, darker(colour, 0.35));
        });
      }
    }
    const [back, head] = [see([0, -16, 21]), see([0, 13, 15])];
    view.at(back.near, () => {
      disc(pen, back.x, back.y, 18);
      paint(pen, colour);
      for (const size of [10, 5])
        disc(pen, back.x, back.y - 4, size, size > 5 ? darker(colour, 0.4) : '#ffcf5a');
    });
    view.at(head.near, () => {
      disc(pen, head.x, head.y, 10.5);
      paint(pen, lighter(colour, 0.1));
      if (view.front < -0.3) return;
      for (const [side, up] of [
        [4, 2],
        [-4, 2],
        [7, 5],
        [-7, 5],
      ] as const) {
        const eye = see([side, 22, 15 + up]);
        disc(pen, eye.x, eye.y, 2, '#ff5a3c');
      }
    });
    view.finish();
  });
}

function ghost(pen: Pen, turn: number, pose: Pose, colour: string): void {
  const view = new View(pen, turn + pose.spin);
  const up = 14 + pose.bob * 3;
  const sway = pose.sway * 8;
  apart(pen, () => {
    vanishing(pen, pose);
    const middle = view.see([0, pose.lean, up + 42]);
    disc(
      pen,
      middle.x,
      middle.y + 8,
      46,
      outwards(pen, middle.x, middle.y + 8, 46, clear(colour, 0.4), clear(colour, 0)),
    );
    pen.beginPath();
    pen.moveTo(middle.x - 17, middle.y);
    pen.bezierCurveTo(middle.x - 17, middle.y - 26, middle.x + 17, middle.y - 26, middle.x + 17, middle.y);
    pen.bezierCurveTo(
      middle.x + 24,
      middle.y + 24,
      middle.x + 10 - sway,
      middle.y + 34,
      middle.x - sway * 1.6,
      middle.y + 50,
    );
    pen.bezierCurveTo(
      middle.x - 14 - sway,
      middle.y + 34,
      middle.x - 25,
      middle.y + 24,
      middle.x - 17,
      middle.y,
    );
    const light = pen.createLinearGradient(0, middle.y - 20, 0, middle.y + 50);
    light.addColorStop(0, lighter(colour, 0.7));
    light.addColorStop(1, clear(colour, 0.25));
    pen.fillStyle = light;
    pen.fill();
    for (const side of [1, -1]) {
      const hand = view.see([side * 24, 12 + pose.lean * 1.4, up + 34]);
      limb(
        pen,
        { x: middle.x + side * 12 * view.front, y: middle.y + 8, near: 0 },
        hand,
        8,
        4,
        lighter(colour, 0.5),
      );
    }
    if (view.front < -0.5) return;
    for (const side of [6, -6]) {
      const eye = view.see([side, 14, 0]);
      if (eye.near < 0) continue;
      pen.beginPath();
      pen.ellipse(middle.x + eye.x, middle.y - 3, 3, 4.6, 0, 0, Math.PI * 2);
      pen.fillStyle = '#1a1226';
      pen.fill();
      disc(pen, middle.x + eye.x, middle.y - 2, 1.3, '#ff8a5c');
    }
  });
}

function golem(pen: Pen, turn: number, pose: Pose, colour: string): void {
  const view = new View(pen, turn + pose.spin);
  const see = ([side, ahead, up]: Spot) => view.see([side, ahead + pose.lean * 0.8, up + pose.bob]);
  const rock = (place: Seen, size: number, tone = colour) => {
    const points = Array.from({ length: 7 }, (_, i) => {
      const [angle, reach] = [(i / 7) * Math.PI * 2 + size, size * (0.86 + ((i * 37) % 10) / 42)];
      return [place.x + Math.cos(angle) * reach, place.y + Math.sin(angle) * reach];
    }).flat();
    shape(pen, points);
    pen.fillStyle = outwards(
      pen,
      place.x - size * 0.3,
      place.y - size * 0.5,
      size * 1.8,
      lighter(tone, 0.35),
      darker(tone, 0.25),
    );
    pen.fill();
    pen.strokeStyle = darker(tone, 0.55);
    pen.lineWidth = 1.4;
    pen.stroke();
  };
  apart(pen, () => {
    vanishing(pen, pose);
    for (const side of [1, -1]) {
      const foot = view.see([side * 13, side * pose.stride, 8 + pose.lift[side > 0 ? 0 : 1]]);
      view.at(foot.near - 20, () => rock(foot, 11));
      const hand = side > 0 ? pose.left : pose.right;
      const fist = see([hand[0] * 2.1, hand[1] * 1.3, hand[2] * 1.05]);
      const shoulder = see([side * 25, 0, 60]);
      view.at(shoulder.near, () => rock(shoulder, 12));
      view.at(fist.near + 3, () => rock(fist, 12.5, lighter(colour, 0.1)));
    }
    const chest = see([0, 0, 48]);
    view.at(0, () => {
      rock(chest, 26);
      if (view.front < 0.4) return;
      const heart = see([0, 22, 48]);
      disc(pen, heart.x, heart.y, 10, outwards(pen, heart.x, heart.y, 10, '#fff2b0', '#ff9a3c', '#ff6a2a00'));
    });
    const head = see([0, 4, 80]);
    view.at(9, () => {
      rock(head, 12.5, lighter(colour, 0.15));
      for (const side of [5, -5]) {
        const eye = view.see([side, 10, 0]);
        if (eye.near > 1) disc(pen, head.x + eye.x, head.y, 2.3, '#ffd24a');
      }
    });
    view.finish();
  });
}

/** Toads, slimes and mushrooms: a ball that stretches as it hops. */
function blob(pen: Pen, turn: number, pose: Pose, colour: string, cap: boolean): void {
  const view = new View(pen, turn + pose.spin);
  const hop = Math.abs(pose.stride) * 0.8;
  const stretch = 1 + hop * 0.012 + pose.bob * 0.03;
  apart(pen, () => {
    vanishing(pen, pose);
    const middle = view.see([0, pose.lean, 17 * stretch + hop]);
    pen.beginPath();
    pen.ellipse(middle.x, middle.y, (cap ? 14 : 24) / stretch, 18 * stretch, 0, 0, Math.PI * 2);
    pen.fillStyle = outwards(
      pen,
      middle.x - 6,
      middle.y - 9,
      36,
      lighter(colour, 0.65),
      colour,
      darker(colour, 0.3),
    );
    pen.fill();
    pen.strokeStyle = darker(colour, 0.5);
    pen.lineWidth = 1.3;
    pen.stroke();
    if (cap) {
      pen.beginPath();
      pen.ellipse(middle.x, middle.y - 10, 27, 22, 0, Math.PI, Math.PI * 2);
      pen.ellipse(middle.x, middle.y - 10, 27, 7, 0, 0, Math.PI);
      paint(pen, '#d9503f');
      for (const [x, y, size] of [
        [-12, -20, 4],
        [3, -25, 5],
        [14, -16, 3.4],
      ])
        disc(pen, middle.x + x, middle.y + y, size, '#fff4e2');
    }
    for (const side of [6, -6]) {
      const eye = view.see([side, 15, 0]);
      if (eye.near < 1) continue;
      disc(pen, middle.x + eye.x, middle.y + 1, 3, '#1d1a22');
      disc(pen, middle.x + eye.x + 1, middle.y, 1.1, '#ffffff');
    }
  });
}

/** Beasts keep most of the colour that nature gave them. */
const tinted = (own: string, tint?: string) => (tint ? mix(own, tint, 0.32) : own);

const quadruped =
  (name: string): DrawBeast =>
  (pen, turn, pose, tint) => {
    const beast = QUADRUPEDS[name];
    drawQuadruped(pen, turn, pose, { ...beast, colour: tinted(beast.colour, tint) });
  };

const other =
  (own: string, draw: (pen: Pen, turn: number, pose: Pose, colour: string) => void): DrawBeast =>
  (pen, turn, pose, tint) =>
    draw(pen, turn, pose, tinted(own, tint));

/** All beasts by the word that stands for them in a model's name. */
export const BEASTS: Record<string, DrawBeast> = {
  ...Object.fromEntries(Object.keys(QUADRUPEDS).map((name) => [name, quadruped(name)])),
  snake: other('#5f9a4c', (pen, turn, pose, colour) => winding(pen, turn, pose, colour, false)),
  dragon: other('#2f8f8a', (pen, turn, pose, colour) => winding(pen, turn, pose, colour, true)),
  crane: other('#f2f4f6', (pen, turn, pose, colour) => bird(pen, turn, pose, colour, true)),
  phoenix: other('#e8603a', (pen, turn, pose, colour) => bird(pen, turn, pose, colour, false)),
  spider: other('#5a4468', spider),
  ghost: other('#6fa8d8', ghost),
  golem: other('#8a8578', golem),
  slime: other('#5cc0a0', (pen, turn, pose, colour) => blob(pen, turn, pose, colour, false)),
  mushroom: other('#f0dcc0', (pen, turn, pose, colour) => blob(pen, turn, pose, colour, true)),
};
