/*
 * Takes in a message about who is at work among pets and partners and turns it into client state
 * on App.imm. Both handlers run the same course: store the places, let free() fill the power
 * dictionary and list the idle, then dispatch an event, last of all so that listeners find the new
 * state.
 */
import { App } from '#core/App';
import { familyOf } from '#core/companions/lines';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { WORKERS } from './work.ts';

type Numbers = Record<string, number>;

export interface WorkMessage {
  /** By place, who is at work there. */
  gbmk?: Numbers;
  fit?: number;
  /** The power of each companion. */
  [onecap: `onecap_${number}`]: number;
}

const POWER = 'onecap_';

/** Takes the powers of all companions, and answers those of who is free for work, the highest first. */
function free(type: number, body: WorkMessage, powers: Numbers): number[] {
  const working = new Set(Object.values(body.gbmk ?? {}).map(Number));
  const idle: number[] = [];
  for (const [name, power] of Object.entries(body) as [string, number][]) {
    if (!name.startsWith(POWER)) continue;
    const companion = Number(name.slice(POWER.length));
    // Written for those at work too, straight into the caller's dictionary; a companion that the
    // message leaves out keeps its former power.
    powers[companion] = power;
    if (!working.has(companion) && WORKERS[type].includes(familyOf(type, companion))) idle.push(int(power));
  }
  return idle.sort((a, b) => b - a);
}

export function godPetWorkInfo(body: WorkMessage): void {
  const { imm } = App;
  if (body.fit) imm.hadPetMerge = body.fit;
  imm.godPetWork = body.gbmk ?? {};
  imm.petCapNot = free(MasterType.PET, body, imm.petCapDict);
  imm.updateCurPetSkill();
  DispatcherManager.dispatch(GEvent.GOD_PET_WORK_INFO);
}

export function godFereWorkInfo(body: WorkMessage): void {
  const { imm } = App;
  imm.fereWork = body.gbmk ?? {};
  imm.fereCapNot = free(MasterType.PARTNER, body, imm.fereCapDict);
  DispatcherManager.dispatch(GEvent.FERE_WORK_INFO);
}
