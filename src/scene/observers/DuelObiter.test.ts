/*
 * Plays duels against the clock of a started game and checks what `DuelObiter` reports, shows and
 * restores. `robot` derives fighters from the player's own attributes, and `enter` starts the game
 * before it builds the duel row and enters the map. The cases then advance time or dispose the
 * scene, and read the `over` spy, the popups or the attributes.
 */
import { expect, it, vi } from 'vitest';
import { duelMap } from '#content/maps';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { startGame } from '#test/startGame';
import { ResultFrame } from '#widgets/results/ResultFrame';
import { BattleScene } from '../BattleScene.ts';
import type { BattleAttr } from '../battle/BattleAttr.ts';
import { rolls } from '../battle/rolls.ts';
import { RobotVO } from '../fighters/RobotVO.ts';
import type { MapData } from '../MapData.ts';
import { DuelObiter, type DuelRow } from './DuelObiter.ts';

/** Somebody so many times as strong as the player. */
function robot(strength: number): RobotVO {
  const one = new RobotVO();
  const own = App.player.playerAttrsInfo;
  // What doesn't multiply to a number becomes 0. At a strength of 0.3, a value of 100 becomes 30.
  const attr = Object.entries(own).map(([name, value]) => [name, Number(value) * strength || 0]);
  one.attr.setAttrTemp(Object.fromEntries(attr));
  return one;
}

/**
 * Takes a function, as `robot` can read the player's attributes only once `startGame` is through.
 */
async function enter(duel: () => DuelRow) {
  const game = await startGame({ startAs: { chapter: 60 } });
  rolls.seed = 1;
  const data = duelMap(9901, 950) as MapData;
  App.scene.$enter({ data, row: { duel: duel() }, scene: BattleScene, observer: DuelObiter });
  return game;
}

it.each([
  ['a weak rival', [0.3], [], true],
  ['a giant', [30], [], false],
  ['two that a partner can beat alone', [0.3, 0.3], [30], true],
  ['two giants, of whom one turns to the partner first', [30, 30], [0.3], false],
])('ends once when one side has fallen: against %s', async (_whom, rivals, partners, won) => {
  const over = vi.fn();
  // The robots are made once, outside the getters: `isLatest` compares the first rival by
  // identity, so new ones at each call would silence `over`.
  const game = await enter(() => {
    const [others, friends] = [rivals.map(robot), partners.map(robot)];
    return { rivals: () => others, partners: () => friends, over };
  });
  // With the way home stubbed the map stays, so a second report or result would show in the
  // counts.
  const home = vi.spyOn(App.scene, 'resultsReturn').mockReturnValue();
  const popup = vi.spyOn(App.ui, 'popup');
  await game.advance(40_000);
  expect(over.mock.calls).toEqual([[won]]);
  const results = popup.mock.results.map(({ value }) => value).filter((one) => one instanceof ResultFrame);
  expect([results.length, home.mock.calls.length, game.warnings]).toEqual([1, 1, []]);
});

it.each([
  ['is lost for whoever leaves', false, [[false]]],
  // The server has ended it as the next one began.
  ['is no more when the player goes for the next one', true, []],
])('%s', async (_what, isNext, told) => {
  const over = vi.fn();
  let rivals: RobotVO[] = [];
  const game = await enter(() => {
    rivals = [robot(1)];
    return { rivals: () => rivals, over };
  });
  await game.advance(500);
  // Another record in first place makes `isLatest` false, so disposing reports nothing.
  if (isNext) rivals = [robot(1)];
  App.scene.scene?.dispose();
  expect(over.mock.calls).toEqual(told);
});

it('lets all strike harder the longer it lasts, until the player leaves', async () => {
  let rival = new RobotVO();
  const game = await enter(() => {
    App.player.playerAttrsInfo.hurtadd = 7;
    rival = robot(1);
    // Nobody falls.
    Object.assign(rival.attr, { hp: 1e15, atk: 1, atkmax: 1 });
    const bonuses = [
      [0, 0],
      [3, 100],
      [60, 300],
    ];
    return { rivals: () => [rival], over: () => {}, bonuses: () => bonuses };
  });
  // The greeting takes 1300 of these 6000 milliseconds. The duel's own time is then past 3 seconds
  // but far from 60, hence 100.
  await game.advance(6000);
  const strikers = [App.player.playerAttrsInfo, App.player.playerHandler?.data?.attr, rival.attr];
  expect(strikers.map((attr) => attr?.hurtadd)).toEqual([100, 100, 100]);
  App.scene.scene?.dispose();
  expect(App.player.playerAttrsInfo.hurtadd).toBe(7);
});

it('leaves whoever grows meanwhile the life that he has in a duel', async () => {
  let rivals: RobotVO[] = [];
  await enter(() => {
    rivals = [robot(1)];
    return { rivals: () => rivals, over: () => {} };
  });
  // Read after `strengthenPlayer` has run, so `before` is the maximum that the duel gives, not the
  // plain one.
  const attr = App.player.playerHandler?.data?.attr as BattleAttr;
  const before = attr.maxhp;
  attr.lefthp = before / 2;
  DispatcherManager.dispatch(GEvent.PLAYER_ATTR_UPDATE);
  expect([attr.maxhp, attr.lefthp / before]).toEqual([before, expect.closeTo(0.5, 3)]);
});
