/*
 * Draws beasts on a 2D pen for a given turn and pose, and gathers the drawers in one table under
 * the words of model names. A drawer projects spots of side, forward and height through a View;
 * spider and golem, whose parts hide one another, pass them to view.at with a depth and end with
 * view.finish, while the others paint in the order of the code. Wrappers settle the colour first,
 * from the beast's own one and an optional tint. Soft bodies share one hop that works out height
 * and stretch before their own drawing runs.
 */
import { type Draw, flame, onHead, softFace } from './beastFace.ts';
import { crane, phoenix } from './birds.ts';
import {
  apart,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  mix,
  outwards,
  type Pen,
  shape,
  vivid,
} from './canvas.ts';
import { type Pose, rolled, strike, vanishing } from './poses.ts';
import { drawQuadruped, QUADRUPEDS } from './quadrupeds.ts';
import { dragon, snake } from './serpents.ts';
import { capsule, ink, melt, paint, type Seen, type Spot, View } from './space.ts';
import { cloudjelly, koi, lotusling, moonmoth } from './spirits.ts';
import { woken } from './treasures.ts';
import { swordling, wisp } from './wisps.ts';

/** A tint tells one kind of a beast from another. */
export type DrawBeast = (pen: Pen, turn: number, pose: Pose, tint?: string) => void;

const spider: Draw = (pen, turn, pose, colour) => {
  const view = new View(pen, turn + pose.spin);
  const { ahead, up } = strike(pose);
  // Adds the lunge and the bob to a spot on the body. Feet go through view.see instead, so they
  // stay on the ground while the body moves above them.
  const see = ([side, forward, height]: Spot) =>
    view.see([side, forward + ahead, height + pose.bob + up * 0.6]);
  apart(pen, () => {
    rolled(pen, pose, 17);
    for (const side of [1, -1]) {
      for (let i = 0; i < 4; i++) {
        // Neighbouring legs swing against each other, and so do the two legs of a pair. With a
        // stride of 8, leg 0 moves by -4 on side 1 and by 4 on side -1, while leg 1 does the
        // reverse.
        const step = (i % 2 ? pose.stride : -pose.stride) * side * 0.5;
        // Just the front pair rises in a strike. With up at 4 it is raised by 10: the knee goes
        // from 34 to 44, and the foot moves 10 forward and 16 off the ground.
        const raised = i === 0 ? up * 2.5 : 0;
        const [root, knee, foot] = [
          see([side * 7, 8 - i * 5, 15]),
          see([side * 26, 20 - i * 14 + step, 34 + raised]),
          view.see([side * 40, 28 - i * 19 + step + raised, raised * 1.6]),
        ];
        // The whole leg takes the depth of its knee, less 12 to set it behind the body. The knee's
        // disc comes last, as it covers the joint of the two capsules.
        view.at(knee.near - 12, () => {
          capsule(pen, root, knee, 3.8, 3.4);
          paint(pen, darker(colour, 0.2));
          capsule(pen, knee, foot, 3, 1.2);
          paint(pen, darker(colour, 0.4));
          disc(pen, knee.x, knee.y, 2.6, '#ffb84a');
        });
      }
    }
    const [back, head] = [see([0, -15, 24]), see([0, 14, 17])];
    // The back is a part of its own with its own depth, so back and head can change places as the
    // spider turns. Its marks are fixed offsets from the centre and don't turn with it.
    view.at(back.near, () => {
      disc(pen, back.x, back.y, 20);
      pen.fillStyle = outwards(
        pen,
        back.x - 7,
        back.y - 9,
        30,
        lighter(colour, 0.4),
        colour,
        darker(colour, 0.3),
      );
      pen.fill();
      ink(pen, colour);
      for (const [x, y, size] of [
        [0, -7, 6],
        [-7, 1, 3.4],
        [7, 1, 3.4],
        [0, 6, 2.6],
      ])
        disc(pen, back.x + x, back.y + y, size, '#ffb84a');
    });
    view.at(head.near, () => {
      disc(pen, head.x, head.y, 13);
      paint(pen, lighter(colour, 0.14));
      // Seen from behind, the head stays a plain ball. This leaves just the callback, so the other
      // parts and view.finish still run.
      if (view.front < -0.3) return;
      // Gives places on the head from side, forward and height as shares of its radius 13, so
      // fangs and eyes turn with it.
      const at = onHead(view, head, 13);
      for (const side of [0.3, -0.3]) {
        const [root, tip] = [at(side, 0.9, -0.45), at(side * 0.7, 1.1, -1.1)];
        shape(pen, [root.x - 2.4, root.y, root.x + 2.4, root.y, tip.x, tip.y]);
        paint(pen, '#fff2d8');
      }
      for (const [side, high, size] of [
        [0.34, 0.05, 3.6],
        [-0.34, 0.05, 3.6],
        [0.72, 0.35, 2],
        [-0.72, 0.35, 2],
        [0.28, 0.6, 1.7],
        [-0.28, 0.6, 1.7],
      ]) {
        const eye = at(side, 0.85, high);
        disc(pen, eye.x, eye.y, size, '#ff4a34');
        // The glint grows with its eye: for size 3.6 it has a radius of 1.26 and sits 1.08 to the
        // right and 1.08 up.
        disc(pen, eye.x + size * 0.3, eye.y - size * 0.3, size * 0.35, '#ffffff');
      }
    });
    view.finish();
  });
};

/** A restless soul with two small lights that follow it. */
const ghost: Draw = (pen, turn, pose, colour) => {
  const view = new View(pen, turn + pose.spin);
  const { ahead, up } = strike(pose);
  apart(pen, () => {
    vanishing(pen, pose);
    // The centre of the veil, to which lights and hands are added as offsets. The lunge is already
    // in it, so what moves with the body needs no second one.
    const { x, y } = view.see([0, ahead, 56 + pose.bob * 3 + up]);
    disc(pen, x, y + 8, 48, outwards(pen, x, y + 8, 48, clear(colour, 0.45), clear(colour, 0)));
    for (const [side, height] of [
      [33, 10],
      [-33, -6],
    ]) {
      // The lights are painted before the veil, so it covers them where they meet. Their different
      // heights, 10 and -6, keep them from looking like a matched pair.
      const light = view.see([side, -6 + pose.sway * 6, height + pose.sway * 5]);
      flame(pen, x + light.x, y + light.y, 5, -11, lighter(colour, 0.35));
      disc(pen, x + light.x, y + light.y + 1.5, 2.4, '#ffffff');
    }
    // Moves the hem but not the crown, so the cloth trails. A sway of 1 seen from the front shifts
    // it by 7; a profile of 1 without sway shifts it by -9, against the way the ghost looks.
    const drift = pose.sway * 7 - view.profile * 9;
    const hem = y + 47;
    // Lays the path and leaves the painting to melt, which takes the veil and both hands as such
    // functions. The hem is a row of curves from right to left; the path ends where it began, at x
    // - 21, y + 3.
    const veil = () => {
      pen.beginPath();
      pen.moveTo(x - 21, y + 3);
      pen.bezierCurveTo(x - 22, y - 30, x + 22, y - 30, x + 21, y + 3);
      pen.bezierCurveTo(x + 23, y + 20, x + 24 + drift, hem - 16, x + 17 + drift, hem - 6);
      pen.quadraticCurveTo(x + 12 + drift, hem - 14, x + 7 + drift, hem - 7);
      pen.quadraticCurveTo(x + 2 + drift, hem + 9, x - 3 + drift * 1.6, hem + 5);
      pen.quadraticCurveTo(x - 5 + drift, hem - 12, x - 10 + drift, hem - 6);
      pen.quadraticCurveTo(x - 15 + drift, hem - 1, x - 19 + drift, hem - 9);
      pen.bezierCurveTo(x - 25 + drift, hem - 20, x - 23, y + 20, x - 21, y + 3);
      pen.closePath();
    };
    const hands = [1, -1].map((side) => () => {
      // The hand gets 0.6 of the lunge on top of the one in x and y, so it reaches out before the
      // body. The root has no such share and stays at the veil.
      const hand = view.see([side * 25, 13 + ahead * 0.6, -10 + up * 2 + pose.sway * 2]);
      const root = view.see([side * 15, 3, -6]);
      capsule(pen, { x: x + root.x, y: y + root.y }, { x: x + hand.x, y: y + hand.y }, 7, 4.6);
    });
    const light = downwards(
      pen,
      y - 22,
      hem,
      lighter(colour, 0.85),
      lighter(colour, 0.45),
      clear(colour, 0.3),
    );
    // Veil and hands go in together to share one light and one edge; painted one by one, their
    // half clear colours would add up where they overlap.
    melt(pen, light, clear(darker(colour, 0.35), 0.8), [veil, ...hands], 1);
    if (view.front < -0.5) return;
    // The face needs a place with a depth, but just x and y were kept above. Nothing here is
    // sorted by depth, so 0 will do.
    const at = onHead(view, { x, y, near: 0 }, 19);
    for (const side of [0.38, -0.38]) {
      const eye = at(side, 0.75, 0.12);
      pen.beginPath();
      pen.ellipse(eye.x, eye.y, 4, 5.6, side * 0.5, 0, Math.PI * 2);
      pen.fillStyle = '#241a3c';
      pen.fill();
      disc(pen, eye.x, eye.y + 1, 1.9, '#ff9a4a');
    }
    const mouth = at(0, 0.85, -0.42);
    pen.beginPath();
    // The mouth opens with the strike: its half height is 3 at rest and 5 with up at 4.
    pen.ellipse(mouth.x, mouth.y, 3.4, 3 + up * 0.5, 0, 0, Math.PI * 2);
    pen.fillStyle = '#241a3c';
    pen.fill();
  });
};

/** A boulder with an edge that catches the light. */
function rock(pen: Pen, { x, y }: Seen, size: number, colour: string): void {
  // One of eight corners, uneven but without chance, so a rock keeps its shape from frame to
  // frame. The reach runs from 0.9 to 1.08 of the size: corner 1 gives 37 % 10 = 7, so 0.9 + 0.14
  // = 1.04. The size is also added to the angle, which turns rocks of different sizes differently.
  const corner = (i: number, scale: number) => {
    const [angle, reach] = [(i / 8) * Math.PI * 2 + size, size * scale * (0.9 + ((i * 37) % 10) / 50)];
    return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach];
  };
  const ring = (scale: number) => Array.from({ length: 8 }, (_, i) => corner(i, scale)).flat();
  shape(pen, ring(1));
  pen.fillStyle = downwards(pen, y - size, y + size, lighter(colour, 0.25), darker(colour, 0.35));
  pen.fill();
  ink(pen, colour, 1.5);
  apart(pen, () => {
    // Clips to the current path, the full ring, so no other path may begin between that ring and
    // this line. The smaller ring is moved up and left and could otherwise stick out over the
    // edge.
    pen.clip();
    pen.translate(-size * 0.16, -size * 0.24);
    shape(pen, ring(0.7));
    pen.fillStyle = clear(lighter(colour, 0.5), 0.5);
    pen.fill();
  });
}

const golem: Draw = (pen, turn, pose, colour) => {
  const view = new View(pen, turn + pose.spin);
  const { ahead, up } = strike(pose);
  // The body takes 0.7 of the lunge. Feet use view.see and so keep out of both lunge and bob.
  const see = ([side, forward, height]: Spot) => view.see([side, forward + ahead * 0.7, height + pose.bob]);
  const moss = (place: Seen, size: number) => {
    pen.beginPath();
    pen.ellipse(place.x, place.y - size * 0.72, size * 0.72, size * 0.32, 0, 0, Math.PI * 2);
    paint(pen, '#7fae4e');
  };
  apart(pen, () => {
    vanishing(pen, pose);
    for (const side of [1, -1]) {
      // The feet go opposite ways along the stride, and each takes its own entry of pose.lift: the
      // first for side 1, the second for side -1.
      const foot = view.see([side * 14, side * pose.stride, 10 + pose.lift[side > 0 ? 0 : 1]]);
      view.at(foot.near - 40, () => rock(pen, foot, 12.5, darker(colour, 0.1)));
      const shoulder = see([side * 27, 0, 58]);
      // The punch grows along the arm, as see adds its 0.7 to each joint's own share. With ahead
      // at 10 the shoulder moves by 7, the elbow by 17 and the fist by 26.
      const elbow = see([side * 33, 5 + ahead, 40 + up * 3]);
      const fist = see([side * 32, 11 + ahead * 1.9, 22 + up * 3]);
      // Doubling the shoulder's depth drives the two arms apart around the chest, which sits at 0.
      // The shoulder comes after the elbow and so covers its upper end.
      view.at(shoulder.near * 2 + 2, () => {
        rock(pen, elbow, 9, darker(colour, 0.06));
        rock(pen, fist, 14, lighter(colour, 0.08));
        rock(pen, shoulder, 14, colour);
        moss(shoulder, 14);
      });
    }
    const chest = see([0, 0, 44]);
    view.at(0, () => {
      rock(pen, chest, 26, colour);
      // The heart shows just when the front is turned to us; the rock of the chest is painted
      // either way.
      if (view.front < 0.2) return;
      const heart = see([0, 20, 46]);
      disc(pen, heart.x, heart.y, 15, outwards(pen, heart.x, heart.y, 15, '#fff2b0', '#ff9a3c', '#ff6a2a00'));
      shape(pen, [heart.x, heart.y - 7, heart.x + 5, heart.y, heart.x, heart.y + 7, heart.x - 5, heart.y]);
      paint(pen, '#ffe9a0', '#c9571c');
    });
    const head = see([0, 7, 74]);
    // From behind the head gets a smaller depth than from the front, but both are above the
    // chest's 0.
    view.at(view.front < -0.2 ? 4 : 12, () => {
      rock(pen, head, 16, lighter(colour, 0.12));
      moss(head, 16);
      if (view.front < -0.4) return;
      const at = onHead(view, head, 16);
      for (const side of [0.42, -0.42]) {
        const eye = at(side, 0.7, 0);
        disc(pen, eye.x, eye.y, 5, clear('#ffb23c', 0.45));
        shape(pen, [
          eye.x - 3.4,
          eye.y - 1.5,
          eye.x + 3.4,
          eye.y - 1.5,
          eye.x + 2,
          eye.y + 2.2,
          eye.x - 2,
          eye.y + 2.2,
        ]);
        pen.fillStyle = '#fff0a8';
        pen.fill();
      }
    });
    view.finish();
  });
};

/**
 * What the shared hop hands to each soft body. The middle is already projected and has the lunge
 * in it; ahead is passed again so that limbs can reach further than the body.
 */
interface Soft {
  view: View;
  middle: Seen;
  /** Flat on the ground, long in the air. */
  stretch: number;
  /** Over the ground. */
  height: number;
  ahead: number;
  bites: boolean;
}

/** What is soft moves in hops. */
const hopping =
  (draw: (body: Soft, pose: Pose, colour: string) => void): Draw =>
  (pen, turn, pose, colour) => {
    const view = new View(pen, turn + pose.spin);
    const { ahead, up } = strike(pose);
    // Both ways of the stride lift the body, so one swing there and back makes two hops; a strike
    // adds to the height.
    const height = Math.abs(pose.stride) * 0.8 + up * 1.6;
    // With a stride of 10, no strike and no bob, the height is 8 and the stretch 0.94 + 0.104 =
    // 1.044. At rest it is 0.94, a little flat.
    const stretch = 0.94 + height * 0.013 + pose.bob * 0.05;
    const middle = view.see([0, ahead, 20 * stretch + height]);
    apart(pen, () => {
      vanishing(pen, pose);
      draw({ view, middle, stretch, height, ahead, bites: up > 0 }, pose, colour);
    });
  };

const slime = hopping(({ view, middle, stretch, bites }, pose, colour) => {
  const { pen } = view;
  const { x, y } = middle;
  // Width is divided by the stretch and height multiplied by it, so their product stays 588 and
  // the slime seems to keep its volume. A stretch of 1.044 gives about 26.8 by 21.9.
  const [wide, high] = [28 / stretch, 21 * stretch];
  pen.beginPath();
  pen.moveTo(x - wide, y + high * 0.5);
  pen.bezierCurveTo(x - wide, y - high * 0.55, x - wide * 0.45, y - high * 0.95, x, y - high * 1.35);
  pen.bezierCurveTo(x + wide * 0.45, y - high * 0.95, x + wide, y - high * 0.55, x + wide, y + high * 0.5);
  pen.quadraticCurveTo(x + wide * 0.8, y + high, x, y + high);
  pen.quadraticCurveTo(x - wide * 0.8, y + high, x - wide, y + high * 0.5);
  pen.closePath();
  pen.fillStyle = outwards(pen, x - 5, y + 4, 34, lighter(colour, 0.5), colour, darker(colour, 0.3));
  pen.fill();
  ink(pen, colour, 1.4);
  // Bubbles are placed by shares of width and height, so they spread and rise with the body and
  // stay inside it.
  for (const [across, up, size] of [
    [0.55, 0.35, 2.6],
    [-0.6, 0.6, 1.9],
    [0.3, 0.72, 1.5],
  ])
    disc(pen, x + across * wide, y + up * high, size, clear(lighter(colour, 0.8), 0.7));
  pen.beginPath();
  pen.ellipse(x - wide * 0.42, y - high * 0.42, wide * 0.2, high * 0.14, -0.7, 0, Math.PI * 2);
  pen.fillStyle = '#ffffffd9';
  pen.fill();
  // A sprout that nods.
  const top = y - high * 1.3;
  // Both leaves start at 1.3 of the height, just under the crown at 1.35, so no gap opens when the
  // body stretches.
  for (const side of [-1, 1]) {
    pen.beginPath();
    pen.moveTo(x, top);
    pen.quadraticCurveTo(x + side * 4, top - 10 - pose.sway * 2, x + side * 12, top - 7 + pose.sway * 3);
    pen.quadraticCurveTo(x + side * 8, top, x, top);
    paint(pen, '#8fcf5a');
  }
  softFace(view, middle, 24, bites);
});

const mushroom = hopping(({ view, middle, stretch, height, ahead, bites }, pose, colour) => {
  const { pen } = view;
  const { x, y } = middle;
  for (const side of [1, -1]) {
    // The feet take 0.8 of the hop and so hang a little behind the body: a height of 10 lifts them
    // by 8. They are painted first, and the stem covers their tops.
    const foot = view.see([side * 8, side * pose.stride * 0.4, 3 + height * 0.8]);
    pen.beginPath();
    pen.ellipse(foot.x, foot.y, 6.5, 4.2, 0, 0, Math.PI * 2);
    paint(pen, darker(colour, 0.2));
  }
  melt(pen, downwards(pen, y - 14, y + 18, lighter(colour, 0.4), colour), darker(colour, 0.5), [
    () => capsule(pen, { x, y: y - 8 }, { x, y: y + 5 }, 12.5 / stretch, 15.5 / stretch),
    ...[1, -1].map((side) => () => {
      // In a bite the hands go up to 5 and hold still; otherwise they swing around -3 with the
      // sway.
      const hand = view.see([side * 20, 4 + ahead * 0.5, bites ? 5 : -3 + pose.sway * 3]);
      capsule(pen, { x, y: y + 1 }, { x: x + hand.x, y: y + hand.y }, 5, 3.6);
    }),
  ]);
  // The face comes before the cap, whose brim may then hang over it.
  softFace(view, { ...middle, y: y + 3 }, 17, bites);
  const [brim, wide] = [y - 10, 31 / stretch];
  pen.beginPath();
  pen.ellipse(x, brim, wide * 0.97, 8, 0, 0, Math.PI * 2);
  paint(pen, '#f3d9b6');
  pen.beginPath();
  pen.moveTo(x - wide, brim + 1);
  pen.bezierCurveTo(
    x - wide * 0.95,
    brim - 32 * stretch,
    x + wide * 0.95,
    brim - 32 * stretch,
    x + wide,
    brim + 1,
  );
  // The cap's lower edge arches up to 5.5 above the brim line, which leaves the pale underside in
  // sight below it.
  pen.quadraticCurveTo(x + wide * 0.5, brim - 5, x, brim - 5.5);
  pen.quadraticCurveTo(x - wide * 0.5, brim - 5, x - wide, brim + 1);
  pen.closePath();
  // The cap takes just 0.12 of the body's colour, so a tint shows on the stem far more than here.
  const red = mix('#e04a3a', colour, 0.12);
  pen.fillStyle = outwards(pen, x - 10, brim - 20, 42, lighter(red, 0.35), red, darker(red, 0.3));
  pen.fill();
  ink(pen, red, 1.4);
  for (const [across, up, size] of [
    [-16, -10, 4.2],
    [-3, -19, 5.2],
    [12, -12, 4.4],
    [22, -4.5, 2.6],
    [-25, -3.5, 2.2],
  ]) {
    pen.beginPath();
    pen.ellipse(x + across, brim + up * stretch, size, size * 0.8, 0, 0, Math.PI * 2);
    pen.fillStyle = '#fff4e2';
    pen.fill();
  }
});

/** Beasts keep most of the colour that nature gave them; what has no fur takes another one. */
const tinted = (own: string, tint?: string, share = 0.4) => (tint ? vivid(mix(own, tint, share), 1.45) : own);

const quadruped =
  (name: string): DrawBeast =>
  (pen, turn, pose, tint) => {
    // The table below makes a drawer for each key of QUADRUPEDS, so names from there are found.
    // The coat is spread last to replace the beast's own colours; with patches and a tint, the
    // main colour stays as it is.
    const beast = QUADRUPEDS[name];
    // Who has two colours shows it in the darker one.
    const coat =
      beast.patches && tint
        ? { patches: mix(beast.patches, tint, 0.35) }
        : { colour: tinted(beast.colour, tint) };
    drawQuadruped(pen, turn, pose, { ...beast, ...coat });
  };

/**
 * Turns a drawer that needs a colour into one with an optional tint. Without a share, tinted falls
 * back to 0.4; without a tint, the own colour goes through unchanged.
 */
const other =
  (own: string, draw: Draw, share?: number): DrawBeast =>
  (pen, turn, pose, tint) =>
    draw(pen, turn, pose, tinted(own, tint, share));

/** All beasts by the word that stands for them in a model's name. */
export const BEASTS: Record<string, DrawBeast> = {
  ...Object.fromEntries(Object.keys(QUADRUPEDS).map((name) => [name, quadruped(name)])),
  snake: other('#5fa948', snake, 0.7),
  dragon: other('#2a9c94', dragon, 0.8),
  crane: other('#f2f4f6', crane),
  phoenix: other('#ee5a34', phoenix),
  spider: other('#64487a', spider),
  ghost: other('#5f9fe0', ghost, 0.35),
  golem: other('#8f8a7c', golem),
  slime: other('#45c9a0', slime, 0.9),
  mushroom: other('#f2dfc4', mushroom),
  flame: other('#f28a2e', wisp, 0.85),
  swordling: other('#9fc4d8', swordling, 0.7),
  koi: other('#e8704a', koi, 0.8),
  moonmoth: other('#8a7fd6', moonmoth, 0.8),
  lotusling: other('#ee8fb4', lotusling, 0.8),
  cloudjelly: other('#5fc3cf', cloudjelly, 0.8),
  'woken-copper': other('#e0915a', woken('ring')),
  'woken-silver': other('#b6a2ea', woken('power-ring')),
  'woken-fire': other('#ff9a3c', woken('fire-ring')),
  'woken-cloud': other('#7fc4f4', woken('cloud-ring')),
  'woken-heaven': other('#ffc24a', woken('ringed-planet')),
  'woken-fan': other('#f59ac0', woken('fan')),
  'woken-drum': other('#ee6a52', woken('drum')),
  'woken-lantern': other('#ff8a4a', woken('lantern')),
  'woken-star': other('#b58cf0', woken('glowing-artifact')),
};
