/*
 * Plays one role through a day on a real game server and checks that a task's unfetched reward
 * reaches its mailbox.
 */
import { expect, it } from 'vitest';
import { StaticData } from '#core/tables/StaticData';
import tasks from '#core/tasks/world';
import { deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import ground from '#server/core/world';
import { GameServer } from '#server/GameServer';
import { FairylandDeed } from './sample.ts';
import fairyland from './world.ts';

const DAY = 86_400_000;

it('sends by mail what the tasks of the day have brought when nobody has fetched it', () => {
  const game = new GameServer({ features: [ground, tasks, fairyland] });
  const player = game.createRole(1, 'Wanderer', 1, { day: 20, chapter: 60 });
  game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  // Five kills are reported straight to the task book's deeds, so no match has to be fought for
  // them.
  deed(player, FairylandDeed.KILL, 5);
  game.moveBy(DAY);
  const goods = mailBook(player).mails.flatMap((mail) => mail.goods);
  game.stop();
  expect(goods).toEqual([{ tid: StaticData.TID_POINT_ID, count: 10 }]);
});
