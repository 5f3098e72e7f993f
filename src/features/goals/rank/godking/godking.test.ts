/*
 * Tests the contest twice: first with messages made by hand, to see how the manager stores and
 * answers, then against the sample world, from the opening of the frame to the prize letter.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { DAY_SECONDS } from '#core/time/dayStart';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { startGame } from '#test/startGame';
import type { GodKingRankFrame } from './GodKingRankFrame.ts';
import type { GodKingRankView } from './GodKingRankView.ts';
import { GOD_KING } from './key.ts';

const RANKING = Incoming.GodKingRankMsgProxy.message109;
/**
 * The contest first begins on day 9 and runs for 4 days, so day 12 is its last.
 */
const LAST_DAY = 12;
const award = [{ tid: 101201601, count: 5 }];

it('keeps its own ranking, and knows who holds which place for what', async () => {
  const game = await startGame();
  const heard = vi.fn();
  DispatcherManager.addListener(GEvent.GOD_KING_RANK, heard);
  const { godKing } = App;
  // Before a message has come there are no places, and the leader's look is made of empty strings.
  expect([godKing.getRankLength(), godKing.getFirstPlayerAvatar().b]).toEqual([0, '']);
  const rank = [
    {
      name: 'Su Ling',
      score: 9,
      sex: 2,
      head: 1,
      award,
      avatar: { b: 20001, w: 30001, spirit: 1, wing: '' },
    },
    { name: 'Nobody', score: 0, award },
    { name: 'Hong Da', score: 1, head: 1 },
  ];
  game.receive(RANKING, { rankType: GOD_KING, rank, myrank: 4, myscore: 7 });
  // A ranking with another key must change nothing and raise no event, hence two events for three
  // messages.
  game.receive(RANKING, { rankType: 'other', rank: [], myrank: 1 });
  // Has no `myrank`, so the 4 from the first message must remain.
  game.receive(RANKING, { rankType: GOD_KING, myscore: 8 });
  expect(heard.mock.calls).toEqual([[GOD_KING], [GOD_KING]]);
  expect(godKing.rankData).toMatchObject({ myrank: 4, myscore: 8 });
  // The third place has no award and isn't counted.
  expect(godKing.getRankLength()).toBe(2);
  // Index 1 has a name but no head and so is vacant; index 2 equals the count and is still
  // answered.
  expect([0, 1, 2, 3].map((place) => godKing.getNameScoreByRank(place))).toEqual([
    ['Su Ling', '9'],
    [],
    ['Hong Da', '1'],
    [],
  ]);
  expect(godKing.getRewardByRank(0)).toMatchObject(award);
  expect([godKing.getRewardByRank(2), godKing.getRewardByRank(9)]).toEqual([[], []]);
  expect(godKing.getFirstPlayerAvatar()).toEqual({ b: 20001, w: 30001, spirit: 1, wing: '', sex: 2 });
  expect(godKing.getFunnyData()).toBeUndefined();
  // The one warning comes from getFunnyData, asked while no contest is running.
  expect(game.warnings).toHaveLength(1);
});

it('ranks those who fight, and pays each place once when the contest is over', async () => {
  const game = await startGame({ startAs: { day: LAST_DAY, chapter: 50 } });
  const frame = await game.open<GodKingRankFrame>('GodKingRankFrame');
  const view = frame.currView as GodKingRankView;
  await game.advance(300);
  expect([view.rankList.dataProvider?.length, view.myRankLab.text]).toEqual([20, 'My rank: Not ranked']);
  // The frame hides its single tab, and the first one stands in the scene all the same.
  const sceneTop = frame.sceneView?.localToGlobal(0, 0).y ?? 0;
  expect(Math.abs(view.firstPlace.localToGlobal(0, 0).y - sceneTop)).toBeLessThan(12);

  // Far more than BEST in world.ts, so that the player takes the lead.
  deed(game.player, Deed.KILL, 99_000);
  view.dispose();
  App.ui.closeAll();
  // Opening the frame anew asks the server again, which brings the changed ranking.
  const again = (await game.open<GodKingRankFrame>('GodKingRankFrame')).currView as GodKingRankView;
  await game.advance(300);
  expect([again.firstPlace.nameLab.text, App.godKing.rankData.myrank]).toEqual(['Wandering Cloud', 1]);

  const { mails } = mailBook(game.player);
  const before = mails.length;
  const { clock } = game.world.game;
  // Moves to the start of the next day: what is left of today in seconds, times 1000 for
  // milliseconds.
  game.world.game.moveBy(1000 * (clock.today() + DAY_SECONDS - clock.second()));
  await game.advance(500);
  // The first parameter of the letter is the place, so this keeps the letters for place 1.
  const prizes = mails.slice(before).filter(({ params }) => params?.[0] === 1);
  expect(prizes).toHaveLength(1);
  // What has ended closes.
  expect([App.ui.getUIById('GodKingRankFrame'), game.warnings]).toEqual([undefined, []]);
});
