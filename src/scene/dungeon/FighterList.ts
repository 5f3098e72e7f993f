import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ToggleButton,
} from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import type { ListedFighter } from './FighterItem.ts';
import { MapEdgePanel } from './MapEdgePanel.ts';

/**
 * Those who fight on a map, or whom one can fight there, at the left edge. It folds away, and opens by itself only where
 * there is somebody to choose: it would lie over the fight.
 */
export class FighterList extends MapEdgePanel {
  declare teamDescLab: Label;
  declare showGroup: DisplayObject;
  declare swithBtn: ToggleButton;
  declare teamList: List;
  private readonly shown = new ArrayCollection<ListedFighter>();

  constructor(private readonly holdsFoes = false) {
    super('FighterList');
    // Below the way back to the bar at this side.
    this.top = 288;
  }

  override initView(): void {
    this.teamDescLab.text = Language.getString(this.holdsFoes ? 'pboss9' : 'campaign32');
    this.teamList.dataProvider = this.shown;
    this.swithBtn.selected = this.holdsFoes;
  }

  override initEvent(): void {
    super.initEvent();
    this.swithBtn.addEventListener(Events.CHANGE, this.fold, this);
  }

  override initData(): void {
    super.initData();
    this.fold();
  }

  set fighters(fighters: readonly ListedFighter[]) {
    this.shown.replaceAll(fighters);
  }

  show(): void {
    if (!this.parent) LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  private fold(): void {
    showPart(this.showGroup, this.swithBtn.selected);
  }
}
