import { StaticData } from '#core/tables/StaticData';

/** The type of the map, and the kind of the copy in the templates and counts. */
export const TEAM_COPY_MAP = 917;
export const TEAM_COPY = 22;
/** The kind of the sweep. */
export const TEAM_SWEEP = 4;

/** Of these goods the double event brings twice as many. */
export const DOUBLED = StaticData.IMM_43;

/** Tries that a player can have at once. */
export const MOST_TRIES = 2;
/** Seconds between two waves. */
export const WAVE = 20;
