/*
 * Takes a bounty from the board, collects its reward, then posts one and waits until its goods
 * reach the player's bag on the server. Pages are read for the state of each bounty, while the bag
 * is counted directly. A second arrival checks that the counters on both views have kept their
 * values.
 */
import { StaticData } from '#core/tables/StaticData';
import { held } from '#server/core/bag';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const WHETSTONES = StaticData.TID_GOODS_2;
const ROLE = `?startAs=day:20,chapter:60,vip:6,goods:${WHETSTONES}x90`;

/** The board behind the chat: the player does one bounty, and others do his; later both are still over. */
export default async function bounties(visit: Visit): Promise<void> {
  const toBoard = async () => {
    await visit.read('headItem', /^/);
    await visit.tap('chatBtn');
    await visit.tap('payTaskBtn');
  };
  await visit.arrive(ROLE);
  await visit.agree();
  await toBoard();
  const [player] = visit.world.game.players.online();
  const stones = () => held(player, WHETSTONES);

  await visit.read('taskList.3.descLab', /^Whetstones/);
  await visit.tap('taskList.3.taskBtn');
  // The accepted bounty has moved from the fourth row to the first, so all later steps use row 0.
  await visit.read('taskList.0.timeLab', /^Time left/);
  await visit.tap('taskList.0.taskBtn');
  await visit.read('taskList.0.taskBtn', /Get Reward/);
  await visit.tap('taskList.0.taskBtn');
  await visit.read('taskList.0.doneImg', /^/);

  const before = stones();
  await visit.tap('SetTaskViewBtn');
  await visit.tap('kindList.1');
  await visit.tap('tempList.0');
  await visit.tap('setBtn');
  await visit.read('setImg', /^/);
  // Time is sped up only after the posted bounty has been seen, or it might be taken before that
  // check.
  await visit.hurry(20);
  await visit.read('takerLab', /\w/);
  await visit.gone('setImg');
  // Those who fight meanwhile find some, too.
  await until(() => stones() >= before + 5, 'what others have gathered');

  await visit.arrive(ROLE);
  await toBoard();
  await visit.read('heldLab', /0.*\/2$/);
  await visit.read('sceneView.valueLab', /^4/);
  await visit.tap('SetTaskViewBtn');
  await visit.read('sceneView.valueLab', /^2/);
}
