/*
 * Shows the lands of the chapter road in a scrolling list and brings the player's own land into
 * view. The map config gives the chapters of each land, and a second table for each land gives the
 * places of its chapters. Each land fills an inner list, whose cells compare their number with the
 * player's chapter.
 */
import { App } from '#core/App';
import { ConfigConst } from '#core/tables/ConfigConst';
import { later } from '#core/time/later';
import { ArrayCollection, type List, type Scroller } from '#engine';
import { spots } from '#engine/skin/layouts';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { RoadCell, type RoadStop } from '#widgets/bodies/RoadCell';
import { ownFigure } from '#widgets/figure/ownFigure';
import { LAND } from './land.ts';

type Numbers = readonly number[];

/** By then the lands have their places. */
const SETTLED = 50;

/** The lands that the road of chapters leads through. */
export class ChapterMapPopUi extends PopUI {
  declare mapScroller: Scroller;
  declare mapList: List;

  override initView(): void {
    this.mapList.itemRenderer = TaskMapItem;
    // Keys arrive as strings, and index 0 of the config is no land.
    const lands = Object.keys(mapConfig())
      .map(Number)
      .filter((land) => land > 0);
    this.mapList.dataProvider = new ArrayCollection(lands);
    // If no land holds the player's chapter, `findIndex` gives -1 and the first land is shown.
    later(this, SETTLED, () => this.showLand(Math.max(lands.findIndex(isHere), 0)));
  }

  private showLand(index: number): void {
    // The layout is brought up to date first, because `maxScrollV` is read right after it.
    this.stage?.layoutNow();
    // Index 2 scrolls past two lands and two gaps, but not beyond the end of the list.
    this.mapScroller.scrollV = Math.min(index * (LAND.height + LAND.gap), this.mapScroller.maxScrollV);
  }
}

/** A land with its chapters. */
export class TaskMapItem extends BaseItemRenderer<number> {
  declare mapIcon: ImageIcon;
  declare nodeGroup: List;

  override dataChanged(): void {
    const { data: land } = this;
    // Data can be set before the parts of the skin are there.
    if (!this.initFinish || typeof land !== 'number') return;
    this.mapIcon.source = IconManager.getWorldMap(`map_${land}`);
    const places = (App.config.getDataByName(`${ConfigConst.task_map_pos_}${land}`) ??
      []) as readonly Numbers[];
    // The pairs of places become one flat row of numbers for the layout.
    this.nodeGroup.layout = spots(places.flat());
    this.nodeGroup.itemRenderer = TaskMaprNodeItem;
    // Chapters without a place are cut off; a land without a table of places shows none.
    this.nodeGroup.dataProvider = new ArrayCollection((mapConfig()[land] ?? []).slice(0, places.length));
  }
}

/** A chapter on the map: passed, present or ahead. */
class TaskMaprNodeItem extends RoadCell<number> {
  protected override lookOf(number: number): RoadStop {
    const { chapter } = App.playerVo;
    const name = String(number);
    if (number === chapter) return { name, state: 'next', figure: ownFigure() };
    return { name, state: number < chapter ? 'passed' : 'locked' };
  }
}

/** Whether the player walks there now. */
const isHere = (land: number) => !!mapConfig()[land]?.includes(App.playerVo.chapter);

const mapConfig = () => (App.config.getDataByName(ConfigConst.TASK_MAP_CONFIG) ?? []) as readonly Numbers[];
