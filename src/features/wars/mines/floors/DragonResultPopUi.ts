/*
 * Shows the picture and the words that fit the outcome handed to draw, then waits for a tap on the
 * confirm button. Leaving first returns from the map of the fight, if that is still the scene,
 * then dispatches the event to check the time, and disposes of the pop-up last.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { Outcome } from '../protocol.ts';

const TEXTS: Readonly<Record<number, 'dragoncraft70' | 'mines_raided' | 'mines_late' | undefined>> = {
  [Outcome.LOST]: 'dragoncraft70',
  [Outcome.RAIDED]: 'mines_raided',
  [Outcome.LATE]: 'mines_late',
};

/** How an attack on a mine has ended. It leads back from the map of the fight. */
export class DragonResultPopUi extends PopUI {
  declare resultImg: Image;
  declare textLabel: Label;
  declare confirmBtn: Button;

  protected override draw(type = 0): void {
    const isLost = type === Outcome.LOST;
    this.resultImg.source = isLost ? 'relic/broken-pottery.png' : 'relic/mine-wagon.png';
    // An outcome that TEXTS lacks falls back to 'dragoncraft79', together with the wagon picture.
    this.textLabel.text = Language.getString(TEXTS[type] ?? 'dragoncraft79');
  }

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.NONE_BLOCKGOUND);
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.leave, this);
  }

  private leave(): void {
    // A free mine is taken without a fight, and then there is no map to return from.
    if (App.scene.sceneType === StaticData.DRAGON_DOOR_ID) App.scene.resultsReturn();
    DispatcherManager.dispatch(GEvent.DRAGON_CRAFT_CHECK_TIME);
    this.dispose();
  }
}
