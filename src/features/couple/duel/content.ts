/*
 * Supplies the map of the couples' duel, made by duelMap and filed under its own number.
 */
import { defineContent } from '#content/define';
import { duelMap } from '#content/maps';
import { CP_ARENA_MAP, CP_ARENA_SCENE } from './scene.ts';

const PEACH_VALLEY = 18;

export default defineContent({
  maps: { [CP_ARENA_MAP]: duelMap(CP_ARENA_MAP, CP_ARENA_SCENE, PEACH_VALLEY) },
});
