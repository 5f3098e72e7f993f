/*
 * Plays the cash envelopes by tapping named parts, then checks the texts on the stage and the
 * messages that were sent. The first tests act as the server themselves: they hand over envelope
 * data with `game.receive` and compare the requests that go out. In the sample world the sample
 * server answers instead, so the checks there look at the player's data, the jade and the red
 * dots. Popups and answers take time, so the game is advanced before the results are read.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { DateUtil } from '#core/text/DateUtil';
import { entriesOf, isLit, isShown } from '#hud/base/entries';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { playChannel } from '#server/platform/playChannel';
import { findPart } from '#test/eyes';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { oneYuan } from './activity.ts';

const TELL = Incoming.QQRedBagMsgProxy.redEnvelopesUp;
/** The envelopes of all days, opened. */
const ALL = 127;
/**
 * One request serves two purposes: its first number is 1 for opening an envelope and 2 for paying
 * out, where a second number names the kind of cash.
 */
const ASK = Outgoing.QQRedBagMsgProxy.senRedEnvelopesSignin;
const POPUP = 'QQRedEnvelopesPopUi';

// Some tests switch to the 'demo' channel. The call without a name takes that back before the next
// test.
afterEach(() => playChannel());

const notice = () => App.msgtip.msgTxt.text;
const text = (game: TestGame, name: string, field: 'text' | 'label' = 'text') =>
  (findPart(game.stage, name) as unknown as Record<string, string> | undefined)?.[field];
/**
 * Empties the log while reading it, so a second call finds only what was sent in between.
 */
const asked = (game: TestGame) => game.sent.splice(0).filter(([id]) => id === ASK);

/** The game on a day of the server, in a chapter. */
async function startOn(day: number, chapter = 400): Promise<TestGame> {
  const game = await startGame();
  // The opening day itself is day 1: for day 3 the server opened 2 × 86,400 seconds ago. The field
  // holds milliseconds.
  App.playerVo.openServerTime = (App.clock.serverSecond - (day - 1) * 86_400) * 1000;
  App.playerVo.chapter = chapter;
  expect(DateUtil.getDayNumber2()).toBe(day);
  return game;
}

async function open(game: TestGame, name = POPUP, ...params: unknown[]): Promise<void> {
  await App.ui.popupByName(null, name, ...params);
  await game.advance(200);
  // Drops what was sent up to here, so that the tests compare only what follows the opening of the
  // popup.
  game.sent.length = 0;
}

// The cases follow `whyNotToday`, with cash on days 1, 3 and 7. Day 4 therefore reads 7 - 4 = 3
// days, and day 8 has no condition left, even in chapter 1. Two taps are made in each case, and at
// most one request may come of them.
it.each([
  // The chapter comes first on the days on which there is cash.
  [3, 19, 50, 'Reach chapter 20 to withdraw'],
  [3, 20, 50, undefined],
  [1, 7, 0, 'Reach chapter 8 to withdraw'],
  [2, 400, 50, 'Withdraw in 1 day'],
  [4, 400, 50, 'Withdraw in 3 days'],
  [7, 400, 0, 'There is nothing to withdraw'],
  [8, 1, 50, undefined],
])('on day %i in chapter %i with %i cents the button says %j', async (day, chapter, nesm, refusal) => {
  const game = await startOn(day, chapter);
  // 127 is 1111111 in bits, one for each of the seven days, so no envelope is left to open and the
  // button is about withdrawing.
  game.receive(TELL, { nesm, sb: ALL });
  await open(game);
  game.tap('getBtn');
  game.tap('getBtn');
  if (refusal) expect([notice(), asked(game)]).toEqual([refusal, []]);
  else expect(asked(game)).toEqual([[ASK, 2, 1]]);
});

it.each([
  [3, 'Withdraw'],
  [4, 'Withdraw ¥0.04'],
  [0, 'Open Day 1'],
])('%i cents are called %j', async (nesm, label) => {
  const game = await startOn(1);
  game.receive(TELL, { nesm });
  await open(game);
  expect(text(game, 'getBtn', 'label')).toBe(label);
});

it('opens the envelope of the day by any tap, and leads back to the others', async () => {
  const game = await startOn(2);
  // 5 is 101 in bits: days 1 and 3 are open and day 2 is not, so its amount stays hidden although
  // `m_2` is known. The 7 below adds the bit of day 2, and 56 cents read 0.56.
  game.receive(TELL, { sb: 5, m_2: 56 });
  await open(game, 'QQRedEnvelopesTips', 1);
  expect(text(game, 'moneyLab')).toBeUndefined();
  game.receive(TELL, { sb: 7 });
  expect(text(game, 'moneyLab')).toBe('0.56');
  game.tap('closeBtn');
  expect(asked(game)).toEqual([[ASK, 1]]);
  await game.until(() => findPart(game.stage, 'firstList'), 'all envelopes');
});

it('sells the pack of the day, and has it claimed from the bag', async () => {
  const game = await startOn(2);
  const bagList = [0, 1, 2].map((place) => ({ sort: place + 1, status: 0 as const, rewardList: [] }));
  const { bagList: packs } = await runActivity(game, oneYuan, { bagList });
  expect(App.redEnvelopes.getReceiveCount).toBe(0);
  await open(game, 'QQOneYuanGiftPackagePopUi', 2);
  game.tap('buyBtn');
  const order = { total_fee: 100, subject: 5, levelId: packs[1].id };
  expect(game.sent.splice(0)).toEqual([[Outgoing.PlayerMsgProxy.sendCreatCharge, order]]);
  // Status 1 means bought and not yet claimed: the count rises to 1, and the button for buying
  // gives way to the one for claiming.
  game.receive(Incoming.FunnyMsgProxy.funnyUserUpdate, {
    [packs[1].activity]: { bags: { [packs[1].id]: { status: 1 } } },
  });
  await game.advance(500);
  expect([findPart(game.stage, 'buyBtn'), App.redEnvelopes.getReceiveCount]).toEqual([undefined, 1]);
  game.tap('getBtn');
  expect(game.sent).toEqual([[Outgoing.FunnyMsgProxy.sendReceiveReward, packs[1].id]]);
});

describe('in the sample world', () => {
  it('opens one envelope a day, and pays out what nobody gets', async () => {
    playChannel('demo');
    const game = await startGame({ startAs: { day: 3, chapter: 90, cash: 1 } });
    expect([App.redEnvelopes.isQQRedBagOpen(), RedPointUtils.checkQQRedBag()]).toEqual([true, true]);
    await open(game);
    game.tap('firstList.2');
    await game.advance(300);
    game.tap('closeBtn');
    await game.advance(300);
    const { tm, nesm, sb } = App.redEnvelopes.redEnvelopesInfo;
    // Item 2, counted from 0, is day 3, whose bit has the value 4. Days 1 and 2 were not opened,
    // so all the cash comes from this one envelope and `nesm` equals `tm`.
    expect([tm > 0, nesm, sb]).toEqual([true, tm, 4]);
    game.tap('getBtn');
    await game.advance(100);
    expect([App.redEnvelopes.redEnvelopesInfo.nesm, notice()]).toEqual([
      0,
      `${(tm / 100).toFixed(2)} yuan of play money went nowhere. It is only a game.`,
    ]);
    expect(RedPointUtils.checkQQRedBag()).toBe(false);
  });

  it('keeps a pack that was bought until it is claimed', async () => {
    playChannel('demo');
    const game = await startGame({ startAs: { day: 3, cash: 1 } });
    await open(game, 'QQOneYuanGiftPackagePopUi', 2);
    const jade = App.playerVo.fjade;
    game.tap('buyBtn');
    await game.advance(500);
    expect([App.playerVo.fjade, RedPointUtils.checkQQRedBag()]).toEqual([jade, true]);
    game.tap('getBtn');
    // The second tap must not bring the goods again: the pack of day 3 holds 40 jade, and the gain
    // below is 40, not 80.
    game.tap('getBtn');
    await game.advance(500);
    expect([App.playerVo.fjade - jade, findPart(game.stage, 'getBtn')]).toEqual([40, undefined]);
  });

  it('leads to the envelope of the packs after the last of the others, too', async () => {
    playChannel('demo');
    const game = await startGame({ startAs: { day: 7, cash: 1 } });
    await open(game, 'QQOneYuanGiftPackagePopUi', 2);
    game.tap('buyBtn');
    await game.advance(500);
    game.tap('getBtn');
    await game.advance(500);
    game.world.game.clock.moveBy(86_400_000);
    await game.advance(5000);
    // On day 8 the seven days are over, but the envelope that came with the pack has not been paid
    // out. It alone keeps the way in there.
    expect([App.redEnvelopes.isQQRedBagOpen(), App.redEnvelopes.isQQRedBagThere()]).toEqual([false, true]);
  });

  it('sells the pack beside the map to those who get no envelopes, too, and speaks of none', async () => {
    const game = await startGame({ startAs: { day: 3, chapter: 30 } });
    const entry = () => entriesOf('top').find(({ type }) => type === TopButtonType.ONE_YUAN_BUY)!;
    expect([App.redEnvelopes.isQQRedBagThere(), isShown(entry()), isLit(entry())]).toEqual([
      false,
      true,
      false,
    ]);
    await open(game, 'QQOneYuanGiftPackagePopUi');
    expect(['buyBtn', 'goBtn', 'noteLab'].map((name) => !!findPart(game.stage, name))).toEqual([
      true,
      false,
      false,
    ]);
    StaticData.HIDE_RECHARGE = true;
    expect(isShown(entry())).toBe(false);
    StaticData.HIDE_RECHARGE = false;
  });

  it('sells the next pack, too, once the envelope of the first one is paid out', async () => {
    playChannel('demo');
    const game = await startGame({ startAs: { day: 3, cash: 1 } });
    // Buys the pack of the day and closes the popup without claiming. It waits for the pack first,
    // because the two calls below reach it by different buttons.
    const bought = async () => {
      await game.until(() => findPart(game.stage, 'buyBtn'), 'the pack');
      game.tap('buyBtn');
      await game.advance(500);
      game.tap('closeBtn');
      await game.advance(300);
      return App.redEnvelopes.getReceiveCount;
    };
    const popup = (await App.ui.popupByName(null, POPUP)) as unknown as TabFrame;
    popup.showTab(1);
    await game.until(() => findPart(game.stage, 'countLab'), 'the page');
    game.tap('getBtn');
    expect(await bought()).toBe(1);
    // Before the purchase this button led to the pack. Now it pays out the envelope, and it is
    // gone once that is done.
    game.tap('getBtn');
    await game.advance(300);
    expect(findPart(game.stage, 'getBtn')).toBeUndefined();
    game.world.game.clock.moveBy(86_400_000);
    await game.advance(5000);
    game.tap('packBtn');
    expect(await bought()).toBe(2);
  });
});
