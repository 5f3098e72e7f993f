/*
 * Plays the war orders in a started game with its server: raising, claiming, paying, expiry, and
 * the ways in from the growth screens. The first two tests share one game and build on each other,
 * so their order matters; later ones that play start afresh. Time passes only by `advance`,
 * `until` and `moveBy`, and the claims are checked by what the player then holds. One test needs
 * no play and measures the sample data against the growth tables.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { partsOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { WarOrderButton } from '#widgets/growth/WarOrderButton';
import { dueBags, shownOf, warPacks } from './activities.ts';
import { Claim, levelOf, orders, Row } from './orders.ts';
import { LEVELS, PRICE, RAISE, runs, systemOf } from './sample.ts';

/**
 * Order 1, which counts `MasterType.PET` among its masters.
 */
const PETS = 1;
let game: TestGame;

beforeAll(async () => {
  game = await startGame({ startAs: { day: 2, chapter: 30 } });
});

/** Pets were raised so often. */
async function raise(count: number): Promise<void> {
  // Calls the handlers of a raise directly, so no food is spent and what the player holds changes
  // by the claims alone.
  for (const raised of game.player.game.contributions('raised')) raised(game.player, MasterType.PET, count);
  await game.advance(3500);
}

/**
 * A function, as a new delivery may bring another record. The levels are expected first in the
 * list.
 */
const levels = () => App.funny.advanceDict[PETS]![0];

it('opens levels as its growth system rises, and pays each of them once', async () => {
  // Ten raises of 10 make 100 experience, which reaches the levels at 30, 60 and 90. The third is
  // the first whose free bag holds the food that is compared below.
  await raise(10);
  const due = dueBags(levels()).length;
  expect([due > 0, RedPointUtils.checkAdvanceStatusByType(PETS)]).toEqual([true, true]);
  await game.open<TabFrame>(UIConst.ADVANCE, PETS);
  await game.advance(500);
  const food = held(game.player, StaticData.IMM_47);
  await game.press('oneKeyBtn');
  expect(game.sent[0]).toEqual([
    Outgoing.FunnyMsgProxy.sendReceiveReward,
    levels().bagList[0].id,
    2,
    { type: 2 },
  ]);
  expect(held(game.player, StaticData.IMM_47)).toBeGreaterThan(food);
  // The paid line is reached, too, but calls nobody who can't open it.
  expect([dueBags(levels()).length, levels().hasReceiveBag]).toEqual([0, false]);
  // The summary is there because the paid line is still closed.
  await game.press('sureBtn');
  // With nothing left to claim, the way to the growth system takes the place of the claim button.
  expect(game.part('goBtn')).toBeDefined();
});

// Goes on from the test before: the free bags are claimed, and the paid ones of the same three
// levels wait.
it('opens the paid line for the levels that were reached', async () => {
  const { id } = levels().bagList[0];
  const [sale] = game.player.game.contributions('sales').filter((sales) => sales[5]);
  expect(sale[5].price(game.player, String(id))).toBe(PRICE);
  sale[5].deliver(game.player, String(id), PRICE);
  await game.advance(300);
  expect([levels().actData.p2, dueBags(levels()).length > 0]).toEqual([1, true]);
  // No price means that it is not for sale again.
  expect(sale[5].price(game.player, String(id))).toBeUndefined();
  // Two orders may have been open at once: nobody pays for nothing.
  const jade = held(game.player, StaticData.TID_JADE_ID);
  // A second delivery is paid back in jade, ten for each currency unit: 300 for a price of 30.
  sale[5].deliver(game.player, String(id), PRICE);
  expect(held(game.player, StaticData.TID_JADE_ID) - jade).toBe(10 * PRICE);

  // The last evening was too short for it.
  game.world.game.moveBy((levels().endTime - App.clock.serverSecond + 60) * 1000);
  await game.advance(300);
  // A minute past the end the order no longer runs, but rewards that were reached can still be
  // claimed.
  expect([levels().isProcessing, dueBags(levels()).length > 0]).toEqual([false, true]);
  FunnyMsgProxy.sendReceiveReward(id, 2, { type: Claim.ALL });
  await game.advance(300);
  expect(dueBags(levels())).toEqual([]);
});

it('sells its packs for some days, and no longer to whoever looks at them then', async () => {
  // The clock was moved past the end before, so this needs a new game.
  game = await startGame({ startAs: { day: 2, chapter: 30 } });
  await raise(1);
  const packs = () => shownOf(PETS).find(({ type }) => type === warPacks.type);
  const { actData, p1 } = packs()!;
  // Seconds until the packs go: the first step plus their days, less the present.
  const left = (actData.p1 ?? 0) + Number(p1) - App.clock.serverSecond;
  game.world.game.moveBy((left - 5) * 1000);
  await game.advance(500);
  App.ui.closeAll();
  const frame = await game.open<TabFrame>(UIConst.ADVANCE, PETS);
  const tabs = () => frame.tabGroup?.children.length;
  const before = tabs();
  // Nine seconds pass the five that were left while the frame stays open, so its tabs must drop
  // from three to two by themselves.
  await game.advance(9000);
  expect([before, tabs(), packs()]).toEqual([3, 2, undefined]);
});

it('can be opened where its growth system is raised, each of them', async () => {
  game = await startGame({ startAs: { day: 60, chapter: 300, level: 450 } });
  const missing: string[] = [];
  // Each order counts as running, so that only the screen decides whether its button appears.
  vi.spyOn(App.funny, 'getAdvanceStatusByType').mockReturnValue(true);
  for (const [type, { screen }] of Object.entries(orders)) {
    App.ui.closeAll();
    App.ui.open(screen);
    const isThere = () => {
      const button = findPart(game.stage, 'advanceBtn') as WarOrderButton | undefined;
      return button instanceof WarOrderButton && button.warOrder === Number(type);
    };
    // Up to three seconds for each screen, as it may load first.
    for (let wait = 0; wait < 12 && !isThere(); wait++) await game.advance(250);
    // Collected rather than thrown, so that one run names all the orders that fail.
    if (!isThere()) missing.push(`${type} on ${screen}`);
  }
  expect(missing).toEqual([]);
});

it('ends after a tenth of the raises that its growth system has: nobody makes more of them in a week', () => {
  const growths = Object.values(contributedTable('growth'));
  const tooLong = runs.filter(({ order, raise = RAISE }) => {
    const own = growths.filter(({ master }) => orders[order].masters.includes(master));
    // A growth that goes by points has no top to count, and as infinity it can never make an order
    // too long.
    const raises = own.flatMap((growth) =>
      partsOf(growth).map((part) => (growth.points ? Number.POSITIVE_INFINITY : growth.top(part))),
    );
    const { need } = levelOf(systemOf(order), Row.FREE, LEVELS);
    // Level 20 needs 600. At 10 for each raise that is 60 raises, so the growths must have at
    // least 600; at 150 it is 4, and 40 are enough.
    return need / raise > raises.reduce((sum, one) => sum + one, 0) / 10;
  });
  expect(tooLong).toEqual([]);
});

it('shows what a bag has brought, and what the paid line holds', async () => {
  game = await startGame({ startAs: { day: 2, chapter: 30 } });
  await raise(10);
  await game.open<TabFrame>(UIConst.ADVANCE, PETS);
  await game.advance(500);
  // Sends the event of a single claim without claiming, which is enough for the open page to show
  // the summary.
  DispatcherManager.dispatch(GEvent.GOD_LUCK_REWARD, levels().bagList[1]);
  await game.until(() => findPart(game.stage, 'sureBtn'), 'the summary');
});
