/*
 * Draws one row of a tower ranking: the place, the name and the score.
 */
import { Language } from '#core/text/Language';
import type { Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPlace } from '#widgets/goals/showPlace';
import type { TowerPlace } from './WushenRankPage.ts';

/** A place, who holds it, and with how much. */
export class AllianceRankItem extends BaseItemRenderer<TowerPlace> {
  declare rankImg: Image;
  declare rankTxt: Label;
  declare nameTxt: Label;
  declare scoreTxt: Label;

  protected override draw({ name, score = 0 }: TowerPlace): void {
    // The place comes from the row's position, so index 0 shows as 1 and the list must arrive
    // already sorted.
    showPlace({ rankImg: this.rankImg, rankLab: this.rankTxt }, this.itemIndex + 1);
    // An empty name gets the substitute text too, not just a missing one.
    this.nameTxt.text = name || Language.getString('rank10');
    this.scoreTxt.text = Language.getString('421', score);
  }
}
