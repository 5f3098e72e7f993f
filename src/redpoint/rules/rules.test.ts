/*
 * Asks rule bodies through `RedPointUtils` in a started game at chapter 30 and level 90. Each test
 * sets up the data that the rules read, on the player, in the templates or as a manager on `App`,
 * then changes one thing at a time and asks again to see the dot go on or off.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { StaticData } from '#core/tables/StaticData';
import { TaskVO } from '#core/tasks/TaskVO';
import { startGame } from '#test/startGame';
import { RedPointUtils } from '../RedPointUtils.ts';

beforeEach(async () => {
  await startGame({ startAs: { chapter: 30, level: 90 } });
});

/** Stands in for a manager of another feature. */
function provide(name: string, manager: object): void {
  // Configurable, so that the same name can be defined again.
  Object.defineProperty(App, name, { value: manager, configurable: true, writable: true });
}

it('asks for daily tasks and activity boxes', () => {
  const ask = RedPointUtils.checkDayTaskRedPoint;
  Object.assign(App.playerVo, { acvalue: 60, acbox: 0b011 });
  expect(ask()).toBe(true);
  App.playerVo.acbox = 0b111;
  expect(ask()).toBe(false);

  const first = Object.assign(new TaskVO(), { tid: StaticData.FIRST_CHAT });
  App.task.dayTaskList.push(first);
  provide('chat', { alreadySendOnceChat: true });
  App.playerVo.fid = 0;
  // `first.pro` is read after `ask()` has returned, so the pair shows the progress as it stands
  // once the rule has answered.
  expect([ask(), first.pro]).toEqual([false, 0]);
  App.playerVo.fid = 7;
  expect([ask(), first.pro]).toEqual([true, 1]);
  first.isComp = 1;
  expect(ask()).toBe(false);
});

it('lights bosses that can be attacked now', () => {
  const now = App.clock.serverSecond;
  const boss = { templateInfo: { con: 1, conval: 80 }, h: 5, atktime: now - 2, atkno: 1 };
  const ask = RedPointUtils.checkBossRedPoint;
  // The tale boss is a copy: later changes to `boss` touch the first list alone, which is why
  // `ask(2)` can light while `ask(1)` is dark.
  const campaign = { oneBossList: [boss], taleBossList: [{ ...boss }], mtcampList: [], taleNum: 0 };
  provide('campaign', campaign);
  expect([ask(1), ask(2), ask()]).toEqual([true, false, true]);
  boss.atktime = now - 1;
  expect([ask(1), ask()]).toEqual([false, false]);
  campaign.taleNum = 1;
  expect([ask(2), ask()]).toEqual([true, true]);
  // The player's level is 90, so a `conval` of 80 lets the boss through and 91 does not.
  Object.assign(boss, { atktime: now - 2, templateInfo: { con: 1, conval: 91 } });
  expect(ask(1)).toBe(false);
});

it('lights looks whose goods are in the bag', () => {
  // With `p3` at 3 the look lights page 3 and not page 2; at grade 2 it has reached `maxgrade` and
  // goes dark although the goods are there.
  const head = { tid: 62_901_000_001, cost: '360000001', maxgrade: 2, p3: 3 };
  TemplateManager.upgradeTempCate.setup({ [head.tid]: head });
  let count = 0;
  provide('goods', { getGoodsCountByGoodsId: (tid: number) => (tid === 360_000_001 ? count : 0) });
  const ask = () => [
    RedPointUtils.checkHeadUpgrade(901),
    RedPointUtils.checkHeadPageRp(3),
    RedPointUtils.checkHeadPageRp(2),
    RedPointUtils.checkHeadRp(),
    RedPointUtils.checkHeadFrameEnter(),
  ];
  expect(ask()).toEqual([false, false, false, false, false]);
  count = 1;
  expect(ask()).toEqual([true, true, false, true, false]);
  App.playerVo.head[901] = 2;
  expect(ask()).toEqual([false, false, false, false, false]);
});

it('lights skills that the held points raise', async () => {
  const ask = () => [RedPointUtils.checkSkillAllRedPoint(), RedPointUtils.checkActSkillUpgrade()];
  App.playerVo.fairyism = 0;
  expect(ask()).toEqual([false, false]);
  App.playerVo.fairyism = 10 ** 9;
  expect(ask()).toEqual([true, true]);

  const { skillInalyInfo } = App.skill;
  // Puts 0 in the first slot and keeps the skill that was there. With an empty slot, one spare
  // skill is enough to light the rule.
  const [lowest] = skillInalyInfo.splice(0, 1, 0);
  expect([lowest > 0, RedPointUtils.checkActSkillWith()]).toEqual([true, true]);
});
