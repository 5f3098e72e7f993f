import { apart, type Canvas, clear, disc, downwards, type Pen, picture } from './canvas.ts';

interface Strip {
  width: number;
  height: number;
  /** One moment, from 0 to 1, with the upper left corner of its frame at 0, 0. */
  draw: (pen: Pen, time: number) => void;
}

/** As wide as the round gauges of the game. */
const WIDTH = 138;
const SURFACE = 22;
const BUBBLES = 9;

/** The water of round gauges and its surface, which is seen a little from above. */
const strips: Readonly<Record<string, Strip>> = {
  lanfang: {
    width: WIDTH,
    height: WIDTH,
    draw(pen, time) {
      pen.fillStyle = downwards(pen, 0, WIDTH, '#3fb6e8', '#1c5fa8', '#123a78');
      pen.fillRect(0, 0, WIDTH, WIDTH);
      for (let i = 0; i < BUBBLES; i++) {
        const risen = (time + i / BUBBLES) % 1;
        const x = ((i * 53) % WIDTH) + Math.sin((time + i) * Math.PI * 2) * 3;
        disc(pen, x, WIDTH * (1 - risen), 2 + (i % 3), clear('#d8f4ff', 0.5 * Math.sin(risen * Math.PI)));
      }
    },
  },
  lanfang_mian: {
    width: WIDTH,
    height: SURFACE,
    draw(pen, time) {
      const swell = Math.sin(time * Math.PI * 2);
      pen.beginPath();
      pen.ellipse(WIDTH / 2, SURFACE / 2, WIDTH / 2, SURFACE / 2 - 2 + swell, 0, 0, Math.PI * 2);
      pen.fillStyle = downwards(pen, 0, SURFACE, '#8fe0ff', '#4cc0ee');
      pen.fill();
      pen.beginPath();
      pen.ellipse(WIDTH / 2 + swell * 6, SURFACE / 2, WIDTH / 4, SURFACE / 5, 0, 0, Math.PI * 2);
      pen.strokeStyle = clear('#ffffff', 0.6);
      pen.stroke();
    },
  },
};

/** The frames of one of them side by side; nothing for any other name. */
export function waterStrip(name: string, frames: number): Canvas | undefined {
  const strip = strips[name];
  if (!strip) return undefined;
  return picture(strip.width * frames, strip.height, (pen) => {
    for (let frame = 0; frame < frames; frame++) {
      apart(pen, () => {
        pen.translate(frame * strip.width, 0);
        pen.beginPath();
        pen.rect(0, 0, strip.width, strip.height);
        pen.clip();
        strip.draw(pen, frame / frames);
      });
    }
  });
}
