/*
 * Drives the robot walkers against a real scene and a hand-advanced clock, then checks the records
 * they are made from. A fresh game and map are set up before each test, since the walkers'
 * arrivals are scheduled through the scene.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { clock } from '#engine';
import { startGame } from '#test/startGame';
import { rolls } from '../battle/rolls.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import type { RobotHandler } from '../fighters/RobotHandler.ts';
import type { RouteNode } from '../MapData.ts';
import { MapRobotObiter } from './MapRobotObiter.ts';
import { robotOf } from './robotRecord.ts';

/**
 * The second entry has no way, so the stretches kept carry the node numbers 0, 2 and 3.
 */
const ROAD: RouteNode[] = [
  { paths: [{ x: 500, y: 500 }] },
  {},
  { paths: [{ x: 800, y: 500 }] },
  { paths: [{ x: 800, y: 900 }] },
];

beforeEach(async () => {
  await startGame();
  App.scene.watched = false;
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
});

function start(count: number) {
  const obiter = new MapRobotObiter();
  obiter.start(ROAD, count);
  // This is the live private map, so later arrivals and the clearing on disposal show up in it.
  const robots = Reflect.get(obiter, 'robots') as Map<number, RobotHandler>;
  return { obiter, robots };
}

it('lets robots come one after the other, and none once the map is left', () => {
  rolls.seed = 5;
  const { obiter, robots } = start(3);
  // The earliest arrival is at 200 + 500 = 700 ms, and three take at most 200 + 3 * 3000 = 9200
  // ms.
  clock.advance(690);
  expect(robots.size).toBe(0);
  while (robots.size < 3 && clock.now() < 9200) clock.advance(10);
  expect([...robots.keys()]).toEqual([2, 3, 4]);
  obiter.testRobot(9);
  obiter.dispose();
  // Disposal doesn't cancel arrivals already scheduled; a late call has to return without adding
  // anybody.
  obiter.testRobot(10);
  expect(robots.size).toBe(0);
});

it('leads each on until there is a foe, past nodes without a way, and round and round', () => {
  const { obiter, robots } = start(1);
  const foe = { x: 900, y: 900, isDie: false, data: {} } as BattleAvatarHandler;
  obiter.setBattleObiter({ getMonsterByNode: (index) => (index === 3 ? foe : null) });
  while (!robots.size) clock.advance(10);
  const robot = robots.get(2)!;
  const node = () => Reflect.get(robot, '_nodeid');
  const seen = [node()];
  for (let i = 0; i < 400 && !robot.selectedFoe; i++) {
    clock.advance(50);
    if (node() !== seen.at(-1)) seen.push(node());
  }
  expect([seen, robot.selectedFoe]).toEqual([[0, 2, 3], foe]);
  // No node lies beyond 4 and no foe is there, so the search falls back to the first stretch, node
  // 0.
  obiter.actionHandler(robot, 4);
  expect(node()).toBe(0);
});

test.each([
  { grade: StaticData.ROBOT_AVATAR_LV, sect: false, body: '2000' },
  { grade: StaticData.ROBOT_AVATAR_LV + 1, sect: true, body: StaticData.ROBOT_BODY_ID },
  { grade: StaticData.ROBOT_AVATAR_RANDOM_LV + 1, sect: true, body: '2000' },
])('a robot beside a player of level $grade looks the part', ({ grade, sect, body }) => {
  Object.assign(App.playerVo, { grade, ssite: 'S1.' });
  const robot = robotOf(2, { x: 1, y: 2 });
  expect([robot.fid > 0, robot.b.startsWith(body), robot.name.startsWith('S1.')]).toEqual([sect, true, true]);
});
