import { StaticData } from '#core/tables/StaticData';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

/** Something good for each of the ten places, more of the plainest swords than anybody needs, and practice points. */
const FINDS = [
  ...Array.from({ length: 10 }, (_, slot) => 200_102_060 + slot * 100_000),
  '200101010x46',
  `${StaticData.TID_FAIRYISM_ID}x5000000`,
];
/** The climb waits with somebody whom only players of much later chapters beat. */
const START = `?startAs=chapter:23,gear:0,climb:28,goods:${FINDS.join('|')}`;

/** Somebody who dares too much finds out what helps, goes on for two chapters, and is as far after a reload. */
export default async function bars(visit: Visit): Promise<void> {
  await visit.arrive(START);
  await visit.agree();
  await visit.read('headItem', /^/);
  // Results close by themselves.
  await visit.hurry(12);
  await visit.tap('oneKeySmltingBtn');
  await visit.gone('oneKeySmltingBtn');
  await loseAndDress(visit);
  await placeAndRaise(visit);
  await castByHand(visit);
  for (const chapter of [23, 24]) await beatMaster(visit, chapter);

  const before = await standing(visit);
  await visit.arrive(START);
  await visit.read('nameLab');
  await visit.hurry(30);
  const after = await standing(visit);
  const lost = Object.entries(before).filter(([what, value]) => !(after[what] >= value));
  if (lost.length) throw new Error(`Before the reload there was more: ${JSON.stringify({ before, after })}`);
}

/** A defeat leads to better gear. */
async function loseAndDress(visit: Visit): Promise<void> {
  await visit.hurry(1);
  await visit.tap('bossBtn');
  await visit.tap('fairySuitBtn');
  await visit.tap('currView.challengeBtn');
  await visit.read('powerLab');
  await visit.tap('challengeBtn');
  await visit.hurry(12);
  await visit.read('titleLab', /Defeated/);
  await visit.tap('gearBtn');
  await visit.hurry(30);
  await visit.tap('oneKeyIntensifyBtn');
  await visit.tap('closeBtn');
}

async function placeAndRaise(visit: Visit): Promise<void> {
  await visit.tap('encircleBtn');
  // In a hurry the next level would place the skill first.
  await visit.hurry(1);
  // Only a skill without a slot can be placed.
  for (let row = 0; !(await visit.sees('useBtn')); row++) {
    if (row > 2) await visit.pull('itemScroller', { y: -200 });
    await visit.tap(`itemList.${row}`);
  }
  await visit.tap('useBtn');
  await visit.tap('slotList.0');
  for (let pull = 0; pull < 3; pull++) await visit.pull('itemScroller', { y: 280 });
  await visit.read('itemList.0', /^/);
  await visit.hurry(30);

  await visit.tap('itemList.0');
  await visit.tap('infoBtn');
  const level = Number((await visit.read('lvLab', /\d/)).replace(/\D/g, ''));
  await visit.tap('upBtn1');
  await visit.read('lvLab', new RegExp(`\\D${level + 1}$`));
  await visit.tap('upBtn2');
  await visit.read('lvLab', new RegExp(`\\D${level + 11}$`));
  await visit.picture('raised');
  await visit.tap('closeBtn');
  await visit.tap('closeBtn');
}

async function castByHand(visit: Visit): Promise<void> {
  await visit.tap('switchBtn');
  // Lights around the button say that its gauge is full.
  await visit.read('mapSkillBtn._skillMc', /^/);
  await visit.tap('mapSkillBtn');
  await visit.gone('mapSkillBtn._skillMc');
  await visit.tap('switchBtn');
}

/** The character clears the stages; the player says when to fight the master of the chapter. */
async function beatMaster(visit: Visit, chapter: number): Promise<void> {
  const isThere = async () => {
    const [level, way] = await visit.page.evaluate(() =>
      ['potBtn.parent.levelTxt', 'wayTxt'].map((part) => window.eyes.textOf(part) ?? ''),
    );
    // With a full bag the last chapter waits for a tap, which makes room.
    if (way === 'Claim') await visit.tap('potBtn.parent.backGroup');
    return level.endsWith(` ${chapter}`);
  };
  await until(isThere, `chapter ${chapter}`, 60);
  await visit.read('taskTxt', /Beat its master/);
  await visit.tap('potBtn.parent.backGroup');
  await visit.read('titleLab', /Victory/);
  await visit.picture('won');
}

/** What the screens say of the player. */
async function standing(visit: Visit): Promise<Record<string, number>> {
  const read = async (part: string) => Number((await visit.read(part, /\d/)).replace(/\D/g, ''));
  const chapter = await read('potBtn.parent.levelTxt');
  await visit.tap('roleBtn');
  const power = await read('fightView.capView');
  await visit.tap('closeBtn');
  await visit.tap('encircleBtn');
  const skills = await read('fightView.capView');
  await visit.tap('closeBtn');
  return { chapter, power, skills };
}
