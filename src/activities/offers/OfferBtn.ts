import { type Image, ToggleButton } from '#engine';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { words } from '../words.ts';
import { isWaiting, type Offer, recordOf } from './offers.ts';

/** The tab of an offer in an `OfferFrame`. */
export class OfferBtn extends ToggleButton {
  /** Some frames have round tabs with pictures. */
  declare artImg: Image | undefined;
  private _data: Offer = 0;

  get data(): Offer {
    return this._data;
  }

  set data(data: Offer) {
    this._data = data;
    const record = recordOf(data);
    if (record) this.label = words(record.describe);
    this.completeSkin();
    if (this.artImg)
      this.artImg.source = IconManager.getFunnyIconByType(typeof data === 'number' ? data : data.type);
    this.update();
  }

  /** Something can be claimed or had there. */
  protected get isLit(): boolean {
    return isWaiting(this._data);
  }

  update(): void {
    showDot(this, this.isLit);
  }
}
