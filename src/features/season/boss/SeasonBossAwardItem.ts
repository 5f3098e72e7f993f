import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { PreviewList } from '#widgets/gifts/PreviewList';

interface Tier {
  /** The first place, which the prize is known by. */
  index: number;
  places: string;
}

/** Places by damage, and what they bring. */
export class SeasonBossAwardItem extends BaseItemRenderer<Tier | undefined> {
  declare descTxt: Label;
  declare item: PreviewList;

  protected override draw({ index, places }: Tier): void {
    this.descTxt.text = Language.getString('rank67', places);
    this.item.goods = TemplateManager.getPreviewGInfo(1210, index);
  }
}
