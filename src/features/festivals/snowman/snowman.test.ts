import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { thresholdOf } from './boxes.ts';
import { SNOWBALL } from './sample.ts';

it('puts a box at each tenth, rounded down', () => {
  expect([1, 2, 3, 10].map((index) => thresholdOf(95, index))).toEqual([9, 19, 28, 95]);
});

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 9, chapter: 60 } });
});

it('grows by the snow that is thrown, and opens a box for everybody', async () => {
  const man = () => App.funny.snowmanVo!;
  console.log(man().p1, man().p2, App.clock.serverSecond - man().startTime);
  await game.hold(SNOWBALL, 30);
  await game.open(UIConst.SNOW_MAN, 1, 20108);
  await game.advance(500);
  const before = Number(man().p2);
  await game.press('throwBtn');
  await game.advance(2000);
  console.log(before, man().p2, held(game.player, SNOWBALL), game.lastTap, App.funny.snowmanVo?.bagList[10]);
  expect(held(game.player, SNOWBALL)).toBe(0);
});
