import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { sendOnce } from '#core/net/sendOnce';
import type { OfflineRevenueInfo } from '#core/player/OfflineRevenueInfo';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Image,
  type Label,
  type List,
} from '#engine';
import { Doors } from '#hud/base/doors';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { NumberView } from '#widgets/effects/NumberView';
import { goldCardDoor, pointCardDoor } from './cardDoor.ts';
import { EARNINGS, GOLD_PIG, STONE } from './lines.ts';
import { OfflineRevenueItem } from './OfflineRevenueItem.ts';

const HOUR = 3600;
const MINUTE = 60;
/** Hours grow to the left. */
const HOURS_X = 200;
const DIGIT = 12;
/** Digits are narrower than their pictures. */
const GAP = -7;
/** Where minutes and seconds stand, and how far a single digit moves to the right. */
const TIMES_X = { minute: 240, second: 302 };
/** How long the levels gained stay in view. */
const FAREWELL = 2000;

/** Grounds by the way the popup is shown. */
const GROUNDS = ['offline_json.moon_png', 'offline_json.lotus_png'];
const cards = neighbour('supreme', { supremeVO: { isGold: false, isPoint: false } });

/** What the character earned while the player was away, or idle. */
export class OfflineRevenueFrame extends PopUI {
  declare titleLab: Label;
  declare bgImg: Image;
  declare offlineLab: Label;
  declare mostLab: Label;
  declare hourView: NumberView;
  declare minuteView: NumberView;
  declare secondView: NumberView;
  declare itemList: List;
  declare beforeLab: Label;
  declare toLab: Label;
  declare afterLab: Label;
  declare upImg: DisplayObject;
  declare gainedLab: Label;
  declare cardGroup: Group;
  declare goldCardBtn: Button;
  declare pointCardBtn: Button;
  declare goldStateLab: Label;
  declare pointStateLab: Label;
  declare receiveBtn: Button;
  offlinerevenue: OfflineRevenueInfo | null = null;
  fType = 0;

  protected override draw(record?: OfflineRevenueInfo, type = 0): void {
    this.offlinerevenue = record ?? null;
    this.fType = type;
  }

  override show(record = this.offlinerevenue ?? undefined, type = this.fType): void {
    this.preData(record, type);
    this.updateView();
    App.offlineRevenue.take(this);
    super.show();
    if (record?.isFirst !== 0) return;
    const { TYPE_OFFLINE, STEP_2 } = GuideConst;
    App.guide.execute(TYPE_OFFLINE, STEP_2, this.receiveBtn, Language.getString('guid59'));
  }

  override initView(): void {
    this.itemList.itemRenderer = OfflineRevenueItem;
  }

  override initEvent(): void {
    this.receiveBtn.addEventListener(Events.TOUCH_TAP, this.__receiveBtnClickHandler, this);
    this.listen(GEvent.OFF_LINE_UPDATE, this.offline_update);
    this.listen(GEvent.LEVEL_CHANGE, this.__levelChangeInfoHandler);
    this.listen(GEvent.SUPREME_CARD_UPDATE, this.__supremeInfoHandler);
    new Doors(
      this,
      {
        goldCardBtn: goldCardDoor,
        pointCardBtn: pointCardDoor,
      },
      { updated: () => this.__supremeInfoHandler() },
    );
  }

  private updateView(): void {
    const record = this.offlinerevenue;
    if (!this.initFinish || !record) return;
    // Who rests in the garden is there, and has been paid.
    if (record.isLeisure) {
      this.titleLab.text = Language.getString('rest_title');
      this.offlineLab.text = Language.getString('rest_time');
      this.receiveBtn.label = Language.getString('7');
    }
    showPart(this.mostLab, !record.isLeisure);
    // The hand leads there, too, and not to the cross.
    showDot(this.receiveBtn, !record.isLeisure);
    this.__supremeInfoHandler();
    const earnings = EARNINGS.map((line) => ({ line, amount: record[line.field] ?? 0 })).filter(
      ({ amount }) => amount,
    );
    this.itemList.dataProvider = new ArrayCollection(earnings);
    this.__levelChangeInfoHandler();
    this.showTime(record.time ?? 0);
    this.updateBg();
  }

  private showTime(time: number): void {
    const hours = String(Math.trunc(time / HOUR));
    this.hourView.setNumber(hours, BitmapNumberType.FIGHTING_1_TYPE, GAP);
    this.hourView.x = HOURS_X - DIGIT * hours.length;
    const parts = { minute: (time % HOUR) / MINUTE, second: time % MINUTE };
    for (const part of ['minute', 'second'] as const) {
      const value = Math.trunc(parts[part]);
      const view = this[`${part}View`];
      view.setNumber(value, BitmapNumberType.FIGHTING_1_TYPE, GAP);
      view.x = TIMES_X[part] + (value < 10 ? DIGIT : 0);
    }
  }

  private updateBg(): void {
    this.bgImg.source = GROUNDS[this.fType] ?? GROUNDS[0];
  }

  /** Levels are gained by what is received: until then there is only the one that the player has. */
  private __levelChangeInfoHandler(): void {
    const before = this.offlinerevenue?.grade ?? 0;
    const { grade } = App.playerVo;
    this.beforeLab.text = Language.getString('imm26', before);
    this.afterLab.text = Language.getString('imm26', grade);
    this.gainedLab.text = Language.getString('offline009', grade - before);
    for (const part of [this.toLab, this.afterLab, this.upImg, this.gainedLab])
      showPart(part, grade !== before);
  }

  private __supremeInfoHandler(): void {
    const { isGold, isPoint } = cards.supremeVO;
    // They bring nothing to whoever rests in the garden.
    showPart(this.cardGroup, this.goldCardBtn.visible && !this.offlinerevenue?.isLeisure);
    showPart(this.goldStateLab, this.goldCardBtn.visible && !isGold);
    showPart(this.pointStateLab, this.pointCardBtn.visible && !isPoint);
  }

  /** What was earned idly has been paid already. */
  private __receiveBtnClickHandler(): void {
    const record = this.offlinerevenue;
    if (record && !record.isLeisure) this.receive(record);
    else this.__closeHandler();
  }

  private receive({ stone, gwz }: OfflineRevenueInfo): void {
    const goods = [stone && STONE, gwz && GOLD_PIG].filter(Boolean).join('|');
    withBagRoom(
      goodsList(goods),
      () => void sendOnce(this, () => App.offlineRevenue.receive(), GEvent.OFF_LINE_UPDATE),
    );
  }

  /** The record is empty once it is paid: what it held stays in view, beside the levels gained. */
  private offline_update(): void {
    if (App.offlineRevenue.state) this.bidFarewell();
    else this.updateView();
  }

  private bidFarewell(): void {
    this.receiveBtn.enabled = false;
    showDot(this.receiveBtn, false);
    this.__levelChangeInfoHandler();
    later(this, FAREWELL, () => GObj.disposeObject(this));
  }
}
