/*
 * Shows the ranking of the garden with the prizes for each place, and lets the player ask for a
 * fresh list. The board draws the rows; this window supplies the texts and looks up the goods. The
 * time and the best score both come from the list last received.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GApp } from '#core/GApp';
import { msgTip } from '#core/globals';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { LEAST_SCORE, PLACES, prizeKey } from './places.ts';

const RANK = RankType.eliminate_rank;
/** Milliseconds after which the list may be asked for again. */
const AGE = 10_000;

/** Who has most points in the garden. */
export class EliminateRankFrame extends PopUI {
  declare board: RankBoard;
  declare descLab: Label;
  declare refreshBtn: Button;

  override initEvent(): void {
    this.refreshBtn.addEventListener(Events.TOUCH_TAP, () => {
      const { rtime } = this.standing ?? {};
      // A list that has never come has no time and is asked for at once. One that is 4 seconds old
      // only brings a notice, and from 10 seconds on it is asked for again.
      if (rtime !== undefined && GApp.timer - rtime < AGE) msgTip(Language.getString('mine44'));
      else RankMsgProxy.sendGeneralRank(RANK);
    });
  }

  override initData(): void {
    this.descLab.textFlow = Language.getFlow('elim6', LEAST_SCORE);
    this.board.show(RANK, {
      general: true,
      places: PLACES,
      value: (score) => Language.getString('421', score),
      // The prizes depend on the best score as well as on the place, so the same place can bring
      // other goods once the leader has more points.
      goods: (place) => TemplateManager.getPreviewGInfoByKey(prizeKey(place, this.bestScore)),
      // Place 0 means unranked and is shown as the last place with a plus sign.
      own: (place, score) =>
        `${Language.getString('rank0', place || `${PLACES}+`)}   ${Language.getString('funny17', score)}`,
    });
  }

  private get standing() {
    return App.rank.getGeneralRankByType(RANK);
  }

  /**
   * The score of the first entry, or 0 while there is no list or an empty one.
   */
  private get bestScore(): number {
    return this.standing?.rank?.[0]?.score ?? 0;
  }
}
