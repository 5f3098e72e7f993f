/*
 * Checks that prizes are shown exactly once when the answer to a draw doesn't get through. Both
 * tests tap while answers are silenced, lose the connection, and then look at what has appeared:
 * the first counts result frames on the stage, the second counts an event. The first also draws
 * just before the last day ends, to see that a closing page doesn't swallow the result.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { clock } from '#engine';
import { DOOR_OPENED } from '#features/beasts/monsters/MonsterMsgProxy';
import { HONEY_CAKE } from '#features/beasts/monsters/sample';
import { SEED as BLOSSOM } from '#features/children/birth/sample';
import { godPool, PEARL, POOL } from '#features/draws/godpool/activities';
import { SEED } from '#features/draws/goldbean/goods';
import { HAMMERS } from '#features/draws/goldeggs/sample';
import { bakery, PLENTY } from '#features/draws/wheels/activities';
import { ESSENCES } from '#features/soul/bones/sample';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { visibleIn } from './hour/eyes.ts';
import { startGame } from './startGame.ts';

interface Case {
  what: string;
  /** The last day on which one can draw, after which its page closes. */
  last: number;
  page: readonly [id: string, ...params: unknown[]];
  button: string;
  ticket?: number;
}

const SHOW = 9000;
/**
 * 16:00 UTC is midnight where the clock is eight hours ahead, so the first test begins at 23:00
 * there.
 */
const MIDNIGHT = Date.UTC(2024, 0, 1, 16);

/** Draws that tell of their prizes, and end, in ways of their own. */
it.each<Case>([
  {
    what: 'a pool',
    last: 15,
    page: [UIConst.FUNNY, godPool.type, true, POOL],
    button: 'oneBtn.drawBtn',
    ticket: PEARL,
  },
  { what: 'a tray', last: 13, page: [UIConst.FUNNY, bakery.type, true, PLENTY], button: 'startBtn' },
  { what: 'a stalk', last: 11, page: [UIConst.GOLDBEAN], button: 'luckyBtn.drawBtn', ticket: SEED },
  { what: 'an egg', last: 5, page: ['GoldEggsFrame'], button: 'oneBtn.drawBtn', ticket: HAMMERS[2] },
  {
    what: 'a mimic',
    last: 6,
    page: [UIConst.LUCKYDRAW],
    button: 'oneBtn.drawBtn',
    ticket: StaticData.TID_CLOCK_29,
  },
])(
  'shows what $what has given after a long loss of the connection, and after the last second',
  async ({ last, page, button, ticket }) => {
    clock.setDate(MIDNIGHT - 3600_000);
    const game = await startGame({ startAs: { day: last, chapter: 60 } });
    const { player } = game;
    // Two tickets, one for each of the two taps. A draw without a ticket gets a deed of charging
    // 30 instead.
    if (ticket) await game.hold(ticket, 2);
    else deed(player, Deed.CHARGE, 30);
    await game.open(...page);
    // What opens takes no finger yet.
    await game.advance(1000);
    // Searches the stage on each call, since frames come and go between the checks.
    const results = () => visibleIn(game.stage).filter((part) => part instanceof TreasureResultFrame);

    game.silence('answers');
    game.tap(button);
    await game.advance(500);
    await game.loseConnection(() => game.advance(120_000));
    await game.advance(SHOW);
    expect(results()).toHaveLength(1);
    // Without this the first result would still be counted in the last check.
    results()[0].dispose();

    const server = player.game.clock;
    // Moves the world to two seconds before the end of its day: with 100 seconds left, by 98. The
    // tap comes a tenth of a second later, and the wait after it runs past midnight.
    game.world.game.moveBy((server.today() + 86_400 - server.second() - 2) * 1000);
    await game.advance(100);
    game.tap(button);
    await game.advance(SHOW);
    // The second draw has its one result, and the tips are no longer held back.
    expect([results().length, App.specialTips.pauseCheck]).toEqual([1, false]);
  },
);

/** Those whose prizes come in person, or lie under cards. */
it.each<[string, string, string, number, string]>([
  ['a birth', 'ChildBornView', 'goodsBtn', BLOSSOM, GEvent.CHILD_BORN],
  ['a forge', 'SoulBoneStoreView', 'oneBtn.drawBtn', ESSENCES[0], GEvent.SOUL_BONE_STORE_INFO],
  ['a door', 'MonsterSummonView', 'oneBtn.drawBtn', HONEY_CAKE, DOOR_OPENED],
])('shows once what %s has brought while nothing was heard', async (_what, page, button, price, event) => {
  const game = await startGame({ startAs: { day: 20, chapter: 120 } });
  await game.hold(price, 200);
  await game.open(page);
  await game.advance(1000);
  const shown = vi.fn();
  // Listening begins before the tap, so that an event that came too early would be counted as
  // well.
  DispatcherManager.addListener(event, shown);
  game.silence('answers');
  game.tap(button);
  await game.advance(500);
  // The price is gone although nothing was heard, so the server has carried out the draw and its
  // prize is owed.
  expect(held(game.player, price)).toBeLessThan(200);
  await game.loseConnection();
  await game.advance(SHOW);
  // A second loss shows whether what was already delivered would be brought again.
  await game.loseConnection();
  expect(shown).toHaveBeenCalledTimes(1);
});
