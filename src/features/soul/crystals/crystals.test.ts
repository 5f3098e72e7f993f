/*
 * Plays the soul pages in a running test game: goods are given on the server side, parts are
 * tapped by their ids, and the outcome is read from App, the caught tips and the stage. Gifts and
 * taps that need an answer are followed by game.advance, since the client learns of them only as
 * time passes. Places and crystalsOf count from 1, while soulListVO, the dots and the rows of
 * lists count from 0.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { Bag } from '#core/goods/bags';
import { BAG_SIZES } from '#core/player/bags';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay, stacksOf } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { crystalId, finishedId, PLACES } from '../core/sample/crystals.ts';
import { souls } from '../core/sample/soulBooks.ts';

const { TID_GOODS_305701601: FORCE, TID_GOODS_305801601: CORE } = StaticData;
const { checkCurrSoulAndCurrSoulRingRedPoint: ringDot, checkCurrSoulFuseRedPoint: fuseDot } = RedPointUtils;
/**
 * The first soul can wear the first two at the start. The third is beyond its year limit.
 */
const [YOUNG, AGED, ANCIENT] = [1, 2, 3];

let game: TestGame;
let tips: string[];
const soul = () => App.soul.info.soulListVO[0];
const worn = () => App.soul.crystalsOf(1);

/** Leaves the player with so many of some goods. */
async function hold(tid: number, count: number): Promise<void> {
  // All that is held is paid away first, so the player ends up with exactly the count asked for,
  // even if that is 0.
  pay(game.player, { tid, count: held(game.player, tid) });
  give(game.player, { tid, count });
  await game.advance(100);
}

/** Another piece in the bag, by its id. */
async function own(tid: number): Promise<number> {
  give(game.player, { tid, count: 1 });
  await game.advance(100);
  // An older stack may have the same tid, so the last match is taken. 0 means that none was found.
  return stacksOf(game.player, Bag.MAIN).findLast((stack) => stack.tid === tid)?.id ?? 0;
}

async function see(screen: string): Promise<void> {
  await game.open(screen);
  await game.advance(300);
}

// A new game and an empty list of tips for each test, so no goods or locks carry over.
beforeEach(async () => {
  game = await startGame({ startAs: { chapter: 24 } });
  tips = [];
  // Tips are collected instead of shown, which makes the last entry the latest thing the player
  // was told.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
});

test('ten crystals go on at once, melt into their soul, and wake the next one', async () => {
  for (const place of PLACES) await own(crystalId(place, AGED));
  // With no cores in the bag the first tap still complains about the ring, so a ring that is not
  // full is reported before missing goods.
  await hold(CORE, 0);
  await see(UIConst.SOUL);
  game.tap('fuseBtn');
  expect(tips.at(-1)).toBe(Language.getString('soul15'));
  game.tap('onekeyBtn');
  await game.advance(300);
  // Nothing is ticked by hand: the popup opens with the best crystals already chosen.
  game.tap('useBtn');
  await game.advance(500);
  expect([worn(), App.soul.activeSoulCount]).toEqual([10, 1]);
  game.tap('fuseBtn');
  expect(tips.at(-1)).toBe(Language.getString('soul14'));
  // Read before fusing, as the crystals leave the ring then and the soul keeps ten times this
  // value.
  const gives = soul().soulAttr.hp ?? 0;
  await hold(CORE, 3);
  expect(fuseDot(0)).toBe(true);
  game.tap('fuseBtn');
  await game.advance(500);
  expect([worn(), soul().fuseTimes, soul().soulAttr.hp]).toEqual([0, 1, 10 * gives]);
  expect(findPart(game.stage, 'ringList.9.effect')).toBeDefined();
  expect(App.soul.activeSoulCount).toBe(2);
  // No other soul has melted a ring, so the years of this one are all the years there are.
  expect(soul().fuseYear).toBe(App.soul.info.soulYear);
  expect(game.warnings).toEqual([]);
});

test('a dot marks a better crystal: young enough for the soul, not locked, and a perfect one above all', async () => {
  expect(ringDot(0, 0)).toBe(false);
  // Too old for the first soul, and the second is not awake yet, so neither gets a dot.
  await own(crystalId(1, ANCIENT));
  expect([ringDot(0, 0), ringDot(1, 0)]).toEqual([false, false]);
  const id = await own(crystalId(1, YOUNG));
  expect([ringDot(0, 0), ringDot(0, 1)]).toEqual([true, false]);
  // betterAt passes over locked crystals, and this was the only one young enough.
  game.receive(693, { lock: [id] });
  expect(ringDot(0, 0)).toBe(false);
  // A finished crystal is not held to the year limit. Once it is worn, betterAt looks no further,
  // so a second one brings no dot.
  await own(finishedId(1));
  expect(ringDot(0, 0)).toBe(true);
  await see(UIConst.SOUL);
  game.tap('ringList.0');
  await game.advance(300);
  game.tap('useBtn');
  await game.advance(500);
  await own(finishedId(1));
  expect([worn(), ringDot(0, 0)]).toEqual([1, false]);
});

test('a full bag has room for rarer crystals, and what the player keeps stays in it, unsold', async () => {
  const kept = await own(crystalId(1, YOUNG));
  App.socket.sendArgs(Outgoing.SoulMsgProxy.lockOneSoul, kept, 1);
  // More than the bag takes. The ancient crystals given afterwards all get in, so younger ones
  // have to make room, but not the one that is kept.
  give(game.player, { tid: crystalId(1, YOUNG), count: 300 });
  await game.advance(100);
  for (const place of PLACES) await own(crystalId(place, ANCIENT));
  const crystals = () =>
    App.goods.getGoodsListByBagType(Bag.MAIN).filter(({ masterType }) => masterType === 10);
  const ancient = () =>
    crystals().filter(({ tid }) => PLACES.some((place) => tid === crystalId(place, ANCIENT)));
  expect([crystals().length, ancient().length]).toEqual([BAG_SIZES.soulCrystalBagSize, PLACES.length]);
  App.socket.sendArgs(Outgoing.GoodsMsgProxy.sellGoods, kept, 1);
  await game.advance(100);
  expect([crystals().some(({ id }) => id === kept), tips.at(-1)]).toEqual([
    true,
    'You have chosen to keep this',
  ]);
  // Nobody is left with less: what has made room comes back when there is some.
  const sold = crystals().find(({ id }) => id !== kept)!.id;
  App.socket.sendArgs(Outgoing.GoodsMsgProxy.sellGoods, sold, 1);
  await game.advance(100);
  expect(crystals().length).toBe(BAG_SIZES.soulCrystalBagSize);
});

test('a locked crystal is never worn, and two are not locked in one second', async () => {
  const ids = [await own(crystalId(1, YOUNG)), await own(crystalId(2, YOUNG))];
  await see(UIConst.SOUL);
  game.tap('onekeyBtn');
  await game.advance(300);
  game.tap('itemList.0.lockBox');
  expect(tips.at(-1)).toBe(Language.getString('soul82'));
  // Both crystals come up ticked, and a ticked one refuses the lock, so the ticks are removed
  // first.
  for (const place of [0, 1]) game.tap(`itemList.${place}.pickBox`);
  // The second lock follows within the same second and is refused, which leaves only the first
  // crystal locked.
  for (const place of [0, 1]) game.tap(`itemList.${place}.lockBox`);
  expect(tips.at(-1)).toBe(Language.getString('store003'));
  await game.advance(1000);
  expect(ids.map((id) => App.soul.checkSoulItemLocl(id))).toEqual([true, false]);
  // The locked crystal takes no tick, so there is nothing to wear and the button asks for a
  // choice.
  game.tap('itemList.0.pickBox');
  game.tap('useBtn');
  expect([tips.at(-1), worn()]).toEqual([Language.getString('souls_pick_one'), 0]);
  game.tap('itemList.0.lockBox');
  await game.advance(100);
  expect(App.soul.lockIdVec).toEqual([]);
});

test('the force rises by as much as the next grade takes, and for the soul that was tapped', async () => {
  // The years are set on the server and told to the client, so that both agree on the second soul
  // being awake.
  souls(game.player).info.soulYear = 1000;
  game.receive(693, { year: 1000 });
  await hold(FORCE, 0);
  await see('SoulSkillView');
  game.tap('autoUpBtn');
  expect(tips.at(-1)).toBe(Language.getString('soul50'));
  // The first grade takes 5 of the 8 and leaves 3. Neither the second tap nor the change of soul
  // before the answer spends more or moves the points elsewhere.
  await hold(FORCE, 8);
  game.tap('autoUpBtn');
  game.tap('autoUpBtn');
  game.tap('itemList.1');
  await game.advance(1000);
  expect([soul().grade, App.goods.getGoodsCount(FORCE)]).toEqual([1, 3]);
  expect(App.soul.info.soulListVO[1].gp).toBe(0);
  // A single step uses one piece for 10 points, now for the second soul, so 2 are left.
  game.tap('singUpBtn');
  await game.advance(500);
  expect([App.soul.info.soulListVO[1].gp, App.goods.getGoodsCount(FORCE)]).toEqual([10, 2]);
});

test('a force at its top offers no further step, and a soul without crystals gives nothing', async () => {
  await hold(FORCE, 50);
  await see('SoulSkillView');
  expect(findPart(game.stage, 'singUpBtn')).toBeDefined();
  game.receive(701, { g_1: StaticData.SOULFORCE_MAX_LEVEL });
  await game.advance(100);
  expect(['singUpBtn', 'goodsItme'].map((part) => findPart(game.stage, part))).toEqual([
    undefined,
    undefined,
  ]);
  expect((findPart(game.stage, 'autoUpBtn') as Button).kind).toBe('reached');
  // Both pages have a button with the id attrBtn, so the page with the crystals is opened first.
  await see('SoulView');
  game.tap('attrBtn');
  await game.advance(300);
  expect(game.textOf('attrLab')).toBe(Language.getString('souls_gives_nothing'));
});
