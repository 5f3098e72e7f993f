/*
 * Keeps a list of tower records and shows each as a row with its holder's colour and remaining
 * life. updateTower replaces the records, and FAIRYLAND_ATK_UPDATE redraws the ones already there.
 * A tap doesn't move anybody by itself: the row dispatches MAP_SELECTED_FOE with its record, and
 * the listeners do the rest.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, Events, type Image, type List, type ProgressBar } from '#engine';
import type { BossNodeRecord } from '#scene/battle/records';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { SidePanel } from '#widgets/base/SidePanel';

/** The towers at the right edge, in the colours of whoever holds them. A tap on one leads there. */
export class FairylandTowerView extends SidePanel {
  declare towerList: List;
  private readonly towers = new ArrayCollection<BossNodeRecord>();

  constructor() {
    super('FairylandTowerView');
    this.right = 4;
    this.top = 176;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initView(): void {
    this.towerList.dataProvider = this.towers;
  }

  override initEvent(): void {
    // No record is replaced here: refresh has the rows drawn again with what the same objects now
    // hold.
    this.listen(GEvent.FAIRYLAND_ATK_UPDATE, () => this.towers.refresh());
  }

  updateTower(towers: Readonly<Record<string, BossNodeRecord>>): void {
    this.towers.replaceAll(Object.values(towers));
  }
}

/** Nobody's, the red camp's, the blue one's. */
const TINTS = [0xd8cfb8, 0xff7a6a, 0x6fb1ff];

export class FairylandTowerItem extends BaseItemRenderer<BossNodeRecord> {
  declare towerImg: Image;
  declare proBar: ProgressBar;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => {
      if (this.data) DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, this.data);
    });
  }

  protected override draw({ camp = 0, attr }: BossNodeRecord): void {
    this.skinState = ['free', 'red', 'blue'][camp];
    // A camp outside the table takes the colour of a free tower.
    this.towerImg.tint = TINTS[camp] ?? TINTS[0];
    // 300 of 1200 points of life give 25. A maxhp of 0 is replaced by 1, so the division stays
    // finite.
    this.proBar.value = (100 * attr.lefthp) / (attr.maxhp || 1);
  }
}
