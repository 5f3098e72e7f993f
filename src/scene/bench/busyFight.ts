/**
 * The busiest fight: 20 monsters around the player, 10 robots with their followers, all effects. The same pictures,
 * moved by PixiJS alone, are the measure. Needs a page that the sample world serves.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { clock, type Stage } from '#engine';
import { answers } from '#engine/bench/answers';
import { type Figure, ratio } from '#engine/bench/compare';
import { scriptOnly } from '#engine/bench/scriptOnly';
import { startGame } from '#widgets/bench/startGame';
import { rolls } from '../battle/rolls.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import { RobotHandler } from '../fighters/RobotHandler.ts';
import { RobotVO } from '../fighters/RobotVO.ts';
import type { MapData } from '../MapData.ts';
import { Replay } from './Replay.ts';

const MONSTERS = 20;
const ROBOTS = 10;
const MODELS = ['70001', '70002', '70003', '70004'];
const CENTRE = { x: 900, y: 900 };
/** Nobody falls, so that it stays as busy as it is. */
const LIFE = 1e15;
/** How many times longer than PixiJS alone the fight may take. On a busy machine it lacks the caches more than PixiJS. */
const BOUND = 2;
/** Long enough for everybody to strike. */
const FRAMES_PER_TURN = 60;
/** Turns of both sides take about as long, so that whatever else the machine does meets both alike. */
const THEIR_FRAMES = FRAMES_PER_TURN * 1.5;
const TURNS = 40;
/** One trembles. */
const ROUNDS = 5;
const RECORDED_FRAMES = 240;
/** Seconds in which all pictures arrive, and the fight gets going. */
const WARM_UP = 12;

const around = (index: number, count: number, reach: number) => ({
  x: Math.round(CENTRE.x + Math.cos((index / count) * Math.PI * 2) * reach),
  y: Math.round(CENTRE.y + Math.sin((index / count) * Math.PI * 2) * reach * 0.7),
});

const map: MapData = {
  mapId: 100_001,
  resId: 1,
  w: 2048,
  h: 2048,
  layers: [{ resId: 1, w: 2048, h: 2048 }],
  role: { nodes: [{ id: 1, paths: [CENTRE] }] },
  nodes: {
    1: {
      id: 1,
      name: 'Crowd',
      monsters: Array.from({ length: MONSTERS }, (_, i) => ({
        id: i + 1,
        model: MODELS[i % MODELS.length],
        speed: 3,
        paths: [around(i, MONSTERS, 90 + (i % 3) * 30)],
      })),
    },
  },
};

const foes = () => Reflect.get(App.scene.scene!.obiter!, '_monsterDict') as BattleAvatarHandler[];

function keepAlive(): void {
  const fighters = [...foes(), App.player.playerHandler];
  for (const fighter of fighters) {
    const attr = fighter?.data?.attr;
    if (attr) attr.lefthp = attr.maxhp = LIFE;
  }
}

function addRobots(): void {
  for (let i = 0; i < ROBOTS; i++) {
    const record = Object.assign(new RobotVO(), {
      uid: `robot ${i}`,
      name: `Robot ${i}`,
      sex: 1 + (i % 2),
      ...around(i, ROBOTS, 190),
      pet: '50001',
      fere: '200011',
      fire: '50002',
    });
    const robot = GObj.create(RobotHandler, record as never);
    robot.showSkill = true;
    robot.selectedFoe = foes()[i];
  }
}

/** Lets the fight run until all its pictures are there. */
async function warmUp(): Promise<void> {
  for (let second = 0; second < WARM_UP; second++) {
    for (let i = 0; i < 10; i++) {
      clock.advance(100);
      keepAlive();
      await answers();
    }
    if (second === 1) addRobots();
  }
}

async function compare(stage: Stage): Promise<number> {
  rolls.seed = 1;
  App.scene.$enter({ data: map });
  // The bars have nothing to do with the fight.
  App.layer.uiLayer.removeFromParent();
  await warmUp();
  const frame = () => clock.advance(1000 / clock.frameRate);
  const replay = await Replay.create(stage.node, stage.stageWidth, stage.stageHeight);
  for (let i = 0; i < RECORDED_FRAMES; i++) {
    frame();
    replay.record();
  }
  replay.finish();
  const measure = () =>
    ratio(
      () => {
        for (let i = 0; i < FRAMES_PER_TURN; i++) frame();
        keepAlive();
      },
      () => {
        for (let i = 0; i < THEIR_FRAMES; i++) replay.play();
      },
      TURNS,
    );
  // By the first round the browser learns what is worth compiling.
  await measure();
  const values: number[] = [];
  for (let round = 0; round < ROUNDS; round++) values.push(await measure());
  replay.dispose();
  const value = values.sort((a, b) => a - b)[ROUNDS >> 1];
  return (value * THEIR_FRAMES) / FRAMES_PER_TURN;
}

export async function bench(): Promise<Figure[]> {
  const stage = await startGame();
  const value = await scriptOnly(() => compare(stage));
  stage.dispose();
  return [{ name: 'the busiest fight, against PixiJS alone', value, unit: '×', bound: BOUND }];
}
