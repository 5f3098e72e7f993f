/*
 * Drives the achievement screens, red dots and rules through a started game. The first group plays
 * the server itself: `know` and `game.receive` hand in messages, and what the client sends gathers
 * in `game.sent`, with no answer unless a test gives one. The second group runs against the sample
 * server, so there the clock has to advance before an answer can be checked. Both share `game`,
 * which is started anew for each test, and read list rows through `rowsOf`, which forces a layout
 * first.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import type { List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import type { ClaimRow } from '#widgets/goals/ClaimRow';
import { TRACK } from '#widgets/goals/measures';
import type { RankPlace, RankRow } from '#widgets/goals/RankRow';
import type { TrackCell } from '#widgets/goals/TrackCell';
import type { TrackRow } from '#widgets/goals/TrackRow';
import type { AchievementElevatePopUI } from './AchievementElevatePopUI.ts';
import type { AchievementFrame } from './AchievementFrame.ts';
import { AchievementMsgProxy } from './AchievementMsgProxy.ts';
import type { AchievementRankView } from './AchievementRankView.ts';
import type { AchievementRewardView } from './AchievementRewardView.ts';
import type { AchievementTaskView } from './AchievementTaskView.ts';
import { type AchievementVo, Claim, getAchievementExp } from './AchievementVo.ts';
import { advancedTrack } from './activity.ts';
import { rewardTrack } from './rewardTrack.ts';
import { letter } from './sample/letters.ts';
import { achievementTasks } from './sample/tasks.ts';

/**
 * Numbers of the incoming messages that carry the player's record and the task progress.
 */
const RECORD = 867;
const TASKS = 4;
/** The first tasks of two kinds: levels, and bosses; of the latter the last needs the advanced track. */
const LEVEL = 30_000;
/**
 * Task ids are 30,000 + 10 × ladder + step. Boss fights are the ladder at index 2, so their first
 * task is 30,020 and their last, at step 5, is 30,025.
 */
const BOSSES = 30_020;

let game: TestGame;

/**
 * The defaults keep series 1 running for another 100 seconds unless a test says otherwise. Fields
 * left out of a later call keep their earlier values, which tests rely on when they change only
 * `as` or `sa`.
 */
function know(record: Partial<AchievementVo>): void {
  game.receive(RECORD, { sc: 1, et: App.clock.serverSecond + 100, ...record });
}

async function show<View>(tab: string): Promise<View> {
  return (await game.open<AchievementFrame>(tab)).currView as View;
}

/**
 * Rows come into being with the layout, so it is forced here. Without it a test that has just
 * changed the data could read rows that are missing or out of date.
 */
const rowsOf = <Row>(list: List) => {
  game.stage.layoutNow();
  return list.children as unknown as Row[];
};

describe('with a server that only hears', () => {
  beforeEach(async () => {
    game = await startGame();
  });

  // A grade has two rewards, keyed `1_0` and `1_1`. With grade 1 reached and `1_0` claimed nothing
  // is left for a normal player, but buying the track opens `1_1` and lights the dot again.
  it.each([
    ['nothing reached', { g: 0 }, false],
    ['a grade reached', { g: 1 }, true],
    ['its reward claimed', { g: 1, as: { '1_0': 1 } }, false],
    ['the advanced one as well', { g: 1, as: { '1_0': 1 }, sa: 1 }, true],
    ['both claimed', { g: 1, as: { '1_0': 1, '1_1': 1 }, sa: 1 }, false],
  ])('lights the dot of the rewards: %s', (_state, record, lit) => {
    know(record);
    expect(RedPointUtils.checkAchievementRewardPoint()).toBe(lit);
    // The dot of the whole feature also looks at finished tasks. No tasks have been received here,
    // so it has to agree with the dot of the rewards.
    expect(RedPointUtils.checkAchievementPoint()).toBe(lit);
  });

  // Grade 61 is the first grade of honour. Without the track the reached grade is capped at 60,
  // where each normal reward is claimed. With it `61_0` and the whole advanced line become
  // claimable.
  it('honours no grade beyond the normal track that the player can’t see', () => {
    const as = Object.fromEntries(Array.from({ length: 60 }, (_, index) => [`${index + 1}_0`, 1]));
    know({ g: 61, as });
    expect(RedPointUtils.checkAchievementRewardPoint()).toBe(false);
    know({ g: 61, as, sa: 1 });
    expect(RedPointUtils.checkAchievementRewardPoint()).toBe(true);
  });

  it('lists the first open task of each kind', () => {
    const listed = () => App.achievement.taskList.map(({ tid }) => tid);
    const tasks = [BOSSES + 5, LEVEL + 1, LEVEL].map((tid) => ({ tid }));
    // The unknown id has to be dropped without an error. `BOSSES + 5` is held back because its
    // `p1` asks for the advanced track, and `LEVEL + 1` waits behind `LEVEL`.
    game.receive(TASKS, { achievement: [{ tid: 999_999 }, ...tasks] });
    expect(listed()).toEqual([LEVEL]);
    know({ sa: 1 });
    // This message names only the completed task, yet the others are expected to stay known:
    // progress is merged by id and doesn't replace the list.
    game.receive(TASKS, { achievement: [{ tid: LEVEL, isComp: 1 }] });
    expect(listed()).toEqual([LEVEL + 1, BOSSES + 5]);
  });

  it('leads through the normal track grade by grade, and only buyers beyond it', () => {
    const rowsOf = (step: number) => achievementTasks.filter(({ st }) => st === step);
    const steps = [1, 2, 3, 4, 5, 6].map((step) => rowsOf(step).reduce((sum, { p2 }) => sum + Number(p2), 0));
    const normal = achievementTasks.filter(({ p1 }) => !p1).reduce((sum, { p2 }) => sum + Number(p2), 0);
    // Points per task are rounded up to tens, so the normal tasks together can overshoot grade 60
    // but never fall short of it. The next check keeps that surplus below two grades.
    expect(normal).toBeGreaterThanOrEqual(getAchievementExp(60));
    expect(normal).toBeLessThan(getAchievementExp(62));
    // With the steps before it behind him, no task lifts a player by many grades.
    const gradeAt = (points: number) => {
      // Turns points into a grade by climbing until the next grade costs more than there is. The
      // loop ends only because the curve keeps rising.
      let grade = 0;
      while (getAchievementExp(grade + 1) <= points) grade++;
      return grade;
    };
    let points = 0;
    // The sixth step is left out, as it belongs to the grades of honour. One task can stand for
    // its whole step, because the points depend on the step alone.
    for (const [index, all] of steps.slice(0, 5).entries()) {
      const [{ p2 }] = rowsOf(index + 1);
      expect(gradeAt(points + Number(p2)) - gradeAt(points)).toBeLessThanOrEqual(5);
      points += all;
    }
  });

  it('knows that a grade is near by deeds that follow those to claim', () => {
    const reach = (...tids: number[]) =>
      game.receive(TASKS, { achievement: tids.map((tid) => ({ tid, pro: 999 })) });
    // A progress of 999 is beyond the goals 10, 25, 45 and 80 used here. The list shows only
    // `LEVEL`, so the later tasks count towards the rise although the player can't see them yet.
    know({ g: 14 });
    reach(LEVEL);
    expect(App.achievement.mayRise).toBe(false);
    reach(LEVEL + 1, LEVEL + 2, LEVEL + 3);
    expect(App.achievement.mayRise).toBe(true);
  });

  it('shows how far the grade is, and the rewards that follow it', async () => {
    const claimed = Array.from({ length: 12 }, (_, index) => [`${index + 1}_0`, 1]);
    know({ g: 12, cgp: 380, as: Object.fromEntries(claimed) });
    const view = await show<AchievementRewardView>('AchievementRewardView');
    // The bar shows whole percent of the way from grade 12 to 13: 380 points × 100 / `need`,
    // rounded down.
    const need = getAchievementExp(13) - getAchievementExp(12);
    expect([view.gradeLab.text, view.proBar.value]).toEqual(['12', Math.floor(38_000 / need)]);
    await game.advance(100);
    const first = () => rowsOf<TrackRow>(view.track.rewardList).map(({ gradeLab }) => gradeLab.text);
    expect(first()).toContain('13');
    const ahead = () => view.track.showGradeLab.text;
    // Grade n sits at (n - 1) stops, so 12 stops put grade 13 first, the one after the reached
    // grade. The label names the next great grade from there: 20 here, 40 once grade 31 is first.
    expect([view.track.scroller.scrollH, ahead()]).toEqual([12 * TRACK.stop, '20']);
    view.track.scroller.scrollH = 30 * TRACK.stop;
    expect(ahead()).toBe('40');
    view.track.scroller.scrollH = 56 * TRACK.stop;
    expect(ahead()).toBe('60');

    // Whoever has left a reward behind finds it in sight.
    know({ as: { ...Object.fromEntries(claimed), '5_0': 0 } });
    // The track looks for its place when it is shown, so it is shown again. Grade 5 is the
    // earliest with an open reward and belongs at 4 stops.
    view.track.show(rewardTrack(view));
    await game.advance(100);
    expect(view.track.scroller.scrollH).toBe(4 * TRACK.stop);

    know({ g: 60 });
    expect([view.gradeLab.text, view.proLab.text]).toEqual(['60', 'MAX']);
    // The last grade moves from 60 to 100 with the track. Grade 61 is written as 61 - 60, so
    // `Honour 1`, and the bar has a goal again.
    know({ g: 61, sa: 1 });
    expect([view.gradeLab.text, view.proLab.text]).not.toContain('MAX');
    expect([view.gradeLab.text, view.track.rewardList.dataProvider?.length]).toEqual(['Honour 1', 100]);
  });

  it('shows the rewards of a series that begins while they are open', async () => {
    know({ g: 1 });
    const view = await show<AchievementRewardView>('AchievementRewardView');
    const goods = () => {
      const [row] = rowsOf<TrackRow>(view.track.rewardList);
      return rowsOf<TrackCell>(row.itemGroup1).map(({ data }) => data?.info.tid);
    };
    const before = goods();
    // Only the number of the series changes. The goods are looked up by series and grade, so grade
    // 1 has to be drawn anew even though its state is the same.
    know({ g: 1, sc: 2 });
    expect(goods()).not.toEqual(before);
  });

  it('claims a reward by a tap, once, when the bag has room', async () => {
    know({ g: 2 });
    const view = await show<AchievementRewardView>('AchievementRewardView');
    const details = vi.spyOn(App.goods, 'showGoodsDetails').mockImplementation(() => {});
    const tapGrade = (grade: number, line: 'itemGroup1' | 'itemGroup2') => {
      const row = rowsOf<TrackRow>(view.track.rewardList)[grade - 1];
      game.tap(rowsOf<TrackCell>(row[line])[0]);
      return game.sent.splice(0);
    };
    // The track moves to the reached grade by itself.
    await game.advance(100);
    // The rows are picked by grade, which holds only while the track stands at its start.
    view.track.scroller.scrollH = 0;
    expect(tapGrade(1, 'itemGroup1')).toEqual([[803, 1, 1, 0]]);
    // A second tap before the answer must send nothing. The record received next is the answer
    // that frees the button.
    expect(tapGrade(1, 'itemGroup1')).toEqual([]);
    know({ g: 2, as: { '1_0': 1 } });
    expect(details).not.toHaveBeenCalled();
    // Claimed, lacking the advanced track, and not yet reached: none of these can be claimed, so
    // each tap shows the goods instead.
    expect([tapGrade(1, 'itemGroup1'), tapGrade(1, 'itemGroup2'), tapGrade(3, 'itemGroup1')]).toEqual([
      [],
      [],
      [],
    ]);
    expect(details).toHaveBeenCalledTimes(3);

    const notice = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
    const full = vi.spyOn(App.player, 'checkBagFullByType').mockReturnValue(true);
    game.tap(view.oneKeyBtn);
    expect([game.sent, notice.mock.calls.length]).toEqual([[], 1]);
    full.mockRestore();
    game.tap(view.oneKeyBtn);
    expect(game.sent.splice(0)).toEqual([[803, 2]]);
    know({ g: 2, as: { '1_0': 1, '2_0': 1 } });
    game.tap(view.oneKeyBtn);
    expect([game.sent, notice.mock.lastCall?.[0]]).toEqual([[], 'Nothing to claim yet']);
  });

  it('claims a finished task, and leads to where the others are done', async () => {
    const heard: unknown[][] = [];
    for (const event of [GEvent.COMPLETE_TASK, GEvent.TURNUP_GET])
      DispatcherManager.addListener(event, (...values: unknown[]) => heard.push([event, ...values]));
    // Bosses stand at 2 of 2 and levels at 4 of 10. The finished task has to come first, although
    // it was sent last.
    game.receive(TASKS, {
      achievement: [
        { tid: LEVEL, pro: 4 },
        { tid: BOSSES, pro: 2 },
      ],
    });
    const view = await show<AchievementTaskView>('AchievementTaskView');
    const [done, open] = rowsOf<ClaimRow>(view.taskList);
    expect([done.canUpgrade, open.canUpgrade]).toEqual([true, false]);
    game.tap(done.actionBtn);
    game.tap(done.actionBtn);
    expect(game.sent.splice(0)).toEqual([[Outgoing.TaskMsgProxy.taskComplete, null, BOSSES]]);
    expect(heard.slice(0, 2)).toEqual([
      [GEvent.COMPLETE_TASK, BOSSES],
      [GEvent.TURNUP_GET, done.x, done.y],
    ]);
    const skip = vi.spyOn(TaskHelp, 'skip').mockImplementation(() => {});
    game.tap(open.actionBtn);
    expect([game.sent, skip.mock.calls.length]).toEqual([[], 1]);
  });

  it('sells the advanced track while its event runs', async () => {
    know({});
    const view = await show<AchievementRewardView>('AchievementRewardView');
    expect(view.elevateBtn1.visible).toBe(false);
    await runActivity(game, advancedTrack, {
      p1: 68,
      bagList: [{ id: 4711, conditionList: [{ value: 68 }] }],
    });
    // The spy lets the real call through, because the popup it returns is the one to tap.
    const popup = vi.spyOn(App.ui, 'popup');
    game.tap(view.elevateBtn1);
    const offer = popup.mock.results[0].value as AchievementElevatePopUI;
    game.tap(offer.buyBtn);
    // The price of 68 is ordered in hundredths, 6800, and `levelId` is the id of the bag on sale.
    const order = { total_fee: 6800, subject: 5, levelId: 4711 };
    expect(game.sent).toEqual([[Outgoing.PlayerMsgProxy.sendCreatCharge, order]]);
    know({ sa: 1 });
    expect([offer.stage, view.elevateBtn1.visible]).toEqual([null, false]);
  });
});

describe('in the sample world', () => {
  it('counts deeds from the first minute, and pays each reward once', async () => {
    game = await startGame({ startAs: {} });
    // The record is taken once and read after later messages, so the manager has to update it in
    // place.
    const { achievementVo: own } = App.achievement;
    deed(game.player, Deed.BOSS, 2);
    await game.advance(100);
    TaskMsgProxy.taskComplete(BOSSES);
    TaskMsgProxy.taskComplete(BOSSES);
    await game.advance(100);
    // The task pays 110 points. Had the repeated request counted, the total would be 220.
    expect([own.g, getAchievementExp(own.g) + own.cgp]).toEqual([1, 110]);
    expect(App.achievement.taskList.find(({ tid }) => tid === BOSSES + 1)?.pro).toBe(2);

    // The reward of the grade, again, with all others, the advanced one, and that of the next grade.
    const requests = [
      [Claim.ONE, 1, 0],
      [Claim.ONE, 1, 0],
      [Claim.ALL],
      [Claim.ONE, 1, 1],
      [Claim.ONE, 2, 0],
    ];
    for (const request of requests as Parameters<typeof AchievementMsgProxy.sendReward>[]) {
      AchievementMsgProxy.sendReward(...request);
      await game.advance(100);
    }
    expect([own.as, RedPointUtils.checkAchievementRewardPoint()]).toEqual([{ '1_0': 1 }, false]);
    // Grade 1 takes the normal entry at 1 % 3, which holds 5 of these goods, times 1 below grade
    // 20. A second payment would show as 10.
    expect(App.goods.getGoodsCount(StaticData.TID_GOODS_1)).toBe(5);
  });

  it('begins a new series when one ends, and hands out what was not claimed', async () => {
    game = await startGame({ startAs: { day: 30, achievement: 3, advanced: 1 } });
    const { achievementVo: own } = App.achievement;
    expect(own).toMatchObject({ g: 3, sa: 1, sc: 1 });
    // `et` counts seconds, while the clock is moved in milliseconds.
    game.player.game.moveBy(1000 * (own.et - App.clock.serverSecond));
    await game.advance(100);
    expect(own).toMatchObject({ g: 0, cgp: 0, as: {}, sa: 0, sc: 2 });
    const goods = mailBook(game.player).mails.flatMap((mail) => mail.goods);
    expect(goods.some(({ tid }) => tid === StaticData.TID_JADE_ID)).toBe(true);
  });

  it('ranks the players by their points, and pays each place when the series ends', async () => {
    game = await startGame({ startAs: { day: 30, achievement: 90 } });
    const view = await show<AchievementRankView>('AchievementRankView');
    await game.advance(100);
    const rows = rowsOf<RankRow>(view.board.rankList);
    expect(view.board.rankList.dataProvider?.length).toBe(20);
    expect([rows[0].nameLab.text, rows[3].rankLab.text]).toEqual(['Wandering Cloud', '4']);
    const [first] = (view.board.rankList.dataProvider?.source ?? []) as RankPlace[];
    // The goods are noted before the series ends, cut down to id and count so that they compare
    // with the mail. First place brings 11 times the basic prize, 1100 jade among it.
    const promised = first.goods?.map(({ tid, count }) => ({ tid, count }));

    game.player.game.moveBy(1000 * (App.achievement.achievementVo.et - App.clock.serverSecond));
    await game.advance(100);
    // Letters about other matters may arrive at the same time, so only those with the title of the
    // prize are compared.
    const prizes = mailBook(game.player).mails.filter(({ title }) => title === String(letter.title));
    expect(prizes.map(({ params, goods }) => [params, goods])).toEqual([[[1], promised]]);
  });
});
