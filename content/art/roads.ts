import { apart, type Canvas, chance, clear, downwards, type Pen, picture } from './canvas.ts';
import { type Area, bridges, grass, ground, nearest, plants, river, road, sky } from './country.ts';
import type { Hour } from './hours.ts';
import { HORIZON, type Point, smooth } from './route.ts';
import { put, THINGS } from './scenery.ts';
import { type Land, THEMES } from './themes.ts';

// A whole land with a road through given points, for screens on which one travels from stop to stop.

const WIDTH = 472;
const HEIGHT = 640;
const DENSITY = 2;
/** How much smaller the land is than on maps, and where its sky begins. */
const SCALE = 0.42;
const TOP = HORIZON - 150 / SCALE;
/** Trees would be too small otherwise. */
const TREES = 1.3;

/** The river crosses the road once, half way between two stops. */
function riverOf(way: readonly Point[], area: Area): Point[] {
  const at = Math.floor(way.length / 2);
  const [from, to] = [way[at - 1], way[at]];
  const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
  // It runs across the road, and down to the side from which the road comes.
  const fall = to.x >= from.x ? 0.12 : -0.12;
  const y = (x: number) => middle.y + (x - middle.x) * fall;
  const xs = [-240, area.width * 0.2, middle.x, area.width * 0.8, area.width + 240].sort((a, b) => a - b);
  return xs.map((x, i) => ({ x, y: y(x) + (x === middle.x ? 0 : i % 2 ? 44 : -30) }));
}

/** Lanterns stand beyond the road, where they hide nothing of it. */
function lanterns(pen: Pen, stops: readonly Point[], water: readonly Point[], roll: () => number): void {
  for (let i = 1; i < stops.length; i++) {
    const [from, to] = [stops[i - 1], stops[i]];
    const length = Math.hypot(to.x - from.x, to.y - from.y) || 1;
    const away = (to.x > from.x ? 62 : -62) / length;
    const [x, y] = [
      (from.x + to.x) / 2 + (to.y - from.y) * away,
      (from.y + to.y) / 2 - (to.x - from.x) * away,
    ];
    if (nearest(water, x, y) > 90) put(pen, THINGS.lantern, x, y, '#ffffff', roll, 1.5);
  }
}

/** `stops` lie in a picture of 472 × 640, from the first to the last. */
export function roadScene(
  land: Land,
  stops: readonly Point[],
  house: string,
  seed: string,
  hour?: Hour,
): Canvas {
  const theme = hour?.of(THEMES[land]) ?? THEMES[land];
  const roll = chance(`road ${seed}`);
  const area = { width: WIDTH / SCALE, height: HEIGHT / SCALE + TOP };
  const onLand = stops.map(({ x, y }) => ({ x: x / SCALE, y: y / SCALE + TOP }));
  const [first = { x: area.width * 0.4, y: area.height * 0.6 }] = onLand;
  const last = onLand.at(-1) ?? first;
  // The road comes from below.
  const way = [
    { x: first.x + (first.x > area.width / 2 ? -160 : 160), y: area.height + 120 },
    ...(onLand.length ? onLand : [first]),
  ];
  const course = {
    path: smooth(way, 12, false).concat(last),
    river: smooth(riverOf(way, area), 24, false),
    closed: false,
  };
  return picture(WIDTH * DENSITY, HEIGHT * DENSITY, (pen) => {
    pen.scale(SCALE * DENSITY, SCALE * DENSITY);
    pen.translate(0, -TOP);
    sky(pen, theme, area, roll);
    ground(pen, theme, area, roll);
    grass(pen, theme, area, course, roll);
    road(pen, theme, course, roll);
    river(pen, theme, course, roll);
    bridges(pen, course);
    if (THINGS[house])
      put(
        pen,
        THINGS[house],
        last.x < area.width / 2 ? 150 : area.width - 130,
        HORIZON + 150,
        theme.roof,
        () => 0.6,
        2.1,
      );
    plants(pen, theme, area, course, roll, { size: TREES, houses: [] });
    lanterns(pen, way, course.river, roll);
    apart(pen, () => {
      pen.resetTransform();
      const height = HEIGHT * DENSITY;
      pen.fillStyle = downwards(
        pen,
        0,
        height,
        clear(theme.sky[0], 0.2),
        clear('#0d1420', 0),
        clear('#0d1420', 0.25),
      );
      pen.fillRect(0, 0, WIDTH * DENSITY, height);
      pen.scale(DENSITY, DENSITY);
      hour?.over?.(pen, WIDTH, HEIGHT, roll);
    });
  });
}
