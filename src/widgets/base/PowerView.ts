import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { DisplayObject, Label } from '#engine';
import { BaseUI } from './BaseUI.ts';

const CAPTIONS = { 1: 'power_held', 2: 'power_preview' } as const;

const places = { 0: 'left', 1: 'horizontalCenter', 2: 'right' } as const;

/** Fighting power, in the many screens that show what something is worth. */
export class PowerView extends BaseUI {
  declare bgImg: DisplayObject;
  declare captionLab: Label;
  /** The number. */
  declare capView: Label;
  /** What holds caption and number. */
  declare capGroup: DisplayObject;
  /** The power last shown. */
  fightCap = 0;

  override initView(): void {
    this.fightTxt(1);
    this.update(this.fightCap);
  }

  update(power: number | undefined): void {
    this.fightCap = Math.floor(Number(power) || 0);
    if (this.initFinish) this.capView.text = NumberUtil.grouped(this.fightCap);
  }

  /** The caption: 1 for power that is held, 2 for what it will be. */
  fightTxt(kind: 1 | 2): void {
    this.captionLab.text = Language.getString(CAPTIONS[kind]);
  }

  hideBg(hidden = true): void {
    this.bgImg.visible = !hidden;
  }

  /** Where the text stands in the view: 0 left, 1 in the middle, 2 right. */
  alignCap(side: 0 | 1 | 2): void {
    for (const place of Object.values(places)) this.capGroup[place] = undefined;
    this.capGroup[places[side]] = 0;
  }
}
