/*
 * Plays the last day of a series in two games that differ in one step: in the first the player
 * claims the kept achievement tasks, in the second they are left. A day later the series is over,
 * and the mailed goods plus the gold of both games are compared.
 */
import { expect, it } from 'vitest';
import activities from '#activities/world';
import { amountsOf } from '#core/goods/enough';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import tasks from '#core/tasks/world';
import { deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { claimKept } from '#server/core/taskBook';
import ground from '#server/core/world';
import { GameServer } from '#server/GameServer';
import achievement from './world.ts';

const DAY = 86_400_000;

it('ends a series for deeds that nobody has claimed as if they had been', () => {
  const [claimed, left] = [true, false].map((claims) => {
    const game = new GameServer({ features: [ground, tasks, activities, achievement] });
    // Day 30 gives floor((30 - 1) / 30) = 0 past series, so one more day ends the first.
    const player = game.createRole(1, 'Wanderer', 1, { day: 30 });
    game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
    deed(player, Deed.BOSS, 500);
    if (claims) claimKept(player, 'achievement');
    const { gold } = role(player);
    game.moveBy(DAY);
    game.stop();
    const mailed = mailBook(player).mails.flatMap((mail) => mail.goods);
    return amountsOf([...mailed, { tid: StaticData.TID_GOLD_ID, count: gold }]);
  });
  // An empty list would make the next check pass whatever was left.
  expect(claimed.length).toBeGreaterThan(1);
  expect(left).toEqual(expect.arrayContaining(claimed));
});
