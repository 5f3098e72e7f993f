import { roadPicture } from '#widgets/look/index';
import { CELLS } from './board.ts';

/** Where the land lies on the screen, and the middle of a cell on it. */
export const LAND = { x: 12, y: 108 };
const MIDDLE = 35;

const STOPS = CELLS.flatMap(([x, y]) => [x + MIDDLE - LAND.x, y + MIDDLE - LAND.y]);

/** Morning and evening take turns. */
export const landOf = (layer: number): string =>
  roadPicture('festival', layer % 2 ? 'dawn-willow-pavilion-hearts' : 'dusk-lantern-pavilion-hearts', STOPS);
