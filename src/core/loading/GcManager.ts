/*
 * Passes one `execGC` call on to the caches listed here, in the order of the list. `nothing`
 * offers the same `gc` method and does no work.
 */
import { neighbour } from '../neighbours.ts';
import { instanceOf } from '../services.ts';

const nothing = { gc: (): void => {} };
const caches = [
  neighbour('effectCache', nothing),
  neighbour('avatarCache', nothing),
  neighbour('iconCache', nothing),
  neighbour('ui', nothing),
  neighbour('bonesCache', nothing),
];

/** Asks all who keep resources for a collection. */
export class GcManager {
  static get instance(): GcManager {
    return instanceOf(GcManager);
  }

  execGC(): void {
    for (const cache of caches) cache.gc();
  }
}
