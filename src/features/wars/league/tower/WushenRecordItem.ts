/*
 * Fills one row of the records with a name and its score, set as a text flow because `league_beat`
 * is read through getFlow.
 */
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** Who has beaten the boss of a storey. */
export class WushenRecordItem extends BaseItemRenderer<RankVO> {
  declare descTxt: Label;

  protected override draw({ name, score }: RankVO): void {
    this.descTxt.textFlow = Language.getFlow('league_beat', name, score);
  }
}
