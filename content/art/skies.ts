/*
 * Paints a sky for an hour of the day, one picture to a batch. The hour in the name picks the
 * colours, with noon for an unknown one, and also seeds the clouds. Sky, sun, five banks of clouds
 * and a last tint are laid over each other in that order.
 */
import { chance, clear, disc, downwards, mix, outwards, picture } from './canvas.ts';
import { cloud } from './cloudSea.ts';
import type { Folder } from './index.ts';

const [WIDTH, HEIGHT] = [944, 760];

/** From above to below, the sun with its height, and what colours the clouds. */
const HOURS: Readonly<
  Record<string, readonly [sky: readonly string[], sun: string, at: number, light: string]>
> = {
  dawn: [['#7fb4e2', '#c9dcf0', '#ffe3c2'], '#fff6d8', 0.42, '#ffeedd'],
  noon: [['#3f86c9', '#7fbce8', '#d2ecfb'], '#ffffff', 0.2, '#ffffff'],
  dusk: [['#4b3a72', '#b0597a', '#f7a766'], '#ffe0a0', 0.55, '#f0a9a6'],
};

/** "sky/dusk.jpg": high above all land, between banks of clouds. */
export const skies: Folder = {
  start: 'sky/',
  batch: (name) => name,
  draw(_, name) {
    const hour = /(\w+)\.jpg$/.exec(name)?.[1] ?? '';
    const [colours, sun, at, light] = HOURS[hour] ?? HOURS.noon;
    const roll = chance(hour);
    const haze = colours[colours.length - 1];
    return {
      [name]: picture(WIDTH, HEIGHT, (pen) => {
        pen.fillStyle = downwards(pen, 0, HEIGHT, ...colours);
        pen.fillRect(0, 0, WIDTH, HEIGHT);
        const [x, y] = [WIDTH * 0.3, HEIGHT * at];
        disc(pen, x, y, 330, outwards(pen, x, y, 330, clear(sun, 0.8), clear(sun, 0.25), clear(sun, 0)));
        disc(pen, x, y, 46, sun);
        // Banks grow larger and brighter towards the eye, each in its own haze.
        for (let bank = 0; bank < 5; bank++) {
          // The banks sink from 456 to 790, just below the picture, and their clouds fall from 13
          // to 5 as they grow.
          const height = HEIGHT * (0.6 + bank * 0.11);
          for (let i = 0; i < 5 + (4 - bank) * 2; i++)
            cloud(pen, roll() * WIDTH, height + (roll() - 0.5) * 40, 40 + bank * 26 + roll() * 40, roll);
          // The haze follows its own clouds, so far banks lie under several veils. It starts fully
          // clear, which avoids a hard edge.
          pen.fillStyle = downwards(
            pen,
            height - 90,
            HEIGHT,
            clear(haze, 0),
            clear(mix(haze, colours[1], 0.3), 0.4 - bank * 0.07),
          );
          pen.fillRect(0, height - 90, WIDTH, HEIGHT);
        }
        // Multiplying by white changes nothing, so the tint sets in below 40 percent of the
        // height, and noon stays as it is.
        pen.globalCompositeOperation = 'multiply';
        pen.fillStyle = downwards(pen, HEIGHT * 0.4, HEIGHT, '#ffffff', light);
        pen.fillRect(0, 0, WIDTH, HEIGHT);
      }),
    };
  },
};
