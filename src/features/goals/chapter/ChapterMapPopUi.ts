import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { ConfigConst } from '#core/tables/ConfigConst';
import { later } from '#core/time/later';
import { ArrayCollection, type Group, type Label, type List, type Scroller } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';

type Numbers = readonly number[];

/** By then the lands have their places. */
const SETTLED = 50;

/** The lands that the road of chapters leads through. */
export class ChapterMapPopUi extends PopUI {
  declare mapScroller: Scroller;
  declare mapList: List;

  override initView(): void {
    this.mapList.itemRenderer = TaskMapItem;
    const lands = Object.keys(mapConfig())
      .map(Number)
      .filter((land) => land > 0);
    this.mapList.dataProvider = new ArrayCollection(lands);
    later(this, SETTLED, () => this.showLand(lands.findIndex(isHere)));
  }

  private showLand(index: number): void {
    this.stage?.layoutNow();
    const land = this.mapList.children[index];
    if (land) this.mapScroller.scrollV = Math.min(land.y, this.mapScroller.maxScrollV);
  }
}

/** A land with its chapters. */
export class TaskMapItem extends BaseItemRenderer<number> {
  declare mapIcon: ImageIcon;
  declare nodeGroup: Group;

  override dataChanged(): void {
    const { data: land } = this;
    if (!this.initFinish || typeof land !== 'number') return;
    this.mapIcon.source = IconManager.getWorldMap(`map_${land}`);
    for (const node of [...this.nodeGroup.children]) GObj.disposeObject(node);
    const places = (App.config.getDataByName(`${ConfigConst.task_map_pos_}${land}`) ??
      []) as readonly Numbers[];
    for (const [index, chapter] of (mapConfig()[land] ?? []).entries()) {
      const node = this.nodeGroup.addChild(GObj.create(TaskMaprNodeItem));
      [node.x, node.y] = places[index] ?? [node.x, node.y];
      node.data = chapter;
    }
  }
}

/** A chapter on the map: passed, present or ahead. Its place is that of its middle. */
export class TaskMaprNodeItem extends BaseItemRenderer<number> {
  declare chapterLab: Label;

  constructor() {
    super();
    this.anchorX = this.anchorY = 20;
  }

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const { chapter } = App.playerVo;
    this.chapterLab.text = String(this.data);
    this.skinState = this.data < chapter ? 'passed' : this.data === chapter ? 'present' : 'ahead';
  }
}

/** Whether the player walks there now. */
const isHere = (land: number) => !!mapConfig()[land]?.includes(App.playerVo.chapter);

const mapConfig = () => (App.config.getDataByName(ConfigConst.TASK_MAP_CONFIG) ?? []) as readonly Numbers[];
