/*
 * Shows two buttons at the right edge of the garden, one for the rules and one for leaving.
 * Leaving takes two steps: a question that names what the player would miss, and on his yes the
 * change to the chapter scene. What the visit has earned is shown by MapLeisureObiter when the
 * scene is disposed, not from here.
 */
import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { HelpType } from '#core/tables/HelpType';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { popupFrom } from '#widgets/base/popupFrom';
import { SidePanel } from '#widgets/base/SidePanel';
import { Alert } from '#widgets/dialogs/Alert';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';

/** In the garden: its rules, and the way home. */
export class LeisureHelpBar extends SidePanel {
  declare helpBtn: Button;
  declare exitBtn: Button;

  constructor() {
    super('LeisureHelpBar');
    this.right = 8;
    this.bottom = 300;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initEvent(): void {
    this.onTap(this.helpBtn, () => popupFrom(this, HelpDescFrame, HelpType.LEISURE));
    this.exitBtn.addEventListener(Events.TOUCH_TAP, this.__exitHandler, this);
  }

  /** Whoever leaves reads what he misses. */
  private __exitHandler(): void {
    const { isInAnswerTime } = App.leisure;
    // The order matters, because the hours for questions lie within a stretch of double pay in
    // content.ts. At 18:35 both hold and leisure17 is shown, at 18:50 it is leisure12, and at
    // 20:00 leisure13.
    const text = isInAnswerTime ? 'leisure17' : App.leisure.doubleProfitTime() ? 'leisure12' : 'leisure13';
    Alert.show2({
      text: Language.getString(text),
      confirmCall: () => {
        App.taskBar.autoTaskState = false;
        App.scene.enterChapter();
      },
    });
  }
}
