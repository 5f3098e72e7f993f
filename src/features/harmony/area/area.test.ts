import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { AreaOp, BAG_GOLD } from './areas.ts';

let game: TestGame;
const shown = (...parts: string[]) => parts.filter((part) => findPart(game.stage, part));

async function play(start: object): Promise<void> {
  game = await startGame({ startAs: start as never });
  await game.open(UIConst.DARK_SHADOW);
  await game.advance(500);
}

/** The red bag of the day waits for whoever enters. */
async function openBag(): Promise<void> {
  await game.until(() => !!findPart(game.stage, 'openBtn'), 'the red bag');
  await game.press('openBtn');
}

beforeEach(() => vi.restoreAllMocks());

it('says what the area asks for, and shows its parts to whoever has entered', async () => {
  await play({ chapter: 60, day: 5 });
  expect(shown('condLab1', 'enterBtn', 'areaList', 'challengeBtn')).toEqual(['condLab1']);
  await play({ chapter: 100, day: 31 });
  expect(shown('enterBtn', 'areaList')).toEqual(['enterBtn']);
  await game.press('enterBtn');
  expect(shown('enterBtn', 'areaList', 'challengeBtn')).toEqual(['areaList', 'challengeBtn']);
  expect([2, 4].map(App.harmony.checkIsActive, App.harmony)).toEqual([false, false]);
  await game.press('areaList.1');
  expect(App.harmony.checkIsActive(2)).toBe(true);
});

it('gives the area to whoever beats its holder, and lets others wait for their next try', async () => {
  await play({ chapter: 300, day: 31 });
  await game.press('enterBtn');
  await openBag();
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  game.receive(30007, { kingInfo: { uid: 3, name: 'Bai Feng', cap: 5 }, nextChallengeTime: 0 });
  await game.press('challengeBtn');
  await game.advance(1500);
  expect(findPart(game.stage, 'resultLab')).toBeDefined();
  const { uid } = App.playerVo;
  const holds = String(App.harmony.dsaInfo.kingInfo?.uid) === String(uid);
  await game.press('confirmBtn');
  // The holder has nobody to challenge; whoever has lost waits for a minute.
  expect(shown('challengeBtn', 'cdLab')).toEqual(holds ? [] : ['cdLab']);
  game.receive(30007, {
    kingInfo: { uid: 3, name: 'Bai Feng', cap: 5 },
    nextChallengeTime: App.clock.serverSecond - 60,
  });
  await game.advance(500);
  expect(shown('challengeBtn', 'cdLab')).toEqual(['cdLab']);
  await game.advance(4500);
  expect(shown('challengeBtn', 'cdLab')).toEqual(['challengeBtn']);
  // Nobody is led to a challenge that he has no entry for.
  game.receive(30007, { count: 0, nextChallengeTime: 0 });
  await game.advance(100);
  expect(shown('challengeBtn', 'cdLab')).toEqual([]);
});

it('shares the red bag of its holder once a day, also with whoever enters while it flies', async () => {
  await play({ chapter: 100, day: 31 });
  const point = () => App.playerVo.point;
  const before = point();
  await game.press('enterBtn');
  await openBag();
  await game.advance(500);
  expect([point() - before, Number(App.harmony.dsaInfo.isGet)]).toEqual([BAG_GOLD, 1]);
  HarmonyMsgProxy.reqDarkShadowInfo(AreaOp.OPEN_BAG);
  await game.advance(500);
  expect(point() - before).toBe(BAG_GOLD);
});
