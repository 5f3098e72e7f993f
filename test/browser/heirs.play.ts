/*
 * Walks through the nursery and the school in one visit, then comes back by the same link to see
 * that both have lasted. `wakeChild` and `takePupil` answer the texts they have read from the
 * screen, and the second half looks for just these texts. In between, presses wait for the
 * player's state on the server, so a step begins only when the one before it has counted there.
 */
import { SEED } from '../../src/features/children/birth/sample.ts';
import { CAKE } from '../../src/features/children/raising/sample.ts';
import { children, kindOfCard } from '../../src/features/children/raising/world.ts';
import { mentorship } from '../../src/features/mentoring/sample/school.ts';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

/**
 * Both the number of cakes in the role and the level that the child has to reach with them.
 */
const MONTHS = 12;
/** Seeds for one child, and cakes for more than a year. One of the places for pupils is free. */
const ROLE = `?startAs=day:20,chapter:61,vip:9,mentor:2,goods:${SEED}x5|${CAKE}x${MONTHS}`;
/**
 * Has to agree with the pupils the role starts with. They fill the rows 0 and 1, so the new one
 * appears in row 2, and a list longer than 2 shows that he has come.
 */
const PUPILS = 2;

/** A child wakes and has its first birthday, a mentor takes one more pupil and is rewarded for another. */
export default async function heirs(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  const child = await wakeChild(visit);
  const pupil = await takePupil(visit);

  await visit.arrive(ROLE);
  await openNursery(visit);
  await visit.openTab('ageBtn');
  await visit.read('sceneView.nameLab', new RegExp(`^${child.name}$`));
  // Anchored at both ends, so that an age of 1 can't pass for one of 12.
  await visit.read('levelLab', new RegExp(`^${child.age}$`));
  await visit.tap('closeBtn');
  await visit.gone('oneKeyBtn');
  await openSchool(visit);
  // The first stage of a hundred is behind this one.
  await visit.read('scoreList.1.scoreLab', /\/300$/);
  await visit.read(`scoreList.${PUPILS}.nameLab`, new RegExp(`^${pupil}$`));
  await visit.checkBooks();
}

const playerOf = (visit: Visit) => visit.world.game.players.online()[0];

async function openNursery(visit: Visit): Promise<void> {
  await visit.read('headItem', /^/);
  await visit.tap('connectionsBtn');
  await visit.tap('cpBtn');
  await visit.tap('childBtn');
}

/** Answers who came out of the blossom. */
async function wakeChild(visit: Visit): Promise<{ name: string; age: string }> {
  await openNursery(visit);
  const player = playerOf(visit);
  await visit.press('goodsBtn', () => children(player).totalTimes === 1);
  // The kind is the key to both records of progress below. It can be told only after the press
  // above, when the child is born; a card without a kind counts as 0.
  const kind = kindOfCard(Number(children(player).born)) ?? 0;
  await visit.read('sceneView.noteLab', /woken/);
  const name = await visit.read('sceneView.nameLab');
  await visit.picture('born');

  await visit.openTab('upGradeBtn');
  await visit.press('upBtn', () => children(player).skinUpGradeInfo[kind] === 1);
  await visit.read('itemList.0', /^/);
  await visit.picture('letter');
  await visit.openTab('ageBtn');
  // Before the first cake there may be no entry for this kind: it counts as 0, and the wait goes
  // on up to 12.
  await visit.press('oneKeyBtn', () => (children(player).upGradeInfo[kind] ?? 0) >= MONTHS);
  const age = await visit.read('levelLab', /Age [1-9]/);
  await visit.picture('birthday');
  await visit.tap('closeBtn');
  // The school is opened right after this, so the nursery has to be gone first.
  await visit.gone('oneKeyBtn');
  return { name, age };
}

async function openSchool(visit: Visit): Promise<void> {
  await visit.tap('godScriptBtn');
  await visit.tap('teacherBtn');
  await visit.openTab('ApprenticeShipScoreViewBtn');
}

/** Answers the name of the new pupil. */
async function takePupil(visit: Visit): Promise<string> {
  await openSchool(visit);
  const school = mentorship(playerOf(visit));
  await visit.tap('scoreList.1.boxBtn');
  await visit.tap('getBtn');
  // Row 1 of the list, whose box was tapped, belongs to `pupils[1]`.
  await until(() => school.pupils[1].taken > 0, 'the reward', 30);
  await visit.gone('getBtn');
  await visit.openTab('ApprenticeShipWallViewBtn');
  const notice = 'wallScroller.viewport.0';
  await visit.read(`${notice}.answerBtn`, /Teach/);
  await visit.picture('wall');
  await visit.press(`${notice}.answerBtn`, () => school.pupils.length > PUPILS);
  await visit.openTab('ApprenticeShipScoreViewBtn');
  const name = await visit.read(`scoreList.${PUPILS}.nameLab`);
  await visit.picture('pupils');
  return name;
}
