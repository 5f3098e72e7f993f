import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { inTime } from '#core/time/inTime';
import type { Label } from '#engine';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import type { FamilyName } from '#widgets/look/index';
import { waitsBehindScreen } from './behindScreens.ts';
import { type Entry, isLit } from './entries.ts';
import { TopToolsBaseBtn } from './TopToolsBaseBtn.ts';

/** Between the name and the edge of the plaque, on both sides together. */
const NAME_MARGIN = 6;

/** The button of a row in `entries`: its icon, texts and dot follow the row. */
export class EntryBtn extends TopToolsBaseBtn {
  declare labelTxt: Label;
  private seen = false;
  /** Something has happened since its row was asked. */
  private stale = false;

  constructor(readonly entry: Entry) {
    super(entry.type);
  }

  override get family(): FamilyName {
    return this.entry.family ?? super.family;
  }

  override initView(): void {
    super.initView();
    const { label } = this.entry;
    this.labelTxt.text = label ? Language.getString(label) : '';
    this.fitLabel();
  }

  protected fitLabel(): void {
    shrinkToFit(this.labelTxt, this.contentGroup.width - NAME_MARGIN);
  }

  override initEvent(): void {
    super.initEvent();
    const events = [GEvent.CHAPTER_CHANGE, ...(this.entry.events ?? [])];
    this.listen(events, () => {
      this.stale = true;
      App.enterFrame.addDelay(this);
    });
  }

  /**
   * A burst of events is answered once: on the next frame, or when somebody asks for the dot. In a bar that is folded away
   * a button waits until that shows again, and behind an open screen until that closes.
   */
  $delayExecute(): void {
    if ((!this.parent || this.isVisible) && !waitsBehindScreen(this, this)) this.settle();
  }

  private settle(): void {
    if (this.stale && !this.disposed) this.update();
  }

  override get showRedPoint(): boolean {
    this.settle();
    return super.showRedPoint;
  }

  override set showRedPoint(lit: boolean) {
    super.showRedPoint = lit;
  }

  override initData(): void {
    this.isBtnMc = this.entry.effect ?? false;
    this.update();
    this.entry.ask?.();
  }

  /** Shows what the row says now. */
  update(): void {
    this.stale = false;
    this.look();
  }

  private readonly look = inTime(this, () => {
    const { icon = this.btnType, litAtFirst, caption, until } = this.entry;
    this.showIcon(typeof icon === 'function' ? icon() : icon);
    this.showRedPoint = (litAtFirst && !this.seen) || isLit(this.entry);
    const end = until?.() ?? 0;
    if (caption || until) this.preData(true, true, caption?.() ?? '', end > App.clock.serverSecond ? end : 0);
  });

  /** Its caption may say now what has begun. */
  protected override endTime(): void {
    this.update();
  }

  override __clickHandler(): void {
    this.seen = true;
    this.update();
  }
}
