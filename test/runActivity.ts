/*
 * Builds an activity record that runs from an hour ago to an hour from now, hands it to the client
 * as a server message, and returns what the client made of it after some time to take it in.
 */
import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import type { ActivityRecord, BagRecord } from '#activities/records';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import type { TestGame } from './startGame.ts';

type Fields = Partial<Omit<ActivityRecord, 'bagList'>> & { bagList?: Partial<BagRecord>[] };

const ID = 4700;
const HOUR = 3600;

/** Has a server that only hears run an activity, told with the fields that matter. Answers its record. */
export async function runActivity(
  game: TestGame,
  { type, group }: Activity,
  { bagList = [], ...fields }: Fields = {},
): Promise<FunnyVo> {
  const now = App.clock.serverSecond;
  const id = fields.id ?? ID;
  const times = { startTime: now - HOUR, endTime: now + HOUR, showStart: now - HOUR, showEnd: now + HOUR };
  // Bags are numbered upward from the activity's id, 4700, 4701 and so on. What the caller gives
  // comes last and wins.
  const bags = bagList.map((bag, sort) => ({ id: id + sort, sort, conditionList: [], ...bag }));
  // A group may be one value or a list, of which the first is taken; without a group p3 is 0.
  const record = { id, type, p3: [group ?? 0].flat()[0], ...times, ...fields, bagList: bags };
  game.receive(Incoming.FunnyMsgProxy.funnyTemp, { index: 1, allAct: [record] });
  await game.advance(300);
  return App.funny.findFunnyVoById(id) as FunnyVo;
}
