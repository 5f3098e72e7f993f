import type { Listener } from '#core/events/GDispatcher';
import { KsEvent } from '#core/tables/KsEvent';
import { StageManager } from '#core/time/StageManager';
import type { DisplayObject } from '#engine';

/**
 * Keeps a side bar at the edge of the screen, and on screens with room for it beside the column of all other bars: at the
 * far edge nobody would look for it. Without a width it ends with the column.
 */
export function besideColumn(bar: DisplayObject & Listener, edge: 'left' | 'right', width = 0): void {
  const place = () => {
    bar[edge] = Math.max(0, StageManager.columnLeft - width);
  };
  bar.listen(KsEvent.RESIZE, place);
  place();
}
