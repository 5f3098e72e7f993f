import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { BagReward } from '../records.ts';

// Activities whose rewards the player chooses: each bag is a tier that offers more than it has places for.

/** A place for a reward, and the tier that it belongs to. Both count from 1. */
export interface ChoicePlace {
  place: number;
  tier: number;
}

/** What stands on a place, as the server keeps it in `actData.p5`: the id of a reward, 0 for none. */
export interface Chosen {
  pos_: number;
  /** It stays there. */
  pos_state_?: number;
}

interface Choosing {
  type: number;
  actData: { p5?: unknown };
}

/** The grid of the treasure tomb is a larger one. */
const TOMB = 20225;

export function placesOf({ type }: Pick<Choosing, 'type'>): ChoicePlace[] {
  const { CHOIC_AWARD_RATE_FLOOR, NEW_CHOIC_AWARD_RATE_FLOOR_COPY } = ConfigConst;
  const name = type === TOMB ? NEW_CHOIC_AWARD_RATE_FLOOR_COPY : CHOIC_AWARD_RATE_FLOOR;
  return parseNotation(TemplateManager.getConfigValue(name), 'rows').map(
    ([place = 0, , tier = 0], index) => ({ place: place || index + 1, tier: tier || 1 }),
  );
}

export function chosenAt({ actData }: Choosing, place: number): Chosen {
  return (actData.p5 as (Chosen | undefined)[] | undefined)?.[place - 1] ?? { pos_: 0 };
}

/** Whether places of a tier, or of any, still wait for a reward. */
export function hasVacancy(record: Choosing, tier?: number): boolean {
  return placesOf(record).some(
    (one) => (tier === undefined || one.tier === tier) && !chosenAt(record, one.place).pos_,
  );
}

/** What a choice names a reward by: its id or, without one, its number in the bag. */
export const rewardId = ({ id }: BagReward, index: number): number => id ?? index + 1;
