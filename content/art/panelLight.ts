import { EffectData } from '#core/tables/EffectData';
import { apart, box, type Canvas, clear, disc, lighter, look, type Pen, picture } from './canvas.ts';

/** The panel of the realm's task. */
const WIDTH = 272;
const HEIGHT = 58;
const RADIUS = 8;
/** The light reaches a little beyond the line that it follows. */
const INSET = 3;

const LIGHTS = 2;
const TAIL = 30;
/** Pixels from one spot of a tail to the next. */
const STEP = 3;

const [across, down] = [WIDTH - 2 * INSET, HEIGHT - 2 * INSET];
const AROUND = 2 * (across + down);

/** The point on the panel's border after so many pixels. The corners are cut: nobody sees it at this pace. */
function onBorder(way: number): [x: number, y: number] {
  const at = ((way % AROUND) + AROUND) % AROUND;
  if (at < across) return [INSET + at, INSET];
  if (at < across + down) return [INSET + across, INSET + at - across];
  if (at < 2 * across + down) return [INSET + 2 * across + down - at, INSET + down];
  return [INSET, INSET + AROUND - at];
}

function drawPanel(pen: Pen, time: number): void {
  const colour = look.gold[0];
  box(pen, INSET, INSET, across, down, RADIUS);
  pen.lineWidth = 2;
  pen.strokeStyle = clear(colour, 0.55 + 0.25 * Math.cos(time * Math.PI * 2));
  pen.stroke();
  for (let light = 0; light < LIGHTS; light++) {
    const head = ((light + time) / LIGHTS) * AROUND;
    for (let i = TAIL; i >= 0; i--) {
      const strength = (1 - i / TAIL) ** 2;
      const [x, y] = onBorder(head - i * STEP);
      disc(pen, x, y, 0.8 + 2 * strength, clear(lighter(colour, strength), 0.2 + 0.7 * strength));
    }
  }
}

/** The frames of the light around a panel with something to claim; nothing for any other name. */
export function panelLightStrip(name: string, frames: number): Canvas | undefined {
  if (name !== EffectData.TURNUP_TASK1_MC) return undefined;
  return picture(WIDTH * frames, HEIGHT, (pen) => {
    for (let frame = 0; frame < frames; frame++) {
      apart(pen, () => {
        pen.beginPath();
        pen.rect(frame * WIDTH, 0, WIDTH, HEIGHT);
        pen.clip();
        pen.translate(frame * WIDTH, 0);
        drawPanel(pen, frame / frames);
      });
    }
  });
}
