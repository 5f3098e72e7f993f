/*
 * Plays the rain against a started game with its own world. The first test opens a rain by hand
 * and follows packets that are tapped, missed or claimed by message. The second moves the clock
 * towards the end of the event and reads which text the page shows.
 */
import { expect, it } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { startGame } from '#test/startGame';
import { RedPacketRainItem } from './RedPacketRainItem.ts';
import type { RedPacketRainView } from './RedPacketRainView.ts';

it('rains at its hour: what is tapped is caught, and the rest comes again', async () => {
  const game = await startGame({ startAs: { day: 15, chapter: 60 } });
  // The name is the one that the world gives to the window at 12.
  game.world.game.calendar.openNow('red_rain_12');
  const frame = await game.open<{ currView: RedPacketRainView; dispose(): void }>('RedPacketRainFrame');
  await game.until(() => RedPointUtils.checkRedPacketRain(App.funny.redPacketRainVo!), 'the rain');
  const packets = () =>
    frame.currView.rainGroup.children.filter(
      (one) => one instanceof RedPacketRainItem,
    ) as RedPacketRainItem[];
  await game.advance(1500);
  const [packet] = packets();
  game.tap(packet);
  // The packet goes at the tap itself; that it counts as caught is only awaited below.
  expect(packet.disposed).toBe(true);
  const caught = () =>
    App.funny.redPacketRainVo!.bagList.filter(({ status }) => status === BagStatus.DONE).length;
  await game.until(() => caught() === 1, 'the packet');
  // The last child is left untapped, to see it vanish without being counted.
  const missed = packets().at(-1)!;
  await game.advance(2500);
  expect([missed.disposed, caught()]).toEqual([true, 1]);

  // The last one falls alone.
  const [last, ...others] = App.funny.redPacketRainVo!.bagList.filter(
    ({ status }) => status !== BagStatus.DONE,
  );
  for (const { id } of others) FunnyMsgProxy.sendReceiveReward(id);
  // Of 16 packets one is caught and one is kept back, so 14 are claimed here and the count comes
  // to 15.
  await game.until(() => caught() === others.length + 1, 'the others');
  await game.advance(6000);
  expect(packets().map(({ bag }) => bag?.id)).toEqual([last.id]);
  frame.dispose();
});

it('announces no rain that would only come after the end', async () => {
  const game = await startGame({ startAs: { day: 15, chapter: 60 } });
  await game.open('RedPacketRainFrame');
  const hoursBeforeTheEnd = async (hours: number) => {
    const { endTime } = App.funny.redPacketRainVo!;
    // `moveBy` takes milliseconds, the clock counts seconds. The difference is how far the clock
    // still is from the wanted hour.
    game.world.game.moveBy((endTime - hours * 3600 - App.clock.serverSecond) * 1000);
    await game.advance(1500);
    return game.textOf('nextLab');
  };
  // If the event ends at midnight, it is 20:00 here and the rain at 21:00 still comes. Two hours
  // before the end, at 22:00, the next one would fall on the day after.
  expect(await hoursBeforeTheEnd(4)).toBe(Language.getString('rain_next'));
  expect(await hoursBeforeTheEnd(2)).toBe(Language.getString('rain_last'));
});
