/*
 * Describes the map of the mirror duel; its scene type leads to the matching entry in the feature.
 */
import { defineContent } from '#content/define';
import { duelMap } from '#content/maps';
import { StaticData } from '#core/tables/StaticData';
import { MIRROR_SCENE } from './scene.ts';

const MOONLIT_GARDEN = 12;

export default defineContent({
  maps: { [StaticData.MIRROR_MAP_ID]: duelMap(StaticData.MIRROR_MAP_ID, MIRROR_SCENE, MOONLIT_GARDEN) },
});
