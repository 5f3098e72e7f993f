/*
 * Runs the page of a wheel from the type it is opened with to the activity, the request for its
 * state and the spin itself. Subclasses supply the state, its event and the requests. A tap starts
 * the flow with the gates and with `send`; the event that comes back with a sector lets the wheel
 * turn to it. The same event also refreshes the spins left, the button and the dots.
 */
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Gate, gate } from '#core/gates/passes';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import type { PointerWheel } from '#widgets/prizes/PointerWheel';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import type { WonRecords } from '#widgets/prizes/WonRecords';
import { ActivityPage, PageTime } from '../ActivityPage.ts';
import type { FunnyVo } from '../FunnyVo.ts';
import type { TurntableNotice, TurntableVO } from './turntables.ts';

/** So many of the latest winners pass by. */
const LINES = 7;

/**
 * A wheel whose spins are given. It opens with the kind of wheel, looks up the activity of that kind and asks for the
 * state behind it.
 */
export abstract class TurntableFrame extends ActivityPage {
  declare machine: PointerWheel;
  /** A tap on the pointer does the same. */
  declare turnBtn: Button;
  declare recordBtn: Button;
  declare timesLab: Label;
  declare records: WonRecords;
  protected override readonly time = PageTime.DRAW;
  protected type = 0;
  /**
   * Made in `initEvent`, so `play` can't be called before that.
   */
  protected flow!: PrizeDraw<number>;

  protected abstract readonly state: TurntableVO;
  /** Raised with each change of the state, and with the sector when that has been won. */
  protected abstract readonly event: string;
  protected abstract find(type: number): FunnyVo | undefined;
  protected abstract ask(record: FunnyVo): void;
  protected abstract send(record: FunnyVo): void;
  protected abstract openRecords(record: FunnyVo): void;

  /**
   * Opened without a record, the page looks for one by the type it was last given, or by 0.
   */
  override initData(): void {
    if (this.record) super.initData();
    else this.preData(this.type);
  }

  override preData(type?: unknown): void {
    this.type = Number(type) || 0;
    const record = this.find(this.type);
    // With no such activity nothing is asked for, and the page keeps the data it had.
    if (!record) return;
    this.ask(record);
    this.funnyData = record;
  }

  override initEvent(): void {
    super.initEvent();
    const { machine, turnBtn, recordBtn } = this;
    this.flow = new PrizeDraw<number>({
      view: this,
      buttons: [turnBtn],
      event: this.event,
      // Sectors count from 1, so 0 or none means that only the state has changed and no spin has
      // been answered.
      result: (sector?: number) => sector || undefined,
      reveal: (sector, done) => {
        // Sector 3 is `bagList[2]`. A sector without a bag gives an empty list instead of an
        // error.
        const goods = this.record?.bagList[sector - 1]?.getGoods() ?? [];
        const seen = () => {
          done();
          showPrizes(goods);
        };
        // Whoever leaves meanwhile reads what he has won.
        machine.reveal([sector - 1], seen, () => tellWon(goods));
      },
      settled: () => this.settled(),
    });
    this.listen(this.event, this.showState);
    machine.completeSkin();
    // Button and pointer share one way, so the gates hold for both. Without a record a tap does
    // nothing.
    for (const part of [turnBtn, machine.pointer])
      part.addEventListener(Events.TOUCH_TAP, () => this.record && this.play(this.record));
    recordBtn.addEventListener(Events.TOUCH_TAP, () => {
      if (!this.record) return;
      // The list of records sets `state.seen` without raising the event, so the dot has to be
      // refreshed here.
      this.openRecords(this.record);
      this.showState();
    });
    this.records.show({
      // The cut comes before the goods are looked up: if one of the seven latest notices names
      // unknown goods, six lines are left.
      lines: () => this.state.notices.slice(0, LINES).flatMap(lineOf),
      none: Language.getString('draw_nobody'),
      event: this.event,
    });
  }

  protected override draw(record: FunnyVo): void {
    // The wheel itself is the subject.
    setScene(this, { name: '', relic: '', prize: undefined });
    // The wheel gets the first goods of each bag, while a win shows all that its bag holds.
    this.machine.prizes = record.bagList.flatMap((bag) => bag.getGoods()[0] ?? []);
    this.showState();
  }

  protected gates(record: FunnyVo): Gate[] {
    // Both conditions are functions, so they read the activity and the spins when they are asked,
    // not when the list is made.
    return [gate(() => !record.isExpired, 'superturn08'), gate(() => this.state.haveget > 0, 'superturn04')];
  }

  protected play(record: FunnyVo): void {
    this.flow.start({ gates: this.gates(record), send: () => this.send(record) });
  }

  /** The wheel stands again. */
  protected settled(): void {
    this.showState();
  }

  private showState(): void {
    const { record, state, turnBtn, recordBtn, timesLab } = this;
    // The spin under way was paid for already.
    timesLab.text = Language.getString('superturn02', state.haveget);
    timesLab.visible = !!record?.isProcessing;
    // Look and dot hang on the same condition. With 3 spins left in an activity that no longer
    // runs, the button is plain, has no dot, and the count is hidden.
    const isReady = !!record?.isProcessing && state.haveget > 0;
    turnBtn.kind = isReady ? 'primary' : 'plain';
    showDot(turnBtn, isReady);
    showDot(recordBtn, state.hasNewRecords);
  }
}

/**
 * Answers with a list so that `flatMap` can drop a notice whose goods are unknown.
 */
function lineOf({ name, gid }: TurntableNotice): string[] {
  const goods = TemplateManager.getGoodsTempsById(gid);
  if (!goods) return [];
  const colour = GoodsQuality.getColorByQuality(goods.qua);
  // The winner's name is free text, so it goes through `quoted` before it stands in a line with
  // markup.
  return [Language.getString('superturn03', quoted(name), colour, goods.name)];
}
