import { PopUI } from '#widgets/base/PopUI';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { FAIRYLAND_RANK } from '../rules.ts';

const PLACES = 20;
const BOX = 595;

/** The week's ranking, with a box for each place. */
export class FairylandRankPopUi extends PopUI {
  declare board: RankBoard;

  constructor() {
    super('FairylandRankPopUi');
  }

  override initData(): void {
    const box = (place: number) => new BoxFrame('BoxFrame').show(BOX, 1, place, place);
    this.board.show(FAIRYLAND_RANK, { places: PLACES, box });
  }
}
