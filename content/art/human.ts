import { apart, box, clear, darker, disc, lighter, mix, type Pen, shape } from './canvas.ts';
import type { Pose } from './poses.ts';
import { limb, paint, type Seen, type Spot, View } from './space.ts';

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
  /** Demons have horns, and masks hide a face. */
  horns?: boolean;
  mask?: boolean;
  /** 1 is the size of a player. */
  size?: number;
  /** How much broader than a player. */
  bulk?: number;
}

const HEAD = 67;
const HEAD_SIZE = 12.6;

/** Where a point of the upper body is when the figure leans and bobs. */
export function leant(pose: Pose, [side, ahead, up]: Spot): Spot {
  return [side, ahead + pose.lean * Math.min(1.3, up / 50), up + pose.bob];
}

/** Lays a dying figure down, sideways on the picture. */
export function fallen(pen: Pen, pose: Pose): void {
  if (!pose.fall) return;
  pen.translate(-pose.fall * 26, -pose.fall * 7);
  pen.rotate((pose.fall * -84 * Math.PI) / 180);
  pen.scale(1, 1 - pose.fall * 0.12);
}

/** Rolls a dying beast onto its back; `up` is the height of its middle. */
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

export function drawPerson(pen: Pen, turn: number, pose: Pose, person: Person): void {
  const view = new View(pen, turn + pose.spin);
  const bulk = person.bulk ?? 1;
  const see = (spot: Spot) => view.see(leant(pose, [spot[0] * bulk, spot[1], spot[2]]));
  apart(pen, () => {
    pen.scale(person.size ?? 1, person.size ?? 1);
    fallen(pen, pose);
    legs(view, pose, person);
    if (person.rank >= 5) sash(view, see, pose, person);
    view.at(0, () => robe(view, see, pose, person));
    for (const [hand, shoulder] of [
      [pose.left, [11, 0, 49]],
      [pose.right, [-11, 0, 49]],
    ] as const) {
      view.at(view.see(hand).near * 0.6 + view.see(shoulder).near + 0.1, () =>
        sleeve(view, see(shoulder), see(hand), person),
      );
    }
    head(view, see, pose, person);
    view.finish();
  });
}

function legs(view: View, pose: Pose, { robe: colour }: Person): void {
  const feet = [
    [6, pose.stride, pose.lift[0]],
    [-6, -pose.stride, pose.lift[1]],
  ] as const;
  for (const [side, ahead, up] of feet) {
    view.at(view.see([side, ahead, 0]).near - 60, () => {
      const hip = view.see([side * 0.7, 0, 22 + pose.bob]);
      const foot = view.see([side, ahead, up + 3]);
      limb(view.pen, hip, foot, 9, 6, darker(colour, 0.5));
      const toe = view.see([side, ahead + 4, up + 1.5]);
      view.pen.beginPath();
      view.pen.ellipse(toe.x, toe.y, 5 + Math.abs(view.profile) * 1.6, 3.2, 0, 0, Math.PI * 2);
      paint(view.pen, '#2b2530');
    });
  }
}

function robe(view: View, see: (spot: Spot) => Seen, pose: Pose, person: Person): void {
  const { pen } = view;
  const bulk = person.bulk ?? 1;
  const flare = Math.abs(pose.stride) * 0.35 + Math.abs(pose.sway) * 2;
  const neck = see([0, 0, 54]);
  const waist = see([0, 0, 35]);
  const hem = view.see([-pose.sway * 3 * view.front, -pose.sway * 5, 7 + pose.bob * 0.5]);
  const [shoulders, middle, skirt] = [
    view.spread(12.5, 7.5) * bulk,
    view.spread(8.5, 6.5) * bulk,
    (view.spread(15.5, 13) + flare) * bulk,
  ];
  pen.beginPath();
  pen.moveTo(neck.x - 4, neck.y);
  pen.quadraticCurveTo(neck.x - shoulders, neck.y + 1, neck.x - shoulders, neck.y + 8);
  pen.quadraticCurveTo(waist.x - middle - 1, waist.y - 6, waist.x - middle, waist.y);
  pen.quadraticCurveTo(waist.x - middle - 2, hem.y - 14, hem.x - skirt, hem.y);
  pen.quadraticCurveTo(hem.x, hem.y + 7, hem.x + skirt, hem.y);
  pen.quadraticCurveTo(waist.x + middle + 2, hem.y - 14, waist.x + middle, waist.y);
  pen.quadraticCurveTo(waist.x + middle + 1, waist.y - 6, neck.x + shoulders, neck.y + 8);
  pen.quadraticCurveTo(neck.x + shoulders, neck.y + 1, neck.x + 4, neck.y);
  pen.closePath();
  const light = pen.createLinearGradient(hem.x - skirt, neck.y, hem.x + skirt, hem.y);
  light.addColorStop(0, lighter(person.robe, 0.28));
  light.addColorStop(0.5, person.robe);
  light.addColorStop(1, darker(person.robe, 0.28));
  pen.fillStyle = light;
  pen.fill();
  pen.strokeStyle = darker(person.robe, 0.5);
  pen.lineWidth = 1.2;
  pen.stroke();

  apart(pen, () => {
    pen.clip();
    folds(pen, waist, hem, skirt, person.robe);
    // The border runs around the hem, and down the middle where the robe closes.
    pen.beginPath();
    pen.moveTo(hem.x - skirt - 2, hem.y - 3);
    pen.quadraticCurveTo(hem.x, hem.y + 4, hem.x + skirt + 2, hem.y - 3);
    pen.strokeStyle = person.trim;
    pen.lineWidth = 3;
    pen.stroke();
    if (view.front > -0.2) {
      const [top, low] = [see([0, 8, 52]), view.see([0, 12 - pose.sway * 3, 4 + pose.bob])];
      const lap = 4.4 * Math.max(0.4, view.front);
      shape(pen, [
        top.x - lap,
        top.y - 3,
        top.x + lap,
        top.y - 3,
        waist.x + (low.x - waist.x) * 0.4,
        waist.y - 2,
      ]);
      pen.fillStyle = person.inner;
      pen.fill();
      pen.beginPath();
      pen.moveTo(top.x, top.y + 5);
      pen.quadraticCurveTo(see([0, 9, 35]).x, waist.y, low.x, low.y + 2);
      pen.strokeStyle = person.trim;
      pen.lineWidth = 4;
      pen.stroke();
    }
    // The belt.
    pen.fillStyle = darker(person.trim, 0.25);
    pen.fillRect(waist.x - middle - 3, waist.y - 2.5, middle * 2 + 6, 5);
    if (view.front > 0) {
      const buckle = see([0, 8, 35]);
      disc(pen, buckle.x, waist.y, 2.4, lighter(person.trim, 0.5));
    }
  });
  if (person.rank >= 4) pauldrons(view, see, person);
}

function folds(pen: Pen, waist: Seen, hem: Seen, skirt: number, colour: string): void {
  pen.strokeStyle = clear(darker(colour, 0.55), 0.35);
  pen.lineWidth = 1.1;
  for (const part of [-0.62, -0.25, 0.3, 0.66]) {
    pen.beginPath();
    pen.moveTo(waist.x + part * 6, waist.y + 4);
    pen.quadraticCurveTo(waist.x + part * 9, (waist.y + hem.y) / 2, hem.x + part * skirt, hem.y + 3);
    pen.stroke();
  }
}

function pauldrons(view: View, see: (spot: Spot) => Seen, { trim }: Person): void {
  for (const side of [1, -1]) {
    const place = see([side * 12.5, 0, 50]);
    if (place.near < -8) continue;
    view.pen.beginPath();
    view.pen.ellipse(place.x, place.y, 6, 4.4, side * 0.35 * view.front, 0, Math.PI * 2);
    paint(view.pen, trim);
  }
}

/** Two long bands that fly behind the great. */
function sash(view: View, see: (spot: Spot) => Seen, pose: Pose, { trim }: Person): void {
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

function sleeve(view: View, shoulder: Seen, hand: Seen, person: Person): void {
  const { pen } = view;
  const drop = 6;
  const [dx, dy] = [hand.x - shoulder.x, hand.y - shoulder.y];
  const length = Math.hypot(dx, dy) || 1;
  const [nx, ny] = [-dy / length, dx / length];
  disc(pen, hand.x, hand.y, 3.5);
  paint(pen, person.skin);
  const wrist = { x: hand.x - (dx / length) * 3, y: hand.y - (dy / length) * 3 };
  const angle = Math.atan2(dy, dx);
  pen.beginPath();
  pen.arc(shoulder.x, shoulder.y + 1, 4.6, angle + Math.PI / 2, angle - Math.PI / 2);
  pen.lineTo(wrist.x - nx * 3.6, wrist.y - ny * 3.6);
  pen.lineTo(wrist.x + nx * 4.6, wrist.y + ny * 4.6 + drop);
  pen.closePath();
  paint(pen, mix(person.robe, '#ffffff', 0.08));
  pen.beginPath();
  pen.moveTo(wrist.x - nx * 3.6, wrist.y - ny * 3.6);
  pen.lineTo(wrist.x + nx * 4.6, wrist.y + ny * 4.6 + drop);
  pen.strokeStyle = person.trim;
  pen.lineWidth = 2.4;
  pen.stroke();
}

function head(view: View, see: (spot: Spot) => Seen, pose: Pose, person: Person): void {
  const { pen } = view;
  const middle = see([0, 1, HEAD]);
  const hair = person.hair;
  const behind = view.front > -0.1;
  const tail = () => {
    // Long hair falls over the back and follows the movement.
    const end = view.see([0, -13 + pose.sway * 8, (person.woman ? 33 : 45) + pose.bob + pose.sway * 3]);
    const width = person.woman ? 10 : 6;
    shape(
      pen,
      [
        middle.x - width,
        middle.y - 2,
        end.x - width * 0.6,
        end.y - 4,
        end.x,
        end.y + 5,
        end.x + width * 0.6,
        end.y - 4,
        middle.x + width,
        middle.y - 2,
      ],
      true,
    );
    paint(pen, hair);
  };
  if (behind) view.at(-10, tail);
  view.at(14, () => {
    disc(pen, middle.x, middle.y, HEAD_SIZE);
    paint(pen, hair);
    pen.beginPath();
    pen.arc(middle.x, middle.y, HEAD_SIZE - 3, -2.5, -1.4);
    pen.strokeStyle = clear(lighter(hair, 0.5), 0.5);
    pen.lineWidth = 2.2;
    pen.stroke();
    if (view.front > -0.5) face(view, middle, person);
    crown(view, see, person);
    if (person.horns) horns(view, see);
  });
  if (!behind) view.at(15, tail);
}

function face(view: View, middle: Seen, person: Person): void {
  const { pen } = view;
  const shift = view.profile * 4.6;
  apart(pen, () => {
    disc(pen, middle.x, middle.y, HEAD_SIZE - 0.4);
    pen.clip();
    pen.beginPath();
    pen.ellipse(middle.x + shift, middle.y + 3.4, 10.4 - Math.abs(view.profile) * 1.6, 10, 0, 0, Math.PI * 2);
    paint(pen, person.mask ? '#d8d2c4' : person.skin);
    // The hair parts over the forehead.
    pen.beginPath();
    pen.moveTo(middle.x + shift - 13, middle.y + 3);
    pen.quadraticCurveTo(middle.x + shift - 7, middle.y - 7, middle.x + shift * 1.4, middle.y - 6.5);
    pen.quadraticCurveTo(middle.x + shift + 7, middle.y - 7, middle.x + shift + 13, middle.y + 3);
    pen.lineTo(middle.x + 14, middle.y - 15);
    pen.lineTo(middle.x - 14, middle.y - 15);
    pen.closePath();
    pen.fillStyle = person.hair;
    pen.fill();
  });
  for (const side of [4.6, -4.6]) {
    const eye = view.see([side, 11, 0]);
    if (eye.near < 1) continue;
    const [x, y] = [middle.x + eye.x * (0.94 - 0.2 * view.profile), middle.y + 3.2];
    const narrow = Math.max(0.55, view.front + 0.25);
    pen.beginPath();
    pen.ellipse(x, y, 1.7 * Math.min(1, narrow), 2.5, 0, 0, Math.PI * 2);
    pen.fillStyle = person.horns || person.mask ? '#c8281c' : '#20242e';
    pen.fill();
    disc(pen, x + 0.5, y - 0.9, 0.7, '#ffffff');
    if (!person.woman) continue;
    disc(pen, x + (side > 0 ? 1.5 : -1.5), y + 4, 1.9, '#f08a8a66');
  }
  const mouth = view.see([0, 11, 0]);
  pen.beginPath();
  pen.arc(middle.x + mouth.x * (0.92 - 0.1 * view.profile), middle.y + 7, 1.8, 0.2, Math.PI - 0.2);
  pen.strokeStyle = '#a5483e';
  pen.lineWidth = 1;
  pen.stroke();
}

function crown(view: View, see: (spot: Spot) => Seen, person: Person): void {
  const { pen } = view;
  const knots = person.woman
    ? ([
        [7.5, -3, HEAD + 10],
        [-7.5, -3, HEAD + 10],
      ] as const)
    : ([[0, -2, HEAD + 14]] as const);
  for (const knot of knots) {
    const { x, y } = see(knot);
    disc(pen, x, y, person.woman ? 4.6 : 5.2);
    paint(pen, person.hair);
  }
  const band = see([0, 0, HEAD + (person.woman ? 9 : 10.5)]);
  const width = person.woman ? 5 : 7;
  box(pen, band.x - width, band.y - 1.8, width * 2, 3.6, 1.8);
  paint(pen, person.trim);
  if (person.rank >= 3) {
    const jewel = see([0, 4, HEAD + 12]);
    if (view.front > -0.3) disc(pen, jewel.x, jewel.y, 2, lighter(person.trim, 0.6));
  }
  if (person.woman) {
    const flower = see([9.5, 5, HEAD + 6]);
    if (flower.near < -4) return;
    for (let i = 0; i < 5; i++) {
      disc(pen, flower.x + Math.cos(i * 1.257) * 2, flower.y + Math.sin(i * 1.257) * 2, 1.7, '#ffc2d4');
    }
    disc(pen, flower.x, flower.y, 1.2, '#ffe9a8');
  }
}

function horns(view: View, see: (spot: Spot) => Seen): void {
  for (const side of [1, -1]) {
    const root = see([side * 7, 3, HEAD + 8]);
    const tip = see([side * 15, 5, HEAD + 22]);
    const { pen } = view;
    pen.beginPath();
    pen.moveTo(root.x - 3, root.y);
    pen.quadraticCurveTo(tip.x, root.y - 2, tip.x, tip.y);
    pen.quadraticCurveTo(root.x + side * 2, root.y - 6, root.x + 3, root.y);
    pen.closePath();
    paint(pen, '#e9dcc0');
  }
}
