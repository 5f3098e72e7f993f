import { deepStrictEqual } from 'node:assert/strict';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const PACE = 40;
const MINUTES = 10;
const ABSENCE = 600_000;
/** Moments worth a picture, by what the hand shows. */
const MOMENTS = [
  'ForceDialogView.textLab',
  'TurnUpToolsBar.infoGroup',
  'RoleEquipmentView.oneKeyIntensifyBtn',
  'SealedBookView.oneKeyBtn',
  'NewPlotPopUi.goOnBtn',
  'TaskBar.autoTaskBtn',
];

/** Ten minutes by nothing but what the tutorial asks for; then an absence, and a return to everything as it was. */
export default async function newcomer(visit: Visit): Promise<void> {
  await visit.arrive();
  await visit.agree();
  await visit.tap('startGameBtn');
  await visit.type('nickNameTxt', 'Crane_4');
  await visit.tap('enterGameBtn');
  await visit.tap('lotteryRoadBtn');
  await visit.tap('clickImg');
  await visit.read('intoWorldBtn');
  let before = await followTheHand(visit, MINUTES);
  // What is finished claims itself, now or after the return.
  for (let more = 0.1; before.mainTask[1]; more += 0.1) before = await followTheHand(visit, MINUTES + more);
  if (before.own.chapter < 4) throw new Error(`The tutorial has led to chapter ${before.own.chapter}`);
  await visit.page.goto('about:blank');
  // On a busy machine the server hears of it later. An absence that begins after the leap in time would be none.
  await until(() => !visit.world.game.players.online().length, 'the farewell');
  visit.world.game.moveBy(ABSENCE);
  await visit.arrive();
  await visit.tap('startGameBtn');
  await visit.read('receiveBtn');
  // The first group of foes must not fall while the picture is taken.
  await visit.hurry(0);
  await visit.picture('earnings');
  deepStrictEqual(await visit.books(), before);

  // Time stands still: nothing else can pay now.
  await visit.tap('receiveBtn');
  while ((await visit.books()).own.gold <= before.own.gold);
}

/** Taps wherever the hand does, and takes a picture of every moment that is worth it. Answers what that has led to. */
async function followTheHand(visit: Visit, minutes: number): Promise<ReturnType<Visit['books']>> {
  const { page } = visit;
  await visit.hurry(PACE);
  const seen = new Set<string>();
  while ((await page.evaluate(() => window.eyes.minutes())) < minutes) {
    const tap = await page.evaluate(() => window.eyes.nextTap());
    if (!tap) continue;
    if (MOMENTS.includes(tap.what) && !seen.has(tap.what)) await visit.picture(tap.what);
    seen.add(tap.what);
    await page.mouse.click(tap.x, tap.y);
  }
  return visit.books();
}
