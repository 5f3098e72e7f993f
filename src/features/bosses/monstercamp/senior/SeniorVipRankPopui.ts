/*
 * Shows the damage ranking of one senior layer through the shared `RankBoard`. It draws what
 * `App.monsterCamp` already holds and again on each SENIOR_VIP_BOSS event, without sending a
 * request.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { PopUI } from '#widgets/base/PopUI';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { asDamage, type RankBoard } from '#widgets/goals/RankBoard';
import { PLACE_BOX } from './rules.ts';

const SHOWN = 10;

/** Who has hurt a senior boss most in its last fight, and what each place brings. */
export class SeniorVipRankPopui extends PopUI {
  declare board: RankBoard;

  /**
   * The layer is undefined if no boss was chosen when the pop-up was opened, and then the first
   * one is shown.
   */
  protected override draw(layer = 1): void {
    this.board.show(RankType.boss_damage, {
      places: SHOWN,
      value: asDamage,
      box: (place) => GObj.create(BoxFrame).show(PLACE_BOX, null, place, place, null, layer),
      ask: (view, _type, take) => {
        const show = () => {
          const list = App.monsterCamp.senior_vip_ranks[layer] ?? [];
          // Ids are compared as text, so 12 and '12' match. A player outside the list gets neither
          // place nor score.
          const own = list.find(({ uid }) => String(uid) === String(App.playerVo.uid));
          take({ list, place: own?.rank, score: own?.score });
        };
        view.listen(GEvent.SENIOR_VIP_BOSS, show);
        show();
      },
    });
  }
}
