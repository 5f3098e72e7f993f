/*
 * Shows the balls and the dragon, sends the wish to light some and plays back the answer. A tap
 * goes through play to PrizeDraw, which waits for DRAGON_RESULT_UPDATE; by then the message proxy
 * has put the new count and the prizes into App.funny. While the flow plays, showState leaves the
 * screen alone, so initNum still holds the old count and reveal can light from there up to the new
 * one. Afterwards showState brings count, prices and dots up to date.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { closeWhenOver } from '#activities/closeWhenOver';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { ways } from '#core/gates/ways';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type Button, type DisplayObject, Events, motion } from '#engine';
import { showDot } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { BALLS, DRAGON, hoardDragon, missingBalls } from './activities.ts';
import { HoardDragonPrePop } from './HoardDragonPrePop.ts';
import { HoardDragonRankPop } from './HoardDragonRankPop.ts';
import { HoardDragonResultFrame } from './HoardDragonResultFrame.ts';

const BALL = StaticData.TID_GOODS_DRAGON;
/** The tab of the exchange shop that is the dragon's. */
const SHOP = 4;
/** From one ball to the next, and how long the last one, or the dragon, is looked at. */
const NEXT = 160;
const SHINE = 500;
const ROAR = 1600;
const DARK = 0.45;
/** He is in his own colours once all balls shine. */
const [AWAKE, ASLEEP] = [0xffffff, 0x757a98];

/** Seven balls that wait for a light, and a dragon who waits for the seventh. */
export class HoardDragonFrame extends ActivityPage {
  /**
   * These names are the ids in the skin. With declare no field is emitted, so nothing here
   * overwrites what was set under them.
   */
  declare oneBtn: DrawButton;
  declare oneKeyBtn: DrawButton;
  declare preBtn: Button;
  declare treasuryBtn: Button;
  declare rankBtn: Button;
  declare dragonImg: SubjectView;
  protected override readonly time = PageTime.DRAW;
  private flow!: PrizeDraw<true>;
  /** What is lit on the screen: it follows `App.funny.dragonNum` ball by ball. */
  private initNum = App.funny.dragonNum;

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, hoardDragon);
    this.flow = new PrizeDraw<true>({
      view: this,
      buttons: [this.oneBtn.drawBtn, this.oneKeyBtn.drawBtn],
      event: GEvent.DRAGON_RESULT_UPDATE,
      // The prizes lie in App.funny.dragonResults, so the flow only needs to know that an answer
      // came.
      result: () => true,
      reveal: (_result, done) => this.reveal(done),
      settled: () => this.showState(),
    });
    // The count is announced before the results. During a draw showState ignores it, or the balls
    // would light up before reveal could do it one by one.
    this.listen([GEvent.DRAGON_INFO_UPDATE, ...HELD_EVENTS], this.showState);
    // The record is read at the tap, so the popup gets the p4 of that moment.
    this.preBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(null, HoardDragonPrePop, null, this.record?.p4),
    );
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, HoardDragonRankPop));
    this.treasuryBtn.addEventListener(Events.TOUCH_TAP, () => ways.openExchangeShop(SHOP));
  }

  override initData(): void {
    this.funnyData = App.funny.running(hoardDragon)[0] ?? null;
    // showState does nothing until initFinish is set, so the first light is set directly.
    this.light(this.initNum);
  }

  protected override draw(): void {
    // The dragon himself is the subject.
    setScene(this, { name: '', relic: '', prize: undefined });
    this.showState();
  }

  private get balls(): DisplayObject[] {
    // The balls are reached by their skin ids, img0 to img6; their index is the order in which
    // they light.
    const parts = this as unknown as Record<string, DisplayObject>;
    return Array.from({ length: BALLS }, (_, index) => parts[`img${index}`]);
  }

  private showState(): void {
    if (this.flow.isPlay || !this.initFinish) return;
    const { record, oneBtn, oneKeyBtn } = this;
    const { dragonNum } = App.funny;
    this.initNum = dragonNum;
    this.light(dragonNum);
    const missing = missingBalls(dragonNum);
    const held = heldCount(BALL);
    const waits = !record?.isProcessing;
    oneBtn.show({
      label: Language.getString('dragon1'),
      goods: `${BALL},1`,
      waits,
      draw: () => this.play(1),
    });
    // The price shows what would really be spent: with 3 lit and 2 held it is 2 of the 4 missing,
    // and with none held the full 4.
    oneKeyBtn.show({
      label: Language.getString(dragonNum === BALLS ? 'dragon_call' : 'dragon2'),
      goods: `${BALL},${Math.min(missing, held || missing)}`,
      waits,
      draw: () => this.play(missing),
    });
    const isLit = !!record?.isProcessing && held > 0;
    for (const { drawBtn } of [oneBtn, oneKeyBtn]) showDot(drawBtn, isLit);
  }

  /**
   * Takes 0 to 8. Seven light all the balls but leave the dragon dim; only 8 wakes him.
   */
  private light(lit: number): void {
    for (const [index, ball] of this.balls.entries()) ball.alpha = index < lit ? 1 : DARK;
    this.dragonImg.tint = lit === DRAGON ? AWAKE : ASLEEP;
  }

  /** One ball is enough: as many are lit as there are. */
  private play(count: number): void {
    const { record } = this;
    this.flow.start({
      gates: [gate(() => !!record?.isProcessing, 'public035')],
      price: `${BALL},1`,
      prizes: StaticData.CHECK_BAG_SIZE,
      // The first bag stands for the lighting, as those behind it are the prizes of the ranking.
      // The count may exceed what is held, since the gate asks for one ball only.
      send: () => record && FunnyMsgProxy.sendReceiveReward(record.bagList[0].id, count),
    });
  }

  private reveal(done: () => void): void {
    const { dragonNum, dragonResults } = App.funny;
    const isDragon = dragonNum === DRAGON;
    // Frees the flow before a popup opens, for the dragon's prizes or for those of the balls.
    const end = () => {
      done();
      if (isDragon) App.ui.popup(null, HoardDragonResultFrame, null, dragonResults);
      else showPrizes(dragonResults);
    };
    if (isDragon) {
      this.light(DRAGON);
      motion.pulse(this.dragonImg, { scale: 1.15 }, { ms: ROAR });
      App.uiEffFactory.showEffect(EffectData.BIG_AWARD_MC, 100, 40, -210);
      later(this, ROAR, end);
      return;
    }
    // After a dragon all begins again.
    let lit = this.initNum >= BALLS ? 0 : this.initNum;
    // Lights one ball per call. From 3 to 7 it pulses the balls with index 3 to 6, 160 ms apart,
    // then waits SHINE before the prizes show. Starting from 0, the first step also darkens the
    // balls of the last round.
    const next = () => {
      if (lit >= dragonNum) {
        later(this, SHINE, end);
        return;
      }
      motion.pulse(this.balls[lit], { scale: 1.4 }, { ms: 420 });
      this.light(++lit);
      later(this, NEXT, next);
    };
    next();
  }
}
