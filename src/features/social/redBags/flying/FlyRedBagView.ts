import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { StageManager } from '#core/time/StageManager';
import { Events, type Image, type Label, leavePicture, motion } from '#engine';
import { TipPopManager } from '#hud/notices/TipPopManager';
import { TopBulletinBar } from '#hud/notices/TopBulletinBar';
import { SceneType } from '#scene/SceneType';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { Find } from './FlyRedBagManager.ts';
import { showGivers } from './givers.ts';

/** Pixels in a sixtieth of a second: it is there for nine seconds. */
const PACE = 0.5;
/** The columns of buttons at both sides. It comes and goes beside them, not below them. */
const BUTTONS = 66;
/** Pixels, and sixtieths of a second. */
const FADE = 30;
const WIDTH = 96;
/** Between the names and the ends of their plate. */
const PADDING = 9;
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
  /** How much of it is seen, as far as others leave it the place. */
  private presence = 0;

  /** Sets off beside the buttons at the right. */
  fly(find: Find): void {
    this.find = find;
    LayerManager.instance.addToLayer(this, LayerManager.SCENE);
    this.update();
    this.way = this.start;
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

  /** It waits while the player is busy elsewhere, and fades while something is announced where it flies. */
  private drift(): void {
    const { isFighting, isTelling, isHeld } = App.announcements;
    const { steps } = App.enterFrame;
    this.visible = App.scene.sceneType === SceneType.CHAPTER && !App.ui.existUI && !isFighting;
    if (!this.visible) {
      this.presence = 0;
      return;
    }
    const isAlone = !(isTelling || isHeld || TipPopManager.instance.isTelling);
    this.presence = Math.min(1, Math.max(0, this.presence + (isAlone ? steps : -steps) / FADE));
    if (isAlone) {
      TopBulletinBar.instance.giveWay();
      this.way -= PACE * steps;
    }
    this.x = this.way;
    this.y = HEIGHT + SWAY.way * Math.sin(this.way / SWAY.width);
    this.alpha = Math.min(this.presence, (this.start - this.way) / FADE, (this.way - this.goal) / FADE);
    if (this.way <= this.goal) this.dispose();
  }

  /** Beside the buttons at the left, which stay in the middle of a wide screen. */
  private get goal(): number {
    return BUTTONS + this.overhang + Math.max(0, StageManager.stageWidth - StageManager.COLUMN) / 2;
  }

  /** The names of two who marry reach beyond the bag at both sides. */
  private get overhang(): number {
    return Math.max(0, this.nameLab.width / 2 + PADDING - WIDTH / 2);
  }

  private get start(): number {
    return StageManager.stageWidth - this.goal - WIDTH;
  }

  private __catchHandler(): void {
    const bag = this.find();
    if (bag) App.FlyRedBag.catchBag(bag);
    if (motion.isWanted) leavePicture(this, App.layer.sceneLayer, BURST.look, BURST);
    this.dispose();
  }
}
