/*
 * Shows the rune slots and the buttons that lead to the bag, to making runes out of chips and to
 * composing. Two refreshes share the work: updateView covers what follows from the goods alone,
 * while updateLock repaints the slots, the power and the line about the next golden slot. Goods
 * events can run both, the other events run just updateLock. A tap on a slot goes to openSlot,
 * which picks a notice or a popup by whether the slot is open, filled or golden.
 */
import { App } from '#core/App';
import { chapter } from '#core/gates/gates';
import { passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, type Group, type Label, parseMarkup } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { PowerView } from '#widgets/base/PowerView';
import { openCompose } from '../actions.ts';
import { RunesBagFrame } from '../bags/RunesBagFrame.ts';
import { RunesHighBagFrame } from '../bags/RunesHighBagFrame.ts';
import { goldSlotGrades, isGoldSlot, slotChapter } from '../core/slots.ts';
import { RuneSlot } from './RuneSlot.ts';
import { RuneSynthesisFrame } from './RuneSynthesisFrame.ts';
import { RunesInfoFrame } from './RunesInfoFrame.ts';
import { isOpen } from './rules.ts';

const BROWSE = 0;
const FILL = 2;
/** For the bag of gold runes: opened for a slot. */
const SLOT = -1;
const FULL_BAG = 100;

/** The wheel with the player's runes, and what leads to more of them. */
export class RuneFrame extends BaseUI {
  declare fightView: PowerView;
  declare wheelGroup: Group;
  declare descLab2: Label;
  declare bagBtn: Button;
  declare fullImg: DisplayObject;
  declare synthesisBtn: Button;
  declare composeBtn: Button;

  /**
   * Filters the direct children of wheelGroup, so the backdrop drawn in the same group is left
   * out. A slot nested deeper in the skin would get neither taps nor refreshes.
   */
  private get slots(): readonly RuneSlot[] {
    return this.wheelGroup.children.filter((part) => part instanceof RuneSlot);
  }

  override initView(): void {
    this.bagBtn.label = Language.getString('rune002');
    this.synthesisBtn.label = Language.getString('rune078');
    this.composeBtn.label = Language.getString('rune001');
  }

  override initData(): void {
    // The parts must exist before they are painted, so an early call does nothing.
    if (!this.initFinish) return;
    this.updateView();
    this.updateLock();
  }

  override initEvent(): void {
    // The slot number is read at the tap, not when the listener is added.
    for (const slot of this.slots) this.onTap(slot, () => openSlot(slot.slot));
    this.onTap(this.bagBtn, () => {
      // The mode sits on the class itself, so it has to be set before the popup opens.
      RunesBagFrame.btn = BROWSE;
      App.rune.openArr = [3, 0];
      App.ui.popup(UIConst.RUNE, RunesBagFrame);
    });
    this.onTap(this.synthesisBtn, () => App.ui.popup(UIConst.RUNE, RuneSynthesisFrame));
    this.onTap(this.composeBtn, () => openCompose());
    this.listen(GEvent.GOODS_UPDATE, (ids: readonly number[]) => {
      // An event with an empty list of ids skips the bag checks, yet the slots are still
      // repainted.
      if (ids.length) this.updateView();
      this.updateLock();
    });
    this.listen(
      [GEvent.FAIRY_UPDATE, GEvent.VIP_INFO_UPDATE, GEvent.REVOLVELIFE_UPDATE, GEvent.RUNE_SYNTHESIS],
      this.updateLock,
    );
  }

  private updateView(): void {
    this.fullImg.visible = App.rune.allRunesList.length >= FULL_BAG;
    showDot(this.synthesisBtn, RedPointUtils.checkRuneChips());
  }

  /** All slots, and the way to the next golden one. */
  private updateLock(): void {
    this.fightView.update(App.rune.cap);
    for (const slot of this.slots) slot.refresh();
    // With fewer than four grades the line keeps its last text.
    const grades = goldSlotGrades();
    if (grades.length < 4) return;
    // The count of open golden slots is also the index of the next one: with 2 open, grades[2]
    // belongs to the third. A negative count is raised to 0. With 4 open and four grades, next is
    // undefined and the line is emptied.
    const next = grades[Math.max(App.rune.openGoldRuneNum, 0)];
    this.descLab2.textFlow = parseMarkup(
      next ? Language.getString('rune076', App.rune.getTotalGrade(), next) : '',
    );
  }
}

/**
 * The order of the checks matters: a closed slot gives at most a notice, even if a rune is
 * recorded for it, and a filled one shows its rune before its kind of slot is asked for.
 */
function openSlot(slot: number): void {
  // A missing or unreadable entry becomes NaN and then 0, which counts as empty.
  const kind = Number(App.rune.setRunes[slot]) || 0;
  if (!isOpen(slot)) {
    // Where the chapter is reached, the server only has to say so.
    if (isGoldSlot(slot) || passes(chapter(slotChapter(slot), 'public065')))
      msgTip(Language.getString('rune079'));
  } else if (kind) App.ui.popup(UIConst.RUNE, RunesInfoFrame, null, kind, slot);
  else if (isGoldSlot(slot)) {
    App.rune.isHighShowRedPoint = true;
    App.ui.popup(UIConst.RUNE, RunesHighBagFrame, null, SLOT, slot, false);
  } else {
    // The kind is 0 here, since a filled slot has been dealt with above.
    RunesBagFrame.btn = FILL;
    App.ui.popup(UIConst.RUNE, RunesBagFrame, null, kind, slot);
  }
}
