/*
 * Checks that requests made at the wrong moment leave a player no richer. Each case starts a game
 * with its own role, lets `ask` bring the player into the awkward state, and sends the message
 * that `ask` returns. Wealth is noted after that preparation, so what the preparation itself gives
 * or costs doesn't count.
 */
import { expect, it } from 'vitest';
import { Outgoing } from '#core/tables/messages';
import { chapterLimit } from '#core/tasks/chapterLimit';
import { Shot } from '#features/festivals/archery/activities';
import { startGame } from '#test/startGame';
import { booksOf } from './core/activityBook.ts';
import { stacksOf } from './core/bag.ts';
import { attributesOf, role } from './core/records.ts';
import { enterRoom } from './core/rooms.ts';
import { templates } from './core/templates.ts';
import type { Player } from './Player.ts';
import type { StartAs } from './startAs.ts';

type Ask = [id: number, ...values: unknown[]];

const bookOf = ({ game }: Player, name: string) => booksOf(game).find((book) => book.name === name)!;
/**
 * Builds the id that `ActivityBook.of` takes apart again: the book's id times 1000, plus the
 * place, here 24 for the archery bag.
 */
const bagOf = (player: Player, name: string, place: number) => 1000 * bookOf(player, name).id + place;

/** What a player has that a cheat would want more of. */
const wealth = (player: Player) => ({
  chapter: role(player).chapter,
  money: [role(player).gold, role(player).point, role(player).fjade],
  goods: stacksOf(player).map(({ tid, count }) => [tid, count]),
});

/** What no client of ours asks for then, and what makes it worth asking. */
const CHEATS: [what: string, startAs: StartAs, ask: (player: Player) => Ask][] = [
  [
    'sweeps trials with the try that he fights for',
    { chapter: 60, day: 20, vip: 12 },
    (player) => {
      // The search itself does the entering: it tries one map after another and stops at the first
      // that lets the player in.
      const copy = Object.values(templates.mtcamp ?? {}).find(({ mapid = 0 }) =>
        enterRoom(player, mapid, 1, 1),
      );
      // Without a room entered, the sweep would not meet a running try, and the case would prove
      // nothing.
      expect(copy).toBeDefined();
      return [Outgoing.CampaignMsgProxy.sweep];
    },
  ],
  [
    'shoots at the last range before the others',
    { chapter: 60, day: 9 },
    (player) => [Outgoing.PlayerMsgProxy.sendArchery, bagOf(player, 'archery', 24), Shot.HIT],
  ],
  [
    'takes the gift of a war order that he has not begun',
    { chapter: 60, day: 7 },
    (player) => {
      const offers = booksOf(player.game).find(
        (one) => one.name.startsWith('orderPacks') && one.isRunning(player),
      )!;
      // Sets back whatever progress the start has brought, before the bag at place 0 is claimed.
      offers.change(player, ({ act }) => {
        act.p1 = 0;
      });
      return [Outgoing.FunnyMsgProxy.sendReceiveReward, 1000 * offers.id];
    },
  ],
  [
    'keeps the dice until the end of his way, to jump beyond it',
    { chapter: 30, vip: 12 },
    (player) => {
      // The roll comes first, so that it is made before the chapter is raised.
      player.game.answer(player, Outgoing.TaskMsgProxy.sendTaskRollingLv, []);
      // Some power comes with the chapters.
      const end = () => chapterLimit(attributesOf(player).cap).chapter;
      // A higher chapter can raise the limit in turn, so this repeats until the chapter has caught
      // up with it.
      while (role(player).chapter < end()) role.change(player, { chapter: end() });
      return [Outgoing.TaskMsgProxy.sendTaskJumpLv];
    },
  ],
];

it.each(CHEATS)('gives nothing to whoever %s', async (_what, startAs, ask) => {
  const { player } = await startGame({ startAs });
  const [id, ...values] = ask(player);
  const before = wealth(player);
  player.game.answer(player, id, values);
  expect(wealth(player)).toEqual(before);
});
