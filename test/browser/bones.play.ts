/*
 * Plays through soul bones and talismans on one page, then arrives again with the same link and
 * compares. The level read after the upgrade is carried over the reload, so the second half
 * depends on the first.
 */
import type { Visit } from './Visit.ts';

const LINK = '?startAs=day:10,chapter:29,bones:10,cards:2';

/** Activates a soul bone, forges ten more, activates written talismans, and finds all of it after a reload. */
export default async function bones(visit: Visit): Promise<void> {
  await visit.arrive(LINK);
  await visit.agree();
  await openBones(visit);
  await visit.tap('activeBtn');
  await visit.read('sceneView.nameLab', /Lv\.1$/);
  await visit.picture('bone');
  await visit.tap('storeBtn');
  await visit.tap('tenBtn.drawBtn');
  await visit.read('cardGroup.children.9.goodsName');
  await visit.picture('forged');
  await visit.tap('closeBtn');

  await openCards(visit);
  await visit.tap('oneKeyBtn');
  await visit.gone('oneKeyBtn');
  await visit.tap('partList.0');
  // Cutting three characters turns "Lv.4" into 4, so 5 is expected next. The dot in the pattern
  // below keeps 15 from passing for 5.
  const level = Number((await visit.read('nowNext.nowLab', /Lv/)).slice(3)) + 1;
  await visit.tap('upgradeBtn');
  await visit.read('nowNext.nowLab', new RegExp(`\\.${level}$`));
  await visit.picture('card');

  await visit.arrive(LINK);
  await openBones(visit);
  await visit.tap('groupBtn');
  await visit.read('conditionLab', /1\/5/);
  await visit.tap('closeBtn');
  await openCards(visit);
  // Here the label holds the bare number, so the whole text must match.
  await visit.read('partList.0.gradeLab', new RegExp(`^${level}$`));
}

async function openBones(visit: Visit): Promise<void> {
  await visit.tap('soulBtn');
  await visit.tap('soulBoneBtn');
}

async function openCards(visit: Visit): Promise<void> {
  await visit.tap('talismanBtn');
  await visit.tap('auxBtn');
}
