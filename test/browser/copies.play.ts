import { deepStrictEqual } from 'node:assert/strict';
import { StaticData } from '#core/tables/StaticData';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const PACE = 20;
const ROLE = `?startAs=chapter:60,level:1,gear:0,day:3,tower:14,goods:${StaticData.TID_POINT_ID}x500`;

/** Somebody takes one trial after the other, comes back to where he left each time, and finds all counts after a reload. */
export default async function copies(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  const before = await counts(visit);

  await fallInThePalace(visit);

  await openTrial(visit, 'campBtn');
  await visit.tap('currView.itemList.0.doBtn');
  await visit.hurry(PACE);
  await visit.read('titleLab', /Victory/);
  await visit.picture('material');
  await visit.read('currView.itemList', /^/);

  await visit.openTab('animalBtn');
  await visit.tap('currView.itemList.0.challengeBtn');
  await visit.tap('floorList.14');
  await visit.tap('challengeBtn');
  await visit.read('titleLab', /Victory/);
  await visit.read('floorList', /^/);
  await visit.tap('closeBtn');

  await openTrial(visit, 'darkCaveBtn');
  await visit.tap('currView.startBtn');
  // The full team sets off by itself.
  await visit.read('openBtn', /./);
  await visit.picture('cards');
  await visit.tap('openBtn');
  await visit.read('currView.challengeLab', /1\/2/);
  await visit.tap('closeBtn');

  // In a hurry the grid would fold away again before a finger finds anything in it.
  await visit.hurry(1);
  await visit.tap('buttons.allBtns.battle_all');
  await visit.tap('buttons.allBtns.funnycopy');
  await visit.hurry(PACE);
  await visit.tap('currView.soloBtn');
  await visit.read('openBtn', /./);
  await visit.read('currView.triesView.countLab', /2\/3/);
  await visit.picture('raids');
  await visit.tap('closeBtn');

  const after = await counts(visit);
  deepStrictEqual(after, {
    materials: before.materials - 1,
    floors: before.floors + 1,
    cave: before.cave - 1,
    tokens: after.tokens,
  });
  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  deepStrictEqual(await counts(visit), after);
}

/** At noon the palace is open. Whoever falls there may pay to stand up again. */
async function fallInThePalace(visit: Visit): Promise<void> {
  await openPalace(visit);
  const tokens = await numberIn(visit, 'currView.tokenLab');
  await visit.tap('currView.addBtn');
  await visit.tap('yesBtn');
  await visit.read('currView.tokenLab', new RegExp(`\\D${tokens + 1}$`));
  await visit.tap('currView.gotoBtn');
  await visit.read('exitLab');
  await visit.hurry(1);
  // The bosses strike while the player hardly does. What was won is told in between.
  const hasFallen = async () => {
    visit.world.game.moveBy(5000);
    for (const button of ['closeBtn', 'confirmBtn']) if (await visit.reaches(button)) await visit.tap(button);
    return visit.reaches('revivieBtn');
  };
  await until(hasFallen, 'the fall', 30);
  await visit.picture('fallen');
  await visit.tap('revivieBtn');
  await visit.tap('yesBtn');
  await visit.gone('revivieBtn');
  await visit.hurry(PACE);
  await visit.tap('exitLab.parent');
  await visit.tap('yesBtn');
  await visit.read('currView.tokenLab', /\d/);
  await visit.tap('closeBtn');
}

/** What is left to do, as the screens say it. */
async function counts(visit: Visit): Promise<Record<'materials' | 'floors' | 'cave' | 'tokens', number>> {
  await openTrial(visit, 'campBtn');
  const materials = await numberIn(visit, 'currView.itemList.0.numLab');
  await visit.openTab('animalBtn');
  const floors = await numberIn(visit, 'currView.itemList.0.floorLab');
  await visit.openTab('darkCaveBtn');
  const cave = await numberIn(visit, 'currView.challengeLab');
  await visit.tap('closeBtn');
  await openPalace(visit);
  const tokens = await numberIn(visit, 'currView.tokenLab');
  await visit.tap('closeBtn');
  return { materials, floors, cave, tokens };
}

/** The first number of a text. */
async function numberIn(visit: Visit, part: string): Promise<number> {
  return Number(/\d+/.exec(await visit.read(part, /\d/))?.[0]);
}

async function openPalace(visit: Visit): Promise<void> {
  await visit.tap('mulBossBtn');
  await visit.tap('PalaceBossFrameBtn');
}

async function openTrial(visit: Visit, tab: string): Promise<void> {
  await visit.tap('bossBtn');
  await visit.openTab(tab);
}
