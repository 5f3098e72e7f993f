/*
 * Opens a damage ranking of ten places, leaving the rows to the board and adding the prize of each
 * place for the boss whose index it was given.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { PopUI } from '#widgets/base/PopUI';
import { asDamage, type RankBoard } from '#widgets/goals/RankBoard';
import { placePrize, REBORN_DAMAGE } from './scene.ts';

const SHOWN = 10;

/** Who has hurt a boss most, and what each place brings. */
export class TurnupBossRankFrame extends PopUI {
  declare board: RankBoard;

  protected override draw(boss = 0): void {
    this.board.show(REBORN_DAMAGE, {
      places: SHOWN,
      value: asDamage,
      goods: (place) => TemplateManager.getPreviewGInfoByKey(placePrize(boss, place)),
    });
  }
}
