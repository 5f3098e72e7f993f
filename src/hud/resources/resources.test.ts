/*
 * Drives a started game with messages and taps, then reads what the bars show. Tests that need a
 * known player begin with `enter`, while others start the game their own way; the one about
 * experience calls the formula directly and needs no game. Time passes through `advance` and
 * `until`, so what is checked right after a tap is the state before any waiting.
 */
import { expect, it, vi } from 'vitest';
import { App, provide } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Incoming } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import type { Button, Label } from '#engine';
import { getCurrentUpgradeExp, getNextUpgradeExp, getNextUpgradeExp2 } from '#scene/formulas/growth';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { experiencePercent } from './experience.ts';
import { PreWardBar } from './PreWardBar.ts';
import { ResourcesBar } from './ResourcesBar.ts';

const { initPlayerInfo, playerAttrUpdate } = Incoming.PlayerMsgProxy;

let game: TestGame;

/**
 * The power of 500 comes before the map is entered and is what later gains are measured from.
 */
async function enter(): Promise<ResourcesBar> {
  game = await startGame();
  game.receive(initPlayerInfo, { name: 'Li', grade: 30, point: 2000, fjade: 7 });
  game.receive(playerAttrUpdate, { cap: 500 });
  App.ui.$enterMap(1);
  return ResourcesBar.instance;
}

it('shows the player and the purse, and follows every change', async () => {
  const bar = await enter();
  const texts = () =>
    [bar.nameLab, bar.levelTxt, bar.pointTxt, bar.fjadeTxt].map(({ text }) => text.replace(/ +/g, ' '));
  expect(texts()).toEqual(['Li', 'No rebirth Lv.30', '2,000', '7']);
  // This message leaves out `point`, so the 2,000 has to stay. The name looks like markup and a
  // placeholder, yet must appear letter by letter.
  game.receive(initPlayerInfo, { name: '<b>{0}[name]</b>', grade: 999, fjade: 12_300_000 });
  expect(texts()).toEqual(['<b>{0}[name]</b>', 'No rebirth 999+', '2,000', '12.3M']);
  game.tap(bar.headItem);
  await game.until(() => App.ui.getUIById(UIConst.SETNAME), 'the settings');
});

it('opens no shop for taps that miss the close button of a screen, or come late', async () => {
  game = await startGame({ startAs: { chapter: 5 } });
  App.scene.enterWorld();
  await game.advance(500);
  const recharge = vi.spyOn(SwitchHelps, 'openRecharge').mockReturnValue(undefined as never);
  const frame = (await game.open(UIConst.BAG)) as unknown as { closeBtn: Button };
  const { rechargeBtn } = ResourcesBar.instance;
  game.tap(rechargeBtn);
  game.tap(frame.closeBtn);
  // This tap follows the closing at once and must still do nothing; after 1100 ms the same tap
  // counts.
  game.tap(rechargeBtn);
  expect([App.ui.existUI, recharge.mock.calls.length]).toEqual([false, 0]);
  await game.advance(1100);
  game.tap(rechargeBtn);
  expect(recharge).toHaveBeenCalledOnce();
});

it('fills the bar from level to level, and never beyond', () => {
  // The way counts as full 10 before its end, so the middle lies earlier too: from 100 to 210 it
  // is 100 + 100 / 2 = 150.
  const half = (from: number, to: number) => from + (to - from - 10) / 2;
  const way = [getCurrentUpgradeExp(30), getNextUpgradeExp(30)] as const;
  expect([0, half(...way), way[1], 10 * way[1]].map((have) => experiencePercent(30, have))).toEqual([
    0, 50, 100, 100,
  ]);
  MaxLevel.PLAYER_NORMAL_MAX_LEVEL = 30;
  // Level 32 is two beyond the lowered top, so the step runs from 2 to 3. `way[0]` is added
  // because the formula takes off what the top level itself needed.
  const beyond = way[0] + half(getNextUpgradeExp2(2), getNextUpgradeExp2(3));
  expect(experiencePercent(32, beyond)).toBeCloseTo(50);
});

it('plays gains of power one after the other, those that wait in one', async () => {
  await enter();
  const gain = () => (findPart(game.stage, 'amountLab') as Label | undefined)?.text;
  // The first gain, 620 - 500 = 120, plays at once. The others wait and become one: 80 + 60 = 140,
  // where the loss of 10 between them isn't taken off.
  for (const cap of [620, 700, 690, 750]) game.receive(playerAttrUpdate, { cap });
  expect(gain()).toBe('+120');
  await game.advance(1600);
  expect(gain()).toBe('+140');
  await game.advance(1600);
  expect(gain()).toBeUndefined();
});

it('shows the power of the hijacking instead, while there is one', async () => {
  const bar = await enter();
  const open = (record: object | null) => game.receive(80, { 1125: record });
  const shown = () => [bar.changeDisplayBtn.visible, bar.powerGroup.visible, bar.hjGroup.visible];
  provide({ hijacking: () => ({ serverLv: 12 }) });
  // Without a record the handler must change nothing, even though the service is there.
  bar.__changeDisplayBtnHandler();
  expect(shown()).toEqual([false, true, false]);
  open({ grade: 0, start: 0, end: 0 });
  game.tap(bar.changeDisplayBtn);
  expect(shown()).toEqual([true, false, true]);
  open(null);
  expect(shown()).toEqual([false, true, false]);
  // App outlives this test, so the service is taken away again.
  Reflect.deleteProperty(App, 'hijacking');
});

it('offers the preview of rewards, and draws the eye to it once', async () => {
  game = await startGame();
  App.ui.$enterMap(1);
  // `children` is read once and must be the live list, as its length is expected to fall after the
  // tap.
  const { prewardBtn, children } = PreWardBar.instance;
  expect(children.length).toBe(2);
  game.tap(prewardBtn);
  expect(children.length).toBe(1);
  await game.until(() => App.ui.getUIById(UIConst.PREREWARD), 'the preview');
  App.ui.$enterMap(2, 0);
  expect(PreWardBar.instance.isShow).toBe(false);
});
