import type { Pen } from './canvas.ts';
import type { Spot } from './space.ts';

/** How a figure holds itself in one moment. */
export interface Pose {
  /** Raises or lowers the whole body. */
  bob: number;
  /** How far the shoulders are ahead of the feet. */
  lean: number;
  /** How far the left foot is ahead; the right one is as far behind. */
  stride: number;
  /** Heights of the left and the right foot. */
  lift: readonly [number, number];
  left: Spot;
  right: Spot;
  /** Where the weapon in the right hand points. */
  blade: Spot;
  /** Cloth, hair and wings that follow the movement, from -1 to 1. */
  sway: number;
  /** Turns the figure on the spot, in degrees. */
  spin: number;
  /** 1 lies on the ground. */
  fall: number;
  /** A blow with the whole body: -1 draws back for it, 1 hits. */
  strike: number;
}

/** Where a point of the upper body is when the figure leans and bobs. */
export function leant(pose: Pose, [side, ahead, up]: Spot): Spot {
  return [side, ahead + pose.lean * Math.min(1.3, up / 50), up + pose.bob];
}

/** Lays a dying figure down, sideways on the picture. */
export function fallen(pen: Pen, pose: Pose): void {
  if (!pose.fall) return;
  pen.translate(pose.fall * 34, -pose.fall * 7);
  pen.rotate((pose.fall * -84 * Math.PI) / 180);
  pen.scale(1, 1 - pose.fall * 0.12);
}

/** Rolls what dies onto its back; `up` is the height of its middle. */
export function rolled(pen: Pen, pose: Pose, up: number): void {
  if (!pose.fall) return;
  pen.translate(0, -up * pose.fall * 1.7);
  pen.rotate(pose.fall * Math.PI);
}

/** Lets what has no body sink and vanish. */
export function vanishing(pen: Pen, pose: Pose): void {
  if (!pose.fall) return;
  pen.globalAlpha *= 1 - pose.fall * 0.85;
  pen.scale(1 + pose.fall * 0.25, 1 - pose.fall * 0.65);
}

/** How far those who fight with their body throw themselves at a foe. */
export function strike({ strike: force, lean }: Pose): { ahead: number; up: number } {
  return { ahead: force * 13 + Math.min(0, lean) * 0.7, up: Math.max(0, force) * 7 };
}

const REST: Pose = {
  bob: 0,
  lean: 0,
  stride: 0,
  lift: [0, 0],
  left: [15, 4, 31],
  right: [-16, 6, 32],
  blade: [-0.42, 0.3, 0.85],
  sway: 0,
  spin: 0,
  fall: 0,
  strike: 0,
};

const wave = (time: number, shift = 0) => Math.sin((time + shift) * Math.PI * 2);
const spot = (a: Spot, b: Spot, part: number): Spot => [
  a[0] + (b[0] - a[0]) * part,
  a[1] + (b[1] - a[1]) * part,
  a[2] + (b[2] - a[2]) * part,
];

type Key = readonly [time: number, changes: Partial<Pose>];

/** The pose between two key poses. */
function between(keys: readonly Key[], time: number): Pose {
  const next = Math.max(
    1,
    keys.findIndex(([at]) => at >= time),
  );
  const [[fromTime, from], [toTime, to]] = [keys[next - 1], keys[next] ?? keys[keys.length - 1]];
  const linear = Math.min(1, Math.max(0, (time - fromTime) / (toTime - fromTime || 1)));
  const part = linear * linear * (3 - 2 * linear);
  const a = { ...REST, ...from };
  const b = { ...REST, ...to };
  const number = (name: 'bob' | 'lean' | 'stride' | 'sway' | 'spin' | 'fall' | 'strike') =>
    a[name] + (b[name] - a[name]) * part;
  return {
    bob: number('bob'),
    lean: number('lean'),
    stride: number('stride'),
    sway: number('sway'),
    spin: number('spin'),
    fall: number('fall'),
    strike: number('strike'),
    lift: [a.lift[0] + (b.lift[0] - a.lift[0]) * part, a.lift[1] + (b.lift[1] - a.lift[1]) * part],
    left: spot(a.left, b.left, part),
    right: spot(a.right, b.right, part),
    blade: spot(a.blade, b.blade, part),
  };
}

const SLASH: readonly Key[] = [
  [0, {}],
  [
    0.3,
    {
      lean: -4,
      bob: -1,
      right: [-15, -10, 60],
      left: [13, 12, 38],
      blade: [-0.2, -0.75, 0.6],
      sway: -0.6,
      stride: -4,
      strike: -0.8,
    },
  ],
  [
    0.5,
    {
      lean: 9,
      bob: -3,
      right: [-2, 24, 40],
      left: [15, -6, 34],
      blade: [0.35, 0.9, 0.1],
      sway: 1,
      stride: 9,
      strike: 1,
    },
  ],
  [
    0.7,
    {
      lean: 8,
      bob: -3,
      right: [8, 20, 26],
      left: [15, -8, 34],
      blade: [0.85, 0.4, -0.25],
      sway: 0.7,
      stride: 9,
      strike: 0.7,
    },
  ],
  [1, { sway: -0.2 }],
];

const FALL: readonly Key[] = [
  [0, { lean: -3, sway: -0.5 }],
  [
    0.35,
    {
      lean: -8,
      bob: -4,
      left: [17, -4, 44],
      right: [-18, -4, 44],
      blade: [-0.8, 0, 0.4],
      fall: 0.2,
      sway: 0.8,
    },
  ],
  [0.75, { lean: -6, left: [18, 0, 40], right: [-20, 0, 40], blade: [-0.9, 0.2, 0], fall: 1 }],
  [1, { lean: -6, left: [18, 0, 38], right: [-20, 0, 38], blade: [-0.9, 0.2, 0], fall: 1 }],
];

export interface Action {
  frames: number;
  pose(time: number): Pose;
}

/** Every action by the name that the game gives it. Times run from 0 to 1; those that repeat end where they began. */
export const ACTIONS: Record<string, Action> = {
  stand: {
    frames: 8,
    pose: (time) => ({
      ...REST,
      bob: wave(time) * 0.7,
      sway: wave(time, 0.2) * 0.35,
      right: [-16, 6, 32 + wave(time) * 0.8],
    }),
  },
  run: {
    frames: 8,
    pose: (time) => ({
      ...REST,
      bob: Math.abs(wave(time)) * 3 - 1,
      lean: 7,
      stride: wave(time) * 13,
      lift: [Math.max(0, wave(time, 0.25)) * 7, Math.max(0, -wave(time, 0.25)) * 7],
      left: [14, -wave(time) * 11 - 2, 34 + Math.abs(wave(time)) * 3],
      right: [-15, wave(time) * 8 - 4, 33 + Math.abs(wave(time)) * 2],
      blade: [-0.35, -0.85, 0.25],
      sway: -0.8 + wave(time * 2) * 0.2,
    }),
  },
  attack: { frames: 7, pose: (time) => between(SLASH, time) },
  attack3: {
    frames: 4,
    pose: (time) => ({
      ...REST,
      lean: 15,
      bob: -4,
      stride: 15,
      right: [-4, 27, 42],
      left: [13, -14, 42],
      blade: [0.05, 1, 0.05],
      sway: -1 + wave(time) * 0.15,
    }),
  },
  rotate: {
    frames: 8,
    pose: (time) => ({
      ...REST,
      bob: 5 + wave(time) * 2,
      spin: time * 360,
      right: [-24, 4, 42],
      left: [24, 4, 42],
      blade: [-1, 0.1, 0.05],
      lift: [6, 3],
      sway: 0.9,
    }),
  },
  hit: {
    frames: 4,
    pose: (time) => {
      const blow = Math.sin(time * Math.PI);
      return {
        ...REST,
        lean: -9 * blow,
        bob: -2 * blow,
        stride: -6 * blow,
        sway: blow,
        left: [17, 6, 31 + 9 * blow],
      };
    },
  },
  die: { frames: 8, pose: (time) => between(FALL, time) },
};
