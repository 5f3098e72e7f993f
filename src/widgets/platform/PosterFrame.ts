/*
 * Shows the recommended games in a panel that slides in from the right edge and out again. Closing
 * takes two steps: dispose only starts the way out, and realDispose frees the panel when the slide
 * has ended.
 */
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { LayerManager } from '#core/screens/LayerManager';
import { ArrayCollection, type List, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { PosterItem } from './PosterItem.ts';

const SLIDE = 300;
const ABOVE_BOTTOM = 485;

interface PosterButton {
  seleStatus: boolean;
}

const bar = neighbour('resourcesBar', { posterBtn: undefined as PosterButton | undefined });

/** The games that the platform recommends. The list slides in at the right edge. */
export class PosterFrame extends BaseUI {
  declare posterList: List;
  private leaving = false;

  constructor() {
    super('PosterFrame');
    this.bottom = ABOVE_BOTTOM;
    this.right = 0;
  }

  override initView(): void {
    this.posterList.itemRenderer = PosterItem;
    this.posterList.dataProvider = new ArrayCollection([...App.channeldemand.infoList]);
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP);
    this.slide(-this.width, 0);
  }

  /** Slides out first. */
  override dispose(): void {
    // A second call during the slide would start it over from the edge.
    if (this.leaving) return;
    this.leaving = true;
    this.slide(0, -this.width).call(this.realDispose, this);
  }

  realDispose(): void {
    // The button in the bar stays marked until the panel is really gone.
    if (bar.posterBtn) bar.posterBtn.seleStatus = false;
    super.dispose();
  }

  private slide(from: number, to: number): Tween {
    // Ends a slide that is still running, so that two don't move the panel at once.
    Tween.removeTweens(this);
    this.right = from;
    return Tween.get(this).to({ right: to }, SLIDE);
  }
}
