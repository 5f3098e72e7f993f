/*
 * Base of the pop-ups that show one mine. initView gathers the reward cells and puts the number
 * for the power into its group, and subclasses then call the show methods with what they know. The
 * strength bar, its label and the timer are declared here, but filling them is left to the
 * subclass.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { EffectData } from '#core/tables/EffectData';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Group, Image, Label, ProgressBar } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { PopUI } from '#widgets/base/PopUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { NumberView } from '#widgets/effects/NumberView';
import { setScene } from '#widgets/figure/SceneView';
import type { FloorFamily } from '../protocol.ts';
import { type MineReward, showRewards } from './MineReward.ts';
import { VEIN_SCALE, veinOf } from './veins.ts';

const DIGIT_GAP = -4;
/** The plainest protection has no picture but its light. */
const PLAIN = 1;

/** A mine in large: its vein, what guards it, what it brings, and how strong it still is. */
export abstract class VeinPopUI extends PopUI {
  declare quaImg: Image;
  declare nameLabel: Label;
  declare timeLabel: TimeLabel;
  declare protectImg: Image;
  declare effectGroup: Group;
  declare capGroup: Group;
  declare hpLabel: Label;
  declare proBar: ProgressBar;
  declare fcLabel: Label;
  declare fpLabel: Label;
  declare reward1: MineReward;
  declare reward2: MineReward;
  declare reward3: MineReward;
  private readonly pCap = new NumberView();
  private _iconArr: readonly MineReward[] = [];
  private effect: MeanEffect | null = null;

  override initView(): void {
    // The order matters, because showRewards takes the position in this array as the place of the
    // goods.
    this._iconArr = [this.reward1, this.reward2, this.reward3];
    this.pCap.horizontalCenter = 0;
    this.capGroup.addChild(this.pCap);
  }

  /**
   * A missing quality counts as 1. Quality 3 gives the vein 'crystal-growth', and one beyond the
   * five known falls back to the first, 'stone-pile'.
   */
  protected showVein({ name = '', qua = 1 }: UpgradeTemp, floor: number): void {
    setScene(this, { relic: veinOf(qua), name: '', scale: VEIN_SCALE });
    this.quaImg.source = IconManager.getBigQuaIcon(qua);
    this.nameLabel.text = Language.getString('mines_place', name, floor);
    this.nameLabel.textColor = GoodsQuality.getColorByQuality(qua);
    showRewards(this._iconArr, qua);
  }

  protected showPower(power: number): void {
    // The fraction is cut off before grouping, so 12345.9 is shown as 12345 and not rounded up.
    this.pCap.setNumber(NumberUtil.grouped(Math.trunc(power)), BitmapNumberType.FIGHTING_1_TYPE, DIGIT_GAP);
  }

  /**
   * The profit comes in tenths, so an fprofit of 25 is shown as 2.5. Called without a family, both
   * labels show 0.
   */
  protected showFamily({ fcount = 0, fprofit = 0 }: Partial<FloorFamily> = {}): void {
    this.fcLabel.textFlow = Language.getFlow('dragoncraft18', fcount);
    this.fpLabel.textFlow = Language.getFlow('dragoncraft19', fprofit / 10);
  }

  /** The light is made when it is first needed. */
  protected showProtection(ptype: number): void {
    if (ptype) {
      // The same light is kept for later calls, so showing protection again adds no second one to
      // the group.
      this.effect ??= this.effectGroup.addChild(App.uiEffFactory.getUIEffect(EffectData.DRAGON_CRAFT_P_BIG));
      Object.assign(this.effect, { horizontalCenter: 0, verticalCenter: 0 });
      this.effect.play(0);
    }
    // A light made earlier is hidden rather than removed when the protection is gone.
    if (this.effect) this.effect.visible = ptype > 0;
    // Kinds 0 and 1 clear the picture, while from 2 upwards the icon of the kind is shown.
    this.protectImg.source = ptype && ptype !== PLAIN ? IconManager.getProIconK(ptype) : null;
  }
}
