import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { StageManager } from '#core/time/StageManager';
import { Events, type Image, type Label, leavePicture, motion } from '#engine';
import { TopBulletinBar } from '#hud/notices/TopBulletinBar';
import { SceneType } from '#scene/SceneType';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { Find } from './FlyRedBagManager.ts';
import { showGivers } from './givers.ts';

/** Pixels in a sixtieth of a second: it crosses the map in ten seconds. */
const PACE = 0.95;
/** Above the heads of the fighters. */
const HEIGHT = 98;
const SWAY = { way: 6, width: 50 };
/** How much larger a richer bag is. */
const GROWS = 0.12;
const BURST = { look: { scale: 1.4, alpha: 0 }, ms: 240 };

/** A red bag that drifts over the map. Whoever taps it has a share, if he was quick enough. */
export class FlyRedBagView extends BaseUI {
  declare bagImg: Image;
  declare headCell1: HeadCell;
  declare headCell2: HeadCell;
  declare nameLab: Label;
  private find: Find = () => undefined;
  /** How far it is. On the screen it stands at whole pixels, between which it would come to a halt. */
  private way = 0;

  /** Sets off from the right edge. */
  fly(find: Find): void {
    this.find = find;
    LayerManager.instance.addToLayer(this, LayerManager.SCENE);
    this.way = StageManager.stageWidth;
    this.update();
    this.drift();
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__catchHandler, this);
    this.listen(GEvent.FLY_RED_BAG, this.update);
    App.enterFrame.registeEnterFrame2(this.drift, this);
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame2(this.drift, this);
  }

  private update(): void {
    const bag = this.find();
    if (!bag || bag.get) {
      this.dispose();
      return;
    }
    showGivers(this, bag);
    this.bagImg.scaleX = this.bagImg.scaleY = 1 + GROWS * (bag.level - 1);
  }

  /** It waits while the player is busy elsewhere. */
  private drift(): void {
    this.visible =
      App.scene.sceneType === SceneType.CHAPTER && !App.ui.existUI && !App.announcements.isFighting;
    if (!this.visible) return;
    TopBulletinBar.instance.giveWay();
    this.way -= PACE * App.enterFrame.steps;
    this.x = this.way;
    this.y = HEIGHT + SWAY.way * Math.sin(this.way / SWAY.width);
    if (this.way < -this.width) this.dispose();
  }

  private __catchHandler(): void {
    const bag = this.find();
    if (bag) App.FlyRedBag.catchBag(bag);
    if (motion.isWanted) leavePicture(this, App.layer.sceneLayer, BURST.look, BURST);
    this.dispose();
  }
}
