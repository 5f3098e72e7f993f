/*
 * Fills the ranking popup: the board gets the score text, the least honour and the goods for each
 * of 20 places.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { PopUI } from '#widgets/base/PopUI';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { LEAST, rankPrize } from './rules.ts';

const PLACES = 20;

/** Whom the fairies honour most, and what each place brings. */
export class FairyHonourRankPopUi extends PopUI {
  declare board: RankBoard;

  override initData(): void {
    this.board.show(RankType.FAIRY_HONOUR_RANK, {
      places: PLACES,
      value: (score) => Language.getString('421', score),
      need: () => Language.getString('place_from', LEAST),
      // The key names the place's tier, and the server pays by the same `rankPrize`, so preview
      // and prize agree.
      goods: (place) => TemplateManager.getPreviewGInfoByKey(rankPrize(place)),
    });
  }
}
