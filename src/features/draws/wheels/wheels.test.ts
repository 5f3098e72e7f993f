/*
 * Plays both wheels to their end and checks what is sent, what is marked as gone and which offers
 * remain. The first two tests share one game and depend on their order, since the money charged
 * for the zodiac also counts for the bakery. The last one starts a game of its own and feeds the
 * view by hand.
 */
import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Deed, deed } from '#server/core/deed';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import type { FunnyFrame } from '../../events/hall/FunnyFrame.ts';
import { bakery, PLENTY, wonBags, zodiac } from './activities.ts';
import { OneTwelfthView } from './OneTwelfthView.ts';
import type { TwelveWheelPage } from './TwelveWheelPage.ts';
import { chancesFor } from './tiers.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60 } });
});

async function page(type: number): Promise<TwelveWheelPage> {
  const frame = await game.open<FunnyFrame>(UIConst.FUNNY, type, true, PLENTY);
  // What opens takes no finger yet.
  await game.advance(1000);
  return frame.currView as TwelveWheelPage;
}

const gone = ({ machine }: TwelveWheelPage) => machine.itemsList.filter(({ gone }) => gone).length;

async function draw(view: TwelveWheelPage): Promise<void> {
  // Emptied first, so that the wait below ends with the request of this draw and not with an older
  // one.
  game.sent.length = 0;
  game.tap(view.startBtn);
  await game.until(() => game.sent.length, 'the draw to be asked for');
  await game.advance(9000);
  // Walks over a copy, because disposing of a frame takes it out of the list of children.
  for (const child of [...App.layer.topLayer.children])
    if (child instanceof TreasureResultFrame) child.dispose();
}

it('gives each of the twelve once', async () => {
  const view = await page(zodiac.type);
  await draw(view);
  // The free first draw is used up: one prize is gone and no draw is left.
  expect([gone(view), App.funny.oneTwelfthData?.canGetAward]).toEqual([1, 0]);
  // Whoever has all draws needs no way to more of them, and whoever has all prizes no promise.
  const offers = () => ['addBtn', 'prizeLab'].map((part) => !!game.part(part));
  expect(offers()).toEqual([true, true]);
  // Eleven draws at 30 each, which together with the free one make the twelve that the wheel
  // holds.
  deed(game.player, Deed.CHARGE, 11 * 30);
  await game.advance(300);
  expect(offers()).toEqual([false, true]);
  for (let draws = 0; draws < 11; draws++) await draw(view);
  expect([gone(view), ...offers()]).toEqual([12, false, false]);
  // With the wheel empty, a tap must not ask the server for anything.
  game.sent.length = 0;
  game.tap(view.startBtn);
  expect(game.sent).toEqual([]);
});

it('brings a better tray when one is empty', async () => {
  await game.press('closeBtn');
  const view = await page(bakery.type);
  // The 330 charged above buy 12 draws at 10 and leave 210, which buys 7 more at 30. With the free
  // one that makes 20, enough for the twelve below and one more.
  const { record } = view;
  // One for nothing, and what was recharged before.
  expect(record?.actData.p1).toBe(1 + chancesFor(330, [10, 30, 60], 12));
  for (let draws = 0; draws < 12; draws++) await draw(view);
  // Twelve bags are won and the second tray is out, so nothing on the wheel is marked as gone.
  expect([record && wonBags(record).length, record?.actData.p3, gone(view)]).toEqual([12, 2, 0]);

  // Whoever leaves in the middle of a draw keeps nobody waiting.
  game.tap(view.startBtn);
  await game.advance(1000);
  // Special tips wait while a draw runs. Disposing of the view has to let them go on.
  const waits = [App.specialTips.pauseCheck];
  view.dispose();
  waits.push(App.specialTips.pauseCheck);
  expect(waits).toEqual([true, false]);
});

it('can be drawn from again at once when the server tells of a prize that has left the wheel', async () => {
  game = await startGame();
  const bagList = [101001601, 101201601].map((tempId) => ({ rewardList: [{ tempId, count: 1 }] }));
  const record = await runActivity(game, zodiac, { bagList });
  const view = new OneTwelfthView();
  game.stage.addChild(view);
  view.preData(record);
  // Each message says that the first prize has been won already, and Award names the prize of the
  // draw.
  const tell = (Award: number) =>
    game.receive(Incoming.FunnyMsgProxy.oneTwelfth, { CanGetAward: 1, Award, ChangeMap: { 101001601: 1 } });
  tell(0);
  await game.advance(300);
  game.tap(view.startBtn);
  expect(view.startBtn.enabled).toBe(false);
  // The award is no longer among the remaining places, so no run can start and the view ends the
  // draw at once.
  tell(101001601);
  expect(view.startBtn.enabled).toBe(true);
  view.dispose();
});
