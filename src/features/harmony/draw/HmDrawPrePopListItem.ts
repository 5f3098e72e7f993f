/*
 * Renders one tier of the preview: a title with its number and the count of tiers, and the list of
 * its prizes.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { poolCount, poolKey } from './rules.ts';

/** A tier with all that can be won there. */
export class HmDrawPrePopListItem extends BaseItemRenderer<{ index: number } | undefined> {
  declare gradeTxt: Label;
  declare itemList: List;

  protected override draw({ index: floor }: { index: number }): void {
    this.gradeTxt.text = Language.getString('harmony_line', floor, poolCount());
    const goods = TemplateManager.getPreviewGInfoByKey(poolKey(floor));
    // The row's index is the tier and goes on as floor, so that index can hold the place of the
    // prize.
    this.itemList.dataProvider = new ArrayCollection(
      goods.map((goodsInfo, index) => ({ goodsInfo, floor, index: index + 1 })),
    );
  }
}
