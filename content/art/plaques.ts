import {
  apart,
  box,
  type Canvas,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  type Pen,
  picture,
} from './canvas.ts';
import { icon, iconFor } from './icons.ts';
import type { Folder } from './index.ts';
import { SIGNS } from './signs.ts';

// The plaques of ways into features: enamel in the colour of a family, set in gold, over a strip for the name. Everything
// is drawn at twice its size, for sharp screens.

const DENSITY = 2;
/** Around a plaque, for its shadow and for the sheets behind a group. */
const MARGIN = 8;

/** Enamel, from above to below. */
const ENAMEL: Record<string, readonly [top: string, low: string]> = {
  forge: ['#e2813a', '#7d3512'],
  companions: ['#6fae4a', '#2b5a26'],
  realm: ['#4f8be0', '#1f3f8c'],
  battle: ['#d94f48', '#701922'],
  clan: ['#9675dc', '#452a80'],
  shop: ['#e0b23c', '#7f5712'],
  festival: ['#dd679f', '#7c2559'],
};
const GOLD = '#b8965a';
const RADIUS = 10;

interface Form {
  width: number;
  height: number;
  enamel: number;
  /** It holds others: a band of gold, and two more sheets behind it. */
  group?: boolean;
}

const FORMS: Record<string, Form> = {
  entry: { width: 58, height: 59, enamel: 38 },
  timed: { width: 58, height: 59, enamel: 27 },
  group: { width: 58, height: 59, enamel: 38, group: true },
  large: { width: 74, height: 75, enamel: 52 },
};

/** Where the pen of a plaque has its upper left corner. */
function begin(pen: Pen): void {
  pen.scale(DENSITY, DENSITY);
  pen.translate(MARGIN, MARGIN);
}

/** What lies on the map under it. */
function shadow(pen: Pen, { width, height }: Form): void {
  for (const [reach, alpha] of [
    [3, 0.1],
    [2, 0.16],
    [1, 0.3],
  ]) {
    box(pen, -reach, 1 - reach / 2, width + 2 * reach, height + 1.5 * reach, RADIUS + reach);
    pen.fillStyle = clear('#0a0f14', alpha);
    pen.fill();
  }
}

/** The sheets that look out from behind a group. */
function sheets(pen: Pen, { width }: Form, [top]: (typeof ENAMEL)[string]): void {
  for (const [inset, up, shade] of [
    [8, 7, 0.2],
    [4, 3.6, 0.04],
  ]) {
    box(pen, inset, -up, width - 2 * inset, 20, RADIUS - 2);
    pen.fillStyle = downwards(pen, -up, 6, darker(lighter(top, 0.3), shade), darker(top, shade + 0.3));
    pen.fill();
    pen.strokeStyle = darker(GOLD, shade);
    pen.lineWidth = 1;
    pen.stroke();
  }
}

function ground(pen: Pen, form: Form, colours: (typeof ENAMEL)[string]): void {
  const { width, height, enamel, group } = form;
  const [top, low] = colours;
  shadow(pen, form);
  if (group) sheets(pen, form, colours);
  box(pen, 0, 0, width, height, RADIUS);
  pen.fillStyle = group
    ? downwards(pen, enamel, height, '#f8e7bf', '#d5a75f')
    : downwards(pen, enamel, height, '#22303b', '#0d151c');
  pen.fill();
  apart(pen, () => {
    box(pen, 1, 1, width - 2, height - 2, RADIUS - 1);
    pen.clip();
    pen.fillStyle = downwards(pen, 0, enamel, lighter(top, 0.08), top, low);
    pen.fillRect(0, 0, width, enamel);
    // Light falls into the glass from above, and leaves it at the lower edge.
    pen.fillStyle = downwards(pen, 1, enamel * 0.5, clear('#ffffff', 0.22), clear('#ffffff', 0.02));
    pen.beginPath();
    pen.moveTo(0, 0);
    pen.lineTo(width, 0);
    pen.lineTo(width, enamel * 0.34);
    pen.quadraticCurveTo(width / 2, enamel * 0.62, 0, enamel * 0.34);
    pen.fill();
    pen.fillStyle = downwards(
      pen,
      enamel - 6,
      enamel,
      clear(lighter(top, 0.3), 0),
      clear(lighter(top, 0.3), 0.18),
    );
    pen.fillRect(0, enamel - 6, width, 6);
    pen.fillStyle = group ? '#6b4a1c' : '#060a0e';
    pen.fillRect(0, enamel, width, 1);
    pen.fillStyle = group ? clear('#ffffff', 0.7) : clear('#ffffff', 0.1);
    pen.fillRect(0, enamel + 1, width, 0.75);
  });
  box(pen, 1.5, 1.5, width - 3, height - 3, RADIUS - 1.5);
  pen.strokeStyle = clear('#0a0f14', 0.45);
  pen.lineWidth = 1;
  pen.stroke();
  box(pen, 0.6, 0.6, width - 1.2, height - 1.2, RADIUS - 0.6);
  pen.strokeStyle = downwards(pen, 0, height, lighter(GOLD, 0.34), GOLD, darker(GOLD, 0.18));
  pen.lineWidth = 1.3;
  pen.stroke();
}

/** A plaque without sign and name, in a margin for its shadow. */
function empty(family: string, kind: string): Canvas {
  const form = FORMS[kind] ?? FORMS.entry;
  const size = (length: number) => (length + 2 * MARGIN) * DENSITY;
  return picture(size(form.width), size(form.height), (pen) => {
    begin(pen);
    ground(pen, form, ENAMEL[family] ?? ENAMEL.realm);
  });
}

/** Keys are spelled with and without underscores. */
const plain = (key: string) => key.toLowerCase().replaceAll('_', '');
const known = new Map(Object.entries(SIGNS).map(([key, sign]) => [plain(key), sign]));

/** The picture for the key of an entry. Stages and variants have the sign of what they belong to. */
export function signOf(key: string): string {
  const name = key.replace(/_left$/, '');
  return known.get(plain(name)) ?? known.get(plain(name.replace(/\d+$/, ''))) ?? iconFor(key);
}

const SIGN = 33;
/** An icon is filled in its own units. */
const UNITS = 512;

/** Ivory, with the light from above and a shade on the enamel. */
function ivory(pen: Pen, sign: string): void {
  const size = SIGN * DENSITY - 4;
  const middle = (SIGN * DENSITY) / 2;
  for (const [down, alpha] of [
    [4, 0.16],
    [3, 0.22],
    [1.6, 0.4],
  ])
    icon(pen, sign, middle, middle + down, size, clear('#10060a', alpha));
  icon(pen, sign, middle, middle - 0.5, size, downwards(pen, 0, UNITS, '#ffffff', '#fffaf0', '#e8d9ba'));
}

const signPicture = (key: string) =>
  picture(SIGN * DENSITY, SIGN * DENSITY, (pen) => ivory(pen, signOf(key)));

/** A frame of the sheet that all plaques share: `battle_timed`, or `sign_boss`. */
export function plaqueFrame(name: string): Canvas {
  const [, first, rest] = /^([a-z]+)_(\w+)$/.exec(name) ?? ['', '', name];
  return first === 'sign' ? signPicture(rest) : empty(first, rest);
}

/** Signs that no entry is known for. */
const signs: Folder = {
  start: 'icons/toptools/',
  batch: (name) => name,
  draw(_, name) {
    const key = name.slice(name.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
    return { [name]: signPicture(key) };
  },
};

const FRAMES = 12;
const ROOM = 58 + 2 * MARGIN;
/** Dots of the light that runs, from its tail to its head. */
const TRAIL = 30;

/** A point on the edge of a plaque, by its share of the way around. */
function edge(way: number): readonly [x: number, y: number] {
  const [half, corner] = [29, RADIUS];
  const straight = 2 * (half - corner);
  const arc = (Math.PI / 2) * corner;
  const along = (((way % 1) + 1) % 1) * 4;
  const side = Math.floor(along);
  const length = (along - side) * (straight + arc);
  const turn = Math.max(0, length - straight) / corner;
  const [x, y] =
    length <= straight
      ? [length - straight / 2, -half]
      : [straight / 2 + Math.sin(turn) * corner, -half + corner - Math.cos(turn) * corner];
  return (
    [
      [x, y],
      [-y, x],
      [-x, -y],
      [y, -x],
    ] as const
  )[side];
}

/** `uieffect/plaque_light.png`: gold light that runs along the edge of a plaque. */
const light: Folder = {
  start: 'uieffect/plaque_light',
  batch: (name) => name,
  draw(_, name) {
    const canvas = picture(ROOM * DENSITY * FRAMES, ROOM * DENSITY, (pen) => {
      pen.scale(DENSITY, DENSITY);
      for (let frame = 0; frame < FRAMES; frame++) {
        apart(pen, () => {
          pen.translate((frame + 0.5) * ROOM, ROOM / 2);
          for (const [width, alpha] of [
            [9, 0.08],
            [6, 0.13],
            [3.4, 0.26],
            [1.8, 0.75],
          ]) {
            box(pen, -29, -29, 58, 58, RADIUS);
            pen.strokeStyle = clear('#ffd778', alpha);
            pen.lineWidth = width;
            pen.stroke();
          }
          for (let i = 0; i < TRAIL; i++) {
            const strength = (i + 1) / TRAIL;
            const [x, y] = edge(frame / FRAMES + (i / TRAIL) * 0.3);
            disc(pen, x, y, 1 + 2.6 * strength, clear('#fff3c4', 0.14 + 0.3 * strength));
            disc(pen, x, y, 0.6 + strength, clear('#ffffff', strength));
          }
        });
      }
    });
    return { [name]: canvas };
  },
};

export const plaques: readonly Folder[] = [signs, light];
