/*
 * Draws flying birds from one shared plan, with a Plumage that holds what sets one bird from
 * another. For each frame a projection is made that carries lunge and flight height, and wings,
 * tail, body and head measure their spots from it. Each of them is handed to view.at with a depth,
 * and view.finish comes after the last.
 */
import { type Draw, SIZE } from './beastFace.ts';
import { apart, darker, disc, downwards, lighter, type Pen, shape } from './canvas.ts';
import { type Pose, strike, vanishing } from './poses.ts';
import { capsule, ink, melt, paint, type Seen, type Spot, View } from './space.ts';

/**
 * The measures and colours that the shared plan reads. The neck is a radius, the tail a length
 * added behind the rear; splendid also decides between plumes and trailing legs.
 */
interface Plumage {
  neck: number;
  /** Height and reach of the head from the chest. */
  head: readonly [ahead: number, up: number];
  tail: number;
  /** Plumes on its head and eyes on its tail; it glares. */
  splendid?: boolean;
  crest: string;
  tips: string;
  beak: string;
}

const CRANE: Plumage = {
  neck: 4,
  head: [15, 25],
  tail: 15,
  crest: '#e0432f',
  tips: '#2c3340',
  beak: '#e9b44a',
};
const PHOENIX: Plumage = {
  neck: 6,
  head: [14, 17],
  tail: 44,
  splendid: true,
  crest: '#ffd24a',
  tips: '#ffc63c',
  beak: '#ffe08a',
};

/** Feathers of a wing: how far out, behind and up their tips are. */
const FEATHERS = [
  [20, -25, -12],
  [31, -25, -9],
  [41, -20, -4],
  [49, -11, 3],
  [52, 0, 10],
] as const;

type See = (spot: Spot) => Seen;

/** Birds beat their wings all the time. */
const bird =
  (look: Plumage): Draw =>
  (pen, turn, pose, colour) => {
    const view = new View(pen, turn + pose.spin);
    const { ahead, up } = strike(pose);
    // The bird hangs in the air: 31 is its height at rest, and the bob counts three times.
    const high = 31 + pose.bob * 3 + up;
    const see: See = ([side, forward, height]) => view.see([side, forward + ahead, height + high]);
    // Capped upwards only. A sway of 1 without stride would give 1.4 and is cut to 1.1; a sway of
    // -1 keeps its -1.4, so the wings may go well below the body.
    const beat = Math.min(1.1, pose.sway * 1.4 + Math.sin(pose.stride / 4));
    apart(pen, () => {
      pen.scale(SIZE, SIZE);
      vanishing(pen, pose);
      // The roots lie just 4 to each side, so their depth is tripled to part the wings clearly
      // around the body at 0.
      for (const side of [1, -1])
        view.at(see([side * 4, 1, 4]).near * 3, () => wing(pen, see, side, beat, look, colour));
      const [rear, chest] = [see([0, -11, 0]), see([0, 6, 3])];
      const head = see([0, ...look.head]);
      view.at(rear.near - 12, () => tail(pen, see, pose, look, colour));
      view.at(0, () => {
        // Pushes the middle of the neck forward to make a curve: for the crane's head at 15, 25
        // the bend lies at 12.75, 11.25.
        const bend = see([0, look.head[0] * 0.25 + 9, look.head[1] * 0.45]);
        melt(pen, downwards(pen, head.y, rear.y + 10, lighter(colour, 0.25), colour), darker(colour, 0.5), [
          () => capsule(pen, rear, chest, 7, 10.5),
          () => capsule(pen, chest, bend, 8, look.neck),
          () => capsule(pen, bend, head, look.neck, look.neck),
        ]);
      });
      view.at(view.front < -0.3 ? 30 : chest.near + 9, () => birdHead(view, see, head, look, colour));
      view.finish();
    });
  };

function wing(pen: Pen, see: See, side: number, beat: number, look: Plumage, colour: string): void {
  const root = see([side * 4, 1, 4]);
  // The lift grows evenly with the distance, so the wing tilts around its root. At 52 out it is
  // about 14.6 for a beat of 0 and 37.4 for 1.1.
  const lift = (out: number) => out * (0.28 + beat * 0.4);
  for (const [i, [out, back, rise]] of FEATHERS.entries()) {
    const tip = see([side * out, back, rise + lift(out)]);
    const mid = see([side * out * 0.62, back * 0.4 + 3, rise * 0.6 + 4 + lift(out * 0.7)]);
    capsule(pen, mid, tip, 6.2, 2.6);
    // Up to 0.55 of the way the feather keeps one shade, then it runs into the tip colour, full
    // from 0.85 on.
    const light = pen.createLinearGradient(root.x, root.y, tip.x, tip.y);
    light.addColorStop(0.55, lighter(colour, 0.12 + i * 0.04));
    light.addColorStop(0.85, look.tips);
    pen.fillStyle = light;
    pen.fill();
    ink(pen, colour, 0.9);
  }
  // The arm comes after the feathers and covers their inner ends, which start at mid and not at
  // the root.
  const [joint, hand] = [see([side * 20, 4, 7 + lift(20)]), see([side * 37, 4, 10 + lift(37)])];
  melt(pen, colour, darker(colour, 0.5), [
    () => capsule(pen, root, joint, 6.5, 6),
    () => capsule(pen, joint, hand, 6, 3.6),
  ]);
}

/** The tail, and the legs that trail below a plain one. */
function tail(
  pen: Pen,
  see: See,
  pose: Pose,
  { tail: length, splendid, tips }: Plumage,
  colour: string,
): void {
  const rear = see([0, -11, 0]);
  // From the outside in, so the middle feather lies on top. It is also the longest: the crane's
  // ends at -27, the outer ones at -19.
  for (const side of [-2, 2, -1, 1, 0]) {
    const far = Math.abs(side) * 4;
    const tip = see([side * 8 + pose.sway * 3, far - 12 - length, -2 - far]);
    capsule(pen, rear, tip, 3, splendid ? 4.4 : 2.6);
    paint(pen, side % 2 ? tips : lighter(colour, 0.15));
    if (splendid) disc(pen, tip.x, tip.y, 2.2, '#2f9a9a');
  }
  if (splendid) return;
  for (const side of [3, -3]) {
    capsule(pen, rear, see([side, -27, -9]), 1.7, 1.3);
    paint(pen, '#3a3a44');
  }
}

function birdHead(view: View, see: See, head: Seen, look: Plumage, colour: string): void {
  const { pen } = view;
  const [ahead, up] = look.head;
  if (look.splendid) {
    for (const [i, side] of [-1, 1, 0].entries()) {
      capsule(pen, head, see([side * 4, ahead - 7 - look.neck, up + 9 + i * 2]), 2, 2.8);
      paint(pen, look.crest);
    }
  }
  // Kept as a function because its turn depends on the view: before the head from the side, after
  // it when the bird faces us, and left out from behind.
  const beak = () => {
    const tip = see([0, ahead + 17, up - 3]);
    // Facing us, the base lies flat and 6 wide; otherwise it stands upright, 7 high.
    const root = view.front > 0.8 ? 3 : 1;
    shape(pen, [
      head.x - root,
      head.y - (root > 1 ? -1 : 3),
      tip.x,
      tip.y,
      head.x + root,
      head.y + (root > 1 ? 1 : 4),
    ]);
    paint(pen, look.beak);
  };
  const comesTowardsUs = view.front > 0.8;
  if (view.front > -0.6 && !comesTowardsUs) beak();
  disc(pen, head.x, head.y, 7.6);
  paint(pen, lighter(colour, 0.2));
  if (comesTowardsUs) beak();
  pen.beginPath();
  pen.ellipse(head.x - view.profile, head.y - 5.2, 5, 2.8, 0, 0, Math.PI * 2);
  pen.fillStyle = look.crest;
  pen.fill();
  if (view.front < -0.55) return;
  for (const side of [4, -4]) {
    const eye = view.see([side, 5, 0]);
    // Skips an eye on the far side of the head.
    if (eye.near < -1) continue;
    const [x, y] = [head.x + eye.x, head.y + 0.2];
    disc(pen, x, y, 1.9, '#1d1a22');
    disc(pen, x + 0.5, y - 0.6, 0.7, '#ffffff');
    if (!look.splendid) continue;
    // Mirrors the brow for the two eyes, and shortens it as the bird turns aside.
    const out = Math.sign(side) * view.front;
    pen.beginPath();
    pen.moveTo(x - out * 2.6, y - 1.2);
    pen.lineTo(x + out * 2.6, y - 3.4);
    pen.strokeStyle = darker(colour, 0.55);
    pen.lineWidth = 1.5;
    pen.lineCap = 'round';
    pen.stroke();
  }
}

export const crane = bird(CRANE);
export const phoenix = bird(PHOENIX);
