import { type Gate, gate } from '#core/gates/passes';
import type { Standing } from '#core/growth/Growth';
import { MasterType } from '#core/tables/MasterType';
import { subTypesOf } from './forms.ts';
import { type GodRecord, godTemplate } from './gods.ts';

/** Gods who answer a call, one after the other. Those who hide come by themselves. */
export const calledGods = (): number[] =>
  subTypesOf(MasterType.GOD).filter((god) => !godTemplate(MasterType.GOD, god)?.hide);

/** The call that comes before one; 0 for none. */
export function callBefore(call: number): number {
  const calls = calledGods();
  return calls[calls.indexOf(call) - 1] ?? 0;
}

/** What a call waits for: the one before it has begun, and the player is far enough. */
export function callNeeds(call: number): { before: string; chapter: number } {
  const { needgrade = 0 } = godTemplate(MasterType.GOD, call) ?? {};
  return { before: godTemplate(MasterType.GOD, callBefore(call))?.name ?? '', chapter: needgrade };
}

export function callGates(record: GodRecord, who: Pick<Standing, 'chapter'>, call: number): Gate[] {
  const { before, chapter } = callNeeds(call);
  return [
    gate(() => !before || record.godwillCallInfo[callBefore(call)] > 0, 'gods_call_first', before),
    gate(() => who.chapter() >= chapter, 'gods_call_from', chapter),
  ];
}

/** What can be asked for a call. */
export const CallOp = { START: 1, CLAIM: 2 } as const;
