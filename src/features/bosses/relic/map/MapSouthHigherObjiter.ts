import { App } from '#core/App';
import { MapSouthRelicObiter } from './MapSouthRelicObiter.ts';

/** There the player fights in the dark form, which ends at the door. */
export class MapSouthHigherObjiter extends MapSouthRelicObiter {
  override dispose(): void {
    App.darkSeries.endTime = App.darkSeries.cdTime = App.clock.serverTime;
    App.southRelic.funnyType = 0;
    super.dispose();
  }
}
