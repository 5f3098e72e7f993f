/*
 * Draws one row of a group's prizes: the data is the group, while the step within it comes from
 * the row's own index. The second row of group 3 looks up its goods under FINALS_BOX followed by
 * _3_2.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { FINALS_BOX } from '../rules.ts';

/** How far one comes in a group of the finals, and what that brings. */
export class CrossArenaRewardItem extends BaseItemRenderer<number> {
  declare rankTxt: Label;
  declare rewardGroup: List;

  protected override draw(data: number): void {
    const row = this.itemIndex + 1;
    this.rankTxt.text = Language.getString(`crossarena43_${row}`);
    const goods = TemplateManager.getPreviewGInfoByKey(`${FINALS_BOX}_${data}_${row}`);
    this.rewardGroup.dataProvider = new ArrayCollection(goods);
  }
}
