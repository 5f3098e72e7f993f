/*
 * Paints small spirits that hover beside somebody: a flame with a face and a living sword. Both
 * first ask one shared function for their place, lean and whether they are striking, then paint
 * glow, body and face in that order. The flame stays in the picture's coordinates, while the sword
 * moves the pen to its middle and is laid out around 0, 0.
 */
import { type Draw, softFace } from './beastFace.ts';
import { apart, clear, darker, disc, downwards, lighter, outwards, type Pen } from './canvas.ts';
import { type Pose, strike, vanishing } from './poses.ts';
import { ink, paint, View } from './space.ts';

/** Spirits that float beside somebody: where they are in a moment, and how they lean. */
export function floating(pen: Pen, turn: number, pose: Pose, height: number) {
  // The pose's spin is added to the turn before anything is placed, so place, lean and face all go
  // by the same view. A strike counts as a bite only while it lifts the spirit, that is, while up
  // is above 0.
  const view = new View(pen, turn + pose.spin);
  const { ahead, up } = strike(pose);
  const middle = view.see([0, ahead, height + pose.bob * 3 + up]);
  return { view, middle, drift: pose.sway * 6 - view.profile * 8, bites: up > 0 };
}

/** A tongue of fire, from its foot to its tip. */
function tongue(pen: Pen, x: number, y: number, wide: number, high: number, drift: number): void {
  // Only lays the path; the caller fills and outlines it. It reaches from 0.42 of the height below
  // y to the full height above: with 46, from y + 19.3 to y - 46. Drift moves the tip fully and
  // the curves near it partly, and the foot stays where it is.
  pen.beginPath();
  pen.moveTo(x, y + high * 0.42);
  pen.bezierCurveTo(
    x - wide * 1.25,
    y + high * 0.4,
    x - wide * 1.2,
    y - high * 0.1,
    x - wide * 0.55,
    y - high * 0.3,
  );
  // Down into the notch between the left side flame and the main one; the right side has its own
  // further on.
  pen.quadraticCurveTo(x - wide * 0.3, y - high * 0.14, x - wide * 0.2, y - high * 0.05);
  pen.bezierCurveTo(x - wide * 0.25, y - high * 0.5, x + drift * 0.4, y - high * 0.6, x + drift, y - high);
  pen.bezierCurveTo(
    x + wide * 0.5 + drift * 0.6,
    y - high * 0.6,
    x + wide * 0.3,
    y - high * 0.4,
    x + wide * 0.5,
    y - high * 0.2,
  );
  pen.quadraticCurveTo(x + wide * 0.75, y - high * 0.3, x + wide * 0.7, y - high * 0.42);
  pen.bezierCurveTo(x + wide * 1.35, y, x + wide * 1.15, y + high * 0.42, x, y + high * 0.42);
  pen.closePath();
}

/** A flame with a face. */
export const wisp: Draw = (pen, turn, pose, colour) => {
  const { view, middle, drift, bites } = floating(pen, turn, pose, 44);
  const { x, y } = middle;
  apart(pen, () => {
    vanishing(pen, pose);
    disc(pen, x, y, 46, outwards(pen, x, y, 46, clear(lighter(colour, 0.3), 0.5), clear(colour, 0)));
    tongue(pen, x, y, 25, 46 + pose.bob * 2, drift);
    pen.fillStyle = downwards(pen, y - 46, y + 20, darker(colour, 0.12), colour, lighter(colour, 0.35));
    pen.fill();
    ink(pen, colour, 1.4);
    // The inner flame is shorter, so it leans less. Its tip is at y - 20 and its foot near y + 17,
    // which its gradient spans.
    tongue(pen, x, y + 6, 17, 26, drift * 0.6);
    pen.fillStyle = downwards(pen, y - 20, y + 18, lighter(colour, 0.45), lighter(colour, 0.85));
    pen.fill();
    for (const [across, up, size] of [
      [-24, -26, 2.6],
      [22, -34, 2],
      [9, -54, 1.6],
    ])
      disc(pen, x + across + drift, y + up - pose.sway * 4, size, lighter(colour, 0.55));
    softFace(view, { ...middle, y: y + 6 }, 19, bites);
  });
};

/** A small sword that has woken: it stands on its tip in the air and looks around. */
export const swordling: Draw = (pen, turn, pose, colour) => {
  const { view, middle, drift, bites } = floating(pen, turn, pose, 46);
  apart(pen, () => {
    vanishing(pen, pose);
    pen.translate(middle.x, middle.y);
    // Drift is taken as degrees and made larger in a strike: a drift of 5 tilts the sword by 7
    // degrees, or by 30 when it bites.
    pen.rotate((drift / 180) * Math.PI * (bites ? 6 : 1.4));
    pen.scale(0.76, 0.76);
    disc(pen, 0, 0, 44, outwards(pen, 0, 0, 44, clear(lighter(colour, 0.4), 0.42), clear(colour, 0)));
    // Ribbons stream from the guard.
    for (const side of [-1, 1]) {
      // Side mirrors the ribbons, but drift is added to both with the same sign, so they blow the
      // same way.
      pen.beginPath();
      pen.moveTo(side * 15, -20);
      pen.bezierCurveTo(
        side * 30,
        -16 + drift,
        side * 22,
        2 + pose.sway * 5,
        side * 33 + drift,
        12 + pose.sway * 6,
      );
      pen.strokeStyle = '#d9503f';
      pen.lineWidth = 4;
      pen.lineCap = 'round';
      pen.stroke();
    }
    // The blade is 13 to either side when front is 0, and 16 when it is 1 or -1.
    const wide = 13 + 3 * Math.abs(view.front);
    pen.beginPath();
    pen.moveTo(-wide, -20);
    pen.quadraticCurveTo(-wide * 1.15, 14, 0, 44);
    pen.quadraticCurveTo(wide * 1.15, 14, wide, -20);
    pen.closePath();
    pen.fillStyle = downwards(pen, -20, 44, lighter(colour, 0.65), lighter(colour, 0.3), colour);
    pen.fill();
    ink(pen, colour, 1.5);
    pen.beginPath();
    pen.moveTo(0, 12);
    pen.lineTo(0, 38);
    pen.strokeStyle = '#ffffffcc';
    pen.lineWidth = 1.6;
    pen.stroke();
    pen.beginPath();
    pen.roundRect(-22, -27, 44, 9, 4.5);
    paint(pen, '#e9bd57');
    pen.beginPath();
    pen.roundRect(-4.5, -44, 9, 18, 3);
    paint(pen, darker(colour, 0.55));
    disc(pen, 0, -46, 6, '#e9bd57');
    ink(pen, '#b9852f', 1.2);
    // The pen already stands at the middle, so the face gets a place near 0, 0; passing middle
    // here would count the shift twice.
    softFace(view, { x: 0, y: -2, near: 0 }, 17, bites);
  });
};
