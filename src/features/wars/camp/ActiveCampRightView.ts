/*
 * Sets up a countdown to `App.ac.lastTime`, which is read through a function so that a later
 * ACTIVECAMP_END can move the end.
 */
import { CalledTimeView } from '#activities/called/CalledTimeView';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';

/** How long the fight still lasts. */
export class ActiveCampRightView extends CalledTimeView {
  constructor() {
    super('ActiveCampRightView', { until: () => App.ac.lastTime, changed: GEvent.ACTIVECAMP_END });
  }
}
