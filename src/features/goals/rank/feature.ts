/*
 * Registers the rank frame under UIConst.RANK and imports it on demand.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';

export default defineFeature({ frames: { [UIConst.RANK]: () => import('./RankFrame.ts') } });
