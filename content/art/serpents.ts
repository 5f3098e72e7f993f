/*
 * Draws two long beasts, one coiled and one winding through the air, from a pen, a turn and a
 * pose. Turn and spin make a View, whose `see` turns places in space into spots on the picture;
 * each spot gets a size, and `tube` joins a list of them into one body. Heads come from
 * `beastHead`, set on the first or last spot of a list. What is drawn later covers what is there
 * already, so the order of the calls decides what seems near.
 */
import { beastHead, type Draw, type Face, flame, moodOf, onHead, SIZE } from './beastFace.ts';
import { apart, clear, darker, disc, downwards, lighter, type Pen, shape } from './canvas.ts';
import { type Pose, strike, vanishing } from './poses.ts';
import { capsule, ink, melt, paint, type Seen, type Spot, View } from './space.ts';

/** A long body through several places, from the neck to the tip of the tail. */
function tube(pen: Pen, places: readonly (Seen & { size: number })[], colour: string, belly: string): void {
  // Gives one drawing step for each pair of neighbours: `slice(1)` shifts the list, so `places[i]`
  // is the spot before `to`. `drop` moves a strip down by a share of the size there, so the belly
  // keeps to the lower half and the gleam, with -0.5, to the upper.
  const parts = (scale: number, drop: number) =>
    places.slice(1).map((to, i) => () => {
      const from = places[i];
      const low = (place: Seen & { size: number }) => ({ x: place.x, y: place.y + place.size * drop });
      capsule(pen, low(from), low(to), from.size * scale, to.size * scale);
    });
  melt(pen, colour, darker(colour, 0.55), parts(1, 0));
  pen.fillStyle = belly;
  for (const part of parts(0.42, 0.5)) {
    part();
    pen.fill();
  }
  pen.fillStyle = clear(lighter(colour, 0.5), 0.55);
  for (const part of parts(0.25, -0.5)) {
    part();
    pen.fill();
  }
}

const SERPENT: Omit<Face, 'colour'> = { belly: '#f3f0c0', snout: 3, ears: 'none', fierce: true };

/** A cobra that rises from its coils. */
export const snake: Draw = (pen, turn, pose, colour) => {
  const view = new View(pen, turn + pose.spin);
  const { ahead, up } = strike(pose);
  apart(pen, () => {
    pen.scale(SIZE, SIZE);
    vanishing(pen, pose);
    const wind = pose.stride * 0.06 + pose.sway * 0.4;
    // The coil winds inwards by 8.4 radians, about one turn and a third. From first to last the
    // radius falls from 19 to 12, the height from 14 to 5 and the size from 7.5 to 2, so the list
    // ends at the tip of the tail.
    const coils = Array.from({ length: 15 }, (_, i) => {
      const part = i / 14;
      const angle = part * 8.4 + wind;
      const far = 19 - part * 7;
      return {
        ...view.see([Math.cos(angle) * far, Math.sin(angle) * far - 5, 5 + (1 - part) * 9]),
        size: 7.5 - part * 5.5,
      };
    });
    // The bend is 0 at both ends and 7 in the middle. Sway and strike grow with `part`, so the
    // foot of the neck stays in the coils while the head, at rest, comes to 5 ahead and 43 high.
    const neck = Array.from({ length: 7 }, (_, i) => {
      const part = i / 6;
      const bend = Math.sin(part * Math.PI) * 7;
      return {
        ...view.see([pose.sway * 4 * part, -4 + bend + part * (9 + ahead), 10 + part * (33 + up + pose.bob)]),
        size: 7.6 - part * 1.6,
      };
    });
    // The far coils first.
    const belly = lighter(SERPENT.belly, 0.1);
    tube(pen, [...coils].reverse(), colour, belly);
    const head = neck[neck.length - 1];
    const rise = () => tube(pen, neck, colour, belly);
    const hood = () => {
      pen.beginPath();
      pen.ellipse(head.x - view.profile * 3, head.y + 6, view.spread(16, 7), 14, 0, 0, Math.PI * 2);
      pen.fillStyle = downwards(pen, head.y - 8, head.y + 20, lighter(colour, 0.2), darker(colour, 0.25));
      pen.fill();
      ink(pen, colour);
      for (const side of [9, -9]) {
        const mark = view.see([side, 2, 0]);
        disc(pen, head.x + mark.x, head.y + 8, 2.6, view.front > 0 ? '#ffcf5a' : '#2a1c26');
      }
    };
    // Seen from the front, the neck must cover the hood; from behind, the hood covers the neck.
    if (view.front > 0) {
      hood();
      rise();
    } else {
      rise();
      hood();
    }
    beastHead(view, head, 9.5, { ...SERPENT, colour }, moodOf(pose), onHead(view, head, 9.5));
    // The tongue is left out when the head faces away or the strike lifts it. It has to stay last,
    // since this return ends the drawing.
    if (view.front < -0.5 || up > 0) return;
    const [mouth, tip] = [view.see([0, 13, -3]), view.see([0, 20, -6])];
    pen.beginPath();
    pen.moveTo(head.x + mouth.x, head.y + mouth.y);
    pen.lineTo(head.x + tip.x, head.y + tip.y + 1);
    pen.strokeStyle = '#e0433c';
    pen.lineWidth = 1.6;
    pen.stroke();
  });
};

const DRAGON: Omit<Face, 'colour'> = {
  belly: '#fbe9b0',
  snout: 8,
  ears: 'long',
  horns: 'antlers',
  fierce: true,
  cheeks: true,
};

const GOLD = '#ffb43c';

/** A long body that winds through the air, with four claws, a mane of fire and whiskers. */
export const dragon: Draw = (pen, turn, pose, colour) => {
  const view = new View(pen, turn + pose.spin);
  const { ahead, up } = strike(pose);
  const count = 20;
  apart(pen, () => {
    pen.scale(SIZE, SIZE);
    vanishing(pen, pose);
    // Place 0 is the head. The winding starts at 0 there and has its full width from place 8 on (8
    // / 19 * 2.4 is just over 1), so the head stays in the middle. The strike pushes the head
    // ahead fully and the tail not at all. The size goes from 7.9 at the neck to 8.8 at place 3,
    // then down to 1.9.
    const body = Array.from({ length: count }, (_, i) => {
      const part = i / (count - 1);
      const phase = part * 8.6 - 0.6 + pose.sway * 0.7 + pose.stride * 0.1;
      return {
        ...view.see([
          Math.sin(phase) * 24 * Math.min(1, part * 2.4),
          25 - part * 66 + ahead * (1 - part),
          30 + (1 - part) * 20 + Math.cos(phase) * 9 + pose.bob * 1.5 + up,
        ]),
        size: 9.6 * Math.min(1, 0.78 + part * 2) * (1.05 - part * 0.85),
      };
    });
    const tail = body[count - 1];
    const rest = () => {
      // The straight flame comes last and lies over the two turned ones; its 0 also picks the
      // gold.
      for (const turned of [-0.7, 0.7, 0])
        apart(pen, () => {
          pen.translate(tail.x, tail.y);
          pen.rotate(turned + view.profile * 1.2);
          flame(pen, 0, 0, 3.6, 19, turned ? '#ff8a34' : GOLD);
        });
      // These flames go before the body, which then hides their roots. The first two places are
      // left free for the head.
      for (const { x, y, size } of body.slice(2))
        flame(pen, x, y - size * 0.7, size * 0.45, -size * 1.2, GOLD);
      tube(pen, [...body].reverse(), colour, DRAGON.belly);
      for (const [at, side] of [
        [3, 1],
        [3, -1],
        [11, 1],
        [11, -1],
      ] as const)
        claw(view, body[at], side, pose.sway, darker(colour, 0.1));
    };
    const head = () => dragonHead(view, body[0], pose, colour);
    // Just one of the two calls draws the head: before the body when it faces away, otherwise over
    // it.
    if (view.front < -0.2) head();
    rest();
    if (view.front >= -0.2) head();
  });
};

function claw(view: View, root: Seen, side: number, sway: number, colour: string): void {
  const { pen } = view;
  const from = ([across, ahead, up]: Spot): Seen => {
    const { x, y, near } = view.see([across, ahead, up]);
    return { x: root.x + x, y: root.y + y, near };
  };
  // Only the foot follows the sway; the knee holds still, so the leg swings from there.
  const [knee, foot] = [from([side * 11, 2, -8]), from([side * 12, 9, -15 + sway * 3])];
  melt(pen, colour, darker(colour, 0.55), [
    () => capsule(pen, root, knee, 3.8, 3),
    () => capsule(pen, knee, foot, 3, 2.4),
  ]);
  for (const toe of [-3, 0, 3]) {
    const tip = foot.x + toe * 1.5 + view.profile * 3;
    shape(pen, [foot.x + toe - 1.3, foot.y, foot.x + toe + 1.3, foot.y, tip, foot.y + 5]);
    paint(pen, '#fff3d4', '#8a6a3a', 0.7);
  }
}

function dragonHead(view: View, head: Seen, pose: Pose, colour: string): void {
  const { pen } = view;
  const size = 12;
  for (let i = 0; i < 9; i++) {
    // The mane runs from 135 to 405 degrees and leaves a gap below the chin. With i = 4 the angle
    // is 270 degrees, which points straight up, as y grows downwards.
    const angle = Math.PI * (0.75 + (i / 8) * 1.5);
    const [x, y] = [Math.cos(angle) * 14 - view.profile * 4, Math.sin(angle) * 13];
    const tip = [head.x + x * 1.4, head.y + y * 1.4];
    shape(pen, [head.x - y * 0.35, head.y + x * 0.35, ...tip, head.x + y * 0.35, head.y - x * 0.35]);
    paint(pen, i % 2 ? GOLD : '#ff8a34');
  }
  const at = onHead(view, head, size);
  beastHead(view, head, size, { ...DRAGON, colour }, moodOf(pose), at);
  if (view.front < -0.5) return;
  for (const side of [1, -1]) {
    const [root, bend, end] = [
      at(side * 0.3, 1.1, -0.3),
      at(side * 1.4, 1.6, 0.1),
      at(side * 1.9, 0.9, -1.4),
    ];
    pen.beginPath();
    pen.moveTo(root.x, root.y);
    pen.quadraticCurveTo(bend.x, bend.y, end.x + pose.sway * 3, end.y);
    pen.strokeStyle = '#ffdc84';
    pen.lineWidth = 1.9;
    pen.lineCap = 'round';
    pen.stroke();
  }
}
