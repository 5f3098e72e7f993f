import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** Where an icon stands on the festival grounds. */
export interface Place {
  x?: number;
  y?: number;
}

/** A single activity beside the groups, and where it leads: a number of `jumps`. */
export interface Featured extends Place {
  gotype: number;
  /** The activity's type. */
  type?: number;
}

const read = (name: string) => parseNotation(TemplateManager.getConfigValue(name), 'json') ?? {};

/** The places of the groups, by their numbers. */
export const groupPlaces = () => read(ConfigConst.ACTIVITY_ENTRY) as Record<string, Place | undefined>;

/** The featured activities, by their types. */
export const featuredPlaces = () =>
  read(ConfigConst.ACTIVITY_ENTRY_2) as Record<string, Featured | undefined>;
