/*
 * Plays the fairy screen against the game's server and checks what the player sees, what is sent
 * and what lies in the bag afterwards. The helpers change the bag on the server's side through
 * game.player, then let time pass so that App.fairyManager has the news. After that the tests
 * press buttons, or send requests by hand to get past the checks of the screen. Each test begins
 * with a new game and an empty list of tips, which the helpers share.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { Bag } from '#core/goods/bags';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { discard, give, held, pay, rewrite, stacksOf } from '#server/core/bag';
import { startGame, type TestGame } from '#test/startGame';
import { isLocked } from './FairyManager.ts';
import { FairyOp } from './FairyOp.ts';
import { idsOf } from './merging.ts';
import { randomLine } from './randomLine.ts';
import { fairyRolls, ofQuality } from './sample/items.ts';

const REQUEST = 925;
const { TID_JADE_ID: JADE, TID_POINT_ID: POINTS } = StaticData;

let game: TestGame;
let tips: string[];

const items = () => App.fairyManager.items;
const qualities = () => items().map(({ quality }) => quality);
const lastTip = (key: TextKey) => expect(tips.at(-1)).toBe(Language.getString(key));
const asks = () => game.sent.filter(([id]) => id === REQUEST).map(([, ...values]) => values);

/** Lays items of these qualities into the empty bag. */
async function find(...found: readonly number[]): Promise<GoodsInfo[]> {
  // Fairy goods lie above this bound, since goodsId starts at (1000 * 14 + 1) * 100,000, and goods
  // of lower kinds stay. So does what sits in battle, because that is in Bag.FAIRIES.
  discard(
    game.player,
    stacksOf(game.player, Bag.MAIN).filter(({ tid }) => tid > 1_400_000_000),
  );
  for (const [index, quality] of found.entries()) {
    const goods = ofQuality(quality);
    // The position in the whole list picks the goods, so items of one quality differ until the
    // tier runs out and starts over.
    give(game.player, { tid: goods[index % goods.length], count: 1 });
  }
  await game.advance(100);
  // Ids grow with each gift, so sorting by them lets a test take the items apart in the order it
  // asked for.
  return items().toSorted((a, b) => a.id - b.id);
}

async function hold(tid: number, count: number): Promise<void> {
  // Giving adds to what is there, so all that is held goes first and the count comes out exact.
  pay(game.player, { tid, count: held(game.player, tid) });
  give(game.player, { tid, count });
  await game.advance(100);
}

/** Opens the screen with one of its tabs: battle, merge, melt. */
async function see(tab: number): Promise<void> {
  await game.open(UIConst.FAIRY_FRAME, 0, tab);
  await game.until(() => game.part('currView.currView'), 'the tab');
  await game.advance(300);
}

/** Chooses an item for a place of the merge. */
async function choose(place: 1 | 2, item: GoodsInfo): Promise<void> {
  await game.press(`goodsItem${place}`);
  const list = game.part('itemList') as unknown as { dataProvider: { source: GoodsInfo[] } };
  // Compared as objects: the item must be the very one that the list holds, or there is no row for
  // it.
  await game.press(`itemList.${list.dataProvider.source.indexOf(item)}.checkBox`);
  await game.press('sureBtn');
}

/** Gives an item these attributes. */
async function roll(item: GoodsInfo, ...ids: readonly number[]): Promise<void> {
  const stacks = stacksOf(game.player).filter(({ id }) => id === item.id);
  // Changes the attributes alone; the power in p4 stays what it was before.
  rewrite(game.player, stacks, { p5: ids.join() });
  await game.advance(100);
}

beforeEach(async () => {
  // Quality 2 begins at chapter 30, so at 31 the role already has items of it in its seats.
  game = await startGame({ startAs: { chapter: 31 } });
  tips = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
});

// crdamrate counts tenths of a percent, so 45 reads 4.5% and 120 reads 12%. An attribute without a
// known name keeps its bare number.
it.each([
  ['hp', 45, 'HP', '+45'],
  ['crdamrate', 45, 'Critical Damage', '+4.5%'],
  ['crdamrate', 120, 'Critical Damage', '+12%'],
  ['nothing', 7, '', '+7'],
])('writes %s %i as "%s" "%s"', (t3, t2, name, value) => {
  Object.assign(TemplateManager.allTemplateData?.randomtemp ?? {}, { 5: { tid: 5, t3, t2, qt: 4 } });
  const color = GoodsQuality.getColorStringByQuality(4);
  expect(randomLine(5)?.text).toBe(
    `<font color='${color}'>${name}</font> <font color='${color}'>${value}</font>`,
  );
  expect(randomLine(6)).toBeUndefined();
});

it('merges two items, keeps what was locked, and takes nothing for a repeat', async () => {
  const [left, right, other] = await find(4, 4, 4);
  // The first eight rolls are all hp, with qualities 1 to 8, so these are four strengths of one
  // attribute whose ids follow each other.
  const [a, b, c, d] = fairyRolls.map(({ tid }) => Number(tid));
  await roll(left, a, b);
  await roll(right, c, d);
  // One short of the price: two locks cost 10 * 2 * 3 = 60.
  await hold(JADE, 59);
  await see(1);
  await game.press('currView.currView.mergeBtn');
  lastTip('fairy_19');
  await choose(1, left);
  await game.press('currView.currView.mergeBtn');
  lastTip('fairy_20');
  await choose(2, right);
  for (const [button, row] of [
    ['selBtn1', 1],
    ['selBtn2', 0],
  ]) {
    await game.press(`${button}`);
    await game.press(`itemList.${row}.ckBtn`);
    await game.press('sureBtn');
  }
  expect([game.textOf('costTxt'), game.textOf('lockLab1')]).toEqual([
    '60',
    Language.getString('fairy_13', 1),
  ]);
  await game.press('currView.currView.mergeBtn');
  lastTip('moneyType6');
  // The screen itself refuses for want of jade, so nothing was sent.
  expect(asks()).toEqual([]);

  await hold(JADE, 60);
  const request = [FairyOp.MERGE, left.id, right.id, [b, c]];
  const mergeBtn = game.part('currView.currView.mergeBtn')!;
  // A merge that gets lost with the connection is made anew with the same locks.
  game.silence('requests');
  game.tap(mergeBtn);
  await game.loseConnection();
  expect([qualities().sort(), App.playerVo.fjade]).toEqual([[4, 4, 4], 60]);
  // Forgets the lost request, so that what is counted below belongs to the new attempt.
  game.sent.length = 0;
  game.tap(mergeBtn);
  game.tap(mergeBtn);
  expect(asks()).toEqual([request]);
  await game.advance(300);
  expect(App.fairyManager.getAllLockArr()).toEqual([]);
  // Quality 6 has 1 + 6 / 2 = 4 attributes: the two that were kept and two that are rolled.
  const made = App.fairyManager.mergeVo;
  // They are as much better as the item is.
  expect([made?.aid?.length, made?.aid?.slice(0, 2)]).toEqual([4, [b + 2, c + 2]]);
  expect([qualities().sort(), App.playerVo.fjade]).toEqual([[4, 6], 0]);
  const lying = items().find(({ quality }) => quality === 6);
  expect([idsOf(lying?.p5), lying?.p4]).toEqual([made?.aid, made?.cap]);
  expect(game.part('goodsItem1')).toBeUndefined();

  // The merged item keeps the left id, but the right one was discarded, so itemsOf finds one of
  // two and the server refuses before it asks a price.
  App.socket.sendArgs(REQUEST, ...request);
  await game.advance(300);
  lastTip('fairy_gone');
  expect(items()).toHaveLength(2);
  await game.press('checkBtn');
  expect([App.fairyManager.mergeVo, game.part('goodsItem1')]).toEqual([null, expect.anything()]);
  expect(items().map(({ id }) => id)).toContain(other.id);
  expect(game.warnings).toEqual([]);
});

it('keeps no more than the quality allows, nothing twice, and nothing of an item that was taken out', async () => {
  const [left, right] = await find(4, 4);
  const [a, b, c] = fairyRolls.map(({ tid }) => Number(tid));
  await roll(left, a, b, c);
  // With the same attributes on both sides, a lock on one blocks its twin on the other.
  await roll(right, a, b, c);
  await see(1);
  await choose(1, left);
  await choose(2, right);
  const { fairyManager } = App;
  await game.press('selBtn1');
  await game.press('itemList.0.ckBtn');
  await game.press('sureBtn');
  await game.press('selBtn2');
  await game.press('itemList.0.ckBtn');
  lastTip('fairy_24');
  await game.press('itemList.1.ckBtn');
  // Quality 4 allows 4 / 2 = 2 locks, and a and b have used them up.
  await game.press('itemList.2.ckBtn');
  lastTip('fairy_15');
  expect((game.part('itemList.2.ckBtn') as unknown as { selected: boolean }).selected).toBe(false);
  await game.press('sureBtn');
  expect(fairyManager.getAllLockArr()).toEqual([a, b]);
  // Choosing the item again takes it out. Its lock on a goes with it, while b belongs to the right
  // one and stays.
  await choose(1, left);
  expect([fairyManager.leftGoodsInfo, fairyManager.getAllLockArr()]).toEqual([null, [b]]);
  await game.press('melthingBtn');
  await game.press('currView.mergeBtn');
  expect([fairyManager.rightGoodsInfo, fairyManager.getAllLockArr()]).toEqual([null, []]);
});

it('merges only what belongs together and is not locked', async () => {
  const [left, right, better] = await find(4, 4, 6);
  await see(1);
  await choose(1, left);
  await game.press('goodsItem2');
  await game.press('itemList.0.lockBox');
  expect([isLocked(right), items().length]).toEqual([true, 3]);
  await game.press('itemList.0.checkBox');
  lastTip('fairy_29');
  // Sent past the screen, so the server's own checks answer: first the lock, then the differing
  // qualities 4 and 6. An item paired with itself counts once among the ids, so one of the two is
  // missing.
  for (const [second, refusal] of [
    [right, 'fairy_29'],
    [better, 'fairy_same'],
    [left, 'fairy_gone'],
  ] as const) {
    App.socket.sendArgs(REQUEST, FairyOp.MERGE, left.id, second.id, []);
    await game.advance(300);
    lastTip(refusal);
  }
  expect(items()).toHaveLength(3);
});

it('offers nothing for both places, also after a lost connection', async () => {
  const [left, right] = await find(4, 4);
  await see(1);
  await choose(1, left);
  await game.loseConnection();
  await game.press('goodsItem2');
  const list = game.part('itemList') as unknown as { dataProvider: { source: GoodsInfo[] } };
  expect(list.dataProvider.source.map(({ id }) => id)).toEqual([right.id]);
});

it('lends the strength of what lies in battle, and gives it back as it was', async () => {
  // Id 0 empties a seat and moves its item back to the bag. This has to come before find, which
  // discards it there.
  for (const place of [1, 2, 3, 4, 5]) App.socket.sendArgs(REQUEST, FairyOp.SEAT, place, 0);
  await game.advance(300);
  const [plain] = await find(2);
  expect([App.fairyManager.getBattleTotalCap(), RedPointUtils.checkAllRedPoint()]).toEqual([0, true]);
  const before = App.player.playerAttrsInfo.cap;
  const { id, p4, p5 } = plain;
  await see(0);
  await game.press('bestBtn');
  expect(asks()).toEqual([[FairyOp.SEAT, 1, id]]);
  expect([items(), App.fairyManager.getBattleTotalCap()]).toEqual([[], p4]);
  // A seat adds p4 to the role's power one to one, and the dot goes out because nothing stronger
  // is left in the bag.
  expect([App.player.playerAttrsInfo.cap - before, RedPointUtils.checkAllRedPoint()]).toEqual([p4, false]);
  await game.press('seatList.0');
  await game.press('leaveBtn');
  expect([App.fairyManager.getBattleTotalCap(), items()[0].id, items()[0].p5]).toEqual([0, id, p5]);
  expect(App.player.playerAttrsInfo.cap).toBe(before);
});

it('takes the seats that a message names, and no other field', async () => {
  game.receive(1017, { 1: { id: 7, cap: 20 }, 3: { id: 8, cap: 5 }, x: { id: 9, cap: 99 } });
  const { battleDic } = App.fairyManager;
  expect([battleDic[1].cap, battleDic[3].cap, battleDic.x, battleDic[5].id > 0]).toEqual([
    20,
    5,
    undefined,
    true,
  ]);
});

it('melts what was ticked, by quality or alone, but nothing that is locked', async () => {
  const [first, second, third] = await find(2, 2, 4);
  App.socket.sendArgs(REQUEST, FairyOp.LOCK, first.id);
  await game.advance(300);
  await hold(POINTS, 0);
  await see(2);
  await game.press('melBtn');
  lastTip('fairy_23');
  await game.press('quaList.1.ckBtn');
  expect(App.fairyManager.melArr).toEqual([second.id]);
  // The locked one lies at the end.
  for (const row of [1, 2]) await game.press(`itemList.${row}.checkBox`);
  // 5 for quality 2 and 15 for quality 4. The locked one can be ticked but is worth nothing, and
  // the server leaves it in the bag.
  expect([App.fairyManager.melArr, App.fairyManager.getMelPoint()]).toEqual([
    [second.id, third.id, first.id],
    20,
  ]);
  await game.press('melBtn');
  expect([items(), App.playerVo.point, App.fairyManager.melArr]).toEqual([[first], 20, []]);
  expect((game.part('quaList.1.ckBtn') as unknown as { selected: boolean }).selected).toBe(false);
});

it('merges by itself what comes of the ticked quality, and at a press what is there', async () => {
  const [locked] = await find(2, 2, 4, 4, 4);
  App.socket.sendArgs(REQUEST, FairyOp.LOCK, locked.id);
  await game.advance(300);
  await see(1);
  await game.press('autoBtn');
  await game.press('quaList.1.ckBtn');
  expect(App.fairyManager.fairyArr).toHaveLength(3);
  await game.press('quaList.0.ckBtn');
  // There are two items of quality 2, but the locked one doesn't count, so no pair comes of it.
  expect([App.fairyManager.fairyArr.length, asks()]).toEqual([1, [[FairyOp.KEEP_MERGING, null, null, [2]]]]);
  await game.press('sureBtn');
  lastTip('fairy_no_pair');
  // What lay there before isn't touched: the first that comes waits for a second one.
  for (const left of [
    [2, 2, 2, 4, 4, 4],
    [2, 2, 4, 4, 4, 4],
  ]) {
    give(game.player, { tid: ofQuality(2)[0], count: 1 });
    await game.advance(300);
    expect(qualities().sort()).toEqual(left);
  }
  expect(items()).toContain(locked);
  // Four of quality 4 make two of quality 6. Those aren't paired in turn, as mergeAll passes once
  // over the items it was given.
  await game.press('quaList.1.ckBtn');
  await game.press('sureBtn');
  expect(qualities().sort()).toEqual([2, 2, 6, 6]);
});

it('asks before the best ones merge, since nothing better comes of them', async () => {
  const [left, right] = await find(8, 8);
  await see(1);
  await choose(1, left);
  await choose(2, right);
  await game.press('currView.currView.mergeBtn');
  expect([items().length, asks()]).toEqual([2, []]);
  expect(game.textOf('contextLab')).toBe(Language.getString('fairy_no_better'));
  await game.press('yesBtn');
  expect(qualities()).toEqual([8]);
});

it('knows the power of what a merge has made, also from a server that leaves it out', async () => {
  const [item] = await find(6);
  await see(1);
  // There is no cap in this message, so the client has to reckon it from the goods and the
  // attributes, and arrive at the same p4 as the server's traits.
  game.receive(1018, { fid: item.tid, aid: idsOf(item.p5) });
  await game.press('mergeItem');
  expect(game.textOf('capLabel')).toBe(Language.getString('public018', Number(item.p4)));
});
