import { expect, it } from 'vitest';
import activities from '#activities/world';
import { Bag } from '#core/goods/bags';
import { amountsOf } from '#core/goods/enough';
import { Measure } from '#core/tasks/deeds';
import tasks from '#core/tasks/world';
import { stacksOf } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { claimKept, countDeed } from '#server/core/taskBook';
import ground from '#server/core/world';
import { GameServer } from '#server/GameServer';
import days from './world.ts';

const DAY = 86_400_000;

it('pays at the end of the week what waits as if it had been claimed, with the gifts that it leads to', () => {
  const [claimed, left] = [true, false].map((claims) => {
    const game = new GameServer({ features: [ground, tasks, activities, days] });
    const player = game.createRole(1, 'Wanderer', 1, { day: 7 });
    game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
    countDeed(player, [Measure.LEVEL, Measure.POWER], 1e9);
    if (claims) claimKept(player, 'goal');
    game.moveBy(DAY);
    game.stop();
    return amountsOf([
      ...mailBook(player).mails.flatMap((mail) => mail.goods),
      ...stacksOf(player, Bag.MAIN).map(({ tid, count }) => ({ tid, count })),
    ]);
  });
  expect(claimed.length).toBeGreaterThan(1);
  expect(left).toEqual(expect.arrayContaining(claimed));
});
