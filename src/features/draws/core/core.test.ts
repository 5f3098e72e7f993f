/*
 * Plays the lucky draw in a running game: paying, the ranking's hints, and a lost connection.
 * Before each test the player gets one ticket and 1350 gold, and the festival page is opened with
 * the draw as its current view. The helpers read what the player would see: open result frames and
 * whether the two buttons work.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { startGame, type TestGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import type { FunnyFrame } from '../../events/hall/FunnyFrame.ts';
import type { LuckyDrawView } from './LuckyDrawView.ts';

const { TID_GOODS_19: TICKET, TID_POINT_ID: GOLD } = StaticData;
const FESTIVAL = 5;
/** Long enough for the koi, and for what follows. */
const SWIM = 9000;

let game: TestGame;
let view: LuckyDrawView;

beforeEach(async () => {
  game = await startGame({ startAs: { day: 2, chapter: 60 } });
  await game.hold(TICKET, 1);
  // Exactly the price of ten draws at once, which is less than ten times 150.
  await game.hold(GOLD, 1350);
  const frame = await game.open<FunnyFrame>(UIConst.FUNNY, 0, false, FESTIVAL);
  view = frame.currView as LuckyDrawView;
});

const results = () => App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);
/**
 * One number for each open result frame, its count of prizes: `[]` means no frame, `[10]` one
 * frame with ten. Frames must be disposed of between draws, or they are counted again.
 */
const won = () => results().flatMap(({ goodsList }) => goodsList.dataProvider?.length ?? 0);
const buttons = () => [view.oneBtn, view.tenBtn].map(({ drawBtn }) => drawBtn.enabled);

it('draws for a ticket, then for gold, and shows each prize', async () => {
  game.tap(view.oneBtn.drawBtn);
  await game.advance(300);
  // After 300 ms the ticket is already spent, but the koi still swims: both buttons are locked and
  // no prize shows.
  expect([buttons(), heldCount(TICKET), won()]).toEqual([[false, false], 0, []]);
  await game.advance(SWIM);
  expect([buttons(), won(), view.draws.score]).toEqual([[true, true], [1], 1]);
  results()[0].dispose();

  game.tap(view.tenBtn.drawBtn);
  await game.press('yesBtn');
  await game.advance(SWIM);
  expect([heldCount(GOLD), won(), view.draws.score]).toEqual([0, [10], 11]);
  results()[0].dispose();
  // Tickets are among the prizes.
  await game.hold(TICKET, 0);
  game.sent.length = 0;
  game.tap(view.oneBtn.drawBtn);
  // With neither ticket nor gold left, the tap sends nothing and must not lock the buttons.
  expect([game.sent, buttons()]).toEqual([[], [true, true]]);
});

it('names whom to overtake, though nobody holds the last places', async () => {
  const { sendGeneralRank } = Outgoing.RankMsgProxy;
  const asked = () => game.sent.filter(([id]) => id === sendGeneralRank).length;
  await game.press('rankBtn');
  expect(asked()).toBe(1);
  await game.press('refreshBtn');
  // A refresh so soon after opening is not sent; after the 5 seconds below it is.
  expect(asked()).toBe(0);
  // The second place is empty, with no name and a score of 0. The hint must pass over it to Plum:
  // 90 - 30 = 60.
  const rank = ['Plum', ''].map((name, index) => ({
    uid: index,
    name,
    rank: index + 1,
    score: name ? 90 : 0,
  }));
  const rankType = RankType.lucky_turntable_rank;
  game.receive(Incoming.RankMsgProxy.generalRankUpdate, { rankType, rank, myrank: 0, myscore: 30 });
  expect(game.textOf('aheadLab')).toBe('60 more to overtake Plum');
  await game.advance(5000);
  await game.press('refreshBtn');
  expect(asked()).toBe(1);
  // A server may say whose ranking it is.
  const aid = view.record?.id;
  game.receive(Incoming.RankMsgProxy.generalRankUpdate, { rankType, aid, rank, myrank: 0, myscore: 50 });
  expect(game.textOf('aheadLab')).toBe('40 more to overtake Plum');
});

it('shows a draw whose answer was lost with the connection, and pays for it once', async () => {
  game.silence('answers');
  game.tap(view.oneBtn.drawBtn);
  await game.advance(6000);
  expect([buttons(), won()]).toEqual([[false, false], []]);
  await game.loseConnection();
  await game.advance(SWIM);
  // The ticket paid for the draw. A second payment would have had to come out of the gold, which
  // is still 1350.
  expect([buttons(), won(), heldCount(GOLD)]).toEqual([[true, true], [1], 1350]);

  // The next time it is no news.
  results()[0].dispose();
  await game.loseConnection();
  await game.advance(SWIM);
  expect(won()).toEqual([]);
});
