/*
 * Plays the gift screens of the hall, of Wanba, of the zone codes and of followers in a started
 * game on a demo channel. Each screen test begins with visit, which sets the page up and starts
 * the game, then taps parts by their path. It judges the result by the requests in game.sent, by
 * the red points and by the goods or letters that came. The running game is kept in one shared
 * variable, so visit has to come before any tap or claim is looked at.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { page, tavrel } from '#boot/tavrel';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { ChannelType } from '#core/tables/ChannelType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { TopToolsBar } from '#hud/top/TopToolsBar';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { mailBook } from '#server/core/mailBook';
import { links, playChannel } from '#server/platform/playChannel';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { openFollow } from './follow.ts';
import { QQHallTip } from './QQHallTip.ts';
import { dailyRows, goodsTextOf, toRecords } from './rowGifts.ts';

const { getQQhallGrowAward: GROW, getBlueDiamondAward: DIAMOND } = Outgoing.QQHallMsgProxy;
const ANSWER_MS = 700;

let game: TestGame;

/**
 * Parameters, links and channel are set before startGame, so that the game finds them while it
 * starts. The list of sent requests is emptied last, which keeps those of the start out of
 * claims().
 */
async function visit(zoneKey: string, answers: Record<string, unknown> = {}, snKey = '') {
  tavrel.urlParam = { zoneKey, snKey };
  page.tavrel_config = { links };
  playChannel('demo', answers);
  game = await startGame({ startAs: { chapter: 20, level: 25 } });
  game.sent.length = 0;
}

async function tap(part: string): Promise<void> {
  game.tap(part);
  await game.advance(ANSWER_MS);
}

const sees = (part: string) => !!findPart(game.stage, part);
const claims = () => game.sent.filter(([id]) => id === GROW || id === DIAMOND);
const jade = () => App.goods.getGoodsCountByGoodsId(StaticData.TID_JADE_ID);

// Parameters, config and channel belong to the page and not to one game, so without this the next
// test would begin with them.
afterEach(() => {
  playChannel();
  tavrel.urlParam = {};
  delete page.tavrel_config;
  vi.restoreAllMocks();
});

it('gives on each day what is for the grade of a diamond, and what is for all', () => {
  const rows = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'year', 'luxury'];
  // Grade 0 counts as grade 1 and finds row 0, grade 3 finds row 2. For grade 8 its own row would
  // be 7, which is among the rows for all already, so it appears once.
  expect([0, 3, 8].map((grade) => dailyRows(rows, grade))).toEqual([
    [0, 7, 8],
    [2, 7, 8],
    [7, 8],
  ]);
  // Only pairs of goods and number survive: 301901601 has one piece and 7_1_2 has three, so both
  // are dropped.
  const [record] = toRecords(['101201601_50,301901601,7_1_2,301901602_3']);
  expect([record.award, goodsTextOf(record)]).toEqual([
    '0|101201601_50,301901601,7_1_2,301901602_3',
    '101201601,50|301901602,3',
  ]);
});

it('gives the hall’s gifts for a level once, and those of today again tomorrow', async () => {
  await visit(ChannelType.QQHALL);
  await game.open('QQHallFrame');
  expect([RedPointUtils.checkQQHallNewbie(), RedPointUtils.checkQQHallGrade()]).toEqual([true, true]);
  await tap('growGiftBtn');
  await tap('itemList.1.getBtn');
  await tap('itemList.2.getBtn');
  // Row 2 is not open at level 25, so its tap sends nothing. The claim carries null first because
  // the server reads the row from the second argument.
  expect(claims()).toEqual([[GROW, null, 1]]);
  expect([0, 1, 2].map((row) => sees(`itemList.${row}.getImg`))).toEqual([false, true, false]);
  await tap('itemList.0.getBtn');
  expect(RedPointUtils.checkQQHallGrade()).toBe(false);

  App.ui.closeAll();
  await game.open('QQHallFrame', 2);
  await tap('getBtn');
  expect(RedPointUtils.checkQQHallDay()).toBe(false);
  // A jump of the clock makes a new day, and the time after it lets the game notice. The server's
  // newDay then frees the daily gifts again.
  game.world.game.moveBy(1000 * DAY_SECONDS);
  await game.advance(1500);
  expect(RedPointUtils.checkQQHallDay()).toBe(true);
});

it('sells a blue diamond at the platform’s page, whose gifts are for members alone', async () => {
  await visit(ChannelType.QQHALL);
  TopToolsBar.instance.show();
  const bar = TopToolsBar.instance;
  // The button may sit on the bar itself or in its inner part, so both are searched. The result is
  // undefined when it is in neither.
  const isLit = () =>
    (bar.getBtnByType(TopButtonType.BLUE_DIAMOND) ?? bar.getInsideBtnByType(TopButtonType.BLUE_DIAMOND))
      ?.showRedPoint;
  SwitchHelps.openBlueDiamond(1);
  await game.until(() => sees('getBtn'), 'the gift');
  const before = jade();
  await tap('getBtn');
  // Without a diamond the claim is still sent, but giveNewDiamond answers with a notice, so the
  // jade stays as it was.
  expect([claims(), jade(), isLit()]).toEqual([[[DIAMOND, 1]], before, false]);

  await tap('buyBlueNormalBtn');
  expect([App.tavrelSDK.qqhallSDK.blueInfo.bluegrade, isLit()]).toEqual([1, true]);
  await tap('getBtn');
  expect([jade() - before, sees('getImg')]).toEqual([100, true]);

  SwitchHelps.openBlueDiamond(2);
  await game.advance(ANSWER_MS);
  // Forgets the claims for the new diamond, so that the check below sees the daily ones alone.
  game.sent.length = 0;
  // At grade 1 the list holds rows 0, 7 and 8. Place 1 is therefore row 7, which needs kind 2,
  // while grade 1 is only kind 1, so nothing is sent.
  await tap('itemList.1.getBtn');
  await tap('itemList.0.getBtn');
  expect([claims(), RedPointUtils.checkBlueDay()]).toEqual([[[DIAMOND, 2, 0]], false]);
  expect(isLit()).toBe(RedPointUtils.checkBlueGrade());
});

it('shows a mouse what waits behind the hall’s button, once', async () => {
  await visit(ChannelType.QQHALL);
  TopToolsBar.instance.show();
  const button = TopToolsBar.instance.getInsideBtnByType(TopButtonType.QQHALL)!;
  App.layer.topLayer.addChild(button);
  await game.advance(100);
  const tips = () => App.layer.topLayer.children.filter((child) => child instanceof QQHallTip).length;
  // Each number serves as x and y. The second move stays on the button and must not add another
  // tip, and the third leaves it and must take the tip away.
  const seen = [5, 9, 400].map((x) => {
    game.stage.touch('move', x, x);
    return tips();
  });
  expect(seen).toEqual([1, 1, 0]);
});

it('gives the VIPs of Wanba one gift, that of their own level', async () => {
  await visit(ChannelType.WANBA);
  // The recharge is replaced by a stub, so the test counts the call without leaving the Wanba
  // screen.
  const recharge = vi.spyOn(SwitchHelps, 'openRecharge').mockReturnValue();
  await game.open('WanbaPriFrame');
  await game.advance(ANSWER_MS);
  await tap('itemList.1.getBtn');
  expect(game.textOf('contextLab')).toContain(Language.getString('wanbagift16'));
  await tap('yesBtn');
  expect(recharge).toHaveBeenCalledTimes(1);

  expect(RedPointUtils.wanbaPriRedPoint()).toBe(false);
  chargeOrder(30, ChargeSubject.JADE, 30);
  // Twice the usual time, because the order has to be settled before the new VIP level can reach
  // the client.
  await game.advance(2 * ANSWER_MS);
  expect([App.common.wbInfo.vipLevel, RedPointUtils.wanbaPriRedPoint()]).toEqual([2, true]);
  await tap('itemList.0.getBtn');
  expect(game.textOf('contextLab')).toContain(Language.getString('wanbagift17'));
  await tap('noBtn');
  const before = jade();
  await tap('itemList.1.getBtn');
  // The bag at place 1 is for level 2 and brings 30 * 2 = 60 jade.
  expect([jade() - before, RedPointUtils.wanbaPriRedPoint()]).toEqual([60, false]);
  // One bag closes the others for the day, so the tap on place 0 must send nothing at all.
  game.sent.length = 0;
  await tap('itemList.0.getBtn');
  expect(game.sent).toEqual([]);
});

it.each([
  ['h0027', 'code_h0027'],
  ['../../secret', undefined],
])('shows the code of the zone %s only when a channel can have that name', async (zone, picture) => {
  const previewImage = vi.fn();
  await visit(zone, { previewImage });
  await game.open('AttentionRewardFrame');
  // The part may be missing or have no source, and both count as an empty text below.
  const code = game.part('codeImg') as { source?: unknown } | undefined;
  await tap('codeImg');
  expect(String(code?.source ?? '')).toEqual(picture ? expect.stringContaining(picture) : '');
  expect(previewImage.mock.calls.length).toBe(picture ? 1 : 0);
});

it('writes once to whoever follows the game, and asks him no longer', async () => {
  await visit(ChannelType.KELB_MJXM);
  const letters = () => mailBook(game.player).mails.filter(({ goods }) => goods.length).length;
  const before = letters();
  // The popup is opened directly both times. The second round brings no letter, because
  // payFollower has set isPaid with the first.
  for (let time = 0; time < 2; time++) {
    openFollow();
    await game.until(() => sees('sureBtn'), 'the popup');
    await tap('sureBtn');
    expect(sees('sureBtn')).toBeFalsy();
  }
  expect([letters() - before, App.privilege.attentionTime]).toEqual([1, 0]);
});
