import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { type WorkSlot, workSlots } from '../core/work.ts';

/** Further places at work are shown once all of these are open. */
const AFTER: readonly (readonly [last: number, open: readonly number[]])[] = [
  [6, []],
  [8, [6]],
  [10, [6, 8]],
];

/** The places at work that the player sees. */
export function shownSlots(): WorkSlot[] {
  const slots = workSlots(MasterType.PET);
  const isOpen = (place: number) =>
    slots.some(({ index, cond }) => index === place && App.imm.workCond(cond));
  return slots.filter(({ index }) => AFTER.find(([last]) => index <= last)?.[1].every(isOpen));
}

/** The places at work with a pet in the first free one, in that of the weakest if there is none, or without it. */
export function placesWith(pet: number): Record<string, number> | undefined {
  const { petCapDict: powers, godPetWork } = App.imm;
  const now = { ...godPetWork };
  const place = Object.keys(now).find((one) => now[one] === pet);
  if (place) {
    delete now[place];
    return now;
  }
  const open = workSlots(MasterType.PET).filter(({ cond }) => App.imm.workCond(cond));
  const [weakest] = [...open].sort((a, b) => (powers[a.sonType] ?? 0) - (powers[b.sonType] ?? 0));
  const free = open.find(({ sonType }) => !sonType) ?? weakest;
  return free && { ...now, [free.index]: pet };
}
