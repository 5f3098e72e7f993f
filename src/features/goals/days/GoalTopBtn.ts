import { words } from '#activities/words';
import { type Image, ToggleButton } from '#engine';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { isWaiting, type Offer, recordOf } from './offers.ts';

/** The way to a page of the goals: 1 the days, 2 the treasury, 3 the gifts, or an offer. */
export class GoalTopBtn extends ToggleButton {
  declare artImg: Image;
  private _data: Offer = 0;

  get data(): Offer {
    return this._data;
  }

  set data(data: Offer) {
    this._data = data;
    const record = recordOf(data);
    if (record) this.label = words(record.describe);
    this.completeSkin();
    this.artImg.source = IconManager.getFunnyIconByType(typeof data === 'number' ? data : data.type);
    this.update();
  }

  update(): void {
    showDot(this, isWaiting(this._data));
  }
}
