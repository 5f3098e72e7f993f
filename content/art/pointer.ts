import { EffectData } from '#core/tables/EffectData';
import { apart, type Canvas, clear, disc, downwards, look, type Pen, picture } from './canvas.ts';
import { icon } from './icons.ts';

const FRAME = 96;
/** Where the finger touches. */
const TIP = { x: 66, y: 30 };
const RIPPLE = 27;
const HAND = 54;
const OUTLINE = 2;
const SWING = 7;

/** A hand that comes from below and taps; the circle spreads when it touches. */
function drawHand(pen: Pen, time: number): void {
  const spread = (time + 0.5) % 1;
  pen.strokeStyle = clear(look.gold[0], 1 - spread);
  pen.lineWidth = 3;
  pen.beginPath();
  pen.arc(TIP.x, TIP.y, 6 + (RIPPLE - 6) * spread, 0, Math.PI * 2);
  pen.stroke();
  disc(pen, TIP.x, TIP.y, 7, clear('#fff2c8', 0.55 * (1 - spread)));

  const away = (SWING * (1 + Math.cos(time * Math.PI * 2))) / 2;
  pen.translate(TIP.x - away, TIP.y + away);
  // The picture points down to the right.
  pen.scale(1, -1);
  const middle = -HAND * 0.43;
  for (const [x, y] of [
    [-1, 0],
    [1, 0],
    [0, -1],
    [0, 1],
    [-0.7, -0.7],
    [0.7, 0.7],
    [-0.7, 0.7],
    [0.7, -0.7],
  ]) {
    icon(pen, 'pointing', middle + x * OUTLINE, middle + y * OUTLINE, HAND, '#3a2408');
  }
  icon(pen, 'pointing', middle, middle, HAND, downwards(pen, 0, 512, '#ffffff', '#f2d69a'));
}

/** The frames of the tutorial's hand side by side; nothing for any other name. */
export function pointerStrip(name: string, frames: number): Canvas | undefined {
  if (name !== EffectData.GUIDE_HAND) return undefined;
  return picture(FRAME * frames, FRAME, (pen) => {
    for (let frame = 0; frame < frames; frame++) {
      apart(pen, () => {
        pen.beginPath();
        pen.rect(frame * FRAME, 0, FRAME, FRAME);
        pen.clip();
        pen.translate(frame * FRAME, 0);
        drawHand(pen, frame / frames);
      });
    }
  });
}
