import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';

/** What players can buy once all of them together have come far enough. */
export abstract class GroupBuyPage extends ActivityPage {
  declare totalCount: Label;
  declare myCount: Label;
  /** Leads to where the count grows. */
  declare goBtn: Button;
  protected abstract readonly type: number;
  protected abstract readonly way: string;

  /** What all have, what the player has, and what the button is called. */
  protected abstract texts(record: FunnyVo): { total: string; own: string; go: string };

  override initEvent(): void {
    super.initEvent();
    this.goBtn.addEventListener(Events.TOUCH_TAP, () => DispatcherManager.dispatch(this.way));
    this.askAnew(this.type);
  }

  protected override draw(record: FunnyVo): void {
    const { total, own, go } = this.texts(record);
    this.totalCount.textFlow = parseMarkup(total);
    this.myCount.textFlow = parseMarkup(own);
    this.goBtn.label = go;
    showPart(this.goBtn, record.isProcessing);
  }
}

/** A count of a record, which may come as text. */
export const countText = (count: number | string | undefined): string =>
  NumberUtil.conversCount2(Number(count) || 0) || '0';
