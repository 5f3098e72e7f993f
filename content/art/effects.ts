/*
 * Draws animations for the interface as strips of equal frames side by side. The folder takes the
 * bare name of a picture, first offers it to the specialised strip makers, and otherwise lets
 * effectOf choose a drawing function and a colour by the words in the name. That function is then
 * called once per frame with a time from 0 up to just below 1, on a pen moved to the middle of the
 * frame. The effects keep no state between frames: position, size and alpha follow from time and
 * from the numbers that roll gives. Many of them leave alpha, shadow or scale changed on the pen
 * and count on the caller to wrap each frame in apart.
 */
import { EffectData } from '#core/tables/EffectData';
import { hash } from '../define.ts';
import {
  apart,
  chance,
  clear,
  disc,
  downwards,
  lightColumn,
  lighter,
  mix,
  outwards,
  type Pen,
  picture,
  shape,
} from './canvas.ts';
import { formationStrip } from './formations.ts';
import { goodsBorderStrip } from './goodsBorders.ts';
import { ring } from './heads.ts';
import { icon } from './icons.ts';
import type { Folder } from './index.ts';
import { panelLightStrip } from './panelLight.ts';
import { pointerStrip } from './pointer.ts';
import { roseStrip } from './roses.ts';
import { titleStrip } from './titles.ts';
import { waterStrip } from './water.ts';

/** Draws one moment of an effect, from 0 to 1, around the point 0, 0; `size` is its reach. */
type Effect = (pen: Pen, time: number, size: number, colour: string, roll: () => number) => void;

/**
 * Half a sine wave: 0 at both ends and 1 at time 0.5. Times outside 0 to 1 are clamped, so the
 * result does not turn negative.
 */
const fade = (time: number) => Math.sin(Math.min(1, Math.max(0, time)) * Math.PI);

/**
 * Sets the glow for everything drawn afterwards, not for one shape, so call it after the parts
 * that should stay without glow.
 */
function shine(pen: Pen, colour: string, blur = 12): void {
  pen.shadowColor = colour;
  pen.shadowBlur = blur;
}

/** A crescent that sweeps around and thins out. */
const slash: Effect = (pen, time, size, colour) => {
  // The leading end turns from -2.4 to 1.2 radians while the arc grows from 0.5 to 2.4 and shrinks
  // again. At time 0.5 it spans -3.0 to -0.6, with an alpha of 0.875.
  const turned = -2.4 + time * 3.6;
  const length = 0.5 + fade(time) * 1.9;
  apart(pen, () => {
    pen.scale(1, 0.62);
    pen.globalAlpha = 1 - time ** 3;
    shine(pen, colour);
    for (const [width, tone] of [
      [0.34, clear(colour, 0.5)],
      [0.2, lighter(colour, 0.45)],
      [0.08, '#ffffff'],
    ] as const) {
      pen.beginPath();
      // The path runs out along the outer arc and back along a smaller one whose centre is
      // shifted, which makes the thickness uneven. All three layers share the outer arc, so the
      // thin white one ends up as the bright rim.
      pen.arc(0, 0, size * 0.9, turned - length, turned);
      pen.arc(
        -size * width * 0.35 * Math.cos(turned),
        0,
        size * (0.9 - width),
        turned,
        turned - length,
        true,
      );
      pen.closePath();
      pen.fillStyle = tone;
      pen.fill();
    }
  });
};

const burst: Effect = (pen, time, size, colour, roll) => {
  const reach = size * (0.25 + time * 0.75);
  pen.globalAlpha = 1 - time * time;
  disc(
    pen,
    0,
    0,
    reach,
    outwards(pen, 0, 0, reach, clear('#ffffff', 1 - time), clear(colour, 0.7), clear(colour, 0)),
  );
  shine(pen, colour, 8);
  for (let i = 0; i < 12; i++) {
    // The spokes stand about 0.52 radians apart and the jitter adds at most 0.4 for a roll below
    // 1, so they look irregular but do not change places.
    const angle = (i / 12) * Math.PI * 2 + roll() * 0.4;
    const [from, to, width] = [
      reach * (0.3 + time * 0.45),
      reach * (0.75 + roll() * 0.35),
      size * 0.045 * (1 - time * 0.7),
    ];
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    shape(pen, [
      cos * from - sin * width,
      sin * from + cos * width,
      cos * to,
      sin * to,
      cos * from + sin * width,
      sin * from - cos * width,
    ]);
    pen.fillStyle = lighter(colour, 0.6);
    pen.fill();
  }
};

const fire: Effect = (pen, time, size, colour, roll) => {
  for (let i = 0; i < 40; i++) {
    const [shift, x] = [roll(), (roll() + roll() - 1) * size * 0.6];
    // Each flame is the same cycle entered at its own shift. The remainder makes time 1 equal to
    // time 0, so the strip repeats without a jump.
    const age = (time + shift) % 1;
    const radius = size * 0.24 * (1 - age * 0.85);
    // Flames in the middle climb further than those at the side: with x = 0 the rise is 1.25 *
    // size, with x = 0.6 * size only 0.65 * size. Together with the pull towards the middle below,
    // this gives the fire its pointed form.
    const y = size * 0.42 - age * size * (1.25 - Math.abs(x / size));
    apart(pen, () => {
      pen.translate(x * (1 - age * 0.7), y);
      pen.scale(0.72, 1.35);
      disc(
        pen,
        0,
        0,
        radius,
        outwards(
          pen,
          0,
          0,
          radius,
          clear(mix('#fff2b0', colour, age), 0.6),
          clear(colour, 0.3),
          clear(colour, 0),
        ),
      );
    });
  }
};

const ice: Effect = (pen, time, size, colour, roll) => {
  // The crystals are full grown at time 0.42, stand until 0.6 and then fade to nothing at 1.
  const grown = Math.min(1, time * 2.4);
  pen.globalAlpha = time < 0.6 ? 1 : 1 - (time - 0.6) / 0.4;
  shine(pen, colour, 8);
  for (let i = 0; i < 9; i++) {
    const x = (i - 4) * size * 0.2;
    const height = size * (1.15 - Math.abs(i - 4) * 0.17) * grown * (0.75 + roll() * 0.3);
    const base = size * 0.35 + ((i % 3) - 1) * size * 0.1;
    shape(pen, [x - size * 0.1, base, x + (i - 4) * size * 0.05, base - height, x + size * 0.1, base]);
    pen.fillStyle = lighter(colour, i % 2 ? 0.75 : 0.45);
    pen.fill();
  }
};

const lightning: Effect = (pen, time, size, colour, roll) => {
  const alpha = time < 0.75 ? 1 : (1 - time) * 4;
  pen.globalAlpha = Math.max(0, alpha);
  disc(
    pen,
    0,
    size * 0.35,
    size * 0.7,
    outwards(pen, 0, size * 0.35, size * 0.7, clear(colour, 0.6), clear(colour, 0)),
  );
  shine(pen, colour, 14);
  for (let bolt = 0; bolt < 3; bolt++) {
    const points: number[] = [];
    let x = (bolt - 1) * size * 0.55 + (roll() - 0.5) * size * 0.3;
    for (let i = 0; i <= 7; i++) {
      points.push(x, -size + (i / 7) * size * 1.4);
      // A random step to the side, less 16 percent of the present x: the pull back keeps the bolt
      // from wandering off to one side.
      x += (roll() - 0.5) * size * 0.34 - x * 0.16;
    }
    for (const [width, tone] of [
      [size * 0.07, colour],
      [size * 0.026, '#ffffff'],
    ] as const) {
      pen.beginPath();
      // After beginPath the first lineTo acts as a moveTo, so the loop needs no special case. Both
      // strokes use the stored points; rolling again here would part the white core from its
      // coloured hull.
      for (let i = 0; i < points.length; i += 2) pen.lineTo(points[i], points[i + 1]);
      pen.lineWidth = width;
      pen.strokeStyle = tone;
      pen.lineJoin = 'round';
      pen.stroke();
    }
  }
};

/** Rings of light with signs that turn on the ground; repeats without a seam. */
const aura: Effect = (pen, time, size, colour) => {
  apart(pen, () => {
    pen.scale(1, 0.42);
    disc(
      pen,
      0,
      0,
      size,
      outwards(pen, 0, 0, size, clear(colour, 0.05), clear(colour, 0.35), clear(colour, 0)),
    );
    shine(pen, colour, 8);
    pen.strokeStyle = lighter(colour, 0.5);
    // One run turns the signs by 60 degrees only. Two triangles set 60 degrees apart look the same
    // after that turn, so the last frame leads back into the first. The turn comes after the
    // scale, so the figure rotates within the flattened ground.
    pen.rotate((time * Math.PI) / 3);
    for (const [reach, width] of [
      [0.92, 3],
      [0.7, 1.6],
    ]) {
      pen.lineWidth = width;
      pen.beginPath();
      pen.arc(0, 0, size * reach, 0, Math.PI * 2);
      pen.stroke();
    }
    for (const half of [0, Math.PI / 3]) {
      pen.beginPath();
      for (let i = 0; i < 3; i++)
        pen.lineTo(
          Math.cos(half + (i * Math.PI * 2) / 3) * size * 0.9,
          Math.sin(half + (i * Math.PI * 2) / 3) * size * 0.9,
        );
      pen.closePath();
      pen.stroke();
    }
  });
  for (let i = 0; i < 9; i++) {
    // The nine sparks start a ninth of the cycle apart and are fully faded when they wrap, so
    // their return to the ground is not seen.
    const age = (time + i / 9) % 1;
    const angle = i * 2.4;
    disc(
      pen,
      Math.cos(angle) * size * 0.75,
      Math.sin(angle) * size * 0.3 - age * size * 0.9,
      size * 0.035 * (1 - age) + 1,
      clear(lighter(colour, 0.6), 1 - age),
    );
  }
};

/** Something that flies to the right, with a tail of light. */
const shot: Effect = (pen, time, size, colour) => {
  // Two whole waves per run, between 0.8 and 1, so the flicker also closes at the seam.
  const flicker = 0.9 + Math.sin(time * Math.PI * 4) * 0.1;
  shape(pen, [size * 0.35, -size * 0.17, size * 0.55, 0, size * 0.35, size * 0.17, -size * flicker, 0], true);
  const tail = pen.createLinearGradient(-size, 0, size * 0.5, 0);
  tail.addColorStop(0, clear(colour, 0));
  tail.addColorStop(0.8, colour);
  tail.addColorStop(1, '#ffffff');
  pen.fillStyle = tail;
  shine(pen, colour, 12);
  pen.fill();
  disc(pen, size * 0.36, 0, size * 0.13 * flicker, '#ffffff');
};

/** The shot of a ship at the right. */
const broadside: Effect = (pen, ...shown) => {
  // Mirrors the pen and does not turn it back, so whatever is drawn before the caller's apart ends
  // is mirrored too.
  pen.scale(-1, 1);
  shot(pen, ...shown);
};

const swords: Effect = (pen, time, size, colour) => {
  for (let i = 0; i < 7; i++) {
    // Each sword sets out 0.13 later on a clock that runs 2.2 times as fast, and its age stops at
    // 1 once it has landed. The seventh starts at time 0.35 and lands at 0.81; those still at age
    // 0 are skipped.
    const age = Math.min(1, Math.max(0, time * 2.2 - i * 0.13));
    if (!age) continue;
    // Stepping by 3 modulo 7 visits each of the seven places once, in the order -3, 0, 3, -1, 2,
    // -2, 1, so neighbours do not fall one after the other.
    const x = (((i * 3) % 7) - 3) * size * 0.26;
    const y = size * 0.1 - size * 0.8 * (1 - age * age) + ((i % 3) - 1) * size * 0.18;
    pen.globalAlpha = time > 0.75 ? (1 - time) * 4 : 1;
    shine(pen, colour, 9);
    const w = size * 0.05;
    shape(pen, [
      x - w,
      y - size * 0.5,
      x + w,
      y - size * 0.5,
      x + w * 0.8,
      y + size * 0.1,
      x,
      y + size * 0.24,
      x - w * 0.8,
      y + size * 0.1,
    ]);
    pen.fillStyle = lighter(colour, 0.7);
    pen.fill();
    pen.fillStyle = colour;
    pen.fillRect(x - w * 2.4, y - size * 0.52, w * 4.8, w);
    pen.fillRect(x - w * 0.5, y - size * 0.68, w, size * 0.16);
  }
};

const heal: Effect = (pen, time, size, colour, roll) => {
  disc(pen, 0, 0, size, outwards(pen, 0, 0, size, clear(colour, 0.4 * fade(time)), clear(colour, 0)));
  for (let i = 0; i < 12; i++) {
    const [x, shift] = [(roll() - 0.5) * size * 1.5, roll()];
    const age = (time + shift) % 1;
    const w = size * 0.045;
    const y = size * 0.5 - age * size * 1.3;
    pen.fillStyle = clear(lighter(colour, 0.5), fade(age));
    pen.fillRect(x - w * 2, y - w / 2, w * 4, w);
    pen.fillRect(x - w / 2, y - w * 2, w, w * 4);
  }
};

const smoke: Effect = (pen, time, size, colour, roll) => {
  for (let i = 0; i < 11; i++) {
    const angle = roll() * Math.PI * 2;
    const reach = size * (0.2 + time * 0.6) * roll();
    const radius = size * (0.2 + time * 0.24);
    const [x, y] = [Math.cos(angle) * reach, Math.sin(angle) * reach * 0.7 - time * size * 0.3];
    disc(
      pen,
      x,
      y,
      radius,
      outwards(pen, x, y, radius, clear(lighter(colour, 0.55), 0.55 * (1 - time)), clear(colour, 0)),
    );
  }
};

/** Light that runs around a frame; used for buttons and cells that want attention. */
const surround: Effect = (pen, time, size, colour) => {
  const half = size * 0.84;
  const points = Array.from({ length: 26 }, (_, i) => {
    // The way around the frame counts from 0 to 4: the whole part is the side, the rest the place
    // on it, from -1 to 1. At time 0.3 and i = 0, way is 1.2, so the point is [1, -0.6], on the
    // right side near the top. With 26 points of 1/104 the tail is about one side long, and the
    // brightest point leads.
    const way = ((time + i / 104) % 1) * 4;
    const side = Math.floor(way);
    const part = (way - side) * 2 - 1;
    return [
      [part, -1],
      [1, part],
      [-part, 1],
      [-1, -part],
    ][side];
  });
  points.forEach(([x, y], i) => {
    const strength = i / points.length;
    // The second pass mirrors each point through the middle, so two lights chase each other on
    // opposite sides.
    for (const turn of [1, -1]) {
      disc(
        pen,
        x * half * turn,
        y * half * turn,
        size * 0.1 * strength + 1,
        clear(lighter(colour, strength * 0.7), strength * 0.55),
      );
    }
  });
};

/** The same around something round. */
const orbit: Effect = (pen, time, size, colour) => {
  const trail = 26;
  for (let i = 0; i < trail; i++) {
    // Here i = 0 is the head, and each further disc lags by 0.014 of a turn. The tail thus covers
    // 0.35 of the circle, getting smaller and fainter.
    const [angle, strength] = [(time - i * 0.014) * Math.PI * 2, 1 - i / trail];
    const [x, y] = [Math.cos(angle) * size * 0.77, Math.sin(angle) * size * 0.77];
    disc(pen, x, y, size * 0.1 * strength, clear(lighter(colour, strength * 0.7), strength * 0.55));
  }
};

/** A button of its own: a cup on a disc, with a light that runs around it. */
const rankButton: Effect = (pen, time, size, colour, roll) => {
  disc(pen, 0, 0, size * 0.74, downwards(pen, -size, size, '#34424f', '#141c24'));
  pen.lineWidth = size * 0.06;
  pen.strokeStyle = colour;
  // No path is laid for this rim: it follows the circle that disc has to leave as the current
  // path, so nothing may be drawn between the two.
  pen.stroke();
  icon(pen, 'trophy-cup', 0, 0, size * 0.95, downwards(pen, 0, 512, '#fff6d2', colour));
  orbit(pen, time, size, '#ffffff', roll);
};

const sparkle: Effect = (pen, time, size, colour, roll) => {
  for (let i = 0; i < 9; i++) {
    const [x, y, shift] = [(roll() - 0.5) * size * 1.7, (roll() - 0.5) * size * 1.7, roll()];
    const light = fade((time + shift) % 1);
    const reach = size * 0.2 * light;
    shape(pen, [
      x,
      y - reach,
      x + reach * 0.16,
      y - reach * 0.16,
      x + reach,
      y,
      x + reach * 0.16,
      y + reach * 0.16,
      x,
      y + reach,
      x - reach * 0.16,
      y + reach * 0.16,
      x - reach,
      y,
      x - reach * 0.16,
      y - reach * 0.16,
    ]);
    pen.fillStyle = clear(lighter(colour, 0.7), light);
    pen.fill();
  }
};

const rising: Effect = (pen, time, size, colour) => {
  lightColumn(pen, 0, size * 0.6, size * 0.8, size * 1.7 * Math.min(1, time * 2), colour, 1 - time);
  apart(pen, () => {
    pen.translate(0, size * 0.6);
    // The constant roll only satisfies the Effect type, since aura takes no random numbers.
    aura(pen, time, size * 0.75, colour, () => 0.5);
  });
};

/** A handful of beans that rains down and jumps. */
const beans: Effect = (pen, time, size, colour, roll) => {
  for (let i = 0; i < 16; i++) {
    const [side, start, turn] = [roll() * 2 - 1, roll() * 0.4, roll() * 9];
    // A fall lasts 0.6 of the run and starts before 0.4, so every bean is done by the end.
    const age = (time - start) / 0.6;
    if (age <= 0 || age >= 1) continue;
    // For the first 60 percent of its age a bean falls ever faster, then it makes one hop of a
    // quarter of the height. At age 0.3 jump is 0.25, at 0.6 it is 1, and at 0.8, the top of the
    // hop, 0.75.
    const jump = age < 0.6 ? (age / 0.6) ** 2 : 1 - Math.sin(((age - 0.6) / 0.4) * Math.PI) * 0.25;
    apart(pen, () => {
      pen.translate(side * size * (0.3 + 0.6 * age), size * (1.55 * jump - 0.85));
      pen.rotate(turn + age * 5);
      pen.beginPath();
      pen.ellipse(0, 0, size * 0.12, size * 0.08, 0, 0, Math.PI * 2);
      pen.fillStyle = lighter(colour, roll() * 0.5);
      pen.fill();
      pen.strokeStyle = '#7a4a14';
      pen.lineWidth = 1.6;
      pen.stroke();
    });
  }
};

/** Effects by the words in their names, with the colour they have when no other is named. */
const EFFECTS: readonly (readonly [words: RegExp, effect: Effect, colour: string])[] = [
  [/^rank_btn/, rankButton, '#e8c27a'],
  [/^(surround_mc|chapter)$/, orbit, '#ffd24a'],
  [/^god_skill_mc$/, orbit, '#8fb8ff'],
  [/^(card_(bk|great)|shifang_do)$/, sparkle, '#ffd24a'],
  // Within its cell.
  [
    /^nineeffect$/,
    (pen, time, size, colour, roll) => sparkle(pen, time, size * 0.7, colour, roll),
    '#ffd24a',
  ],
  [/^card_front$/, burst, '#ffd24a'],
  [/^ship_beatk$/, burst, '#ffd24a'],
  [/^ship_atk$/, broadside, '#ff9a3c'],
  [/^bean_mc$/, beans, '#f4b83c'],
  [/^headframe/, (pen, time, size) => ring(pen, size / UI_REACH, 5, time), '#ffd24a'],
  [/fire|flame|burn|huo/, fire, '#ff7a2c'],
  [/ice|snow|frost|cold/, ice, '#7cc8f4'],
  [/thunder|light|bolt|storm/, lightning, '#a88cff'],
  [/heal|cure|recover/, heal, '#5fd97a'],
  [/shoot|shot|arrow|ball|fly|missile/, shot, '#6fd0ff'],
  [/swords|array|rain/, swords, '#9ff0ff'],
  [/slash|attack|cut|atk/, slash, '#9ff0ff'],
  [/aura|shield|buff|aperture|ring|circle|array/, aura, '#e8c27a'],
  [/die|smoke|dust|dead/, smoke, '#8fa0b0'],
  [/surround|btn|frame|equip|calendar|card|suit|zhandou|direct|trigger/, surround, '#ffd24a'],
  [/level|up|turnup|award|open|chapter|tele|appear/, rising, '#ffd24a'],
  [/hit|bruise|boom|burst|break/, burst, '#ffb04a'],
];
/**
 * Tried from top to bottom, apart from the choice of the effect: a name with both fire and blue in
 * it burns in '#4ca6ff'.
 */
const COLOURS: readonly (readonly [RegExp, string])[] = [
  [/red|blood/, '#ff5a3c'],
  [/blue/, '#4ca6ff'],
  [/purple/, '#b45cff'],
  [/green|jade/, '#4fd98a'],
  [/orange/, '#ff9a3c'],
  [/pink|marry|charm|love/, '#ff8ac0'],
  [/gold/, '#ffd24a'],
];

function effectOf(name: string, others: typeof EFFECTS): { draw: Effect; colour: string } {
  const lower = name.toLowerCase();
  // The last number in the name picks among the fallbacks, or a hash if there is none, so a name
  // keeps its effect from run to run.
  const number = Number(/(\d+)\D*$/.exec(lower)?.[1] ?? hash(lower));
  // The first match wins, so narrow patterns must stay above broad ones: card_front is a burst
  // only because its row precedes the one with card. The fallback list must not be empty, or there
  // is nothing to take apart here.
  const [, draw, own] = EFFECTS.find(([words]) => words.test(lower)) ?? others[number % others.length];
  return { draw, colour: COLOURS.find(([words]) => words.test(lower))?.[1] ?? own };
}

const UI_SIZE = 128;
/** Width and height of those that lie around something of another size. */
const UI_SIZES: Readonly<Record<string, readonly [number, number] | undefined>> = { god_skill_mc: [92, 106] };
/** How far an effect reaches from the middle of its frame. */
const UI_REACH = 0.46;
/** The animations of titles and head frames, whose names are only known when one is shown. */
const FRAMES_OF_LOOKS = 5;

/** A strip of equal frames side by side. */
export const interfaceEffects: Folder = {
  start: 'uieffect/',
  batch: (name) => name,
  draw(batch, name) {
    const plain = batch.slice(batch.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
    const { draw, colour } = effectOf(plain, [[/./, sparkle, '#ffd24a']]);
    const big = /big|great|main|mian/.test(plain) ? 2 : 1;
    const [width, height] = UI_SIZES[plain] ?? [UI_SIZE * big, UI_SIZE * big];
    // The table sets how many frames there are; a name it does not hold gets FRAMES_OF_LOOKS.
    const frames = EffectData.UI_EFFECT[plain] ?? FRAMES_OF_LOOKS;
    // The makers are asked in this order, and the first that returns a strip ends the search. A
    // new one that accepts broad names belongs near the end.
    const strip =
      waterStrip(plain, frames) ??
      goodsBorderStrip(plain, frames) ??
      pointerStrip(plain, frames) ??
      panelLightStrip(plain, frames) ??
      roseStrip(plain, frames) ??
      formationStrip(plain, frames) ??
      titleStrip(plain, frames);
    if (strip) return { [name]: strip };
    return {
      [name]: picture(width * frames, height, (pen) => {
        for (let frame = 0; frame < frames; frame++) {
          apart(pen, () => {
            pen.beginPath();
            pen.rect(frame * width, 0, width, height);
            // Glows and sparks can reach past their frame; without the clip they would show up in
            // the neighbouring one. Frame 2 at width 128 keeps to 256 up to 384, with its middle
            // at 320.
            pen.clip();
            pen.translate((frame + 0.5) * width, height / 2);
            // Time stops short of 1, since that moment equals 0 in a repeating effect. The roll is
            // made afresh from the name for each frame: particles keep their places only if every
            // frame draws the same numbers in the same order.
            draw(pen, frame / frames, Math.min(width, height) * UI_REACH, colour, chance(plain));
          });
        }
      }),
    };
  },
};
