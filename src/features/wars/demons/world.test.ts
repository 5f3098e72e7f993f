import { expect, it } from 'vitest';
import { Outgoing } from '#core/tables/messages';
import { DAY_SECONDS } from '#core/time/dayStart';
import { give } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import ground from '#server/core/world';
import { GameServer } from '#server/GameServer';
import families from '../../family/state/world.ts';
import { Kind } from '../fairyland/rules.ts';
import { guestKind } from '../fairyland/sample/matches.ts';
import { mondayOf } from './phases.ts';
import { Camp, InvadeOp, stake } from './rules.ts';
import { lost, won } from './sample.ts';
import demons from './world.ts';

it('pays those who have backed the camp that has won more matches', () => {
  const game = new GameServer({ features: [ground, families, demons] });
  const player = game.createRole(1, 'Wanderer', 1, { day: 20, chapter: 100 });
  game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  const monday = mondayOf(game.clock.second()) + 7 * DAY_SECONDS;
  const goTo = (week: number, day: number, hour: number) => {
    const at = monday + (7 * week + day - 1) * DAY_SECONDS + hour * 3600;
    game.moveBy((at - game.clock.second()) * 1000);
  };
  const texts: unknown[] = [];
  // By lot, mostly the same camp would win.
  for (const [week, points] of [
    [90, 20],
    [20, 90],
    [60, 50],
    [50, 60],
  ].entries()) {
    goTo(week, 5, 12);
    give(player, stake());
    demons.requests?.[Outgoing.DemonsInvadeMsgProxy.sendDemonsILike](player, InvadeOp.SUPPORT, Camp.RED);
    goTo(week, 5, 20.9);
    guestKind(player, Kind.INVASION)?.ended?.(player.realm, points as [number, number]);
    goTo(week, 5, 21.5);
    texts.push(mailBook(player).mails.find(({ title }) => title === String(won.title))?.text);
    mailBook(player).mails = [];
  }
  game.stop();
  expect(texts).toEqual([won, lost, won, lost].map(({ text }) => String(text)));
});
