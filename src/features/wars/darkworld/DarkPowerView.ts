import { App } from '#core/App';
import { EffectData } from '#core/tables/EffectData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, type Label, registerPart } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { BubbleBar } from '#widgets/dialogs/BubbleBar';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';

/** Beyond that it makes no difference. */
const MOST = 200;
const BUBBLE = { radius: 69, surface: 11 } as const;

/** The player's dark power in a flask, measured with a shadow. A tap explains it. */
export class DarkPowerView extends BaseUI {
  declare supBar: BubbleBar;
  declare supLab: Label;

  override initView(): void {
    this.supBar.setData(BUBBLE.radius, EffectData.LANFANG, EffectData.LANFANG_MIAN, BUBBLE.surface);
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(
        UIConst.MONSTER_CAMP,
        CelebrityPopup,
        Language.getString('dark_title'),
        Language.getString('dark_power_rules'),
      ),
    );
  }

  /** In percent of the shadow, and how full the flask is. */
  show(power: number, progress: number): void {
    this.completeSkin();
    this.supBar.progress = progress;
    this.supLab.text =
      power > MOST ? Language.getString('public096_1', MOST) : Language.getString('public096', power);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    DarkPowerView: DarkPowerView;
  }
}

registerPart('DarkPowerView', DarkPowerView);
