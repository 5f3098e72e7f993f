/*
 * Fills the shared result frame from what App.campaign holds about the finished team copy, then
 * adds the head and name of the best player. It draws again on MAP_RESULT, because the map's
 * observer adds the goods of a win only when that result is handled, which can be after this frame
 * has opened.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { ComputeFormula } from '#scene/formulas/ComputeFormula';
import type { HeadCell } from '#widgets/base/HeadCell';
import { ResultFrame } from '#widgets/results/ResultFrame';

/** The end of a team copy: the wave that all have reached, the best of them, and what it has brought. */
export class ResultsYmgFrame extends ResultFrame {
  declare headCell: HeadCell;
  declare mvpLab: Label;
  /**
   * Taken once at construction, so a later redraw keeps the same way back.
   */
  private readonly wayHome = App.scene.wayHome();

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.MAP_RESULT, this.initData);
  }

  override initData(): void {
    const { ymgPass, ymgAvgPass, ymgMvpName, ymgMvpHead, ymgMvpSex, goodsList } = App.campaign;
    this.result = {
      title: Language.getString('fight_won'),
      won: true,
      goods: [...goodsList],
      text: Language.getString('results01', ComputeFormula.ymgSkipPass(ymgPass, ymgAvgPass)),
      next: this.wayHome,
    };
    super.initData();
    if (!this.initFinish) return;
    // A head or sex that is missing or zero falls back to 1.
    this.headCell.setHeadData(Number(ymgMvpHead) || 1, 0, ymgMvpSex || 1);
    this.mvpLab.text = Language.getString('team_mvp', ymgMvpName);
  }
}
