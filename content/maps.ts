import { StaticData } from '#core/tables/StaticData';
import { LAND, type Point, routeOf, smooth } from './art/route.ts';
import type { MapData, MapNode, PathPoint } from './define.ts';

/** How many landscapes the maps share: two for each kind of country. */
const LANDSCAPES = 18;
/** What people call them, by the kind of country. */
const NAMES = [
  'Peach_Valley',
  'Bamboo_Sea',
  'Maple_Hills',
  'Snow_Peaks',
  'Lotus_Lakes',
  'Red_Canyon',
  'Moonlit_Garden',
  'Ember_Caves',
  'Jade_Heaven',
];
const CORNERS = 10;
const STEPS = 3;
const CHAPTER_MAP = 1;

export interface MapOptions {
  /** The kind of scene; 1 is a chapter's own map. */
  type?: number;
  /** One of the painted landscapes, from 1 on. */
  landscape?: number;
  /** Groups of monsters along the road, 10 at most, and how many stand in each. */
  groups?: number;
  size?: number;
  /** What the monsters look like: one model for all, or one for each group. */
  model?: string | readonly string[];
  name?: string;
  /** The name of the place, as players read it; that of its country without one. */
  place?: string;
  /** Their attribute template; without one they have those of the chapter. */
  attr?: number;
  /** The last group is one strong foe. */
  boss?: { model: string; name: string; attr?: number };
  /** The road begins anew at its end. */
  loop?: boolean;
  exit?: MapData['exit'];
}

const FOES = ['70001', '70002', '70003', '70004', '70005', '70006', '70007', '70008', '70009', '70010'];

/** A map on a painted landscape, with groups of monsters that wait along its road. */
export function chapterMap(mapId: number, options: MapOptions = {}): MapData {
  const { type = CHAPTER_MAP, groups = 8, size = 4, name = '', attr, boss, exit } = options;
  const landscape = options.landscape ?? 1 + (mapId % LANDSCAPES);
  const corners = routeOf(landscape, CORNERS);
  const road = smooth(corners, STEPS).map(({ x, y }) => ({ x: Math.round(x), y: Math.round(y) }));
  const models = [options.model ?? [FOES[mapId % FOES.length], FOES[(mapId + 3) % FOES.length]]].flat();
  const nodes: Record<number, MapNode> = {};
  const way: MapData['role']['nodes'] = [];
  for (let id = 1; id <= Math.min(groups, CORNERS); id++) {
    // Each leg ends at the next corner, where the group waits.
    const leg = road.slice((id - 1) * STEPS + 1, id * STEPS + 1);
    way.push({ id, paths: leg.length ? leg : [road[0]] });
    const isBoss = boss !== undefined && id === Math.min(groups, CORNERS);
    const place = way[id - 1].paths.at(-1)!;
    nodes[id] = {
      id,
      name: isBoss ? boss.name : name,
      monsters: isBoss
        ? [monster(id, 0, { model: boss.model, attr: boss.attr ?? attr }, place, 1)]
        : Array.from({ length: size }, (_, i) =>
            monster(id, i, { model: models[(id - 1) % models.length], attr }, place, size),
          ),
    };
  }
  return {
    mapId,
    resId: landscape,
    nameicon: options.place?.replaceAll(' ', '_') ?? NAMES[landscape % NAMES.length],
    w: LAND,
    h: LAND,
    type,
    loop: options.loop ?? type === CHAPTER_MAP,
    ...(exit && { exit }),
    cx: road[0].x,
    cy: road[0].y,
    layers: [{ resId: landscape, w: LAND, h: LAND }],
    role: { nodes: way },
    nodes,
  };
}

/** Bars lie over the lower half of the stage, so that great foes are best seen in the upper half of a map. */
const ARENA_Y = 1000;

/** A map with nothing but a place to fight at, beside the road of its landscape: where the server has its bosses. */
export function arenaMap(mapId: number, type: number, landscape = 1 + (mapId % LANDSCAPES)): MapData {
  const map = chapterMap(mapId, { type, landscape, groups: CORNERS });
  const places = map.role.nodes.map(({ paths }) => paths.at(-1)!);
  const [place] = places.sort((a, b) => Math.abs(a.y - ARENA_Y) - Math.abs(b.y - ARENA_Y));
  return { ...map, exit: true, cx: place.x, cy: place.y, role: { nodes: [{ paths: [place] }] }, nodes: {} };
}

/** From the player's place to that of whoever he meets. */
const OPPOSITE = { x: 190, y: -30 };

/** The same with a place of birth for each side of a duel. */
export function duelMap(mapId: number, type: number, landscape?: number): MapData {
  const { role, ...map } = arenaMap(mapId, type, landscape);
  const [own] = role.nodes[0].paths;
  return { ...map, role: { ...role, birth: [own, { x: own.x + OPPOSITE.x, y: own.y + OPPOSITE.y }] } };
}

/** A map for a war: a place of birth for each side at its end of the land, and places between them to fight for. */
export function warMap(
  mapId: number,
  type: number,
  places = 1,
  landscape = 1 + (mapId % LANDSCAPES),
): MapData {
  const [own, ...between] = routeOf(landscape, CORNERS).sort((a, b) => a.x - b.x);
  const other = between.pop()!;
  const at = (index: number) => between[Math.floor(((index + 0.5) / places) * between.length)];
  const nodes = Array.from({ length: places }, (_, index) => ({ paths: [at(index)] }));
  return { ...arenaMap(mapId, type, landscape), cx: own.x, cy: own.y, role: { nodes, birth: [own, other] } };
}

interface Look {
  model: string;
  attr?: number;
}

/** The members of a group stand around its place. */
function monster(group: number, index: number, { model, attr }: Look, place: Point, count: number) {
  const angle = (index / count) * Math.PI * 2 + group;
  const reach = count > 1 ? 75 : 0;
  const at: PathPoint = {
    x: Math.round(place.x + Math.cos(angle) * reach),
    y: Math.round(place.y + Math.sin(angle) * reach * 0.7),
  };
  const speed = Math.max(1, StaticData.ROLE_SPEED - 2);
  return { id: group * 100 + index + 1, model, speed, ...(attr !== undefined && { attr }), paths: [at] };
}
