/*
 * Draws a clothed person on a pen from a turn, a pose and a description of the clothes. drawPerson
 * sets up one View and a function that turns body coordinates into picture points, then hands both
 * to the body and the head. Legs, sash, robe and arms are given to the view with a depth, so that
 * what is near covers what is far from whichever side one looks. The robe measures itself once,
 * and its folds, panel, border, collar and belt take their places from those measures. Feet, hem
 * and loose ends skip the lean.
 */
import { apart, clear, darker, disc, lighter, type Pen, shape } from './canvas.ts';
import { HEAD, head } from './face.ts';
import { cuirass } from './plates.ts';
import { fallen, leant, type Pose } from './poses.ts';
import { capsule, ink, limb, melt, paint, type Seen, type Spot, View } from './space.ts';

/** What somebody wears, and who it is. */
export interface Person {
  woman: boolean;
  robe: string;
  trim: string;
  inner: string;
  hair: string;
  skin: string;
  /** From 1 to 7: the higher, the richer the clothes. */
  rank: number;
  /** Demons have horns; robbers hide under a hat and behind a cloth. */
  horns?: boolean;
  mask?: boolean;
  hat?: boolean;
  beard?: boolean;
  /** 1 is the size of a player. */
  size?: number;
  /** How much broader than a player. */
  bulk?: number;
  /** The light behind a god's head. */
  halo?: string;
  /** The metal of the armour over the robe. */
  armour?: string;
  /** A child: a large head on a small body, with short hair. */
  young?: boolean;
}

/** How high the body of a child is, beside that of somebody grown up, and where the neck begins. */
const YOUNG = 0.64;
/**
 * The robe puts its neck at the same 54, and a child's head is lowered by a share of this number.
 * Change both together, or the head parts from the body.
 */
const NECK = 54;

export function drawPerson(pen: Pen, turn: number, pose: Pose, person: Person): void {
  const view = new View(pen, turn + pose.spin);
  const bulk = person.bulk ?? 1;
  // Bulk widens sideways only, and before the lean: a shoulder at 10 with a bulk of 1.3 comes to
  // 13, but gets no higher.
  const see = (spot: Spot) => view.see(leant(pose, [spot[0] * bulk, spot[1], spot[2]]));
  apart(pen, () => {
    pen.scale(person.size ?? 1, person.size ?? 1);
    fallen(pen, pose);
    // For a child this is 54 × 0.36 = 19.44. The body's neck, scaled, ends at 54 × 0.64 = 34.56,
    // which is 54 - 19.44, so the lowered head meets it.
    const lower = person.young ? NECK * (1 - YOUNG) : 0;
    pen.translate(0, lower);
    // Painted at once and not through the view, so it lies behind body and head from every side.
    // It fades out as the pose falls.
    if (person.halo) halo(pen, see([0, 0, HEAD]), person.halo, 1 - pose.fall);
    apart(pen, () => {
      // Takes the lowering back, because the scale already shrinks the body towards the ground and
      // the feet have to stay there.
      pen.translate(0, -lower);
      if (person.young) pen.scale(YOUNG, YOUNG);
      body(view, see, pose, person);
      // What the view holds must be painted while the small scale applies. Left to the last
      // finish, a child's body would come out full-sized and too low.
      if (person.young) view.finish();
    });
    head(view, see, pose, person);
    view.finish();
  });
}

function body(view: View, see: (spot: Spot) => Seen, pose: Pose, person: Person): void {
  legs(view, pose, person);
  // Rank adds pieces step by step: a gold knot from 2, a gold thread at the hem from 3, shoulder
  // plates from 4 and this sash from 5.
  if (person.rank >= 5) sash(view, see, pose, person);
  // The robe is the zero of depth, against which the depths of the other parts are chosen.
  view.at(0, () => robe(view, see, pose, person));
  for (const [hand, shoulder] of [
    [pose.left, [10, 0, 48]],
    [pose.right, [-10, 0, 48]],
  ] as const) {
    // The shoulder counts in full and the hand for 0.6, so a far arm goes behind the robe and one
    // that reaches forward comes over it. With both at 0, the 0.1 still puts the arm on top.
    view.at(view.see(hand).near * 0.6 + view.see(shoulder).near + 0.1, () =>
      (person.horns ? bareArm : sleeve)(view, see(shoulder), see(hand), person),
    );
  }
}

/** Two rings and a glow, from wherever one looks. */
function halo(pen: Pen, { x, y }: Seen, colour: string, strength: number): void {
  const glow = pen.createRadialGradient(x, y, 8, x, y, 30);
  glow.addColorStop(0, clear(colour, 0.75 * strength));
  glow.addColorStop(1, clear(colour, 0));
  disc(pen, x, y, 30, glow);
  for (const [radius, width] of [
    [23, 2.2],
    [27, 0.9],
  ]) {
    // Without a fill, disc just leaves the circle as the path for the stroke below.
    disc(pen, x, y, radius);
    pen.strokeStyle = clear(colour, 0.95 * strength);
    pen.lineWidth = width;
    pen.stroke();
  }
}

/**
 * The feet go opposite ways: a stride of 5 puts one 5 ahead and the other 5 behind. Neither lean
 * nor bulk moves them.
 */
function legs(view: View, pose: Pose, { robe: colour }: Person): void {
  const feet = [
    [6, pose.stride, pose.lift[0]],
    [-6, -pose.stride, pose.lift[1]],
  ] as const;
  for (const [side, ahead, up] of feet) {
    // The 60 keeps both legs under the robe, while their own nearness still decides which leg
    // covers the other.
    view.at(view.see([side, ahead, 0]).near - 60, () => {
      const hip = view.see([side * 0.7, 0, 22 + pose.bob]);
      const foot = view.see([side, ahead, up + 3]);
      limb(view.pen, hip, foot, 9, 7, darker(colour, 0.45));
      const toe = view.see([side, ahead + 4, up + 1.5]);
      view.pen.beginPath();
      // A shoe is longer from the side: its half length goes from 5.4 to 7 as the profile reaches
      // 1 or -1.
      view.pen.ellipse(toe.x, toe.y, 5.4 + Math.abs(view.profile) * 1.6, 3.6, 0, 0, Math.PI * 2);
      paint(view.pen, '#2b2530');
    });
  }
}

/**
 * Taken once for each robe and lent to its parts, so that they all keep to one outline. The points
 * are in the picture, where y grows downwards.
 */
interface Cut {
  neck: Seen;
  waist: Seen;
  hem: Seen;
  /** Half the widths at the belt and at the hem. */
  middle: number;
  skirt: number;
}

function robe(view: View, see: (spot: Spot) => Seen, pose: Pose, person: Person): void {
  const { pen } = view;
  const bulk = person.bulk ?? 1;
  // Steps and swaying open the skirt: a stride of 10 and a sway of 1 add 4 + 2.5 = 6.5 to half its
  // width.
  const flare = Math.abs(pose.stride) * 0.4 + Math.abs(pose.sway) * 2.5;
  const neck = see([0, 0, 54]);
  const waist = see([0, 0, 34]);
  // The hem swings against the sway and doesn't lean, so the cloth seems to trail behind neck and
  // waist.
  const hem = view.see([-pose.sway * 3 * view.front, -pose.sway * 6, 8 + pose.bob * 0.5]);
  const [shoulders, middle, skirt] = [
    view.spread(12, 8) * bulk,
    view.spread(8.2, 6.8) * bulk,
    (view.spread(17.5, 15) + flare) * bulk,
  ];
  // Runs down the left side, along the hem and up the right. Each curve on the left has its mirror
  // on the right, so change them in pairs.
  pen.beginPath();
  pen.moveTo(neck.x - 4, neck.y);
  pen.quadraticCurveTo(neck.x - shoulders, neck.y + 1, neck.x - shoulders, neck.y + 9);
  pen.quadraticCurveTo(waist.x - middle - 1, waist.y - 6, waist.x - middle, waist.y);
  pen.quadraticCurveTo(waist.x - middle - 1, hem.y - 12, hem.x - skirt, hem.y - 1);
  pen.quadraticCurveTo(hem.x - skirt * 0.5, hem.y + 5, hem.x, hem.y + 3.5);
  pen.quadraticCurveTo(hem.x + skirt * 0.5, hem.y + 5, hem.x + skirt, hem.y - 1);
  pen.quadraticCurveTo(waist.x + middle + 1, hem.y - 12, waist.x + middle, waist.y);
  pen.quadraticCurveTo(waist.x + middle + 1, waist.y - 6, neck.x + shoulders, neck.y + 9);
  pen.quadraticCurveTo(neck.x + shoulders, neck.y + 1, neck.x + 4, neck.y);
  pen.closePath();
  const light = pen.createLinearGradient(hem.x - skirt, neck.y, hem.x + skirt, hem.y);
  light.addColorStop(0, lighter(person.robe, 0.35));
  light.addColorStop(0.5, person.robe);
  light.addColorStop(1, darker(person.robe, 0.25));
  pen.fillStyle = light;
  pen.fill();
  ink(pen, person.robe, 1.3);
  const cut: Cut = { neck, waist, hem, middle, skirt };
  apart(pen, () => {
    // Clips to the robe's outline, which is still the current path; a new path begun before this
    // would clip to the wrong shape. Panel and border reach past the edge and rely on the cut.
    pen.clip();
    folds(pen, cut, person.robe);
    if (view.front > -0.2) panel(view, see, cut, person);
    border(pen, cut, person);
    if (view.front > -0.2) collar(view, see, cut, person);
  });
  belt(view, see, pose, cut, person);
  if (person.armour) cuirass(view, see, cut.middle, person.armour);
  if (person.rank >= 4) pauldrons(view, see, person);
}

function folds(pen: Pen, { waist, hem, skirt }: Cut, colour: string): void {
  for (const part of [-0.78, -0.45, 0.45, 0.78]) {
    const x = hem.x + part * skirt;
    // A thin triangle with its point at the waist. With a skirt of 20 the outermost runs from 5.5
    // beside the middle to 15.6 at the hem.
    shape(pen, [waist.x + part * 7, waist.y + 3, x - 2.4, hem.y + 5, x + 2.4, hem.y + 5]);
    pen.fillStyle = clear(darker(colour, 0.6), 0.22);
    pen.fill();
  }
}

/** Where the robe opens, its bright lining hangs in front. */
function panel(view: View, see: (spot: Spot) => Seen, { waist, hem, skirt }: Cut, person: Person): void {
  const { pen } = view;
  const top = see([0, 7, 34]).x;
  const low = hem.x + view.profile * skirt * 0.62;
  // Narrows as the person turns, but never below 0.45 of the full width, so a strip still shows
  // from the side.
  const wide = skirt * 0.34 * Math.max(0.45, view.front);
  shape(pen, [top - 2, waist.y, top + 2, waist.y, low + wide, hem.y + 6, low - wide, hem.y + 6]);
  pen.fillStyle = person.inner;
  pen.fill();
  pen.strokeStyle = person.trim;
  pen.lineWidth = 2.6;
  pen.stroke();
}

/** The coloured edge around the hem; from the third rank on with a thread of gold. */
function border(pen: Pen, { hem, skirt }: Cut, { trim, rank }: Person): void {
  const line = (up: number, width: number, colour: string) => {
    pen.beginPath();
    pen.moveTo(hem.x - skirt - 2, hem.y - 2.5 - up);
    pen.quadraticCurveTo(hem.x, hem.y + 5 - up, hem.x + skirt + 2, hem.y - 2.5 - up);
    pen.strokeStyle = colour;
    pen.lineWidth = width;
    pen.stroke();
  };
  line(0, 4.6, trim);
  if (rank >= 3) line(4.4, 1.2, '#f0cf7c');
}

/** Two bands cross over the chest, left over right. */
function collar(view: View, see: (spot: Spot) => Seen, { neck, waist }: Cut, person: Person): void {
  const { pen } = view;
  const open = 7 * Math.max(0.35, view.front);
  const cross = see([0, 8, 40]);
  shape(pen, [neck.x - open, neck.y - 2, neck.x + open, neck.y - 2, cross.x, cross.y + 1]);
  pen.fillStyle = person.inner;
  pen.fill();
  pen.lineCap = 'butt';
  // Each band ends on the other side of the middle, and the second is drawn over the first.
  for (const side of [-1, 1]) {
    pen.beginPath();
    pen.moveTo(neck.x + side * (open + 0.5), neck.y - 2);
    pen.quadraticCurveTo(neck.x + side * open * 0.7, neck.y + 6, cross.x - side * open * 0.6, waist.y);
    pen.strokeStyle = person.trim;
    pen.lineWidth = 3;
    pen.stroke();
  }
}

/** A broad sash with a knot, and its two ends that follow each step. */
function belt(
  view: View,
  see: (spot: Spot) => Seen,
  pose: Pose,
  { waist, middle }: Cut,
  person: Person,
): void {
  const { pen } = view;
  const colour = darker(person.trim, 0.18);
  const knot = see([0, 8, 34]);
  pen.beginPath();
  pen.moveTo(waist.x - middle - 0.8, waist.y - 3);
  pen.quadraticCurveTo(waist.x, waist.y, waist.x + middle + 0.8, waist.y - 3);
  pen.lineTo(waist.x + middle + 1.2, waist.y + 2.6);
  pen.quadraticCurveTo(waist.x, waist.y + 5.6, waist.x - middle - 1.2, waist.y + 2.6);
  pen.closePath();
  paint(pen, colour);
  // The band goes all the way round, but knot and ends are left out from behind.
  if (view.front < -0.2) return;
  for (const side of [-1, 1]) {
    // The side in the height makes one end hang 2 lower than the other.
    const end = view.see([side * 3.4 + pose.sway * 2, 11 - pose.sway * 5, 17 + pose.bob + side]);
    limb(pen, knot, end, 2.6, 3.4, colour);
  }
  disc(pen, knot.x, knot.y + 0.5, 2.9);
  paint(pen, person.rank >= 2 ? '#f0cf7c' : lighter(person.trim, 0.5));
}

function pauldrons(view: View, see: (spot: Spot) => Seen, { trim, bulk = 1, horns }: Person): void {
  for (const side of [1, -1]) {
    const place = see([side * 12.5, 0, 50]);
    // The far shoulder is hidden by the body, so it gets no plate.
    if (place.near < -8) continue;
    if (horns) {
      const tip = see([side * 23, 0, 63]);
      shape(view.pen, [place.x - 4, place.y - 1, tip.x, tip.y, place.x + 4, place.y + 1]);
      paint(view.pen, '#efe0bd');
    }
    // The lower, darker plate comes first and the upper one overlaps it. Both cover the foot of
    // the spike.
    for (const [drop, size] of [
      [3, 7.2],
      [0, 6],
    ]) {
      view.pen.beginPath();
      view.pen.ellipse(place.x, place.y + drop, size * bulk, 4.6, side * 0.35 * view.front, 0, Math.PI * 2);
      paint(view.pen, drop ? darker(trim, 0.2) : trim, '#7a5a22');
    }
  }
}

/** Two long bands that fly behind the great. */
function sash(view: View, see: (spot: Spot) => Seen, pose: Pose, { trim }: Person): void {
  // Facing us, front is 1 and the sash lies at -9, behind the robe; from behind it lies at 9, over
  // it.
  view.at(view.front * -9, () => {
    const { pen } = view;
    for (const side of [1, -1]) {
      const start = see([side * 9, -6, 48]);
      const end = view.see([side * (22 + pose.sway * 4), -18 + pose.sway * 9, 16 + pose.sway * 5]);
      pen.beginPath();
      pen.moveTo(start.x, start.y);
      pen.bezierCurveTo(
        start.x + side * 14 * view.front,
        start.y - 6,
        end.x - side * 4,
        end.y - 16,
        end.x,
        end.y,
      );
      pen.strokeStyle = clear(lighter(trim, 0.25), 0.85);
      pen.lineWidth = 3.4;
      pen.lineCap = 'round';
      pen.stroke();
    }
  });
}

/** The strong don't cover their arms: an iron band at the wrist, and a fist. */
function bareArm(view: View, shoulder: Seen, hand: Seen, { skin }: Person): void {
  const { pen } = view;
  // The elbow is a little beyond the middle and 2 lower: from x 10 to 20 it lies at 16.2.
  const elbow = {
    x: (shoulder.x + hand.x) / 2 + (hand.x - shoulder.x) * 0.12,
    y: (shoulder.y + hand.y) / 2 + 2,
  };
  melt(pen, skin, darker(skin, 0.5), [
    () => capsule(pen, shoulder, elbow, 6.6, 5),
    () => capsule(pen, elbow, hand, 5.2, 4.6),
    () => disc(pen, hand.x, hand.y, 5.4),
  ]);
  capsule(
    pen,
    { x: elbow.x + (hand.x - elbow.x) * 0.35, y: elbow.y + (hand.y - elbow.y) * 0.35 },
    { x: elbow.x + (hand.x - elbow.x) * 0.6, y: elbow.y + (hand.y - elbow.y) * 0.6 },
    5.6,
    5.6,
  );
  paint(pen, '#5a5866');
}

/** Sleeves grow wide towards the hand and hang from it. */
function sleeve(view: View, shoulder: Seen, hand: Seen, person: Person): void {
  const { pen } = view;
  const [dx, dy] = [hand.x - shoulder.x, hand.y - shoulder.y];
  // A hand right on the shoulder has no direction; dividing by 1 keeps the numbers below finite.
  const length = Math.hypot(dx, dy) || 1;
  const [alongX, alongY] = [dx / length, dy / length];
  // The hand comes first, so that the sleeve covers the part next to the wrist.
  disc(pen, hand.x, hand.y, 3.7);
  paint(pen, person.skin);
  const wrist = { x: hand.x - alongX * 2.6, y: hand.y - alongY * 2.6 };
  const [upper, lower] = [
    { x: wrist.x + alongY * 4.4, y: wrist.y - alongX * 4.4 },
    { x: wrist.x - alongY * 4.4, y: wrist.y + alongX * 4.4 },
  ];
  // The side that hangs is the lower one on the picture.
  const [over, under] = upper.y < lower.y ? [upper, lower] : [lower, upper];
  const hang = { x: under.x - alongX * 3, y: under.y + 8.5 };
  const angle = Math.atan2(dy, dx);
  // Makes the round end at the shoulder bulge away from the hand and finish on the side of over,
  // where the next line starts. The wrong sign would cross the sleeve over itself.
  const back = over === upper ? 1 : -1;
  pen.beginPath();
  pen.arc(
    shoulder.x,
    shoulder.y + 1,
    5.2,
    angle + (back * Math.PI) / 2,
    angle - (back * Math.PI) / 2,
    back < 0,
  );
  pen.lineTo(over.x, over.y);
  pen.quadraticCurveTo((over.x + hang.x) / 2 + alongX * 2.4, (over.y + hang.y) / 2, hang.x, hang.y);
  pen.quadraticCurveTo((shoulder.x + hang.x) / 2, (shoulder.y + hang.y) / 2 + 6, shoulder.x, shoulder.y + 6);
  pen.closePath();
  paint(pen, lighter(person.robe, 0.14), darker(person.robe, 0.5));
  // Traces the opening again for the trim, so this curve has to stay the same as the one in the
  // outline.
  pen.beginPath();
  pen.moveTo(over.x, over.y);
  pen.quadraticCurveTo((over.x + hang.x) / 2 + alongX * 2.4, (over.y + hang.y) / 2, hang.x, hang.y);
  pen.strokeStyle = person.trim;
  pen.lineWidth = 2.8;
  pen.lineCap = 'round';
  pen.stroke();
}
