/*
 * Describes two growths: evolution raises the grade of one slot, evolutionMaster a phase that
 * depends on the grades of the ten slots together. Neither keeps state, since grades and phase are
 * read from App.store when asked for. Prices, top and attributes of a slot come from its template,
 * and isPastNormal sets the limit of both. evolution names itself inside its functions, so these
 * may not be called before the constant is set.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { turnOf } from '#core/gates/standing';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { masterGrowth } from '#core/growth/masterGrowth';
import { membersAbove } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import { StaticData } from '#core/tables/StaticData';
import { isPastNormal } from '../core/caps.ts';
import type { ForgeRecord } from '../core/ForgeRecord.ts';
import { SLOTS, slotNumber } from '../core/slots.ts';

const { StoreMsgProxy: Ask } = Outgoing;

/** What the next grade costs. The last price holds for all grades after it. */
function stonesFor(slot: number, grade: number): number {
  // The first price is for leaving grade 0. With prices 2, 3, 4, grade 1 pays 3 and grade 9 pays
  // the last, 4. An empty list makes the index -1 and the count 0.
  const prices = parseNotation(templateOf(evolution, slot)?.p6, 'numbers');
  return prices[Math.min(grade, prices.length - 1)] ?? 0;
}

/** A slot evolves, whatever is worn in it. */
export const evolution: Growth<ForgeRecord> = {
  master: MasterType.EQUIPMENT_EVOLUTION,
  parts: SLOTS,
  subType: slotNumber,
  state: () => App.store,
  // A slot without an entry counts as grade 0.
  grade: ({ evoInfo }, slot) => evoInfo[slot] ?? 0,
  top: (slot) => templateOf(evolution, slot)?.maxgrade ?? 0,
  // Until the player is past normal, this holds the slot at EVOLUTION_NORMAL, even where maxgrade
  // is higher.
  limit: (who, slot) => (isPastNormal(who) ? evolution.top(slot) : MaxLevel.EVOLUTION_NORMAL),
  gates: (who) => [
    gate(
      () => who.rebirth() >= StaticData.STORE_EVO_REVOLVE_GRADE,
      '412',
      turnOf(StaticData.STORE_EVO_REVOLVE_GRADE),
    ),
  ],
  cost: (slot, grade) => ({ tid: StaticData.EUQIP_EVO, count: stonesFor(slot, grade) }),
  attributes: (slot, grade) =>
    TemplateManager.getAttriTempsById((templateOf(evolution, slot)?.attrid ?? 0) + grade),
  evenly: true,
  send: [Ask.sendStoreEvo, thePart],
  event: GEvent.STORE_EVO_UPDATE,
  sound: SoundIds.STORE,
  texts: { top: 'store130', limit: '528' },
};

/** Rewards evolving all ten slots. */
export const evolutionMaster = masterGrowth<ForgeRecord>({
  master: MasterType.EQUIPMENT_EVOLUTION_MASTER,
  state: () => App.store,
  grade: ({ storeEvoPhase }) => storeEvoPhase,
  // Past normal, this sets no bound on the phase.
  limit: (who) => (isPastNormal(who) ? Number.POSITIVE_INFINITY : MaxLevel.EVOLUTION_NORMAL),
  // Grades are passed on as stored, so a slot without an entry arrives as undefined, not 0.
  reach: ({ evoInfo }, _master, grade) =>
    membersAbove(
      SLOTS.map((slot) => evoInfo[slot]),
      grade,
    ),
  behind: 'store129',
  send: [Ask.sendStoreEvoMas],
  event: [GEvent.STORE_EVOMAS_UPDATE, GEvent.STORE_EVO_UPDATE],
  texts: { top: 'store009', limit: '528' },
});
