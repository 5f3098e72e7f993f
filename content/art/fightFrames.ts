/*
 * Paints the parts that lie over a fight: life bars and their tracks, plates, banners, signs,
 * lights on the ground and the touch pad. The table at the end ties each name pattern to a width,
 * a height and a drawer that takes its size as w and h. Where one drawing serves several colours
 * or pictures, a function takes these first and returns the drawer. The drawers share no state but
 * the pen, whose colours and line widths they may leave changed.
 */
import {
  apart,
  box,
  chance,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  look,
  outwards,
  type Pen,
  shape,
  text,
} from './canvas.ts';
import { icon } from './icons.ts';
import type { FrameDrawer, FrameSize } from './interfaceParts.ts';

/** The colours of a boss's bars, one behind the other. */
const LIVES = ['#d8402f', '#d97a1e', '#8a4fd0', '#2f74c8'];

/**
 * Stops are shares of the width from 0 to 1, and the gradient starts at x 0, so it fits areas
 * painted from the left edge. On the boss's name plate, 300 wide, the stop at 0.25 lies at x 75.
 */
function across(pen: Pen, width: number, ...stops: readonly (readonly [at: number, colour: string])[]) {
  const gradient = pen.createLinearGradient(0, 0, width, 0);
  for (const [at, colour] of stops) gradient.addColorStop(at, colour);
  return gradient;
}

/** Bars are cut at any length, so their ends are straight. */
const life =
  (colour: string): FrameDrawer =>
  (pen, { w, h }) => {
    pen.fillStyle = downwards(pen, 0, h, lighter(colour, 0.35), colour, darker(colour, 0.25));
    pen.fillRect(0, 0, w, h);
    pen.fillStyle = '#ffffff55';
    pen.fillRect(0, 1, w, h * 0.2);
  };

/**
 * The line is 2 wide and centred on the box, so it reaches 1 beyond it on every side. The entry
 * for hp_npc_bg therefore sets the box in by 1; otherwise the edge of the picture would cut the
 * line in half.
 */
function track(pen: Pen, x: number, y: number, w: number, h: number): void {
  box(pen, x, y, w, h, 4);
  pen.fillStyle = '#0d141ae6';
  pen.fill();
  pen.lineWidth = 2;
  pen.strokeStyle = look.line;
  pen.stroke();
}

/** The bar lies between two gold points; the number of bars stands at the right end. */
function bossFrame(pen: Pen, { w, h }: FrameSize): void {
  const middle = h / 2;
  shape(pen, [1, middle, 11, 2, w - 6, 2, w - 1, middle, w - 6, h - 2, 11, h - 2]);
  pen.fillStyle = downwards(pen, 0, h, look.panelTop, look.panelBottom);
  pen.fill();
  pen.lineWidth = 2;
  pen.strokeStyle = downwards(pen, 0, h, look.title, look.line);
  pen.stroke();
  // The track leaves 50 free at the right of a frame 300 wide. At 236 by 19 it exceeds a boss's
  // bar of 232 by 15 by 2 on each side.
  track(pen, 14, 5, 236, h - 10);
}

/** A boss's name stands on a shade that fades to both sides. */
function bossPlate(pen: Pen, { w, h }: FrameSize): void {
  // The ends repeat the shade's colour with zero alpha, so that along the fade just the opacity
  // changes and not the tone.
  pen.fillStyle = across(
    pen,
    w,
    [0, '#0f171e00'],
    [0.25, '#0f171eb0'],
    [0.75, '#0f171eb0'],
    [1, '#0f171e00'],
  );
  pen.fillRect(0, 0, w, h);
}

/** A stroke of a broad brush, red as a seal, that thins out at both ends. */
function bossBanner(pen: Pen, { w, h }: FrameSize): void {
  const roll = chance('boss banner');
  // One horizontal stroke, faded in up to the share end and out again from 1 - end. That share
  // must stay below 0.5, or the stops would no longer run from left to right. With 0.3 on a banner
  // 496 wide, the full strength lies between x 149 and 347.
  const ink = (y: number, height: number, end: number, alpha: number) => {
    pen.fillStyle = across(
      pen,
      w,
      [0, '#8a1c1000'],
      [end, clear('#8a1c10', alpha)],
      [0.5, clear('#5c0f08', alpha)],
      [1 - end, clear('#8a1c10', alpha)],
      [1, '#8a1c1000'],
    );
    pen.fillRect(0, y, w, height);
  };
  ink(h * 0.18, h * 0.64, 0.3, 0.9);
  // Single hairs reach further out.
  for (let i = 0; i < 26; i++) ink(h * (0.18 + roll() * 0.62), 1 + roll() * 2, 0.06 + roll() * 0.12, 0.4);
  pen.fillStyle = across(
    pen,
    w,
    [0.08, clear(look.title, 0)],
    [0.5, look.title],
    [0.92, clear(look.title, 0)],
  );
  pen.fillRect(0, h * 0.17, w, 2);
  pen.fillRect(0, h * 0.82, w, 2);
}

/** Ink that fades to the right; the name of the place stands on it. */
/** The line on which things are announced: shadow between two threads of gold. */
function announcement(pen: Pen, { w, h }: FrameSize): void {
  pen.fillStyle = across(
    pen,
    w,
    [0, '#0f171e00'],
    [0.25, '#0f171ed8'],
    [0.75, '#0f171ed8'],
    [1, '#0f171e00'],
  );
  pen.fillRect(0, 0, w, h);
  pen.fillStyle = across(pen, w, [0, clear(look.title, 0)], [0.5, look.title], [1, clear(look.title, 0)]);
  pen.fillRect(0, 0, w, 1.5);
  pen.fillRect(0, h - 1.5, w, 1.5);
}

function companionSkill(pen: Pen, { w, h }: FrameSize): void {
  pen.fillStyle = across(pen, w, [0, '#12303a00'], [0.2, '#12303ae0'], [0.8, '#12303ae0'], [1, '#12303a00']);
  pen.fillRect(0, h * 0.16, w, h * 0.68);
  pen.fillStyle = across(pen, w, [0, '#63d2b400'], [0.5, '#9fe9d2'], [1, '#63d2b400']);
  pen.fillRect(0, h * 0.16, w, 2);
  // Moved up by its own thickness so that it ends with the band: at height 120 the band runs from
  // 19.2 to 100.8 and this line from 98.8.
  pen.fillRect(0, h * 0.84 - 2, w, 2);
  icon(pen, 'fox-head', w * 0.24, h / 2, h * 0.5, '#9fe9d2');
}

const sign =
  (name: string, colour: string, crossed = false): FrameDrawer =>
  (pen, { w, h }) => {
    icon(pen, name, w / 2, h / 2, w * 0.72, colour);
    if (!crossed) return;
    pen.lineCap = 'round';
    for (const [width, tone] of [
      [7, '#141c24'],
      [3.5, look.red],
    ] as const) {
      pen.lineWidth = width;
      pen.strokeStyle = tone;
      pen.beginPath();
      pen.moveTo(w * 0.2, h * 0.8);
      pen.lineTo(w * 0.8, h * 0.2);
      pen.stroke();
    }
  };

/** Warm light around the player's own feet. */
function ownLight(pen: Pen, { w, h }: FrameSize): void {
  apart(pen, () => {
    pen.translate(w / 2, h / 2);
    // The circle of radius w / 2 is squashed to the height of the frame: with 150 by 66 the factor
    // is 0.44, and 75 becomes 33. Moving to the middle has to come first, or the shift would be
    // squashed too.
    pen.scale(1, h / w);
    disc(pen, 0, 0, w / 2, outwards(pen, 0, 0, w / 2, '#fff6d8b0', '#ffe9a890', '#ffd87a50', '#ffd87a00'));
    pen.strokeStyle = '#fff3c8d0';
    pen.lineWidth = 2.5;
    pen.beginPath();
    pen.arc(0, 0, w * 0.36, 0, Math.PI * 2);
    pen.stroke();
  });
}

/** Light on the ground, to be tinted. */
function realmRing(pen: Pen, { w, h }: FrameSize): void {
  apart(pen, () => {
    pen.translate(w / 2, h / 2);
    pen.scale(1, h / w);
    disc(
      pen,
      0,
      0,
      w / 2 - 1,
      outwards(pen, 0, 0, w / 2, '#ffffff10', '#ffffff18', '#ffffff90', '#ffffff00'),
    );
    pen.strokeStyle = '#ffffffd0';
    pen.lineWidth = 2;
    for (const [radius, dashes] of [
      [0.8, []],
      [0.62, [7, 5]],
    ] as const) {
      pen.setLineDash([...dashes]);
      pen.beginPath();
      pen.arc(0, 0, (w / 2) * radius, 0, Math.PI * 2);
      pen.stroke();
    }
  });
}

/** A thin ball of light, brighter at its rim and where the sky shines on it. */
function shieldBall(pen: Pen, { w, h }: FrameSize): void {
  const radius = w / 2 - 3;
  const fill = outwards(pen, w / 2, h / 2, radius, '#7fe0ff08', '#7fe0ff10', '#7fe0ff22', '#a8f0ff90');
  disc(pen, w / 2, h / 2, radius, fill);
  pen.strokeStyle = '#dffaffc0';
  pen.lineWidth = 1.5;
  // The rim has no path of its own: it strokes the circle that disc leaves on the pen, so nothing
  // may start a new path in between.
  pen.stroke();
  pen.beginPath();
  // Angles run clockwise from the right, so this arc lies at the upper left. Without the new path
  // before it, the thick line would also go over the whole rim.
  pen.arc(w / 2, h / 2, radius * 0.84, Math.PI * 1.1, Math.PI * 1.4);
  pen.lineWidth = 5;
  pen.lineCap = 'round';
  pen.strokeStyle = '#ffffffa0';
  pen.stroke();
}

/** Somebody who is not to be made out. */
function shadowFigure(pen: Pen, { w }: FrameSize): void {
  const [x, feet] = [w / 2, 88];
  pen.fillStyle = '#10181f60';
  pen.beginPath();
  pen.ellipse(x, feet, 20, 7, 0, 0, Math.PI * 2);
  pen.fill();
  const fill = downwards(pen, 0, feet, '#26343fd0', '#26343fb0', '#26343f20');
  // Neck, sleeve, belt and hem; the other side is the same.
  const side = [5, 34, 12, 39, 20, 62, 14, 66, 10, 52, 8, 56, 18, 82, 9, 85];
  // Pairs are distance from the middle and height. With x at 32 the first pair, 5 and 34, gives 37
  // on the right and 27 on the left; the left half is reversed so that the outline runs down one
  // side and up the other.
  const half = (sign: 1 | -1) =>
    Array.from({ length: side.length / 2 }, (_, i) => [x + sign * side[i * 2], side[i * 2 + 1]]);
  shape(pen, [...half(1), ...half(-1).reverse()].flat());
  pen.fillStyle = fill;
  pen.fill();
  disc(pen, x, 21, 14, fill);
  disc(pen, x, 5, 5, fill);
}

/** A pennant in the colour of a side. */
const pennant =
  (colour: string): FrameDrawer =>
  (pen, { w, h }) => {
    pen.fillStyle = '#e8d6a8';
    pen.fillRect(2, 1, 2, h - 2);
    shape(pen, [4, 2, w - 1, h * 0.34, 4, h * 0.66]);
    pen.fillStyle = colour;
    pen.fill();
    pen.strokeStyle = darker(colour, 0.5);
    pen.lineWidth = 1;
    pen.stroke();
  };

/** A ring of light under the finger, and the pearl that follows it. */
function padBase(pen: Pen, { w, h }: FrameSize): void {
  disc(pen, w / 2, h / 2, w / 2 - 3, '#0f171e66');
  // Two digits of alpha are appended, so look.title has to be a colour of six hex digits.
  pen.strokeStyle = `${look.title}b0`;
  pen.lineWidth = 2;
  pen.stroke();
  disc(pen, w / 2, h / 2, w / 4, '#0f171e40');
  pen.strokeStyle = '#ffffff40';
  pen.lineWidth = 1;
  pen.stroke();
}

function padKnob(pen: Pen, { w, h }: FrameSize): void {
  disc(pen, w / 2, h / 2, w / 2 - 2, outwards(pen, w / 2, h / 2, w / 2, '#fff3cf', look.title, '#8d7142'));
  pen.strokeStyle = '#1c2a33';
  pen.lineWidth = 1.5;
  pen.stroke();
}

/**
 * Each pattern is anchored at both ends, since names contain one another: without the anchors
 * hp_npc would also match hp_npc_bg. The boss's bars take their number from the place in LIVES,
 * hp_boss_0 to hp_boss_3, so reordering the colours changes which bar gets which; the first colour
 * also serves hp_foe and hp_npc.
 */
export const FIGHT_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] = [
  [/^hp_foe$/, 66, 4, life(LIVES[0])],
  [/^hp_role$/, 66, 4, life('#3fb08f')],
  [/^hp_npc_bg$/, 180, 16, (pen, { w, h }) => track(pen, 1, 1, w - 2, h - 2)],
  [/^hp_npc$/, 174, 10, life(LIVES[0])],
  ...LIVES.map((colour, i) => [new RegExp(`^hp_boss_${i}$`), 232, 15, life(colour)] as const),
  [/^hp_boss_bg$/, 300, 29, bossFrame],
  [/^hp_boss_name$/, 300, 27, bossPlate],
  [/^hp_boss_times$/, 15, 15, (pen, { w, h }) => text(pen, '×', w / 2, h / 2, 20, '#ffe6dc', '#5e150c')],
  [/^force_0$/, 16, 20, pennant('#e8c27a')],
  [/^force_1$/, 16, 20, pennant('#3fb08f')],
  [/^force_2$/, 16, 20, pennant('#d8402f')],
  [/^own_light$/, 150, 66, ownLight],
  [/^realm_ring$/, 104, 46, realmRing],
  [/^shield_ball$/, 116, 116, shieldBall],
  [/^figure_missing$/, 64, 96, shadowFigure],
  [/^boss_banner$/, 496, 112, bossBanner],
  [/^announcement_bg$/, 330, 44, announcement],
  [/^map_pet_skill$/, 380, 120, companionSkill],
  [/^pad_base$/, 128, 128, padBase],
  [/^pad_knob$/, 52, 52, padKnob],
  [/^map_exit$/, 56, 56, sign('exit-door', look.title)],
  [/^bar_shield$/, 44, 44, sign('three-friends', look.quiet, true)],
  [/^bar_unshield$/, 44, 44, sign('three-friends', look.title)],
  [/^FriendSys_shutup$/, 44, 44, sign('talk', look.quiet, true)],
  [/^FriendSys_say$/, 44, 44, sign('talk', look.title)],
  [/^item_lab1$/, 40, 40, sign('flame', '#ff9a5c')],
  [/^item_lab2$/, 40, 40, sign('jewel-crown', look.title)],
];
