/*
 * Plays through the summer party on day 16 of a game: melting a box, fetching recharge bags,
 * buying the pack and getting leftovers by mail. Deeds are done on the server's side, taps go to
 * the real parts of the page, and the checks look at both the messages sent and what is visible.
 * Game and page are shared, so the order counts: the last test relies on the amounts recharged in
 * the second one.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import type { FunnyVo } from '#activities/FunnyVo';
import { SummerPartyBoxPopUi } from '#activities/SummerPartyBoxPopUi';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { DAY_SECONDS } from '#core/time/dayStart';
import { deed } from '#server/core/deed';
import { isLeft } from '#test/leftGoods';
import { startGame, type TestGame } from '#test/startGame';
import { checkSummerPartyPoint, entryIcon, FRAME, waitingOf } from './activities.ts';
import type { SummerPartyBoxItem } from './SummerPartyBoxItem.ts';
import { SummerPartyBuyPopUi } from './SummerPartyBuyPopUi.ts';
import type { SummerPartyFrame } from './SummerPartyFrame.ts';
import type { SummerRechargeItem } from './SummerRechargeItem.ts';

let game: TestGame;
let frame: SummerPartyFrame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 16, chapter: 60 } });
  frame = await game.open<SummerPartyFrame>(FRAME);
  await game.advance(300);
});

/**
 * The popups with the goods of a box that are open at present; a claim must not open one.
 */
const previews = () => App.layer.topLayer.children.filter((one) => one instanceof SummerPartyBoxPopUi);

it('gives what has melted out of the ice once, and shows what is still in it', async () => {
  const stage = () => App.funny.summerHolidyStageVo as FunnyVo;
  // Takes the first box that isn't reached yet and does its whole target in kills, so that it is
  // reached whatever stood there before.
  const place = stage().bagList.findIndex(({ status }) => status === 0);
  deed(game.player, Deed.KILL, stage().bagList[place].totalFinish);
  await game.advance(300);
  const bag = stage().bagList[place];
  const box = frame.bagList?.getChildAt(place) as SummerPartyBoxItem;
  expect([bag.status, checkSummerPartyPoint()]).toEqual([1, true]);
  // The counter groups its thousands with commas, so the expected text must do so too: 1200 would
  // read 1,200/1,200.
  const all = bag.totalFinish.toLocaleString('en-US');
  expect(box.proLab.text).toBe(`${all}/${all}`);
  game.sent.length = 0;
  // Two taps in a row without time between them: the answer to the first isn't there yet, and
  // still one claim may go out.
  game.tap(box.boxImg);
  game.tap(box.boxImg);
  await game.advance(500);
  const claims = game.sent.filter(([id]) => id === Outgoing.PlayerMsgProxy.sendGetActReward);
  expect([claims, bag.status, previews()]).toEqual([
    [[Outgoing.PlayerMsgProxy.sendGetActReward, bag.id]],
    2,
    [],
  ]);
  // With the reward taken, the same tap opens the preview instead.
  game.tap(box.boxImg);
  expect(previews()).toHaveLength(1);
  previews()[0].dispose();
});

it('brings a bag for each recharge, as often as it can be had', async () => {
  // Record and row are looked up afresh at each use, as updates may put others in their place.
  const record = () => App.funny.summerRechargeList[0];
  const row = () => frame.rechargeList.getChildAt(0) as SummerRechargeItem;
  const parts = () => [row().getBtn, row().rechargeBtn, row().getImg].map((part) => part.visible);
  expect(parts()).toEqual([false, true, false]);
  const { endTime } = record();
  // An end time of 0 makes the activity expired, and the way to recharging goes away. The second
  // round puts the real end time back, which the steps below need.
  for (const [end, isOffered] of [
    [0, false],
    [endTime, true],
  ] as const) {
    record().endTime = end;
    row().dataChanged();
    expect(parts()).toEqual([false, isOffered, false]);
  }
  deed(game.player, Deed.CHARGE, 14);
  await game.advance(4000);
  expect([waitingOf(record()), parts()]).toEqual([2, [true, false, false]]);
  // One bag for each tap, with time for the answer in between. After both, recharging is offered
  // again.
  for (const _ of [1, 2]) {
    game.tap(row().getBtn);
    await game.advance(500);
  }
  expect([record().bagList[0].haveGet, parts()]).toEqual([2, [false, true, false]]);
  // More than that brings no more than five.
  deed(game.player, Deed.CHARGE, 100);
  await game.advance(4000);
  // Two bags were fetched before, so three more make up the five. Then none waits, however much
  // was recharged, and the mark takes the place of the buttons.
  for (const _ of [1, 2, 3]) {
    game.tap(row().getBtn);
    await game.advance(500);
  }
  expect([record().bagList[0].haveGet, waitingOf(record()), parts()]).toEqual([5, 0, [false, false, true]]);
});

it('sells its pack once', async () => {
  const popup = App.ui.popup(null, SummerPartyBuyPopUi) as SummerPartyBuyPopUi;
  const [bag] = App.funny.summerHolidyDirectVo?.bagList ?? [];
  expect(popup.descLab.text).toContain('30');
  game.sent.length = 0;
  game.tap(popup.buyBtn);
  // The price of 30 in the text goes out as 3000, a hundred times as much.
  expect(game.sent).toContainEqual([
    Outgoing.PlayerMsgProxy.sendCreatCharge,
    { total_fee: 3000, subject: 5, levelId: bag.id },
  ]);
  // The payment isn't played to its end: the bag is set to taken by hand and the popup drawn
  // again.
  bag.status = 2;
  popup.initData();
  expect([popup.buyBtn.visible, popup.getImg.visible]).toEqual([false, true]);
  popup.dispose();
});

it.each([
  [undefined, 'party'],
  [0, 'party'],
  ['x', 'party'],
  ['2', 'party2'],
])('has the icon of the theme %s', (p5, icon) => {
  // Replaces the getter for this one case. It must be restored, or the last test would meet a
  // record that has nothing but `p5`.
  const spy = vi.spyOn(App.funny, 'summerHolidyStageVo', 'get');
  spy.mockReturnValue({ p5 } as FunnyVo);
  expect(entryIcon('party')).toBe(icon);
  spy.mockRestore();
});

it('sends by mail what nobody has fetched', async () => {
  // Five days on, the party that ran on day 16 is over, and bags that were earned but not fetched
  // are due by mail.
  game.world.game.moveBy(5 * DAY_SECONDS * 1000);
  await game.advance(300);
  // 114 were recharged: three times the middle bag, each with four.
  expect(isLeft(game.player, { tid: StaticData.ENCHANT_STONE, count: 3 * 4 })).toBe(true);
});
