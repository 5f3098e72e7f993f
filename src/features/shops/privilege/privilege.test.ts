/*
 * Checks the privilege cards from three sides: how messages change the client's state, when a
 * fight is offered, and how cards and gifts work against the sample world. The first group feeds
 * in raw messages and reads the state. The second puts in its own fights and moves the clock,
 * since the offer depends on time. The last taps real buttons and compares the player's goods
 * before and after. All of them share the `game` variable, which is started anew for each test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { playChannel } from '#server/platform/playChannel';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { FightOffer } from './offers/FightOffers.ts';
import type { SupremesView } from './SupremesView.ts';

/**
 * The first three numbers are messages that the tests hand to the client; the fourth is a request
 * that they look for among those sent.
 */
const CARDS = 29;
const CHECK_LISTS = 973;
const PEAK_CARD = 1180;
const CARD_REQUEST = 36;
let game: TestGame;

describe('the state of the cards', () => {
  beforeEach(async () => {
    game = await startGame();
  });

  // The first message has only `o` fields and is told as false. The second has `c1`, and that it
  // is present counts, though its value is false.
  it('keeps what a message leaves out, and tells whether it spoke of a claim', () => {
    const told: unknown[] = [];
    DispatcherManager.addListener(GEvent.SUPREME_CARD_UPDATE, (isClaim) => told.push(isClaim));
    game.receive(CARDS, { o2: true, o1: null });
    game.receive(CARDS, { c1: false });
    expect(App.supreme.supremeVO).toMatchObject({ isSilver: false, isGold: true, isgetSilver: false });
    expect(told).toEqual([false, true]);
  });

  // The trial runs to `pce`, here a minute ahead. Once `pce` equals the server's second it is
  // over, so the end itself no longer counts.
  it('counts the trial as the silver card, but not among all cards', () => {
    game.receive(CARDS, { o2: true, o3: true, pcn: 1, pce: App.clock.serverSecond + 60 });
    const { supreme } = App;
    const answers = () => [supreme.checkSilverlegeOpen(), supreme.checkPrivilegeAllOpen()];
    expect([...answers(), supreme.getPrivilegeByAndType()]).toEqual([true, false, 200]);
    game.receive(CARDS, { pce: App.clock.serverSecond });
    expect(answers()).toEqual([false, false]);
  });

  // A list arrives as an array and is kept as a dictionary, so [1] becomes { 1: 1 }. An empty
  // array clears its list, while a list that is not named stays.
  it('replaces the lists that a message names', () => {
    game.receive(CHECK_LISTS, { selectList_1: [1], selectList_3: [5, 6] });
    game.receive(CHECK_LISTS, { selectList_3: [] });
    expect(App.privilege.privilegeCheckDict).toEqual({ selectList_1: { 1: 1 }, selectList_3: {} });
  });

  // No template has level 999,999, so the experience must come out as 0. The level itself is kept
  // as it was sent, and an `e1` of this very second means that the card is over.
  it('stops at a peak level without a template', () => {
    const { supremeVO } = App.supreme;
    game.receive(PEAK_CARD, { e1: App.clock.serverSecond, g1: 2, g1_1: 999_999, gp1_1: 5 });
    expect(supremeVO).toMatchObject({ isPeakCard: false, isGetPeak: true, peakCardLvl: 999_999 });
    expect(supremeVO.peakCardExp).toBe(0);
  });
});

describe('the offer of a fight', () => {
  // Collects the ids of fights that were gone to. It outlives a single test, so a test that
  // expects it to be empty clears it first.
  const gone: number[] = [];
  const fight = (id: number, order: number, isOpen = true): FightOffer => ({
    id,
    order,
    test: () => isOpen,
    go: () => void gone.push(id),
  });

  it('comes after its time, for the first fight that is ticked and open, and goes there by itself', async () => {
    // By order fight 9 would come first, but it is not on the list received below. Fight 6 is on
    // it but closed, which leaves 5.
    game = await startGame({
      startAs: { chapter: 20 },
      feature: { fightOffers: [fight(5, 2), fight(6, 1, false), fight(9, 0)] },
    });
    App.scene.enterChapter();
    game.receive(CHECK_LISTS, { selectList_3: [5, 6] });
    // Nothing may come within 50 seconds; by 65 the offer must be there. Another 16 are enough for
    // it to go to the fight without a tap.
    await game.advance(50_000);
    expect(App.privilege.privilegeId).toBe(0);
    await game.advance(15_000);
    expect([App.privilege.privilegeId, !!findPart(game.stage, 'goBtn')]).toEqual([5, true]);
    await game.advance(16_000);
    expect(gone).toEqual([5]);
  });

  it('takes nobody from another fight, or from a page that he has opened meanwhile', async () => {
    gone.length = 0;
    game = await startGame({ startAs: { chapter: 60 }, feature: { fightOffers: [fight(5, 2)] } });
    game.receive(CHECK_LISTS, { selectList_3: [5] });
    await game.advance(55_000);
    // Enters another map shortly before the offer is due, so that its time passes there.
    App.scene.enter(55_010);
    await game.advance(10_000);
    expect([App.scene.mapId, game.part('goBtn')]).toEqual([55_010, undefined]);
    App.scene.enterChapter();
    // Waits up to 65 seconds in steps of 5 and stops as soon as the offer is up, so that its own
    // countdown has not run out before the bag is opened.
    for (let i = 0; i < 13 && !game.part('goBtn'); i++) await game.advance(5000);
    await game.open('BagFrame');
    await game.advance(16_000);
    expect([gone, App.ui.hasUI('BagFrame')]).toEqual([[], true]);
  });

  it('is declined by whoever closes it, in whatever way', async () => {
    const decline = vi.fn();
    game = await startGame({ feature: { fightOffers: [{ ...fight(5, 2), decline }] } });
    // The third way is a function because the part at the stage's corner has to be looked up while
    // the popup is open.
    for (const way of ['closeBtn', 'cancelBtn', () => game.stage.hitTest(5, 5)]) {
      await App.ui.popupByName(null, 'PrivilegePopUi', '', 5);
      await game.advance(200);
      game.tap(typeof way === 'string' ? way : way()!);
      await game.advance(200);
    }
    expect([decline.mock.calls.length, game.part('goBtn')]).toEqual([3, undefined]);
  });

  it('comes again only with the next such fight, once it was declined', async () => {
    let isOpen = true;
    // `test` reads the variable at each call, so the fight can be closed and opened again while
    // the game runs.
    const row = { ...fight(5, 2), test: () => isOpen };
    game = await startGame({ startAs: { chapter: 20 }, feature: { fightOffers: [row] } });
    App.scene.enterChapter();
    game.receive(CHECK_LISTS, { selectList_3: [5] });
    const offered = async () => {
      for (let i = 0; i < 13 && !game.part('cancelBtn'); i++) await game.advance(5000);
      return !!game.part('cancelBtn');
    };
    expect(await offered()).toBe(true);
    game.tap('cancelBtn');
    expect(await offered()).toBe(false);
    // The fight has to be seen closed for a full round of waiting; opening it again then counts as
    // a new occasion.
    isOpen = false;
    expect(await offered()).toBe(false);
    isOpen = true;
    expect(await offered()).toBe(true);
  });
});

describe('the sample world', () => {
  beforeEach(async () => {
    game = await startGame({ startAs: { chapter: 20 } });
  });

  it('sells a card, gives its reward once, and turns to the next', async () => {
    const view = (await game.open('SupremesView')) as { currView: SupremesView };
    await game.advance(700);
    const { currView: ring } = view;
    const jade = () => held(game.player, StaticData.TID_JADE_ID);
    expect(ring.currIndex).toBe(0);
    playChannel('demo');
    game.tap(ring.cards[0].buyBtn);
    // The second tap comes before any answer, and still only one request may go out.
    game.tap(ring.cards[0].buyBtn);
    await game.until(() => App.supreme.supremeVO.isSilver, 'the card');
    await game.advance(700);
    expect(game.sent.filter(([id]) => id === CARD_REQUEST)).toEqual([[CARD_REQUEST, 4, 1]]);
    expect(RedPointUtils.checkPurplePrivilegeRedPoint()).toBe(true);
    const before = jade();
    game.tap(ring.cards[0].buyBtn);
    // Again two taps at once: the reward of 60 must arrive a single time, and the ring then turns
    // to the card at index 1.
    game.tap(ring.cards[0].buyBtn);
    await game.advance(2000);
    expect([jade() - before, ring.currIndex]).toEqual([60, 1]);
    game.tap(ring.leftBtn);
    await game.advance(700);
    // Back at the first card, it stands at full size while the one at index 2 is faded to 0.3.
    expect([ring.currIndex, ring.cards[0].scaleX, ring.cards[2].alpha]).toEqual([0, 1, 0.3]);
  });

  it('points at the button that buys the silver card, and never taps it', async () => {
    App.guide.do(GuideConst.ID_SUPREME_GET);
    await game.advance(1000);
    await game.open('SupremesView');
    await game.advance(700);
    const arrow = () => !!NoviceArrowManager.instance.drawTarget;
    expect(arrow()).toBe(true);
    const before = game.sent.length;
    // Half a minute without a tap shows that the guide only points here and sends no purchase of
    // its own.
    await game.advance(30_000);
    expect(game.sent.slice(before).filter(([id]) => id === CARD_REQUEST)).toEqual([]);
    game.tap('btn_1');
    await game.advance(700);
    expect(arrow()).toBe(false);
  });

  // Each row has the popup, the jade it gives and its dot. The dots are wrapped in functions
  // because the table is built before a game has started.
  it.each([
    ['SecureFrame', 20, () => RedPointUtils.checkSecure()],
    ['SingleDayFrame', 50, () => RedPointUtils.checkSingleDayRp()],
  ] as const)('gives the gift of %s once', async (popup, gift, isLit) => {
    await game.open(popup);
    await game.advance(700);
    const before = held(game.player, StaticData.TID_JADE_ID);
    expect(isLit()).toBe(true);
    game.tap('getBtn');
    await game.advance(700);
    expect([held(game.player, StaticData.TID_JADE_ID) - before, isLit()]).toEqual([gift, false]);
    expect(findPart(game.stage, 'getBtn')).toBeUndefined();
  });
});
