/*
 * Checks raising from the button down to the server's book. The first test plays a started game
 * through the contributed growths, and the second looks at the button alone while goods are
 * lacking. The others use made-up swords: `smith` builds a book around plain records, sends it
 * requests by id and counts the stones spent, so that the expected grades and costs can be worked
 * out by hand.
 */
import { expect, test, vi } from 'vitest';
import { contributedTable } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { partsOf } from '#core/growth/attributes';
import { type Growth, requestsOf, thePart, theTimes } from '#core/growth/Growth';
import { player } from '#core/growth/raiseState';
import { give, held } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { flaws } from '#server/flaws';
import type { Player } from '#server/Player';
import { startGame } from '#test/startGame';
import { RaiseButton } from './RaiseButton.ts';

/** Enough to meet every kind of part, while the table grows. */
const PARTS = 5;
/** Whoever fails more often than that has no luck, but a fault. */
const TRIES = 60;

/** How far a part is, counting points where it has any. */
function reachOf(growth: Growth, part: number): number {
  const state = player.stateOf(growth);
  // Points are preferred because a raise may add some without reaching the next grade, and that
  // counts as rising, too.
  return growth.points?.have(state, part) ?? growth.grade(state, part);
}

test('whatever can be raised rises where its dot is lit, and only there', async () => {
  const game = await startGame({ startAs: { day: 60, chapter: 400, level: 300, vip: 8 } });
  const button = game.stage.addChild(GObj.create(RaiseButton));
  for (const [name, growth] of Object.entries(contributedTable('growth'))) {
    for (const part of partsOf(growth).slice(0, PARTS)) {
      // The first binding only finds out whether goods are short. If so, the cost is given and
      // time passes, and the second binding below reads the state that the test judges.
      const poor = button.raise(growth, part);
      if (poor.is === 'short') {
        give(game.player, poor.cost);
        await game.advance(100);
      }
      const before = reachOf(growth, part);
      const { is, cost } = button.raise(growth, part);
      const isReady = is === 'ready';
      const isLit = !!button.icon;
      // Forgets what was sent so far, so that only requests that follow the press are counted.
      game.sent.length = 0;
      button.press();
      await game.advance(100);
      // The game asks for other things in between.
      const ids = requestsOf(growth).map(({ id }) => id);
      const sent = game.sent.filter(([id]) => ids.includes(id)).length;
      // Where luck decides, the press is repeated until the part rises, at most 60 times. The cost
      // is given before each try, as a failed one uses it up. `sent` was counted before the loop
      // and so still stands for the first press alone.
      for (let tries = 0; growth.chance && isReady && tries < TRIES; tries++) {
        if (reachOf(growth, part) > before) break;
        give(game.player, cost);
        await game.advance(100);
        button.press();
        await game.advance(100);
      }
      const rose = reachOf(growth, part) > before;
      // A part that is ready must rise with exactly one request; any other must send nothing and
      // stay where it is. Name and part are compared along with the rest so that a failure tells
      // which growth it was.
      expect({ name, part, is, isLit, rose, sent }).toEqual({
        name,
        part,
        is,
        // Of parts that rise evenly, others may come first.
        isLit: isReady && (!growth.evenly || isLit),
        rose: isReady,
        sent: isReady ? 1 : 0,
      });
    }
  }
  expect(game.warnings).toEqual([]);
});

const STONES = 301901601;
const MANY = 100_000;
const [ACTIVATE, RAISE, SURE] = [9001, 9002, 9003];

interface Swords {
  grades: Record<number, number>;
  points: Record<number, number>;
}

/**
 * The smallest growth the tests can vary: two swords, ten grades, two stones a grade. A sword
 * without an entry is at grade 0, where `ACTIVATE` is due; from grade 1 on it is `RAISE` with a
 * fixed word, the part and the number of times.
 */
const swords: Growth<Swords> = {
  master: 0,
  parts: [1, 2],
  state: () => ({ grades: {}, points: {} }),
  grade: ({ grades }, sword) => grades[sword] ?? 0,
  top: () => 10,
  cost: () => ({ tid: STONES, count: 2 }),
  send: { 0: ACTIVATE, 1: [RAISE, 'sword', thePart, theTimes] },
  atOnce: 5,
  attributes: () => undefined,
  event: 'SWORDS',
};

test('a raise that lacks goods looks like it, and says what it leads to', async () => {
  const game = await startGame({ art: true, startAs: { chapter: 5 } });
  const button = game.stage.addChild(GObj.create(RaiseButton));
  button.kind = 'main';
  button.label = 'Forge';
  const shown = () => [button.labelDisplay?.text, button.getCurrentState()];
  // The cost is far above what the player starts with, so the button offers the way to the goods
  // instead of its own label.
  button.raise({ ...swords, cost: () => ({ tid: STONES, count: MANY }) }, 1);
  const name = TemplateManager.getGoodsTempsById(STONES)?.name;
  expect(shown()).toEqual([`Get ${name}`, 'door']);
  give(game.player, { tid: STONES, count: MANY });
  // Nothing binds the button again: it has to notice the new stones by itself and take back its
  // label.
  await game.until(() => button.icon, 'the stones');
  expect(shown()).toEqual(['Forge', 'up']);
});

/** The server's side alone, for rows that no feature has. */
async function smith(growth: Growth<Swords>, ways: readonly Growth<Swords>[] = [], stones = 100) {
  const game = await startGame({ startAs: { chapter: 5 } });
  const own: Swords = { grades: {}, points: {} };
  const failed: number[] = [];
  const book = growthBook(growth, {
    state: () => own,
    // Merged into the records, so that swords which the book doesn't mention keep their values.
    write: (_player, grades, points) => {
      Object.assign(own.grades, grades);
      Object.assign(own.points, points);
    },
    ways,
    failed: (_player, part) => failed.push(part),
  });
  pay(game.player);
  function pay(who: Player): void {
    // Tops up to exactly `stones`, whatever the player starts with: with 30 in the bag and 100
    // wanted, 70 are given. `spent` relies on this.
    give(who, { tid: STONES, count: stones - held(who, STONES) });
  }
  // An id that the book doesn't know does nothing.
  const ask = (id: number, ...values: unknown[]) => book.requests[id]?.(game.player, ...values);
  return { own, failed, book, ask, player: game.player, spent: () => stones - held(game.player, STONES) };
}

test('the server takes the request that is due at a grade, as it is written, and no other', async () => {
  const { own, ask, spent } = await smith(swords);
  // Both are refused: sword 1 is at grade 0, where only `ACTIVATE` is due, and there is no sword
  // 3.
  ask(RAISE, 'sword', 1, 1);
  ask(ACTIVATE, 3, 1);
  expect(own.grades).toEqual({});
  ask(ACTIVATE, 1, 1);
  // The second one comes too late, as the sword is at grade 1 by then.
  ask(ACTIVATE, 1, 1);
  expect(own.grades).toEqual({ 1: 1 });
  // The wrong word is refused. The next request raises three times, from grade 1 to 4.
  ask(RAISE, 'shield', 1, 1);
  ask(RAISE, 'sword', 1, 3);
  expect(own.grades).toEqual({ 1: 4 });
  // One activation and three raises at two stones each; the refused requests cost nothing.
  expect(spent()).toBe(8);
});

test('whoever adds a growth that gives nothing is told so', async () => {
  const told = vi.spyOn(flaws, 'report').mockImplementation(() => {});
  const { ask, book, player } = await smith({ ...swords, attributes: undefined });
  ask(ACTIVATE, 1, 1);
  book.attributes(player);
  // One report, though both a raise and a reading of the attributes came before.
  expect(told.mock.calls).toEqual([[expect.stringContaining('gives nothing')]]);
  told.mockRestore();
});

test('a raise that fails costs the same, and a surer way needs no luck', async () => {
  const risky: Growth<Swords> = { ...swords, send: RAISE, atOnce: undefined, chance: () => 50 };
  const sure: Growth<Swords> = { ...risky, send: SURE, chance: undefined };
  const { own, failed, ask, spent } = await smith(risky, [sure]);
  // `send` is a bare id here, so the part is the only value and no activation comes first.
  for (let tries = 0; tries < 10; tries++) ask(RAISE, 1);
  const risen = own.grades[1];
  expect(failed.length).toBe(10 - risen);
  expect(risen).toBeGreaterThan(0);
  expect(risen).toBeLessThan(10);
  // Ten tries at two stones, whether they succeeded or not.
  expect(spent()).toBe(20);
  ask(SURE, 1);
  expect(own.grades[1]).toBe(risen + 1);
});

test('one request gathers points for several grades, as far as the stones go', async () => {
  const forged: Growth<Swords> = {
    ...swords,
    send: [RAISE, thePart],
    atOnce: 20,
    fills: true,
    points: {
      have: ({ points }, sword) => points[sword] ?? 0,
      total: (_sword, grade) => 10 * grade,
      gain: () => 7,
    },
  };
  // Nine stones pay for four rounds of two, and one is left. Four rounds gain 4 × 7 = 28 points,
  // which passes the totals 10 and 20 but not 30, hence grade 2. The points stay at 28: reaching a
  // grade doesn't use them up.
  const { own, ask, spent } = await smith(forged, [], 9);
  ask(RAISE, 2);
  expect(own).toEqual({ grades: { 2: 2 }, points: { 2: 28 } });
  expect(spent()).toBe(8);
});
