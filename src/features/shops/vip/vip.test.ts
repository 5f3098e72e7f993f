/*
 * Plays the recharge and VIP screens in a started test game, and checks what is shown, what is
 * sent and what the player then owns. The tests share one variable for the game: beforeEach fills
 * it, and those that need another player or another hour start a game of their own in its place.
 * Time moves only through game.advance, so a step that waits for an answer is followed by settle.
 */
import { beforeEach, expect, it, onTestFinished } from 'vitest';
import { LoadingConst } from '#boot/LoadingConst';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { ChannelType } from '#core/tables/ChannelType';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { type Button, clock, type Label, type List } from '#engine';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { TavrelSDKManager } from '#platform/game/TavrelSDKManager';
import type { PayRestriction } from '#platform/game/WXGameClock';
import { chapterBossMapId, chapterMapId } from '#scene/mapIds';
import { held } from '#server/core/bag';
import { earnVip } from '#server/core/vip';
import { playChannel } from '#server/platform/playChannel';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { RechargeView } from './RechargeView.ts';
import { topGrade } from './topGrade.ts';
import type { VipFrame } from './VipFrame.ts';
import type { VipView } from './VipView.ts';

/**
 * Replaced before each test and by some tests again, so the helpers read it when called.
 */
let game: TestGame;
/**
 * Long enough for an answer and the change on screen that follows it.
 */
const settle = () => game.advance(700);
const isShown = (part: string) => !!findPart(game.stage, part);

/**
 * The type is the caller's word and is not checked: it must be the view that belongs to the tab.
 */
async function show<View>(tab: string): Promise<View> {
  const frame = await game.open<VipFrame>(tab);
  await settle();
  return frame.currView as View;
}

it('tells of more grades the higher the player stands', async () => {
  await startGame();
  // The last step whose start is not above the grade counts. Grade 5 is the very start of a step,
  // so it already reaches 15 while 4 still has 10.
  expect([4, 5, 16].map(topGrade)).toEqual([10, 15, 20]);
});

it('welcomes a newcomer with his first gift, once', async () => {
  game = await startGame({ startAs: { chapter: 1 } });
  App.scene.enter(chapterMapId(1));
  await game.advance(5000);
  expect(App.player.isNewFirst).toBe(true);
  game.tap('receiveBtn');
  await settle();
  expect([App.player.isNewFirst, App.vip.isVipReward(0)]).toEqual([false, true]);
  // Starts again from the same player, which shows that the welcome stays away after a reload too.
  game = await startGame({ reload: game });
  App.scene.enter(chapterMapId(1));
  await game.advance(5000);
  expect(App.player.isNewFirst).toBe(false);
});

it('leaves the stage to a boss, and welcomes the newcomer after the fight', async () => {
  game = await startGame({ startAs: { chapter: 1 } });
  const { scene } = App;
  scene.enterWorld();
  /** Whether it was there while the boss was. */
  let hasCovered = false;
  // Goes on second by second until the condition holds, for 600 seconds at most, and looks for the
  // pop-up at every step.
  const watch = async (isOver: () => boolean) => {
    // Nobody taps: each line of the stories between stands for a minute.
    for (let seconds = 0; !isOver() && seconds < 600; seconds++) {
      await game.advance(1000);
      // Once true it stays true, so a single second of overlap anywhere in the fight fails the
      // test at its end.
      hasCovered ||= scene.isAtBoss && isShown('receiveBtn');
    }
    // Tells a condition that was met from a wait that ran out.
    expect(isOver()).toBe(true);
  };
  await watch(() => isShown('receiveBtn'));
  DispatcherManager.dispatch(GEvent.MAP_MAIN_BOSS, chapterBossMapId(1));
  // No time has passed since the boss was called, so the pop-up has to give way at once.
  expect([scene.isAtBoss, isShown('receiveBtn'), App.player.isNewFirst]).toEqual([true, false, false]);
  await watch(() => !scene.isAtBoss);
  await watch(() => isShown('receiveBtn'));
  expect([hasCovered, scene.isFighting]).toEqual([false, false]);
});

// Holds for the tests above as well, as hooks are gathered before any test runs. Those simply
// start another game afterwards.
beforeEach(async () => {
  game = await startGame({ startAs: { chapter: 60, vip: 3 } });
});

it('recharges, which brings jade, the next grade, and the gifts of the day', async () => {
  const view = await show<RechargeView>('RechargeView');
  expect(view.pointArr).toEqual([6, 30, 68, 98, 198, 328, 648]);
  expect([view.levelupView.text, view.gpTxt.text]).toEqual(['VIP 4', '30/60']);
  const jade = held(game.player, StaticData.TID_JADE_ID);
  // Starting from 30 of 60, another 30 reach grade 4 exactly, and the view then asks for the 40
  // that are missing to the grade after it.
  earnVip(game.player, 30);
  await settle();
  expect([view.vipGradeView1.text, view.needGoldView.text]).toEqual(['4', '¥40']);
  game.tap('buygoldList.0.buyBtn');
  await settle();
  // The fee is sent in hundredths: 6 × 100 = 600.
  expect(game.sent.at(-1)).toEqual([30106, { total_fee: 600, subject: 1, levelId: 6 }]);
  expect(held(game.player, StaticData.TID_JADE_ID)).toBeGreaterThanOrEqual(jade);
});

it('lists only what the player may pay, each with its place among all', async () => {
  const view = await show<RechargeView>('RechargeView');
  App.tavrelSDK.getChargeConfig = () => ({
    0: { jade: 0 },
    6: { jade: 60 },
    30: { jade: 300 },
    68: { jade: 680 },
  });
  // Of 0, 6, 30 and 68, the first is no amount and the last is above 50. The places are given out
  // before this sifting, so 6 keeps place 1 although it is now first.
  App.indulge.limitPreOrder = () => 50;
  view.updateView();
  const tiles = view.buygoldList.dataProvider?.source as { money: number; index: number }[];
  expect(tiles.map(({ money, index }) => [money, index])).toEqual([
    [6, 1],
    [30, 2],
  ]);
});

it('sells only at the hours at which the platform lets iOS players pay, also on an open page', async () => {
  // 3:58 in UTC is 11:58 eight hours further east, two minutes before the window closes.
  clock.setDate(Date.UTC(2026, 0, 5, 3, 58));
  const hours: PayRestriction = { is_open: 1, time_zones: ['10:00-12:00'], mission: 50, level: 999 };
  LoadingConst.iosHidePayUIData = hours as typeof LoadingConst.iosHidePayUIData;
  playChannel(ChannelType.WEIXIN, { getSystemInfoSync: () => ({ system: 'iOS 17' }) });
  // These settings outlive the game, so they are put back even when an expectation fails.
  onTestFinished(() => {
    playChannel();
    LoadingConst.iosHidePayUIData = undefined;
    TavrelSDKManager.set(false);
  });
  game = await startGame({ startAs: { chapter: 60 } });
  await show<RechargeView>('RechargeView');
  expect(isShown('buygoldList')).toBe(true);
  // One second past the closing hour, with the page open all the while.
  await game.advance(121_000);
  expect(isShown('buygoldList')).toBe(false);
  const { fjade } = App.playerVo;
  // Orders without the button, to show that the hidden list is not all that stops a sale.
  chargeOrder(6, ChargeSubject.JADE, 6);
  await settle();
  expect(App.playerVo.fjade).toBe(fjade);
});

it('shows no way beyond the top', async () => {
  // The player stands at grade 3, so this makes his grade the last.
  MaxLevel.VIP_LOW_MAX_LEVEL = 3;
  const view = await show<RechargeView>('RechargeView');
  expect([view.gpProgBar.value, view.gpTxt.text, view.descGroup.visible]).toEqual([100, '30/30', false]);
});

it('gives the gift of a grade once, and leads on to the next', async () => {
  const view = await show<VipView>('VipView');
  expect([view.currIndex, isShown('receiveBtn'), isShown('goPayBtn')]).toEqual([3, true, false]);
  const coins = App.playerVo.gold;
  const button = findPart(game.stage, 'receiveBtn') as Button;
  game.tap(button);
  // The second tap comes before any answer. The coins below must have grown by one gift only.
  game.tap(button);
  await settle();
  expect(App.playerVo.gold).toBe(coins + 40_000);
  expect([isShown('receivedImg'), isShown('receiveBtn')]).toEqual([true, false]);
  game.tap('nextGradeBtn');
  expect(view.currIndex).toBe(4);
  // 60 are needed for grade 4 and 30 are there, so 30 are still to go.
  expect((findPart(game.stage, 'descTxt') as Label).text).toContain('30');
  game.tap('goPayBtn');
  await settle();
  expect((App.ui.getUIById(UIConst.VIP) as VipFrame).tabIndex).toBe(0);
});

it('marks the next grade that opens something early', async () => {
  await game.open(UIConst.VIP_OPEN);
  await settle();
  expect([game.textOf('gradeList.0.numView'), game.textOf('gradeList.0.entryList.0.vipLab')]).toEqual([
    '1',
    'The greater wealth dish',
  ]);
  expect((findPart(game.stage, 'gradeList') as List).selectedIndex).toBe(1);
});
