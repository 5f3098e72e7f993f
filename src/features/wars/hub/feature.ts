/*
 * Registers the contests' frame, whose module is imported on demand.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';

export default defineFeature({ frames: { [UIConst.SPORTS]: () => import('./SportsFrame.ts') } });
