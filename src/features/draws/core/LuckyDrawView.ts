/*
 * Shows the page of the lucky draw. `DrawPage` does the drawing by the rules in `luckyDraw`; this
 * view adds the way to the ranking and decides which of its two extra buttons are shown.
 */
import { DrawPage } from '#activities/draws/DrawPage';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { luckyDraw } from './activities.ts';
import { LuckyDrawRankFrame } from './LuckyDrawRankFrame.ts';

/** The switch of its ranking. */
const RANKED = 67;

/** A pond of prizes, around which a koi swims. */
export class LuckyDrawView extends DrawPage {
  declare rankBtn: Button;
  /** Two platforms ask for it. */
  declare rateBtn: Button;
  protected readonly row = luckyDraw;

  override initEvent(): void {
    super.initEvent();
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.FUNNY, LuckyDrawRankFrame, null, this.record?.id, luckyDraw.type),
    );
    // The switch can change while the page is open, hence the listener. The call below sets the
    // first state, which no event announces.
    const update = () => showPart(this.rankBtn, SwitchHelps.isopen(RANKED, false));
    this.listen(GEvent.SWITCH_CHANGE, update);
    update();
    const { tavrelSDK } = App;
    showPart(this.rateBtn, tavrelSDK.isAWY() || tavrelSDK.is4399Game());
  }
}
