import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { WAVE_RANK } from './rules.ts';

/** Rankings of the week, by the numbers under which they open: families at the ark, and those who go to war. */
const BOARDS = {
  1: { type: WAVE_RANK, title: 'ark_families', value: 'ark_wave' },
  3: { type: RankType.ICE_FIRE_PERSON_RANK, title: 'ark_fighters', value: 'ark_points' },
} as const;

export class DemonsInvadeRankPopUi extends PopUI {
  declare titleLab: Label;
  declare board: RankBoard;
  private kind: keyof typeof BOARDS = 3;

  protected override draw(kind?: unknown): void {
    this.kind = kind === 1 ? 1 : 3;
    const { type, title, value } = BOARDS[this.kind];
    this.titleLab.text = Language.getString(title);
    this.board.show(type, { value: (score) => Language.getString(value, NumberUtil.goodsCount(score)) });
  }
}
