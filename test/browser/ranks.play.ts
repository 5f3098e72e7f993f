/*
 * Plays one player through the rankings, the goal of the day and the gift of roses, by tapping and
 * reading named parts of the screen. The place and the next task, read on the first arrival, are
 * kept in variables and compared after a second arrival with the same link. The server's own bag
 * is asked just for the roses that went.
 */
import { held } from '#server/core/bag';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROSE = 340201601;
const ROLE = `?startAs=day:2,chapter:60,goods:${ROSE}x30`;

/**
 * Three rankings and the card of somebody in one, the goal of the day with the player's place, and roses for somebody
 * who asks for them. Later all of it still stands.
 */
export default async function ranks(visit: Visit): Promise<void> {
  await visit.arrive(ROLE, { openNow: ['charm'] });
  await visit.agree();
  // The pattern fits any text, even an empty one, so this asks only for the head to be there. The
  // player is looked up afterwards, when somebody is online.
  await visit.read('headItem', /^/);
  const [player] = visit.world.game.players.online();

  await visit.tap('rankBtn');
  await visit.read('currView.firstPlace.valueLab', /^Level/);
  await visit.tap('capBtn');
  await visit.read('currView.rankList.0.valueLab', /^Power/);
  await visit.read('currView.firstPlace.noteLab');
  await visit.tap('rank_arenaBtn');
  // Its title is won in the arena, and not lent to whoever leads here.
  await visit.gone('currView.firstPlace.noteLab');
  await visit.read('currView.firstPlace.valueLab', /^Power/);
  await visit.tap('currView.rankList.1.headCell');
  const name = await visit.read('sceneView.nameLab');
  await visit.tap('closeBtn');
  if (name !== (await visit.read('currView.rankList.1.nameLab'))) throw new Error(`The card was of ${name}`);
  await visit.tap('currView.rankBtn');
  await visit.read('compareList.0.otherNameLab');
  await visit.tap('closeBtn');
  await visit.tap('closeBtn');

  // Leaves its frames open for the caller to read the tasks, who then taps closeBtn twice. The
  // last pattern wants a digit at the end, so a line without a place does not pass.
  const openGoal = async () => {
    await visit.tap('buttons.allBtns.goal');
    await visit.tap('goalBtn');
    await visit.read('rankList.0.nameLab', /^\w/);
    return visit.read('myRankLab', /\d$/);
  };
  const place = await openGoal();
  const task = await visit.read('awardList.0.titleLab');
  await visit.tap('awardList.0.getBtn');
  // The lookahead refuses the title just claimed, so the old task cannot pass for the next one.
  const next = await visit.read('awardList.0.titleLab', new RegExp(`^(?!${task})`));
  await visit.tap('closeBtn');
  await visit.tap('closeBtn');

  await visit.tap('buttons.allBtns.realm_all');
  await visit.tap('buttons.allBtns.charm_rank');
  await visit.tap('lookBtn');
  await visit.read('recordList.0.wordsLab', /would love a rose/);
  await visit.tap('recordList.0.roseBtn');
  await visit.read('familyLab', /^Family/);
  await visit.tap('countPicker.maxBtn');
  await visit.tap('sendBtn');
  // Of 30 roses 19 remain, so 11 went; the record read at the end names the same 11.
  await until(() => held(player, ROSE) === 19, 'the roses to go');
  await visit.tap('closeBtn');
  await visit.tap('closeBtn');
  await visit.tap('clickImg');
  await visit.tap('scoreList.0.getBtn');
  await visit.read('scoreList.0.getImg', /^/);

  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  const placeNow = await openGoal();
  if (placeNow !== place) throw new Error(`${place} became ${placeNow}`);
  await visit.read('awardList.0.titleLab', new RegExp(`^${next}$`));
  await visit.tap('closeBtn');
  await visit.tap('closeBtn');
  await visit.tap('buttons.allBtns.realm_all');
  await visit.tap('buttons.allBtns.charm_rank');
  await visit.tap('lookBtn');
  await visit.tap('choiceList.1');
  await visit.read('recordList.0.wordsLab', /got 11/);
}
