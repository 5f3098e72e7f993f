/*
 * Plays two courses of the goal week on a real server whose clock is moved by hand. The first
 * needs a midnight at which one player leads, one follows and one is on another day of play, and
 * then asks for that day's places. The second plays the same last day twice, once with the rewards
 * claimed and once with them left. With just these features the level goal, planned for day 5,
 * moves up to day 1, and the power goal to day 2.
 */
import { expect, it } from 'vitest';
import activities from '#activities/world';
import { Bag } from '#core/goods/bags';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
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
import { unpackMessage } from '#server/wire';
import { prizeKey } from './sample.ts';
import days from './world.ts';

const DAY = 86_400_000;

// The level of 2000 comes after midnight, so it must change neither the prize nor the places that
// are asked for an hour later. The stranger's 5000 must not count either, since he wasn't there on
// the day that is judged.
it('pays whoever was first at midnight of those who were there, and tells others the same later', () => {
  const game = new GameServer({ features: [ground, tasks, activities, days] });
  const join = (name: string, grade: number, day = 1) => {
    const player = game.createRole(1, name, 1, { day });
    enter(player);
    role.change(player, { grade });
    return player;
  };
  const enter = (player: Player, send: (frame: Uint8Array) => void = () => {}) =>
    game.connect(game.players.issueKey(player), { send, close: () => {} })!;
  // He is far ahead, and away on that day.
  const stranger = join('Stranger', 5000, 20);
  game.left(stranger);
  game.moveBy(DAY);
  stranger.openServerOnDay(1);
  const [first, other] = [join('First', 1000), join('Other', 500)];
  game.left(first);
  game.moveBy(DAY);
  role.change(other, { grade: 2000 });
  game.moveBy(DAY / 24);
  enter(first);
  const told: [id: number, body: { data: ({ nick: string } | null)[] }][] = [];
  // Operation 2 with day 1 asks for the places of the first day. The stranger has no result of his
  // own for it, so the answer comes from the places that were kept for the realm at midnight.
  enter(stranger, (frame) => told.push(unpackMessage(frame) as never)).receive(
    Outgoing.GoalMsgProxy.sendGoalRequest,
    [2, 1],
  );
  game.stop();
  // The prize lists the seals first and the scroll of the title last. The scroll tells the
  // winner's letter from others that bring seals, too.
  const [title] = amountsOf(templates.previewtemp?.[prizeKey(GoalType.LEVEL)]).slice(-1);
  const winners = [stranger, first, other].filter((player) =>
    mailBook(player).mails.some(({ goods }) => goods.some(({ tid }) => tid === title.tid)),
  );
  expect(winners.map(({ name }) => name)).toEqual(['First']);
  const places = told.findLast(([id]) => id === Incoming.GoalMsgProxy.goalDay)?.[1].data;
  expect(places?.slice(0, 2).map((place) => place?.nick)).toEqual(['First', 'Other']);
});

it('pays at the end of the week what waits as if it had been claimed, with the gifts that it leads to', () => {
  const [claimed, left] = [true, false].map((claims) => {
    const game = new GameServer({ features: [ground, tasks, activities, days] });
    const player = game.createRole(1, 'Wanderer', 1, { day: 7 });
    game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
    // One deed of 1e9 is beyond the highest need of both goals, so all their tasks are done at
    // once.
    countDeed(player, [Measure.LEVEL, Measure.POWER], 1e9);
    if (claims) claimKept(player, 'goal');
    game.moveBy(DAY);
    game.stop();
    // Letters and bag are counted together, because what is claimed in time goes to the bag and
    // what lapses may come by mail.
    return amountsOf([
      ...mailBook(player).mails.flatMap((mail) => mail.goods),
      ...stacksOf(player, Bag.MAIN).map(({ tid, count }) => ({ tid, count })),
    ]);
  });
  // With nothing claimed the comparison below would hold for an empty list and prove nothing.
  expect(claimed.length).toBeGreaterThan(1);
  expect(left).toEqual(expect.arrayContaining(claimed));
});
