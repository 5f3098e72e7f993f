/** A fight that is only reckoned. Needs a page as `busyFight` does. */
import { App } from '#core/App';
import { clock } from '#engine';
import { type Figure, ratio } from '#engine/bench/compare';
import { scriptOnly } from '#engine/bench/scriptOnly';
import { smallWorld, USUAL_TURN } from '#engine/bench/smallWorld';
import { startGame } from '#widgets/bench/startGame';
import type { MapData } from '../MapData.ts';

const MINUTES = 10;
/** Turns of the yardstick that take about as long as a minute of the fight. */
const TURNS = 10;
/** 430 times faster than the clock. */
const SLOWEST = 2.3;
const GROUPS = 8;

const place = (group: number) => ({ x: 400 + group * 180, y: 600 + (group % 2) * 300 });

/** A chapter's map: the road goes round from group to group. */
const map: MapData = {
  mapId: 100_001,
  w: 2048,
  h: 2048,
  loop: true,
  role: { nodes: Array.from({ length: GROUPS }, (_, group) => ({ id: group, paths: [place(group)] })) },
  nodes: Object.fromEntries(
    Array.from({ length: GROUPS }, (_, group) => {
      const monsters = Array.from({ length: 4 }, (_, i) => ({
        id: group * 10 + i,
        model: '70001',
        paths: [{ x: place(group).x + i * 40, y: place(group).y }],
      }));
      return [group, { id: group, monsters }];
    }),
  ),
};

export async function bench(): Promise<Figure[]> {
  const stage = await startGame();
  return scriptOnly(async () => {
    App.scene.watched = false;
    Object.assign(App.player.playerAttrsInfo, { atk: 200, atkmax: 300, hp: 1e9, hit: 100 });
    App.scene.$enter({ data: map });
    clock.advance(60_000);
    const world = smallWorld();
    const turns = () => {
      for (let turn = 0; turn < TURNS; turn++) world();
    };
    turns();
    const minutes = await ratio(() => clock.advance(60_000), turns, MINUTES);
    const value = (minutes * TURNS * USUAL_TURN) / 60;
    stage.dispose();
    return [{ name: 'a second of a fight without a display', value, unit: 'ms', bound: SLOWEST }];
  });
}
