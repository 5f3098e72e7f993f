import type { MapData, PathPoint } from '#content/define';
import { arenaMap, chapterMap } from '#content/maps';
import { nameOf } from '#core/tasks/sample/chapters';
import { GMath } from '#core/text/GMath';
import { chapterBossMapId, chapterMapId } from '../../mapIds.ts';
import { SceneType } from '../../SceneType.ts';
import { NodeType } from '../nodeTypes.ts';
import { foesOf, landscapeOf } from './countries.ts';

/** How many stand in the groups along a road, so that no two fights in a row are alike. */
const SIZES = [3, 4, 3, 5, 4, 3, 5, 4];
const MOST = Math.max(...SIZES);
/** From here on others walk the road, too. */
const BUSY_FROM = 3;

/** Where the player stops before a group, so that it comes to him and not he into its middle. */
const BEFORE = 125;

/** The last point of a stretch lies before the group that waits at its end. */
function stopBefore({ paths }: MapData['role']['nodes'][number], from: PathPoint | undefined): void {
  const goal = paths.at(-1)!;
  const last = paths.at(-2) ?? from;
  if (last) paths[paths.length - 1] = GMath.towards(last.x, last.y, goal.x, goal.y, BEFORE);
}

/** The road of a chapter: groups of the country's creatures, over and over, until the player is done with it. */
export function chapterRoad(chapter: number): MapData {
  const foes = foesOf(chapter);
  const map = chapterMap(chapterMapId(chapter), {
    landscape: landscapeOf(chapter),
    place: nameOf(chapter),
    groups: SIZES.length,
    size: MOST,
    model: foes.map(([model]) => model),
  });
  for (const [index, node] of Object.values(map.nodes).entries()) {
    node.type = NodeType.TASK;
    node.name = foes[index % foes.length][1];
    node.monsters?.splice(SIZES[index]);
  }
  const { nodes } = map.role;
  for (const [index, node] of nodes.entries()) stopBefore(node, nodes.at(index - 1)?.paths.at(-1));
  return { ...map, robots: chapter < BUSY_FROM ? 0 : 2 };
}

/** Where the boss of a chapter is challenged. */
export function bossArena(chapter: number): MapData {
  return arenaMap(chapterBossMapId(chapter), SceneType.CHAPTER_BOSS, landscapeOf(chapter));
}

/** A place where players meet, and fight what none of them could beat alone. */
export function meetingPlace(mapId: number): MapData {
  const map = arenaMap(mapId, SceneType.MEETING, 16);
  const [{ x, y }] = map.role.nodes[0].paths;
  return { ...map, role: { ...map.role, birth: [{ x: x - 260, y: y + 60 }] } };
}

/** A fight on a map of any kind, so that what the kind does to every hit can be seen. It has nodes of all types. */
export function trial(mapId: number, type: number): MapData {
  const map = chapterMap(mapId, { type, exit: true, groups: 4, size: 4, model: ['wolf_2', 'golem_3'] });
  for (const [index, node] of Object.values(map.nodes).entries()) {
    node.type = Object.values(NodeType)[index];
    node.name = 'Sparring Partner';
  }
  return { ...map, loop: true };
}
