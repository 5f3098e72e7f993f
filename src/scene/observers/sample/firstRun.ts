import type { MapData, MapNode, PathPoint, Row } from '#content/define';
import { chapterMap } from '#content/maps';
import { GuideConst } from '#core/tables/GuideConst';
import { FIRST_RUN_MAP } from '../../mapIds.ts';
import { SceneType } from '../../SceneType.ts';
import { NodeType } from '../nodeTypes.ts';
import type { ScriptNode } from '../script.ts';

/** The gardens of heaven. */
const LANDSCAPE = 17;
/** Skills that the warden of the gate strikes with: one makes the ground tremble, the other one tears it open. */
const ROAR = 6;
const MOUNTAIN_FALL = 10;
const WARDEN = 9001;
const FIRST_SKILL = 1;

const map = chapterMap(FIRST_RUN_MAP, { landscape: LANDSCAPE, groups: 10 });
/** The stretches of the road; the hero comes from the end of the last one. */
const road = map.role.nodes.map(({ paths }) => paths);
const endOf = (stretch: number) => road[stretch].at(-1)!;
const start = endOf(9);

interface Group {
  model: string;
  name: string;
  count: number;
  at: PathPoint;
  reach?: number;
  type?: number;
  npcs?: Row[];
}

function group(
  id: number,
  { model, name, count, at, reach = 70, type = NodeType.NONE, npcs }: Group,
): MapNode {
  const monsters = Array.from({ length: count }, (_, index) => {
    const angle = (index / count) * Math.PI * 2 + id;
    const place = {
      x: Math.round(at.x + Math.cos(angle) * reach),
      y: Math.round(at.y + Math.sin(angle) * reach * 0.7),
    };
    return { id: id * 100 + index, model, speed: 3, paths: [place] };
  });
  return { id, type, name, monsters, npcs };
}

const beside = ({ x, y }: PathPoint, dx: number, dy: number): PathPoint => ({ x: x + dx, y: y + dy });
const [bridge, gate] = [endOf(2), endOf(4)];

/** A dream of long ago: an immortal defends the gate of heaven, and loses. */
const script: ScriptNode[] = [
  // Heaven is under attack, and its guardian on the way.
  { stopAtk: true, movecx: start.x, movecy: start.y },
  {
    stopAtk: true,
    lock: true,
    pause: 1900,
    mountAnimation: { time: 100, beginAngle: 150, beginRadius: 300, posX: start.x, posY: start.y },
  },
  { stopAtk: true, story: 'dream_1' },
  { stopAtk: true, dropskillId: FIRST_SKILL },
  { stopAtk: true, guide: GuideConst.ID_NEWBIE_FRAME },
  { id: 1, paths: road[0] },
  { dropItem: true, paths: road[1].slice(0, 1) },
  // The small ones are not worth a blow.
  { shove: true, id: 2, paths: [...road[1].slice(1), ...road[2].slice(0, -1)] },
  { id: 7, paths: road[2].slice(-1) },
  // Somebody holds the bridge.
  { id: 3, paths: [beside(bridge, 20, 10)] },
  { stopAtk: true, atkid: WARDEN, skillid: ROAR, delay: 1500 },
  { id: 4, paths: [beside(bridge, 40, 20)], stopAtk: true },
  { stopAtk: true, atkid: WARDEN, skillid: MOUNTAIN_FALL, delay: 1900 },
  { stopAtk: true, story: 'dream_2' },
  { id: 5, paths: [...road[3], ...road[4].slice(0, -1)] },
  // What comes through the gate is too great for both of them.
  { id: 6, paths: road[4].slice(-1) },
  { stopAtk: true, movecx: gate.x, movecy: gate.y - 190 },
  { stopAtk: true, story: 'dream_3' },
  { stopAtk: true, eff: 'burst_red_5', effx: gate.x, effy: gate.y - 150 },
  { stopAtk: true, lock: true, eff: 'fire_red_5', effx: gate.x, effy: gate.y },
  { stopAtk: true, eff: 'light_gold_5', effx: gate.x, effy: gate.y },
];

const warden: Row = {
  id: WARDEN,
  name: 'Warden of the Bridge',
  model: 'elder_61',
  showName: true,
  ...beside(bridge, 125, -60),
};

const nodes: MapNode[] = [
  group(1, { model: 'ghost_6', name: 'Hollow Soldier', count: 4, at: endOf(0), type: NodeType.REALM }),
  group(2, { model: 'wolf_6', name: 'Hound of the Void', count: 6, at: road[1][2], reach: 60 }),
  group(3, {
    model: 'ghost_6',
    name: 'Hollow Soldier',
    count: 6,
    at: beside(bridge, 150, 40),
    npcs: [warden],
  }),
  group(4, { model: 'demon', name: 'Void Demon', count: 7, at: beside(bridge, 170, 40), npcs: [warden] }),
  group(5, { model: 'demon', name: 'Void Demon', count: 5, at: road[4][1] }),
  group(7, { model: 'golem_6', name: 'Siege Golem', count: 3, at: beside(bridge, 90, 50) }),
  group(6, {
    model: 'boss_dragon_6',
    name: 'The End of Days',
    count: 1,
    at: beside(gate, 0, -190),
    reach: 0,
  }),
];

export const firstRun: MapData = {
  ...map,
  type: SceneType.FIRST_RUN,
  loop: false,
  cx: gate.x,
  cy: gate.y,
  end: 'Heaven fell that day.|I fell with it.|A thousand years went by.|Then I opened my eyes.',
  role: { nodes: script as MapData['role']['nodes'], birth: [start] },
  nodes: Object.fromEntries(nodes.map((node) => [node.id, node])),
};

/** The hero of the dream has nothing in common with a beginner. */
const LOOKS: readonly (readonly [part: string, model: string, art: string])[] = [
  ['body', 'role1', 'hero_71'],
  ['body', 'role2', 'hero_72'],
  ['body', 'role_newbie1', 'hero_71'],
  ['body', 'role_newbie2', 'hero_72'],
  ['mount', 'mount_newbie1', 'qilin_6'],
];

export const heroPictures = (actions: readonly string[]): Record<string, string> =>
  Object.fromEntries(
    LOOKS.flatMap(([part, model, art]) =>
      actions.flatMap((action) =>
        ['json', 'png'].map((type) => [
          `avatar/${part}/${model}/${action}.${type}`,
          `avatar/${part}/${art}/${action}.${type}`,
        ]),
      ),
    ),
  );
