import { box, disc, downwards, look } from './canvas.ts';
import { icon } from './icons.ts';
import type { FrameDrawer } from './interfaceParts.ts';

/** What waits behind the buttons of the game hall, for whoever rests on them with the mouse. */
const SIGNS = [
  ['present', 'stairs-goal', 'calendar'],
  ['cut-diamond', 'calendar', 'stairs-goal'],
];

const tip: FrameDrawer = (pen, { w, h, name }) => {
  box(pen, 1, 1, w - 2, h - 2, 14);
  pen.fillStyle = downwards(pen, 0, h, '#302b45', '#1a1827');
  pen.fill();
  pen.strokeStyle = '#b08c4e';
  pen.lineWidth = 2;
  pen.stroke();
  for (const [place, sign] of SIGNS[name.includes('tips2') ? 1 : 0].entries()) {
    const x = (w * (place + 0.5)) / 3;
    disc(pen, x, h / 2, h * 0.34, '#45396b');
    icon(pen, sign, x, h / 2, h * 0.44, look.text);
  }
};

export const TIP_FRAMES: readonly (readonly [RegExp, number, number, FrameDrawer])[] = [
  [/^blueicon_tips/, 440, 192, tip],
];
