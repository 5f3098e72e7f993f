/*
 * Draws the sprite sheets of combat effects, guided by nothing but the address asked for. The last
 * part of the address picks a row of EFFECTS and perhaps a colour from COLOURS, and the painter in
 * that row is run for the frames with a Moment that holds the time, the colour and a source of
 * chance. packFrames puts the frames on one canvas, and `draw` returns it with a JSON description
 * of timing, frames and placement by direction. Larger painters are put together from smaller ones
 * that share the same pen and the same rolls, so the order of calls decides both what covers what
 * and which roll goes where.
 */
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { hash } from '../define.ts';
import {
  apart,
  chance,
  clear,
  darker,
  disc,
  downwards,
  lightColumn,
  lighter,
  outwards,
  type Pen,
  shape,
} from './canvas.ts';
import type { Drawing, Folder } from './index.ts';
import { packFrames } from './sheet.ts';

/** One moment of an effect, from 0 to 1, around the point 0, 0. */
interface Moment {
  pen: Pen;
  /**
   * The frame number divided by the count of frames, so a sheet begins at 0 and stops short of 1:
   * with 9 frames the last is at 8/9. What has to be gone by the end must have faded before that.
   */
  time: number;
  colour: string;
  /**
   * Made anew from the name for each frame. Painters therefore take their rolls before they skip
   * anything, so that a particle's place in the sequence doesn't shift with time.
   */
  roll: () => number;
}

/** An item of a sheet's description, but for its frames. */
type Item = Record<string, number | string | boolean>;

interface FightEffect {
  /** How far it reaches to the left, up, to the right and down. */
  reach: readonly [left: number, up: number, right: number, down: number];
  /**
   * More frames make the steps of time finer and, at the same `ftime`, the effect longer: 9 frames
   * of 34 ms last 306 ms.
   */
  frames: number;
  /** Milliseconds a frame. */
  ftime: number;
  /**
   * Used when no word in the name asks for another colour.
   */
  colour: string;
  draw(moment: Moment): void;
  /** How the frames lie on the map; the number in the name chooses one of several. */
  items(number: number, angle: number): Item[];
  /** Turns with the attacker. */
  turning?: boolean;
  shootSpeed?: number;
}

/** The ground is seen at a slant. */
const SLANT = 0.6;
const TURN = Math.PI * 2;

/** From 0 up and back to 0. */
const arch = (time: number) => Math.sin(Math.min(1, Math.max(0, time)) * Math.PI);
/**
 * Fast at first, slow at the end: halfway through the time it has already reached 0.875. Times
 * outside 0 to 1 are clamped, so callers may multiply the time to finish early.
 */
const easeOut = (time: number) => 1 - (1 - Math.min(1, Math.max(0, time))) ** 3;
/**
 * How far the time has come between two moments, held within 0 and 1: part(0.6, 0.2, 1) is 0.5.
 * `from` and `to` must differ, or it divides by zero.
 */
const part = (time: number, from: number, to: number) =>
  Math.min(1, Math.max(0, (time - from) / (to - from)));

/**
 * Fills the current path, so a path must have been laid just before.
 */
function fill(pen: Pen, colour: Pen['fillStyle']): void {
  pen.fillStyle = colour;
  pen.fill();
}

/** A stroke that is thick at its head and runs out to a point. */
function streak(pen: Pen, x: number, y: number, angle: number, length: number, width: number): void {
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  // Turns a point given along and across the stroke into one on the canvas. `width` is measured to
  // either side of the middle line: a length of 50 and a width of 4 give a stroke 8 wide at its
  // thickest, 36 from the start.
  const at = (along: number, across: number) => [
    x + cos * along - sin * across,
    y + sin * along + cos * across,
  ];
  shape(pen, [...at(length, 0), ...at(length * 0.72, width), ...at(0, 0), ...at(length * 0.72, -width)]);
}

/** A sickle along a circle, thickest before its head. */
function sickle(pen: Pen, radius: number, tail: number, head: number, width: number): void {
  const steps = 26;
  const edge = (i: number, inner: boolean) => {
    const way = i / steps;
    const angle = tail + (head - tail) * way;
    // The power of 1.7 moves the thickest place from the middle to about two thirds of the way to
    // the head. Both ends come down to nothing, which gives the points.
    const thick = width * Math.sin(Math.PI * way ** 1.7) ** 0.8;
    // The inner edge moves in by the whole thickness and the outer one out by a quarter of it, so
    // the blade swells mostly towards the centre.
    const reach = radius + (inner ? -thick : thick * 0.25);
    return [Math.cos(angle) * reach, Math.sin(angle) * reach];
  };
  const outer = Array.from({ length: steps + 1 }, (_, i) => edge(i, false));
  const inner = Array.from({ length: steps + 1 }, (_, i) => edge(steps - i, true));
  // The outer edge runs from tail to head and the inner one back again, so that together they go
  // once around the outline without crossing.
  shape(pen, [...outer, ...inner].flat());
}

/** The trace of a blade around the attacker. It thins out rather than fades, so that it stays sharp. */
function slash({ pen, time, colour, roll }: Moment): void {
  const radius = 122;
  // The head has made its whole sweep at two thirds of the time. The tail sets off at 0.12 and
  // arrives only at 1, so the trace grows long and is then drawn in from behind.
  const head = -2.3 + easeOut(time * 1.5) * 4.1;
  const tail = -2.4 + easeOut(part(time, 0.12, 1)) * 4.1;
  const strength = 1 - part(time, 0.45, 1) ** 1.6;
  for (const [width, tone] of [
    [50, clear(colour, 0.28 * strength)],
    [34, clear(colour, 0.85 * strength)],
    [21, lighter(colour, 0.55)],
    [11, '#ffffff'],
  ] as const) {
    // Narrower layers lie on a slightly smaller circle, the 11 wide one at 118.1 instead of 122,
    // which keeps the white core inside the coloured band.
    sickle(pen, radius - (50 - width) * 0.1, tail, head, width * strength);
    fill(pen, tone);
  }
  for (let i = 0; i < 5; i++) {
    // Both rolls are made whatever the strength is. The sparks hang up to 0.9 radians behind the
    // head and shrink with the blade.
    const [shift, reach] = [roll() * 0.9, radius * (0.72 + roll() * 0.4)];
    const angle = head - shift;
    streak(
      pen,
      Math.cos(angle) * reach,
      Math.sin(angle) * reach,
      angle + Math.PI / 2,
      34 * strength,
      2.5 * strength,
    );
    fill(pen, lighter(colour, 0.7));
  }
}

/** Sparks fly apart from a white heart. */
function impact({ pen, time, colour, roll }: Moment): void {
  const out = easeOut(time);
  const left = 1 - time;
  // One roll turns the whole burst, so the star and the sparks share a direction.
  const turned = roll() * TURN;
  if (time < 0.5) {
    // The white heart lives for the first half only: 1 at the start, 0.5 at a quarter of the time.
    // No rolls are made inside this branch, so the sparks below get the same ones with or without
    // it.
    const light = 1 - time * 2;
    disc(pen, 0, 0, 44, outwards(pen, 0, 0, 44, clear(colour, 0.6 * light), clear(colour, 0)));
    for (let i = 0; i < 4; i++) {
      const length = (i % 2 ? 34 : 58) * (0.6 + light * 0.5);
      streak(pen, 0, 0, turned + (i * TURN) / 4, length, 8 * light + 1);
      fill(pen, lighter(colour, 0.35));
      streak(pen, 0, 0, turned + (i * TURN) / 4, length * 0.75, 5 * light);
      fill(pen, '#ffffff');
    }
    disc(pen, 0, 0, 13 * light + 3, '#ffffff');
  }
  for (let i = 0; i < 9; i++) {
    // The sparks are spread evenly, 40 degrees apart, and each is then turned further by up to
    // half a radian, so they look loose but leave no large gap.
    const angle = turned + (i / 9) * TURN + roll() * 0.5;
    const from = 52 * out * (0.55 + roll() * 0.5);
    const length = 26 * left + 3;
    for (const [width, tone] of [
      [4.2, colour],
      [2.2, lighter(colour, 0.75)],
    ] as const) {
      streak(pen, Math.cos(angle) * from, Math.sin(angle) * from * 0.85, angle, length, width * left);
      fill(pen, tone);
    }
  }
}

/** One tongue of fire that stands on its point. */
function flame(pen: Pen, x: number, y: number, size: number, colour: string, lean: number): void {
  // Three flames of shrinking size are painted over each other from the same foot. Only the
  // outermost takes the colour of the effect; the inner two stay yellow.
  for (const [scale, tone] of [
    [1, colour],
    [0.66, '#ffb52e'],
    [0.36, '#fff3b0'],
  ] as const) {
    const [w, h] = [size * 0.34 * scale, size * scale];
    pen.beginPath();
    pen.moveTo(x, y);
    pen.bezierCurveTo(x - w * 1.7, y - h * 0.1, x - w * 0.7, y - h * 0.55, x + lean * h, y - h);
    pen.bezierCurveTo(x + w * 0.6, y - h * 0.6, x + w * 1.7, y - h * 0.15, x, y);
    fill(pen, tone);
  }
}

/** What burns or strikes lights up the ground around it, and that fades last. */
function groundLight({ pen, time, colour }: Moment, radius: number, strength = 0.6): void {
  // Starts at 0.15 of the arch, so the first frame already has some 45 percent of the full light
  // instead of none, and comes down to 0 at time 1.
  const light = arch(0.15 + time * 0.85) * strength;
  const reach = radius * (0.7 + easeOut(time * 2) * 0.3);
  apart(pen, () => {
    // The squeeze is applied before the gradient is made, so the light falls off as an ellipse,
    // like the disc that holds it.
    pen.scale(1, SLANT);
    const glow = outwards(
      pen,
      0,
      0,
      reach,
      clear(lighter(colour, 0.45), light),
      clear(colour, light * 0.75),
      clear(colour, 0),
    );
    disc(pen, 0, 0, reach, glow);
  });
}

/** Small lights that rise and go out; `spread` is how far around they begin. */
function embers({ pen, time, colour, roll }: Moment, count: number, spread: number, rise: number): void {
  for (let i = 0; i < count; i++) {
    // The root spreads the starting points evenly over the area; a plain roll would crowd them in
    // the middle. `late` is at most 0.5 and a life lasts 0.5, so the last ember is out by time 1.
    const [angle, far, late, size] = [
      roll() * TURN,
      Math.sqrt(roll()) * spread,
      roll() * 0.5,
      2 + roll() * 2.6,
    ];
    const age = part(time, late, late + 0.5);
    // Unborn or burnt out. The skip comes after the rolls, so the embers that follow keep theirs.
    if (age === 0 || age === 1) continue;
    const x = Math.cos(angle) * far + Math.sin(age * 5 + i) * 5;
    const y = Math.sin(angle) * far * SLANT - rise * age;
    disc(pen, x, y, size * arch(0.2 + age * 0.8) + 1, colour);
    disc(pen, x, y, size * arch(0.2 + age * 0.8) * 0.6, lighter(colour, 0.75));
  }
}

/**
 * A ring of flames that widens from 0.55 of its radius while they rise and die down. The light
 * goes underneath and the embers on top.
 */
function flames(moment: Moment, count: number, radius: number, size: number): void {
  const { pen, time, colour, roll } = moment;
  groundLight(moment, radius * 1.2);
  const spots = Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * TURN + roll() * 0.5;
    const reach = radius * (0.55 + easeOut(time) * 0.45) * (0.8 + roll() * 0.3);
    return { x: Math.cos(angle) * reach, y: Math.sin(angle) * reach * SLANT, grown: 0.7 + roll() * 0.5 };
  });
  // What lies further back has the smaller y and must be painted first, so that nearer flames
  // cover it.
  for (const { x, y, grown } of spots.sort((a, b) => a.y - b.y)) {
    const height = size * grown * arch(0.12 + time * 0.88);
    if (height > 2) flame(pen, x, y, height, colour, Math.sin(time * 9 + x) * 0.12);
  }
  embers(moment, count, radius, size * 1.5);
}

/** A crystal that leans outwards. */
function crystal(pen: Pen, x: number, y: number, height: number, lean: number, colour: string): void {
  // The crystal is made of two faces that share the ridge from the tip to just below the foot: a
  // pale one on the left and a darker one on the right. For a height of 100, the foot is 34 wide.
  const [w, tip] = [height * 0.17, x + lean * height];
  shape(pen, [
    x - w,
    y,
    x - w * 0.9 + lean * height * 0.5,
    y - height * 0.6,
    tip,
    y - height,
    x,
    y + w * 0.3,
  ]);
  fill(pen, lighter(colour, 0.72));
  shape(pen, [
    x,
    y + w * 0.3,
    tip,
    y - height,
    x + w * 0.9 + lean * height * 0.5,
    y - height * 0.6,
    x + w,
    y,
  ]);
  fill(pen, lighter(colour, 0.15));
  pen.strokeStyle = darker(colour, 0.25);
  pen.lineWidth = 1.2;
  pen.stroke();
}

function crystals(moment: Moment, count: number, radius: number, size: number): void {
  const { pen, time, colour, roll } = moment;
  // The copied moment still holds the same `roll`, so whatever draws from it moves on the one
  // shared sequence.
  groundLight({ ...moment, colour: lighter(colour, 0.3) }, radius * 1.25, 0.75);
  // The crystals stand at full height after less than a third of the time, stay, and from 0.62 on
  // fade while they sink by 8 pixels.
  const grown = easeOut(time * 3.2);
  const gone = part(time, 0.62, 1);
  const spots = Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * TURN + roll() * 0.6;
    const reach = radius * (0.65 + roll() * 0.35);
    return { x: Math.cos(angle) * reach, y: Math.sin(angle) * reach * SLANT, grown: 0.65 + roll() * 0.5 };
  });
  pen.globalAlpha = 1 - gone;
  for (const spot of spots.sort((a, b) => a.y - b.y)) {
    // Leans by the distance from the middle, to the left on the left side, and by less than 0.4 of
    // the height, since no spot lies further out than the radius.
    const lean = (spot.x / (radius + 1)) * 0.4;
    crystal(pen, spot.x, spot.y + gone * 8, size * spot.grown * grown, lean, colour);
  }
  // The fading was meant for the crystals; the embers have their own course and need full alpha
  // again.
  pen.globalAlpha = 1;
  // Runs on a clock of its own that starts at 0.35, so nothing rises while the crystals are still
  // growing.
  embers({ ...moment, time: part(time, 0.35, 1), colour: lighter(colour, 0.35) }, count, radius, size * 0.9);
}

/** A jagged way from above to the ground. */
function bolt({ pen, time, colour, roll }: Moment, x: number, y: number, height: number): void {
  const light = 1 - part(time, 0.35, 1);
  if (light <= 0) return;
  const points: [number, number][] = [];
  let way = x + (roll() - 0.5) * 40;
  // Seven points from top to ground. Between them the way wanders by up to 22 to either side and
  // is drawn back by 0.3 of its distance from x; the last point is set to x itself, so the bolt
  // strikes where the flash is.
  for (let i = 0; i <= 6; i++) {
    points.push([i === 6 ? x : way, y - height * (1 - i / 6)]);
    way += (roll() - 0.5) * 44 + (x - way) * 0.3;
  }
  pen.lineJoin = 'miter';
  pen.lineCap = 'round';
  for (const [width, tone] of [
    [13, clear(colour, 0.3)],
    [7, colour],
    [3, '#ffffff'],
  ] as const) {
    pen.beginPath();
    // On a fresh path the first lineTo only sets the starting point, so no moveTo is needed.
    for (const point of points) pen.lineTo(...point);
    pen.lineWidth = width * light;
    pen.strokeStyle = tone;
    pen.stroke();
  }
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(1, SLANT);
    disc(
      pen,
      0,
      0,
      30,
      outwards(pen, 0, 0, 30, clear('#ffffff', light), clear(colour, 0.6 * light), clear(colour, 0)),
    );
  });
}

/** A sword of light that falls, stands in the ground, and is gone. */
function fallingSword(pen: Pen, x: number, y: number, time: number, colour: string): void {
  // Before its turn and after its end a sword isn't drawn at all, so callers can pass a time that
  // runs out of 0 to 1.
  if (time <= 0 || time >= 1) return;
  // Squared, so that it speeds up as it falls. It lands at about 0.385 of its time; at 0.2 it is
  // still some 109 pixels up.
  const down = Math.min(1, time * 2.6) ** 2;
  const above = 150 * (1 - down);
  const size = 58;
  // This stays set on the pen when the function ends, so a caller that draws several swords has to
  // run each one apart.
  pen.globalAlpha = 1 - part(time, 0.7, 1);
  if (down < 1) {
    pen.fillStyle = downwards(
      pen,
      y - above - size - 90,
      y - above - size,
      clear(colour, 0),
      clear(colour, 0.7),
    );
    pen.fillRect(x - 3, y - above - size - 90, 6, 90);
  } else {
    apart(pen, () => {
      const ring = part(time, 0.38, 0.75);
      pen.translate(x, y);
      pen.scale(1, SLANT);
      // Replaces the fading of the sword for as long as the ring is drawn. The ring is gone at
      // 0.75 of the time, and the sword gets its own alpha back once this part is left.
      pen.globalAlpha = 1 - ring;
      disc(pen, 0, 0, 8 + ring * 26);
      pen.strokeStyle = lighter(colour, 0.4);
      pen.lineWidth = 4 * (1 - ring) + 0.5;
      pen.stroke();
    });
  }
  const [top, low] = [y - above - size, y - above];
  shape(pen, [x - 5, top + 12, x + 5, top + 12, x + 4, low - 8, x, low, x - 4, low - 8]);
  fill(pen, lighter(colour, 0.8));
  pen.strokeStyle = darker(colour, 0.3);
  pen.lineWidth = 1.4;
  pen.stroke();
  // The right half is painted over in the full colour, which leaves the left half pale and gives
  // the blade a ridge.
  shape(pen, [x, top + 12, x + 5, top + 12, x + 4, low - 8, x, low]);
  fill(pen, colour);
  pen.fillStyle = darker(colour, 0.35);
  pen.fillRect(x - 11, top + 8, 22, 4.5);
  pen.fillRect(x - 2, top - 6, 4, 15);
}

function swords(moment: Moment): void {
  const { pen, time, colour, roll } = moment;
  groundLight(moment, 145, 0.45);
  const count = 13;
  const spots = Array.from({ length: count }, (_, i) => {
    // Steps of 2.4 radians are close to the golden angle, so neighbours in number land far apart
    // on the ground. With the root in the next line, which goes from about 25 to 116, the 13
    // swords fill the circle evenly.
    const angle = i * 2.4 + roll() * 0.5;
    const reach = 118 * Math.sqrt((i + 0.6) / count);
    return {
      x: Math.cos(angle) * reach,
      y: Math.sin(angle) * reach * SLANT,
      late: ((i * 5) % count) / count,
    };
  });
  // The delays are 13 different steps, since 5 and 13 share no divisor, and so the swords fall in
  // a mixed order. The last begins at about 0.415 and needs 0.55, so it has ended by 0.965.
  for (const { x, y, late } of spots.sort((a, b) => a.y - b.y))
    apart(pen, () => fallingSword(pen, x, y, (time - late * 0.45) / 0.55, colour));
}

/** A seal of light that opens on the ground. */
function seal({ pen, time, colour }: Moment): void {
  const reach = 128 * easeOut(time * 1.6);
  const alpha = 1 - part(time, 0.6, 1);
  // At time 0 there is nothing to open yet, and the seal is left out until it has a visible size.
  if (reach < 2) return;
  pen.globalAlpha = alpha;
  disc(
    pen,
    0,
    0,
    reach,
    outwards(pen, 0, 0, reach, clear(colour, 0), clear(colour, 0.12), clear(colour, 0.5)),
  );
  // The turn and the alpha stay on the pen, so whoever draws more after the seal must call it
  // apart, as `ward` does.
  pen.rotate(time * 0.9);
  pen.strokeStyle = darker(colour, 0.1);
  for (const [size, width] of [
    [0.98, 5],
    [0.84, 2],
    [0.5, 2.5],
  ]) {
    pen.lineWidth = width;
    disc(pen, 0, 0, reach * size);
    pen.stroke();
  }
  pen.strokeStyle = lighter(colour, 0.5);
  pen.lineWidth = 2.5;
  // Two triangles, the second turned by 60 degrees, make a star with six points. They touch the
  // ring at 0.84.
  for (const start of [0, 1]) {
    shape(
      pen,
      Array.from({ length: 3 }, (_, i) => {
        const angle = ((start + i * 2) / 6) * TURN;
        return [Math.cos(angle) * reach * 0.84, Math.sin(angle) * reach * 0.84];
      }).flat(),
    );
    pen.stroke();
  }
  for (let i = 0; i < 12; i++) {
    const angle = (i / 12) * TURN;
    // At 0.91 the dots sit in the band between the rings at 0.98 and 0.84.
    disc(pen, Math.cos(angle) * reach * 0.91, Math.sin(angle) * reach * 0.91, 3.5, '#ffffff');
  }
}

/** A seal on the ground, and a crown of light that rises from its edge. */
function ward(moment: Moment): void {
  const { pen, time, colour } = moment;
  apart(pen, () => {
    pen.scale(1, SLANT);
    seal(moment);
  });
  const reach = 126 * easeOut(time * 1.6);
  const strength = arch(time);
  const count = 34;
  for (let i = 0; i < count; i++) {
    // From the back to the front.
    const angle = -Math.PI / 2 + (i % 2 ? 1 : -1) * (i / count) * Math.PI;
    // The numbers alternate between right and left, so both halves of the crown come forward
    // together and the blades in front cover those behind. The slant is worked in by hand here
    // because the blades must stand upright, unsqueezed.
    const [x, y] = [Math.cos(angle) * reach, Math.sin(angle) * reach * SLANT];
    // Between 18 and 70 at full strength. The sine shifts with the number and with the time, which
    // lets the crown flicker without any rolls.
    const height = (44 + 26 * Math.sin(i * 2.3 + time * 9)) * strength;
    pen.fillStyle = downwards(
      pen,
      y - height,
      y,
      clear(colour, 0),
      clear(lighter(colour, 0.45), 0.75 * strength),
    );
    shape(pen, [x - reach * 0.05, y, x, y - height, x + reach * 0.05, y, x, y + reach * 0.02]);
    pen.fill();
  }
  embers(moment, 14, 120, 110);
}

/** A column of light that comes down from heaven, and rays around it. */
function rays(moment: Moment): void {
  const { pen, time, colour, roll } = moment;
  groundLight(moment, 140, 0.8);
  const height = 120 * easeOut(time * 2) + 10;
  const alpha = 1 - part(time, 0.4, 1);
  // The rolls for the rays are made ahead of the drawing, three to a ray, between 40 and 122 from
  // the middle.
  const spots = Array.from({ length: 15 }, () => ({
    angle: roll() * TURN,
    reach: 40 + roll() * 82,
    long: roll(),
  }));
  const column = arch(0.08 + time * 0.92);
  lightColumn(pen, 0, 0, 58 * column, 205, colour, column);
  for (const { angle, reach, long } of spots) {
    // The rays drift up by as much as 26 while they also grow shorter from 0.4 of the time on.
    const [x, y] = [Math.cos(angle) * reach, Math.sin(angle) * reach * SLANT - time * 26];
    const tall = height * (0.35 + long * 0.65) * alpha;
    pen.fillStyle = downwards(pen, y - tall, y, clear(colour, 0), clear(lighter(colour, 0.5), 0.95 * alpha));
    pen.fillRect(x - 2.5, y - tall, 5, tall);
  }
  embers(moment, 12, 90, 130);
}

/** A wave that runs over the ground. */
function shockwave({ pen, time, colour }: Moment): void {
  const reach = 22 + 116 * easeOut(time);
  const left = 1 - time;
  for (const [width, tone] of [
    [30 * left, clear(colour, 0.4 * left)],
    [14 * left, clear(lighter(colour, 0.3), left)],
    [5 * left, clear('#ffffff', left)],
  ] as const) {
    disc(pen, 0, 0, reach);
    pen.lineWidth = width + 0.5;
    pen.strokeStyle = tone;
    pen.stroke();
  }
}

/**
 * Plus signs that rise from the ground by 90 pixels, one after another, over a lasting light.
 */
function healing(moment: Moment): void {
  const { pen, time, colour, roll } = moment;
  groundLight(moment, 105, 0.7);
  for (let i = 0; i < 14; i++) {
    const [angle, reach, shift] = [roll() * TURN, 20 + roll() * 60, roll() * 0.4];
    const age = part(time, shift, shift + 0.6);
    // Not begun or already over; the three rolls have been used by then, so the other signs stay
    // where they are.
    if (!age || age === 1) continue;
    const [x, y] = [Math.cos(angle) * reach, Math.sin(angle) * reach * SLANT - age * 90];
    const arm = 8 * arch(age) + 1;
    // The first pass draws the sign 1.5 larger on all sides in a dark tone, the second draws it in
    // a light one on top, and what is left showing is the rim. The thickness of a bar is a third
    // of its length.
    for (const [grown, tone] of [
      [1.5, darker(colour, 0.35)],
      [0, lighter(colour, 0.45)],
    ] as const) {
      pen.fillStyle = tone;
      pen.fillRect(x - arm - grown, y - arm / 3 - grown, (arm + grown) * 2, (arm / 3 + grown) * 2);
      pen.fillRect(x - arm / 3 - grown, y - arm - grown, (arm / 3 + grown) * 2, (arm + grown) * 2);
    }
  }
}

/** Flies to the right, with a tail of light. */
function missile({ pen, time, colour }: Moment): void {
  // One whole wave over the sheet, with no fading, so that the frames can be repeated without a
  // jump. Its four frames give 1, 1.12, 1 and 0.88, and only the tail changes its length.
  const flicker = 1 + Math.sin(time * TURN) * 0.12;
  for (const [scale, tone] of [
    [1, clear(colour, 0.4)],
    [0.7, colour],
    [0.4, '#ffffff'],
  ] as const) {
    const [w, h] = [78 * scale * flicker, 17 * scale];
    pen.beginPath();
    pen.moveTo(20 * scale + 4, 0);
    pen.bezierCurveTo(18 * scale, -h, -w * 0.3, -h * 0.8, -w, 0);
    pen.bezierCurveTo(-w * 0.3, h * 0.8, 18 * scale, h, 20 * scale + 4, 0);
    fill(pen, tone);
  }
}

/** What is left of a foe: dust, and a light that goes up. */
function soul({ pen, time, colour, roll }: Moment): void {
  for (let i = 0; i < 10; i++) {
    const angle = (i / 10) * TURN + roll();
    // The added 0.15 means that the dust is already spread out a little in the first frame.
    const reach = (18 + roll() * 34) * easeOut(0.15 + time);
    const radius = (12 + roll() * 9) * arch(0.25 + time * 0.75) + 1;
    disc(
      pen,
      Math.cos(angle) * reach,
      Math.sin(angle) * reach * SLANT - time * 16,
      radius,
      clear(lighter(colour, roll() * 0.6), 0.75 * (1 - time)),
    );
  }
  // The lights are drawn after the dust and begin at up to 0.35 of the time. Each takes 0.65 to
  // rise, so even the latest has finished by 1.
  for (let i = 0; i < 7; i++) {
    const [x, shift] = [(roll() - 0.5) * 46, roll() * 0.35];
    const age = part(time, shift, shift + 0.65);
    if (age === 0 || age === 1) continue;
    const y = -age * 96;
    disc(pen, x, y, 9 * arch(age), outwards(pen, x, y, 9 * arch(age), '#ffffff', '#8fe9ffc0', '#8fe9ff00'));
  }
}

/** A gourd drinks the light that whirls around it. */
function gourd({ pen, time, colour }: Moment): void {
  // Falls from 1 to 0 as the whirl draws together; the reach below shrinks with it from 1.15 to
  // 0.15 of its size.
  const closing = 1 - easeOut(time);
  for (let arm = 0; arm < 5; arm++) {
    for (let i = 0; i < 16; i++) {
      const way = i / 16;
      const angle = (arm / 5) * TURN + way * 2.2 + time * 9;
      const reach = (20 + 96 * way) * (0.15 + closing);
      // Inner lights are lifted towards the gourd and outer ones stay near the ground, which makes
      // a funnel. The lift at the very middle grows from 37 to 74 as the whirl closes.
      const y = Math.sin(angle) * reach * SLANT - 74 * (1 - way) * (1 - closing * 0.5);
      disc(
        pen,
        Math.cos(angle) * reach,
        y,
        2 + 6 * (1 - way) * (0.3 + closing),
        clear(lighter(colour, way * 0.6), 0.85),
      );
    }
  }
  // Full size at a third of the time, then a swelling of a quarter that peaks at 0.85, when the
  // light is swallowed. The fading waits until 0.88.
  const size = easeOut(time * 3) * (1 + arch(part(time, 0.7, 1)) * 0.25);
  pen.globalAlpha = 1 - part(time, 0.88, 1);
  pen.translate(0, -84);
  pen.scale(size, size);
  for (const [edge, tone] of [
    [2.5, '#4a2200'],
    [0, downwards(pen, -30, 26, '#fff0b0', colour, darker(colour, 0.3))],
  ] as const) {
    disc(pen, 0, 10, 19 + edge, tone);
    disc(pen, 0, -13, 11.5 + edge, tone);
    // No colour is set for the neck, so it takes whatever fill the pen holds after the two discs.
    pen.fillRect(-3.5 - edge, -31 - edge, 7 + edge * 2, 10);
  }
}

/** Stone teeth along a crack that leads up. */
function rift({ pen, time, colour, roll }: Moment): void {
  const grown = arch(0.1 + time * 0.9);
  for (let i = 0; i < 7; i++) {
    // The spots climb from 30 below the point to 30 above it in steps of 10 and stray by up to 17
    // to the side.
    const [x, y] = [(roll() - 0.5) * 34, 30 - i * 10];
    crystal(pen, x, y, (30 + roll() * 26) * grown + 1, (x / 34) * 0.8, colour);
  }
}

const CHEST = -42;
/** Blades of higher numbers strike more than once; the frames are the same. */
const STROKES: readonly (readonly [turned: number, mirrored: 1 | -1, size: number, delay: number])[][] = [
  [[0, 1, 1, 0]],
  [[0, -1, 1, 0]],
  [
    [-20, 1, 1, 0],
    [20, -1, 1, 110],
  ],
  [
    [0, 1, 1.1, 0],
    [150, 1, 0.95, 70],
  ],
  [
    [-30, 1, 1.05, 0],
    [40, -1, 1.05, 90],
    [170, 1, 1.15, 180],
  ],
];

/**
 * Makes a function for effects that lie in one place whatever the number and the angle are. Fields
 * in `more` win over `y`.
 */
const on =
  (y: number, more: Item = {}) =>
  (): Item[] => [{ y, ...more }];
const wide = [150, 150, 150, 150] as const;
const tall = [150, 210, 150, 100] as const;
const near = [66, 66, 66, 66] as const;

const HIT: FightEffect = {
  reach: near,
  frames: 7,
  ftime: 38,
  colour: '#ffb13c',
  draw: impact,
  items: on(CHEST),
};
const SLASH: FightEffect = {
  reach: wide,
  frames: 9,
  ftime: 34,
  colour: '#36c6f4',
  draw: slash,
  turning: true,
  // The number wraps around the five rows: 5 gives three strokes and 6 is again a single one. A
  // mirrored stroke turns its angle around along with its height: at 45 degrees, the entry 20, -1,
  // 1 becomes an angle of -25 and an `sy` of -0.6.
  items: (number, angle) =>
    STROKES[(number - 1) % STROKES.length].map(([turned, mirrored, size, delay]) => ({
      angle: angle * mirrored + turned,
      sx: size,
      sy: size * SLANT * mirrored,
      y: CHEST,
      delay,
      follow: true,
    })),
};

/**
 * The frames of the wave are drawn as full circles; the slant is put on here through `sy`.
 */
const ring = (more: Item = {}): Item => ({ sy: SLANT, below: true, ...more });

/** The first row whose words a name has. What hits a victim is small, what goes out from the attacker wide. */
const EFFECTS: readonly (readonly [words: RegExp, effect: FightEffect])[] = [
  [/lianyaohu/, { reach: tall, frames: 16, ftime: 50, colour: '#ffc84a', draw: gourd, items: on(0) }],
  [
    /die|dead|smoke|dust/,
    { reach: [80, 130, 80, 60], frames: 11, ftime: 45, colour: '#8a94a8', draw: soul, items: on(0) },
  ],
  [
    /shoot|shot|arrow|ball|missile/,
    {
      reach: [100, 30, 40, 30],
      frames: 4,
      ftime: 40,
      colour: '#36c6f4',
      draw: missile,
      items: on(0),
      shootSpeed: 24,
    },
  ],
  [
    /rift|spike/,
    {
      reach: near,
      frames: 7,
      ftime: 40,
      colour: '#a8793c',
      draw: rift,
      // The same frames are placed twice. The second item has an alpha of 0 and is there for its
      // `impale` values.
      items: (): Item[] => [{ y: 0 }, { y: 0, alpha: 0, impaleSpeed: 20, impaleDis: 46, impaleCount: 8 }],
    },
  ],
  [
    /hit.*fire|fire.*_2$/,
    {
      reach: [70, 120, 70, 50],
      frames: 9,
      ftime: 40,
      colour: '#ff5a1e',
      draw: (moment) => flames(moment, 6, 26, 76),
      items: on(4),
    },
  ],
  [
    /hit.*ice|ice.*_2$/,
    {
      reach: [70, 110, 70, 50],
      frames: 9,
      ftime: 42,
      colour: '#3aa6ec',
      draw: (moment) => crystals(moment, 7, 30, 62),
      items: on(6),
    },
  ],
  [
    /hit.*thunder|thunder.*_2$/,
    {
      reach: [60, 210, 60, 40],
      frames: 6,
      ftime: 42,
      colour: '#8a5cff',
      draw: (moment) => bolt(moment, 0, 0, 170),
      items: on(4),
    },
  ],
  [/slash|cut|atk/, SLASH],
  [
    /swords|array|rain/,
    { reach: tall, frames: 15, ftime: 42, colour: '#2fb4e8', draw: swords, items: on(0) },
  ],
  [
    /fire|flame|burn/,
    {
      reach: tall,
      frames: 11,
      ftime: 42,
      colour: '#ff5a1e',
      draw: (moment) => flames(moment, 15, 124, 88),
      items: on(0),
    },
  ],
  [
    /ice|snow|frost/,
    {
      reach: tall,
      frames: 11,
      ftime: 44,
      colour: '#3aa6ec',
      draw: (moment) => crystals(moment, 16, 126, 76),
      items: on(0),
    },
  ],
  [
    /thunder|storm/,
    {
      reach: [170, 240, 170, 110],
      frames: 9,
      ftime: 44,
      colour: '#8a5cff',
      draw(moment) {
        const { time, roll } = moment;
        groundLight(moment, 150, 0.5);
        for (let i = 0; i < 6; i++) {
          const [angle, late] = [(i / 6) * TURN + roll(), i * 0.07];
          // A bolt whose turn hasn't come is given time 1, at which `bolt` draws nothing. The
          // others run on their own time, each starting 0.07 after the one before.
          bolt(
            { ...moment, time: time < late ? 1 : time - late },
            Math.cos(angle) * 112,
            Math.sin(angle) * 112 * SLANT,
            170,
          );
        }
      },
      items: on(0),
    },
  ],
  [/heal|cure/, { reach: tall, frames: 12, ftime: 50, colour: '#2fc46a', draw: healing, items: on(0) }],
  [
    /light|pillar|level|open/,
    { reach: tall, frames: 11, ftime: 42, colour: '#ffc02e', draw: rays, items: on(0) },
  ],
  [
    /aura|circle|ring|shield|buff/,
    {
      reach: tall,
      frames: 13,
      ftime: 45,
      colour: '#ffb52e',
      draw: ward,
      items: on(0, { below: true, follow: true }),
    },
  ],
  [
    /burst.*_[3-9]$|wave|quake/,
    {
      reach: wide,
      frames: 9,
      ftime: 40,
      colour: '#ffb13c',
      draw: shockwave,
      // The second wave starts 110 ms later at 0.8 of the size. Its `sy` needs the slant
      // multiplied in, because it replaces the one that `ring` sets.
      items: () => [ring(), ring({ delay: 110, sx: 0.8, sy: 0.8 * SLANT })],
    },
  ],
  [/hit|burst|bruise|boom|break/, HIT],
];
/**
 * Tried in order on the whole name, apart from the choice of effect: "fire_blue_1" gets the flames
 * but in blue.
 */
const COLOURS: readonly (readonly [RegExp, string])[] = [
  [/red|blood/, '#ff3f2a'],
  [/blue/, '#2f8cff'],
  [/purple/, '#a23cff'],
  [/green|jade/, '#25c271'],
  [/orange/, '#ff8a1e'],
  [/pink|marry|charm|love/, '#ff5aa8'],
  [/gold/, '#ffbe1e'],
];

/** How far a drawn direction is turned from the right. */
const TURNS: readonly (readonly [direction: number, degrees: number])[] = [
  [AvatarConsts.B_B, 90],
  [AvatarConsts.R_B, 45],
  [AvatarConsts.R_R, 0],
  [AvatarConsts.R_T, -45],
  [AvatarConsts.T_T, -90],
];

/**
 * An effect sheet: "frames" are the rectangles, and "directions" name for each drawn direction its items with the
 * frames they show.
 */
function draw(address: string): Drawing {
  // In lower case for the patterns, while the files returned below keep the address as it was
  // given.
  const name = address.slice(address.lastIndexOf('/') + 1).toLowerCase();
  const others = [HIT, SLASH];
  // The order of the rows decides. "fire_1" gets the wide flames and "fire_2" the small ones,
  // because the pattern ending in _2 stands earlier; "fireball_1" is caught by "ball" before
  // either. A name without a known word falls to a hit or a slash by its hash.
  const effect = EFFECTS.find(([words]) => words.test(name))?.[1] ?? others[hash(name) % others.length];
  const colour = COLOURS.find(([words]) => words.test(name))?.[1] ?? effect.colour;
  const [left, up, right, down] = effect.reach;
  // The reach gives both the size and the place of the point 0, 0: a hit has frames of 132 x 132
  // with the point in the middle. What a painter draws beyond its reach has no room in the frame.
  const { canvas, frames } = packFrames(
    effect.frames,
    { w: left + right, h: up + down },
    { x: left, y: up },
    (pen, frame) => effect.draw({ pen, time: frame / effect.frames, colour, roll: chance(name) }),
    { step: 8 },
  );
  const all = frames.map((_, i) => i);
  // The last run of digits, even with letters after it: "atk_12_3" gives 3. Without digits it is
  // 1.
  const number = Number(/(\d+)\D*$/.exec(name)?.[1] ?? 1);
  // An effect that doesn't turn is described for the first direction alone; the items of those
  // effects ignore the angle that comes with it.
  const turns = effect.turning ? TURNS : TURNS.slice(0, 1);
  return {
    [`${address}.png`]: canvas,
    [`${address}.json`]: {
      ftime: effect.ftime,
      ...(effect.shootSpeed && { shootSpeed: effect.shootSpeed }),
      frames,
      directions: Object.fromEntries(
        turns.map(([direction, degrees]) => [
          direction,
          effect.items(number, degrees).map((item) => ({ frames: all, ...item })),
        ]),
      ),
    },
  };
}

/** What blows and skills look like. */
export const fightEffects: Folder = {
  start: 'effect/',
  // Takes off the ending, so that the picture and its description fall under one address and come
  // from a single drawing.
  batch: (name) => name.replace(/\.\w+$/, ''),
  draw,
};
