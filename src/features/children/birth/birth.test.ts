/*
 * Plays births and dinners in a started test game, from a press on a button through the request to
 * what the server changes. The texts and numbers expected here follow from the sample data, such
 * as the price of a birth, the paid births of each grade and the titles, so a change there has to
 * be carried over.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, goodsTemplate } from '#server/core/bag';
import { startGame, type TestGame } from '#test/startGame';
import { scrollOf } from '../../character/titles/sample.ts';
import { ChildMsgProxy } from '../raising/ChildMsgProxy.ts';
import { mealOf, shareOf } from '../raising/growth.ts';
import { ChildOp } from '../raising/operations.ts';
import { cardOf } from '../raising/sample.ts';
import { children } from '../raising/world.ts';
import { chances, paidBirths, paidBirthsLeft, Way } from './bearing.ts';
import { bornGifts, GIFTS } from './gifts.ts';
import { SEED } from './sample.ts';

const { sendChildOp } = Outgoing.ChildMsgProxy;
const TELL = Incoming.ChildMsgProxy.childInfoUpdate;
/**
 * Grade 4 matters: the sample gives 2 paid births to all and 1 more at that grade, which makes the
 * 3 below.
 */
const AS = { chapter: 61, vip: 4 };
/**
 * A paid birth costs 5 times 12, so 60 jade. Three take 180, and jade never runs short in these
 * tests.
 */
const JADE = `${StaticData.TID_JADE_ID}x9000`;
/**
 * Chance decides which child comes, so the letters of all of them are counted together.
 */
const letters = () => chances().reduce((sum, { tid }) => sum + heldCount(tid), 0);

// One test silences the message tips with a spy, which must not reach into the next.
beforeEach(() => vi.restoreAllMocks());

async function lotus(goods: string): Promise<TestGame> {
  const game = await startGame({ startAs: { ...AS, goods } });
  await game.open('ChildBornView');
  await game.advance(300);
  return game;
}

it('wakes the first child with seeds, and some more of a day for jade', async () => {
  const game = await lotus(`${SEED}x5|${JADE}`);
  const told = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
  expect(RedPointUtils.checkCanChildBorn2RedPoint()).toBe(false);
  // The jade is there, but the first child is not awake yet, so the client refuses and sends
  // nothing.
  await game.press('jadeBtn');
  expect([game.sent, told.mock.lastCall?.[0]]).toEqual([[], 'Wake the first child with seeds']);

  const before = letters();
  await game.press('goodsBtn');
  expect(game.sent).toEqual([[sendChildOp, 1, Way.GOODS]]);
  expect([letters() - before, App.child.childInfo.totalTimes]).toEqual([1, 1]);
  // The first one brings a title, and everybody looks at the child before the next one can be woken.
  expect(heldCount(scrollOf(801))).toBe(1);
  await game.press('jadeBtn');
  expect(game.sent).toEqual([]);

  // The birth with seeds has not used up any of the paid ones.
  expect([paidBirths(4), paidBirthsLeft()]).toEqual([3, 3]);
  for (let left = 3; left > 0; left--) {
    await game.advance(1500);
    await game.press('jadeBtn');
    expect(paidBirthsLeft()).toBe(left - 1);
  }
  expect(RedPointUtils.checkCanChildBorn2RedPoint()).toBe(false);
  // A day in milliseconds. The new day sets the paid births back to none, so all 3 are left and
  // the dot returns.
  game.world.game.moveBy(86_400_000);
  await game.advance(1500);
  expect([paidBirthsLeft(), RedPointUtils.checkCanChildBorn2RedPoint()]).toEqual([3, true]);
});

it('serves what nobody needs any more, and the children lend more of their strength', async () => {
  const game = await startGame({
    startAs: { chapter: 61, child: 2, goods: `${cardOf(1)}x2|${cardOf(5)}x1` },
  });
  const { childInfo } = App.child;
  // Grade 10 is the top for child 1, which makes its two letters spare; child 5 has no grade, so
  // its letter starts without a tick.
  game.receive(TELL, { skinUpGradeInfo: { 1: 10, 2: 1 } });
  const lent = childInfo.shareCap;
  await App.ui.popupByName(null, 'ChildNutritionPop');
  await game.advance(300);
  // The letters of a child that wears its finest are ticked, and one more is added by hand.
  expect(game.textOf('nextLab')).toBe('12%');
  // The places count from 0 and the letters are sorted by child: 0 and 1 belong to child 1, and 2
  // is the letter of child 5.
  await game.press('cardList.2.checkBox');
  expect(game.textOf('nextLab')).toBe('15%');
  // A foe that leaves something behind does not clear the table.
  give(game.player, SEED);
  await game.advance(100);
  expect(game.textOf('nextLab')).toBe('15%');
  await game.press('feedBtn');
  expect(game.sent).toEqual([[sendChildOp, 2, 0, [cardOf(1), cardOf(1), cardOf(5)]]]);
  expect([shareOf(childInfo.fed), heldCount(cardOf(1)), heldCount(cardOf(5))]).toEqual([15, 0, 0]);
  expect(childInfo.shareCap).toBeGreaterThan(lent);
});

it('keeps the letters that nobody is hungry for any more', async () => {
  const game = await startGame({ startAs: { chapter: 61, child: 2, goods: `${cardOf(1)}x9` } });
  // Two meals below 90, where the share reaches its top. Of the nine letters sent, two are eaten
  // and seven stay in the bag.
  children(game.player).fed = 90 - 2 * mealOf(goodsTemplate(cardOf(1))?.qua ?? 0);
  // Sent past the popup, so that the server alone decides how many are eaten.
  ChildMsgProxy.sendChildOp(ChildOp.FEED, 0, Array(9).fill(cardOf(1)));
  await game.advance(100);
  expect([shareOf(App.child.childInfo.fed), heldCount(cardOf(1))]).toEqual([100, 7]);
});

it('reads its titles up to the first gap', async () => {
  await startGame();
  const previews = TemplateManager.allTemplateData?.previewtemp ?? {};
  expect(bornGifts()).toHaveLength(3);
  // The third title is still there, but the reading stops at the missing second one.
  delete previews[`${GIFTS}_2`];
  expect(bornGifts()).toEqual([{ index: 1, tid: scrollOf(801), value: 1 }]);
});
