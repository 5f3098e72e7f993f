/*
 * Adds to the common draw page a button that opens the rankings of its own activity.
 */
import { DrawPage } from '#activities/draws/DrawPage';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { FunnyTreasureRankFrame } from './FunnyTreasureRankFrame.ts';

/** A draw whose players, and whose servers, race for places. */
export abstract class RankedDrawPage extends DrawPage {
  declare rankBtn: Button;

  override initEvent(): void {
    super.initEvent();
    // The id and type arrive in the frame's `draw`; the record is read at the tap.
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.FUNNY, FunnyTreasureRankFrame, null, this.record?.id, this.row.type),
    );
  }
}
