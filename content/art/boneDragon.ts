/*
 * Builds a dragon for the skeletal runtime: it paints the pictures of its parts, lists the bones
 * they hang on, and makes key frames for each action. The body is a chain in which each link hangs
 * on the one before it, so a small swing, passed on with a delay, runs through it as a wave.
 * Pictures, slots, bones and animations find each other by name alone, so a name changed in one
 * place must change in the others. The colour affects just the pictures.
 */
import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { AnimationData, ArmatureData, BoneData, SlotData } from '#engine/skeleton/SkeletonData';
import { flame } from './beastFace.ts';
import {
  apart,
  type Canvas,
  darker,
  disc,
  downwards,
  lighter,
  mix,
  outwards,
  type Pen,
  picture,
  shape,
} from './canvas.ts';
import { capsule, melt, paint } from './space.ts';

/** Links of the body behind the chest, and of the neck before it. */
const TAIL = 9;
const NECK = 3;
/**
 * The distance between links is smaller than GIRTH, a radius, so neighbours overlap deeply and the
 * chain looks like one body.
 */
const LINK = 22;
/** How thick the body is at its chest. */
const GIRTH = 25;
/**
 * Up is negative here: the chest floats 84 above the origin.
 */
const HOVER = -84;
/** Samples of a swing; the runtime goes straight from one to the next. */
const SAMPLES = 12;

/** What stands out around a link: its edge, and a fin on the back. All of them lie behind all links. */
function edge(colour: string, radius: number): Canvas {
  // The canvas must hold the fin, whose tip is 1.55 radii above the centre; half of 3.4 leaves
  // 1.7.
  const size = radius * 3.4;
  return picture(size, size, (pen) => {
    pen.translate(size / 2, size / 2);
    const [reach, top] = [radius * 0.55, -radius * 0.8];
    pen.beginPath();
    pen.moveTo(reach, top);
    pen.quadraticCurveTo(0, top - radius * 0.4, -radius * 0.75, top - radius * 0.75);
    pen.quadraticCurveTo(-radius * 0.5, top - radius * 0.2, -reach, top);
    pen.closePath();
    pen.fillStyle = downwards(pen, top - radius * 0.7, top, '#ffd98a', '#f0762c');
    pen.fill();
    pen.strokeStyle = '#7a2c12';
    pen.lineWidth = 1.6;
    pen.stroke();
    // One more than the radius, while the link's own disc has one less, so a dark rim of 2 shows
    // around the body.
    disc(pen, 0, 0, radius + 1, darker(colour, 0.55));
  });
}

/** One link of the body, seen from the side: scales on the back and a pale, ringed belly. */
function link(colour: string, radius: number): Canvas {
  const size = radius * 3;
  return picture(size, size, (pen) => {
    pen.translate(size / 2, size / 2);
    // Without a colour the disc just lays its path, and the clip then keeps all that follows
    // inside the round.
    disc(pen, 0, 0, radius - 1);
    pen.clip();
    // The own colour stands twice to keep the middle of the body even, with light and shade at its
    // edges.
    const skin = downwards(pen, -radius, radius, lighter(colour, 0.4), colour, colour, darker(colour, 0.25));
    pen.fillStyle = skin;
    pen.fillRect(-radius, -radius, radius * 2, radius * 2);
    pen.fillStyle = '#fbe9b0';
    // The belly starts at 0.48 of the radius and runs past the lower edge; the clip cuts it to the
    // curve.
    pen.fillRect(-radius, radius * 0.48, radius * 2, radius);
    pen.strokeStyle = '#c99a4c';
    pen.lineWidth = 1.4;
    pen.beginPath();
    pen.moveTo(0, radius * 0.5);
    pen.lineTo(-radius * 0.12, radius);
    pen.stroke();
    pen.strokeStyle = darker(colour, 0.28);
    for (const [x, y] of [
      [-0.1, -0.42],
      [0.1, 0],
    ]) {
      pen.beginPath();
      pen.arc(x * radius, y * radius, radius * 0.24, Math.PI * 0.55, Math.PI * 1.45);
      pen.stroke();
    }
  });
}

/**
 * The fill may be a gradient as well as a colour, since it goes straight to fillStyle.
 */
function outlined(pen: Pen, points: number[], fill: Pen['fillStyle'], line: string): void {
  shape(pen, points, true);
  pen.fillStyle = fill;
  pen.fill();
  pen.lineWidth = 2;
  pen.strokeStyle = line;
  pen.stroke();
}

/** Looks to the right. The neck joins it at 42, 74. */
function head(colour: string): Canvas {
  const line = darker(colour, 0.55);
  return picture(156, 132, (pen) => {
    // Mane and antlers come before the skull, which hides their roots. The far antler is first,
    // smaller and darker, so the near one lies over it.
    mane(pen, 50, 68);
    antler(pen, 58, 44, 0.9, '#c99a4c');
    antler(pen, 46, 46, 1, '#f6dc9a');
    const skin = downwards(pen, 36, 94, lighter(colour, 0.45), colour, darker(colour, 0.18));
    // Skull, snout, nose and brow melt into one shape, so no edge runs between them.
    melt(pen, skin, line, [
      () => disc(pen, 56, 66, 26),
      () => capsule(pen, { x: 60, y: 68 }, { x: 116, y: 74 }, 20, 12),
      () => disc(pen, 117, 66, 9),
      () => disc(pen, 82, 54, 10),
    ]);
    // The lip, and teeth below it.
    pen.lineCap = 'round';
    pen.lineWidth = 2.4;
    pen.strokeStyle = line;
    pen.beginPath();
    pen.moveTo(126, 76);
    pen.quadraticCurveTo(96, 88, 68, 80);
    pen.stroke();
    // Teeth grow from 6 at the back of the mouth to 10 at its tip.
    for (const [x, y, size] of [
      [78, 82, 6],
      [92, 83, 7],
      [107, 82, 8],
      [119, 79, 10],
    ]) {
      shape(pen, [x - 3, y, x + 3, y, x, y + size]);
      paint(pen, '#fffdf0', '#8a7a5a', 0.8);
    }
    pen.beginPath();
    pen.ellipse(121, 64, 3, 2, -0.5, 0, Math.PI * 2);
    pen.fillStyle = line;
    pen.fill();
    // An eye that glows under a burning brow.
    disc(pen, 78, 60, 13, outwards(pen, 78, 60, 13, '#ffe98aa0', '#ffe98a00'));
    pen.beginPath();
    pen.ellipse(78, 60, 8, 6.4, 0.2, 0, Math.PI * 2);
    paint(pen, '#ffe14a', line, 1.6);
    pen.beginPath();
    pen.ellipse(80, 60, 2, 5, 0.1, 0, Math.PI * 2);
    pen.fillStyle = '#3a0f0a';
    pen.fill();
    disc(pen, 76.5, 57.5, 1.7, '#ffffff');
    shape(pen, [94, 58, 84, 50, 70, 49, 50, 38, 62, 54, 76, 55], true);
    paint(pen, '#ff8a34');
    // Whiskers that hang from the nose.
    for (const [bend, end, tone] of [
      [148, 118, '#d9a441'],
      [156, 104, '#ffdc84'],
    ] as const) {
      pen.lineWidth = 3;
      pen.strokeStyle = tone;
      pen.beginPath();
      pen.moveTo(121, 72);
      pen.quadraticCurveTo(bend, 76, 136, end);
      pen.stroke();
    }
  });
}

/** Locks of fire that blow to the back. */
function mane(pen: Pen, x: number, y: number): void {
  // The angles go from both outer sides to the middle, so the middle lock lies on top. Each lock
  // is painted twice, a long dark flame and a shorter bright one inside it, and each next lock is
  // 2 shorter.
  for (const [i, angle] of [-2.2, -1.2, -1.95, -1.45, -1.7].entries())
    for (const [length, tone] of [
      [52, '#e0662c'],
      [36, '#ffb43c'],
    ] as const)
      apart(pen, () => {
        pen.translate(x, y);
        pen.rotate(-angle + Math.PI / 8 - 0.3);
        flame(pen, 0, 6, length * 0.24, length - i * 2, tone);
      });
}

function antler(pen: Pen, x: number, y: number, size: number, colour: string): void {
  pen.lineCap = pen.lineJoin = 'round';
  // Two passes over the same path: the dark one is 3 wider, which leaves an outline of 1.5 on each
  // side, times the size. Stem and branch share one path, so no line crosses where they meet.
  for (const [width, tone] of [
    [8.5, '#5a3a1c'],
    [5.5, colour],
  ] as const) {
    pen.lineWidth = width * size;
    pen.strokeStyle = tone;
    pen.beginPath();
    pen.moveTo(x, y);
    pen.quadraticCurveTo(x - 4 * size, y - 18 * size, x - 24 * size, y - 36 * size);
    pen.moveTo(x - 5 * size, y - 17 * size);
    pen.quadraticCurveTo(x + 4 * size, y - 26 * size, x + 3 * size, y - 37 * size);
    pen.stroke();
  }
}

/**
 * A picture of its own, apart from the head, so that its bone can open the mouth.
 */
function jaw(colour: string): Canvas {
  return picture(72, 34, (pen) => {
    outlined(pen, [4, 4, 30, 8, 60, 8, 66, 14, 44, 24, 12, 22], darker(colour, 0.08), darker(colour, 0.55));
    outlined(pen, [12, 20, 30, 24, 22, 32], '#f4e3b4', '#b59a5c');
  });
}

/**
 * Serves near and far limbs alike; the caller passes a darker colour for the far ones.
 */
function claw(colour: string): Canvas {
  return picture(40, 60, (pen) => {
    const line = darker(colour, 0.55);
    outlined(pen, [12, 4, 28, 4, 28, 26, 24, 46, 14, 46, 10, 24], colour, line);
    for (const x of [8, 18, 28]) outlined(pen, [x, 44, x + 6, 44, x + 8, 57, x + 1, 50], '#fff3c8', line);
  });
}

/**
 * The root is at the right edge and the points look left, the way the tail runs.
 */
function fluke(): Canvas {
  return picture(64, 60, (pen) => {
    const fill = outwards(pen, 56, 30, 60, '#ffd98a', '#e0662c');
    outlined(pen, [60, 26, 34, 18, 2, 2, 18, 24, 4, 32, 18, 38, 6, 58, 36, 44, 60, 34], fill, '#7a2c12');
  });
}

/**
 * The glow ends in a colour with no opacity, so no rim shows. The ball's light lies up and left of
 * its centre.
 */
function pearl(): Canvas {
  return picture(40, 40, (pen) => {
    disc(pen, 20, 20, 19, outwards(pen, 20, 20, 19, '#fff8d0c0', '#ffb84a50', '#ffb84a00'));
    disc(pen, 20, 20, 9, outwards(pen, 17, 16, 13, '#ffffff', '#ffd98a', '#e89030'));
  });
}

function ground(): Canvas {
  return picture(190, 50, (pen) => {
    // Squeezes a circle of radius 92 into a flat shadow: its centre at 95 lands at 25, and its
    // half height becomes about 24.
    pen.scale(1, 50 / 190);
    disc(pen, 95, 95, 92, outwards(pen, 95, 95, 92, '#0c161d80', '#0c161d60', '#0c161d00'));
  });
}

/** What a bone does: by how much it swings around its rest, how often in a round, and how late. */
interface Swing {
  /**
   * The value in the middle of the swing, which must match the bone's own rest for it not to jump
   * between poses.
   */
  rest: number;
  by: number;
  rounds?: number;
  /**
   * A share of a round, not a time: 0.5 runs opposite to 0.
   */
  late?: number;
}

/**
 * Gives pairs of time and value. The extra sample at the end repeats the first value as long as
 * rounds is a whole number, so a loop closes without a jump. For 2400 long, a rest of -84 and a
 * swing of 6, the fourth pair is 600 and -78.
 */
function swing(duration: number, { rest, by, rounds = 1, late = 0 }: Swing): [number, number][] {
  return Array.from({ length: SAMPLES * rounds + 1 }, (_, i) => {
    const share = i / (SAMPLES * rounds);
    return [share * duration, rest + by * Math.sin((share * rounds - late) * Math.PI * 2)];
  });
}

const tail = (i: number) => `tail${i}`;
const neck = (i: number) => `neck${i}`;
const each = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i));
/** The body lies in the air as a wave. */
const TAIL_REST = [10, 28, 32, 24, -8, -42, -50, -42, -22];
/**
 * Each angle adds to those before it: -50, -22 and 18 make -54, and the head's 58 brings it back
 * to 4, almost level.
 */
const NECK_REST = [-50, -22, 18];

/**
 * Parents stand before their children. Tail links step to the left by a little less each time, 22
 * for the first and 16.72 for the last. Animations repeat the rest values of head, arms, leg and
 * pearl as full numbers, so a change here needs the same change there.
 */
const bones: BoneData[] = [
  { name: 'ground' },
  { name: 'chest', y: HOVER },
  ...each(TAIL, (i) => ({
    name: tail(i),
    parent: i ? tail(i - 1) : 'chest',
    x: -LINK * (1 - i * 0.03),
    rotation: TAIL_REST[i],
  })),
  ...each(NECK, (i) => ({
    name: neck(i),
    parent: i ? neck(i - 1) : 'chest',
    x: LINK * 0.9,
    rotation: NECK_REST[i],
  })),
  { name: 'head', parent: neck(NECK - 1), x: 12, rotation: 58 },
  { name: 'jaw', parent: 'head', x: 8, y: 8 },
  { name: 'arm', parent: 'chest', x: 6, y: 14, rotation: -14 },
  { name: 'farArm', parent: 'chest', x: 16, y: 10, rotation: -34 },
  { name: 'leg', parent: tail(2), y: 12, rotation: -62 },
  { name: 'farLeg', parent: tail(2), x: 14, y: 8, rotation: -88 },
  { name: 'pearl', parent: 'chest', x: 160, y: -34 },
];

/**
 * One action: a wave for the whole body, and tracks of its own for bones and slots that do more.
 */
interface Motion {
  duration: number;
  /** How strongly the body waves, and how often. */
  wave: number;
  rounds?: number;
  /** What else happens, over the wave. */
  bones?: AnimationData['bones'];
  slots?: AnimationData['slots'];
}

/**
 * Times run from 0 to the action's duration, and values are full ones, not offsets: the head's
 * tracks start at 58, its rest. An attack draws the chest back by 26 at 200, throws it 58 forward
 * at 340 and shuts the jaw at 400. Attacks and hits end at the rest they started from. Dying
 * doesn't: the chest drops from -84 to -20 at 900 and stays there, while the pearl fades by 400.
 */
const MOTIONS: Record<string, Motion> = {
  [AvatarConsts.ACTION_STAND]: { duration: 2400, wave: 6 },
  [AvatarConsts.ACTION_WALK]: { duration: 900, wave: 11 },
  [AvatarConsts.ACTION_ATTACK]: {
    duration: 800,
    wave: 7,
    bones: {
      chest: {
        x: [
          [0, 0],
          [200, -26, 'quadIn'],
          [340, 58],
          [500, 52, 'sineInOut'],
          [800, 0],
        ],
      },
      head: {
        rotation: [
          [0, 58],
          [200, 80, 'quadIn'],
          [340, 30],
          [500, 34, 'sineInOut'],
          [800, 58],
        ],
      },
      jaw: {
        rotation: [
          [0, 0],
          [200, 22],
          [340, 26],
          [400, 0],
          [800, 0],
        ],
      },
    },
  },
  [AvatarConsts.ACTION_ATTACK_III]: {
    duration: 900,
    wave: 12,
    bones: {
      chest: {
        y: [
          [0, HOVER],
          [260, HOVER - 44, 'quadIn'],
          [420, HOVER + 10],
          [900, HOVER],
        ],
      },
      jaw: {
        rotation: [
          [0, 0],
          [260, 26],
          [700, 22],
          [900, 0],
        ],
      },
    },
  },
  [AvatarConsts.ACTION_ROTATE]: { duration: 600, wave: 16 },
  [AvatarConsts.ACTION_HIT]: {
    duration: 400,
    wave: 4,
    bones: {
      chest: {
        x: [
          [0, 0],
          [80, -20, 'quadOut'],
          [400, 0],
        ],
      },
      jaw: {
        rotation: [
          [0, 0],
          [80, 18],
          [400, 0],
        ],
      },
    },
  },
  [AvatarConsts.ACTION_DIE]: {
    duration: 1100,
    wave: 3,
    bones: {
      chest: {
        y: [
          [0, HOVER, 'bounceOut'],
          [900, -20],
          [1100, -20],
        ],
        rotation: [
          [0, 0],
          [900, 12],
          [1100, 12],
        ],
      },
      head: {
        rotation: [
          [0, 58],
          [500, 100],
          [1100, 90],
        ],
      },
      jaw: {
        rotation: [
          [0, 18],
          [1100, 14],
        ],
      },
    },
    slots: {
      pearl: {
        alpha: [
          [0, 1],
          [400, 0],
          [1100, 0],
        ],
      },
    },
  },
};

function animation({ duration, wave, bones: own, slots }: Motion): AnimationData {
  // Each link swings wider and later than the one before it. With a wave of 6 the tail starts at
  // 3.6 and ends at 9.36, and its last link is 0.98 of a round late, so about one full wave lies
  // along it.
  const along = (count: number, name: (i: number) => string, rest: number[], late: number) =>
    each(count, (i) => [
      name(i),
      { rotation: swing(duration, { rest: rest[i], by: wave * (0.6 + i * 0.12), late: late + i * 0.11 }) },
    ]);
  // The action's own tracks are spread last and replace a bone's whole entry, not a part of it. An
  // attack that moves the chest along x thus drops the chest's swing along y, while the links keep
  // waving.
  return {
    duration,
    bones: {
      chest: { y: swing(duration, { rest: HOVER, by: wave }) },
      pearl: { y: swing(duration, { rest: -34, by: 6, late: 0.4 }) },
      arm: { rotation: swing(duration, { rest: -14, by: wave * 2, late: 0.2 }) },
      farArm: { rotation: swing(duration, { rest: -34, by: wave * 2, late: 0.5 }) },
      leg: { rotation: swing(duration, { rest: -62, by: wave * 2, late: 0.6 }) },
      ...Object.fromEntries([...along(TAIL, tail, TAIL_REST, 0.1), ...along(NECK, neck, NECK_REST, 0.5)]),
      ...own,
    },
    slots,
  };
}

/** A dragon whose body is a chain of links, for the skeletal runtime: its pictures, and how they hang together. */
export function boneDragon(colour: string): { pictures: Record<string, Canvas>; armature: ArmatureData } {
  // Limbs on the far side are mixed towards a dark blue, so they recede behind the body.
  const far = mix(colour, '#1c2c3a', 0.45);
  // Thins evenly from 25 at link 0 to 10 at link 8. Much higher numbers would bring it to zero, so
  // a longer tail needs a smaller step.
  const thickness = (i: number) => GIRTH * (1 - i * 0.075);
  // Each link yields two pairs, and flat turns the list of couples into the plain list of pairs
  // that fromEntries takes.
  const pictures: Record<string, Canvas> = {
    ground: ground(),
    head: head(colour),
    jaw: jaw(colour),
    claw: claw(colour),
    farClaw: claw(far),
    fluke: fluke(),
    pearl: pearl(),
    ...Object.fromEntries(
      each(TAIL, (i) => [
        [`link${i}`, link(colour, thickness(i))],
        [`edge${i}`, edge(colour, thickness(i))],
      ]).flat(),
    ),
  };
  // The slot takes its bone's name unless the caller replaces it. The place shifts the picture
  // against the bone.
  const slot = (bone: string, name: string, place = {}): SlotData => ({
    name: bone,
    bone,
    pictures: [{ name, ...place }],
  });
  /** Bones with several pictures have a slot for each. */
  const slotOf = (bone: string, name: string) => ({ ...slot(bone, name), name: `${bone}.${name}` });
  // Runs from the tail's end over the chest to the neck. The chest uses number 0, and the neck
  // reuses 1 to 3, so the body thins alike both ways.
  const body = (part: string) => [
    ...each(TAIL, (i) => slotOf(tail(TAIL - 1 - i), `${part}${TAIL - 1 - i}`)),
    slotOf('chest', `${part}0`),
    ...each(NECK, (i) => slotOf(neck(i), `${part}${i + 1}`)),
  ];
  // The order is from back to front: all edges come before all links, so no rim cuts across the
  // body. The shifts put a picture's joint on its bone, counted from the picture's middle: the
  // head is 156 by 132, so 36 and -8 place the bone at 42, 74.
  const slots = [
    slot('ground', 'ground'),
    slot('farArm', 'farClaw', { y: 22 }),
    slot('farLeg', 'farClaw', { y: 18, scaleX: 0.85, scaleY: 0.85 }),
    { ...slot(tail(TAIL - 1), 'fluke', { x: -26 }), name: 'fluke' },
    ...body('edge'),
    ...body('link'),
    slot('leg', 'claw', { y: 18, scaleX: 0.9, scaleY: 0.9 }),
    slot('jaw', 'jaw', { x: 34, y: 10 }),
    slot('head', 'head', { x: 36, y: -8 }),
    slot('arm', 'claw', { y: 22 }),
    slot('pearl', 'pearl'),
  ];
  // Keeps the action constants as names, so the runtime can ask for an animation by its action.
  const animations = Object.fromEntries(
    Object.entries(MOTIONS).map(([name, motion]) => [name, animation(motion)]),
  );
  return { pictures, armature: { bones, slots, animations } };
}
