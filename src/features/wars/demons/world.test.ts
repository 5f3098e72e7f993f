/*
 * Runs the war's week on a bare server without a client, to check which camp wins and which letter
 * the backers get. Each test moves the clock forward through the same stations: a support on
 * Friday noon, matches during the war's hour, the letter after it. Match results are either
 * reported by hand or played through the fairyland's matching, which the war shares.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { Outgoing } from '#core/tables/messages';
import { DAY_SECONDS } from '#core/time/dayStart';
import { give } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { enterRoom, leaveRoom, warOf } from '#server/core/rooms';
import ground from '#server/core/world';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import families from '../../family/state/world.ts';
import { Kind, Op } from '../fairyland/rules.ts';
import { earn } from '../fairyland/sample/battle.ts';
import { guestKind } from '../fairyland/sample/matches.ts';
import { FAIRYLAND_MAP } from '../fairyland/scene.ts';
import fairyland from '../fairyland/world.ts';
import { mondayOf } from './phases.ts';
import { Camp, InvadeOp, stake } from './rules.ts';
import { lost, won } from './sample.ts';
import demons from './world.ts';

let game: GameServer;
let monday: number;
beforeEach(() => {
  game = new GameServer({ features: [ground, families, fairyland, demons] });
  // The Monday after the present week, so that every station lies ahead and the clock moves only
  // forward.
  monday = mondayOf(game.clock.second()) + 7 * DAY_SECONDS;
});
afterEach(() => game.stop());

/**
 * `week` counts from 0 and `day` from 1. Hours may be fractions: 20.9 is 20:54, shortly before the
 * war ends.
 */
const goTo = (week: number, day: number, hour: number) => {
  const at = monday + (7 * week + day - 1) * DAY_SECONDS + hour * 3600;
  game.moveBy((at - game.clock.second()) * 1000);
};

function enter(startAs: object = {}): Player {
  const player = game.createRole(1, 'Wanderer', 1, { day: 20, chapter: 100, ...startAs });
  game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  return player;
}

/** Stakes something on red. */
function backRed(player: Player): void {
  // The stake has to be in the bag first, because the support is paid from it.
  give(player, stake());
  demons.requests?.[Outgoing.DemonsInvadeMsgProxy.sendDemonsILike](player, InvadeOp.SUPPORT, Camp.RED);
}

/** What the letter about it says. */
function answerTo(player: Player): unknown {
  // Both letters share one title, so only the text tells them apart. Without a letter the result
  // is undefined.
  const text = mailBook(player).mails.find(({ title }) => title === String(won.title))?.text;
  // Emptied, so that next week's answer is not mistaken for this one.
  mailBook(player).mails = [];
  return text;
}

it('pays those who have backed the camp that has won more matches', () => {
  const player = enter();
  const texts: unknown[] = [];
  // By lot, mostly the same camp would win.
  for (const [week, points] of [
    [90, 20],
    [20, 90],
    [60, 50],
    [50, 60],
  ].entries()) {
    goTo(week, 5, 12);
    backRed(player);
    goTo(week, 5, 20.9);
    // Ends a match by hand with the points of red and blue. The winner changes from week to week,
    // so a fixed or drawn winner would fail.
    guestKind(player, Kind.INVASION)?.ended?.([player], points as [number, number]);
    goTo(week, 5, 21.5);
    texts.push(answerTo(player));
  }
  expect(texts).toEqual([won, lost, won, lost].map(({ text }) => String(text)));
});

it.each([
  [Camp.RED, Camp.BLUE, won],
  [Camp.BLUE, Camp.RED, lost],
])(
  'counts of all matches that one player leaves only the first with points: for %i, not %i',
  (first, later, letter) => {
    const backer = enter();
    goTo(0, 5, 12);
    backRed(backer);
    goTo(0, 5, 20.1);
    const fighter = enter({ ark: '2' });
    // No warrior has side 0, so the first match ends without points and must not use up the
    // player's count. The next one counts, and the two for the other camp do not. Were all
    // counted, the other camp would lead 2 to 1.
    for (const camp of [0, first, later, later]) {
      fairyland.requests?.[Outgoing.FairylandMsgProxy.sendFairylandMatchingInfo](
        fighter,
        Op.START,
        Kind.INVASION,
      );
      // Gives the matching time to find opponents. Four rounds take 80 seconds and stay within the
      // war's hour.
      game.moveBy(20_000);
      enterRoom(fighter, FAIRYLAND_MAP, 0, 0);
      const war = warOf(fighter)!;
      const winner = [...war.warriors.values()].find(({ side }) => side === camp);
      if (winner) earn(war, winner, 'kill');
      leaveRoom(fighter);
    }
    goTo(0, 5, 21.5);
    expect(answerTo(backer)).toBe(String(letter.text));
  },
);

it('lets nobody whose hours were moved settle the war of the others', () => {
  goTo(0, 2, 12);
  // Starting with the war on, on a Tuesday, moves the hours for this player alone.
  enter({ ark: '2' });
  goTo(0, 2, 15);
  const player = enter();
  goTo(0, 5, 12);
  backRed(player);
  goTo(0, 5, 20.9);
  // Blue wins the regular war on Friday, so the backer of red must get the letter of a loss,
  // whatever happened on Tuesday.
  guestKind(player, Kind.INVASION)?.ended?.([player], [20, 90]);
  goTo(0, 5, 21.5);
  expect(answerTo(player)).toBe(String(lost.text));
});
