/*
 * Hands the ranking to a shared board, together with functions that write a score, build the box
 * of a place and tell whether a place has one.
 */
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { PopUI } from '#widgets/base/PopUI';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { FAIRYLAND_RANK } from '../rules.ts';

const PLACES = 20;
const BOX = 595;
const UNPRIZED = 4;

interface FairylandPlace extends RankVO {
  /** 4 for a place that brings nothing. */
  p1?: number;
}

/** The week's ranking, with a box for each place. */
export class FairylandRankPopUi extends PopUI {
  declare board: RankBoard;

  override initData(): void {
    const box = (place: number) => new BoxFrame('BoxFrame').show(BOX, 1, place, place);
    this.board.show(FAIRYLAND_RANK, {
      places: PLACES,
      value: (score) => Language.getString('511', score),
      box,
      // Only the value 4 takes the box away; a record without p1 still has one.
      hasBox: ({ p1 }: FairylandPlace) => p1 !== UNPRIZED,
    });
  }
}
