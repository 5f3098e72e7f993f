import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { PreviewList } from '#widgets/gifts/PreviewList';

/** A place by damage, and what it brings. */
export class SeasonBossAwardItem extends BaseItemRenderer<{ index: number } | undefined> {
  declare descTxt: Label;
  declare item: PreviewList;

  protected override draw({ index }: { index: number }): void {
    this.descTxt.text = Language.getString('rank67', index);
    this.item.goods = TemplateManager.getPreviewGInfo(1210, index);
  }
}
