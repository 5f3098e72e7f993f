import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { type DisplayObject, Ease, Tween } from '#engine';
import { SidePanel } from './SidePanel.ts';

/** Where something stands at an edge of the screen, and where it waits out of sight. */
export interface EdgePlace {
  edge: 'left' | 'right' | 'x';
  shown: number;
  hidden: number;
}

const SLIDE = 400;

const topBar = neighbour('topToolsBar', { displayState: true });

/** Slides in and overshoots a little, or draws back and leaves. A slide that still runs gives way. */
export function slide(view: DisplayObject, { edge, shown, hidden }: EdgePlace, isShown: boolean): void {
  Tween.removeTweens(view);
  if (isShown) view.visible = true;
  Tween.get(view)
    .to({ [edge]: isShown ? shown : hidden }, SLIDE, isShown ? Ease.backOut : Ease.backIn)
    .call(() => {
      view.visible = isShown;
    });
}

/**
 * A panel of a map whose place the top bar's buttons cover: it is there while they are folded away.
 */
export class EdgePanel extends SidePanel {
  protected readonly place: EdgePlace = { edge: 'left', shown: 0, hidden: -130 };

  override initEvent(): void {
    this.listen(GEvent.TOPTOOLBAR_STATUS, this.__hideOrShowHandler);
  }

  /** At once where it belongs: nothing slides as a map opens. */
  override initData(): void {
    this.visible = !topBar.displayState;
    this[this.place.edge] = this.visible ? this.place.shown : this.place.hidden;
  }

  __hideOrShowHandler(): void {
    slide(this, this.place, !topBar.displayState);
  }
}
