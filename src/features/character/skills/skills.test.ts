/*
 * Checks the client's skill records, the slots and the red points. Some tests feed messages
 * straight into the client with game.receive, others send real requests or change the player's
 * role and wait for the server's answer. Both ways end in App.skill, from which the red points and
 * the fight take their values.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { Deed, deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { startGame } from '#test/startGame';
import type { SealedBookAllItem } from './SealedBookAllItem.ts';
import type { SealedBookView } from './SealedBookView.ts';
import { SkillMsgProxy } from './SkillMsgProxy.ts';

const { SkillMsgProxy: In } = Incoming;

/**
 * Hears only what is dispatched after this call, so the tests call it once the game has started.
 */
function hear(event: string) {
  const heard = vi.fn();
  DispatcherManager.addListener(event, heard);
  return heard;
}

test('the list of a log-in makes records in silence; what is learnt later is shown', async () => {
  const game = await startGame();
  const [changed, placed] = [hear(GEvent.ACT_SKILLINFO_UPDATE), hear(GEvent.SKILL_INLAY_UPDATE)];
  game.receive(In.actSkillInfo, { cap: 90, 1: { lv: 4, p1: 1500 }, 2: { lv: 1 }, 5: { lv: 1 } });
  // One call with one argument, the list of changed skills; cap is not among them.
  expect(changed.mock.calls).toEqual([[[1, 2, 5]]]);
  expect(placed).not.toHaveBeenCalled();

  // Skill 3 is new at level 1 and becomes the one to show, though 7 is new as well, at level 2. A
  // cap of 0 leaves the total at 90, and skill 1, which is not mentioned, keeps its record.
  game.receive(In.actSkillInfo, { cap: 0, 2: { lv: 2 }, 7: { lv: 2 }, 3: { lv: 1 } });
  expect(App.skill.currentActivateInfo?.subType).toBe(3);
  expect(placed).toHaveBeenCalledTimes(1);
  expect(App.skill.totalCap).toBe(90);
  expect(App.skill.actSkillInfos[1]).toMatchObject({ grade: 4, p1: 1500, sonType: 1001 });
});

test('a field that the record works out itself does not end the list', async () => {
  const game = await startGame();
  game.receive(In.actSkillInfo, { 1: { lv: 3, grade: 9 }, 2: { lv: 5 } });
  // The grade follows lv, so it is 3 and not the 9 that was sent, and skill 2 is still read after
  // it.
  expect(Object.values(App.skill.actSkillInfos).map(({ grade }) => grade)).toEqual([3, 5]);
});

test('big skills join the active ones without touching them', async () => {
  const game = await startGame();
  game.receive(In.actSkillInfo, { 901: { lv: 7 } });
  game.receive(In.newbigSkillInfo, { cap: 500, 901: 1, 902: 1 });
  game.receive(In.skillMapInfo, { 902: 1 });
  expect(App.skill.getActSkillInfoBySonType('901')?.lv).toBe(7);
  // 902 is both owned and chosen for the fight, which gives 2; 901 is only owned, and 903 is
  // neither.
  expect([901, 902, 903].map((skill) => App.skill.getStauasBySubType(skill))).toEqual([1, 2, 0]);
  expect(App.skill.getCurrentGoFightTemp()?.name).toBe('River of Renewal');
});

test('a new player learns, places and raises skills', async () => {
  const game = await startGame({ startAs: { level: 20 } });
  // Seven active skills, and the big one that is known from the start.
  expect(Object.keys(App.skill.actSkillInfos)).toHaveLength(7 + 1);
  // Three slots are open at this level; the best skills lie in them.
  expect(App.skill.skillInalyInfo).toEqual([7, 6, 5, -1, -1, -1]);

  role.change(game.player, { grade: 31 });
  // Each of the 600 foes leaves 3 + floor(chapter / 5) points, which is 3 in the first chapters
  // and makes 1800.
  deed(game.player, Deed.KILL, 600);
  await game.advance(100);
  // Level 31 opens the fourth slot. The best free skill fills it, while the occupied slots stay as
  // they are.
  expect(App.skill.skillInalyInfo).toEqual([7, 6, 5, 10, -1, -1]);
  expect(App.playerVo.fairyism).toBe(1800);

  SkillMsgProxy.sendSkillAutoInlay();
  // The automatic choice gives 10, 9, 8, 7. Skill 1 then replaces 7, and moving 10 to slot 1 sends
  // 9 to slot 0, so the order of the three requests matters.
  SkillMsgProxy.sendSkillInlay(1, 3);
  SkillMsgProxy.sendSkillInlay(10, 1);
  await game.advance(100);
  expect(App.skill.skillInalyInfo).toEqual([9, 10, 8, 1, -1, -1]);

  const power = App.player.playerAttrsInfo.cap;
  SkillMsgProxy.sendUpActSkill(1, 10);
  await game.advance(100);
  expect(App.skill.actSkillInfos[1].lv).toBe(11);
  expect(App.player.playerAttrsInfo.cap).toBeGreaterThan(power);
  // The fight keeps its own copy of the strength, which is renewed when the slots are told again
  // after a raise.
  expect(PlayerSKillAI.instance.skillDict[1].p1).toBe(App.skill.actSkillInfos[1].p1);

  SkillMsgProxy.sendOneKeyUpActSkill();
  await game.advance(100);
  expect(RedPointUtils.checkSkillAllRedPoint()).toBe(false);
  // Those that are behind come first.
  const levels = App.skill.skillInalyInfo.slice(0, 3).map((skill) => App.skill.actSkillInfos[skill].lv);
  // Skill 1 in the fourth slot is left out, since its ten levels from before would spoil the
  // comparison.
  expect(Math.max(...levels) - Math.min(...levels)).toBeLessThanOrEqual(1);
  expect(game.warnings).toEqual([]);
});

test('a skill that can be raised without having a slot is in sight as the page opens', async () => {
  const game = await startGame({ startAs: { chapter: 90 } });
  const { skillInalyInfo: placed, actSkillInfos: skills } = App.skill;
  // Numbers from 901 on are big skills, which never lie in these slots.
  const spare = Object.keys(skills)
    .map(Number)
    .filter((skill) => skill < 100 && !placed.includes(skill));
  game.receive(In.actSkillInfo, Object.fromEntries(spare.map((skill) => [skill, { lv: 1 }])));
  role.change(game.player, { fairyism: 100 });
  await game.advance(100);
  // 100 points are enough for a spare skill at level 1 but not for any placed one, so only the
  // wider check lights up.
  expect([RedPointUtils.checkSkillAllRedPoint(), RedPointUtils.checkSkillRedPoint()]).toEqual([false, true]);
  const { currView } = await game.open<{ currView: SealedBookView }>(UIConst.SEALEDBOOK);
  await game.advance(500);
  const rows = currView.itemList.children as readonly SealedBookAllItem[];
  expect(rows.some(({ cell }) => cell.look.dot)).toBe(true);
});

test('lights skills that the held points raise', async () => {
  await startGame({ startAs: { chapter: 30, level: 90 } });
  // A function, because the answers have to be worked out again after each change of the points.
  const ask = () => [RedPointUtils.checkSkillAllRedPoint(), RedPointUtils.checkActSkillUpgrade()];
  App.playerVo.fairyism = 0;
  expect(ask()).toEqual([false, false]);
  App.playerVo.fairyism = 10 ** 9;
  expect(ask()).toEqual([true, true]);

  const { skillInalyInfo } = App.skill;
  // Empties the first slot in the client's own list and hands back the skill that lay there, which
  // is now free to fill the gap.
  const [lowest] = skillInalyInfo.splice(0, 1, 0);
  expect([lowest > 0, RedPointUtils.checkActSkillWith()]).toEqual([true, true]);
});
