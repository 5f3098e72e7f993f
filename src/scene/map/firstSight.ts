import { clock } from '#engine';
import type { MapData } from '../MapData.ts';
import { folderOf } from './folderOf.ts';
import { TileCache } from './TileCache.ts';

/** The whole picture of a background, small. It lies beside the tiles. */
export const THUMBNAIL = 'thumb.jpg';

/** Nobody waits any longer for a picture. */
const PATIENCE = 1500;

/** Loads what a map shows before its tiles have come, so that nobody steps into the dark. */
export function firstSight({ layers = [], mapId, resId }: MapData): Promise<void> {
  const { instance: cache } = TileCache;
  const seen = layers.map(
    (layer) =>
      new Promise<void>((done) => {
        cache.getDisplay(folderOf(layer.resId || resId || mapId) + THUMBNAIL, () => done());
      }),
  );
  return new Promise((done) => {
    const patience = clock.setTimeout(done, PATIENCE);
    Promise.all(seen).then(() => {
      clock.clearTimeout(patience);
      done();
    });
  });
}
