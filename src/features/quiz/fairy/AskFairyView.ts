/*
 * Lists the encounters on offer, or a label when there are none, and opens the window with what a
 * talk has brought.
 */
import { App } from '#core/App';
import type { Amount } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { ArrayCollection, type DisplayObject, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { AskFairyNonePop } from './AskFairyNonePop.ts';
import { Meet } from './rules.ts';

/** Whom the player can meet now. */
export class AskFairyView extends BaseUI {
  declare itemList: List;
  declare noneLab: DisplayObject;

  override initEvent(): void {
    this.listen(GEvent.ASK_FAIRY_INFO, this.updateView);
    this.listen(GEvent.FAIRY_AWARD_LIST, (won?: Amount[]) => {
      const { askFairy } = App;
      // Awards of fights and games arrive with the same event, but are shown elsewhere.
      if (!won || askFairy.copyAskType !== Meet.TALK) return;
      // Must be stored before the popup, which reads the goods from here and gets just the id
      // handed over.
      askFairy.awardList = won;
      App.ui.popup(UIConst.TASK, AskFairyNonePop, askFairy.copyAskId);
    });
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { event } = App.askFairy;
    // The list gets a copy, so it doesn't share its array with `App.askFairy`.
    this.itemList.dataProvider = new ArrayCollection([...event]);
    showPart(this.itemList, event.length > 0);
    showPart(this.noneLab, !event.length);
  }
}
