import { LAND_HEIGHT } from '#widgets/growth/looks/index';

/** Of the land in which a form stands: over its name there are small buttons, and below it the tabs. */
export const FORM_LAND = LAND_HEIGHT + 30;
