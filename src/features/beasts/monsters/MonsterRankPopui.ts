/*
 * Shows the ranking of parades, and below it either the button to start one or a line that says
 * why there is none. What the player may do is read from App.monster, and read again whenever
 * MONSTER_GROUP_UPDATE is raised.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { OCCASIONS } from '#hud/task/occasions';
import { dots } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { PARADE_RANK } from './growth.ts';

/** Whose monsters are the best. The first ones may let theirs march past everybody. */
export class MonsterRankPopui extends PopUI {
  declare board: RankBoard;
  declare paradeBtn: Button;
  declare paradeLab: Label;

  override initEvent(): void {
    this.paradeBtn.addEventListener(Events.TOUCH_TAP, OCCASIONS.paradeBtn.open);
    dots(this, {
      on: this.paradeBtn,
      rule: () => App.monster.mayParade,
      events: [GEvent.MONSTER_GROUP_UPDATE],
    });
    this.listen(GEvent.MONSTER_GROUP_UPDATE, this.showRight);
  }

  override initData(): void {
    this.board.show(PARADE_RANK, {
      heads: true,
      value: (score) => Language.getString('monster02', score),
    });
    this.showRight();
  }

  private showRight(): void {
    const { mayParade, yRank } = App.monster;
    const places = Number(TemplateManager.getConfigValue(ConfigConst.MONSTER_DRIFT_RANK_N)) || 0;
    // Unlike mayParade this leaves out the parades still to be had, which tells two refusals
    // apart. With 3 places, rank 2 and one parade left the button shows; with none left the line
    // speaks of tomorrow; rank 5, or 0 for no rank, gets the line about the best 3.
    const isBest = yRank > 0 && yRank <= places;
    this.paradeLab.text = isBest
      ? Language.getString('beasties_tomorrow')
      : Language.getString('beasties_best', places);
    showPart(this.paradeBtn, mayParade);
    showPart(this.paradeLab, !mayParade);
  }
}
