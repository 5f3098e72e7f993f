/*
 * Draws one chapter's award with either a button to claim it or the mark that it was claimed. A
 * tap sends the claim and changes nothing here; the row is drawn again when `ASK_FAIRY_INFO`
 * brings the new claimed bits.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { AskFairyMsgProxy } from './AskFairyMsgProxy.ts';
import { FairyOp, Preview } from './rules.ts';

/** The award of a chapter. */
export class AskFairyExpAwardItem extends BaseItemRenderer<number> {
  declare titleLab: Label;
  declare goodsGroup: PreviewList;
  declare getBtn: Button;
  declare gotImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(GEvent.ASK_FAIRY_INFO, this.dataChanged);
  }

  protected override draw(data: number): void {
    const isGot = App.askFairy.getIsGot(data);
    this.titleLab.textFlow = parseMarkup(Language.getString(`askfairya${data}`));
    this.goodsGroup.goods = TemplateManager.getPreviewGInfo(Preview.AWARD, data);
    showPart(this.getBtn, !isGot);
    showPart(this.gotImg, isGot);
    // The dot needs no test for the envoy, because `AskFairyExpAwardPop` lists just the chapters
    // that have one.
    showDot(this.getBtn, !isGot);
  }

  private __getHandler(): void {
    const chapter = this.data;
    // Chapters count from 1, so 0 or a row without data means there is nothing to claim.
    if (!chapter) return;
    // Tested at the tap and not taken from the drawing: the chapter needs its envoy, and its award
    // must not have been claimed yet.
    const may = passes(
      gate(() => App.askFairy.getIsBuy(chapter), 'askfairy17'),
      gate(() => !App.askFairy.getIsGot(chapter), 'askfairy6'),
    );
    const send = () => AskFairyMsgProxy.sendAskFairy(FairyOp.AWARD, chapter);
    if (may) sendOnce(this, send, GEvent.ASK_FAIRY_INFO, { isQuick: true });
  }
}
