/*
 * Shows two rankings of the sword tower in one window, by floor and by merit. Both boards are
 * filled when the window gets its data, and the two buttons then only switch which one is seen.
 */
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { RankBoard } from '#widgets/goals/RankBoard';

const PLACES = 20;
/** The ranking that doesn't show. */
const DIMMED = 0.5;

/** Who stands highest in the sword tower, and who was the best company. */
export class SwordRaidsRankPopui extends PopUI {
  declare crossBtn: Button;
  declare moodsBtn: Button;
  declare crossBoard: RankBoard;
  declare moodsBoard: RankBoard;

  override initEvent(): void {
    this.crossBtn.addEventListener(Events.TOUCH_TAP, () => this.choose(true));
    this.moodsBtn.addEventListener(Events.TOUCH_TAP, () => this.choose(false));
  }

  override initData(): void {
    // Each board gets its own wording for the value, as one counts floors and the other merit.
    this.crossBoard.show(RankType.sword_cross, {
      places: PLACES,
      value: (floor) => Language.getString('sword11_2', floor),
    });
    this.moodsBoard.show(RankType.sword_moods, {
      places: PLACES,
      value: (merit) => Language.getString('sword11', merit),
    });
    // The window opens with the floors, which also sets the buttons' look from the start.
    this.choose(true);
  }

  /**
   * Exactly one board shows, and the button of the other is dimmed as the one left to choose.
   */
  private choose(isCross: boolean): void {
    showPart(this.crossBoard, isCross);
    showPart(this.moodsBoard, !isCross);
    this.crossBtn.alpha = isCross ? 1 : DIMMED;
    this.moodsBtn.alpha = isCross ? DIMMED : 1;
  }
}
