/*
 * Plays the skill lessons in a started game by tapping whatever the tutorial arrow points at, and
 * compares the targets with the expected path. A second test checks that a skill task leads to the
 * book only when the practice points cover all the raises it still asks for.
 */
import { expect, it } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { raisePlan } from '#core/growth/raisePlan';
import { StaticData } from '#core/tables/StaticData';
import type { DisplayObject } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import type { NoviceNodeBase } from '#guide/NoviceNodeBase';
import { presentFulfilment } from '#guide/tasks/fulfilment';
import type { MapData } from '#scene/MapData';
import { arrivals } from '#test/arrivals';
import { startGame } from '#test/startGame';
import { NovicePasSkillActive } from '../passives/NovicePasSkillActive.ts';
import { activeSkills } from './growth.ts';
import {
  NoviceActSkillUpgrade,
  NoviceActSkillUpgrade_1_1,
  NoviceActSkillUpgrade_2,
  NoviceActSkillUpgrade_3,
} from './NoviceActSkillUpgrade.ts';

const LESSON = 900_001;
const { TID_GOODS_1, TID_FAIRYISM_ID } = StaticData;

/**
 * Empty while no arrow is shown, which the waiting loop below relies on.
 */
const pointed = () => NoviceArrowManager.instance.arrowView?.target as DisplayObject | null | undefined;

// Each row holds a title, a lesson and the targets in order. The target that the lesson starts
// with is tapped but not listed, as names are noted after each tap.
it.each([
  ['one press for all skills', NoviceActSkillUpgrade, ['oneKeyBtn', 'closeBtn']],
  ['the second skill alone', NoviceActSkillUpgrade_1_1, ['infoBtn', 'upBtn1']],
  ['the first skill alone', NoviceActSkillUpgrade_3, ['infoBtn', 'upBtn1']],
  ['one press, and on to the reward', NoviceActSkillUpgrade_2, ['oneKeyBtn']],
  ['a passive skill', NovicePasSkillActive, ['ToggleButton', 'EncircleItem', 'levelUpBtn']],
] as [string, new () => NoviceNodeBase, string[]][])('teaches %s', async (_, lesson, path) => {
  const game = await startGame({
    startAs: { chapter: 12, level: 20, goods: `${TID_GOODS_1}x9|${TID_FAIRYISM_ID}x900` },
  });
  App.scene.watched = false;
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(200);
  App.guide.addNoviceClass(LESSON, lesson);
  App.guide.do(LESSON);
  await game.advance(100);
  const seen: string[] = [];
  for (const _step of path) {
    // Remembered so that the loop can tell a new target from the old arrow still standing. It
    // gives up after 20 rounds of 100, and the comparison at the end then fails.
    const last = pointed();
    game.tap(last as DisplayObject);
    // Code arrives in its own time, and arrows in the game's.
    for (let wait = 0; wait < 20 && (!pointed() || pointed() === last); wait++) {
      await game.advance(100);
      await arrivals();
    }
    // A target without a name is told by its class.
    seen.push(pointed()?.name || (pointed()?.constructor.name ?? ''));
  }
  expect(seen).toEqual(path);
});

it('leads to the book once, when the points suffice for the whole task', async () => {
  const FIVE_TIMES = 14_073;
  const game = await startGame({ startAs: { chapter: 70 } });
  game.receive(4, { turnup: [{ tid: FIVE_TIMES, pro: 0, isComp: 0 }] });
  App.playerVo.fairyism = 1e9;
  const inUse = App.skill.skillInalyInfo.filter((skill) => skill > 0);
  // Points are plentiful at this moment, so a lack of them does not shorten the plan whose cost is
  // taken.
  const [{ count: sixRaises }] = raisePlan(activeSkills, inUse).cost;
  const leadsWith = (points: number) => {
    App.playerVo.fairyism = points;
    return presentFulfilment() !== undefined;
  };
  // One skill's share of the plan's cost is too little for the task; twice the whole cost is
  // enough.
  expect([sixRaises / inUse.length, 2 * sixRaises].map(leadsWith)).toEqual([false, true]);
});
