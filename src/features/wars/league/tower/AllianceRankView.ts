/*
 * Turns the shared ranking page into the one for leagues by giving it a rank type, a reward
 * preview and its own texts.
 */
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { Preview } from '../rules.ts';
import { WushenRankPage } from './WushenRankPage.ts';

/** The leagues whose members have climbed best together. */
export class AllianceRankView extends WushenRankPage {
  protected override readonly type = RankType.wushenta_league;
  protected override readonly preview = Preview.LEAGUES;

  override initView(): void {
    super.initView();
    this.descTxt.text = Language.getString('kunlun05');
  }

  protected override ownTexts(place: number, score: number): readonly [string, string] {
    // Place 0 means that the league is unranked, so it gets a text without a number; the score is
    // shown either way.
    return [
      place ? Language.getString('kunlun14', place) : Language.getString('public042'),
      Language.getString('kunlun15', score),
    ];
  }
}
