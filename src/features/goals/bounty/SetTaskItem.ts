/*
 * Shows one bounty template as a list row by its title alone, once the row is built and filled.
 */
import type { BountyTemp } from '#core/tables/templates';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A bounty that can be published. */
export class SetTaskItem extends BaseItemRenderer<BountyTemp> {
  declare nameLab: Label;

  override dataChanged(): void {
    if (this.initFinish && this.data) this.nameLab.text = this.data.title;
  }
}
