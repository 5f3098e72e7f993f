/*
 * Paints a landscape in layers: sky and mountains, ground, grass, terraces, water, road, bridges
 * and plants. Each exported painter covers what is already there, so the caller's order decides
 * what is seen: the ground has to follow the sky to hide the feet of the mountains, and a bridge
 * has to follow road and river. `Course` tells grass and plants where to keep clear, and `share`
 * fits the number of things to the area. Chance comes from the `roll` handed in, so one more or
 * one fewer call of it changes everything that is rolled afterwards.
 */
import { apart, chance, clear, darker, disc, downwards, lighter, mix, outwards, type Pen } from './canvas.ts';
import { mist } from './cloudSea.ts';
import { HORIZON, LAND, type Point, smooth } from './route.ts';
import { put, THINGS } from './scenery.ts';
import type { Theme } from './themes.ts';

/** Where the road and the river run, to keep trees off them. */
export interface Course {
  /**
   * Distances are measured to these points and not to the lines between them, so they must lie
   * close together compared with the widths below.
   */
  path: readonly Point[];
  river: readonly Point[];
  /** The road leads back to its start. */
  closed: boolean;
}

/** Half their widths. */
const ROAD = 40;
const RIVER = 62;

/** How far the land reaches to the right and down. */
export interface Area {
  width: number;
  height: number;
}
/** How much there is to paint, compared with a whole map. */
const share = ({ width, height }: Area) => (width * height) / (LAND * LAND);

/**
 * Compares squares and takes one root at the end. Without points the answer is infinity, so a land
 * without a river keeps nothing away from it.
 */
export function nearest(points: readonly Point[], x: number, y: number): number {
  let best = Number.POSITIVE_INFINITY;
  for (const point of points) best = Math.min(best, (point.x - x) ** 2 + (point.y - y) ** 2);
  return Math.sqrt(best);
}

function stroke(pen: Pen, points: readonly Point[], width: number, colour: string, closed = false): void {
  pen.beginPath();
  for (const { x, y } of points) pen.lineTo(x, y);
  if (closed) pen.closePath();
  pen.lineWidth = width;
  pen.lineCap = 'round';
  pen.lineJoin = 'round';
  pen.strokeStyle = colour;
  pen.stroke();
}

function nightLights(pen: Pen, { width }: Area, moon: number, colour: string): void {
  // A sequence of its own: the stars use up nothing of the caller's `roll`, and a night sky of the
  // same width has the same ones.
  const roll = chance('stars');
  for (let i = 0; i < 220; i++)
    disc(
      pen,
      roll() * width,
      roll() ** 1.4 * HORIZON * 0.8,
      0.8 + roll() * 1.5,
      clear('#ffffff', 0.3 + roll() * 0.6),
    );
  // The light sits up and to the left of the middle, which makes the disc look like a ball.
  disc(pen, moon, 110, 58, outwards(pen, moon - 18, 92, 90, '#ffffff', colour, '#c8cfe8'));
  for (const [x, y, size] of [
    [-18, 12, 11],
    [14, -16, 8],
    [20, 20, 6],
  ])
    disc(pen, moon + x, 110 + y, size, '#a9b4d83d');
}

export function sky(pen: Pen, theme: Theme, area: Area, roll: () => number): void {
  const { width } = area;
  pen.fillStyle = downwards(pen, 0, HORIZON, ...theme.sky);
  // Reaches 80 below the horizon because the edge of the ground waves up to 23 around it; no gap
  // can show between them.
  pen.fillRect(0, 0, width, HORIZON + 80);
  const sun = width * (0.25 + roll() * 0.5);
  disc(
    pen,
    sun,
    150,
    260,
    outwards(pen, sun, 150, 260, theme.sun, clear(theme.sun, 0.35), clear(theme.sun, 0)),
  );
  // The moon takes the place of the sun, whose wide glow stays around it as a halo.
  if (theme.night) nightLights(pen, area, sun, theme.sun);
  for (let i = 0; i < 16; i++) {
    const [x, y, size] = [roll() * width, 30 + roll() * 190, 30 + roll() * 50];
    // A sequence for each cloud, so that the number of puffs in `mist` has no effect on the hills
    // rolled after it.
    mist(pen, x, y, size * 5, chance(`cloud${i}`), lighter(theme.sky[1], 0.5));
  }
  // From the farthest range to the nearest, as each one covers the feet of those before it.
  for (const [range, colour] of theme.hills.entries())
    mountains(pen, colour, theme.sky[1], range, roll, width);
}

/** One range of mountains, with light on the slopes that face it and mist at its feet. */
export function mountains(
  pen: Pen,
  colour: string,
  mist: string,
  range: number,
  roll: () => number,
  width = LAND,
): void {
  // Higher ranges stand lower in the picture and are flatter: heights are 250, 184, 118 and 52 for
  // 0 to 3, and from 4 on they would turn negative. `mist` is a colour here and hides the function
  // of that name.
  const foot = HORIZON - 60 + range * 45;
  const height = 250 - range * 66;
  const step = 46 - range * 6;
  const tops: Point[] = [];
  for (let x = -step; x <= width + step; x += step) {
    // The absolute sine makes a row of humps, about 660 apart in range 0, and the power widens the
    // valleys. The roll below roughens them into small tops.
    const peak = Math.abs(Math.sin(x / (210 + range * 40) + range * 2.1)) ** 1.4;
    tops.push({ x, y: foot - height * (0.25 + peak * 0.75) + roll() * 40 });
  }
  pen.beginPath();
  pen.moveTo(-step, foot + 120);
  for (const { x, y } of tops) pen.lineTo(x, y);
  pen.lineTo(width + step, foot + 120);
  pen.closePath();
  pen.fillStyle = downwards(pen, foot - height, foot + 30, colour, mix(colour, mist, 0.7));
  pen.fill();
  // The slopes that fall to the right lie in shade, down to the next valley.
  for (let i = 1; i < tops.length - 1; i++) {
    // Goes on with local tops alone, those that are no lower than either neighbour.
    if (tops[i].y > tops[i - 1].y || tops[i].y > tops[i + 1].y) continue;
    const { x, y } = tops[i];
    pen.beginPath();
    pen.moveTo(x, y);
    let end = i + 1;
    // Follows the ridge down until it rises again, so `end - 1` is the valley. The shade then
    // drops below the foot and curves back to just left of the top, a third of the way down.
    for (; end < tops.length && tops[end].y >= tops[end - 1].y; end++) pen.lineTo(tops[end].x, tops[end].y);
    pen.lineTo(tops[end - 1].x, foot + 60);
    pen.quadraticCurveTo(x + step * 0.9, (y + foot) / 2 + 30, x - step * 0.1, (y * 2 + foot) / 3);
    pen.closePath();
    pen.fillStyle = downwards(pen, y, foot + 20, clear(darker(colour, 0.45), 0.3), clear(colour, 0));
    pen.fill();
  }
}

export function ground(pen: Pen, theme: Theme, area: Area, roll: () => number): void {
  const { width, height } = area;
  const edge: Point[] = [];
  for (let x = 0; x <= width; x += 32)
    edge.push({ x, y: HORIZON + Math.sin(x / 190) * 16 + Math.sin(x / 71) * 7 });
  pen.beginPath();
  pen.moveTo(0, height);
  for (const { x, y } of edge) pen.lineTo(x, y);
  pen.lineTo(width, height);
  pen.closePath();
  pen.fillStyle = downwards(pen, HORIZON, HORIZON + 420, mix(theme.ground, theme.sky[1], 0.3), theme.ground);
  pen.fill();
  apart(pen, () => {
    // Clips to the ground filled above. The patches are up to 270 in radius and may have their
    // middle at the horizon, so they would otherwise colour the sky.
    pen.clip();
    for (let i = 0; i < 150 * share(area); i++) {
      const [x, y, size] = [roll() * width, HORIZON + roll() * (height - HORIZON), 80 + roll() * 190];
      const tone = roll() < 0.55 ? lighter(theme.ground, 0.3) : darker(theme.ground, 0.22);
      apart(pen, () => {
        pen.translate(x, y);
        pen.scale(1, 0.55);
        disc(pen, 0, 0, size, outwards(pen, 0, 0, size, clear(tone, 0.34), clear(tone, 0)));
      });
    }
  });
}

/** Short blades of grass, a few thousand in each of some tones. */
export function grass(pen: Pen, theme: Theme, area: Area, course: Course, roll: () => number): void {
  const { width, height } = area;
  for (const tone of [
    darker(theme.ground, 0.2),
    darker(theme.ground, 0.1),
    lighter(theme.ground, 0.25),
    lighter(theme.ground, 0.45),
  ]) {
    // One path for each tone: thousands of blades are drawn with a single stroke, and where they
    // cross the colour does not add up. Blades are not kept off road and river, which therefore
    // have to be painted later.
    pen.beginPath();
    for (let i = 0; i < 1900 * share(area); i++) {
      const [x, y] = [roll() * width, HORIZON + 20 + roll() * (height - HORIZON)];
      for (const lean of [-3, 0, 3]) {
        pen.moveTo(x + lean * 0.6, y);
        pen.lineTo(x + lean * 1.5, y - 5 - roll() * 4);
      }
    }
    pen.strokeStyle = clear(tone, 0.6);
    pen.lineWidth = 1.3;
    pen.stroke();
  }
  for (let i = 0; i < 260 * share(area); i++) {
    const [x, y] = [roll() * width, HORIZON + 50 + roll() * (height - HORIZON)];
    // Flowers stray up to 25 from this point, and their petals 4 more. With 92 to the river they
    // still stay out of the water, which is 62 wide on either side.
    if (nearest(course.river, x, y) < RIVER + 30 || nearest(course.path, x, y) < ROAD) continue;
    const colour = theme.flowers[Math.floor(roll() * theme.flowers.length)];
    for (let flower = 0; flower < 5; flower++) {
      const [fx, fy] = [x + (roll() - 0.5) * 44, y + (roll() - 0.5) * 24];
      for (let petal = 0; petal < 5; petal++) {
        // Five steps of 1.257 make 6.285, about one full turn.
        disc(pen, fx + Math.cos(petal * 1.257) * 2.1, fy + Math.sin(petal * 1.257) * 1.7, 1.7, colour);
      }
      disc(pen, fx, fy, 1.2, '#f0b83c');
    }
  }
}

/** A step in the ground with a rock face towards us. */
export function terrace(
  pen: Pen,
  theme: Theme,
  x: number,
  y: number,
  size: number,
  roll: () => number,
): void {
  const height = 44 + roll() * 22;
  const corners = Array.from({ length: 11 }, (_, i) => {
    const [angle, reach] = [(i / 11) * Math.PI * 2, size * (0.8 + roll() * 0.3)];
    return { x: x + Math.cos(angle) * reach * 1.35, y: y + Math.sin(angle) * reach * 0.62 };
  });
  const edge = smooth(corners, 6);
  // Paints the same outline again, moved down by `drop`; shadow, rock and top are all made with
  // it.
  const fill = (drop: number, colour: Pen['fillStyle']) => {
    pen.beginPath();
    for (const point of edge) pen.lineTo(point.x, point.y + drop);
    pen.closePath();
    pen.fillStyle = colour;
    pen.fill();
  };
  fill(height + 12, clear('#101c26', 0.2));
  // Stacks the outline from the bottom up, each layer leaving a strip of 3 of the one below. At a
  // height of 60 these are 20 layers, from the darkest at the foot to nearly the lightest under
  // the rim.
  for (let drop = height; drop > 0; drop -= 3)
    fill(drop, mix(darker(theme.cliff, 0.42), lighter(theme.cliff, 0.16), 1 - drop / height));
  pen.lineWidth = 2;
  for (const point of edge) {
    // Points behind the middle are skipped, as their cracks would lie under the top painted next.
    // A quarter of the others stay without one.
    if (point.y < y || roll() < 0.25) continue;
    pen.beginPath();
    pen.moveTo(point.x, point.y + 4);
    pen.lineTo(point.x + (roll() - 0.5) * 10, point.y + height * (0.45 + roll() * 0.5));
    pen.strokeStyle = clear(roll() < 0.5 ? '#000000' : '#ffffff', 0.16);
    pen.stroke();
  }
  const top = lighter(theme.ground, 0.1);
  fill(0, downwards(pen, y - size * 0.6, y + size * 0.6, mix(top, '#ffffff', 0.16), top));
  pen.beginPath();
  for (const point of edge) pen.lineTo(point.x, point.y);
  pen.closePath();
  pen.strokeStyle = clear(lighter(theme.ground, 0.55), 0.8);
  pen.lineWidth = 3;
  pen.stroke();
}

/** Its light falls far over the banks, and cooling crust drifts on it. */
function lavaRiver(pen: Pen, theme: Theme, { river: line }: Course, roll: () => number): void {
  // Six faint strokes, 280 down to 150 wide, lie on each other. Their opacity adds up from 7% at
  // the outside to about 35% next to the shore.
  for (let width = 6; width > 0; width--) stroke(pen, line, RIVER * 2 + width * 26, clear(theme.water, 0.07));
  stroke(pen, line, RIVER * 2 + 14, theme.shore);
  for (const [width, colour] of [
    [2, '#8f1f10'],
    [1.84, '#d8481a'],
    [1.5, theme.water],
    [1.05, '#ffa63a'],
    [0.5, '#ffd566'],
  ] as const)
    stroke(pen, line, RIVER * width, colour);
  for (let i = 0; i < 150; i++) {
    // Needs at least one point in the river, here as in `river`. The crust strays up to 40 each
    // way, which is at most 57 from its point and within the half width of 62.
    const at = line[Math.floor(roll() * line.length)];
    const [x, y] = [at.x + (roll() - 0.5) * RIVER * 1.3, at.y + (roll() - 0.5) * RIVER * 1.3];
    const size = 5 + roll() * 13;
    pen.beginPath();
    pen.ellipse(x, y, size, size * 0.45, roll() - 0.5, 0, Math.PI * 2);
    pen.fillStyle = roll() < 0.55 ? '#5a1c14d0' : '#fff0a880';
    pen.fill();
  }
}

export function river(pen: Pen, theme: Theme, course: Course, roll: () => number): void {
  if (theme.lava) {
    lavaRiver(pen, theme, course, roll);
    return;
  }
  const { river: line } = course;
  // Each stroke is narrower than the one before and leaves its rim visible: 164, 146, 129, 120, 94
  // and 56 wide. In another order the wide ones would hide the rest.
  stroke(pen, line, RIVER * 2 + 40, clear(theme.shore, 0.5));
  stroke(pen, line, RIVER * 2 + 22, theme.shore);
  stroke(pen, line, RIVER * 2 + 5, darker(theme.water, 0.2));
  stroke(pen, line, RIVER * 2 - 4, lighter(theme.water, 0.22));
  stroke(pen, line, RIVER * 2 - 30, theme.water);
  stroke(pen, line, RIVER * 0.9, mix(theme.water, darker(theme.water, 0.25), 0.5));
  pen.lineCap = 'round';
  for (let i = 0; i < 260; i++) {
    const at = line[Math.floor(roll() * line.length)];
    const [x, y, length] = [
      at.x + (roll() - 0.5) * RIVER * 1.5,
      at.y + (roll() - 0.5) * RIVER * 1.5,
      8 + roll() * 22,
    ];
    pen.beginPath();
    pen.moveTo(x - length, y);
    pen.quadraticCurveTo(x, y - 4, x + length, y);
    pen.strokeStyle = clear('#ffffff', 0.15 + roll() * 0.4);
    pen.lineWidth = 1.6;
    pen.stroke();
  }
  for (let i = 0; i < 46; i++) {
    const at = line[Math.floor(roll() * line.length)];
    const side = roll() < 0.5 ? -1 : 1;
    // Both shifts share one sign, so a leaf lies to the lower right or upper left of its point, at
    // least 31 sideways and 25 up or down, which keeps it off the line itself.
    lotus(
      pen,
      at.x + side * RIVER * (0.5 + roll() * 0.35),
      at.y + side * RIVER * (0.4 + roll() * 0.3),
      roll() < 0.45,
    );
  }
}

export function lotus(pen: Pen, x: number, y: number, blooms: boolean): void {
  pen.beginPath();
  pen.moveTo(x, y);
  // Leaves half a radian open on the right; closing the path through the middle turns that into
  // the notch of the leaf.
  pen.ellipse(x, y, 13, 7.5, 0, 0.4, Math.PI * 2 - 0.1);
  pen.closePath();
  pen.fillStyle = '#5fa860';
  pen.fill();
  pen.strokeStyle = '#a4d88a';
  pen.lineWidth = 1;
  pen.stroke();
  if (!blooms) return;
  // The middle petal comes last to lie over the other two, and its `dx` of 0 also picks the paler
  // colour.
  for (const [dx, lean] of [
    [-5, -0.6],
    [5, 0.6],
    [0, 0],
  ]) {
    pen.beginPath();
    pen.ellipse(x + dx, y - 7, 3.4, 7, lean, 0, Math.PI * 2);
    pen.fillStyle = dx ? '#f7a8c4' : '#ffd8e6';
    pen.fill();
  }
}

export function road(pen: Pen, theme: Theme, { path, closed }: Course, roll: () => number): void {
  stroke(pen, path, ROAD * 2 + 16, clear(darker(theme.ground, 0.3), 0.35), closed);
  stroke(pen, path, ROAD * 2, darker(theme.path, 0.14), closed);
  // Blots along the rim break up its straight edge. They must come before the narrower, lighter
  // strokes, which cover their inner halves.
  for (const { x, y } of path) {
    for (let i = 0; i < 5; i++) {
      const angle = roll() * Math.PI * 2;
      disc(
        pen,
        x + Math.cos(angle) * ROAD * 0.94,
        y + Math.sin(angle) * ROAD * 0.9,
        4 + roll() * 8,
        darker(theme.path, 0.14),
      );
    }
  }
  stroke(pen, path, ROAD * 1.7, theme.path, closed);
  stroke(pen, path, ROAD * 0.9, clear(lighter(theme.path, 0.4), 0.5), closed);
  for (const { x, y } of path) {
    for (let i = 0; i < 7; i++) {
      const [sx, sy, size] = [
        x + (roll() - 0.5) * ROAD * 1.6,
        y + (roll() - 0.5) * ROAD * 1.6,
        4 + roll() * 8,
      ];
      pen.beginPath();
      pen.ellipse(sx, sy, size, size * 0.55, 0, 0, Math.PI * 2);
      pen.fillStyle = clear(roll() < 0.5 ? darker(theme.path, 0.25) : lighter(theme.path, 0.5), 0.35);
      pen.fill();
    }
  }
}

/** Planks wherever the road meets the river. */
export function bridges(pen: Pen, { path, river: line }: Course): void {
  const wet = path.map(({ x, y }) => nearest(line, x, y) < RIVER + 26);
  // Begins where a wet point follows a dry one, counting round the end of the list, so that a
  // bridge across the seam of a closed road stays whole. With points 0, 3 and 4 of five wet it
  // starts at 3 and makes one bridge of 3, 4, 0. If no such point exists, nothing is drawn.
  const start = wet.findIndex((here, i) => here && !wet[(i + wet.length - 1) % wet.length]);
  let planks: Point[] = [];
  for (let i = 0; i <= path.length && start >= 0; i++) {
    const at = (start + i) % path.length;
    if (wet[at] && i < path.length) planks.push(path[at]);
    else if (planks.length) {
      bridge(pen, planks);
      planks = [];
    }
  }
}

function bridge(pen: Pen, line: Point[]): void {
  // A single point has no direction to lay planks across.
  if (line.length < 2) return;
  pen.lineCap = 'butt';
  const draw = (width: number, colour: string, drop = 0) => {
    pen.beginPath();
    for (const { x, y } of line) pen.lineTo(x, y + drop);
    pen.lineWidth = width;
    pen.strokeStyle = colour;
    pen.stroke();
  };
  // Shadow, side and deck are the same line at a smaller and smaller drop, so each must cover the
  // one before.
  draw(ROAD * 2 + 8, '#10202c55', 14);
  draw(ROAD * 2 + 8, '#6a3f2a', 6);
  draw(ROAD * 2 + 6, '#8f5a3a');
  draw(ROAD * 2 - 6, '#c48f5c');
  for (let i = 1; i < line.length; i++) {
    const [a, b] = [line[i - 1], line[i]];
    // The 1 stands in when two points coincide and keeps the divisions below from giving NaN.
    const length = Math.hypot(b.x - a.x, b.y - a.y) || 1;
    // A vector across the segment, as long as half the road. From (0, 0) to (30, 40) the length is
    // 50 and the vector (-32, 24); planks then lie at 0, 11, 22, 33 and 44.
    const [nx, ny] = [(-(b.y - a.y) / length) * ROAD, ((b.x - a.x) / length) * ROAD];
    for (let d = 0; d < length; d += 11) {
      const [x, y] = [a.x + ((b.x - a.x) * d) / length, a.y + ((b.y - a.y) * d) / length];
      pen.beginPath();
      pen.moveTo(x - nx * 0.94, y - ny * 0.94);
      pen.lineTo(x + nx * 0.94, y + ny * 0.94);
      pen.strokeStyle = '#7d4f3077';
      pen.lineWidth = 2;
      pen.stroke();
    }
    for (const side of [1, -1]) {
      const [x, y] = [a.x + nx * side, a.y + ny * side];
      pen.fillStyle = '#a8382f';
      pen.fillRect(x - 3, y - 18, 6, 22);
      disc(pen, x, y - 19, 4, '#e8c27a');
      pen.beginPath();
      pen.moveTo(x, y - 12);
      pen.lineTo(b.x + nx * side, b.y + ny * side - 12);
      pen.strokeStyle = '#c2483a';
      pen.lineWidth = 4;
      pen.stroke();
    }
  }
}

export function plants(
  pen: Pen,
  theme: Theme,
  area: Area,
  course: Course,
  roll: () => number,
  {
    size = 1,
    houses = ['pagoda', 'pavilion', 'gate', 'pavilion'],
  }: { size?: number; houses?: string[] } = {},
): void {
  const { width, height } = area;
  const things: { x: number; y: number; draw: () => void }[] = [];
  // Notes the thing and draws it later. What `put` takes from `roll` therefore comes after all
  // places are chosen, in drawing order.
  const stand = (name: string, colour: string, x: number, y: number, scale = 1) =>
    things.push({ x, y, draw: () => put(pen, THINGS[name], x, y, colour, roll, scale * size) });
  // Tests the foot and also a point `tall` above it, so that a crown does not hide the road
  // behind. A large tree needs more than 88 at its foot and 66 at 90 above. Distances up and down
  // between things count 1.6 times, so they may stand closer behind one another than side by side.
  const free = (x: number, y: number, room: number, tall: number) =>
    nearest(course.river, x, y) > RIVER + 34 &&
    nearest(course.path, x, y) > room &&
    nearest(course.path, x, y - tall) > room * 0.75 &&
    things.every((other) => Math.hypot(other.x - x, (other.y - y) * 1.6) > 34);

  // A copy, because `shift` empties it and the list belongs to the caller. Houses go first, while
  // the land is free; those without a place after 400 tries are left out.
  const left = [...houses];
  for (let tries = 0; tries < 400 && left.length; tries++) {
    const [x, y] = [150 + roll() * (width - 300), HORIZON + 240 + roll() * (height - HORIZON - 300)];
    if (!free(x, y, 135, 130) || things.some((other) => Math.hypot(other.x - x, other.y - y) < 380)) continue;
    stand(left.shift()!, theme.roof, x, y, 1.1);
  }
  for (let i = 0; i < 620 * share(area); i++) {
    const [x, y] = [roll() * width, HORIZON + 25 + roll() ** 0.9 * (height - HORIZON)];
    const large = roll() < 0.62;
    const list = large ? theme.trees : theme.small;
    // The power favours the front of the list: of four kinds the first gets about 40% instead of
    // 25%.
    const [name, colour] = list[Math.floor(roll() ** 1.5 * list.length)];
    // Trees gather in groves and leave glades.
    const grove = Math.sin(x / 170 + 1) + Math.cos(y / 150) + roll() * 1.1;
    if (large && grove < 0.5) continue;
    if (free(x, y, large ? 88 : 56, large ? 90 : 20)) stand(name, colour, x, y, large ? 1 : 0.9);
  }
  // From the back to the front, so that what stands nearer covers what is behind it.
  for (const { draw } of things.sort((a, b) => a.y - b.y)) draw();
}
