/*
 * Draws the log of the camp from `App.ac.recordList`. `initData` is also the listener of
 * AC_RECORD, so an answer that comes after the opening redraws the text.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What has happened in the camp. Whoever opens it asks the server. */
export class ActiveCampRecordPopui extends PopUI {
  declare titleLab: Label;
  declare recordLab: Label;

  override initView(): void {
    this.titleLab.text = Language.getString('acboss22');
  }

  override initEvent(): void {
    this.listen(GEvent.AC_RECORD, this.initData);
  }

  override initData(): void {
    const lines = App.ac.recordList.map((record) => App.ac.getRecordStr(record));
    // No records join to an empty string, which is falsy, so the text for an empty list takes its
    // place.
    this.recordLab.textFlow = parseMarkup(lines.join('\n') || Language.getString('list_empty'));
  }
}
