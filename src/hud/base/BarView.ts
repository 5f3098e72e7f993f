import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import type { Bar } from '#core/screens/UISet';
import { Events, type TouchEvent, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

const FADE = 300;

/**
 * A tool bar around the map. It is made once, at the start, and lives as long as the game; its skin and its hooks wait
 * until it is first shown, when the server has told who the player is.
 *
 *     static get instance(): TaskBar {
 *       return instanceOf(TaskBar);
 *     }
 */
export abstract class BarView extends BaseUI implements Bar {
  protected _initSkin = false;
  private _isAway = false;

  /** The usual bars, for maps that show all of them or none. */
  get barType(): number {
    return 1;
  }

  /** Whether it leads on from an open screen, too, which shades it. Whoever misses the edge of a screen opens nothing else. */
  protected readonly leadsOn: boolean = false;

  constructor(id = '') {
    super(id);
    this.addEventListener(Events.TOUCH_BEGIN, this.__touchHandler, this, true);
  }

  private __touchHandler({ stageX, stageY, touchId }: TouchEvent): void {
    if (!this.leadsOn && App.layer.uiLayer.isVeiled(this)) this.stage?.refuseTap(touchId, stageX, stageY);
  }

  /** Fades the bar out while a fight needs the whole width, and in again afterwards. */
  set isAway(isAway: boolean) {
    if (isAway === this._isAway) return;
    this._isAway = isAway;
    Tween.removeTweens(this);
    this.visible = true;
    Tween.get(this)
      .to({ alpha: isAway ? 0 : 1 }, FADE)
      .call(() => {
        this.visible = !isAway;
      });
  }

  /** Runs each time the bar appears; the first time its skin follows. */
  initSkin(): void {
    this._initSkin = true;
  }

  show(): void {
    if (this.parent) return;
    this.initSkin();
    App.layer.addToLayer(this, LayerManager.UI);
  }

  hide(): void {
    this.removeFromParent();
  }

  /** A map shows all bars, or those whose ids it lists, or none (0). */
  enterMap(_mapId: number, bars: unknown = this.barType): void {
    if (Array.isArray(bars) ? bars.includes(this.id) : bars === this.barType) this.show();
    else this.hide();
  }

  override completeSkin(): void {
    if (this._initSkin) super.completeSkin();
  }

  /** The game itself ends. */
  end(): void {
    this.dispose();
  }
}
