/*
 * Plays the kites in a started test game, pressing buttons and sending or receiving messages, and
 * then compares the manager, the bag, the tips and what was sent. beforeEach starts a new game and
 * a new list of tips for each test. Some tests let the game's server answer, while others hand the
 * client messages of their own, with pools made by poolOf, to reach states that play would seldom
 * give.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { costOf } from '#core/growth/raiseState';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import type { ControlDrawView } from './ControlDrawView.ts';
import type { ControlSoulFrame } from './ControlSoulFrame.ts';
import type { DrawPool } from './ControlSoulManager.ts';
import { controlSoul, getControlSoulGradeExp } from './growth.ts';
import { GUST, kiteTrail, THREAD } from './sample.ts';
import { REFRESH } from './wind.ts';

const { getPartUpg, getPartStar, getGroupUpg, getDraw } = Outgoing.ControlSoulMsgProxy;
const { serverAlert } = Incoming.CommonMsgProxy;
const { csPartUpgrade, csPartStar, csDraw } = Incoming.ControlSoulMsgProxy;
const CARP = 1;
const TAIL = 1;

let game: TestGame;
let tips: string[];

/** Shows a tab of the kites. */
async function openTab(index: number): Promise<ControlDrawView> {
  // The index is the one of the tab in feature.ts. The cast below fits only tab 1, so the test
  // that opens tab 0 ignores the result.
  const frame = await game.open<ControlSoulFrame>(UIConst.CONTORL_SOUL, index);
  await game.advance(1000);
  return frame.currView as ControlDrawView;
}

beforeEach(async () => {
  game = await startGame({ startAs: { chapter: 30 } });
  tips = [];
  // Tips are collected instead of shown, and the latest is tips.at(-1).
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
});

test('a piece is found, fed and starred, and its kite rises with all of them', async () => {
  const pieces = controlSoul.groups.members(CARP);
  // Asked with 101, the manager still has to give the six pieces of kite 1.
  expect([App.controlSoulManager.getTotalPartSubType(100 + CARP), pieces.length]).toEqual([pieces, 6]);
  await openTab(0);
  await game.press('partList.0');
  await game.press('upgradeBtn');
  const [{ tid }] = costOf(controlSoul.stars, TAIL, 0);
  // Without the goods the press ends in a tip, and nothing is sent.
  expect([tips, game.sent]).toEqual([[Language.getString('mount03', 'Carp Tail')], []]);

  // One of each piece is given now, because the other five are starred further down.
  for (const piece of kiteTrail.slice(0, pieces.length)) give(game.player, { tid: piece.tid, count: 1 });
  await game.advance(100);
  await game.press('upgradeBtn');
  expect([game.sent, tips.at(-1)]).toEqual([[[getPartStar, 1, TAIL]], Language.getString('childage27')]);
  expect([held(game.player, tid), App.controlSoulManager.getUpgradeStar(TAIL)]).toEqual([0, 1]);

  await game.hold(THREAD, 1);
  // Kept as a number from before the feeding, so that it can be compared with the hp after it.
  const { hp } = attributesOf(game.player);
  expect(RedPointUtils.checkControlSoulPartUpg(TAIL)).toBe(true);
  await game.press('upgradeBtn');
  expect([game.sent.at(-1), tips.at(-1)]).toEqual([[getPartUpg, 1, TAIL], Language.getString('childage20')]);
  expect([App.controlSoulManager.getUpgradeLevel(TAIL), held(game.player, THREAD)]).toEqual([1, 0]);
  // One thread brings the piece exactly to the threshold of level 1, with nothing over.
  expect(App.controlSoulManager.getUpgradeGp(TAIL)).toBe(getControlSoulGradeExp(1, undefined));
  expect(attributesOf(game.player).hp).toBeGreaterThan(hp);
  await game.press('closeBtn');

  // One press feeds all pieces that are there.
  await game.press('upgradeBtn');
  // Only the tail has a star so far, so the kite itself can't rise.
  expect(tips.at(-1)).toBe(Language.getString('kites_behind'));
  for (const piece of pieces.slice(1)) App.socket.sendArgs(getPartStar, 1, piece);
  // Four threads for six pieces: the tail is at level 1 already, the next four get one each, and
  // the sixth stays at 0.
  await game.hold(THREAD, 4);
  await game.press('autoUpgBtn');
  expect(game.sent.at(-1)).toEqual([getPartUpg, 2, CARP]);
  expect(pieces.map((piece) => App.controlSoulManager.getUpgradeLevel(piece))).toEqual([1, 1, 1, 1, 1, 0]);
  await game.press('upgradeBtn');
  // The kite rises although its sixth piece is still at level 0, since it asks for stars and not
  // for levels.
  expect([game.sent.at(-1), App.controlSoulManager.getTotalLevel(CARP)]).toEqual([[getGroupUpg, 1, CARP], 1]);
  expect(game.warnings).toEqual([]);
});

test('a kite takes all its pieces, so bosses leave each of them once for sure', () => {
  const drops = game.world.game.contributions('drops').flat();
  const sure = drops
    .filter(({ from, to, boss }) => from === to && boss === 100)
    .flatMap(({ goods }) => goods);
  // What is left are the pieces that no sure drop gives, so a failure names them. This covers all
  // of kiteTrail, not just the first kite.
  expect(kiteTrail.filter(({ tid }) => !sure.includes(tid))).toEqual([]);
});

test('a message changes only what it tells, and thread is counted to the next level', async () => {
  const manager = App.controlSoulManager;
  const begin = getControlSoulGradeExp(7, undefined);
  const next = getControlSoulGradeExp(8, undefined);
  game.receive(csPartStar, { 2: 7 });
  game.receive(csPartUpgrade, { 1: 3, gp_1: 40, cap_1: 90 });
  // This message tells only of piece 2, so piece 1 has to keep its 3, 40 and 90 from the one
  // before. Piece 2 is left 25 short of level 8, which costs three threads: with two the dot stays
  // off, with three it lights.
  game.receive(csPartUpgrade, { 2: 7, gp_2: next - 25 });
  expect([manager.getUpgradeLevel(1), manager.getUpgradeGp(1), manager.getPartCap(1)]).toEqual([3, 40, 90]);
  expect([manager.getUpgradeLevel(3), manager.getUpgradeStar(3), manager.getPartCap(3)]).toEqual([0, 0, 0]);
  expect(next).toBeGreaterThan(begin);
  await game.hold(THREAD, 2);
  expect([costOf(controlSoul.levels, 2, 7), RedPointUtils.checkControlSoulPartUpg(2)]).toEqual([
    [{ tid: THREAD, count: 3 }],
    false,
  ]);
  await game.hold(THREAD, 3);
  expect(RedPointUtils.checkControlSoulPartUpg(2)).toBe(true);
  // Nobody feeds what isn't there.
  expect(RedPointUtils.checkControlSoulPartUpg(3)).toBe(false);
});

/** Slots with so many draws left of five, each with goods of its own. */
const poolOf = (...left: number[]): DrawPool =>
  Object.fromEntries(
    left.map((count, index) => [
      index,
      { itemid: kiteTrail[index].tid, itemnum: 1, dropnum: 5, havenum: 5 - count },
    ]),
  );

test('draws are paid from the same wind until it is empty, and then it turns', async () => {
  const manager = App.controlSoulManager;
  await game.hold(GUST, 200);
  const view = await openTab(1);
  const total = manager.getReaminDrawNum() ?? 0;
  // The half second after each press lets the next one through. Pressed at once, it would be
  // refused as below.
  const drawOn = async (button: string) => {
    await game.press(button);
    await game.advance(500);
  };
  await game.press('oneBtn.drawBtn');
  expect(game.sent.at(-1)).toEqual([getDraw, 1, 1]);
  expect(manager.getDrawItem().map(({ count }) => count)).toEqual([1]);
  expect([manager.getReaminDrawNum(), held(game.player, GUST)]).toEqual([total - 1, 199]);

  // Whoever taps on at once is asked to wait.
  await game.advance(1000);
  await game.press('oneBtn.drawBtn');
  await game.press('tenBtn.drawBtn');
  expect([game.sent, tips.at(-1)]).toEqual([[], Language.getString('store003')]);

  // Tens are drawn only while more than ten are left, and single draws finish the pool. From 23 it
  // would go to 13, to 3, and then down one by one until the cover appears.
  while ((manager.getReaminDrawNum() ?? 0) > 10) await drawOn('tenBtn.drawBtn');
  while (!game.part('refreshHandBtn')) await drawOn('oneBtn.drawBtn');
  expect([manager.isAutoFlash, manager.getReaminDrawNum()]).toEqual([false, total]);
  // The manager has the new pool already, but the list still shows the old one with its first slot
  // used up, 1 of 1. Only refreshHandBtn brings the new slots, where havenum is 0.
  expect(view.dataGroup1.dataProvider?.getItemAt(0)).toMatchObject({ dropnum: 1, havenum: 1 });
  await game.press('oneBtn.drawBtn');
  expect(tips.at(-1)).toBe(Language.getString('cs_15'));
  await game.press('refreshHandBtn');
  expect(view.dataGroup1.dataProvider?.getItemAt(0)).toMatchObject({ dropnum: 1, havenum: 0 });
  expect(game.warnings).toEqual([]);
});

test('what a draw took is told from two pools, and a new pool is none', () => {
  const manager = App.controlSoulManager;
  // Both pools are emptied so that the next answer has none before it. It then counts 5 + 3 + 1 =
  // 9 left, and no draw.
  Object.assign(manager, { curDrawData: {}, lastDrawData: {} });
  expect(manager.getReaminDrawNum()).toBeUndefined();
  game.receive(csDraw, poolOf(5, 3, 1));
  expect([manager.getReaminDrawNum(), manager.getDrawItem(), manager.checkIsDraw()]).toEqual([9, [], false]);
  // From 5, 3, 1 to 5, 1, 0: slot 0 is unchanged and left out, slot 1 gave 2 and slot 2 gave 1.
  game.receive(csDraw, poolOf(5, 1, 0));
  expect(manager.getDrawItem()).toEqual([
    { index: 1, tid: kiteTrail[1].tid, count: 2 },
    { index: 2, tid: kiteTrail[2].tid, count: 1 },
  ]);
  const other = poolOf(5, 5, 5);
  // One other itemid is enough to make it another pool. getDrawItem then tells nothing, and
  // getDrawItem2 gives what the old pool had left, 5 and 1. Its slot 2 had nothing left and drops
  // out.
  other[2].itemid = THREAD;
  game.receive(csDraw, other);
  expect([manager.getDrawItem(), manager.getDrawItem2().map(({ count }) => count)]).toEqual([[], [5, 1]]);
});

test('a view that closed before the cover came opens on the new pool', async () => {
  await openTab(1);
  // The flag is raised by hand, and the view closes before the cover can come. The next opening
  // has to lower the flag and show no cover.
  App.controlSoulManager.isAutoFlash = true;
  game.receive(csDraw, poolOf(5, 5));
  await game.press('closeBtn');
  await openTab(1);
  expect([App.controlSoulManager.isAutoFlash, game.part('refreshHandBtn')]).toEqual([false, undefined]);
  // A server may say at once that the new things can be seen.
  game.receive(serverAlert, ['s21']);
  game.receive(csDraw, poolOf(4, 3));
  // After s21 alone the new pool would wait under the cover. With s22 behind it, the list shows
  // the new pool without a press.
  game.receive(serverAlert, ['s22']);
  await game.advance(500);
  expect([game.part('refreshHandBtn'), game.textOf('dataGroup1.0.countLab')]).toEqual([undefined, '4 left']);
  // Ten draws at once take ten that are left.
  await game.hold(GUST, 10);
  // Only 5 + 4 = 9 are left, so ten are refused although the gusts would pay for them.
  game.receive(csDraw, poolOf(5, 4));
  await game.press('tenBtn.drawBtn');
  expect([tips.at(-1), game.sent]).toEqual([Language.getString('cs_12'), []]);
});

// Both sides of the price: one jade short sends no draw request and takes nothing, while the exact
// sum is spent down to 0.
test.each([
  [REFRESH.count - 1, false],
  [REFRESH.count, true],
])('with %i jade other things can be had: %s', async (jade, isEnough) => {
  await game.hold(REFRESH.tid, jade);
  await openTab(1);
  await game.press('refreshBtn');
  await game.press('yesBtn');
  expect(tips.at(-1)).toBe(isEnough ? undefined : Language.getString('moneyType6'));
  expect(game.sent.some(([id]) => id === getDraw)).toBe(isEnough);
  expect(held(game.player, REFRESH.tid)).toBe(isEnough ? 0 : jade);
});

test('nobody pays to replace what came while the question stood open, and which he has yet to see', async () => {
  await game.hold(REFRESH.tid, REFRESH.count);
  await openTab(1);
  await game.press('refreshBtn');
  // The last draw is answered only now.
  game.receive(serverAlert, ['s21']);
  game.receive(csDraw, poolOf(5, 5));
  await game.advance(500);
  await game.press('yesBtn');
  expect([tips.at(-1), held(game.player, REFRESH.tid)]).toEqual([Language.getString('cs_15'), REFRESH.count]);
});
