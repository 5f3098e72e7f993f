import { App } from '#core/App';
import { recordMarkup } from '#core/chat/bulletins';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import type { GoodsInfo } from '#core/data/GoodsInfo';

import { TemplateManager } from '#core/data/TemplateManager';
import { GApp } from '#core/GApp';
import { type Gate, gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { type Cost, enough } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ProgressBar } from '#engine';
import type { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import type { StepBox } from '#widgets/gifts/StepBox';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import type { Machine } from '#widgets/prizes/Machine';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import type { WonRecords } from '#widgets/prizes/WonRecords';
import type { Activity } from '../Activity.ts';
import { ActivityPage, PageTime } from '../ActivityPage.ts';
import { FunnyMsgProxy } from '../FunnyMsgProxy.ts';
import type { FunnyVo } from '../FunnyVo.ts';
import type { DrawData } from './DrawData.ts';
import { DrawRatesFrame } from './DrawRatesFrame.ts';
import { DrawNews, type DrawRules, moneyFor } from './DrawRules.ts';
import { FunnyTreasureRecordFrame } from './FunnyTreasureRecordFrame.ts';
import { ladderPrize } from './ladder.ts';

/** One can draw while the activity runs. */
export const drawTimes = (record: FunnyVo): Gate[] => [
  gate(() => !record.isExpired, 's4'),
  gate(() => record.isProcessing, 'auction14'),
];

/** What ten draws cost less in money. */
const DISCOUNT = '−10%';

/**
 * The page of an activity that draws. Its row says what a draw costs, its skin on which machine it is played; all else
 * happens here. Whatever the skin has of the parts below shows by itself:
 *
 *     export class LuckyDrawView extends DrawPage {
 *       protected readonly row = luckyDraw;
 *     }
 */
export abstract class DrawPage extends ActivityPage {
  /** Shows the prizes, and which one was won. */
  declare machine: Machine & BaseUI;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  /** What each draw gives besides. */
  declare giftLab: Label | undefined;
  /** What others have won, passing by; and the way to the own prizes. */
  declare records: WonRecords | undefined;
  declare recordBtn: Button | undefined;
  /** The way to the chances of all prizes. */
  declare rateBtn: Button | undefined;
  /** The next reward for points. */
  declare stepBox: StepBox | undefined;
  declare scoreBar: ProgressBar | undefined;
  declare scoreLab: Label | undefined;

  protected abstract readonly row: Activity & { draw: DrawRules };
  protected override readonly time = PageTime.DRAW;
  protected flow!: PrizeDraw<number[]>;

  get draws(): DrawData {
    return App.funny[this.row.draw.data];
  }

  override initEvent(): void {
    super.initEvent();
    const { oneBtn, tenBtn, row } = this;
    const { event, records } = row.draw;
    this.flow = new PrizeDraw({
      view: this,
      buttons: [oneBtn.drawBtn, tenBtn.drawBtn],
      event,
      result: (kind: number, failure = 0) => {
        if (failure) this.fail();
        return kind === DrawNews.STATE && this.draws.levels.length ? this.draws.takeLevels() : undefined;
      },
      reveal: (places, done) => this.reveal(places, done),
    });
    this.listen([event, GEvent.STAGE_BOX_STATE_UPDATE], this.showScore);
    this.listen(GEvent.GOODS_UPDATE, this.showDot);
    this.recordBtn?.addEventListener(Events.TOUCH_TAP, () => {
      if (!this.flow.isPlay) App.ui.popup(UIConst.FUNNY, FunnyTreasureRecordFrame, null, row.type);
    });
    this.rateBtn?.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.FUNNY, DrawRatesFrame, null, this.record),
    );
    // What was won while nobody looked is in the bag, and in the records.
    this.draws.takeLevels();
    if (records) this.showRecords(records.others);
  }

  protected override draw(record: FunnyVo): void {
    const { machine, giftLab } = this;
    machine.prizes = record.bagList.flatMap((bag) => bag.getGoods()[0] ?? []);
    this.showPrices();
    const gift = TemplateManager.getGoodsTempsById(Number(record.p2) || 0);
    if (giftLab) giftLab.text = gift ? Language.getString('funny21', Number(record.p3) || 0, gift.name) : '';
    this.showScore();
    this.showDot();
  }

  /** What its buttons do, and for how much. */
  protected showPrices(): void {
    const { ticket, money } = this.row.draw;
    for (const count of [1, 10] as const) {
      const price = moneyFor(this.draws.onePrice, count);
      (count === 1 ? this.oneBtn : this.tenBtn).show({
        label: Language.getString('funny10', count),
        goods: `${ticket},${count}`,
        waits: !this.record?.isProcessing,
        ...(money && { money: `${money.tid},${price}`, tag: count === 10 ? DISCOUNT : '' }),
        draw: (cost) => this.play(count, cost),
      });
    }
  }

  /** Sends a draw; the first bag names it. */
  protected send(count: number, bag: number): void {
    FunnyMsgProxy.sendReceiveReward(bag, count);
  }

  /** What was won, by its places on the machine. */
  protected goodsAt(places: readonly number[]): GoodsInfo[] {
    const { prizes } = this.machine;
    return places.flatMap((place) => prizes[place] ?? []);
  }

  /** Draws so often, once all gates are passed and the bags have room. */
  protected start(count: number, gates: readonly (Gate | false)[], price?: Cost): void {
    const { record, flow } = this;
    if (!record) return;
    flow.start({
      gates,
      price,
      prizes: StaticData.CHECK_BAG_SIZE,
      send: () => this.send(count, record.bagList[0].id),
    });
  }

  private play(count: number, price: Cost): void {
    const { record, draws, flow } = this;
    const { money } = this.row.draw;
    if (!record || flow.isPlay) return;
    const gates = [...drawTimes(record), !!money?.lack && gate(() => enough(price), money.lack)];
    const start = () => this.start(count, gates, price);
    if (count === 1 || draws.prompt) start();
    else if (passes(...gates) && canPay(price)) {
      const confirmCall = () => {
        draws.prompt = true;
        start();
      };
      Alert.show2({ text: Language.getString('funny27'), confirmCall });
    }
  }

  private reveal(places: readonly number[], done: () => void): void {
    const goods = this.goodsAt(places);
    const seen = () => {
      done();
      // Whoever has just been lucky finds himself among the lucky ones.
      this.draws.crossTime = 0;
      showPrizes(goods, UIConst.FUNNY);
    };
    this.machine.reveal(places, seen, () => tellWon(goods));
  }

  /** A ticket waits. Whether it is for one draw or for ten is up to the player. */
  protected showDot(): void {
    showDot(this.oneBtn.drawBtn, !!this.record?.isProcessing && this.draws.drawsLeft > 0);
  }

  private fail(): void {
    msgTip(Language.getString('treasure08'));
    this.flow.end();
  }

  private showScore(): void {
    const { stepBox, scoreBar, scoreLab, draws, row } = this;
    const { ladder } = row.draw;
    const { next, value } = draws.ladder;
    if (stepBox) showPart(stepBox, !!next);
    if (!ladder || !next || !stepBox) return;
    const { need } = next;
    if (scoreBar) scoreBar.value = 100 * Math.min(value / need, 1);
    if (scoreLab) scoreLab.text = value < need ? Language.getString('draw_more', need - value) : '';
    const claim = (index: number) => CommonMsgProxy.receiveStageBoxReward(ladder.kind, index + 1);
    const preview = () => TemplateManager.getPreviewGInfoByKey(ladderPrize(row.draw, need));
    const answer = [GEvent.STAGE_BOX_STATE_UPDATE];
    stepBox.data = { ...next, rewards: { preview, claim, answer, label: () => '' } };
  }

  private showRecords(key: string): void {
    const { draws } = this;
    this.records?.show({
      lines: () => draws.crossRecords.map(recordMarkup),
      none: Language.getString('draw_nobody'),
      event: this.row.draw.event,
      asked: () => draws.crossTime,
      ask: () => {
        draws.crossTime = GApp.timer;
        CommonMsgProxy.getUiData(key);
      },
    });
  }
}
