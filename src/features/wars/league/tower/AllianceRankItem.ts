import { Language } from '#core/text/Language';
import type { Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { TowerPlace } from './WushenRankPage.ts';

const MEDALS = 3;

/** A place, who holds it, and with how much. */
export class AllianceRankItem extends BaseItemRenderer<TowerPlace> {
  declare rankImg: Image;
  declare rankTxt: Label;
  declare nameTxt: Label;
  declare scoreTxt: Label;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const place = this.itemIndex + 1;
    const hasMedal = place <= MEDALS;
    const { name, score = 0 } = this.data;
    this.rankImg.source = hasMedal ? `widget_json.widget_icon_rank${place}_png` : null;
    this.rankTxt.text = hasMedal ? '' : String(place);
    this.nameTxt.text = name || Language.getString('rank10');
    this.scoreTxt.text = Language.getString('421', score);
  }
}
