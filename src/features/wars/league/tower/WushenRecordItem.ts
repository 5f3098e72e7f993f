import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** Who has beaten the boss of a storey. */
export class WushenRecordItem extends BaseItemRenderer<RankVO> {
  declare descTxt: Label;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const { name, score } = this.data;
    this.descTxt.textFlow = parseMarkup(
      Language.getString('kunlun13', name, Language.getString('302', score)),
    );
  }
}
