/*
 * Shows the couple's copy: both figures, the furthest wave, its prizes and the tries left. Server
 * news reaches it as events that redraw everything from App.cp and App.campaign. A tap on the
 * button goes through withTry, which gets the tries and goToBridge as the step to take.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { type Button, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { withTry } from '#widgets/fights/Tries';
import type { TriesView } from '#widgets/fights/TriesView';
import { figureOfPlayer, ownFigure } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { toMarriage } from '../tokens/toMarriage.ts';
import { goToBridge } from './BridgeMsgProxy.ts';
import { prizesAt } from './prizes.ts';
import { copyTries } from './tries.ts';

/** The bridge that two defend together, wave after wave. */
export class CpCopyView extends BaseUI {
  declare ownView: SubjectView;
  declare partnerView: SubjectView;
  declare recordLab: Label;
  declare previewList: PreviewList;
  declare triesView: TriesView;
  declare enterBtn: Button;

  override initEvent(): void {
    this.enterBtn.addEventListener(Events.TOUCH_TAP, this.__enterHandler, this);
    this.listen([GEvent.CP_COPY_FREQUENCY, GEvent.CP_CPINFO], this.updateView);
    // The same event also redraws the view; toMarriage runs only while the view is on the stage.
    this.listen(GEvent.CP_CPINFO, () => this.stage && toMarriage());
  }

  override initData(): void {
    this.triesView.show(copyTries);
    this.updateView();
  }

  private updateView(): void {
    const { partnerSex: sex, partnerBody: b } = App.cp;
    const { cpCopyNowCheckpoint: record } = App.campaign;
    this.ownView.show({ figure: ownFigure() });
    this.partnerView.show({ figure: figureOfPlayer({ sex, b }) });
    // A record of 0 means no wave yet and reads '--'.
    this.recordLab.text = String(record || '--');
    // prizesAt counts the waves before the given one, but not below 0, so a record of 0 lists the
    // same amounts as 1.
    this.previewList.goods = prizesAt(record).map(({ tid, count }) =>
      Object.assign(new GoodsInfo(), { tid, count }),
    );
    showDot(this.enterBtn, copyTries.left() > 0);
  }

  private __enterHandler(): void {
    withTry(this, copyTries, goToBridge);
  }
}
