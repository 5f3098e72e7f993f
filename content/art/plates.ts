/*
 * Paints the metal worn by a figure, body armour and helmet, straight onto the pen of a `View`.
 * Each piece goes from a path to a vertical gradient by `metal` or a flat paint, and later shapes
 * cover earlier ones, so the order of the statements is the order of the layers. `view.front`
 * decides what shows: ornaments on the front are left out once the figure turns away.
 */
import { darker, disc, downwards, lighter, type Pen, shape } from './canvas.ts';
import { ink, paint, type Seen, type Spot, type View } from './space.ts';

type See = (spot: Spot) => Seen;

const GOLD = '#f0cf7c';

/**
 * The gradient lies at absolute heights, so `top` and `bottom` have to span the shape that is
 * filled next.
 */
const metal = (pen: Pen, top: number, bottom: number, colour: string) =>
  downwards(pen, top, bottom, lighter(colour, 0.62), lighter(colour, 0.15), darker(colour, 0.22));

/** Armour over a robe: plates on the hips, and over the chest one with a stone. `middle` is half the width at the belt. */
export function cuirass(view: View, see: See, middle: number, colour: string): void {
  const { pen } = view;
  const [neck, waist] = [see([0, 0, 54]), see([0, 0, 34])];
  // Seen from behind, the hip plates move to the side that faces the viewer: 7 and 10 ahead become
  // -7 and -10.
  const ahead = view.front < 0 ? -1 : 1;
  // The middle plate comes last so that it overlaps the two at the sides.
  for (const side of [-1, 1, 0]) {
    // The upper edge follows the caller's `see`, the foot the bare view: whatever movement `see`
    // adds tilts the plate instead of shifting it whole.
    const [top, foot] = [see([side * 5.4, 7 * ahead, 33]), view.see([side * 9.2, 10 * ahead, 21])];
    shape(pen, [
      top.x - 4,
      top.y,
      top.x + 4,
      top.y,
      foot.x + 5,
      foot.y - 2,
      foot.x,
      foot.y + 3,
      foot.x - 5,
      foot.y - 2,
    ]);
    pen.fillStyle = metal(pen, top.y, foot.y + 3, colour);
    pen.fill();
    ink(pen, colour, 1);
  }
  const shoulders = view.spread(11, 7.5);
  pen.beginPath();
  pen.moveTo(neck.x - shoulders * 0.5, neck.y + 1);
  pen.quadraticCurveTo(neck.x, neck.y + 7, neck.x + shoulders * 0.5, neck.y + 1);
  pen.lineTo(neck.x + shoulders, neck.y + 6);
  pen.quadraticCurveTo(waist.x + middle + 2, waist.y - 8, waist.x + middle + 0.6, waist.y);
  pen.quadraticCurveTo(waist.x, waist.y + 4, waist.x - middle - 0.6, waist.y);
  pen.quadraticCurveTo(waist.x - middle - 2, waist.y - 8, neck.x - shoulders, neck.y + 6);
  pen.closePath();
  pen.fillStyle = metal(pen, neck.y, waist.y, colour);
  pen.fill();
  ink(pen, colour, 1.2);
  pen.strokeStyle = GOLD;
  pen.lineWidth = 1.6;
  pen.beginPath();
  pen.moveTo(waist.x - middle, waist.y - 0.6);
  pen.quadraticCurveTo(waist.x, waist.y + 3.4, waist.x + middle, waist.y - 0.6);
  pen.stroke();
  if (view.front < 0.1) return;
  const stone = see([0, 8, 44]);
  disc(pen, stone.x, stone.y, 4.3);
  paint(pen, GOLD);
  disc(pen, stone.x, stone.y, 2.7, metal(pen, stone.y - 2.7, stone.y + 2.7, '#5aa9f0'));
}

/** A helmet with a crest and guards for the cheeks; the face stays free. `skull` is the radius of the head. */
export function helmet(view: View, middle: Seen, skull: number, colour: string, crest: string): void {
  const { pen } = view;
  const { x, y } = middle;
  const top = y - 2 - skull;
  // The crest trails against the direction of the face, by up to 4 pixels in full profile.
  const lean = view.profile * -4;
  shape(pen, [
    x - 3,
    top + 3,
    x + lean - 6,
    top - 11,
    x + lean,
    top - 15,
    x + lean + 6,
    top - 11,
    x + 3,
    top + 3,
  ]);
  paint(pen, crest);
  pen.beginPath();
  // Slightly more than the upper half of a circle. It covers the foot of the crest, which reaches
  // 3 pixels below `top`.
  pen.arc(x, y - 2, skull + 1.4, Math.PI * 0.98, Math.PI * 2.02);
  pen.quadraticCurveTo(x + view.profile * 3, y - 9.5, x - skull - 1.4, y - 1);
  pen.closePath();
  pen.fillStyle = metal(pen, top, y, colour);
  pen.fill();
  ink(pen, colour, 1.2);
  for (const side of [1, -1]) {
    // Projected from the origin: just `x` and `near` are used, as an offset from the head and to
    // skip the guard on the far side.
    const guard = view.see([side * (skull - 1), 2, 0]);
    if (guard.near < -9) continue;
    const edge = x + guard.x;
    shape(pen, [
      edge - 3.2,
      y - 3,
      edge + 3.2,
      y - 3,
      edge + 2.2,
      y + 8,
      edge - side * view.front,
      y + 11,
      edge - 2.2,
      y + 8,
    ]);
    paint(pen, lighter(colour, 0.1));
  }
  if (view.front < -0.1) return;
  const brow = x + view.profile * 6;
  shape(pen, [brow - 4.4, y - 9, brow, y - 15, brow + 4.4, y - 9, brow, y - 4.5]);
  paint(pen, GOLD);
}
