/*
 * Checks what holds for minors: payment limits by age class, the end of the playing time, and the
 * registration with a name and number. Before each test a game starts with the needed switches on,
 * its questions caught in `asked` and its sent messages emptied; some tests then replace that game
 * with one of their own. They feed in server messages or call App.indulge directly, and read its
 * state, the outgoing messages and the popups on the notice layer.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { Button, Label, TextInput } from '#engine';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';

/**
 * The switches that IndulgeManager asks for: 44 for real names, 1131 for age limits, 6044 for the
 * end of the playing time.
 */
const ON = { 44: {}, 1131: {}, 6044: {} };
const AGE_STATUS = Outgoing.PlayerMsgProxy.sendPlayerAgeStatus;

let game: TestGame;
const asked: string[] = [];

async function play(switches: object = ON): Promise<void> {
  game = await startGame();
  asked.length = 0;
  // No question really opens, so its confirmCall runs only when a test calls it.
  vi.spyOn(App.alert, 'show2').mockImplementation(({ text }) => void asked.push(text!));
  game.receive(Incoming.CommonMsgProxy.switch, switches);
  game.sent.length = 0;
}

/** A popup that stands on the screen, by a part that only it has. */
const shown = <T>(part: string) =>
  App.layer.noticeLayer.children.find((view) => part in view) as T | undefined;

beforeEach(() => play());
afterEach(() => vi.restoreAllMocks());

// Class 3 may reach its monthly 200 exactly: 180 + 20 passes, 180 + 30 = 210 does not. In class 4
// the single limit of 100 already refuses 101, whatever was paid before.
test.each([
  [3, 180, 20, undefined],
  [3, 180, 30, 'You have paid 180 this month. The monthly limit is 200.'],
  [4, 0, 101, 'A single payment may not exceed 100'],
  [2, 0, 1, 'Players of your age group cannot make payments'],
  [1, 9000, 648, undefined],
])('class %i with %i paid this month pays %i: %s', (age, monthcharge, amount, refusal) => {
  App.indulge.initStatus(age);
  App.playerVo.monthcharge = monthcharge;
  // initStatus has sent the age class by now; without this the count below would include that
  // message.
  game.sent.length = 0;
  PlayerMsgProxy.sendCreatCharge({ total_fee: 100 * amount, subject: 1 });
  expect(asked).toEqual(refusal ? [refusal] : []);
  expect(game.sent).toHaveLength(refusal ? 0 : 1);
});

test('whoever is unknown sees all prices, and is asked for a name at the first payment', () => {
  expect(App.indulge.limitPreOrder()).toBe(Number.POSITIVE_INFINITY);
  // The question comes even without `tell`, which only governs the notices about limits.
  expect(App.indulge.checkPayorder(6)).toBe(false);
  expect(asked).toHaveLength(1);
  App.indulge.initStatus(3);
  expect(App.indulge.limitPreOrder()).toBe(50);
});

test('whoever is asked for a name on the way to a payment may think again', async () => {
  App.indulge.initStatus(0);
  App.indulge.checkPayorder(6);
  // Stands in for the player's yes, which leads through verify to the registration.
  vi.mocked(App.alert.show2).mock.lastCall![0].confirmCall!();
  await game.until(() => findPart(game.stage, 'numberInput'), 'the registration');
  game.tap('closeBtn');
  // The flag falls only once the popup has left the stage, hence the wait.
  await game.until(() => !App.indulge.isOpenAuthen, 'its end');
});

test('without the switches a player whom the platform does not know counts as grown up', async () => {
  await play({});
  App.indulge.initStatus(-1);
  expect([App.indulge.playerAgeStatus, App.indulge.isOpenAuthen]).toEqual([1, false]);
  // The server is told 0, the unknown class, although the game itself goes on with class 1.
  expect(game.sent).toEqual([[AGE_STATUS, 0]]);
});

test('a platform that knows nothing does not overrule the register of the server', () => {
  // The age in this message sets class 3 and reports it. The -1 that follows finds a known class
  // and returns before sending, so one message remains.
  game.receive(Incoming.IndulgeMsgProxy.indulgeUpdate, { isInAAS: true, t: 100, age: 3 });
  App.indulge.initStatus(-1);
  expect([App.indulge.playerAgeStatus, game.sent]).toEqual([3, [[AGE_STATUS, 3]]]);
});

test("a minor's game ends with the playing time, even when nobody asks", async () => {
  const end = App.clock.serverSecond + 60;
  // The end lies 60 seconds ahead, so the clock is registered for 60,000 ms. After 59 seconds one
  // is left; the next two pass the end without another message.
  game.receive(Incoming.IndulgeMsgProxy.indulgeUpdate, { isInAAS: true, t: 100, end, age: 3 });
  await game.advance(59_000);
  expect(App.timeLimit.isShow).toBe(false);
  await game.advance(2000);
  const popup = await game.until(() => shown<{ contextLab: Label }>('leaveBtn'), 'the end');
  expect(popup.contextLab.text).toBe('Your play time for today is over. Please take a rest.');
  // A touch elsewhere on the stage must not close the notice.
  game.stage.touch('begin', 5, 5);
  expect(App.timeLimit.isShow).toBe(true);

  // The next day has begun.
  const next = App.clock.serverSecond + 5400;
  game.receive(Incoming.IndulgeMsgProxy.indulgeUpdate, { isInAAS: true, t: 0, end: next, age: 3 });
  expect([shown('leaveBtn'), App.timeLimit.isShow]).toEqual([undefined, false]);
});

test('a new day that begins while the notice of the end is on its way leaves nobody before it', async () => {
  const update = (end: number) =>
    game.receive(Incoming.IndulgeMsgProxy.indulgeUpdate, { isInAAS: true, t: 0, end, age: 3 });
  // isShow is set before the popup has loaded. The later end arrives in between, so whileShown
  // finds on the popup's arrival that nobody needs it and disposes of it.
  update(0);
  expect(App.timeLimit.isShow).toBe(true);
  update(App.clock.serverSecond + 5400);
  await game.advance(1000);
  expect([shown('leaveBtn'), App.timeLimit.isShow]).toEqual([undefined, false]);
});

test('after five hours nothing is earned any more', () => {
  const claim = vi.fn();
  const update = (t: number) => game.receive(Incoming.IndulgeMsgProxy.indulgeUpdate, { isInAAS: true, t });
  // At 17,999 seconds the claim still runs; at 18,000 it is refused, so the count stays at one.
  update(5 * 3600 - 1);
  App.indulge.checkIncome(claim);
  expect(claim).toHaveBeenCalledOnce();
  update(5 * 3600);
  App.indulge.checkIncome(claim);
  expect(claim).toHaveBeenCalledOnce();
});

/**
 * Only the parts that these tests touch. `shown` casts without checking, so the names must match
 * those of the real view.
 */
interface Register {
  nameInput: TextInput;
  numberInput: TextInput;
  faultLab: Label;
  sendBtn: Button;
}

test('the game waits for a name and a number that the server accepts', async () => {
  game = await startGame({ startAs: { minor: 0 } });
  App.indulge.initStatus(-1);
  const view = await game.until(() => shown<Register>('numberInput'), 'the registration');
  view.nameInput.text = 'Wang Wu';
  // Only the last sign is wrong. The game notices that itself, so nothing is sent.
  view.numberInput.text = '110105194912310021';
  game.sent.length = 0;
  game.tap(view.sendBtn);
  expect([view.faultLab.text, game.sent]).toEqual(['The identity number is not valid', []]);
  view.numberInput.text = '11010519491231002X';
  game.tap(view.sendBtn);
  await game.until(() => !App.indulge.isOpenAuthen, 'the registration to end');
  expect([App.indulge.playerAgeStatus, App.indulge.indulgeVO.isInAAS]).toEqual([1, false]);
  expect(game.warnings).toEqual([]);
});

test('a registration that is lost on its way goes out again, and nobody calls it wrong meanwhile', async () => {
  game = await startGame({ startAs: { minor: 0 } });
  App.indulge.initStatus(-1);
  const view = await game.until(() => shown<Register>('numberInput'), 'the registration');
  view.nameInput.text = 'Wang Wu';
  view.numberInput.text = '11010519491231002X';
  game.silence('requests');
  game.tap(view.sendBtn);
  await game.loseConnection();
  // A missing answer is no refusal, so the fault text stays empty; class 1 shows that the
  // registration was accepted after all.
  expect([view.faultLab.text, App.indulge.isOpenAuthen, App.indulge.playerAgeStatus]).toEqual(['', false, 1]);
});

test('a minor who plays past midnight has the time of the new day', async () => {
  game = await startGame({ startAs: { minor: 3 } });
  const { clock } = game.world.game;
  // Moves to 30 seconds before midnight: at 36,000 seconds into the day that is 50,370 seconds on.
  // The minute that follows ends 30 seconds into the new day.
  clock.moveBy((clock.today() + 86_400 - clock.second() - 30) * 1000);
  await game.advance(60_000);
  // today() now means the new day, so the end must lie more than 4800 seconds after its start.
  expect(App.indulge.gameoverTime - clock.today()).toBeGreaterThan(80 * 60);
});
