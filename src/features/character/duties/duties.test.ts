/*
 * Tests the daily tasks in a running game, then the red dot's rule with values set by hand. The
 * first test is one long day whose steps build on each other: a deed, its claim, a box, and the
 * reset at the next day.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { TaskVO } from '#core/tasks/TaskVO';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { deed } from '#server/core/deed';
import { startGame } from '#test/startGame';
import { DAY_BOX } from './protocol.ts';

const DAY = 86_400_000;

it('counts what a member of a sect does in a day, and opens a box for it once', async () => {
  const game = await startGame({ startAs: { chapter: 60, sect: 1 } });
  const isLit = () => RedPointUtils.checkDayTaskRedPoint();
  expect([App.task.dayTaskList.length > 0, App.playerVo.acvalue, isLit()]).toEqual([true, 0, false]);

  // Done on the server, so the client learns of it only after the advance. The dot then lights for
  // the finished task, as there is no activity yet.
  deed(game.player, Deed.PROVOKE);
  await game.advance(100);
  expect(isLit()).toBe(true);
  await game.open(UIConst.TURNPALL, 2);
  await game.advance(300);
  // Finished tasks are sorted to the top, so row 0 is the one to claim.
  game.tap('taskList.0.actionBtn');
  await game.advance(300);
  expect(App.playerVo.acvalue).toBe(30);

  // Whoever follows a task to its screen comes back to the others.
  game.tap('taskList.2.actionBtn');
  const bag = await game.until(() => App.ui.getUIById(UIConst.BAG), 'the bag, to smelt gear');
  App.ui.close(bag);
  await game.until(() => game.part('taskList'), 'the list');
  await game.advance(300);

  game.tap('boxBar.boxGroup.children.0.boxBtn');
  await game.advance(300);
  // Opening box 0 sets bit 0, which makes acbox 1.
  expect([App.playerVo.acbox, isLit()]).toEqual([1, false]);
  // Neither one that was opened nor one that lies ahead.
  const held = () => App.goods.getGoodsCount(500_100_002);
  const before = held();
  for (const box of [0, 1]) CommonMsgProxy.getBox(DAY_BOX, box);
  await game.advance(100);
  expect([held() - before, App.playerVo.acbox]).toEqual([0, 1]);

  // A new day clears the activity, the opened boxes and the progress of every task.
  game.player.game.moveBy(DAY);
  await game.advance(100);
  expect([App.playerVo.acvalue, App.playerVo.acbox, App.task.dayTaskList.some(({ pro }) => pro > 0)]).toEqual(
    [0, 0, false],
  );
});

it('asks for the boxes, and for the first word in the chat, which the server does not count', async () => {
  await startGame({ startAs: { chapter: 30, level: 90 } });
  const ask = RedPointUtils.checkDayTaskRedPoint;
  // Bits 0 and 1 mark two opened boxes; 60 is enough for the third, which is what lights the dot.
  Object.assign(App.playerVo, { acvalue: 60, acbox: 0b011 });
  expect(ask()).toBe(true);
  App.playerVo.acbox = 0b111;
  expect(ask()).toBe(false);

  const first = Object.assign(new TaskVO(), { tid: StaticData.FIRST_CHAT });
  App.task.dayTaskList.push(first);
  App.chat.alreadySendOnceChat = true;
  // Without a positive fid the rule stops before it looks at tasks, so pro stays 0.
  App.playerVo.fid = 0;
  expect([ask(), first.pro]).toEqual([false, 0]);
  App.playerVo.fid = 7;
  // The order matters: asking is what sets pro to 1, and it is read afterwards.
  expect([ask(), first.pro]).toEqual([true, 1]);
  first.isComp = 1;
  expect(ask()).toBe(false);
});
