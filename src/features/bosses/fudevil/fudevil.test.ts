/*
 * Plays both devil screens in a started game, from the client's button down to the server's rules.
 * Each test begins with play, which starts a game with the wanted progress, gathers message tips
 * in an array and opens a screen. The tests then press buttons, advance the game's time and
 * compare labels, red points and stored counts. The game and the tips are shared by the module, so
 * a test has to call play before it reads either.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { Container, DisplayObject } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { role } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { FuDevilView } from './FuDevilView.ts';
import { DEVIL_MAP } from './rules.ts';

let game: TestGame;
const tips: string[] = [];

async function play(start: object, screen: string = UIConst.FU_DEVIL): Promise<void> {
  game = await startGame({ startAs: start as never });
  tips.length = 0;
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open(screen);
  await game.advance(300);
}

const label = () => (findPart(game.stage, 'goBtn') as { label?: string } | undefined)?.label;

// App outlives a single test, so a power or tip mocked in one would otherwise still be mocked in
// the next.
beforeEach(() => vi.restoreAllMocks());

it('says what the next devil needs: power or VIP, and a challenge', async () => {
  await play({ chapter: 60 });
  const { first } = App.fuDevil;
  const power = vi.spyOn(App.player, 'totalCap', 'get').mockReturnValue(0);
  // Sets grade, power and challenges left, lets the screen catch up, then reads the button
  // together with the red point.
  const show = async (vip: number, cap: number, left = 1) => {
    power.mockReturnValue(cap);
    role.change(game.player, { vipGrade: vip });
    game.receive(1158, { left });
    await game.advance(200);
    return [label(), RedPointUtils.checkFuDevilRepoint()];
  };
  const need = first.getNowChallgeBossCapCond();
  // One point below the need and exactly the need show that the limit itself is enough.
  expect(await show(0, need - 1)).toEqual(['Where to Get It', false]);
  expect(await show(0, need)).toEqual(['Challenge', true]);
  // Grade 4 is what the first seven devils ask for, so even a power of 0 offers the quick fight.
  expect(await show(4, 0)).toEqual(['Quick Fight', true]);
  expect(await show(4, 0, 0)).toEqual(['Quick Fight', false]);
  await game.press('goBtn');
  expect(tips).toEqual(['No challenges left']);
  // Grade 8 equals UNLIMITED: with 0 challenges left the red point stays lit, unlike at grade 4.
  expect(await show(8, 0, 0)).toEqual(['Quick Fight', true]);
});

it('seals a devil on its map, and opens again with the next one', async () => {
  await play({ chapter: 60, devils: 1 });
  await game.press('goBtn');
  await game.until(() => App.scene.sceneType === DEVIL_MAP, 'the devil');
  for (let second = 0; second < 60 && !findPart(game.stage, 'confirmBtn'); second++) await game.advance(1000);
  await game.press('confirmBtn');
  await game.advance(1000);
  await game.until(() => App.ui.getUIById(UIConst.FU_DEVIL), 'the way back');
  // The start has one devil sealed, so the win makes 2, and the single daily try is used up.
  expect(App.fuDevil.fuDevilInfo).toMatchObject({ chapter: 2, left: 0 });
  await game.advance(500);
  // What was won lies in a list of the same name.
  const { itemList, itemScroller } = App.ui.getUIById(UIConst.FU_DEVIL) as unknown as FuDevilView;
  // The line shows the one that is next.
  expect(itemScroller.scrollH).toBeGreaterThan(0);
  // The list opens scrolled to the next devil; the first row must be back in view before it is
  // tapped.
  itemScroller.scrollH = 0;
  await game.advance(100);
  game.tap(itemList.getRendererAt(0) as DisplayObject);
  // The choice stays when the player's power changes.
  DispatcherManager.dispatch(GEvent.TOTAL_FIGHT_CHANGE);
  await game.advance(300);
  expect([game.textOf('allClear'), findPart(game.stage, 'goBtn')]).toEqual(['Sealed for good', undefined]);
});

it('seals those who have broken out again from afar, one a day', async () => {
  await play({ chapter: 60, vip: 5, day: 5 }, UIConst.FU_DEVIL_NEW);
  expect(App.funny.fuDevilVo?.isExist).toBe(true);
  await game.press('goBtn');
  // The fight shows all that it brings, also what drops for a while alone.
  const { children } = findPart(game.stage, 'goodsGroup') as Container;
  const prizes = children.map((view) => (view as GoodsItemView).data?.tid);
  const [limited] = TemplateManager.getPreviewGInfoByKey(App.fuDevil.second.limited(0));
  expect(prizes).toContain(limited.tid);
  await game.press('receiveBtn');
  await game.advance(500);
  expect([App.fuDevil.second.getCheckpoint(), App.fuDevil.second.getHaveChallengeNum()]).toEqual([1, 0]);
});
