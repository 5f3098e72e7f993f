/*
 * Paints a whole landscape from its name and cuts it into tiles and a thumbnail. The name gives a
 * number, which picks either the cloud sea or a theme, and seeds the chance that shapes the rest.
 * The layers go from sky to plants, each over the last, and maps paints the land once for a whole
 * batch.
 */
import { hash } from '../define.ts';
import { type Canvas, chance, picture } from './canvas.ts';
import { paintCloudSea } from './cloudSea.ts';
import { bridges, grass, ground, nearest, plants, river, road, sky, terrace } from './country.ts';
import type { Drawing, Folder } from './index.ts';
import { CLOUD_SEA, HORIZON, LAND, routeOf, smooth, THUMB, TILE } from './route.ts';
import { THEMES } from './themes.ts';

/** The whole picture of a landscape; what it shows follows from its name alone. */
export function paintLandscape(name: string): Canvas {
  const number = Number(name) || hash(name);
  if (number === CLOUD_SEA) return paintCloudSea();
  const themes = Object.values(THEMES);
  const theme = themes[number % themes.length];
  // This one stream feeds the river's bends, the terraces and the painters in turn, so a roll
  // added, dropped or moved changes what is painted after it.
  const roll = chance(`land ${name}`);
  const across = 1100 + roll() * 420;
  const bend = [0, 1, 2, 3, 4, 5].map((i) => ({
    x: (i - 0.5) * (LAND / 4),
    y: across + (roll() - 0.5) * 460,
  }));
  const course = { path: smooth(routeOf(name)), river: smooth(bend, 24, false), closed: true };
  const area = { width: LAND, height: LAND };
  return picture(LAND, LAND, (pen) => {
    sky(pen, theme, area, roll);
    ground(pen, theme, area, roll);
    grass(pen, theme, area, course, roll);
    // At most 200 spots are tried for up to nine terraces. Spots too near the road or river are
    // passed over, so a crowded land may get fewer.
    for (let i = 0, found = 0; i < 200 && found < 9; i++) {
      const [x, y, size] = [roll() * LAND, HORIZON + 130 + roll() * (LAND - HORIZON - 200), 80 + roll() * 90];
      if (nearest(course.path, x, y) < size * 1.4 + 75 || nearest(course.river, x, y) < size * 1.4 + 90)
        continue;
      terrace(pen, theme, x, y, size, roll);
      found++;
    }
    road(pen, theme, course, roll);
    river(pen, theme, course, roll);
    bridges(pen, course);
    plants(pen, theme, area, course, roll);
    if (theme.air) {
      pen.fillStyle = theme.air;
      pen.fillRect(0, 0, LAND, LAND);
    }
  });
}

const TILES = Math.ceil(LAND / TILE);

/** "map/12/0_3.jpg": the tile in the first row and the fourth column; "map/12/thumb.jpg": all of it, small. */
export const maps: Folder = {
  start: 'map/',
  batch: (name) => name.slice(0, name.lastIndexOf('/')),
  draw(batch, name) {
    if (!/\/(\d+_\d+|thumb)\.jpg$/.test(name)) return {};
    const land = paintLandscape(batch.slice('map/'.length));
    const drawing: Drawing = {
      [`${batch}/thumb.jpg`]: picture(THUMB, THUMB, (pen) => pen.drawImage(land, 0, 0, THUMB, THUMB)),
    };
    for (let row = 0; row < TILES; row++) {
      for (let column = 0; column < TILES; column++) {
        // The shift brings the tile's own part to the origin: for 0_3 the land moves three tiles
        // to the left.
        drawing[`${batch}/${row}_${column}.jpg`] = picture(TILE, TILE, (pen) =>
          pen.drawImage(land, -column * TILE, -row * TILE),
        );
      }
    }
    return drawing;
  },
};
