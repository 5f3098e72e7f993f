/*
 * Checks the gods from three sides: how messages from the server land in the records, whether the
 * reckoned attributes fit together, and whether each kind of growth can be raised by a real
 * request. The last test runs client and server against each other and compares the fighting power
 * both arrive at, so a change to the curves or to a growth's costs and gates can show up here.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { partsOf } from '#core/growth/attributes';
import { type Growth, requestOf } from '#core/growth/Growth';
import { raiseState } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import type { AttrTemp } from '#core/tables/templates';
import { startGame } from '#test/startGame';
import { godGives } from './gods.ts';
import { godAttributes } from './sample/godBooks.ts';

const { GodWillMsgProxy: In } = Incoming;

function heard(event: string) {
  const listener = vi.fn();
  DispatcherManager.addListener(event, listener);
  return listener;
}

it('keeps what the server tells of gods, their gear, their places and their artifacts', async () => {
  const game = await startGame();
  const { godwill, flash } = App;
  const step = vi.spyOn(flash, 'getAbhijnanaGod');
  const told = heard(GEvent.GOD_WILL_INFO);
  // The prefix names the value and the suffix the god: `s_3` is the step of god 3, `g_3` his grade
  // and `gp_3` his experience.
  game.receive(In.godWillInfo, { s_3: 2, g_3: 15, gp_3: 400, god_will_cap: 90 });
  expect([godwill.gwStepDic[3], godwill.gwGradeDic[3], godwill.gwGpDic[3], godwill.godCap]).toEqual([
    2, 15, 400, 90,
  ]);
  expect([step.mock.calls, told.mock.calls.length]).toEqual([[[3]], 1]);

  game.receive(In.godWillEquipInfo, { 4: { 1: 2, 2: 5 } });
  // A god's pieces are replaced as a whole, not merged: piece 2 is gone afterwards.
  game.receive(In.godWillEquipInfo, { 4: { 1: 3 }, m_4: 1 });
  expect([godwill.gwEquipDic[4], godwill.masterDic[4]]).toEqual([{ 1: 3 }, 1]);

  game.receive(In.skillUpdateInfo, { sg: 2 });
  // A grade of 0 doesn't overwrite the known 2, while the bare key 1 puts god 7 on the first
  // place.
  game.receive(In.skillUpdateInfo, { sg: 0, 1: 7 });
  expect([godwill.skillgrade, godwill.battleDic[1], godwill.getBattleCount()]).toEqual([2, 7, 1]);

  // The text '1' has to arrive as a number.
  game.receive(In.godwillCall, { b_1: '1', s_1: 2, 11: 1 });
  expect([godwill.godwillCallInfo, godwill.gwCallStateInfo, godwill.godwillTaskInfo]).toEqual([
    { 1: 1 },
    { 1: 2 },
    { 11: 1 },
  ]);

  game.receive(In.godArtifactInfo, { scap_2: 5, cap: 6, s_2: 7, gp_2: 800, 2: 9 });
  const { scap, cap, grStepDic, grGpDic, grGradeDic } = godwill;
  expect([scap, cap, grStepDic[2], grGpDic[2], grGradeDic[2]]).toEqual([5, 6, 7, 800, 9]);
});

it('reckons a god by culture, step and gear, and his artifact by itself', async () => {
  await startGame();
  const { godwill } = App;
  const attack = (given: AttrTemp | undefined) => Number(given?.atk ?? 0);
  const [BARE, OWNER, ARTIFACT] = [1, 3, 1];
  Object.assign(godwill, {
    gwStepDic: { [BARE]: 2, [OWNER]: 1 },
    gwGradeDic: { [BARE]: 10 },
    masterDic: { [BARE]: 5 },
  });
  const naked = godwill.groomAttr(BARE, 1);
  const steps = godwill.stepAttr(BARE, 2, 5);
  // Asking for group 2 leaves group 1 as the template has it, so this reads the bare attack; grade
  // 10 makes it ten times as much.
  const culture = 10 * attack(godwill.groomAttr(BARE, 2)?.[1]);
  expect(attack(naked?.[1])).toBe(Math.round(culture) + attack(steps?.[1]));
  // The master's phase 5 adds a tenth to what the step gives.
  expect(attack(steps?.[1])).toBe(Math.round(1.1 * attack(godwill.stepAttr(BARE, 2)?.[1])));
  // Set only now, because `naked` had to be reckoned without gear.
  godwill.gwEquipDic[BARE] = { 1: 10 };
  const piece = godwill.equipAttr(1, 10);
  // Group 1 of a piece already includes the companion's share, so group 3 must not be added again.
  expect(attack(godwill.groomAttr(BARE, 1)?.[1])).toBe(attack(naked?.[1]) + attack(piece?.[1]));
  expect(attack(piece?.[3])).toBeGreaterThan(0);

  expect([godwill.calGodArtifactStepCap(BARE), godwill.godArtifactAttr(BARE, 1)]).toEqual([0, undefined]);
  // This god's artifact has no step yet, and before that it gives neither power nor attributes.
  expect([godwill.calGodArtifactStepCap(OWNER), godwill.godArtifactAttr(OWNER, 1)]).toEqual([0, undefined]);
  // Needs the god's step above 0, as `godGives` returns nothing for a god who hasn't come.
  const alone = godGives(godwill, OWNER).p1 ?? 0;
  for (const [step, stars] of [
    [1, 8],
    [7, 60],
  ]) {
    Object.assign(godwill, { grStepDic: { [ARTIFACT]: step }, grGradeDic: { [ARTIFACT]: stars } });
    // What the screen shows as its power is what the player gains by it.
    const gained = (godGives(godwill, OWNER).p1 ?? 0) - alone;
    // Attributes are rounded part by part and the shown power is not, so the two may lie slightly
    // apart.
    expect(Math.abs(gained - godwill.calGodArtifactStepCap(OWNER))).toBeLessThan(2);
  }
});

it('raises all that belongs to gods and forms, and the server agrees', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 290, vip: 9, gods: 8 } });
  const growths = contributedTable('growth');
  const names = [
    ...['godSteps', 'godCulture', 'godGear', 'godMasters', 'godSkill', 'artifactStars', 'artifactSteps'],
    ...['forms', 'formMastery', 'formPassives', 'formStrike', 'formParts', 'formAwakening', 'formTalents'],
    ...['formTraining', 'formLessons', 'memories', 'memorySkills'],
  ];
  const ready = (growth: Growth) => partsOf(growth).find((part) => raiseState(growth, part).is === 'ready');
  App.flash.abhijnanaNum = 0;
  const raised: string[] = [];
  for (const name of names) {
    const growth = growths[name] as Growth;
    // Reads the state anew at each call, so the same function serves before and after the request.
    const grade = (part: number) => growth.grade(growth.state(), part);
    // Masters wait for gear, steps for stars, and the strike of all forms for these.
    if (name === 'godMasters') await raiseAll(growths.godGear as Growth, (part) => part < 20);
    if (name === 'formStrike') await raiseAll(growths.forms as Growth, () => true);
    if (name === 'artifactSteps') await raiseAll(growths.artifactStars as Growth, (part) => part === 1);
    const part = ready(growth);
    // A skipped growth stays out of `raised`, and the comparison at the end notices it.
    if (part === undefined) continue;
    const before = grade(part);
    const points = growth.points?.have(growth.state(), part) ?? 0;
    App.socket.sendArgs(...requestOf(growth, part, before));
    await game.advance(100);
    // One request may bring experience only: a star item gives 10, which need not fill a star.
    // More points therefore count as a gain too.
    const gained = grade(part) > before || (growth.points?.have(growth.state(), part) ?? 0) > points;
    if (gained) raised.push(name);
    // Compared after each growth, with the name alongside so that a failure tells which one made
    // the two sides differ.
    expect([name, App.godwill.godCap]).toEqual([name, godAttributes(game.player).cap]);
  }
  expect(raised).toEqual(names.filter((name) => name !== 'memorySkills'));
  expect(game.warnings).toEqual([]);

  async function raiseAll(growth: Growth, wanted: (part: number) => boolean): Promise<void> {
    for (const part of partsOf(growth).filter(wanted))
      while (raiseState(growth, part).is === 'ready') {
        // The grade is read again for each request, since the one before has raised it. The loop
        // relies on every answer bringing the part closer to a state other than ready.
        App.socket.sendArgs(...requestOf(growth, part, growth.grade(growth.state(), part)));
        await game.advance(10);
      }
  }
});
