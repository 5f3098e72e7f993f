/*
 * Shows the goods of a reward box in one of three forms: sent by mail, not yet reached, or ready
 * to claim. Opening it stores the box and sets every part from it, and a tap on the button passes
 * that same stored box on to be claimed.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { type Box, claimBox, isMailed } from './boxes.ts';
import { showPart } from './showPart.ts';

/** What a reward box holds, and its claim once the player has reached what it asks for. */
export class BoxFrame extends PopUI {
  declare descLab2: Label;
  declare goodsList: List;
  declare bottomDescLab: Label;
  declare getBtn: Button;

  private box: Box = { type: 0, progress: 0, total: 0, id: 0 };

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getClickHandler, this);
    this.listen(GEvent.SKIP_TO_CLOSE, this.__closeHandler);
  }

  override show(
    type = 0,
    progress: number | null = 0,
    total = 0,
    boxId: number | null = 0,
    p1?: unknown,
    p2?: unknown,
  ): void {
    // The parts are filled before super.show() runs, so the skin has to be there first.
    this.completeSkin();
    this.box = { type, progress: progress ?? 0, total, id: boxId ?? 0, p1, p2 };
    const mailed = isMailed(this.box);
    // With 3 of 5 the button is disabled and the progress shows; a total of 0 counts as reached at
    // once.
    const reached = this.box.progress >= total;
    this.goodsList.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfo(type, this.box.id));
    this.descLab2.text =
      total > 1
        ? Language.getString('box_progress', this.box.progress, total)
        : Language.getString('box_ahead');
    // A mailed box shows neither progress nor button, only the bottom text.
    showPart(this.descLab2, !mailed && !reached);
    showPart(this.bottomDescLab, mailed);
    showPart(this.getBtn, !mailed);
    this.getBtn.enabled = reached;
    showDot(this.getBtn, reached);
    super.show();
  }

  private __getClickHandler(): void {
    claimBox(this.box);
    GObj.disposeObject(this);
  }
}
