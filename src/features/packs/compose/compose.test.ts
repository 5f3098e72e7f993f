/*
 * Plays through the smithy with a client and a server in one game: fetching the daily iron,
 * drawing from the cauldron, forging, and the mail after the end. All tests share that game and
 * build on each other. The second one leaves two draws unmade, and the last one expects exactly
 * these in the mail, so the tests have to run in this order and together.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { BagStatus } from '#activities/records';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { endRuns } from '#server/core/activityBook';
import { give, held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { startGame, type TestGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { drawsOf, forge, isWon } from './activities.ts';
import type { ComposeFunnyFrame } from './ComposeFunnyFrame.ts';
import type { ComposeLuckFunnyView } from './ComposeLuckFunnyView.ts';
import { IRON } from './iron.ts';
import world from './world.ts';

let game: TestGame;
beforeAll(async () => {
  // Day 10 lies within the first run, which lasts from day 9 to day 15.
  game = await startGame({ startAs: { day: 10, chapter: 60 } });
});

/**
 * Tabs follow the order of the frame's activities: 0 is the daily iron, 1 the cauldron, 2 the
 * forge and 3 the cart. The cast suits only tab 1, but the tests use the result only there.
 */
async function page(tab: number): Promise<ComposeLuckFunnyView> {
  const frame = await game.open<ComposeFunnyFrame>(UIConst.COMPOSE_FUNNY, tab);
  await game.advance(500);
  return frame.currView as ComposeLuckFunnyView;
}
const luck = () => {
  const { composeLuckDrawVo: record } = App.funny;
  return record ? { ...drawsOf(record), won: record.bagList.filter(isWon).length } : undefined;
};

/**
 * The long wait lets the machine come to its end before the result is closed. The children are
 * copied first, because disposing of a frame may change the list that is being walked.
 */
async function draw({ startBtn }: ComposeLuckFunnyView): Promise<void> {
  game.tap(startBtn);
  await game.advance(9000);
  for (const child of [...App.layer.topLayer.children])
    if (child instanceof TreasureResultFrame) child.dispose();
}

it('has iron for each day on which somebody comes', async () => {
  expect(RedPointUtils.checkComposeSignedPoint()).toBe(true);
  const iron = held(game.player, IRON);
  await page(0);
  await game.press('bagList.0.actionBtn');
  await game.advance(500);
  // The first log-in of the run is worth 3 iron.
  expect(held(game.player, IRON)).toBe(iron + 3);
  // One visit has been counted, so the first day is fetched and the second is still unmet.
  expect(App.funny.composeSignVo?.bagList.map(({ status }) => status).slice(0, 2)).toEqual([
    BagStatus.DONE,
    BagStatus.UNMET,
  ]);
  await game.press('closeBtn');
});

it('draws each of the ten things once, as recharging opens the draws', async () => {
  const view = await page(1);
  // The first draw asks for 0, so it is open before any money is recharged.
  expect(luck()).toMatchObject({ opened: 1, left: 1, won: 0 });
  await draw(view);
  expect(luck()).toMatchObject({ left: 0, won: 1 });
  expect(view.machine.itemsList.filter(({ gone }) => gone)).toHaveLength(1);
  // With no draw left, a tap must not even send a request, so the log is emptied first.
  game.sent.length = 0;
  game.tap(view.startBtn);
  expect(game.sent).toEqual([]);
  deed(game.player, Deed.CHARGE, 30);
  await game.advance(300);
  // A total of 30 opens the draws for 0, 6 and 30. One of these three is made, which leaves 2.
  expect(luck()).toMatchObject({ money: 30, opened: 3, left: 2 });
});

it('makes something of iron', async () => {
  give(game.player, { tid: IRON, count: 10 });
  await game.advance(300);
  expect(RedPointUtils.checkComposeFTRedPoint()).toBe(true);
  await game.press('closeBtn');
  await page(2);
  const iron = held(game.player, IRON);
  await game.press('bagList.0.actionBtn');
  await game.advance(500);
  // The first thing in the forge costs 3 iron.
  expect([held(game.player, IRON), App.funny.composeTarget[forge.type]?.bagList[0].haveGet]).toEqual([
    iron - 3,
    1,
  ]);
});

it('sends what the draws would have brought that nobody has made', () => {
  const { endTime = 0 } = App.funny.composeLuckDrawVo ?? {};
  // A minute after the end of the run, so that it counts as over.
  vi.spyOn(game.world.game.clock, 'second').mockReturnValue(endTime + 60);
  // The runs are ended twice, and two goods in the mail show that the second time sends nothing
  // again.
  for (let day = 0; day < 2; day++) endRuns(game.player, world.activities);
  const mails = mailBook(game.player).mails.filter(({ title }) => title === LEFT.title);
  expect(mails.flatMap(({ goods }) => goods)).toHaveLength(2);
});
