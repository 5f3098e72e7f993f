/*
 * Plays the ancestors through a started game, with client and server together. Some tests feed the
 * client a `knightInfoUpdate` by hand to see what `AncestorVo` makes of it; others let the server
 * answer to a pressed button, a won fight or a paid order. `play` starts a new game and has to
 * come first in each test, because `game` and `tips` are shared variables that it fills.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import type { Image } from '#engine';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { makeOrder, payOut } from '#server/platform/orders';
import { startGame, type TestGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { AncestorBuyPopUi } from './AncestorBuyPopUi.ts';
import { ancestors } from './growth.ts';
import { guardOf, prizeOf, trialPrize } from './rules.ts';
import { tabletTrail } from './sample.ts';

ownRows();

const { knightInfoUpdate } = Incoming.KnightMsgProxy;
const { sendAncestorInfo, sendKnightOp } = Outgoing.KnightMsgProxy;
const HALL = 'AncestorCollectionView';
/**
 * The number of the ancestor, his `sonType`, which counts from 1. His place in `ancestorDict[1]`
 * counts from 0.
 */
const [PLOUGHMAN] = [1];

let game: TestGame;
let tips: string[];

/**
 * Collects the tips instead of showing them, so that a test can compare their texts. The spy has
 * to be set anew each time, since `beforeEach` restores all mocks.
 */
async function play(start: object): Promise<void> {
  game = await startGame({ startAs: start as never });
  tips = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

/**
 * Looks him up at each call, so that a new game is never read through an object of the one before.
 */
const ploughman = () => App.knight.ancestorDict[1][0];

beforeEach(() => vi.restoreAllMocks());

// Goes through the two conditions one by one. The tablet alone sets `isBuy`, but the gauze stays
// and there is no dot, because 0 stars are fewer than the 2 he needs.
it('an ancestor wakes by his tablet, once enough stars shine on the masks', async () => {
  await play({ chapter: 40 });
  game.receive(knightInfoUpdate, { singleStar: { 1: 0, 2: 0 } });
  await game.open(HALL);
  await game.advance(300);
  const gauze = () => (game.part('cardList.0.maskImg') as Image | undefined)?.source;
  expect([ploughman().isBuy, gauze()]).toEqual([false, 'knight_json.knight_act_bg1_png']);
  give(game.player, { tid: tabletTrail[0].tid, count: 1 });
  await game.advance(300);
  expect([ploughman().isBuy, ploughman().isRed, gauze()]).toEqual([
    true,
    false,
    'knight_json.knight_act_bg1_png',
  ]);
  // Demons' stars don't shine on gods.
  game.receive(knightInfoUpdate, { singleStar: { 7: 5 } });
  expect(ploughman().isRed).toBe(false);
  // Masks 1 and 2 are of his side, and 1 + 1 reaches the 2 stars of his template. Now he can be
  // woken, and the dot of the whole group follows.
  game.receive(knightInfoUpdate, { singleStar: { 1: 1, 2: 1 } });
  expect([ploughman().isRed, gauze(), RedPointUtils.checkAncestorRed(1)]).toEqual([
    true,
    'knight_json.knight_act_bg2_png',
    true,
  ]);
});

// Ten trials are all there are. With 3 passed he is red because trials are left; with 10 passed
// the dot hangs on `isAtc` alone, which then stands for the sweep.
it.each([
  ['asleep', { grade: 0 }, [false, false, false]],
  ['tested', { grade: 1, custom: 3, isAtc: true }, [true, false, false]],
  ['through, and to be swept', { grade: 1, custom: 10, isAtc: true }, [true, true, true]],
  ['through and swept', { grade: 1, custom: 10, isAtc: false }, [false, true, false]],
])('knows an ancestor who is %s', async (_how, told, [isRed, isTas, isMop]) => {
  await play({ chapter: 30 });
  game.receive(knightInfoUpdate, { ancestors: { [PLOUGHMAN]: told } });
  expect(ploughman()).toMatchObject({ isRed, isTas, isMop });
});

// Four ancestors without a trial left are one short of `SWEPT_FROM`, so there is neither button
// nor dot. The fifth brings both.
it('a side pays once a day from five ancestors on who have no trial left', async () => {
  await play({ chapter: 60, ancestors: 4 });
  await game.open(HALL);
  await game.advance(300);
  expect([game.part('mopBtn'), RedPointUtils.checkAncestorRed(1)]).toEqual([undefined, false]);

  await play({ chapter: 60, ancestors: 5 });
  await game.open(HALL);
  await game.advance(300);
  expect(RedPointUtils.checkAncestorRed(1)).toBe(true);
  await game.press('mopBtn');
  // The request names the sweep (2) and the side (1). Only that side is used up; the other can
  // still be swept.
  expect([game.sent, tips]).toEqual([[[sendAncestorInfo, 2, 1]], [Language.getString('ancestor4')]]);
  expect([App.knight.ancestorMopDict[1], App.knight.ancestorMopDict[2]]).toEqual([false, true]);
  await game.advance(200);
  await game.press('mopBtn');
  // Nothing is sent the second time, so the refusal comes from the client itself.
  expect([game.sent, tips.at(-1)]).toEqual([[], Language.getString('campaign71')]);
});

it('a trial is won on its map, and leads back to the ancestor', async () => {
  await play({ chapter: 60 });
  const { custom } = ploughman();
  const view = () => App.ui.getUIById('AncestorFrame');
  await game.open(HALL);
  await game.advance(300);
  game.tap('cardList.0');
  await game.until(view, 'the ancestor');
  await game.advance(300);
  // A low power on the client makes this a trial to be fought rather than one won at once. The
  // server doesn't see it, as it reads the power from its own records.
  vi.spyOn(App.player, 'totalCap', 'get').mockReturnValue(100);
  game.receive(knightInfoUpdate, { ancestors: {} });
  game.tap('challengeBtn');
  await game.until(() => App.scene.mapId === 921_001, 'the map');
  // Gives the fight at most 240 steps of 500 ms, two minutes of game time, and confirms whatever
  // asks on the way.
  for (let i = 0; i < 240 && App.scene.mapId === 921_001; i++) {
    await game.advance(500);
    if (game.part('confirmBtn')) game.tap('confirmBtn');
  }
  await game.until(view, 'the ancestor to be there again');
  expect(ploughman().custom).toBe(custom + 1);
});

it('whoever is far stronger wins a trial at once', async () => {
  await play({ chapter: 60 });
  const { custom } = ploughman();
  // Fetched before the trial is won, because afterwards `custom + 1` would mean the next guard.
  const guard = guardOf(PLOUGHMAN, custom + 1);
  const attributes = TemplateManager.getAttriTempsById(guard?.attrid ?? 0)!;
  // Lowers the advised power in the table itself, which `powerOf` reads for client and server
  // alike.
  attributes.p1 = 1;
  const [{ tid, count }] = prizeOf(trialPrize(guard));
  const before = held(game.player, tid);
  await game.open('AncestorFrame', PLOUGHMAN);
  await game.advance(300);
  await game.press('grindBtn');
  await game.advance(4000);
  expect([ploughman().custom, held(game.player, tid)]).toEqual([custom + 1, before + count]);
});

// Chapter 36 lies before 40, the first chapter in which his tablet can be found, so the player has
// none yet.
it('a tablet is sold once, and wakes its ancestor', async () => {
  await play({ chapter: 36 });
  const { game: world } = game.world;
  const order = () =>
    makeOrder(game.player, ChargeSubject.ANCESTOR, PLOUGHMAN, 600) as { cp_orderno: string };
  const popup = App.ui.popup(null, AncestorBuyPopUi, null, ploughman());
  await game.advance(300);
  // Nobody pays for one that sleeps on without having read so.
  game.receive(knightInfoUpdate, { singleStar: { 1: 1, 2: 0 }, ancestors: {} });
  expect(game.textOf('waitLab')).toBe('It wakes once the masks of this side have 2 stars. You have 1.');
  await game.press('buyBtn');
  // The price in the template is 6, and the order carries a hundred times that.
  expect(game.sent[0]?.[1]).toEqual({ total_fee: 600, subject: 11, levelId: PLOUGHMAN });
  payOut(world, order().cp_orderno);
  await game.advance(300);
  expect([held(game.player, tabletTrail[0].tid), popup.buyBtn.visible, popup.actImg.visible]).toEqual([
    1,
    false,
    true,
  ]);
  // Once the tablet is held the server has no price for him, so a second order doesn't come about.
  expect(order()).toBeUndefined();
  App.socket.sendArgs(sendKnightOp, 5, PLOUGHMAN);
  await game.advance(300);
  // Not before the masks shine.
  expect(ancestors.grade(App.knight, PLOUGHMAN)).toBe(0);
  expect(templateOf(ancestors, PLOUGHMAN)?.p2).toBe(2);
});
