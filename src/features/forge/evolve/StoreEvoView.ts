/*
 * Shows the evolution of the slot chosen in the forge: its grade beside the following one, the
 * cost, and the phase of the master. updateView takes one raiseState of evolution and passes the
 * grade and its successor to showSide, then showMaster adds the phase. Raising is left to
 * RaiseButton, which is handed the growth and the slot. Nothing here writes to App.store, so
 * grades change on screen when updateView runs again.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { GObj } from '#core/GObj';
import { Bag } from '#core/goods/bags';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { canRaise, raiseState } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { MaxLevel } from '#core/tables/MaxLevel';
import { UIConst } from '#core/tables/UIConst';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import type { Laurels } from '#widgets/bodies/Laurels';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { peakText } from '../core/caps.ts';
import type { StoreItemView } from '../core/StoreItemView.ts';
import { ForgeView } from '../ForgeView.ts';
import { DevelopEquipPreviewFrame } from '../gems/DevelopEquipPreviewFrame.ts';
import { evolution, evolutionMaster } from './evolution.ts';

/** Evolves the chosen slot. Its master rewards all ten together. */
export class StoreEvoView extends ForgeView {
  declare currItem: StoreItemView;
  declare currName: Label;
  declare currAttrs: Label;
  declare nextGroup: DisplayObject;
  declare nextItem: StoreItemView;
  declare nextName: Label;
  declare nextAttrs: Label;
  declare maxLab: Laurels;
  declare phaseLab: Label;
  declare phaseDesc: Label;
  declare masterBtn: Button;
  declare costLine: CostLine;
  declare upBtn: RaiseButton;

  override initEvent(): void {
    // equipType is read at the tap, not when the listener is added, so the preview follows a later
    // choice of slot.
    for (const item of [this.currItem, this.nextItem])
      item.addEventListener(Events.TOUCH_TAP, () =>
        GObj.create(DevelopEquipPreviewFrame).show(this.equipType),
      );
    this.masterBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popupByName(UIConst.STORE, 'StoreEvoMasPopui'),
    );
  }

  protected override updateView(): void {
    const slot = this.equipType;
    const { grade, limit, shut, cost } = raiseState(evolution, slot);
    // The limit can lie below the top: evolution.limit stays at EVOLUTION_NORMAL until
    // isPastNormal holds. hasNext is false in both cases, and shut decides which text explains it.
    const hasNext = grade < limit;
    this.showSide(grade, this.currItem, this.currName, this.currAttrs);
    // This side is filled even when nothing follows; the group around it is then hidden.
    this.showSide(grade + 1, this.nextItem, this.nextName, this.nextAttrs);
    showPart(this.nextGroup, hasNext);
    this.maxLab.won = shut === 'top';
    this.maxLab.text = hasNext ? '' : Language.getString(shut === 'top' ? 'store130' : '528');
    this.costLine.cost = hasNext ? cost : undefined;
    this.upBtn.raise(evolution, slot);
    showPart(this.upBtn, hasNext);
    this.showMaster();
  }

  private showSide(grade: number, item: StoreItemView, name: Label, attributes: Label): void {
    const slot = this.equipType;
    // An empty slot leaves piece undefined. Name and attributes are still shown, because they
    // depend on the slot and its grade, not on the piece worn.
    const [piece] = App.goods.getGoodsListByBagAndType(Bag.EQUIPMENT, slot);
    // The list begins with the name for grade 0, so the grade itself is the index. A grade past
    // its end gives an empty name.
    const names = parseNotation(templateOf(evolution, slot)?.p5, 'fields')[0];
    item.data = piece;
    item.updateEvoTip(grade);
    name.text = peakText('store122', grade, MaxLevel.EVOLUTION_NORMAL, names?.[grade] ?? '');
    // What has yet to evolve shows in grey what the first grade would give.
    const isAsleep = !grade;
    name.textColor = isAsleep ? Color.Q1 : Color.Q7;
    attributes.textColor = isAsleep ? Color.Q1 : Color.B;
    attributes.text = AttributeUtil.getAttrStringArrByAttrTemp(
      attributesAt(evolution, slot, grade || 1),
      isAsleep ? 'attrType2' : 'attrType1',
    ).join('\n');
  }

  /** Before its first phase, what that one gives. */
  private showMaster(): void {
    const phase = App.store.storeEvoPhase;
    this.phaseLab.text = Language.getString('store123', phase);
    this.phaseDesc.text = templateOf(evolutionMaster, 1, Math.max(phase, 1))?.desc ?? '';
    showDot(this.masterBtn, canRaise(evolutionMaster, 1));
  }

  /**
   * Adds the p1 of the master's phase to evoCap; a phase without attributes adds 0.
   */
  override get power(): number {
    const phase = App.store.storeEvoPhase;
    return App.store.evoCap + (attributesAt(evolutionMaster, 1, phase)?.p1 ?? 0);
  }

  /**
   * Grade 3 is written as +3, while grade 0 leaves the label empty.
   */
  override slotLook(slot: number): Pick<CellLook, 'grade' | 'dot'> {
    const grade = App.store.evoInfo[slot] ?? 0;
    return { grade: grade ? `+${grade}` : '', dot: canRaise(evolution, slot) };
  }
}
