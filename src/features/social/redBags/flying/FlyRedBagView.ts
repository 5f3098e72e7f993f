import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { StageManager } from '#core/time/StageManager';
import { Events, type Image, type Label, leavePicture, motion } from '#engine';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { TopToolsBar } from '#hud/top/TopToolsBar';
import { SceneType } from '#scene/SceneType';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { Find } from './FlyRedBagManager.ts';
import { showGivers } from './givers.ts';

/** Sixtieths of a second for which it is there, and in which it comes and goes. */
const STAYS = 540;
const FADE = 30;
/** From the edge of the screen, or beside the column of buttons where that leaves no room below it. */
const EDGE = 4;
const BESIDE_BUTTONS = 92;
const SWAY = { way: 5, steps: 40 };
/** How much larger a richer bag is. */
const GROWS = 0.12;
const BURST = { look: { scale: 1.4, alpha: 0 }, ms: 240 };

/** A red bag that hangs beside the fight for a while. Whoever taps it has a share, if he was quick enough. */
export class FlyRedBagView extends BaseUI {
  declare bagImg: Image;
  declare headCell1: HeadCell;
  declare headCell2: HeadCell;
  declare nameLab: Label;
  private find: Find = () => undefined;
  /** How long it was to be seen. */
  private age = 0;

  fly(find: Find): void {
    this.find = find;
    LayerManager.instance.addToLayer(this, LayerManager.SCENE);
    this.update();
    this.hang();
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__catchHandler, this);
    this.listen(GEvent.FLY_RED_BAG, this.update);
    App.enterFrame.registeEnterFrame2(this.hang, this);
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame2(this.hang, this);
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

  /** It waits while the player is busy elsewhere, and for the bars, between which it has its place. */
  private hang(): void {
    const { isFighting, isHeld } = App.announcements;
    const isFree = App.scene.sceneType === SceneType.CHAPTER && !App.ui.existUI && !isFighting && !isHeld;
    this.visible = isFree && TopToolsBar.instance.initFinish && TurnUpToolsBar.instance.initFinish;
    if (!this.visible) return;
    this.age += App.enterFrame.steps;
    this.alpha = Math.min(1, this.age / FADE, (STAYS - this.age) / FADE);
    const { btnGroup } = TurnUpToolsBar.instance;
    // Over the letters, below the column of buttons. On a wide screen both stay in the middle.
    const top = btnGroup.localToGlobal(0, 0).y - this.height;
    this.x = StageManager.columnLeft + (top > TopToolsBar.instance.columnEdge ? EDGE : BESIDE_BUTTONS);
    this.y = top - SWAY.way * (1 + Math.sin(this.age / SWAY.steps));
    if (this.age >= STAYS) this.dispose();
  }

  private __catchHandler(): void {
    const bag = this.find();
    if (bag) App.FlyRedBag.catchBag(bag);
    if (motion.isWanted) leavePicture(this, App.layer.sceneLayer, BURST.look, BURST);
    this.dispose();
  }
}
