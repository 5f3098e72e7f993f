import { box, clear, disc, downwards, outwards } from './canvas.ts';
import { icon } from './icons.ts';
import type { FrameDrawer } from './interfaceParts.ts';

// The armour of harmony, and the track of its treasure.

/** What the vacant places of the armour wait for, in their order. */
const PIECES = [
  ...['imperial-crown', 'collar', 'lamellar', 'robe', 'belt-armor'],
  ...['boots', 'gloves', 'bracers', 'power-ring', 'tribal-pendant'],
];
const SIGNS: Record<string, string> = {
  collar: 'emerald-necklace',
  gloves: 'gauntlet',
  'belt-armor': 'belt',
  'power-ring': 'ring',
  'tribal-pendant': 'necklace',
};

const vacant: FrameDrawer = (pen, { w, h, name }) => {
  const piece = PIECES[(Number(/\d+/.exec(name)?.[0]) || 2001) - 2001] ?? PIECES[0];
  icon(pen, SIGNS[piece] ?? piece, w / 2, h / 2, w * 0.76, clear('#cfd8ea', 0.34));
};

/** A disc of jade with ten knobs, one for each piece. */
const suit: FrameDrawer = (pen, { w, h, name }) => {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 3];
  const steps = name.includes('step');
  const [light, mid, dark] = steps ? ['#dff6e4', '#5fae8c', '#1d4f43'] : ['#fdeecb', '#d99a44', '#6a3414'];
  disc(pen, x, y, r, outwards(pen, x, y - r * 0.4, r * 1.5, light, mid, dark));
  pen.lineWidth = 2.5;
  pen.strokeStyle = dark;
  pen.stroke();
  for (let knob = 0; knob < 10; knob++) {
    const angle = (knob / 10) * 2 * Math.PI - Math.PI / 2;
    disc(pen, x + Math.cos(angle) * r * 0.82, y + Math.sin(angle) * r * 0.82, r * 0.085, clear(light, 0.9));
  }
  disc(pen, x, y, r * 0.66, downwards(pen, y - r, y + r, dark, '#0f1a22'));
  pen.strokeStyle = light;
  pen.lineWidth = 1.5;
  pen.stroke();
  icon(pen, steps ? 'ringing-bell' : 'harp', x, y, r * 0.86, light);
};

/** A padlock on the track; the second one is open. */
const lock: FrameDrawer = (pen, { w, h, name }) => {
  const open = /2$/.test(name.replace(/_png$/, ''));
  icon(pen, open ? 'padlock-open' : 'padlock', w / 2, h / 2, w * 0.86, open ? '#f4d58a' : '#8b97a8');
};

/** The ground of a row; the second one is reached. */
const row: FrameDrawer = (pen, { w, h, name }) => {
  const reached = /2$/.test(name.replace(/_png$/, ''));
  box(pen, 1, 1, w - 2, h - 2, 12);
  pen.fillStyle = reached
    ? downwards(pen, 0, h, '#4a3a22', '#2c2418')
    : downwards(pen, 0, h, '#232c3a', '#18202b');
  pen.fill();
  pen.strokeStyle = reached ? '#d8a650' : '#3b485a';
  pen.lineWidth = 1.5;
  pen.stroke();
};

export const HARMONY_FRAMES: readonly (readonly [RegExp, number, number, FrameDrawer])[] = [
  [/^harmonyarmor_(step|grade)_icon/, 124, 124, suit],
  [/^harmonyarmor_20/, 56, 56, vacant],
  [/^hmd_lock_/, 28, 28, lock],
  [/^hmd_listbg2_/, 444, 92, row],
];
