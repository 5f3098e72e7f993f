/*
 * Takes one role through a day's end while connected, then through an absence of twelve days, and
 * checks what the feature's `lapses` put into its mail. The counts live in the `own` slice, which
 * the test fills by hand and `newDay` empties once the letters are settled. Each stage builds on
 * the day and counts that the one before left.
 */
import { expect, it, vi } from 'vitest';
import { DAY_SECONDS } from '#core/time/dayStart';
import { defineWorld, slice } from '../defineWorld.ts';
import { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { mailBook } from './mailBook.ts';

const [BOX, STEP, PASS] = [300100001, 300100002, 300100003];

const own = slice('lapses_test', () => ({ boxes: 0, steps: 0 }));
/**
 * Days 1 to 7 share one end: on day 6, `ceil(6 / 7)` is 1, so the last second of day 7.
 */
const weekEnd = (player: Player) => player.opened + 7 * Math.ceil(player.day / 7) * DAY_SECONDS - 1;

/** Boxes of a day, steps of a week, and something for each day. */
const feature = defineWorld({
  lapses: {
    boxes: { left: (player) => ({ tid: BOX, count: own(player).boxes }) },
    broken: {
      // Fails at both settlements, yet `pass`, which comes after it, must still arrive.
      left: () => {
        throw new Error('a feature that fails');
      },
    },
    steps: { until: weekEnd, left: (player) => ({ tid: STEP, count: own(player).steps * player.day }) },
    pass: { left: (_player, days) => ({ tid: PASS, count: days }) },
  },
  newDay: (player) => {
    own(player).boxes = 0;
    if (player.day % 7 === 1) own(player).steps = 0;
  },
});

it('sends what was left of a day in one letter, and of a week when that is over', () => {
  const errors = vi.spyOn(console, 'error').mockReturnValue();
  const game = new GameServer({ features: [feature] });
  const player = game.createRole(1, 'Mei');
  player.openServerOnDay(6);
  const link = { send: () => {}, close: () => {} };
  const key = game.players.issueKey(player);
  // Empties the mailbox as it reads, so each expectation sees only new letters.
  const letters = () =>
    mailBook(player)
      .mails.splice(0)
      .map(({ goods }) => goods);
  game.connect(key, link as never);
  Object.assign(own(player), { boxes: 2, steps: 3 });
  game.moveBy(DAY_SECONDS * 1000);
  expect(letters()).toEqual([
    [
      { tid: BOX, count: 2 },
      { tid: PASS, count: 1 },
    ],
  ]);
  own(player).boxes = 1;
  game.left(player);
  // From day 7 to day 19. Steps are counted as of day 7, hence 3 * 7 = 21, while `pass` gets the
  // 12 days.
  game.moveBy(12 * DAY_SECONDS * 1000);
  expect(letters()).toEqual([]);
  game.connect(game.players.issueKey(player), link as never);
  // The week of his last day, as it stood on that day: the seventh.
  expect(letters()).toEqual([
    [
      { tid: BOX, count: 1 },
      { tid: STEP, count: 21 },
      { tid: PASS, count: 12 },
    ],
  ]);
  expect(errors).toHaveBeenCalledTimes(2);
  errors.mockRestore();
});
