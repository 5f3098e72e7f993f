/*
 * Shows one slot of the god suit in a popup: what the worn piece gives now, what the next step
 * would give, and what that costs. draw keeps the slot, works out the step, and then fills the
 * labels and hides the groups that don't apply. The tap handlers set up in initEvent read the kept
 * slot later, when they run. Changes of the held goods or of the colour equipment cause a redraw.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { HELD_EVENTS } from '#core/goods/held';
import { attributesAt } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Group, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { pieceRecipe } from '../../forge/core/pieceRecipe.ts';
import { slotName } from '../../forge/core/slots.ts';
import { godPieces, wornPiece } from './pieces.ts';
import { wearBetter } from './wearBetter.ts';

/** A piece of the god suit with all that it gives, and what it becomes. */
export class GodSuitUpgradePopUi extends PopUI {
  declare titleLab: Label;
  declare cell: GrowthCell;
  declare currGroup: Group;
  declare currDescLab: Label;
  declare currAttrLab: Label;
  declare nextGroup: Group;
  declare nextDescLab: Label;
  declare nextAttrLab: Label;
  declare maxGradeLab: Label;
  declare upgradeGroup: Group;
  declare costLine: CostLine;
  declare lookBtn: Button;
  declare upgradeBtn: RaiseButton;
  declare wearBtn: Button;
  /**
   * Stays 0 until draw gets a slot; the handlers rely on it being set by then.
   */
  private slot = 0;

  protected override draw(slot?: number): void {
    if (!slot) return;
    this.slot = slot;
    const worn = wornPiece(slot);
    const { product, material } = pieceRecipe(slot);
    // An empty slot shows the recipe's product instead, at step 0 and with the cell locked, so
    // that the player sees what can be made first.
    const shown = worn?.templateInfo ?? product;
    const step = worn?.templateInfo?.step ?? 0;
    // With no next step left, nextGroup and upgradeGroup disappear and maxGradeLab takes their
    // place; below the top it is the other way round.
    const isTop = step >= MaxLevel.GOD_SUIT_LV;
    this.titleLab.text = shown?.name ?? slotName(slot);
    this.cell.look = {
      icon: IconManager.getGoodsIconURL(shown?.icon ?? ''),
      quality: shown?.qua ?? GoodsQuality.QUALITY_6,
      locked: !worn,
    };
    this.currDescLab.text = stepOf(step, slot);
    this.currAttrLab.text = linesAt(slot, step);
    this.nextDescLab.text = stepOf(step + 1, slot);
    this.nextAttrLab.text = isTop ? '' : linesAt(slot, step + 1);
    showPart(this.currGroup, !!worn);
    showPart(this.nextGroup, !isTop);
    showPart(this.upgradeGroup, !isTop);
    showPart(this.maxGradeLab, isTop);
    // The material counts only if the recipe has a product: without one the cost line gets the
    // missing product itself, and no price appears for nothing.
    this.costLine.cost = product && material;
    // A better piece from the bag comes first: nobody shall spend fragments on the one that it replaces.
    const hasBetter = !!App.goods.searchMoreEquip(slot);
    showPart(this.wearBtn, hasBetter);
    showPart(this.upgradeBtn, !hasBetter);
    this.upgradeBtn.raise(godPieces, slot);
    this.upgradeBtn.label = Language.getString(worn ? 'store012' : '475');
  }

  override initEvent(): void {
    this.listen([...HELD_EVENTS, GEvent.COLOR_EQUIP_BAG_UPDATE], this.redraw);
    this.lookBtn.addEventListener(Events.TOUCH_TAP, () =>
      OutputAlert.show(pieceRecipe(this.slot).material.tid),
    );
    // The dot can stay on for good, since draw shows this button only when searchMoreEquip finds a
    // piece.
    showDot(this.wearBtn, true);
    this.wearBtn.addEventListener(Events.TOUCH_TAP, () => wearBetter(this.slot));
    this.cell.addEventListener(Events.TOUCH_TAP, () => {
      const worn = wornPiece(this.slot);
      if (worn) App.goods.showGoodsDetails(worn, false);
    });
  }
}

const stepOf = (step: number, slot: number) => Language.getString('godsuit3', step, slotName(slot));

/**
 * godPieces answers with the worn piece if its step is the one asked for, and otherwise with the
 * recipe's product. With a piece of step 3, step 3 reads the worn piece and step 4 the product.
 */
const linesAt = (slot: number, step: number) =>
  AttributeUtil.getAttrStringArrByAttrTemp(attributesAt(godPieces, slot, step), 'attrType3').join('\n');
