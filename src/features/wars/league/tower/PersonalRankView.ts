/*
 * Sets up the shared ranking page for players: which ranking it asks for, which prizes it previews
 * and how it words the own place.
 */
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { PLACES, Preview } from '../rules.ts';
import { WushenRankPage } from './WushenRankPage.ts';

/** The best climbers. */
export class PersonalRankView extends WushenRankPage {
  protected override readonly type = RankType.wushenta_personal;
  protected override readonly preview = Preview.PLAYERS;

  override initView(): void {
    super.initView();
    this.descTxt.text = Language.getString('kunlun04');
  }

  protected override ownTexts(place: number, score: number): readonly [string, string] {
    // A place beyond the list is shown as the limit with a plus, and place 0 counts as having
    // none.
    const shown = place > PLACES ? `${PLACES}+` : place;
    return [
      place ? Language.getString('rank0', shown) : Language.getString('public042'),
      Language.getString('funny17', score),
    ];
  }
}
