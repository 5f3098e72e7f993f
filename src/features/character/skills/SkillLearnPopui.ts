/*
 * Shows a skill's icon and name in the top layer, over slowly turning rays, and takes no touches.
 * It ends by itself, either when its time is up or earlier, when a frame opens over the map. A
 * handler on every frame turns the rays and follows the place of the news line; removeEvent takes
 * it off again.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { later } from '#core/time/later';
import type { Image, Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';

const LASTS = 3000;
/** Degrees a frame. */
const TURN = 3;

/** Shows a newly learnt skill for a moment. */
export class SkillLearnPopui extends PopUI {
  declare lightImg: Image;
  declare iconImg: ImageIcon;
  declare nameLab: Label;
  /**
   * Fixed at creation: a line that starts while a frame is open isn't ended by that frame.
   */
  private readonly isOnMap = !App.ui.existUI;

  constructor() {
    super('SkillLearnPopui');
    // The height is set by hand from here on, so centring has to be off.
    this.verticalCenter = undefined;
    this.y = App.announcements.line.place;
    this.touchEnabled = this.touchChildren = false;
  }

  override initEvent(): void {
    App.enterFrame.registeEnterFrame(this.turn, this);
    later(this, LASTS, () => GObj.disposeObject(this));
  }

  protected override draw(skill: UpgradeTemp): void {
    this.iconImg.source = IconManager.getSkillIconById(UpgradeTemplate.getIconIdByTid(skill.tid));
    this.nameLab.text = skill.name ?? '';
  }

  /** The fight goes on behind it. */
  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP);
  }

  override removeEvent(): void {
    // Needs the same method and owner as the registration, or the handler would stay on.
    App.enterFrame.unRegisteEnterFrame(this.turn, this);
    DispatcherManager.dispatch(GEvent.ARROW_ONEKEY);
  }

  /** It stands where all news pass, also when a frame closes meanwhile. One that opens isn't covered. */
  private turn(): void {
    if (this.isOnMap && App.ui.existUI) {
      // Return at once after this, since the rest works on parts of the disposed view.
      GObj.disposeObject(this);
      return;
    }
    this.lightImg.rotation += TURN;
    this.y = App.announcements.line.place;
  }
}
