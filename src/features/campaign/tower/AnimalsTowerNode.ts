/*
 * Passes a tap on a road cell on to the `choose` callback of its row, and does nothing while no
 * row is set.
 */
import { Events } from '#engine';
import { RoadCell, type RoadStop } from '#widgets/bodies/RoadCell';

export interface TowerFloor extends RoadStop {
  choose: () => void;
}

/** A floor of a tower. */
export class AnimalsTowerNode extends RoadCell<TowerFloor> {
  protected override readonly tallest = 50;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => this.data?.choose());
  }
}
