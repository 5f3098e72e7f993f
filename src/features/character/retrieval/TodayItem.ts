/*
 * Draws one entry of today: icon and name by its type, then either a note that it is done or a
 * button that leads there. isDone is asked at each draw, so a row shows the state of its last draw
 * and needs a new one to change.
 */
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import type { Today } from './today.ts';

/** Whether something is done today, or the way there. */
export class TodayItem extends BaseItemRenderer<Today> {
  declare iconImg: ImageIcon;
  declare nameLab: Label;
  declare noteLab: Label;
  declare goBtn: Button;

  override initEvent(): void {
    // Reads this.data at the tap, so the button follows whichever entry the row holds by then.
    this.goBtn.addEventListener(Events.TOUCH_TAP, () => this.data?.go());
  }

  protected override draw({ type, isDone }: Today): void {
    const done = isDone();
    this.iconImg.source = IconManager.getFindBackIcon(type);
    this.nameLab.text = Language.getString(`retrieval_kind_${type}`);
    this.noteLab.text = Language.getString(done ? 'retrieval_done' : 'retrieval_open');
    showPart(this.goBtn, !done);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    TodayItem: TodayItem;
  }
}

// Runs on import, which is why FindBackView imports this module for its effect alone.
registerPart('TodayItem', TodayItem);
