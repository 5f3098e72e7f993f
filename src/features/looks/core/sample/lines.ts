/*
 * Builds the four lines of great looks by handing greatLine a look and the name of its cap.
 * Immortals and mounts also pass medicines and the worships they receive; knives and wings have
 * neither.
 */
import { demonKnives, evilWings, nineImmortals, tenMounts } from '../greatLooks.ts';
import { mountMedicines, nineMedicine } from '../medicines.ts';
import { Worshipped } from '../powers.ts';
import { greatLine } from './greatLine.ts';

/** The lines as the server keeps them. */
export const immortalLine = greatLine({
  look: nineImmortals,
  cap: 'fairy_cap',
  medicines: [nineMedicine],
  worships: { received: 'nineWcount', line: Worshipped.IMMORTALS },
});
export const knifeLine = greatLine({ look: demonKnives, cap: 'demon_cap' });
export const wingLine = greatLine({ look: evilWings, cap: 'magic_wing_cap' });
export const mountLine = greatLine({
  look: tenMounts,
  cap: 'war_cap',
  medicines: mountMedicines,
  worships: { received: 'tenMountkWcount', line: Worshipped.MOUNTS },
});
