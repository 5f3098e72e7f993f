import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { rewardSteps } from '#core/growth/rewardSteps';
import { ComConst } from '#core/tables/ComConst';
import { ConfigConst } from '#core/tables/ConfigConst';
import { SHIELD_SEATS } from '../state/FamilyWarShipInfo.ts';
import { shipTemplate } from '../state/rules.ts';

/** What client and server know of all war ships. */

/** Higher grades share the deck of this one. */
const DECKS = 9;
/** Kinds of seats in the layout of a deck. */
export const SeatKind = { BATTLE: 1, SHIELD: 2 } as const;

export interface ShipSeat {
  /** By which the crew names it. */
  key: number;
  kind: number;
  x: number;
  y: number;
}

export const deckOf = (grade: number): number => Math.min(Math.max(grade, 1), DECKS);

const decks = new Map<unknown, readonly ShipSeat[]>();

/** All seats for which the deck of a grade has a place. Each day all ships of a server ask for theirs. */
export function seatsOf(grade: number): readonly ShipSeat[] {
  const layout = TemplateManager.getConfigValue(
    `${ConfigConst.WAR_SHIP_POS}${ComConst.SPL5}${deckOf(grade)}`,
  );
  const seats = decks.get(layout) ?? seatsIn(layout);
  decks.set(layout, seats);
  return seats;
}

const seatsIn = (layout: unknown): readonly ShipSeat[] =>
  parseNotation(layout, 'rows').map(([kind, x = 0, y = 0], index) => ({
    key: index + 1 + (kind === SeatKind.SHIELD ? SHIELD_SEATS : 0),
    kind,
    x,
    y,
  }));

export const seatCount = (grade: number): number => Number(shipTemplate(grade)?.p1 ?? 0);

/** What a grade looks like, and what it adds to hull, shield and cannons. */
export function shipOf(grade: number): { model: string; hull: number; shield: number; cannon: number } {
  const [model = '', bonus = ''] = String(shipTemplate(Math.max(grade, 1))?.p5 ?? '').split(ComConst.SPL2);
  const [hull = 0, shield = 0, cannon = 0] = parseNotation(bonus, 'numbers');
  return { model, hull, shield, cannon };
}

/** The weekly rewards; their needs stand in the configuration. */
const WEEKLY = 'WAR_SHIP_WEEK';
export const weekSteps = (gathered: number, claimed: number) =>
  rewardSteps(parseNotation(TemplateManager.getConfigValue(WEEKLY), 'numbers'), gathered, claimed);

/** What activates the ship. */
export const activationPrice = () => {
  const [[tid = 0, count = 0] = []] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.WAR_SHIP_ACTIVATION),
    'rows',
  );
  return { tid, count };
};
