import { ELF_SPIRIT } from '#core/goods/money';
import { held } from '#server/core/bag';
import { GUST } from '../../src/features/beasts/control-soul/sample.ts';
import type { Visit } from './Visit.ts';

/** A piece of each season keeper, none of whom is awake, and enough wind for all that hangs in it. */
const LINK = '?startAs=day:10,chapter:48,vip:7,elves:2000,seasons:1,kites:5';
/** That make a star. */
const SIPS = 2;
const PARTS = 6;
const CALL = 'skillGroup.children.1';

/** Feeds a beast, wakes a season keeper who comes when called, empties the wind, and has all of it after a reload. */
export default async function beasts(visit: Visit): Promise<void> {
  await visit.arrive(LINK);
  await visit.tap('agreeBtn');
  const fed = await feed(visit);
  await wake(visit);
  await call(visit);
  await emptyWind(visit);

  await visit.arrive(LINK);
  await openBeasts(visit);
  await visit.read('nowNext.nowLab', new RegExp(`^${fed}$`));
  await visit.tap('closeBtn');
  await openKeepers(visit);
  await visit.read('descLab', /to Lv.2/);
}

/** Taps until the server has taken goods for it. */
function spend(visit: Visit, button: string, tid: number): Promise<void> {
  const [player] = visit.world.game.players.online();
  const before = held(player, tid);
  return visit.press(button, () => held(player, tid) < before);
}

async function openBeasts(visit: Visit): Promise<void> {
  await visit.tap('knightBtn');
  await visit.tap('animalsBtn');
}

/** Answers how far the beast has come. */
async function feed(visit: Visit): Promise<string> {
  await openBeasts(visit);
  const before = await visit.read('nowNext.nowLab');
  for (let sips = 0; sips < SIPS; sips++) await spend(visit, 'upgradeBtn', ELF_SPIRIT);
  const fed = await visit.read('nowNext.nowLab', new RegExp(`^(?!${before}$)`));
  await visit.picture('beast');
  await visit.tap('closeBtn');
  return fed;
}

async function openKeepers(visit: Visit): Promise<void> {
  await visit.tap('flashBtn');
  await visit.tap('mythicalAni');
}

/** He wakes with all his parts, and takes a place. */
async function wake(visit: Visit): Promise<void> {
  await openKeepers(visit);
  await visit.tap('stopAniBox');
  for (let part = 1; part <= PARTS; part++) {
    await visit.tap(`_partVec.${part - 1}`);
    await visit.tap('upgradeBtn');
    await visit.read('upgradeBtn.titleLab', /Upgrade/);
    await visit.tap('closeBtn');
    await visit.read('descLab', new RegExp(`${part}/${PARTS}`));
  }
  await visit.tap('activeBtn');
  await visit.read('descLab', /to Lv.2/);
  await visit.tap('goBtn');
  await visit.tap('bestBtn');
  await visit.read('descLab', /1.3/);
  await visit.picture('keeper');
  await visit.tap('closeBtn');
  await visit.tap('closeBtn');
}

async function call(visit: Visit): Promise<void> {
  await visit.tap('switchBtn');
  await visit.tap(CALL);
  await visit.read(`${CALL}.cdLab`, /^[1-9]/);
  await visit.picture('called');
  await visit.tap('switchBtn');
}

/** Whoever has drawn all there is sees what the wind brings next. */
async function emptyWind(visit: Visit): Promise<void> {
  await visit.tap('soulBtn');
  await visit.openTab('controlSoulBtn');
  await visit.tap('tabGroup.children.1');
  const draws = Number(await visit.read('sceneView.valueLab', /^4.$/));
  for (let left = draws; left > 0; ) {
    const [button, count] = left < 10 ? ['oneBtn.drawBtn', 1] : ['tenBtn.drawBtn', 10];
    await spend(visit, button, GUST);
    left -= count;
  }
  await visit.picture('wind');
  await visit.tap('refreshHandBtn');
  await visit.read('sceneView.valueLab', /^4.$/);
}
