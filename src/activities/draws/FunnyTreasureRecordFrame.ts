/*
 * Lists the player's own prizes from one kind of draws in a popup. Drawing it looks up the draws
 * by activity type, asks for the records and shows those already held; later news of the right
 * kind refills the same collection. Each row turns its record into marked-up text.
 */
import { App } from '#core/App';
import { recordMarkup } from '#core/chat/bulletins';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { ArrayCollection, type Label, type List, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import type { DrawData, DrawRecord } from './DrawData.ts';
import { DrawNews } from './DrawRules.ts';

/** What the player has won in a kind of draws, the newest first. It opens with the type of the activity. */
export class FunnyTreasureRecordFrame extends PopUI {
  declare recordList: List;
  private readonly lines = new ArrayCollection<DrawRecord>();
  private draws: DrawData | undefined;

  protected override draw(type?: unknown): void {
    this.draws = App.funny.drawsOf(Number(type));
    const { rules } = this.draws ?? {};
    if (!rules?.records) return;
    // The event also carries other kinds of news, so only `OWN` refills the list. Listening begins
    // before the request goes out.
    this.listen(rules.event, (kind: number) => {
      if (kind === DrawNews.OWN) this.showRecords();
    });
    CommonMsgProxy.getUiData(rules.records.own);
    // Fills the list at once from what is held, without waiting for the answer.
    this.showRecords();
  }

  override initView(): void {
    this.recordList.dataProvider = this.lines;
  }

  private showRecords(): void {
    this.lines.replaceAll(this.draws?.selfRecords ?? []);
  }
}

/** One of them. */
export class FunnyTreasureRecordItem extends BaseItemRenderer<DrawRecord | null> {
  declare recordLab: Label;

  override dataChanged(): void {
    if (this.initFinish && this.data) this.recordLab.textFlow = parseMarkup(recordMarkup(this.data));
  }
}
