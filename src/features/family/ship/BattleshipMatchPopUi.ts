/*
 * Fits the general search popup to war ships by handing it callbacks: search sends the request,
 * BATTLESHIP_ATK brings the fight, look shows the enemy, and go opens the combat with that same
 * fight.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject, Image } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { MatchPopup } from '#widgets/fights/MatchPopup';
import type { BattleshipVo } from './BattleshipManager.ts';
import { BattleshipMsgProxy } from './BattleshipMsgProxy.ts';
import { Fight } from './protocol.ts';

/** Looks for another family's ship. */
export class BattleshipMatchPopUi extends MatchPopup<BattleshipVo | undefined> {
  declare emblemImg: Image;
  declare matchImg: DisplayObject;

  constructor() {
    // Noted before the search begins, because missed compares against it. With 3 noted and 2 left
    // the last fight of the list is used; with 3 still left the result is undefined.
    const { atk_count } = App.battleahip;
    super(
      {
        search: () => BattleshipMsgProxy.sendBattleshipAtk(Fight.START),
        found: GEvent.BATTLESHIP_ATK,
        // The fight was fought all the same, and stands in the reports.
        missed: () =>
          App.battleahip.atk_count < atk_count ? App.battleahip.battleshipList.at(-1) : undefined,
        // Reads this, which exists only once super has returned, so it must not run inside the
        // parent's constructor.
        look: (fight) => {
          const { useBadge, familyname } = fight!.enemyInfoVo;
          this.emblemImg.source = IconManager.getFamilyEmblem(useBadge || 1);
          showPart(this.matchImg, false);
          return { name: familyname };
        },
        go: (fight) => App.ui.open(UIConst.BATTLESHIP_COMBAT, fight),
      },
      'BattleshipMatchPopUi',
    );
  }
}
