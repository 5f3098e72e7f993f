/*
 * Plays a contest of one-day runs with two players, one of whom leaves after the first, and checks
 * what `settle` mails him at his next log-in.
 */
import { expect, it } from 'vitest';
import { DAY_SECONDS } from '#core/time/dayStart';
import { defineWorld } from '../defineWorld.ts';
import { allFeatures } from '../features.ts';
import { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { contest } from './contest.ts';
import { mailBook } from './mailBook.ts';

const DAILY = 'test_race';
const race = contest({
  name: DAILY,
  book: { name: DAILY, isRunning: () => true, options: {} },
  // With 0 points they miss the default `need` of 1, so no made-up player takes a place.
  rivals: () => 0,
  places: 9,
  prize: () => '101201601,1',
  letter: { title: 777, text: 778 },
});
const races = defineWorld({
  windows: () => ({ [DAILY]: { days: 1, every: 1 } }),
  login: { counters: race.settle },
  newDay: race.settle,
});

it('pays whoever was away for some runs by the place that he had', () => {
  const game = new GameServer({ features: [...allFeatures, races] });
  const [better, absent] = ['Better', 'Absent'].map((name) => game.createRole(1, name, 1));
  const enter = (player: Player) =>
    game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  const earn = (player: Player, points: number) => game.turns.run('points', () => race.earn(player, points));
  enter(better);
  enter(absent);
  earn(better, 20);
  earn(absent, 10);
  game.left(absent);
  // Better gets at most five runs, fewer than the eight remembered, so his 20 points still count
  // when the first is ranked.
  for (let days = 0; days < 4; days++) {
    game.moveBy(DAY_SECONDS * 1000);
    earn(better, 5);
  }
  enter(absent);
  game.stop();
  const letters = mailBook(absent).mails.filter(({ title }) => title === '777');
  // One letter for the one run with points: 10 stand behind 20, hence place 2.
  expect(letters.map(({ params }) => params)).toEqual([[2]]);
});
