import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { Candidate } from '#core/growth/fillSlots';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { arraysOf, typeInArrays } from '../core/arrays.ts';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import { ImmJianVo } from '../core/records.ts';

type Numbers = Record<string, number>;

/** Comes with news of arrays and of those who stand in them; the companion type or the master type says whose. */
export const ARRAY_EVENT = GEvent.IMM_INFO_UPDATE;

/** Whether companions can take their places in an array. */
export function isAwake(master: number, array: number): boolean {
  if (master === MasterType.FIRE_ARRAY) return RedPointUtils.checkEmperorOpenRedPoint();
  return (App.imm.getImmInfoByType(master)?.sgradeDict[array] ?? 0) > 0;
}

/** Everybody of a line whom the player has, with their power. */
function owned(master: number): Candidate[] {
  const { stempDict = {}, sgradeDict = {} } = App.imm.getImmInfoByType(typeInArrays(master)) ?? {};
  const { powers } = arraysOf(master);
  return Object.keys(stempDict)
    .map(Number)
    .filter((skin) => stempDict[skin] && sgradeDict[skin] > 0)
    .map((id) => ({ id, power: powers[id] ?? 0 }));
}

/** The strongest who stands in no array; of equal ones the smaller number, as where all places are filled at once. */
function bestFree(master: number): Candidate | undefined {
  const { holders } = arraysOf(master);
  const free = owned(master).filter(({ id }) => !holders[id]);
  return free.sort((a, b) => b.power - a.power || a.id - b.id)[0];
}

/** Whether somebody who stands in no array would do better in a place than who is there now. */
export function canImprove(master: number, skin: number): boolean {
  const best = bestFree(master);
  const power = arraysOf(master).powers[skin] ?? 0;
  return !!best && (!skin || best.power > power || (best.power === power && best.id < skin));
}

/** In this order they are offered: those with power who are free, then those who stand somewhere. */
function rankOf(candidate: ImmJianVo): number {
  const isPlaced = App.imm.updateJIanStatus(candidate);
  if (candidate.cap) return isPlaced ? 1 : -1;
  return isPlaced ? 2 : 3;
}

/** Everybody who could stand in a place, as its popup lists them. */
export function candidatesFor({ immMasType, immSonType, immType, index }: ImmJianVo): ImmJianVo[] {
  const { stempDict = {} } = App.imm.getImmInfoByType(immType) ?? {};
  return owned(immMasType)
    .map(({ id, power: cap }) =>
      Object.assign(new ImmJianVo(), { immMasType, immSonType, immType, index, cap, temp: stempDict[id] }),
    )
    .sort((a, b) => rankOf(a) - rankOf(b) || a.cap - b.cap);
}

export const skinOf = ({ temp }: ImmJianVo): number => (temp ? UpgradeTemplate.getSubTypeByTid(temp.tid) : 0);

/** Whether a candidate stands in the very place that it is offered for. */
export function standsThere(candidate: ImmJianVo): boolean {
  const { immMasType, immSonType, index } = candidate;
  return App.imm.getImmJianObj(immMasType, immSonType)?.[index] === skinOf(candidate);
}

/** Whether a candidate is the one to take. */
export function isBest(candidate: ImmJianVo): boolean {
  const { immMasType, immSonType, index } = candidate;
  const now = App.imm.getImmJianObj(immMasType, immSonType)?.[index] ?? 0;
  return bestFree(immMasType)?.id === skinOf(candidate) && canImprove(immMasType, now);
}

/** The places of an array with a candidate in the one that it is offered for, or without it if it stands there. */
export function placesWith(candidate: ImmJianVo): Numbers {
  const { immMasType, immSonType, index } = candidate;
  const skin = skinOf(candidate);
  const now = { ...App.imm.getImmJianObj(immMasType, immSonType) };
  const before = Object.keys(now).find((place) => now[place] === skin);
  const isThere = Number(before) === index;
  // Whoever stands in another place of the array changes places.
  if (before) now[before] = isThere ? 0 : now[index];
  if (!isThere) now[index] = skin;
  return Object.fromEntries(Object.entries(now).filter(([, standing]) => standing));
}

export function sendPlaces(master: number, array: number, places: Numbers): void {
  if (master === MasterType.FIRE_ARRAY) ImmortalMsgProxy.sendFireArray(array, places);
  else ImmortalMsgProxy.sendJianArray(3, array, 0, 0, places);
}
