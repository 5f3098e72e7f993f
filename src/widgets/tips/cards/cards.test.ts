/*
 * Plays the bar through a started game: goods and boss messages come in as the server would send
 * them, time is moved by hand, and the tests look at the card in the tools layer and at what was
 * sent. Each test calls setup itself, because what is in the bag by then counts as known. The
 * waits follow the bar's own times: 300 lets a card slide in, 2100 outlasts the short pause after
 * a card, and 8100 the long one.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { localStore } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import type { BetterEquippedTip } from './BetterEquippedTip.ts';
import { BossReviveTip } from './BossReviveTip.ts';
import type { SpecialBaseTip } from './SpecialBaseTip.ts';

const { movieItem, useGoods } = Outgoing.GoodsMsgProxy;
const SWORD = 200101010;
const CHEST = 500100001;
const LOCKED_CHEST = 500100003;
const KEY = 300300001;
const { bossRelive: BOSS_REVIVED, taleBossInfo: TALE } = Incoming.CampaignMsgProxy;

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
  App.playerVo.grade = 15;
});
afterEach(() => {
  // The quiet day lies in the local store, which could carry it into the next test and silence the
  // bosses there.
  localStore.remove('boss_cards_off');
});

/**
 * Without a card this is undefined, which the cast hides from the compiler; hence the optional
 * chaining in name.
 */
const card = <T extends SpecialBaseTip = BetterEquippedTip>() =>
  App.layer.toolsLayer.children[0] as unknown as T;
/**
 * The same id again updates that stack instead of adding one. A btype of 1 is the main bag, from
 * which goods are proposed; the tests use 2 for a piece that is worn.
 */
const get = (id: number, tid: number, count = 1, btype = 1) =>
  game.receive(31009, [{ id, tid, count, btype }]);
const name = () => card()?.nameTxt.text;

it('proposes what has come into the bag, one card after the other', async () => {
  get(1, SWORD);
  App.specialTips.setup();
  // Setup has noted a count of 1 for this stack, and 1 isn't more than 1, so it isn't news.
  get(1, SWORD);
  expect(card()).toBeUndefined();

  get(2, SWORD + 10);
  get(3, CHEST, 4);
  await game.advance(300);
  game.stage.layoutNow();
  const { stageWidth, stageHeight } = game.stage;
  // The upper edge is the card's height of 231 and its distance of 80 from the lower edge, 311 in
  // all.
  expect([name(), card().x, card().y]).toEqual(['Plain Wayfarer Sword', stageWidth - 170, stageHeight - 311]);
  game.stage.resize(600, 1000);
  await game.advance(600);
  game.stage.layoutNow();
  // Again 1000 - 311 = 689. Across, the right edge is at 378 + 170 = 548 and not at 600, as the
  // card follows the column of bars.
  expect([card().x, card().y]).toEqual([378, 689]);
  game.tap(card().confirmBtn!);
  await game.advance(2100);
  expect(name()).toBe("Traveller's Chest");
  game.tap(card().confirmBtn!);
  expect(game.sent).toEqual([
    [movieItem, 1, 2, 2],
    [useGoods, 3, 4],
  ]);
});

it('leaves out what no longer applies when its turn comes, and waits for draws', async () => {
  App.specialTips.setup();
  App.specialTips.pauseCheck = true;
  get(1, SWORD);
  // The better sword takes over the entry that waits for the first one, so a single card is left
  // for both.
  get(2, SWORD + 10);
  get(1, SWORD, 1, 2);
  get(3, SWORD, 1);
  expect(card()).toBeUndefined();
  App.specialTips.pauseCheck = false;
  expect(name()).toBe('Plain Wayfarer Sword');
  card().dispose();
  await game.advance(2100);
  expect(card()).toBeUndefined();
});

it('proposes only the best of several pieces for one place', async () => {
  App.specialTips.setup();
  get(1, SWORD + 10);
  // Here the rival is already on show: its card gets the new id and is redrawn in place.
  get(2, SWORD + 20);
  get(3, SWORD);
  expect(name()).toBe('Fine Wayfarer Sword');
  game.tap(card().confirmBtn!);
  // The server's answer to the tap: the piece is worn now. Nothing may follow, as the entry of the
  // first sword was overwritten.
  get(2, SWORD + 20, 1, 2);
  await game.advance(2100);
  expect(card()).toBeUndefined();
});

it('steps aside for frames, and goes when the piece has been worn there', async () => {
  App.specialTips.setup();
  get(1, SWORD);
  App.ui.open(UIConst.BAG);
  await game.advance(500);
  expect(card().visible).toBe(false);
  App.ui.closeAll();
  expect(card().visible).toBe(true);
  // The update makes the bar check the card again, which removes it at once, without waiting for a
  // pause.
  get(1, SWORD, 1, 2);
  expect(card()).toBeUndefined();
});

it('waits for the end of a map that needs its corner, whatever fights begin and end there', async () => {
  App.specialTips.setup();
  // Object.assign runs the setters, so the bar hears of both states one after the other.
  Object.assign(App.specialTips, { isMapFull: true, isFighting: true });
  get(2, CHEST, 4);
  // The end of a fight doesn't bring the card, as the full map alone still keeps it aside.
  App.specialTips.isFighting = false;
  await game.advance(300);
  expect(card()).toBeUndefined();
  App.specialTips.isMapFull = false;
  await game.advance(300);
  expect(name()).toBe("Traveller's Chest");
});

it('opens as many boxes as there are keys, and tells no more of those that are left in the bag', async () => {
  App.specialTips.setup();
  // Without a key the card is dropped as its turn comes, but the count of 5 is remembered.
  get(1, LOCKED_CHEST, 5);
  expect(card()).toBeUndefined();
  get(2, KEY, 2);
  // 6 is more than the 5 known, so the stack is proposed again. With two keys the tap then opens
  // min(6, 2) = 2.
  get(1, LOCKED_CHEST, 6);
  game.tap(card().confirmBtn!);
  expect(game.sent).toEqual([[useGoods, 1, 2]]);
  await game.advance(2100);
  get(1, LOCKED_CHEST, 7);
  await game.advance(44_000);
  expect(card()).toBeDefined();
  // That makes 47 seconds, past the slide of 200 ms and the patience of 45 seconds. The card
  // closes itself, which counts as leaving this kind alone.
  await game.advance(3000);
  get(1, LOCKED_CHEST, 8);
  // Long enough for either pause, so a missing card can't be one that is merely late.
  await game.advance(8100);
  expect(card()).toBeUndefined();
  get(3, CHEST);
  expect(name()).toBe("Traveller's Chest");
});

it('tells of the revived boss that the player should fight, until he wants no more of it today', async () => {
  const open = vi.spyOn(App.ui, 'open').mockReturnValue(true);
  const [outgrown, own, tooStrong] = App.shura.subBossList.map(({ tid }) => tid);
  App.player.revolveLifeInfo.grade = 4;
  App.campaign.taleNum = 3;
  App.specialTips.setup();
  game.receive(BOSS_REVIVED, own);
  expect(card()).toBeUndefined();
  App.playerVo.grade = StaticData.SHURA_CH;
  for (const boss of [outgrown, tooStrong]) game.receive(BOSS_REVIVED, boss);
  expect(card()).toBeUndefined();
  game.receive(BOSS_REVIVED, own);
  expect(card()).toBeInstanceOf(BossReviveTip);
  await game.advance(300);
  game.tap(card<BossReviveTip>().checkBox);
  // Any update of goods makes the bar check its card; with the box ticked it must still be there
  // to be confirmed.
  get(1, KEY);
  game.tap(card().confirmBtn!);
  expect(open).toHaveBeenCalledWith(UIConst.BOSS, 0);
  await game.advance(2100);
  game.receive(BOSS_REVIVED, own);
  expect(card()).toBeUndefined();

  // On the next day the stored midnight no longer matches, and bosses are announced again.
  App.clock.serverTime += 24 * 3_600_000;
  game.receive(BOSS_REVIVED, own);
  await game.advance(59_000);
  expect(card()).toBeDefined();
  // Covers the card's own leaving and the pause after it, since the next news must bring a card at
  // once.
  await game.advance(9500);
  expect(card()).toBeUndefined();

  game.receive(BOSS_REVIVED, own);
  expect(card()).toBeDefined();
  // Somebody else was faster.
  game.receive(TALE, { tid: own, h: 0, atktime: App.clock.serverSecond + 600 });
  expect(card()).toBeUndefined();
});
