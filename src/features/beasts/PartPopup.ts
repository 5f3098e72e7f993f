import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { StarCardPopup } from '#widgets/growth/sets/StarCardPopup';

/** Activates a part of a collection, and raises its level and its stars. */
export abstract class PartPopup extends StarCardPopup {
  override initEvent(): void {
    super.initEvent();
    // Whoever goes to look for thread, ink or scraps leaves it behind.
    this.listen(GEvent.OUTPUT_CLOSE, this.__closeHandler);
  }

  protected override updateView(): void {
    super.updateView();
    if (!this.initFinish || !this.part) return;
    const { upgradeBtn, upBtn, star } = this;
    upgradeBtn.whenShort = null;
    upgradeBtn.shortText = star ? null : textOfMissing;
    upBtn.shortText = textOfMissing;
    if (star) upgradeBtn.label = Language.getString('public104');
  }
}

const textOfMissing = ({ tid }: Amount) =>
  Language.getString('mount03', TemplateManager.getGoodsTempsById(tid)?.name ?? '');
