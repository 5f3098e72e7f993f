import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { turnOf } from '#core/gates/standing';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { ItemTemp } from '#core/tables/templates';

/** How far the collection is. */
export class GatherVo {
  /** Grades by the number of the suit. */
  s: Record<string, number> = {};
  /** Pieces that were collected for it. */
  re: Record<string, number> = {};
  /** The goods ids of the pieces for the suit that is worked on. */
  ll: number[] = [];
  /** The fighting power of it all. */
  cap = 0;
}

export const TOP = 5;
/** The pieces that lead to each next grade. */
export const targerArr = [2, 4, 6, 8, 10] as const;
export const ALL_PIECES = 10;

/** The number of the suit that is worked on: the one after the last complete suit. */
export function currentSuit({ s }: GatherVo): number {
  const numbers = partsOf(collection);
  const last = numbers.findLastIndex((suit) => (s[suit] ?? 0) >= TOP);
  return numbers[Math.min(last + 1, numbers.length - 1)] ?? 1;
}

/** Whether a piece of gear counts for a suit: the first asks for its level, the others for its rebirth. */
export function countsFor(suit: number, { needgrade = 0, step = 0 }: ItemTemp): boolean {
  const needs = parseNotation(TemplateManager.getConfigValue(ConfigConst.COLLECT_EQUIP_LIST), 'numbers');
  const need = needs[suit - 1] ?? 0;
  return suit === 1 ? needgrade >= need || step > 0 : turnOf(step) >= need;
}

/** Suits rise one after the other, by the gear that the player has put on. */
export const collection: Growth<GatherVo> = {
  master: MasterType.FASHION_COLLECTION_SUIT,
  state: () => App.gather.record,
  grade: ({ s }, suit) => s[suit] ?? 0,
  top: () => TOP,
  gates(who, suit, grade) {
    const state = who.stateOf(collection);
    const current = currentSuit(state);
    return [
      gate(() => suit === current, 'role54', templateOf(collection, current)?.name ?? ''),
      gate(() => (state.re[suit] ?? 0) >= targerArr[grade], 'collection_lacks', targerArr[grade] ?? 0),
    ];
  },
  cost: () => undefined,
  attributes: (suit, grade) =>
    TemplateManager.getAttriTempsById((templateOf(collection, suit)?.attrid ?? 0) + grade),
  send: [Outgoing.GatherMsgProxy.sendActivate, null, (suit: number) => suit],
  event: GEvent.GATHER_INFO_UPDATE,
};
