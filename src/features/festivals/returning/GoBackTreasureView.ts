/*
 * Lets the player dig along a ring of prizes. A tap starts the `PrizeDraw`, which checks the gates
 * and sends the request; GOBACK_TREASURE brings what was found, the ring reveals it, and a popup
 * shows it. Meanwhile `update` keeps text and button in step with the digs that are left.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { type Button, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import type { PrizeRing } from '#widgets/prizes/PrizeRing';
import { GoBackMsgProxy, isReturnOpen } from './GoBackMsgProxy.ts';
import { GoBackTreasureResultFrame } from './GoBackTreasureResultFrame.ts';
import { TRAIL_PREVIEW } from './returns.ts';

type Found = readonly { tid: number; count: number }[];

/** The fox has buried things along a trail. Each day she remembers one of the places. */
export class GoBackTreasureView extends BaseUI {
  declare machine: PrizeRing;
  declare digsLab: Label;
  declare digBtn: Button;
  /**
   * Made in `initEvent`. `update` reads it, so that must have run before `initData`.
   */
  private draw!: PrizeDraw<Found>;

  override initEvent(): void {
    this.draw = new PrizeDraw<Found>({
      view: this,
      buttons: [this.digBtn],
      event: GEvent.GOBACK_TREASURE,
      result: (found?: Found) => found,
      reveal: (found, done) => this.reveal(found, done),
      settled: () => this.update(),
    });
    this.digBtn.addEventListener(Events.TOUCH_TAP, this.__digHandler, this);
    this.listen([GEvent.GOBACK_INFO, GEvent.GOBACK_TREASURE], this.update);
  }

  override initData(): void {
    this.machine.prizes = TemplateManager.getPreviewGInfoByKey(TRAIL_PREVIEW);
    this.update();
  }

  private update(): void {
    const { digs, end_time } = App.goback.gobackVo;
    const isLastDay = end_time < App.clock.midnightTime + DAY_SECONDS;
    // With no digs left the text promises another tomorrow, except on the last day, when it stays
    // empty.
    if (digs) this.digsLab.text = Language.getString('returning_digs', digs);
    else this.digsLab.text = isLastDay ? '' : Language.getString('returning_tomorrow');
    // News can arrive while the ring still turns. The check of `isPlay` keeps them from enabling
    // the button too soon; `settled` updates it afterwards.
    this.digBtn.enabled = digs > 0 && !this.draw.isPlay;
    showDot(this.digBtn, this.digBtn.enabled && isReturnOpen());
  }

  private __digHandler(): void {
    // The gates repeat what the button shows, because the return may end while the page is open.
    this.draw.start({
      gates: [
        gate(isReturnOpen, 'public035'),
        gate(() => App.goback.gobackVo.digs > 0, 'returning_tomorrow'),
      ],
      prizes: this.machine.prizes,
      send: GoBackMsgProxy.getTreasureReward,
    });
  }

  private reveal(found: Found, done: () => void): void {
    const goods = found.map(({ tid, count }) => goodsOf(tid, count));
    const { prizes } = this.machine;
    // Goods and amount must both match, as the ring may hold the same goods in several amounts. Of
    // equal prizes the first is taken, and one that isn't on the ring gives -1.
    const places = goods.map(({ tid, count }) =>
      prizes.findIndex((one) => one.tid === tid && one.count === count),
    );
    // The draw is finished before the popup opens, and both wait until the ring has come to rest
    // on the prize.
    this.machine.reveal(places, () => {
      done();
      App.ui.popup(null, GoBackTreasureResultFrame, goods);
    });
  }
}
