import type { MapData } from '#content/define';
import { game as sample } from '#content/load';
import { chapterMap } from '#content/maps';

/** The record of any map, as the client gets it. */
export function mapData(id: number): MapData {
  return sample.world.maps[id] ?? chapterMap(id);
}
