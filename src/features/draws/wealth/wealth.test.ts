/*
 * Plays the wealth dish from the player's side: a started game, an opened frame, taps on its
 * buttons, and time moved on until the results show. The first test is one long story in which
 * each step builds on the goods, results and notices that the step before left behind, so its
 * order matters. The other two look at how the first button chooses between tickets and gold, once
 * through the frame and once through the bare rule.
 */
import { describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { startGame } from '#test/startGame';
import { CardDrawEffect } from '#widgets/prizes/CardDrawEffect';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { costsOf, ticketOffer } from './rules.ts';
import type { WealthDishFrame } from './WealthDishFrame.ts';

const { TID_JADE_ID: JADE, TID_POINT_ID: GOLD } = StaticData;
const { wealthDishUpdate, wealthDishNoticeUpdate } = Incoming.WealthDishMsgProxy;

it('draws for tickets and for jade, and keeps the last notices', async () => {
  const game = await startGame({ startAs: { day: 2, chapter: 30 } });
  const frame = await game.open<WealthDishFrame>(UIConst.WEALTH_DISH);
  const ticket = costsOf(1)?.itemId ?? 0;
  await game.hold(ticket, 3);
  const results = () => App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);
  // One tap spends what the tickets allow. Three are held, so three prizes come, no ticket is left
  // and the score stands at 3.
  game.tap(frame.oneBtn.drawBtn);
  await game.advance(9000);
  expect(results().map(({ goodsList }) => goodsList.dataProvider?.length)).toEqual([3]);
  // Closed by hand, since the later steps count the result frames that are on the layer.
  results()[0].dispose();
  const dish = App.wealthDish;
  expect([heldCount(ticket), dish.getWealthdishVO()?.score]).toEqual([0, 3]);

  // Ten prizes come as cards, unless the player skips them.
  await game.hold(JADE, 900);
  game.tap(frame.tenBtn.drawBtn);
  await game.advance(300);
  const cards = () => App.layer.stageTopLayer.children.filter((one) => one instanceof CardDrawEffect).length;
  expect([cards(), dish.isplayingTenEffect, heldCount(JADE)]).toEqual([1, true, 450]);
  await game.advance(9000);
  dish.skipTenEffect = true;
  game.tap(frame.tenBtn.drawBtn);
  await game.advance(300);
  expect([cards(), results().length, heldCount(JADE)]).toEqual([0, 1, 0]);

  // A server that tells of ten prizes by their cards alone ends the draw with them.
  results()[0].dispose();
  await game.hold(JADE, 450);
  // Taken before the spy replaces it, so that the mock can still pass on the messages it does not
  // hold back.
  const { send } = game.player;
  const silent = vi.spyOn(game.player, 'send').mockImplementation((id, body) => {
    if (id !== wealthDishUpdate) send.call(game.player, id, body);
  });
  game.tap(frame.tenBtn.drawBtn);
  await game.advance(300);
  expect([frame.tenBtn.drawBtn.enabled, results().length]).toEqual([true, 1]);
  silent.mockRestore();

  // The rankings and the news were asked for as the frame opened.
  game.sent.length = 0;
  dish.requestData();
  expect(game.sent).toEqual([]);
  // Just over 300 seconds have to go by before the same request is sent again.
  await game.advance(301_000);
  game.sent.length = 0;
  dish.requestData();
  expect(game.sent.length).toBe(4);

  let updates = 0;
  frame.listen(GEvent.WEALTH_DISH_UPDATE, () => updates++);
  // Pool 4 is not among the known ones: its entry is dropped, while pool 1 is updated and
  // listeners hear of it once.
  game.receive(wealthDishUpdate, { 1: { jpCount: 7 }, 4: { jpCount: 9 } });
  expect([dish.getWealthdishVO()?.jpCount, dish.getWealthdishVO(4), updates]).toEqual([7, undefined, 1]);

  const state = dish.getWealthdishVO(2)!;
  const notices = (from: number, count: number) =>
    Array.from({ length: count }, (_, index) => ({ name: String(from + index) }));
  // Puts a batch numbered from 100 before old notices numbered from 0. Ten are kept: five new ones
  // leave room for five of the eight old, and those are the last, 3 to 7.
  const merged = (old: number, batch: number) => {
    state.notices = notices(0, old);
    game.receive(wealthDishNoticeUpdate, { 2: notices(100, batch) });
    return state.notices.map(({ name }) => Number(name));
  };
  expect(merged(8, 5)).toEqual([100, 101, 102, 103, 104, 3, 4, 5, 6, 7]);
  expect(merged(3, 12)).toEqual([100, 101, 102, 103, 104, 105, 106, 107, 108, 109]);
  expect(merged(4, 3)).toEqual([100, 101, 102, 0, 1, 2, 3]);
});

it('asks before the button that took tickets takes gold', async () => {
  const game = await startGame({ startAs: { day: 2, chapter: 30 } });
  const { oneBtn } = await game.open<WealthDishFrame>(UIConst.WEALTH_DISH);
  await game.hold(costsOf(1)?.itemId ?? 0, 1);
  await game.hold(GOLD, 1000);
  // Whoever taps on closes what was won, and is at the button again.
  for (let taps = 0; taps < 20; taps++) {
    game.stage.tap(oneBtn.drawBtn);
    await game.advance(700);
  }
  // Twenty quick taps use up the ticket and leave the gold alone. It is only paid after the press
  // on yesBtn.
  expect(heldCount(GOLD)).toBe(1000);
  if (!game.part('yesBtn')) await game.press('oneBtn.drawBtn');
  await game.press('yesBtn');
  expect(heldCount(GOLD)).toBe(0);
});

describe('the first button', () => {
  const costs = { itemId: 5, costItem1: 3, costGold1: 100 };
  // At 3 tickets a draw, 25 tickets give 8 draws for 24, and 40 would give 13 but stop at 10. Two
  // tickets are too few, so gold is asked: 450 pays for 4 draws, and with none the offer is still
  // one draw for 100.
  it.each([
    [25, 0, [5, 8, 24]],
    [40, 0, [5, 10, 30]],
    [2, 0, [GOLD, 1, 100]],
    [2, 450, [GOLD, 4, 400]],
  ])('with %i tickets and %i gold pays %j', (tickets, gold, expected) => {
    const { tid, times, count } = ticketOffer(costs, (goods) => (goods === 5 ? tickets : gold));
    expect([tid, times, count]).toEqual(expected);
  });
});
