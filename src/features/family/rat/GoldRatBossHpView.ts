/*
 * Shows the rat's name, the box of its level and how far it is beaten. Name and box change with
 * preData and the update event, while the bar is drawn anew in each frame from the rat itself.
 */
import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import type { Label, ProgressBar } from '#engine';
import { beneathDock } from '#hud/main/beneathDock';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { type Rat, showKnocked } from './knocked.ts';

/** The rat's purse bursts a little more with each blow. */
const BOXES = 5;

/** How far the current rat is beaten, and the box that it runs with. */
export class GoldRatBossHpView extends BaseUI {
  declare nameLab: Label;
  declare boxImg: ImageIcon;
  declare culPro: ProgressBar;
  declare culProLab: Label;
  private rat: Rat | null = null;

  constructor() {
    super('GoldRatBossHpView');
    this.horizontalCenter = 0;
    this.bottom = 280;
  }

  /**
   * Called without a rat, it keeps the former one.
   */
  override preData(rat?: Rat): void {
    this.rat = rat ?? this.rat;
    this.initData();
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
    beneathDock(this);
  }

  override initEvent(): void {
    this.listen(GEvent.GOLD_RAT_UPDATE, this.initData);
    App.enterFrame.registeEnterFrame(this.updateDamage, this);
  }

  /**
   * Without this the frame loop would go on calling a view that is gone.
   */
  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame(this.updateDamage, this);
  }

  override initData(): void {
    // Data can come before the view is set up, when there are no labels to fill yet.
    if (!this.initFinish) return;
    this.nameLab.text = this.rat?.name ?? '';
    // The five pictures repeat: level 5 leaves 0 and so takes box 5, level 6 begins again with box
    // 1.
    this.boxImg.source = IconManager.getGoldratIcon(`goldrat_box_${App.goldRat.level % BOXES || BOXES}`);
  }

  private updateDamage(): void {
    if (this.rat?.attr && this.initFinish) showKnocked(this.rat, this.culPro, this.culProLab);
  }
}
