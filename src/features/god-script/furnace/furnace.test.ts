/*
 * Plays the furnace and the array through a started test game, with taps on real parts and a clock
 * moved by hand. Most tests follow one round trip: a tap or a direct request goes out, the state
 * in App.godScript changes, and the view or the goods are checked. Others look at what must not
 * happen, such as a request without goods or a second one while the first is pending. Each test
 * starts its own game, and a reload continues the same one.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { player } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Group, Label, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { countShare } from '#server/platform/shares';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { foods } from '../../character/food/food.ts';
import { mealOf } from '../../character/food/sample.ts';
import { FurnaceOp, GodScriptMsgProxy } from '../board/GodScriptMsgProxy.ts';
import type { BlastFurnaceItem } from './BlastFurnaceItem.ts';
import type { BlastFurnacePopItem } from './BlastFurnacePopItem.ts';
import type { BlastFurnaceView } from './BlastFurnaceView.ts';
import { foodTemplate, recipeOf } from './recipes.ts';
import { furnaceMenu } from './sample.ts';

const { GodScriptMsgProxy: Ask } = Outgoing;
const FURNACE = 'BlastFurnaceFrame';
/**
 * Taken from the menu and not written out, so the tests follow a change in the order of foods.
 */
const [FIRST, SECOND] = furnaceMenu;
/** Enough for the first food, once. */
const ONCE = `${mealOf(1)}x2|${mealOf(8)}x1`;

const ONE_GRADE = 'Attack +31\nHP +180';

/**
 * The frame itself has no buttons of the furnace; the view is the first child of its viewGroup.
 */
async function openFurnace(game: TestGame): Promise<BlastFurnaceView> {
  const { viewGroup } = await game.open<{ viewGroup: Group }>(FURNACE);
  return viewGroup.children[0] as BlastFurnaceView;
}

it('cooks a food, sooner with the family’s help, and hands it out once', async () => {
  const game = await startGame({ startAs: { chapter: 30, goods: ONCE } });
  const view = await openFurnace(game);
  expect(RedPointUtils.checkGodScriptBlastRedPoint()).toBe(true);
  game.tap(view.sureBtn);
  await game.until(() => App.godScript.getAlchemStatus(FIRST) === 1, 'the fire');
  expect([App.goods.getGoodsCount(mealOf(1)), view.doGroup.visible, view.getBtn.visible]).toEqual([
    0,
    true,
    false,
  ]);

  // Some time passes on the fire before the end time is noted, so the help is measured against a
  // food already cooking.
  await game.advance(7000);
  const before = App.godScript.godSeatAlchemData[FIRST].ae_;
  game.tap(view.helpBtn);
  // The row is looked up anew on each call, because an update of the help gives the list new data
  // and an old row could be out of date. The layout has to run first for the list to have
  // children.
  const row = (): BlastFurnacePopItem | undefined => {
    game.stage.layoutNow();
    return (findPart(game.stage, 'helperList') as List | undefined)?.children[0] as never;
  };
  const helper = await game.until(row, 'the family');
  expect(helper.getBtn.visible).toBe(true);
  game.tap(helper.getBtn);
  await game.until(() => row()?.isGetImg.visible, 'the help');
  expect(App.godScript.godSeatAlchemData[FIRST].ae_).toBeLessThan(before);
  game.tap('closeBtn');

  // With the 7 seconds before, about 32 have passed, enough for the shortened cooking to end.
  await game.advance(25_000);
  expect([view.getBtn.visible, view.helpBtn.visible]).toEqual([true, false]);
  const held = App.goods.getGoodsCount(mealOf(FIRST));
  game.tap(view.getBtn);
  await game.until(() => view.beginGroup.visible, 'the empty furnace');
  // One collection of this food brings 2 pieces.
  expect(App.goods.getGoodsCount(mealOf(FIRST))).toBe(held + 2);
});

it('calls for nothing that would only lie in the bag', async () => {
  const game = await startGame({ startAs: { chapter: 30, goods: ONCE } });
  // The limit less what was eaten already is the number that can still be of use. Holding exactly
  // that many puts out the red point although the goods for cooking are there.
  const most = Number(foods.limit?.(player, FIRST)) - foods.grade(App.food.eatFoodInfos, FIRST);
  await game.hold(mealOf(FIRST), most);
  await openFurnace(game);
  expect(RedPointUtils.checkGodScriptBlastRedPoint()).toBe(false);
  await game.press('oneKeyBtn');
  // Sent past the button, which would have stopped it, to show that the request itself also uses
  // up nothing: both pieces are still held.
  GodScriptMsgProxy.sendGodSeatAlchemy(FurnaceOp.START_ALL);
  await game.advance(500);
  expect(App.goods.getGoodsCount(mealOf(1))).toBe(2);
  // Whoever wants it all the same cooks it by hand.
  await game.press('sureBtn');
  // The button for a single food does not ask how many are held, so this time the goods are spent.
  expect(App.goods.getGoodsCount(mealOf(1))).toBe(0);
});

it('has the family help with each food in turn', async () => {
  const game = await startGame({ startAs: { chapter: 150, furnace: 1 } });
  const LONG = furnaceMenu[furnaceMenu.length - 1];
  for (const { tid, count } of recipeOf(foodTemplate(LONG)).cost) await game.hold(tid, count);
  // Taken once and read to the end of the test, which works only while later answers change this
  // same object and do not replace it.
  const { godScriptInfo } = App.godScript;
  GodScriptMsgProxy.sendGodSeatAlchemy(FurnaceOp.START, LONG);
  await game.advance(1000);
  // Two foods are cooking now, yet the help still belongs to the first. It passes to the other one
  // only after the first has been collected.
  expect(godScriptInfo.sonType).toBe(FIRST);
  await game.advance(30_000);
  GodScriptMsgProxy.sendGodSeatAlchemy(FurnaceOp.COLLECT, FIRST);
  await game.advance(300);
  const before = App.godScript.godSeatAlchemData[LONG].ae_;
  const helper = godScriptInfo.list.find(({ get }) => get === 1);
  GodScriptMsgProxy.sendGodSeatAlchemy(FurnaceOp.TAKE, godScriptInfo.sonType, helper?.uid);
  await game.advance(300);
  // The help moved on to the last food, and its end came closer by what the family member brought.
  expect([godScriptInfo.sonType, App.godScript.godSeatAlchemData[LONG].ae_ < before]).toEqual([LONG, true]);
});

it('shows after a reload what the server knows, finished while the player was away', async () => {
  const game = await startGame({ startAs: { chapter: 30, goods: ONCE } });
  game.tap((await openFurnace(game)).sureBtn);
  await game.until(() => App.godScript.getAlchemStatus(FIRST) === 1, 'the fire');
  // An hour passes in the world without the client being told, so after the reload the finished
  // status has to come from the server.
  game.world.game.clock.moveBy(3_600_000);
  await startGame({ reload: game });
  expect(App.godScript.getAlchemStatus(FIRST)).toBe(2);
});

it('refuses to start when nothing can be cooked, also with fewer foods than places', async () => {
  const game = await startGame();
  const view = await openFurnace(game);
  // The group also holds the ring and the picture of the furnace, so the foods are told apart by
  // their foodImg.
  const items = () =>
    view.itemGroup.children.filter((child) => 'foodImg' in child) as unknown as BlastFurnaceItem[];
  expect(items()).toHaveLength(8);
  const notices = vi.spyOn(App.msgtip, 'show');
  // Opening the view has already sent a request for the state, which must not count here.
  game.sent.length = 0;
  game.tap(view.oneKeyBtn);
  game.tap(view.sureBtn);
  const short = Language.getString('godscript_21');
  expect([game.sent, notices.mock.calls.map(([text]) => text)]).toEqual([[], [short, short]]);

  // Only the client believes in these goods. The event is needed because nothing else tells the
  // view that the counts changed.
  vi.spyOn(App.goods, 'getGoodsCount').mockReturnValue(99);
  DispatcherManager.dispatch(GEvent.GOODS_UPDATE);
  game.tap(items()[2]);
  game.tap(view.sureBtn);
  expect(game.sent.at(-1)?.slice(0, 2)).toEqual([Ask.sendGodSeatAlchemy, 1]);
  expect(SECOND).not.toBe(FIRST);
});

// Both ways of inviting have to lead to the same full array: a counted share, or a tap on an empty
// seat where sharing is not possible.
it.each([true, false])(
  'joins the array once those who were invited stand in it, shared: %s',
  async (canShare) => {
    const game = await startGame({ startAs: { chapter: 60, realm: 20 } });
    await game.open(UIConst.POLY_SPIRIT);
    // Read at grade 0, while the label still shows the preview, and compared after the join.
    const promised = game.textOf('attrLab');
    const notices = vi.spyOn(App.msgtip, 'show');
    game.tap('polyBtn');
    expect(notices.mock.lastCall?.[0]).toBe(Language.getString('godscript_20'));
    const friend = await game.friend();
    if (canShare) countShare(game.player, 0, game.player.id, undefined);
    else game.tap('seatList.0');
    await game.advance(60_000);
    const { list } = App.godScript.polySpiritInfo;
    expect([list.filter(Boolean).length, list[0]?.name]).toEqual([5, friend.player.name]);

    // An answer that never comes holds up nobody for long.
    vi.spyOn(App.socket, 'sendArgs').mockReturnValueOnce(undefined as never);
    game.tap('polyBtn');
    // The first request is swallowed, so its answer never comes. After 6 seconds the wait is over
    // and the button works again.
    await game.advance(6000);

    game.sent.length = 0;
    game.tap('polyBtn');
    game.tap('polyBtn');
    // The second tap falls into the wait for the first and sends nothing.
    expect(game.sent).toHaveLength(1);
    const text = await game.until(() => findPart(game.stage, 'costItem') as Label | undefined, 'the result');
    expect([text.text, App.godScript.polySpiritInfo.grade]).toEqual(['30', 1]);
    // A tap on the text reaches the stage as well, where the popup listens.
    game.tap(text);
    expect(findPart(game.stage, 'costItem')).toBeFalsy();
    // The first grade gives what was promised before it.
    expect([promised, game.textOf('attrLab')]).toEqual([`Once active\n${ONE_GRADE}`, ONE_GRADE]);
    await startGame({ reload: game });
    // The grade outlasts the reload, while the result is not shown a second time.
    expect([App.godScript.polySpiritInfo.grade, findPart(game.stage, 'costItem')]).toEqual([1, undefined]);
  },
);
