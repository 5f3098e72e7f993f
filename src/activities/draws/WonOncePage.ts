import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { HelpType } from '#core/tables/HelpType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import type { PrizeRing } from '#widgets/prizes/PrizeRing';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { ActivityPage, PageTime } from '../ActivityPage.ts';
import type { FunnyBagData } from '../FunnyBagData.ts';
import type { FunnyVo } from '../FunnyVo.ts';
import { drawTimes } from './DrawPage.ts';

/** Prizes of which each is won once. Recharging earns the draws. Its look is a `WonOnceLook`. */
export abstract class WonOncePage extends ActivityPage {
  declare machine: PrizeRing;
  declare startBtn: Button;
  declare addBtn: Button;
  declare helpBtn: Button;
  /** How far the player is. */
  declare tipsLbl: Label;
  protected override readonly time = PageTime.DRAW;
  protected flow!: PrizeDraw<number>;
  /** The frame that it is a page of. */
  protected readonly frame: string = UIConst.FUNNY;
  protected readonly help: (typeof HelpType)[keyof typeof HelpType] = HelpType.ONE_TWELFTH;

  /** Raised with what was won. */
  protected abstract readonly event: string;
  /** The draws that wait, and what is said of them. */
  protected abstract readonly earned: { left: number; text: string };
  /** The place that the last draw has won, while that is news. */
  protected abstract wonPlace(): number | undefined;
  protected abstract send(): void;
  /** Shows the prizes, and which of them are gone. */
  protected abstract fill(record: FunnyVo): void;

  override initEvent(): void {
    super.initEvent();
    const { startBtn, addBtn, helpBtn } = this;
    this.flow = new PrizeDraw<number>({
      view: this,
      buttons: [startBtn],
      event: this.event,
      result: () => this.wonPlace(),
      reveal: (place, done) => {
        const prize = this.machine.prizes[place];
        this.machine.reveal([place], () => {
          if (this.record) this.fill(this.record);
          done();
          showPrizes([prize], this.frame);
        });
      },
      settled: () => this.record && this.draw(this.record),
    });
    this.listen(this.event, () => this.record && this.draw(this.record));
    startBtn.addEventListener(Events.TOUCH_TAP, this.play, this);
    addBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openRecharge());
    helpBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(this.frame, HelpDescFrame, null, this.help),
    );
  }

  /** A prize stays on the machine until the light has found it. */
  protected override draw(record: FunnyVo): void {
    if (this.flow.isPlay) return;
    // An answer that comes late, after a lost connection, finds a page that no longer waits for it.
    const news = this.wonPlace();
    if (news !== undefined) {
      this.flow.take(news);
      return;
    }
    this.fill(record);
    this.drawScene(record);
    const { left, text } = this.earned;
    this.tipsLbl.textFlow = this.hasPrizes
      ? parseMarkup(TolvaneUtil.tranString(text))
      : Language.getFlow('onetwelfth_3');
    const isReady = record.isProcessing && left > 0 && this.hasPrizes;
    this.startBtn.kind = isReady ? 'primary' : 'plain';
    // Nobody is asked to recharge for prizes that he can draw already.
    showPart(this.addBtn, isSold() && record.isProcessing && left < this.toWin);
    showDot(this.startBtn, isReady);
  }

  protected override offersOf({ bagList }: FunnyVo): readonly FunnyBagData[] {
    const left = this.remaining.map((place) => this.machine.prizes[place]);
    return bagList.filter((bag) =>
      bag
        .getGoods()
        .some((goods) => left.some(({ tid, count }) => tid === goods.tid && count === goods.count)),
    );
  }

  /** How many draws there is still something for. */
  protected get toWin(): number {
    return this.remaining.length;
  }

  /** The places of all that can still be won. */
  protected get remaining(): number[] {
    const { itemsList, prizes } = this.machine;
    return itemsList.flatMap(({ gone }, place) => (prizes[place] && !gone ? place : []));
  }

  private get hasPrizes(): boolean {
    return this.remaining.length > 0;
  }

  private play(): void {
    const { record, flow } = this;
    if (!record || flow.isPlay) return;
    if (record.isProcessing && this.hasPrizes && this.earned.left <= 0) {
      msgTip(Language.getString('onetwelfth_2'));
      SwitchHelps.openRecharge();
      return;
    }
    flow.start({
      gates: [...drawTimes(record), gate(() => this.hasPrizes, 'onetwelfth_3')],
      prizes: StaticData.CHECK_ONE_TWELFTH_SIZE,
      send: () => this.send(),
    });
  }
}
