import { emptyPools } from '#core/GObj';
import { forgetServices } from '#core/services';
import { zup } from '#core/zup';
import { clock, DisplayObject, resources, Tween } from '#engine';
import { transport } from '#engine/net/transport';
import { freshTables } from './freshTables.ts';

const network = { ...transport };

/** Nothing is left of an earlier game, though its modules stay loaded. */
export function anew(): void {
  forgetServices();
  emptyPools();
  clock.restart();
  Tween.restart();
  resources.restart();
  Object.assign(transport, network);
  DisplayObject.wholePixels = false;
  freshTables();
  zup.$logList.length = 0;
}
