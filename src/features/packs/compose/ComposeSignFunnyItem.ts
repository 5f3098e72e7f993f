/*
 * Adds a day label to a general bag row, taken from the bag's own text if there is one and from
 * the day's number otherwise.
 */
import { BagRow } from '#activities/BagRow';
import { BagStatus } from '#activities/records';
import { words } from '#activities/words';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';

/** What waits for a day. */
export class ComposeSignFunnyItem extends BagRow {
  declare dayLab: Label;

  override dataChanged(): void {
    super.dataChanged();
    const { data: bag } = this;
    if (!this.initFinish || !bag) return;
    this.dayLab.text = words(bag.p4) || Language.getString('compose_day', bag.totalFinish);
    // Progress is shown only while a bag with a goal is still unmet.
    for (const part of [this.proBar, this.proLab])
      showPart(part, bag.status === BagStatus.UNMET && !!bag.totalFinish);
  }
}
