/*
 * Turns the template it was opened with into a part number and writes the attributes of that part,
 * at its own present level, into the label.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributesAt } from '#core/growth/attributes';
import type { UpgradeTemp } from '#core/tables/templates';
import type { Label } from '#engine';
import { showAttributes } from '#widgets/attributes/showAttributes';
import { PopUI } from '#widgets/base/PopUI';
import { hallows } from './growth.ts';

/** What a hallow gives by itself, without its lights and its skill. */
export class HallowsAttrPopui extends PopUI {
  declare attrsLab: Label;

  protected override draw(hallow?: UpgradeTemp): void {
    // The view hands over its selection, which may be undefined; the label is then left untouched.
    if (!hallow) return;
    const part = UpgradeTemplate.getSubTypeByTid(hallow.tid);
    showAttributes(this.attrsLab, attributesAt(hallows, part, App.hallows.getSelfLevel(part)));
  }
}
