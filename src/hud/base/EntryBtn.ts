import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import { type Entry, isLit } from './entries.ts';
import { TopToolsBaseBtn } from './TopToolsBaseBtn.ts';

/** The button of a row in `entries`: its icon, text and dot follow the row. */
export class EntryBtn extends TopToolsBaseBtn {
  declare labelTxt: Label;
  private seen = false;

  constructor(readonly entry: Entry) {
    super(entry.type);
  }

  override initView(): void {
    super.initView();
    const { label } = this.entry;
    this.labelTxt.text = label ? Language.getString(label) : '';
    shrinkToFit(this.labelTxt, this.width);
  }

  override initEvent(): void {
    super.initEvent();
    for (const event of [GEvent.CHAPTER_CHANGE, ...(this.entry.events ?? [])])
      this.listen(event, this.update);
  }

  override initData(): void {
    this.isBtnMc = this.entry.effect ?? false;
    this.update();
  }

  /** Shows what the row says now. */
  update(): void {
    const { icon = this.btnType, litAtFirst } = this.entry;
    this.showIcon(typeof icon === 'function' ? icon() : icon);
    this.showRedPoint = (litAtFirst && !this.seen) || isLit(this.entry);
  }

  override __clickHandler(): void {
    this.seen = true;
    this.update();
  }
}
