/*
 * Runs the tab where the chosen piece is raised to the next step or exchanged for a better one.
 * RaisePanel works on the growth given as row, and updateView adds the comparison of now and next,
 * the cost and the choice of button, all for the chosen part. partLook describes any slot, chosen
 * or not.
 */
import { App } from '#core/App';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { StoreIconItem } from '#widgets/growth/StoreIconItem';
import { pieceRecipe } from '../../forge/core/pieceRecipe.ts';
import { pieceLook } from '../../forge/core/SlotGrid.ts';
import { RaisePanel } from '../RaisePanel.ts';
import { godPieces, wornPiece } from './pieces.ts';
import { suitPower } from './suitPower.ts';
import { wearBetter } from './wearBetter.ts';

/** The pieces: the chosen one becomes that of the next step, or makes room for a better one from the bag. */
export class GodSuitView extends RaisePanel<ReturnType<typeof godPieces.state>> {
  declare wearBtn: Button;
  declare masterItem: StoreIconItem;
  protected override readonly row = godPieces;

  override initView(): void {
    this.masterItem.master = UpgradeAttrSonType.SUIT_MASTER;
    showDot(this.wearBtn, true);
  }

  override initEvent(): void {
    this.wearBtn.addEventListener(Events.TOUCH_TAP, () => wearBetter(this.part));
  }

  protected override updateView(): void {
    super.updateView();
    this.nowNext.follow(godPieces, this.part, { attack: attackMean, grade: stepText });
    // It is shown also to those who can't wear the next piece yet.
    const { product, material } = pieceRecipe(this.part);
    this.costLine.cost = product && material;
    const hasBetter = !!App.goods.searchMoreEquip(this.part);
    showPart(this.wearBtn, hasBetter);
    // One of the two buttons is visible at a time, as they lie on the same spot in the skin.
    // Wearing goes first, so no material is spent on a piece about to be replaced.
    showPart(this.raiseBtn, !hasBetter);
    this.raiseBtn.label = Language.getString(wornPiece(this.part) ? 'store012' : '475');
  }

  /**
   * The spread comes first so that grade and dot win over those of pieceLook. Step 0 turns into an
   * empty text, so an empty slot bears no number, while step 3 shows as 3.
   */
  override partLook(slot: number): CellLook {
    const step = godPieces.grade(App.store, slot);
    return {
      ...pieceLook(slot),
      grade: step || '',
      dot: !!App.goods.searchMoreEquip(slot) || RedPointUtils.checkComposeiteByType(slot),
    };
  }

  override get power(): number {
    return suitPower();
  }
}

const stepText = (step: number) => Language.getString('god_step', step);
