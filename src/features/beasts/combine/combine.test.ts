/*
 * Plays the combining of cards through the service, the popup and the server. A fresh game with
 * none of the sample cards precedes each test, which then holds just what it needs. What a pair
 * becomes is left to a roll, so the tests count cards and don't name the new one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { stacksOf } from '#server/core/bag';
import { startGame, type TestGame } from '#test/startGame';
import { cardTrail, chaosGoods } from '../../talismans/cards/sample.ts';
import { ALL_QUALITIES } from './CardCombineManager.ts';
import { CardCombineMsgProxy } from './CardCombineMsgProxy.ts';
import { Kind, qualityOf } from './rules.ts';

/**
 * The number that leads an entry of `game.sent`, before the arguments of the request.
 */
const COMBINE = 996;
/** Two of one quality, and one of another. */
const [KETTLE, BROOM] = cardTrail.map(({ tid }) => tid);
const RAIN = cardTrail[6].tid;

let game: TestGame;
beforeEach(async () => {
  game = await startGame({ startAs: { chapter: 30, day: 5 } });
  // The sums below hold only if no sample card is there from the start.
  for (const { tid } of cardTrail) await game.hold(tid, 0);
});

/**
 * Adds up all sample cards, since any of them may come out of a pair.
 */
const cardsHeld = () =>
  stacksOf(game.player)
    .filter(({ tid }) => cardTrail.some((card) => card.tid === tid))
    .reduce((sum, { count }) => sum + count, 0);

test('lists each card that is held, without those laid down, and selects pairs', async () => {
  const { cardCombine } = App;
  await game.hold(KETTLE, 3);
  await game.hold(BROOM, 2);
  const quality = qualityOf(KETTLE);
  const selected = (cards: readonly { isSelected: boolean }[]) => cards.map(({ isSelected }) => isSelected);
  // Three and two cards of one quality make five: two pairs are selected, the fifth card is left
  // over.
  expect(selected(cardCombine.getFaQiDict(quality)[quality])).toEqual([true, true, true, true, false]);
  const [kettle] = cardCombine.getFaQiDict()[quality];
  // The same entry in both places stands for two cards, so one of the three kettles stays in the
  // list.
  cardCombine.curLeftItemVo = cardCombine.curRightItemVo = kettle;
  expect(cardCombine.getFaQiDict()[quality].map(({ tid }) => tid)).toEqual([KETTLE, BROOM, BROOM]);
  cardCombine.clearData();

  await game.hold(chaosGoods[0], 3);
  // With a single quality no chaos card is selected. With ALL_QUALITIES the three cards give one
  // pair and an odd one.
  expect(selected(cardCombine.getShenMoDict(6))).toEqual([false, false, false]);
  expect(selected(cardCombine.getShenMoDict(ALL_QUALITIES))).toEqual([true, true, false]);
});

test('two cards become another one of their kind', async () => {
  const notice = vi.spyOn(App.msgtip, 'show');
  await game.hold(KETTLE, 2);
  App.ui.popupByName(UIConst.TALISMAN, 'CardCombineView');
  await game.until(() => game.part('kindList'), 'the popup');
  await game.advance(300);
  await game.press('cardList.0');
  await game.press('combineBtn');
  // One card alone sends nothing and brings a notice.
  expect([game.sent, notice.mock.lastCall?.[0]]).toEqual([[], Language.getString('combine_two')]);
  // The first card has left the list, so place 0 now holds the other kettle.
  await game.press('cardList.0');
  await game.press('combineBtn');
  expect(game.sent).toEqual([[COMBINE, 1, KETTLE, KETTLE]]);
  // Two are paid and one comes back. It can't be a kettle, because the broom has the same quality
  // and others go before the pair's own cards.
  expect([cardsHeld(), App.goods.getGoodsCount(KETTLE)]).toEqual([1, 0]);
  expect(App.cardCombine.curLeftItemVo).toBeNull();
});

test('combines all pairs at once, and leaves the odd one', async () => {
  await game.hold(KETTLE, 3);
  await game.hold(BROOM, 2);
  await game.hold(RAIN, 1);
  App.ui.popupByName(UIConst.TALISMAN, 'CardCombineView');
  await game.until(() => game.part('kindList'), 'the popup');
  await game.advance(300);
  await game.press('autoBtn');
  await game.press('quaList.0');
  expect(game.textOf('countLab')).toBe('4 cards become 2');
  await game.press('combineBtn');
  // The pairs are taken in list order, so four of the five cards are three kettles and one broom.
  // The second argument stays null, as the list carries the cards.
  expect(game.sent).toEqual([[COMBINE, 2, Kind.SUPPORT, null, `${KETTLE},3|${BROOM},1`]]);
  // Six cards less four, and two new ones.
  expect(cardsHeld()).toBe(4);
});

test('takes all of a request or nothing', async () => {
  await game.hold(KETTLE, 2);
  await game.hold(RAIN, 1);
  // More than there are, an odd one, two qualities, and no card at all.
  CardCombineMsgProxy.requestAutoCombine(Kind.SUPPORT, `${KETTLE},4`);
  CardCombineMsgProxy.requestAutoCombine(Kind.SUPPORT, `${KETTLE},1`);
  // Two qualities make two groups of one card each, and `pairUp` refuses an odd group.
  CardCombineMsgProxy.requestOneCombine(KETTLE, RAIN);
  CardCombineMsgProxy.requestOneCombine(101_201_601, 101_201_601);
  await game.advance(300);
  // Unchanged counts show that no request was carried out in part.
  expect([App.goods.getGoodsCount(KETTLE), App.goods.getGoodsCount(RAIN)]).toEqual([2, 1]);
});
