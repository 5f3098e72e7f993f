/*
 * Makes a horizontal strip of square frames, each showing one moment of a circle of blades or
 * flames. The name picks an entry with count, colour and drawer; each frame gets a clipped cell
 * with the origin in its middle, and moment paints into it. A member is drawn around the origin,
 * after moment has moved and turned the pen.
 */
import { apart, type Canvas, clear, disc, lighter, outwards, type Pen, picture, shape } from './canvas.ts';

interface Formation {
  /** How many stand in the circle. */
  count: number;
  colour: string;
  member: (pen: Pen, size: number, colour: string) => void;
}

/** A blade whose tip looks to the middle. */
function blade(pen: Pen, size: number, colour: string): void {
  const wide = size * 0.09;
  shape(pen, [0, size * 0.8, wide, size * 0.6, wide, -size * 0.2, -wide, -size * 0.2, -wide, size * 0.6]);
  pen.fillStyle = lighter(colour, 0.75);
  pen.fill();
  pen.fillStyle = colour;
  pen.fillRect(-wide * 2.8, -size * 0.26, wide * 5.6, wide);
  pen.fillRect(-wide * 0.6, -size * 0.46, wide * 1.2, size * 0.22);
}

function flame(pen: Pen, size: number, colour: string): void {
  // The flame is drawn with its point upwards, so half a turn makes it look to the middle as the
  // blade does. The turn stays on the pen and relies on the caller's apart.
  pen.rotate(Math.PI);
  for (const [reach, tone] of [
    [1, colour],
    [0.6, lighter(colour, 0.7)],
  ] as const) {
    const r = size * 0.3 * reach;
    pen.beginPath();
    pen.moveTo(0, -r * 2.2);
    pen.quadraticCurveTo(r * 1.5, -r * 0.2, r * 0.8, r * 0.6);
    pen.quadraticCurveTo(0, r * 1.4, -r * 0.8, r * 0.6);
    pen.quadraticCurveTo(-r * 1.5, -r * 0.2, 0, -r * 2.2);
    pen.fillStyle = tone;
    pen.fill();
  }
}

/** By the names of their animations. */
const FORMATIONS: Readonly<Record<string, Formation>> = {
  jian_effect1: { count: 3, colour: '#8fd8ff', member: blade },
  jian_effect2: { count: 4, colour: '#8af0c0', member: blade },
  jian_effect3: { count: 5, colour: '#e0b4ff', member: blade },
  fire_array: { count: 4, colour: '#ff9a3c', member: flame },
};

const SIZE = 200;

function moment(pen: Pen, time: number, { count, colour, member }: Formation): void {
  // The time is a share of one cycle, from 0 up to but not including 1. A whole turn per cycle
  // brings light and sway back to their start, so the strip loops without a jump.
  const turn = time * Math.PI * 2;
  const reach = SIZE * 0.34;
  disc(pen, 0, 0, SIZE / 2, outwards(pen, 0, 0, SIZE / 2, clear(colour, 0.34), clear(colour, 0)));
  pen.strokeStyle = clear(colour, 0.75);
  pen.lineWidth = 1.6;
  for (const radius of [reach, reach * 0.92, reach * 0.34]) {
    pen.beginPath();
    pen.arc(0, 0, radius, 0, Math.PI * 2);
    pen.stroke();
  }
  // Four stand in the corners.
  const first = count === 4 ? -Math.PI / 4 : -Math.PI / 2;
  const angleOf = (index: number) => first + (index / count) * Math.PI * 2;
  // Lines from each to the next but one make a star; three and four have none, and stand in a plain figure.
  const skips = count > 4 ? 2 : 1;
  pen.beginPath();
  // One step past the count closes the figure. Five members are joined as 0, 2, 4, 1, 3, 0; an
  // even count above 4 would leave out every other one.
  for (let index = 0; index <= count; index++) {
    const angle = angleOf(index * skips);
    pen.lineTo(Math.cos(angle) * reach, Math.sin(angle) * reach);
  }
  pen.stroke();
  // A light runs along the circle.
  for (let trail = 0; trail < 14; trail++) {
    const angle = turn - trail * 0.09;
    disc(
      pen,
      Math.cos(angle) * reach,
      Math.sin(angle) * reach,
      5 - trail * 0.3,
      clear('#ffffff', 0.5 - trail / 30),
    );
  }
  for (let index = 0; index < count; index++) {
    const angle = angleOf(index);
    const away = reach + 4 * Math.sin(turn + index);
    apart(pen, () => {
      pen.translate(Math.cos(angle) * away, Math.sin(angle) * away);
      // This turn points positive y at the middle. A blade's tip is 0.8 of 48 away from its
      // origin, so from a reach of 68 it ends about 30 from the centre, give or take the sway of
      // 4.
      pen.rotate(angle + Math.PI / 2);
      pen.shadowColor = colour;
      pen.shadowBlur = 9;
      member(pen, SIZE * 0.24, colour);
    });
  }
}

/** The circle in which swords or flames stand together; nothing for other animations. */
export function formationStrip(plain: string, frames: number): Canvas | undefined {
  // The check for an own property keeps inherited names such as toString from being taken for a
  // formation.
  const formation = Object.hasOwn(FORMATIONS, plain) ? FORMATIONS[plain] : undefined;
  if (!formation) return undefined;
  return picture(SIZE * frames, SIZE, (pen) => {
    for (let frame = 0; frame < frames; frame++) {
      apart(pen, () => {
        pen.beginPath();
        pen.rect(frame * SIZE, 0, SIZE, SIZE);
        pen.clip();
        pen.translate((frame + 0.5) * SIZE, SIZE / 2);
        moment(pen, frame / frames, formation);
      });
    }
  });
}
