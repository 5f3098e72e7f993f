/*
 * Shows a wheel whose prizes are the bags of an activity record, with a bar of what was recharged
 * towards the next points. A tap checks the gates and starts a `PrizeDraw`, which sends the
 * request; the update event then leads to `checkAni`, which compares the prizes won with those
 * known before, and the wheel reveals the new place. The known prizes are kept in `App.funny`,
 * outside the view, and are set anew on opening so that older prizes are not played again.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Group, type Label, type ProgressBar } from '#engine';
import { isSold } from '#platform/game/isSold';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { PointerWheel } from '#widgets/prizes/PointerWheel';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { HoliDayTurntableReward } from './HoliDayTurntableReward.ts';
import { milestonesOf } from './milestones.ts';

/** A wheel of eight lights. Each prize is won once, and what was recharged brings the points for it. */
export class HoliDayTurntableView extends ActivityPage {
  declare machine: PointerWheel;
  declare doBtn: Button;
  declare countLable: Label;
  declare chargePro: ProgressBar;
  declare markerGroup: Group;
  /** What is missing for the next points, and how many these are. */
  declare descLab2: Label;
  declare descLab3: Label;
  declare costIcon: GoodsItemView;
  declare outputBtn: Button;
  private flow!: PrizeDraw<number[]>;
  private readonly markers: HoliDayTurntableReward[] = [];

  override initEvent(): void {
    super.initEvent();
    this.flow = new PrizeDraw({
      view: this,
      buttons: [this.doBtn],
      event: GEvent.FUNNY_USER_UPDATE,
      result: () => this.checkAni(),
      reveal: (places, done) =>
        this.machine.reveal(places, () => {
          done();
          showPrizes(
            places.flatMap((place) => this.machine.prizes[place] ?? []),
            UIConst.FUNNY,
          );
        }),
      // While the wheel turned, `draw` left prizes and dot alone, so they are caught up here.
      settled: () => this.record && this.draw(this.record),
    });
    // What was won while nobody looked is in the bag.
    App.funny.hadGotHolidayturntableArr = App.funny.getholidayTurntableHadGet();
    this.doBtn.addEventListener(Events.TOUCH_TAP, this.__turnHandler, this);
    this.outputBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openRecharge());
  }

  protected override draw(record: FunnyVo): void {
    const { machine, doBtn } = this;
    const points = Number(record.p2) || 0;
    const cost = Number(record.p3) || 0;
    const won = App.funny.getholidayTurntableHadGet();
    const color = points >= cost ? Color.B : Color.C;
    this.countLable.textFlow = Language.getFlow('466', color, points, cost);
    this.drawMilestones(record);
    showPart(this.outputBtn, record.isProcessing && isSold());
    // The record may already hold the new prize while the wheel still turns. Marking it as gone
    // now would give the result away before the reveal.
    if (this.flow.isPlay) return;
    machine.prizes = record.bagList.flatMap((bag) => bag.getGoods()[0] ?? []);
    machine.gone = won;
    showDot(doBtn, record.isProcessing && points >= cost && won.length < record.bagList.length);
  }

  /** What recharging has brought so far, and what comes next. */
  private drawMilestones({ p1, p4, p5 }: FunnyVo): void {
    const charged = Number(p1) || 0;
    const milestones = milestonesOf(p4);
    // The search needs milestones in ascending order. With marks at 100, 500 and 1000 and 300
    // recharged, the next is 500, 200 are missing and the bar stands at 30. Past the last mark it
    // is full. The fallback of 1 keeps the division sound when there are no milestones.
    const last = milestones.at(-1)?.c || 1;
    const next = milestones.find(({ c }) => c > charged);
    this.chargePro.value = next ? Math.floor((100 * charged) / last) : 100;
    this.descLab2.text = next
      ? Language.getString('holidayFunny6', next.c - charged)
      : Language.getString('holidayFunny8');
    this.descLab3.text = next ? Language.getString('holidayFunny7', next.p) : '';
    showPart(this.costIcon, !!next);
    if (next) [this.costIcon.data] = goodsList(`${p5},1`);
    for (const [place, { c, p }] of milestones.entries()) {
      // This runs at each draw, so a marker is made once for its place and then reused.
      this.markers[place] ??= this.markerGroup.addChild(new HoliDayTurntableReward());
      this.markers[place].preUpdata(c, p, charged);
      // Has to follow `preUpdata`, which completes the skin, because the marker is centred by its
      // own width. In a group 400 wide, the mark 500 of 1000 is centred at 200.
      this.markers[place].middle = Math.floor((this.markerGroup.width * c) / last);
    }
  }

  /** The prizes that have come since the last look. */
  private checkAni(): number[] | undefined {
    // The known prizes are replaced only after the comparison, so each new one is reported once.
    // Without news the result is undefined, not an empty list.
    const won = App.funny.getholidayTurntableHadGet();
    const fresh = won.filter((entry) => !App.funny.hadGotHolidayturntableArr.includes(entry));
    App.funny.hadGotHolidayturntableArr = won;
    return fresh.length ? [App.funny.getholidayTurntableIdxById(fresh)] : undefined;
  }

  private __turnHandler(): void {
    const { record, flow } = this;
    if (!record || !App.funny.checkHoliDayTurntable(true)) return;
    // Points that are missing from the record become NaN here, which fails the comparison, so no
    // draw starts.
    const isOpen = passes(
      gate(() => App.funny.getholidayTurntableHadGet().length < record.bagList.length, 'holidayFunny9'),
      gate(() => Number(record.p2) >= Number(record.p3), 'holidayFunny10'),
      gate(() => !flow.isPlay, 'holidayFunny11'),
    );
    const [first] = record.bagList;
    if (isOpen)
      flow.start({
        prizes: record.bagList.flatMap((bag) => bag.getGoods()),
        // The id of the first bag goes along whichever prize comes; the place to reveal is read
        // later from the prizes won.
        send: () => FunnyMsgProxy.sendHolidayTurntable(first.id),
      });
  }
}
