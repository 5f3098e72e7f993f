import { BagRow } from '#activities/BagRow';
import { Language } from '#core/text/Language';

/** Something that the smith can make of iron. */
export class ComposeTargetItem extends BagRow {
  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish) this.actionBtn.label = Language.getString('compose_make');
  }
}
