/*
 * Plays the egg event from end to end through a started game, with its client and its server. The
 * first test smashes eggs, takes an award, buys out the first floor and then feeds the client
 * partial messages. The second lets the run end with shells unspent and checks that they were
 * turned into goods. The expected numbers follow from the tables in sample.ts, so changing prices,
 * limits or thresholds there changes them here.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { amountsOf } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { isLeft } from '#test/leftGoods';
import { startGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { floorOf, leftOf } from './activities.ts';
import type { GoldEggsFrame } from './GoldEggsFrame.ts';
import { GoldEggsMsgProxy } from './GoldEggsMsgProxy.ts';
import type { GoldEggsView } from './GoldEggsView.ts';
import { HAMMERS, treasury } from './sample.ts';

it('smashes eggs, rewards the blows, and buys out a floor with the shells', async () => {
  const game = await startGame({ startAs: { day: 3, chapter: 60 } });
  give(game.player, { tid: HAMMERS[2], count: 1 });
  await game.advance(100);
  const frame = await game.open<GoldEggsFrame>('GoldEggsFrame');
  const view = frame.currView as unknown as GoldEggsView;
  // Tells whether the buttons for one and for ten blows carry an icon. One hammer lights only the
  // first, ten light both.
  const lit = () => [view.oneBtn, view.tenBtn].map(({ drawBtn }) => drawBtn.icon !== null);
  expect(lit()).toEqual([true, false]);
  await game.hold(HAMMERS[2], 10);
  expect(lit()).toEqual([true, true]);
  game.tap(view.tenBtn.drawBtn);
  await game.advance(5000);
  const result = App.layer.topLayer.children.find((one) => one instanceof TreasureResultFrame);
  expect(result?.goodsList.dataProvider?.length).toBe(10);
  result?.dispose();
  const eggs = App.funny.goldeggsvo;
  // A diamond egg leaves 3 shells, so ten blows give 30. The label sets the 10 blows against the
  // first award not yet taken, which asks for 1; once that is taken, the next asks for 3.
  expect([eggs.goldEggShell, view.curLab.text]).toEqual([30, '10/1']);
  await game.press('haveBtn');
  expect(view.curLab.text).toBe('10/3');

  const floor = () => floorOf(App.funny.goldEggsTeasuryVo);
  // The treasures are bought through the same request as the blows; the id of the bag decides
  // which it is.
  const take = async (id = 0) => {
    GoldEggsMsgProxy.sendSmashEgg(id, 1);
    await game.advance(100);
  };
  // The great prize waits until the stall is empty.
  await take(floor().big?.id);
  expect(eggs.goldeggsTeasuryLayer).toBe(0);
  // The first floor sells 2 goods at 1 shell, 2 more at 1, and 1 at 2, six shells in all. That
  // leaves 24 of 30, and the great prize afterwards costs nothing.
  for (const bag of floor().stall) while (leftOf(bag) > 0) await take(bag.id);
  expect([floor().isGet, eggs.goldEggShell]).toEqual([true, 24]);
  await take(floor().big?.id);
  expect(eggs.goldeggsTeasuryLayer).toBe(1);

  // What a message lacks stays, but for the blows, which always come together.
  const { id } = App.funny.goldEggsVo!;
  let told = 0;
  view.listen(GEvent.GOLD_EGGS_INFO, () => told++);
  // The first message brings blows but no shells, the second nothing but its type. Shells and
  // floor keep their values, both messages are told, and the diamond blows are gone because the
  // new set of blows replaces the old one.
  game.receive(Incoming.GoldEggsMsgProxy.goldEggsInfo, { type: 20159, [`goldEggHammer_${id}_1`]: 4 });
  game.receive(Incoming.GoldEggsMsgProxy.goldEggsInfo, { type: 20163 });
  expect([eggs.goldEggShell, eggs.goldeggsTeasuryLayer, told]).toEqual([24, 1, 2]);
  expect(eggs.goldEggsmash[`goldEggHammer_${id}_3`]).toBeUndefined();
});

it('sends what the shells that are left buy, once the nest is gone', async () => {
  const game = await startGame({ startAs: { day: 5, chapter: 60 } });
  await game.hold(HAMMERS[2], 30);
  const take = async (id = 0, count = 1) => {
    GoldEggsMsgProxy.sendSmashEgg(id, count);
    await game.advance(100);
  };
  // The last bag is the diamond one: 30 blows leave 90 shells. Floor n costs 6 * n, so five floors
  // cost 6 * 15 = 90 too.
  for (let times = 0; times < 3; times++) await take(App.funny.goldEggsVo?.bagList.at(-1)?.id, 10);
  const stall = floorOf(App.funny.goldEggsTeasuryVo).stall.map(({ id }) => id);
  for (const id of stall) await take(id);
  // The whole tower costs as many shells as there are, so all else in it is the player's.
  const times = treasury.map(({ conditions: [{ p2 }] }, place) => p2 - (place < stall.length ? 1 : 0));
  // The first three places were bought once by hand, so one is taken off their limits; the
  // remaining 86 shells must bring all the rest.
  const rest = amountsOf(treasury.flatMap(({ goods }, place) => amountsOf(goods, times[place])));
  const hasCome = [isLeft(game.player, rest)];
  const { clock } = game.player.game;
  // Moves the clock to the last second of the day, so that the five seconds after it cross
  // midnight and end the run.
  game.world.game.moveBy((clock.today() + 86_400 - clock.second() - 1) * 1000);
  await game.advance(5000);
  hasCome.push(isLeft(game.player, rest));
  expect(hasCome).toEqual([false, true]);
});
