import { List, type Scroller } from '#engine';
import { fadeEnds } from '../base/fadeEnds.ts';

/** What a word may lose of its rim. */
const RIM = 8;

/** The words of a `Strip`: those that go on beyond its ends fade out there. */
export class StripList extends List {
  private fades = false;

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    if (this.fades) return;
    this.fades = true;
    fadeEnds(this.parent as Scroller, RIM);
  }
}
