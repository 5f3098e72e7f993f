import { EffectData } from '#core/tables/EffectData';
import { apart, box, type Canvas, clear, disc, lighter, look, type Pen, picture } from './canvas.ts';

/** A picture, and in it the border that the light follows. */
interface Border {
  width: number;
  height: number;
  x: number;
  y: number;
}

const BORDERS: Readonly<Record<string, Border>> = {
  /** The panel of the realm's task. The light reaches a little beyond the line. */
  [EffectData.TURNUP_TASK1_MC]: { width: 272, height: 58, x: 3, y: 3 },
  [EffectData.PAY_BTN_EFFECT_NEW]: { width: 288, height: 62, x: 4, y: 4 },
  [EffectData.CALENDAR_ITEM]: { width: 444, height: 102, x: 4, y: 4 },
  /** A button of a row, in the middle of much room. */
  [EffectData.BIGGER_BTN_MC_2]: { width: 212, height: 92, x: 53, y: 27 },
};
const RADIUS = 8;

const LIGHTS = 2;
const TAIL = 30;
/** Pixels from one spot of a tail to the next. */
const STEP = 3;

/** The point on a border after so many pixels. The corners are cut: nobody sees it at this pace. */
function onBorder({ x, y }: Border, across: number, down: number, way: number): [x: number, y: number] {
  const around = 2 * (across + down);
  const at = ((way % around) + around) % around;
  if (at < across) return [x + at, y];
  if (at < across + down) return [x + across, y + at - across];
  if (at < 2 * across + down) return [x + 2 * across + down - at, y + down];
  return [x, y + around - at];
}

function drawPanel(pen: Pen, border: Border, time: number): void {
  const colour = look.gold[0];
  const [across, down] = [border.width - 2 * border.x, border.height - 2 * border.y];
  box(pen, border.x, border.y, across, down, RADIUS);
  pen.lineWidth = 2;
  pen.strokeStyle = clear(colour, 0.55 + 0.25 * Math.cos(time * Math.PI * 2));
  pen.stroke();
  for (let light = 0; light < LIGHTS; light++) {
    const head = ((light + time) / LIGHTS) * 2 * (across + down);
    for (let i = TAIL; i >= 0; i--) {
      const strength = (1 - i / TAIL) ** 2;
      const [x, y] = onBorder(border, across, down, head - i * STEP);
      disc(pen, x, y, 0.8 + 2 * strength, clear(lighter(colour, strength), 0.2 + 0.7 * strength));
    }
  }
}

/** The frames of the light around a panel with something to claim; nothing for any other name. */
export function panelLightStrip(name: string, frames: number): Canvas | undefined {
  const border = BORDERS[name];
  if (!border) return undefined;
  const { width, height } = border;
  return picture(width * frames, height, (pen) => {
    for (let frame = 0; frame < frames; frame++) {
      apart(pen, () => {
        pen.beginPath();
        pen.rect(frame * width, 0, width, height);
        pen.clip();
        pen.translate(frame * width, 0);
        drawPanel(pen, border, frame / frames);
      });
    }
  });
}
