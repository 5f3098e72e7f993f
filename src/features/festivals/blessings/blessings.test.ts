/*
 * Plays the card festival through its screens against a simulated world, from the first card to
 * the opened red bag. The tests share one `game` variable: the second replaces it, the third goes
 * on with what the second has left, and the fourth starts afresh, so their order matters. Taps and
 * proxy calls go out, time is moved by hand, and the checks then read `App.funny`, the family's
 * wishes and the held counts. Nothing arrives without an `advance` or `until`, as replies and
 * relatives depend on the game's clock.
 */
import { beforeAll, expect, it } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { FamilyMsgProxy } from '../../family/state/FamilyMsgProxy.ts';
import type { FiveBigRedBagPopui } from './FiveBigRedBagPopui.ts';
import type { FiveBlessFrame } from './FiveBlessFrame.ts';
import { FiveSeekHappiness } from './FiveSeekHappiness.ts';
import { cards, GREAT_LUCK } from './sample/goods.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 15, chapter: 60, family: 1 } });
});

const DAY = 86_400_000;
/** Whether a red bag has come by mail, since nobody has opened it. */
const isSent = () =>
  mailBook(game.player).mails.some(({ goods }) =>
    goods.some(({ tid, count }) => tid === GREAT_LUCK[0].tid && count === GREAT_LUCK[0].count),
  );
const wishes = () => App.family.info.needRedBagmemberList;
/**
 * Taps yes in the open dialog and gives the answer 300 ms to arrive, so a dialog has to be up
 * beforehand.
 */
const agree = async () => {
  game.tap(Alert.instance.yesBtn);
  await game.advance(300);
};

it('finds cards at bosses, asks the family for another, and gives one away', async () => {
  deed(game.player, Deed.CHAPTER_BOSS);
  await game.advance(100);
  expect(cards.reduce((sum, card) => sum + heldCount(card), 0)).toBe(1);

  await game.open<FiveBlessFrame>(UIConst.FIVEBLESS);
  await game.until(() => game.part('helpBtn'), 'the cards');
  await game.press('helpBtn');
  await game.until(() => game.part('itemList.0'), 'the wishes');
  // Relatives have wishes of their own on each day, so there is one to fulfil before the player
  // asks for anything.
  const [wish] = wishes();
  expect(wish).toBeDefined();
  // `item` has the card's tid as its key and 1 as its value, and object keys are strings, hence
  // `Number`.
  const card = Number(Object.keys(wish.item)[0]);
  // Exactly one card is held, so giving it away must leave 0.
  await game.hold(card, 1);
  const before = wishes().length;
  await game.press('itemList.0.giveBtn');
  await agree();
  expect([heldCount(card), wishes().length]).toEqual([0, before - 1]);

  const seek = App.ui.popup(UIConst.FIVEBLESS, FiveSeekHappiness);
  await game.advance(300);
  game.tap(seek.card2);
  game.tap(seek.seekBtn);
  await agree();
  expect(wishes().some(({ uid, item }) => uid === game.player.id && cards[2] in item)).toBe(true);
  // The boss may have left this very kind. Emptying it first proves that the card counted below
  // came from a relative.
  await game.hold(cards[2], 0);
  // A relative searches for 20 seconds, so 21 are enough for one card.
  await game.advance(21_000);
  expect(heldCount(cards[2])).toBe(1);
  App.ui.closeAll();
  await game.advance(300);
});

it('finds on the next day what nobody could spare before', async () => {
  game = await startGame({ startAs: { day: 14, chapter: 60, family: 1 } });
  const three = cards.slice(0, 3);
  // Three wishes start three searches, but relatives spare two cards for one player a day. The
  // third search finds the count at 2 and gives nothing.
  for (const card of three) FamilyMsgProxy.seekHappiness(card);
  await game.advance(61_000);
  const found = () => three.filter((card) => heldCount(card)).length;
  expect(found()).toBe(2);
  // A new day clears the count of cards spared but keeps the open wishes of the same run, so the
  // third card follows after one more search.
  game.world.game.moveBy(DAY);
  await game.advance(21_000);
  expect(found()).toBe(3);
});

it('joins all five, and then opens the great red bag once', async () => {
  // The test before has left only three kinds in the bag, and the rule wants all five.
  expect(RedPointUtils.checkCollectGoodFortune()).toBe(false);
  for (const card of cards) await game.hold(card, 1);
  expect(RedPointUtils.checkCollectGoodFortune()).toBe(true);
  const frame = await game.open<FiveBlessFrame>(UIConst.FIVEBLESS);
  await game.until(() => game.part('joinBtn'), 'the cards');
  await game.press('joinBtn');
  await game.until(() => App.funny.collectGoodFortune?.bagList[0].status === BagStatus.DONE, 'the five');
  // Joining takes one card of each kind, and the dot goes out with them.
  expect([RedPointUtils.checkCollectGoodFortune(), ...cards.map((card) => heldCount(card))]).toEqual([
    ...[false, 0, 0, 0, 0, 0],
  ]);
  frame.dispose();

  const { fiveFortuneComeVo: record } = App.funny;
  // Goes to 5 seconds after the red bag's start. With 3600 seconds to go, that is 3605 * 1000 ms.
  game.world.game.clock.moveBy((record!.startTime - App.clock.serverSecond + 5) * 1000);
  await game.until(() => App.funny.fiveFortuneComeVo?.bagList[0].status === BagStatus.CLAIMABLE, 'the day');
  const popup = (await App.ui.popupByName(null, 'FiveBigRedBagPopui')) as FiveBigRedBagPopui;
  await game.advance(200);
  // Both taps come before the clock moves on, so no reply can lie between them. The popup itself
  // has to hold back the second request.
  game.sent.length = 0;
  for (let tap = 0; tap < 2; tap++) game.tap(popup.redBagBtn);
  expect(game.sent).toHaveLength(1);
  await game.until(() => Number(App.funny.fiveFortuneComeVo?.p2) > 0, 'the prize');
  await agree();
  // 88 is the smallest count in `GREAT_LUCK`, which is for those who have joined the five.
  expect([popup.disposed, Number(App.funny.fiveFortuneComeVo?.p2) >= 88]).toEqual([true, true]);
  // A day later an unopened bag would have come by mail. This one was opened, so no mail may bring
  // it again.
  game.world.game.clock.moveBy(DAY);
  await game.advance(300);
  expect(isSent()).toBe(false);
});

it('joins none any more once the red bag is here', async () => {
  game = await startGame({ startAs: { day: 16, chapter: 60 } });
  for (const card of cards) await game.hold(card, 1);
  await game.open<FiveBlessFrame>(UIConst.FIVEBLESS);
  await game.until(() => game.part('joinBtn'), 'the cards');
  await game.press('joinBtn');
  await game.until(() => game.part('redBagBtn'), 'the red bag');
  // Nor does anybody ask his family for one.
  expect(game.part('helpBtn')).toBeUndefined();
  // Sends the claim without the screen, so the refusal has to come from the world: the five cards
  // stay in the bag.
  FunnyMsgProxy.sendReceiveReward(App.funny.collectGoodFortune!.bagList[0].id);
  await game.advance(300);
  expect(cards.map((card) => heldCount(card))).toEqual([1, 1, 1, 1, 1]);
  // Whoever had all five by then opens the great one all the same.
  FunnyMsgProxy.sendReceiveReward(App.funny.fiveFortuneComeVo!.bagList[0].id);
  await game.advance(300);
  // Opening the great bag uses up the five cards that were never joined.
  expect(cards.some((card) => heldCount(card))).toBe(false);
  expect(Number(App.funny.fiveFortuneComeVo?.p2)).toBeGreaterThanOrEqual(88);
});
