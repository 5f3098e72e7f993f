import { App } from '#core/App';
import { contributions } from '#core/contributions';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { Doors } from '#hud/base/doors';
import { waysToGrow } from '#hud/base/growing';
import { type FightResult, ResultFrame } from '#widgets/results/ResultFrame';
import { afterReading } from './afterReading.ts';

declare module '#core/contributions' {
  interface Feature {
    /** Runs after a lost fight, unless the player has left for a screen that makes him stronger. */
    afterDefeat?: () => void;
  }
}

/** The end of a fight that was lost, and what the player can do about it. */
export class FightingLoseFrame extends ResultFrame {
  declare gearBtn: Button;
  declare skillBtn: Button;
  declare forgeBtn: Button;
  declare immBtn: Button;

  static openFightLoseFrame(): void {
    const result = FightingLoseFrame.result();
    const next = App.scene.wayHome();
    afterReading({ ...result, next }, () => App.ui.popup(null, FightingLoseFrame, result));
  }

  protected static result(goods: readonly GoodsInfo[] = []): FightResult {
    const home = App.scene.wayHome();
    return {
      title: Language.getString('fight_lost'),
      text: Language.getString('fight_lost_advice'),
      goods,
      next() {
        home();
        for (const follow of contributions('afterDefeat')) follow();
      },
    };
  }

  override initEvent(): void {
    super.initEvent();
    const left = () => {
      App.ui.forgetWayBack(App.scene.mapId);
      this.result = { ...this.result, next: App.scene.wayHome() };
      this.leave();
    };
    new Doors(this, waysToGrow, { left });
  }
}
