import { expect, it } from 'vitest';
import activities from '#activities/world';
import { Bag } from '#core/goods/bags';
import { amountsOf } from '#core/goods/enough';
import { Measure } from '#core/tasks/deeds';
import { GoalType } from '#core/tasks/goalTypes';
import tasks from '#core/tasks/world';
import { stacksOf } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { claimKept, countDeed } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import ground from '#server/core/world';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { prizeKey } from './sample.ts';
import days from './world.ts';

const DAY = 86_400_000;

it('pays whoever was first at midnight, though he had left and is overtaken before he comes back', () => {
  const game = new GameServer({ features: [ground, tasks, activities, days] });
  const enter = (player: Player) =>
    game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  const [first, other] = ['First', 'Other'].map((name) => game.createRole(1, name, 1, { day: 1, level: 90 }));
  for (const player of [first, other]) enter(player);
  role.change(first, { grade: 1000 });
  game.left(first);
  game.moveBy(DAY);
  role.change(other, { grade: 2000 });
  game.moveBy(DAY / 24);
  enter(first);
  game.stop();
  const [title] = amountsOf(templates.previewtemp?.[prizeKey(GoalType.LEVEL)]).slice(-1);
  const winners = [first, other].map((player) =>
    mailBook(player).mails.some(({ goods }) => goods.some(({ tid }) => tid === title.tid)),
  );
  expect(winners).toEqual([true, false]);
});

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
