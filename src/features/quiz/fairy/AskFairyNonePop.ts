/*
 * Shows whom the player has talked to, what was said and what it brought, then closes by itself or
 * by the button. The goods come from `App.askFairy.awardList`, which `AskFairyView` fills before
 * it opens this window. Heartbeats drive the countdown on the button.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { ENCOUNTERS } from './rules.ts';

/** Seconds until it closes by itself. */
const WAIT = 5;

/** What a talk has brought. */
export class AskFairyNonePop extends PopUI {
  declare bgImg: ImageIcon;
  declare subjectView: SubjectView;
  declare descLab: Label;
  declare goodsList: List;
  declare leaveBtn: Button;
  private encounter = 0;
  private seconds = WAIT;

  protected override draw(id: number): void {
    // Set first, since picture, figure and text in `updateView` all depend on it.
    this.encounter = id;
    this.updateView();
    this.showTime();
  }

  override initEvent(): void {
    this.leaveBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    this.listen(GEvent.ASK_FAIRY_INFO, this.updateView);
    this.listen(KsEvent.HEARTBEAT, () => {
      this.seconds--;
      // Closes below 0, not at 0: the button shows 5 on opening, then 4 down to 0, and the sixth
      // heartbeat closes the window.
      if (this.seconds < 0) this.__closeHandler();
      else this.showTime();
    });
  }

  private updateView(): void {
    const { encounter: id } = this;
    // Chance picks one of two texts: encounter 3 has `askfairy_3_0` and `askfairy_3_1`.
    const variant = Math.random() > 0.5 ? 1 : 0;
    this.bgImg.source = IconManager.getFairyBigChapBg(id);
    this.subjectView.show(ENCOUNTERS[id]);
    this.descLab.text = Language.getString(`askfairy_${id}_${variant}`);
    // The plain amounts are copied onto `GoodsInfo` objects for the list.
    this.goodsList.dataProvider = new ArrayCollection(
      App.askFairy.awardList.map((goods) => Object.assign(GObj.create(GoodsInfo), goods)),
    );
  }

  private showTime(): void {
    this.leaveBtn.label = Language.getString('askfairy12', this.seconds);
  }
}
