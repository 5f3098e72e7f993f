/*
 * Plays both activities through the real popups against a started game. The first two tests use
 * the server's own schedule and rewards, picking a day on which the activity runs. The last one
 * builds its survey by hand, to see exactly what is sent and when the popup closes.
 */
import { expect, it } from 'vitest';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { mailBook } from '#server/core/mailBook';
import { vouch } from '#server/platform/vouched';
import { runActivity } from '#test/runActivity';
import { startGame } from '#test/startGame';
import { fansReward, talkPlanning } from './activities.ts';
import type { FansRewardPopUi } from './FansRewardPopUi.ts';
import { letter } from './letter.ts';
import type { TalkPlanningItem } from './TalkPlanningItem.ts';
import type { TalkPlanningPopuiView } from './TalkPlanningPopuiView.ts';

// Day 11 falls in the run that starts from day 10. The three goods are the jade, pills and gold of
// GIFT.
it('thanks those who follow the page once, by mail', async () => {
  const game = await startGame({ startAs: { day: 11, chapter: 40 } });
  const popup = (await App.ui.popupByName(null, 'FansRewardPopUi')) as FansRewardPopUi;
  await game.advance(200);
  expect([popup.goodsList.dataProvider?.length, popup.timeLab.text.startsWith('Time left')]).toEqual([
    3,
    true,
  ]);
  // Following, leaving and following again must still leave one letter, because isPaid stays set
  // after the first.
  for (const follows of [true, false, true]) vouch(game.player, 'getIsFocus', follows);
  expect(mailBook(game.player).mails.filter(({ title }) => title === letter.title)).toHaveLength(1);
});

// The second round opens the popup again and submits the same answers: the bag is still DONE, but
// the pills grow by 0 instead of 5.
it('pays once for the answers to its survey', async () => {
  const game = await startGame({ startAs: { day: 21, chapter: 40 } });
  for (const pills of [5, 0]) {
    const popup = (await App.ui.popupByName(null, 'TalkPlanningPopuiView')) as TalkPlanningPopuiView;
    await game.advance(200);
    for (const row of popup.questionList.children as TalkPlanningItem[])
      row.answerInput.text = 'More tea, please';
    const before = heldCount(StaticData.TID_GOODS_2);
    await game.press('submitBtn');
    await game.advance(300);
    expect([App.funny.talkPlanningVo?.bagList[0].status, heldCount(StaticData.TID_GOODS_2) - before]).toEqual(
      [BagStatus.DONE, pills],
    );
  }
});

// Two questions suffice here, and the bag's status is set by hand further down to stand for the
// server's reply.
it('takes a survey only whole: what is missing comes before what is short', async () => {
  const game = await startGame();
  const ask = (desc: string) => ({ conditionList: [{ value: 0, p8: JSON.stringify({ desc }) }] });
  await runActivity(game, fansReward);
  const { bagList } = await runActivity(game, talkPlanning, {
    id: 4800,
    bagList: [ask('One?'), ask('Two?')],
  });
  const popup = (await App.ui.popupByName(null, 'TalkPlanningPopuiView')) as TalkPlanningPopuiView;
  await game.advance(200);
  const rows = popup.questionList.children as TalkPlanningItem[];
  const submit = async (...answers: string[]) => {
    for (const [index, answer] of answers.entries()) rows[index].answerInput.text = answer;
    await game.press('submitBtn');
    return game.sent;
  };
  // The second answer is only a space, so it is trimmed to nothing.
  expect(await submit('short', ' ')).toEqual([]);
  // Ten characters typed, but only nine remain after trimming, one below the least.
  expect(await submit('123456789 ', '1234567890')).toEqual([]);
  expect(popup.disposed).toBe(false);
  // Exactly ten characters after trimming is enough, and the trimmed text is what goes out.
  expect(await submit(' 1234567890 ', 'abcdefghijk')).toEqual([
    [86, 0, null, null, bagList[0].id, { 1: '1234567890', 2: 'abcdefghijk' }],
  ]);
  // Nobody is thanked for what may not have arrived.
  expect(popup.disposed).toBe(false);
  // The status must be set before the event, since the popup reads it while handling the event.
  bagList[0].status = BagStatus.DONE;
  DispatcherManager.dispatch(GEvent.FUNNY_USER_UPDATE);
  expect(popup.disposed).toBe(true);
});
