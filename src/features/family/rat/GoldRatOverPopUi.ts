/*
 * Shows the result of a fight and leads the player back when it is disposed of. The rat comes
 * through draw, while the level and the dropped goods are taken from App.goldRat and App.campaign.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, type ProgressBar } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { type Rat, showKnocked } from './knocked.ts';

/** The end of a fight: how far the rat was driven, and what it has dropped. */
export class GoldRatOverPopUi extends PopUI {
  declare nameLab: Label;
  declare levelLab: Label;
  declare boxImg: ImageIcon;
  declare culPro: ProgressBar;
  declare culProLab: Label;
  declare goodsList: List;
  declare confirmBtn: Button;
  /**
   * Fetched when the popup is made, but called only in dispose.
   */
  private readonly wayHome = App.scene.wayHome();
  private isFilled = false;

  protected override draw(rat?: Rat): void {
    // Filled just once, because the goods are taken out of the campaign's list below and a second
    // pass would find none. A rat without attr does not use up that one time.
    if (!rat?.attr || this.isFilled) return;
    this.isFilled = true;
    const { level } = App.goldRat;
    this.nameLab.text = rat.name ?? '';
    this.levelLab.text = Language.getString('rat_level', level);
    this.boxImg.source = IconManager.getGoldratIcon(`goldrat_box_${level}`);
    showKnocked(rat, this.culPro, this.culProLab);
    // Taking everything out also keeps these goods from showing up again after the next fight.
    this.goodsList.dataProvider = new ArrayCollection<GoodsInfo>(App.campaign.goodsList.splice(0));
  }

  override initView(): void {
    this.confirmBtn.label = Language.getString('7');
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, () => GObj.disposeObject(this));
  }

  override dispose(): void {
    // A second call must not lead home again.
    if (this.destory) return;
    super.dispose();
    this.wayHome();
  }
}
