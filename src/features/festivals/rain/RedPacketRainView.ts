import { ActivityPage } from '#activities/ActivityPage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import type { Group, Label } from '#engine';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { nextRain, rain, rainOf } from './activities.ts';
import { RedPacketRainItem } from './RedPacketRainItem.ts';

/** Milliseconds between two packets. */
const PACE = 650;
/** The room of one kind of goods, and of all of them. */
const [CELL, SKY] = [72, 360];

/** The sky that red packets fall from: those of the rain that is on, until each is caught. */
export class RedPacketRainView extends ActivityPage {
  declare rainGroup: Group;
  declare caughtLab: Label;
  declare nextLab: Label;
  declare timeLab: TimeLabel;
  /** What the packets hold. */
  declare goodsList: PreviewList;
  readonly isShort = true;
  /** Packets fall there: what they hold is told below. */
  readonly needsMiddle = true;
  private fallen = 0;
  private stopRain: (() => void) | null = null;

  override initData(): void {
    super.initData();
    // The packets of a rain are told to whoever asks.
    FunnyMsgProxy.sendFunnyData([rain.type]);
  }

  protected override draw(record: FunnyVo): void {
    const now = rainOf(record);
    const caught = record.bagList.filter(({ status }) => status === BagStatus.DONE).length;
    const isAll = caught === record.bagList.length;
    this.caughtLab.text = now ? Language.getString('rain_caught', caught, record.bagList.length) : '';
    const waits = !now || isAll;
    const next = record.isProcessing ? nextRain(record) : undefined;
    const isAhead = !now && next !== undefined;
    showPart(this.nextLab, waits);
    showPart(this.timeLab, isAhead);
    showPart(this.goodsList, isAhead);
    const kinds = kindsIn(record);
    this.goodsList.goods = kinds;
    this.goodsList.width = Math.min(kinds.length * CELL, SKY);
    const isLast = record.isProcessing && !isAhead;
    const wait = isAhead ? 'rain_next' : isLast ? 'rain_last' : 'public035';
    this.nextLab.text = Language.getString(now ? 'rain_all' : wait);
    if (isAhead) this.timeLab.countTo(next, { onEnd: () => this.begin() });
    if (waits) this.stop();
    else this.stopRain ??= later(this, PACE, () => this.drop());
  }

  private begin(): void {
    FunnyMsgProxy.sendFunnyData([rain.type]);
    if (this.record) this.draw(this.record);
  }

  private stop(): void {
    this.stopRain?.();
    this.stopRain = null;
  }

  /** One after the other, those that were missed once more. */
  private drop(): void {
    this.stopRain = null;
    const { record } = this;
    if (!record) return;
    const falling = this.rainGroup.children.map((packet) => (packet as RedPacketRainItem).bag?.id);
    const left = record.bagList.filter(
      ({ id, status }) => status === BagStatus.CLAIMABLE && !falling.includes(id),
    );
    if (left.length && this.stage) {
      const packet = GObj.create(RedPacketRainItem);
      packet.preData(left[this.fallen++ % left.length]);
      this.rainGroup.addChild(packet);
    }
    this.draw(record);
  }
}

/** One of each kind of goods. */
function kindsIn({ bagList }: FunnyVo): GoodsInfo[] {
  const all = bagList.flatMap((bag) => bag.getGoods());
  return [...new Map(all.map((goods) => [goods.tid, goods])).values()];
}
