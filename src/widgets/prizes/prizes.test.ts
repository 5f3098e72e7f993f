/*
 * Runs the prize widgets inside a started test game, a new one for each test, and moves time on
 * with `game.advance`. The checks look at what a player would notice: which face is up, whether a
 * button can be tapped, what a text says, where a pointer stands.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { LOST_WITHIN } from '#core/net/GameConnection';
import { Incoming } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { Button, type Container, type TextField } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { BaseUI } from '../base/BaseUI.ts';
import { LuckDrawCard } from './LuckDrawCard.ts';
import { PointerWheel } from './PointerWheel.ts';
import { PrizeDraw } from './PrizeDraw.ts';
import { tellWon } from './tellWon.ts';
import { WonRecords } from './WonRecords.ts';

const WON = 'won';
/**
 * `card.qua` is under 5 for the first and at least 5 for the second.
 */
const [PLAIN, GREAT] = [300100001, 101201601];

let game: TestGame;

beforeEach(async () => {
  game = await startGame();
});

it('turns a card over, and lights up a great prize', async () => {
  const seen = vi.fn();
  const turn = async (prize: Record<string, number>) => {
    const card = new LuckDrawCard(prize);
    game.stage.addChild(card);
    expect([card.positive.visible, card.opposite.visible]).toEqual([false, true]);
    // The light of a great prize is an added child, so a higher count after the turn proves it.
    const parts = card.numChildren;
    card.flip(seen, null, [card.count]);
    await game.advance(1000);
    expect([card.positive.visible, card.opposite.visible]).toEqual([true, false]);
    return [card.qua >= 5, card.numChildren > parts];
  };
  expect([await turn({ [PLAIN]: 5 }), await turn({ [GREAT]: 50 })]).toEqual([
    [false, false],
    [true, true],
  ]);
  expect(seen.mock.calls).toEqual([[5], [50]]);
});

it('lets the player read on a screen what he has won there', async () => {
  await game.open(UIConst.BAG);
  const goods = Object.assign(GObj.create(GoodsInfo), { tid: GREAT, count: 1200 });
  tellWon([goods]);
  await game.advance(900);
  expect(game.textOf('goodsLab')).toBe(`${goods.name} ×1,200`);
  // After 1500 ms in all the line has to be gone again.
  await game.advance(600);
  expect(game.part('goodsLab')).toBeUndefined();
});

it('gives the buttons back after a draw, a refusal, or silence', async () => {
  const view = new BaseUI();
  const button = new Button();
  const send = vi.fn();
  let done = () => {};
  const draw = new PrizeDraw({
    view,
    buttons: [button],
    event: WON,
    reveal: (_result, end) => (done = end),
  });
  // Taps twice each time. The second must send nothing, so three rounds make three calls of
  // `send`, not six.
  const start = () => {
    draw.start({ send });
    draw.start({ send });
    return button.enabled;
  };
  expect(start()).toBe(false);
  // The event carries no value. Without a `result` option that still counts as a result, so
  // `reveal` runs.
  DispatcherManager.dispatch(WON);
  // However long the show takes, the buttons rest until `done` is called.
  await game.advance(9000);
  expect([draw.isPlay, button.enabled]).toEqual([true, false]);
  done();
  expect([button.enabled, start()]).toEqual([true, false]);
  game.receive(Incoming.CommonMsgProxy.serverAlert, ['public015']);
  expect([button.enabled, start()]).toEqual([true, false]);
  // Nobody answers the third draw, so only its timer can end it.
  await game.advance(LOST_WITHIN);
  expect([button.enabled, send.mock.calls.length]).toEqual([true, 3]);
});

it('turns its pointer to what was won, again and again', async () => {
  const wheel = new PointerWheel();
  Object.assign(wheel, { sectors: 8, width: 400, height: 400 });
  game.stage.addChild(wheel);
  const stops: number[] = [];
  for (const place of [3, 3, 0, 7]) {
    const done = vi.fn();
    wheel.reveal([place], done);
    await game.advance(6000);
    expect(done).toHaveBeenCalledOnce();
    // Eight sectors are 45 degrees each, so place 3 is 135. Full turns are taken off first, as the
    // pointer may have gone around several times.
    stops.push((wheel.pointer.rotation % 360) / 45);
  }
  expect(stops).toEqual([3, 3, 0, 7]);
});

it('writes long news small enough for a strip of one line', () => {
  const strip = game.stage.addChild(new WonRecords());
  // 38 is under two lines of 22, so the strip counts as low, and the gap becomes 38 - 22 = 16.
  Object.assign(strip, { width: 300, height: 38 });
  const line = 'Wandering Cloud has beaten the Rootless Dragon';
  strip.show({ lines: () => [line], none: '', event: WON });
  // `show` fills the strip at once, so no time has to pass. The first child is one of the two
  // copies, and its children are the lines.
  const [shown] = (strip.recordGroup.children[0] as Container).children as TextField[];
  expect([shown.text, shown.textHeight < strip.recordGroup.height]).toEqual([line, true]);
});
