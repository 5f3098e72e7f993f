import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { LayerManager } from '#core/screens/LayerManager';
import { SoundIds } from '#core/tables/SoundIds';
import { StageManager } from '#core/time/StageManager';
import { Container, type DisplayObject, Events, type Label } from '#engine';
import type { TabFrame } from '../base/TabFrame.ts';

/** Over a frame: below the purse, or above the title of a frame that reaches up so far; never on its tabs. */
const OVER_FRAME = 94;
const OVER_TITLE = -4;
const HEIGHT = 44;
/** Half of what it shows, at most. */
const HALF = 150;
/** What is higher is no panel, but lies over the whole map. */
const HIGHEST_PANEL = 300;
const UNDER_TITLE = 10;
/** From the last row of buttons. */
const GAP = 2;
/** How much nearer it comes to its place in a frame, when that has moved. */
const PACE = 0.25;

const topBar = neighbour('topToolsBar', {
  lowerEdge: 92,
  contains: (_panel: DisplayObject): boolean => false,
});

/** A line of 44 below the grid, or over an open frame. Its origin is its upper middle; it goes where there is room. */
export class AnnouncementLine extends Container {
  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.addEventListener(Events.ENTER_FRAME, this.follow, this);
  }

  /** Shows something here, in place of whatever there was. */
  show(banner: DisplayObject, sound = SoundIds.NEWS): void {
    this.removeChildren();
    this.addChild(banner);
    LayerManager.instance.addToLayer(this, LayerManager.TOOLS);
    this.x = StageManager.stageWidthHalf;
    this.y = this.place;
    App.sound.playEffect(sound);
  }

  /** Where it is free now. */
  get place(): number {
    if (!App.ui.existUI) return panelsOfMap().reduce(below, topBar.lowerEdge + GAP);
    const { titleLab, tabScroller } = App.ui.getExistUIFrame() as Partial<TabFrame> & { titleLab?: Label };
    const top = titleLab?.stage ? titleLab.localToGlobal(0, 0).y : Infinity;
    return top < OVER_FRAME ? OVER_TITLE : [titleLab, tabScroller].reduce(below, OVER_FRAME);
  }

  private follow(): void {
    if (!this.numChildren) {
      if (this.parent) this.removeFromParent();
      return;
    }
    const way = this.place - this.y;
    this.y = Math.abs(way) < 1 ? this.place : this.y + way * PACE;
    this.x = StageManager.stageWidthHalf;
  }
}

/** What stands beside the line on some maps, from above to below. */
function panelsOfMap(): DisplayObject[] {
  const reaches = (panel: DisplayObject) => {
    const { x } = panel.localToGlobal(0, 0);
    // Of the top bar only the grid reaches here, and what merely passes gives way.
    const isPassing = !panel.touchEnabled && !(panel instanceof Container && panel.touchChildren);
    if (panel.height > HIGHEST_PANEL || topBar.contains(panel) || isPassing) return false;
    return x < StageManager.stageWidthHalf + HALF && x + panel.width > StageManager.stageWidthHalf - HALF;
  };
  return LayerManager.instance.uiLayer.children.filter(reaches).sort((a, b) => a.y - b.y);
}

/** The same place, or the first free one under the part that stands there. */
function below(place: number, part: DisplayObject | undefined): number {
  if (!part?.stage || !part.isVisible) return place;
  const top = part.localToGlobal(0, 0).y;
  const bottom = top + part.height;
  return bottom < place || top > place + HEIGHT ? place : bottom + UNDER_TITLE;
}
