/*
 * Draws four-legged animals from a table of measurements, for one direction and one pose.
 * `drawQuadruped` first lowers a dying beast, then projects points of the body through `see`,
 * which adds the movement of the pose. The parts are handed to `view.at` with a depth instead of
 * being painted in the order of the code, so a part's depth decides what it covers, and
 * `view.finish` closes the drawing. The optional fields of a beast switch on mane, pattern, shell
 * and saddle.
 */
import { beastHead, type Face, flame, moodOf, SIZE } from './beastFace.ts';
import { apart, darker, disc, downwards, lighter, mix, type Pen, shape } from './canvas.ts';
import { type Pose, strike } from './poses.ts';
import { capsule, ink, melt, paint, type Seen, type Spot, View } from './space.ts';

/**
 * A short tail is a mere ball and a bushy one a filled shape. The other two share a curved line,
 * to which a tuft adds a flame at the end.
 */
type Tail = 'bushy' | 'thin' | 'tuft' | 'short';

/** An animal on four legs. Lengths are in pixels of a beast as high as a player's chest. */
export interface Quadruped extends Face {
  /**
   * The trunk runs from 0.75 of this behind the centre to 0.6 ahead of it.
   */
  length: number;
  /**
   * Height of the hips above the ground; trunk, neck and head are all placed from it.
   */
  height: number;
  /**
   * Thickness of the trunk, from which legs, tail, pattern and shell take their measure too.
   */
  girth: number;
  /**
   * Lifts the head: its centre lies at `height` + 7 + `neck`, for the wolf at 34.
   */
  neck: number;
  head: number;
  tail: Tail;
  /**
   * Besides dark feet, this gives a mane in locks down the neck instead of a wreath around the
   * head.
   */
  hooves?: boolean;
  /**
   * Colours the tuft of the tail as well.
   */
  mane?: string;
  spots?: string;
  /** A dome of shell on the back. */
  shell?: string;
  saddle?: string;
}

/**
 * A part whose colour is missing is not drawn, or falls back to a shade of the coat, as the tuft
 * does. `patches` reaches furthest: it colours the legs, adds a band at the shoulders and keeps a
 * short tail in the colour of the coat.
 */
export const QUADRUPEDS: Record<string, Quadruped> = {
  wolf: {
    colour: '#6f7d92',
    belly: '#dfe6ee',
    length: 17,
    height: 19,
    girth: 9.5,
    neck: 8,
    head: 9.5,
    snout: 7,
    ears: 'pointed',
    tail: 'bushy',
    fierce: true,
    cheeks: true,
  },
  goldrat: {
    colour: '#e8a92c',
    belly: '#fff0b8',
    length: 17,
    height: 8,
    girth: 13,
    neck: 3,
    head: 10.5,
    snout: 8,
    ears: 'wide',
    tail: 'thin',
  },
  fox: {
    colour: '#ec8236',
    belly: '#fff4e4',
    length: 14,
    height: 15,
    girth: 7.5,
    neck: 8,
    head: 9.5,
    snout: 5.5,
    ears: 'pointed',
    tail: 'bushy',
    cheeks: true,
  },
  tiger: {
    colour: '#f09a35',
    belly: '#fff6e6',
    length: 19,
    height: 18,
    girth: 11.5,
    neck: 6,
    head: 12,
    snout: 2.5,
    ears: 'round',
    tail: 'thin',
    stripes: '#3a2418',
    fierce: true,
    cheeks: true,
  },
  lion: {
    colour: '#e3ae5c',
    belly: '#fbe7c0',
    length: 19,
    height: 19,
    girth: 11,
    neck: 7,
    head: 11,
    snout: 3.5,
    ears: 'round',
    tail: 'tuft',
    mane: '#9a4a1f',
    fierce: true,
  },
  boar: {
    colour: '#7a5546',
    belly: '#b08a72',
    length: 17,
    height: 14,
    girth: 13,
    neck: 1,
    head: 11,
    snout: 6.5,
    ears: 'pointed',
    tail: 'short',
    horns: 'tusks',
    mane: '#36251f',
    fierce: true,
    hooves: true,
  },
  bear: {
    colour: '#6d4c37',
    belly: '#c39a70',
    length: 17,
    height: 17,
    girth: 14.5,
    neck: 4,
    head: 12.5,
    snout: 4,
    ears: 'round',
    tail: 'short',
    fierce: true,
  },
  panda: {
    colour: '#f7f5ef',
    belly: '#ffffff',
    length: 14,
    height: 13,
    girth: 13.5,
    neck: 5,
    head: 13.5,
    snout: 2.2,
    ears: 'round',
    tail: 'short',
    patches: '#2b2d36',
  },
  deer: {
    colour: '#c98f57',
    belly: '#fbeed8',
    length: 15,
    height: 25,
    girth: 8.5,
    neck: 14,
    head: 8.5,
    snout: 5,
    ears: 'long',
    tail: 'short',
    horns: 'antlers',
    spots: '#fff4dc',
    hooves: true,
  },
  horse: {
    colour: '#95603d',
    belly: '#c08d63',
    length: 21,
    height: 28,
    girth: 11,
    neck: 16,
    head: 8.5,
    snout: 9,
    ears: 'pointed',
    tail: 'tuft',
    mane: '#2c2019',
    hooves: true,
  },
  ox: {
    colour: '#59566a',
    belly: '#c9bfc0',
    length: 20,
    height: 19,
    girth: 14.5,
    neck: 4,
    head: 11.5,
    snout: 5.5,
    ears: 'long',
    tail: 'tuft',
    horns: 'bull',
    fierce: true,
    hooves: true,
  },
  qilin: {
    colour: '#35b298',
    belly: '#e4f7d4',
    length: 19,
    height: 24,
    girth: 11,
    neck: 12,
    head: 10,
    snout: 6,
    ears: 'long',
    tail: 'tuft',
    horns: 'one',
    mane: '#ffb63c',
    spots: '#8fe3c4',
    fierce: true,
    hooves: true,
  },
  rabbit: {
    colour: '#f6f1ea',
    belly: '#ffffff',
    length: 8,
    height: 9,
    girth: 8.5,
    neck: 7,
    head: 10,
    snout: 1.4,
    ears: 'long',
    tail: 'short',
  },
  turtle: {
    colour: '#86a86a',
    belly: '#dfe3b0',
    length: 17,
    height: 9,
    girth: 11,
    neck: 5,
    head: 9.5,
    snout: 2.5,
    ears: 'none',
    tail: 'short',
    shell: '#3d7a62',
  },
};

/**
 * Takes a spot as side, ahead and up, and gives its point in the picture together with its depth.
 */
type See = (spot: Spot) => Seen;
/** A dying beast sinks to the ground, and its head with it. */
function sunk(beast: Quadruped, fall: number): Quadruped {
  // The entry of the table is never changed: a standing beast is returned as it is, a falling one
  // as a copy. For the wolf the height goes from 19 to 7.6 and the neck from 8 to -3; at half the
  // fall they are 13.3 and 2.5.
  if (!fall) return beast;
  const { height, neck, girth, belly, colour } = beast;
  return {
    ...beast,
    height: height + (girth * 0.8 - height) * fall,
    neck: neck + (-3 - neck) * fall,
    colour: mix(colour, '#6d6a75', fall * 0.3),
    belly: mix(belly, '#6d6a75', fall * 0.3),
  };
}

export function drawQuadruped(pen: Pen, turn: number, pose: Pose, alive: Quadruped): void {
  // Everything below must read `beast`, not `alive`, or that part would stay up while the rest
  // sinks.
  const beast = sunk(alive, pose.fall);
  const view = new View(pen, turn + pose.spin);
  const { length, height, girth, colour, neck: reach } = beast;
  const { ahead: leap, up: jump } = strike(pose);
  // Adds leap, bob and jump to each spot on the body. In the pose with `strike` 1, `lean` 9 and
  // `bob` -3, the body moves 13 ahead and 7 - 3 = 4 up.
  const see: See = ([side, ahead, up]) => view.see([side, ahead + leap, up + pose.bob + jump]);
  apart(pen, () => {
    pen.scale(SIZE, SIZE);
    // Gets the jump separately, because the feet do not go through `see`.
    legs(view, see, pose, beast, jump);
    const [rear, chest] = [see([0, -length * 0.75, height + 1]), see([0, length * 0.6, height + 2.5])];
    const neck = see([0, length * 0.72, height + 4]);
    const head = see([0, length * 0.85 + 6, height + 7 + reach]);
    // Slightly behind the rear of the trunk, so that the trunk covers the root of the tail.
    view.at(rear.near - 3, () => tail(view, see, beast, pose));
    view.at((rear.near + chest.near) / 2, () => {
      // The gradient spans both ends of the trunk, whichever is higher in the picture, so the
      // colour of the belly arrives at the lowest edge. Trunk and neck share it and therefore look
      // like one body.
      const top = Math.min(rear.y, chest.y) - girth;
      const low = Math.max(rear.y, chest.y) + girth;
      const fur = downwards(pen, top, low, lighter(colour, 0.14), colour, colour, beast.belly);
      melt(pen, fur, darker(colour, 0.5), [
        () => capsule(pen, rear, chest, girth * 0.98, girth * 1.06),
        () => capsule(pen, neck, head, girth * 0.85, beast.head * 0.7),
      ]);
      // Belongs in the same step as the trunk: the pattern has to lie on the fur, and before
      // anything nearer is painted.
      coat(view, rear, chest, beast);
    });
    // From behind, the head rises over the back; from the front, it hides the locks on the neck.
    const near = view.front < -0.2 ? chest.near + 40 : head.near + 4;
    if (beast.mane) {
      // Seen from straight ahead, locks go behind everything at the rear, even the tail.
      const isHidden = beast.hooves && view.front > 0.9;
      // A wreath seen from behind lies over the head; in other views the mane stays one step below
      // it.
      const coversHead = !beast.hooves && view.front < -0.2;
      view.at(isHidden ? rear.near - 9 : near + (coversHead ? 1 : -1), () => mane(view, neck, head, beast));
    }
    view.at(near, () => {
      const size = beast.head * 1.22;
      // Gives the head its own coordinates, in multiples of `size` from its centre. For the wolf
      // `size` is about 11.6, so an `up` of 0.5 is 5.8 above the middle. Since it ends in `see`,
      // the features move with the body.
      beastHead(view, head, size, beast, moodOf(pose), (side, ahead, up) =>
        see([side * size, length * 0.85 + 6 + ahead * size, height + 7 + reach + up * size]),
      );
    });
    // Has to come after the last `view.at` and inside the scaled block.
    view.finish();
  });
}

function legs(view: View, see: See, pose: Pose, beast: Quadruped, jump: number): void {
  const { pen } = view;
  const { length, height, girth } = beast;
  // A patched beast has legs in the colour of its patches, like the panda.
  const colour = beast.patches ?? beast.colour;
  // Legs that stand diagonally share stride and lift, as in a trot: the left foreleg moves with
  // the right hind leg.
  for (const [side, end, stride, lift] of [
    [1, 1, pose.stride, pose.lift[0]],
    [-1, 1, -pose.stride, pose.lift[1]],
    [1, -1, -pose.stride, pose.lift[1]],
    [-1, -1, pose.stride, pose.lift[0]],
  ] as const) {
    // The hip goes through `see` and the foot through the bare view. The trunk can thus bob and
    // leap while the feet keep their place on the ground.
    const hip = see([side * girth * 0.5, end * length * 0.66, height]);
    // In a leap the forelegs reach ahead.
    const reach = end > 0 ? jump * 2 : 0;
    // In a fall the feet slide outwards, from 0.6 to 1.3 of the girth and from 0.7 to 1 of the
    // length. At a jump of 7 the forefeet reach 14 further ahead and 9.8 higher.
    const foot = view.see([
      side * girth * (0.6 + pose.fall * 0.7),
      end * length * (0.7 + pose.fall * 0.3) + stride * 0.9 + reach,
      lift + 3 + reach * 0.7,
    ]);
    // The large offset puts the legs behind the trunk but keeps their order among themselves.
    view.at(hip.near - 60, () => {
      // Darker legs on the far side keep the two pairs apart.
      const tone = hip.near < 0 ? darker(colour, 0.2) : colour;
      capsule(pen, hip, foot, girth * 0.5, girth * 0.27);
      paint(pen, tone);
      pen.beginPath();
      pen.ellipse(foot.x + view.profile * 1.6, foot.y + 1, girth * 0.36, girth * 0.27, 0, 0, Math.PI * 2);
      paint(pen, beast.hooves ? '#3a3036' : lighter(tone, 0.12));
    });
  }
}

/** Stripes, spots, a shell or a saddle on the back. */
function coat(view: View, rear: Seen, chest: Seen, beast: Quadruped): void {
  const { pen } = view;
  const { girth } = beast;
  // A point on the back: `part` goes from 0 at the rear to 1 at the chest, and `up` counts in
  // girths above the line between them.
  const on = (part: number, up: number) =>
    [rear.x + (chest.x - rear.x) * part, rear.y + (chest.y - rear.y) * part - up * girth] as const;
  // Patterns are drawn larger than the trunk and cut to its shape. Saddle and shell come after the
  // clip because they may stand out beyond it.
  apart(pen, () => {
    capsule(pen, rear, chest, girth, girth * 1.08);
    pen.clip();
    if (beast.stripes) {
      for (let i = 0; i < 5; i++) {
        const [x, y] = on(i / 4, 1.1);
        // Wedges that hang from above the back to 0.15 girths below its middle line, where they
        // end in a point.
        shape(pen, [x - 2.4, y, x + 2.4, y, x + 0.5, y + girth * 1.25]);
        pen.fillStyle = beast.stripes;
        pen.fill();
      }
    }
    if (beast.spots) {
      // The remainder deals the nine spots over three rows, at 0.75, 0.33 and -0.09 girths.
      for (let i = 0; i < 9; i++) disc(pen, ...on(i / 8, 0.75 - (i % 3) * 0.42), girth * 0.13, beast.spots);
    }
    if (beast.patches) {
      const [x, y] = on(0.85, 0);
      pen.beginPath();
      // Taller than the trunk, so the clip turns the ellipse into a band around the shoulders.
      pen.ellipse(x, y, girth * 0.42, girth * 1.3, 0, 0, Math.PI * 2);
      pen.fillStyle = beast.patches;
      pen.fill();
    }
  });
  if (beast.saddle) {
    const [x, y] = on(0.5, 0.55);
    // From 7 when the beast faces the viewer to 13 in full profile.
    const width = 7 + 6 * Math.abs(view.profile);
    pen.beginPath();
    pen.ellipse(x, y, width, girth * 0.66, 0, 0, Math.PI * 2);
    paint(pen, beast.saddle, '#f0d089', 1.8);
  }
  if (beast.shell) shellOf(view, on(0.45, 0.25), beast, beast.shell);
}

function shellOf(view: View, [x, y]: readonly [number, number], beast: Quadruped, colour: string): void {
  const { pen } = view;
  // Width and length of the shell are blended by the direction of the view. The height stays the
  // same, 16.5 for the turtle.
  const wide = view.spread(beast.girth * 1.5, beast.length * 1.25);
  const high = beast.girth * 1.5;
  pen.beginPath();
  // The rim is painted first, and the dome leaves just its lower and outer edge visible.
  pen.ellipse(x, y + 3, wide + 2, high * 0.5, 0, 0, Math.PI * 2);
  paint(pen, '#d9c58a');
  pen.beginPath();
  // A high upper half and a flat lower half, joined at the sides into one closed outline.
  pen.ellipse(x, y + 1, wide, high, 0, Math.PI, Math.PI * 2);
  pen.ellipse(x, y + 1, wide, high * 0.42, 0, 0, Math.PI);
  pen.fillStyle = downwards(pen, y - high, y + 4, lighter(colour, 0.35), colour, darker(colour, 0.25));
  pen.fill();
  ink(pen, colour);
  for (const [across, up, size] of [
    [0, 0.5, 0.27],
    [-0.56, 0.24, 0.2],
    [0.56, 0.24, 0.2],
  ]) {
    // Corners of a hexagon, stretched by the width and height of the shell so that the plates
    // narrow with it when the beast turns.
    const plate = Array.from({ length: 6 }, (_, i) => [
      x + across * wide + Math.cos((i * Math.PI) / 3) * wide * size,
      y - up * high + Math.sin((i * Math.PI) / 3) * high * size,
    ]).flat();
    shape(pen, plate);
    paint(pen, lighter(colour, 0.2), darker(colour, 0.3));
  }
}

function tail(view: View, see: See, beast: Quadruped, pose: Pose): void {
  const { pen } = view;
  const { length, height, girth, colour, belly } = beast;
  const root = see([0, -length * 0.75 - girth * 0.7, height + 4]);
  if (beast.tail === 'short') {
    disc(pen, root.x, root.y - 1, girth * 0.36);
    paint(pen, beast.patches ? colour : lighter(colour, 0.2));
    return;
  }
  // Seen from the front it swings to one side: behind the head it would look like something that grows out of it.
  const aside = Math.max(0, view.front) ** 2;
  // A tuft hangs at the height of the hips, the other long tails rise 15 above it. Turning to the
  // front lowers the end by up to 9.
  const up = height + (beast.tail === 'tuft' ? 0 : 15) - aside * 9 - pose.sway * 4;
  // The end swings away from the side to which the head points.
  const side = view.profile > 0 ? -aside : aside;
  const end = see([side * (girth + 17) + pose.sway * 9, -length - 19 + aside * 10, up]);
  if (beast.tail === 'bushy') {
    const [dx, dy] = [end.x - root.x, end.y - root.y];
    // A point at `part` of the way to the end, moved sideways by `width` times the length of the
    // tail. A foreshortened tail therefore gets thinner too. Parts above 1 lie beyond the end, as
    // the tip at 1.25 does.
    const beside = (part: number, width: number) => [
      root.x + dx * part - dy * width,
      root.y + dy * part + dx * width,
    ];
    const outline = [[root.x, root.y], beside(0.45, 0.36), beside(0.9, 0.34), beside(1.25, 0.06)];
    // Returns along the other side from the tip to the root; another order would make the outline
    // cross itself.
    const back = [beside(0.95, -0.26), beside(0.5, -0.3)];
    shape(pen, [...outline, ...back].flat(), true);
    // Follows the tail from root to end, so the pale tip stays at the tip in every direction. The
    // stops at 0.62 and 0.7 keep the change short.
    const fur = pen.createLinearGradient(root.x, root.y, end.x, end.y);
    fur.addColorStop(0, colour);
    fur.addColorStop(0.62, lighter(colour, 0.1));
    fur.addColorStop(0.7, belly);
    fur.addColorStop(1, belly);
    pen.fillStyle = fur;
    pen.fill();
    ink(pen, colour);
    return;
  }
  const width = girth * 0.34;
  // The dark line is 2.2 wider and comes first, which leaves an outline of 1.1 on either side.
  for (const [extra, tone] of [
    [2.2, darker(colour, 0.5)],
    [0, colour],
  ] as const) {
    pen.beginPath();
    pen.moveTo(root.x, root.y);
    pen.bezierCurveTo(root.x, root.y - 8, end.x, end.y + 12, end.x, end.y);
    pen.lineCap = 'round';
    pen.lineWidth = width + extra;
    pen.strokeStyle = tone;
    pen.stroke();
  }
  // A striped beast gets a dark tip.
  if (beast.stripes) disc(pen, end.x, end.y, width * 0.55, beast.stripes);
  if (beast.tail !== 'tuft') return;
  flame(pen, end.x, end.y - 1, 5.5, 18, beast.mane ?? darker(colour, 0.4));
}

/** Locks down the neck; around the whole face when the neck is short and the head round, as with lions. */
function mane(view: View, neck: Seen, head: Seen, beast: Quadruped): void {
  const { pen } = view;
  const colour = beast.mane ?? beast.colour;
  // A wreath with 13 tips: every second of the 26 points reaches just 0.8 as far. The darker and
  // larger one comes first and shows as an edge behind the lighter one. For the lion's head of 11
  // the tips reach about 23.7 and 19.8.
  if (!beast.hooves) {
    for (const [reach, tone] of [
      [2.15, darker(colour, 0.12)],
      [1.8, lighter(colour, 0.14)],
    ] as const) {
      const points = Array.from({ length: 26 }, (_, i) => {
        const [angle, far] = [(i / 26) * Math.PI * 2, beast.head * reach * (i % 2 ? 0.8 : 1)];
        return [head.x + Math.cos(angle) * far, head.y + 2 + Math.sin(angle) * far];
      });
      shape(pen, points.flat());
      paint(pen, tone);
    }
    return;
  }
  // Six locks from the root of the neck to the head, each over the one before, in two shades that
  // alternate.
  for (let i = 0; i <= 5; i++) {
    const part = i / 5;
    // Moves the locks to the back of the neck, against the direction of the face. For the horse in
    // full profile that is 7.5, which the factor below raises to 8.25.
    const back = -view.profile * (beast.girth * 0.5 + 2);
    flame(
      pen,
      neck.x + (head.x - neck.x) * part + back * 1.1,
      neck.y + (head.y - neck.y) * part - 6 - part * 5,
      4.6,
      15,
      i % 2 ? colour : lighter(colour, 0.16),
    );
  }
}
