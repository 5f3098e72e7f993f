/*
 * Passes the end time as a function, so each call reads the manager's current `lastTime`.
 */
import { CalledTimeView } from '#activities/called/CalledTimeView';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';

/** How long the fight still lasts. */
export class SouthRelicRightView extends CalledTimeView {
  constructor() {
    super('SouthRelicRightView', { until: () => App.southRelic.lastTime, changed: GEvent.SOUTH_RELIC_END });
  }
}
