import { LayerManager } from '#core/screens/LayerManager';
import { StageManager } from '#core/time/StageManager';
import { type Button, Events, Tween } from '#engine';
import { BaseUI } from '../../base/BaseUI.ts';
import { besideColumn } from '../../base/besideColumn.ts';

/** What a card is about: a stack in the bag, or a boss, by its id. */
export interface SpecialInfo {
  tipType: string;
  data: { id: number };
}

const SLIDE = 200;
/** What the bars at the lower edge need. */
const ABOVE_BOTTOM = 80;

/**
 * A card that slides in at the lower right corner of the column of all bars, and proposes one action. It keeps its place
 * there whatever becomes of the stage.
 */
export class SpecialBaseTip extends BaseUI {
  static readonly tipWidth = 170;
  static readonly tipHeight = 231;

  declare confirmBtn: Button | undefined;
  private _specialInfo: SpecialInfo | undefined;

  get specialInfo(): SpecialInfo | undefined {
    return this._specialInfo;
  }

  set specialInfo(info: SpecialInfo | undefined) {
    this._specialInfo = info;
    this.updateView();
  }

  get tipType(): string {
    return this._specialInfo?.tipType ?? '';
  }

  override initEvent(): void {
    this.confirmBtn?.addEventListener(Events.TOUCH_TAP, () => {
      this.execute();
      this.dispose();
    });
  }

  override initData(): void {
    this.updateView();
  }

  /** Whether what the card proposes still makes sense. */
  checkShow(): boolean {
    return true;
  }

  show(): void {
    // Until the first layout it waits there, too.
    this.x = StageManager.stageWidth;
    this.y = StageManager.stageHeight;
    besideColumn(this, 'right');
    this.bottom = -SpecialBaseTip.tipHeight;
    LayerManager.instance.addToLayer(this, LayerManager.TOOLS);
    Tween.removeTweens(this);
    Tween.get(this).to({ bottom: ABOVE_BOTTOM }, SLIDE).call(this.tweenOver, this);
  }

  updateView(): void {}

  /** Does what the card proposes. */
  execute(): void {}

  /** Runs when the card has slid in. */
  tweenOver(): void {}
}
