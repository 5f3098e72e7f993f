import { App } from '#core/App';
import { contributions } from '#core/contributions';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { isFrameOpen } from '#core/gates/frameCheck';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { type Door, Doors } from '#hud/base/doors';
import type { RedRule } from '#redpoint/anyRed';
import { type FightResult, ResultFrame } from '#widgets/results/ResultFrame';

declare module '#core/contributions' {
  interface Feature {
    /** Runs after a lost fight, unless the player has left for a screen that makes him stronger. */
    afterDefeat?: () => void;
  }
}

const way = (open: ScreenId, label: string, art: string, dot: RedRule): Door => ({
  open,
  label,
  art,
  dot,
  show: () => isFrameOpen(open),
});

/** Where a player grows stronger. */
const WAYS = {
  gearBtn: way(UIConst.ROLE, 'way_gear', 'role_json.sword_png', 'checkRoleRedPoint'),
  skillBtn: way(UIConst.SEALEDBOOK, 'way_skills', 'role_json.skill_png', 'checkSkillRedPoint'),
  forgeBtn: way(UIConst.STORE, 'way_forge', 'role_json.anvil_png', 'checkStoreRedPoint'),
  immBtn: way(UIConst.CELESTIAL, 'way_companions', 'role_json.companion_png', 'checkImmortalRedPoint'),
};

/** The end of a fight that was lost, and what the player can do about it. */
export class FightingLoseFrame extends ResultFrame {
  declare gearBtn: Button;
  declare skillBtn: Button;
  declare forgeBtn: Button;
  declare immBtn: Button;

  static openFightLoseFrame(): void {
    App.ui.popup(null, FightingLoseFrame, FightingLoseFrame.result());
  }

  protected static result(goods: readonly GoodsInfo[] = []): FightResult {
    return {
      title: Language.getString('fight_lost'),
      text: Language.getString('fight_lost_advice'),
      goods,
      next() {
        App.scene.resultsReturn();
        for (const follow of contributions('afterDefeat')) follow();
      },
    };
  }

  override initEvent(): void {
    super.initEvent();
    const left = () => {
      App.ui.forgetWayBack(App.scene.mapId);
      this.result = { ...this.result, next: () => App.scene.resultsReturn() };
      this.__closeHandler();
    };
    new Doors(this, WAYS, { left });
  }
}
