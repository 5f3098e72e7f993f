import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GObj } from '#core/GObj';
import { toChars } from '#core/globals';
import { LayerManager } from '#core/screens/LayerManager';
import { StageManager } from '#core/time/StageManager';
import { GEase } from '#core/visual/GEase';
import { columns, Events, Group, Image, Label } from '#engine';
import { EffectUI } from '../base/EffectUI.ts';

const WIDTH = 360;
const FONT = 'Marcellus';
/** Longer names would end below the buttons at both sides. */
const LONGEST_NAME = 222;

/** Frames until it has settled, begins to fade, and how much it fades in each. */
const FLIGHT = 40;
const STAY = 60;
const FADE = 0.1;
/** How far below the middle it starts. */
const START = 160;

/** Goods that were won, flying to their row in the middle of the screen. Rows stand 36 apart. */
export class NewGoodsUIEffect extends EffectUI {
  static readonly ROW = 36;
  /** Milliseconds until it is gone. */
  static readonly LASTS = 1200;

  private readonly spring = 0.2;
  private readonly friction = 0.2;
  private _tx = 0;
  private _ty = 0;
  private _vx = 0;
  private _vy = 0;
  /** Where it is, without the loss of an object that stands on whole pixels. */
  private px = 0;
  private py = 0;
  /** It tells what the road has brought, not what a screen has. */
  private isOfMap = false;
  private readonly background = this.addChild(new Image());
  private readonly line = this.addChild(new Group());
  private readonly goodsLab: Label;

  constructor() {
    super();
    this.width = WIDTH;
    this.line.layout = columns({ gap: 8, align: 'middle' });
    this.line.horizontalCenter = 0;
    this.write(18, 0xffffff).textKey = 'public083';
    this.goodsLab = this.write(20, 0xffffff);
    Object.assign(this.goodsLab, { maxWidth: LONGEST_NAME, maxLines: 1, shrinks: true });
    this.background.addEventListener(Events.COMPLETE, this.__backgroundLoaded, this);
    this.background.source = 'core_json.new_goods_bg_png';
  }

  /** `startY` is where it sets out; below the middle when there is none. */
  start(name: string, quality: number, count: number, _x: number, targetY: number, startY?: number): void {
    const { stageWidth, stageHeight } = StageManager;
    this.goodsLab.textColor = GoodsQuality.getColorDropByQuality(colourIndex(quality));
    this.goodsLab.text = `${name} ×${toChars(count)}`;
    this.isOfMap = !App.ui.existUI;
    this._tx = (stageWidth - WIDTH) / 2;
    this._ty = targetY;
    this._vx = this._vy = 0;
    this.moveTo(this._tx, startY || stageHeight / 2 + START);
    LayerManager.instance.addToLayer(this, LayerManager.TOP);
    // Whoever reads a popup meanwhile goes on reading.
    this.parent?.setChildIndex(this, 0);
    this.register();
  }

  override update(): void {
    super.update();
    if (this._enterFrame <= FLIGHT) {
      this._vx = GEase.spring(this.px, this._tx, this._vx, this.spring, this.friction);
      this._vy = GEase.spring(this.py, this._ty, this._vy, this.spring, this.friction);
      this.moveTo(this.px + this._vx, this.py + this._vy);
    }
    // Nobody wants to read the road's finds on a screen that has opened meanwhile.
    if (this._enterFrame > STAY || (this.isOfMap && App.ui.existUI)) this.alpha -= FADE;
    if (this.alpha <= 0) GObj.disposeObject(this);
  }

  private moveTo(x: number, y: number): void {
    this.px = this.x = x;
    this.py = this.y = y;
  }

  private write(size: number, color: number): Label {
    const label = this.line.addChild(new Label());
    return Object.assign(label, { size, textColor: color, fontFamily: FONT, verticalAlign: 'middle' });
  }

  private __backgroundLoaded(): void {
    this.width = this.background.width;
    for (const label of this.line.children) label.height = this.background.height;
  }
}

/** The plainest and the best goods share the colours of their neighbours. */
function colourIndex(quality: number): number {
  return Math.min(Math.max(quality - 1, GoodsQuality.QUALITY_1), GoodsQuality.QUALITY_4);
}
