/*
 * Tests buying gifts, the labels on prizes and the claim of a task. `openVideo` opens the window
 * on a given tab and clears the sent messages, so the tests can compare exactly what their taps
 * send. Gifts are tested with made-up bags, while the last test lets the sample world count, pay
 * and answer.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Deed, deed } from '#server/core/deed';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { shareVideo } from './activity.ts';
import { ShareVideoBagItem } from './ShareVideoBagItem.ts';
import type { ShareVideoFrame } from './ShareVideoFrame.ts';
import { videoTasks } from './sample.ts';

const notice = () => App.msgtip.msgTxt.text;

async function openVideo(game: TestGame, tab: number): Promise<void> {
  // Raises the player to the level the event asks for before opening it.
  App.playerVo.grade = StaticData.SHARE_VIDEO;
  SwitchHelps.openShareVideo(tab);
  await game.until(() => App.ui.getUIById('ShareVideoFrame') as unknown as ShareVideoFrame, 'the frame');
  await game.advance(200);
  game.sent.length = 0;
}

it('sells a gift as often as it is there', async () => {
  const game = await startGame();
  const gift = { totalFinish: 30, totalGet: 3, rewardList: [] };
  const { bagList } = await runActivity(game, shareVideo, {
    bagList: [
      { ...gift, haveGet: 2 },
      { ...gift, haveGet: 3 },
    ],
  });
  await openVideo(game, 1);
  // This gift is bought 3 of 3 times, so the tap may send nothing. The other, at 2 of 3, can still
  // be bought once.
  game.tap('giftList.1.actionBtn');
  expect([notice(), game.sent]).toEqual(['Sold out', []]);
  game.tap('giftList.0.actionBtn');
  // The price of 30 is sent as 3000, so `total_fee` counts in hundredths.
  const order = { total_fee: 3000, subject: 5, levelId: bagList[0].id };
  expect(game.sent).toEqual([[Outgoing.PlayerMsgProxy.sendCreatCharge, order]]);
});

// Picture numbers are one lower than labels: '2' shows `item_lab1`. A missing label and '1' both
// show nothing.
it.each([
  [undefined, null],
  ['1', null],
  ['2', 'core_json.item_lab1_png'],
  ['3', 'core_json.item_lab2_png'],
])('the label %j is the picture %j', async (labicon, picture) => {
  const game = await startGame();
  const cell = game.stage.addChild(GObj.create(ShareVideoBagItem));
  cell.data = Object.assign(new GoodsInfo(), { tid: StaticData.TID_HORN_ID, labicon });
  expect([cell.labImg.source ?? null, cell.labGroup.visible]).toEqual([picture, !!picture]);
});

it('in the sample world a task is done when its goal is reached, and pays once', async () => {
  const game = await startGame({ startAs: { chapter: 30, level: 40 } });
  // Takes the second task, ten boss fights, which pays 5 of `TID_GOODS_2`.
  const [, bosses] = videoTasks.map(({ tid }) => Number(tid));
  await openVideo(game, 0);
  deed(game.player, Deed.BOSS, 10);
  await game.advance(100);
  // The goal is reached, but nothing is claimed yet.
  expect(App.task.shareVTaskDict[bosses]).toMatchObject({ pro: 10, isComp: 0 });
  const before = App.goods.getGoodsCount(StaticData.TID_GOODS_2);
  // Both taps come before time moves on, so the second one meets a claim that is still unanswered.
  // A single `taskComplete` may go out, and the goods grow by 5, not 10.
  game.tap('taskList.0.actionBtn');
  game.tap('taskList.0.actionBtn');
  await game.advance(100);
  expect([
    App.task.shareVTaskDict[bosses].isComp,
    App.goods.getGoodsCount(StaticData.TID_GOODS_2) - before,
    game.sent.filter(([id]) => id === Outgoing.TaskMsgProxy.taskComplete).length,
    game.sent.some(([id]) => id === Incoming.CommonMsgProxy.serverAlert),
  ]).toEqual([1, 5, 1, false]);
});
