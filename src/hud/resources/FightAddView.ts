import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { EffectData } from '#core/tables/EffectData';
import { StageManager } from '#core/time/StageManager';
import { Container, Ease, Label, Tween } from '#engine';
import { NumberView } from '#widgets/effects/NumberView';

const GAP = -6;
const SIZE = 1.3;
const SPACE = 8;
/** Where it begins, by the height of the screen: it ends at the feet of the player, above what was picked up. */
const START = 0.48;
const RISE = 40;
const GROW = 200;
const SHOWN = 900;
const LEAVE = 250;

/** The gain in fighting power, in large digits over everything. */
export class FightAddView extends Container {
  playing = false;
  private readonly _movie = this.addChild(App.uiEffFactory.getUIEffect2());
  private readonly caption = this.addChild(new Label());
  private readonly _addNumView = this.addChild(new NumberView());

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    Object.assign(this.caption, { style: 'heading', size: 30, stroke: 2, strokeColor: 0x2a1c08 });
    this.caption.textKey = 'power_held';
    Object.assign(this._addNumView, { x: this.caption.width + SPACE, scaleX: SIZE, scaleY: SIZE });
    this._movie.setComputeHandler(this.centre, this);
  }

  /** Plays a gain, and calls back when it is over. One that comes while another plays is not shown. */
  show(amount: number, completeCall?: () => void, thisObj?: unknown): void {
    if (this.playing) return;
    this.playing = true;
    this._addNumView.setNumber(`+${amount}`, BitmapNumberType.FIGHTING_1_TYPE, GAP);
    this._movie.start(EffectData.FIGHT_ADD, undefined, 1);
    LayerManager.instance.addToLayer(this, LayerManager.TOP);
    this.centre();
    this.y = StageManager.stageHeight * START;
    this.alpha = 0;
    // By the clock, not by the light behind it: that may be missing.
    Tween.get(this)
      .to({ alpha: 1, y: this.y - RISE }, GROW, Ease.backOut)
      .wait(SHOWN)
      .to({ alpha: 0 }, LEAVE)
      .call(() => {
        this.playing = false;
        this.removeFromParent();
        completeCall?.call(thisObj);
      });
  }

  override dispose(): void {
    Tween.removeTweens(this);
    super.dispose();
  }

  private centre(): void {
    const { _movie: movie, _addNumView: digits } = this;
    const width = digits.x + digits.width * SIZE;
    movie.scaleX = movie.scaleY = movie.width ? width / movie.width : 1;
    movie.y = (this.caption.height - movie.height * movie.scaleY) / 2;
    this.x = (StageManager.stageWidth - width) / 2;
  }
}
