/*
 * Plays the game through its real frame against the server's world, from the first lesson to the
 * limits on guesses and purchases. Most tests begin with start, which opens the frame and empties
 * the record of sent requests; tap then presses a part and lets time pass, so that answers and
 * motions are through before anything is checked. The helpers share game and tips, which every
 * test sets anew.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import type { Button, DisplayObject, Image, Label } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { role } from '#server/core/records';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';

const { ImmortalMsgProxy: Ask } = Outgoing;
const { FIRE } = MasterType;
const [WON, LOST] = [1, 0];
/**
 * Game 2 wins flame 2 on the first floor: eight wins needed, 50 gold a guess or 30 jade for a sure
 * one.
 */
const GHOST = 2;
/**
 * Seconds, and equal to RECOVERY in world.ts; change both together.
 */
const RECOVERY = 1800;

let game: TestGame;
let tips: string[];
/**
 * Catches the tips in a list instead of showing them.
 */
const hear = () => {
  tips = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
};

async function start(startAs: StartAs = {}): Promise<void> {
  game = await startGame({ startAs: { day: 10, chapter: 60, ...startAs } });
  hear();
  await game.open('MoraFrame');
  await game.advance(100);
  // Opening the frame may send requests too; tests count only what follows.
  game.sent.length = 0;
}

async function tap(part: string, wait = 700): Promise<void> {
  game.tap(part);
  await game.advance(wait);
}

const info = () => App.imm.fireMoraInfo;
const seen = (part: string) => findPart(game.stage, part);
/**
 * Reads the hand from the picture's path: 'relic/hand-fist.png' gives 'fist'.
 */
const handOf = (part: string) => /hand-(\w+)/.exec(String((seen(part) as Image).source))?.[1];
const alertText = () => (seen('contextLab') as Label | undefined)?.text;

it('teaches whoever has no flame, and lets the first one be won', async () => {
  game = await startGame({ startAs: { day: 5, chapter: 24 } });
  role.change(game.player, { chapter: 25 });
  await game.advance(100);
  SwitchHelps.openImmFireFrame();
  await tap('yesBtn');
  await game.until(() => seen('fistBtn'), 'the game');
  await game.advance(200);
  const pointed = () => NoviceArrowManager.instance.arrowView?.target as DisplayObject | undefined;
  // Two guesses suffice, as the lesson needs a fondness of 2 and cannot be lost; moraBtn then
  // takes the flame along.
  for (const part of ['fistBtn', 'scissorBtn', 'moraBtn']) {
    expect(pointed()).toBe(seen(part));
    await tap(part);
  }
  const { use, sgradeDict } = App.imm.getImmInfoByType(FIRE)!;
  expect([use, sgradeDict]).toEqual([1, { 1: 1 }]);
  // With a first flame owned, the lesson's game gives way to the ordinary ones, and flame 2 leads
  // the floor.
  expect((seen('preName') as Label).text).toBe('Ghost Lantern');
  // Two of ten guesses are spent.
  expect([info().fireCatch, game.warnings]).toEqual([8, []]);
});

it('answers each hand by the one that fits the result, until no guess is left', async () => {
  await start();
  const { point } = App.playerVo;
  const rounds = new Map<string, number>();
  let wins = 0;
  // The hands take turns: 10 % 3 is 1 for scissors, 9 % 3 is 0 for fist, 8 % 3 is 2 for cloth. At
  // eight wins the server would take no further guess, so the loop relies on the seeded luck
  // staying below that before the last round.
  for (let left = 10; left > 0; left--) {
    const hand = (['fist', 'scissor', 'cloth'] as const)[left % 3];
    expect(info().fireCatch).toBe(left);
    await tap(`${hand}Btn`);
    rounds.set(`${handOf('ownImg')}-${handOf('flameImg')}`, info().result);
    wins += info().result;
    expect(info()[`feel_${GHOST}`] ?? 0).toBe(wins);
  }
  const known = { 'fist-scissors': WON, 'scissors-cloth': WON, 'cloth-fist': WON };
  // A pair of equal hands would have to count as lost, since only the three winning pairs are
  // known.
  for (const [round, result] of rounds) expect(result).toBe(round in known ? WON : LOST);
  expect(App.playerVo.point).toBe(point - 10 * 50);
  expect(wins).toBeGreaterThan(0);

  game.sent.length = 0;
  await tap('fistBtn');
  // The last argument is Guess.ASK: with no guess left, the tap only asks how things stand and
  // offers a purchase.
  expect(game.sent).toEqual([[Ask.sendImmFireMoraY, GHOST, 1, 0]]);
  expect(alertText()).toBe(Language.getString('mora8', 50, 5, 5));
  await tap('yesBtn');
  expect([tips.at(-1), info().fireCatch, info().fireCatchBought]).toEqual([
    Language.getString('campaign2'),
    1,
    1,
  ]);
  // The clock moves in milliseconds. Recovery counts from the first guess, and buying does not
  // restart it, so 1800 seconds add one to the one bought.
  game.world.game.moveBy(RECOVERY * 1000);
  await game.advance(1500);
  expect(info().fireCatch).toBe(2);
});

it('wins for sure with jade, and takes the flame along', async () => {
  await start();
  const stars = () => App.imm.getStartGrade(FIRE, GHOST);
  const before = stars();
  // The claim lights up only at the eighth win, when fondness reaches the need.
  for (let win = 1; win <= 8; win++) {
    expect(RedPointUtils.checkMoraRed1PointByIndex(1)).toBe(false);
    await tap('certainlyWinBtn');
    expect(info()[`feel_${GHOST}`]).toBe(win);
  }
  expect(RedPointUtils.checkMoraRed1PointByIndex(1)).toBe(true);
  // A flame that has made up its mind takes no more guesses; the tap brings a tip instead.
  await tap('clothBtn');
  expect(tips).toEqual([Language.getString('mora14', 'Ghost Lantern')]);
  await tap('moraBtn');
  // Taking the flame along adds a star and sets its fondness back to 0.
  expect([stars(), info()[`feel_${GHOST}`]]).toEqual([before + 1, 0]);
  await tap('thirdlyFloorBtn');
  expect(tips.at(-1)).toBe(Language.getString('mora_floor_closed', '300'));
  await tap('addBtn');
  expect(alertText()).toBe(Language.getString('mora8', 50, 5, 5));
});

it('takes nothing for a flame that has all its stars', async () => {
  await start({ companions: '20' });
  await tap('fistBtn');
  expect(game.part('certainlyWinBtn')).toBeUndefined();
  // Goes past the frame's own check with a sure guess, to show that the server refuses it as well
  // and keeps all ten guesses.
  App.socket.sendArgs(Ask.sendImmFireMoraY, GHOST, 1, 2);
  await game.advance(300);
  expect([tips, info().fireCatch]).toEqual([[Language.getString('mora_complete')], 10]);
  expect(RedPointUtils.checkMoraTopBtn()).toBe(false);
});

it.each([
  ['gold for a guess', { point: 50 }, 1, true],
  ['too little gold', { point: 49 }, 1, false],
  ['no guess left', { point: 50 }, 0, false],
])('calls to a game that can be played: %s', async (_, own, fireCatch, calls) => {
  await start();
  role.change(game.player, own);
  // Tells only the player's side; the server's own count stays as it was.
  game.receive(Incoming.ImmortalMsgProxy.firemoraInfo, { fireCatch });
  await game.advance(100);
  const isLit = (part: string) => !!(seen(part) as Button).icon;
  // Button, floor and hand must agree: 50 gold just pays the guess, 49 does not.
  expect([RedPointUtils.checkMoraTopBtn(), isLit('firstFloorBtn'), isLit('fistBtn')]).toEqual(
    Array(3).fill(calls),
  );
});

it('says so where there is nothing to buy', async () => {
  await start();
  await tap('addBtn');
  expect(tips).toEqual([Language.getString('mora9')]);
  // Three guesses leave room for more, but five purchases use up the usual day.
  game.receive(Incoming.ImmortalMsgProxy.firemoraInfo, { fireCatch: 3, fireCatchBought: 5 });
  await tap('addBtn');
  expect(tips.at(-1)).toBe(Language.getString('304'));
});

it('waits no longer than five seconds for an answer', async () => {
  game = await startGame();
  hear();
  // Set on the player's side alone, as is the flame below, which keeps the lesson away.
  Object.assign(App.playerVo, { chapter: 60, point: 1000 });
  App.imm.getImmInfoByType(FIRE)!.use = 1;
  game.receive(Incoming.ImmortalMsgProxy.firemoraInfo, { fireCatch: 10 });
  await game.open('MoraFrame');
  game.sent.length = 0;
  await tap('fistBtn', 4000);
  // This tap comes at 4000 ms and is swallowed; the next, at 5500 ms, is past the limit and goes
  // out.
  await tap('clothBtn', 1500);
  expect(game.sent).toHaveLength(1);
  await tap('clothBtn');
  expect(game.sent).toHaveLength(2);
  game.receive(Incoming.ImmortalMsgProxy.firemoraInfo, { fireCatch: 9, result: 0 });
  await game.advance(700);
  // Cloth was played and lost, so the flame must show scissors.
  expect([handOf('flameImg'), (seen('resultLab') as Label).text]).toEqual([
    'scissors',
    Language.getString('mora_lost'),
  ]);
});
