/*
 * Takes server replies about the arrays that skins stand in and writes them into the shared
 * records of `App.imm`. Both array replies run through one routine that fills places, holders and
 * powers, then set their own totals; grades of arrays come separately and go through
 * `setSkinGrade`. An empty body changes nothing and raises no event. Otherwise `IMM_INFO_UPDATE`
 * goes out last, so listeners read finished records.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { Arrays } from './arrays.ts';

type Numbers = Record<string, number>;
export type ArrayMessage = Record<string, number | Numbers | undefined>;

interface Records {
  places: Arrays;
  holders: Numbers;
  powers: Numbers;
  levels?: Numbers;
  /** What stands before the number of an array where its power is told. */
  power: string;
}

/** Where the skins of a line stand. Places and arrays that there are none of change nothing. */
function takeArrays(body: ArrayMessage, { places, holders, powers, levels, power }: Records): void {
  // Emptied in place, since a new object would not reach `App.imm`; the loop below then refills
  // it, so a skin that has left its array is not still listed.
  for (const skin of Object.keys(holders)) delete holders[skin];
  for (const [array, standing] of Object.entries(places)) {
    const told = body[`gbmk_${array}`] as Numbers | undefined;
    for (const place of Object.keys(standing)) {
      // For array 2 told as `{1: 305}`, place 1 gets 305 and `holders[305]` becomes 2, while its
      // other places fall to 0.
      const skin = int(told?.[place] ?? 0);
      standing[place] = skin;
      if (skin) holders[skin] = Number(array);
    }
    // An untold array has had its places emptied above, but keeps its earlier power and level.
    if (!told) continue;
    powers[array] = whole(body[`${power}_${array}`]);
    if (levels) levels[array] = whole(body[`g_${array}`]);
  }
}

export function emperorFireArray(body: ArrayMessage): void {
  if (isEmpty(body)) return;
  const { imm } = App;
  takeArrays(body, {
    places: imm._emperorFireDict,
    holders: imm._emperorFireIonfoDict,
    powers: imm._emperorFireCapDict,
    levels: imm._emperorFireLvDict,
    power: 'fireArr',
  });
  imm._fireCapDict = (body.capMap ?? {}) as Numbers;
  imm._emperorFireCap = whole(body.cap);
  imm._emperorFireLv = whole(body.goBattleFireStage);
  imm._emperorFireTime = whole(body.openTime);
  DispatcherManager.dispatch(GEvent.IMM_INFO_UPDATE, MasterType.FIRE_ARRAY);
}

export function jianArray(body: ArrayMessage): void {
  if (isEmpty(body)) return;
  const { imm } = App;
  takeArrays(body, {
    places: imm._jianDict,
    holders: imm._jianIonfoDict,
    powers: imm._jianCapDict,
    power: 'jianArr',
  });
  imm._zedlingCapDict = (body.capMap ?? {}) as Numbers;
  imm._jianCap = whole(body.cap);
  DispatcherManager.dispatch(GEvent.IMM_INFO_UPDATE, MasterType.ZEDLING_JIAN_ARRAY);
}

/** The grades of the zedlings' arrays. */
export function jianActivity(body: Numbers): void {
  const line = App.imm.getImmInfoByType(MasterType.ZEDLING_JIAN_ARRAY);
  if (isEmpty(body) || !line) return;
  // An array missing from the body keeps its grade, as `undefined >= 0` is false; a told 0 is set.
  for (const [array, temp] of Object.entries(line.stempDict))
    if (temp && body[array] >= 0) App.imm.setSkinGrade(temp.tid, body[array]);
  DispatcherManager.dispatch(GEvent.IMM_INFO_UPDATE, MasterType.ZEDLING_JIAN_ARRAY);
}

const isEmpty = (body: object) => !Object.keys(body).length;
const whole = (value: unknown) => int(value as number) || 0;
