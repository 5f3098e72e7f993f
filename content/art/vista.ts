import { apart, chance, clear, downwards, lighter, type Pen } from './canvas.ts';
import { bridges, grass, ground, plants, river, road, sky } from './country.ts';
import { HORIZON, type Point, smooth } from './route.ts';
import { put, THINGS } from './scenery.ts';
import { type Land, THEMES } from './themes.ts';

/** A land as the maps show it, for a picture of any shape. Places count in the picture's own units. */
export interface Vista {
  land: Land;
  /** Where the sky ends. */
  horizon: number;
  /** How large things are, compared with maps. */
  scale: number;
  /** The road, from the front to the back, and the river that crosses it. */
  path: readonly Point[];
  river: readonly Point[];
  /** Where no trees stand, since somebody else will. */
  clearings?: readonly Point[];
  house?: { thing: string; x: number; y: number; size: number };
  seed: string;
}

export function paintVista(pen: Pen, width: number, height: number, vista: Vista): void {
  const { land, horizon, scale, house, seed } = vista;
  const theme = THEMES[land];
  const roll = chance(`vista ${seed}`);
  const top = HORIZON - horizon / scale;
  const onLand = ({ x, y }: Point) => ({ x: x / scale, y: y / scale + top });
  // Edges end a little beyond the picture.
  const area = { width: width / scale + 40, height: height / scale + top };
  const course = {
    path: smooth(vista.path.map(onLand), 14, false),
    river: smooth(vista.river.map(onLand), 24, false),
    closed: false,
  };
  apart(pen, () => {
    pen.scale(scale, scale);
    pen.translate(0, -top);
    // A high picture shows more of the sky than maps have.
    pen.fillStyle = theme.sky[0];
    pen.fillRect(0, top, area.width, area.height);
    sky(pen, theme, area, roll);
    ground(pen, theme, area, roll);
    grass(pen, theme, area, course, roll);
    river(pen, theme, course, roll);
    road(pen, theme, course, roll);
    bridges(pen, course);
    if (house) {
      const { x, y } = onLand(house);
      put(pen, THINGS[house.thing], x, y, theme.roof, () => 0.6, house.size);
    }
    const kept = [...course.path, ...(vista.clearings ?? []).map(onLand)];
    plants(pen, theme, area, { ...course, path: kept }, roll, { houses: [] });
  });
  // Light comes down from above.
  pen.fillStyle = downwards(
    pen,
    0,
    horizon * 1.2,
    clear(theme.sky[0], 0.35),
    clear(lighter(theme.sky[1], 0.4), 0.12),
    clear(theme.sky[1], 0),
  );
  pen.fillRect(0, 0, width, horizon * 1.2);
}
