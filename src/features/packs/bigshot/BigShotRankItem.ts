/*
 * Draws one place of a ranking, held or vacant, and gives the first three a coloured edge.
 */
import { needText } from '#activities/draws/placeNeeds';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import type { Rectangle } from '#engine';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';

/** A place, who holds it, and what it brings. */
export interface Standing {
  bagVo: FunnyBagData;
  /**
   * Missing when nobody holds the place; the reward is shown all the same.
   */
  rankVo?: RankVO;
  place: number;
}

/** Gold, silver and bronze. */
const EDGES = [0xf2c14e, 0xc9d3dc, 0xc98a54];

/** A place among the big shots. */
export class BigShotRankItem extends RankRow<Standing> {
  declare edge: Rectangle;

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    // Place 1 takes index 0. Place 4 asks for index 3, gets undefined, and so hides the edge.
    const color = EDGES[this.lookOf(this.data).place - 1];
    this.edge.visible = color !== undefined;
    if (color) this.edge.lineColor = color;
  }

  /**
   * Without a holder, player and value stay undefined and the number comes from the row's own
   * place.
   */
  protected override lookOf({ bagVo, rankVo, place }: Standing): RankPlace {
    return {
      place: rankVo?.rank ?? place,
      player: rankVo,
      value: rankVo && Language.getString('bigshot8', rankVo.score),
      need: needText(bagVo),
      goods: bagVo.getGoods(),
    };
  }
}
