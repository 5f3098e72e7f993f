/*
 * Draws cloaks in two ways from one table of cloths: on the back of a figure that turns, sways and
 * falls, and flat, as a relic for the wardrobe. `drawCloak` projects shoulders and hem through a
 * `View`, then paints cloth, ink, folds, hem band, sign and collar over one another in that order.
 * `cape` builds its relic from fixed paths and the same colours. Models are called `cape_baker`,
 * relics `cape-baker`, and both lists are derived from the keys of the table.
 */
import { apart, clear, darker, downwards, lighter, type Pen } from './canvas.ts';
import type { Gear } from './gear.ts';
import { iconPath } from './icons.ts';
import type { Material } from './materials.ts';
import { fallen, leant, type Pose } from './poses.ts';
import { both, crease, type Relic, round, solid, without } from './relicKit.ts';
import { sign } from './relicsOfHonour.ts';
import { capsule, ink, paint, type Seen, View } from './space.ts';

/** What a cloak is made of, and what its owner had sewn on its back. */
interface Cloth {
  colour: string;
  collar: string;
  hem: string;
  sign: string;
  /** Not everybody sees it. */
  sheer?: true;
}

/**
 * A new entry here gets its model and its relic by itself. Keys must not end in a digit, because
 * `clothOf` cuts digits off the end before it looks a name up.
 */
const CLOTHS: Readonly<Record<string, Cloth>> = {
  watchman: { colour: '#46659c', collar: '#cfd8e6', hem: '#f0cf7c', sign: 'key' },
  baker: { colour: '#e9d3a6', collar: '#fffdf4', hem: '#b9794a', sign: 'wheat' },
  lamplighter: { colour: '#d98a35', collar: '#5d3a2a', hem: '#ffe08a', sign: 'candle-flame' },
  owls: { colour: '#775a92', collar: '#e6d6c2', hem: '#c9a2ea', sign: 'owl' },
  ferryman: { colour: '#e6b93a', collar: '#2f4f6f', hem: '#2f4f6f', sign: 'anchor' },
  fog: { colour: '#a9bcd0', collar: '#f4f8fc', hem: '#e3edf6', sign: 'cloud-ring' },
  storm: { colour: '#34416e', collar: '#8ea6d8', hem: '#ffe36a', sign: 'lightning-trio' },
  snow: { colour: '#c94a40', collar: '#ffffff', hem: '#ffffff', sign: 'envelope' },
  herald: { colour: '#a52a4a', collar: '#f7e3a8', hem: '#f2c14e', sign: 'bugle-call' },
  prince: { colour: '#2f8f74', collar: '#f4efe2', hem: '#f2c14e', sign: 'jewel-crown' },
  dowager: { colour: '#e88fb0', collar: '#fff4f8', hem: '#6fae5a', sign: 'rose' },
  emperor: { colour: '#bfe9ee', collar: '#f2c14e', hem: '#f2c14e', sign: 'semi-closed-eye', sheer: true },
};

/** The models of all cloaks that somebody had made. */
export const CLOAKS: readonly string[] = Object.keys(CLOTHS).map((name) => `cape_${name}`);

/**
 * Needs the `g` flag to cut both ends: `cape_baker12` becomes baker. Undefined for a name without
 * an entry; `drawCloak` then takes the colour of the gear and leaves out the sign.
 */
const clothOf = (name: string): Cloth | undefined => CLOTHS[name.replace(/^cape_|\d+$/g, '')];

type Point = readonly [x: number, y: number];

/** From the shoulders down to a hem in the wind. */
function outline(pen: Pen, [left, right]: readonly [Seen, Seen], hem: readonly Point[]): void {
  // The path runs from the right shoulder round the neck to the left one, down to the first hem
  // point, along the hem and up again. The hem must therefore start on the side of `left`, or the
  // outline crosses itself. Filling, inking or clipping is left to the caller.
  const [first, last] = [hem[0], hem[hem.length - 1]];
  pen.beginPath();
  pen.moveTo(right.x, right.y);
  pen.quadraticCurveTo((left.x + right.x) / 2, Math.min(left.y, right.y) - 6, left.x, left.y);
  pen.quadraticCurveTo(left.x + (first[0] - left.x) * 0.35, (left.y + first[1]) / 2, ...first);
  for (const [i, point] of hem.entries()) {
    if (!i) continue;
    const [x, y] = hem[i - 1];
    // The control point lies 4 below the lower of two neighbours, so the cloth sags between them.
    pen.quadraticCurveTo((x + point[0]) / 2, Math.max(y, point[1]) + 4, ...point);
  }
  pen.quadraticCurveTo(right.x + (last[0] - right.x) * 0.35, (right.y + last[1]) / 2, right.x, right.y);
  pen.closePath();
}

export function drawCloak(pen: Pen, turn: number, pose: Pose, gear: Gear, name: string): void {
  const view = new View(pen, turn + pose.spin);
  const cloth = clothOf(name);
  const { colour, collar, hem: band } = cloth ?? { colour: gear.colour, collar: '#f7f3ea', hem: '#f0cf7c' };
  apart(pen, () => {
    fallen(pen, pose);
    const [left, right] = [13, -13].map((side) => view.see(leant(pose, [side, -3, 50]))) as [Seen, Seen];
    // Five points, the second and fourth 3 lower than the others, which makes the hem wavy.
    // Swaying either way lifts it, while the sign of the sway decides whether it swings forwards
    // or back: a sway of -1 gives a depth of -26 and heights of 9 and 6.
    const hem = [23, 12, 0, -12, -23].map((side): Point => {
      const { x, y } = view.see([
        side,
        -12 + pose.sway * 14,
        6 + (Math.abs(side) === 12 ? -3 : 0) + Math.abs(pose.sway) * 3,
      ]);
      return [x, y];
    });
    const [, , foot] = hem;
    apart(pen, () => {
      // Multiplied, not set, so that a pen that is already faint stays so. The inner `apart` ends
      // before the ink, which keeps the lines of a sheer cloak at full strength.
      if (cloth?.sheer) pen.globalAlpha *= 0.42;
      outline(pen, [left, right], hem);
      const tones = [lighter(colour, 0.28), colour, darker(colour, 0.34)];
      pen.fillStyle = downwards(pen, left.y, foot[1], ...tones);
      pen.fill();
    });
    outline(pen, [left, right], hem);
    ink(pen, colour);
    const neck = { x: (left.x + right.x) / 2, y: Math.min(left.y, right.y) };
    apart(pen, () => {
      // Clips to the path that `outline` laid, so nothing before this may begin another one. The
      // folds aim 4 below the hem and would stick out without it.
      pen.clip();
      for (const [i, [x, y]] of hem.entries()) {
        // The outermost points are the edges of the cloak, so three folds remain.
        if (!i || i === hem.length - 1) continue;
        pen.beginPath();
        pen.moveTo(neck.x + (x - neck.x) * 0.45, neck.y + 12);
        pen.quadraticCurveTo(neck.x + (x - neck.x) * 0.7, (neck.y + y) / 2, x, y + 4);
        pen.strokeStyle = clear(darker(colour, 0.5), 0.32);
        pen.lineWidth = 1.5;
        pen.stroke();
      }
      pen.beginPath();
      for (const point of hem) pen.lineTo(...point);
      pen.strokeStyle = band;
      pen.lineWidth = 4.5;
      pen.stroke();
    });
    // Only from behind.
    if (cloth && view.front < 0) {
      const size = 19;
      pen.translate(neck.x * 0.5 + foot[0] * 0.5, neck.y * 0.52 + foot[1] * 0.48);
      // Narrows the sign as the back turns away: at a front of -0.5 it is 9.5 wide and still 19
      // high. The minus makes the factor positive, as otherwise the sign would be mirrored. The
      // shift by -256 acts on the path first and puts its middle on the point chosen above.
      pen.scale((size / 512) * -view.front, size / 512);
      pen.translate(-256, -256);
      pen.fillStyle = clear(band, 0.95);
      pen.fill(iconPath(cloth.sign));
    }
  });
  // Comes last to cover the upper edge of the cloth, and outside the block above, whose shifts and
  // scale would move it.
  apart(pen, () => {
    fallen(pen, pose);
    const [left, right] = [12, -12].map((side) => view.see(leant(pose, [side, -3, 52])));
    capsule(pen, left, right, 4, 4);
    paint(pen, collar);
  });
}

const hanging =
  'M101,34 C84,34 66,38 54,50 C46,90 34,140 22,172 C36,186 50,172 62,180 C76,190 88,178 101,184Z';

/** A cloak as it hangs in the wardrobe. */
const cape =
  ({ colour, collar, hem, sign: sewn, sheer }: Cloth): Relic =>
  () => {
    // Light, plain and dark tone, in this order; the crease below takes the plain one from index
    // 1. Sheer cloth has fixed tones and ignores `colour`.
    const made = (tone: string): Material => [lighter(tone, 0.4), tone, darker(tone, 0.42)];
    const cloth: Material = sheer ? ['#f4feff', '#cdeef2', '#9ccfda'] : made(colour);
    return [
      solid(both(hanging), cloth),
      crease('M78,70 C72,110 66,146 62,176 M122,70 C128,110 134,146 138,176', 2.6, darker(cloth[1], 0.35)),
      solid(
        both(
          'M24,164 C36,178 50,164 62,172 C76,182 88,170 101,176 L101,187 C88,181 76,193 62,183 C50,175 36,189 21,175Z',
        ),
        made(hem),
      ),
      sign(sewn, 100, 112, 62, sheer ? '#ffffff' : hem),
      solid(both('M101,22 C78,22 56,30 48,46 C62,58 84,62 101,62Z'), made(collar)),
      solid(without(round(100, 48, 13), round(100, 48, 6)), 'gold'),
    ];
  };

/** "cape-baker": each by the name that its model has behind "cape_". */
export const relicsOfCloaks: Readonly<Record<string, Relic>> = Object.fromEntries(
  Object.entries(CLOTHS).map(([name, cloth]) => [`cape-${name}`, cape(cloth)]),
);
