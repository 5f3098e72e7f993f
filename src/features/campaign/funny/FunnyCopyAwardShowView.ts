/*
 * Shows one trophy enlarged, with the time limit and difficulty it stands for. The trophy may
 * arrive before the parts are ready, so it is stored first and drawn by initData, whichever comes
 * last.
 */
import { Language } from '#core/text/Language';
import { Events, type Image, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { SpeedTrophy } from '../state/records/funnyCopy.ts';
import { minutesOf, showTrophy } from './FunnyCopyAwardItem.ts';

/** A trophy in large, and what it asks for. Any tap closes it. */
export class FunnyCopyAwardShowView extends PopUI {
  declare awardImg: Image;
  declare descLab: Label;
  private trophy: SpeedTrophy | null = null;

  protected override draw(trophy: SpeedTrophy): void {
    this.setData(trophy);
  }

  setData(trophy: SpeedTrophy): void {
    this.trophy = trophy;
    if (this.initFinish) this.initData();
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }

  override initData(): void {
    const { trophy } = this;
    // Nothing to draw without a trophy or with difficulty 0.
    if (!trophy?.hard) return;
    showTrophy(this.awardImg, trophy);
    // These text keys count from 0: difficulty 1 reads funnyCopy00.
    const hard = Language.getString(`funnyCopy0${trophy.hard - 1}`);
    const minutes = minutesOf(trophy);
    // A limit under 60 seconds rounds down to 0 minutes and is worded as any time.
    this.descLab.text = minutes
      ? Language.getString('funnyCopy1', minutes, hard)
      : Language.getString('raids_any', hard);
  }
}
