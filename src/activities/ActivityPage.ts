import { App } from '#core/App';
import { purseField } from '#core/goods/money';
import { keepNew } from '#core/ranks/askRank';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { countdown } from '#core/time/later';
import { ArrayCollection, type Button, Events, type Label, type List, type ProgressBar } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { type Prize, type Scene, setScene } from '#widgets/figure/SceneView';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { titleOf } from './BagRow.ts';
import { amountIn, priceOf } from './bags.ts';
import { bannerOf } from './banner.ts';
import type { FunnyBagData } from './FunnyBagData.ts';
import { FunnyMsgProxy } from './FunnyMsgProxy.ts';
import type { FunnyVo } from './FunnyVo.ts';
import { BagStatus } from './records.ts';
import { words } from './words.ts';

/** Until when a page counts, what it says meanwhile, and afterwards. */
interface Time {
  until: 'endTime' | 'showEnd';
  /** It is over so many seconds before. */
  early?: number;
  left?: TextKey;
  over: TextKey;
}

export const PageTime = {
  /** Shops, packs, bags. */
  SALE: { until: 'endTime', over: 'public035' },
  DRAW: { until: 'endTime', over: 's4' },
  /** What was won can be used as long as the page is there. */
  COUPON: { until: 'showEnd', over: 's4' },
  /** Packs stay as long as they are on show. */
  PACK: { until: 'showEnd', left: 'packs4', over: 's4' },
  LIMIT: { until: 'showEnd', left: 'public099', over: 's4' },
} satisfies Record<string, Time>;

/**
 * The page of one activity. It has the newest record, draws once that and the skin are there, and again whenever
 * something changes for the player. Name, picture and time left stand on the scene of the frame around it, and whatever
 * its skin has of the parts below shows by itself; the rest is up to `draw`:
 *
 *     export class CelebrityView extends ActivityPage {
 *       declare scoreLab: Label;
 *
 *       protected override draw({ actData }: FunnyVo): void {
 *         this.scoreLab.text = String(actData.p1 ?? 0);
 *       }
 *     }
 */
export class ActivityPage extends BaseUI {
  /** What there is to know. */
  declare descLab: Label | undefined;
  /** Tells the same in a popup, where the page has no room for it. */
  declare rulesBtn: Button | undefined;
  /** Its bags, mostly as `BagRow`s. */
  declare bagList: List | undefined;
  /** Where all of them are for the same, as on a `BagLadder`: what that is, and how far it is to the next one. */
  declare goalLab: Label | undefined;
  declare goalProLab: Label | undefined;
  declare goalBar: ProgressBar | undefined;

  protected readonly time: Time = PageTime.SALE;
  private readonly bags = new ArrayCollection<FunnyBagData>();
  private _record: FunnyVo | null = null;
  private stopCount: (() => void) | null = null;
  private counted: Time | undefined;
  /** The goods that the scene names. */
  private promised: number | undefined;

  /** The activity, as the server last told of it. */
  get record(): FunnyVo | null {
    return this._record;
  }

  set funnyData(record: FunnyVo | null) {
    this._record = record;
    this.drawAll();
  }

  override preData(record?: unknown, ..._more: unknown[]): void {
    if (record) this.funnyData = record as FunnyVo;
  }

  override initView(): void {
    if (this.bagList) this.bagList.dataProvider = this.bags;
  }

  override initEvent(): void {
    this.rulesBtn?.addEventListener(Events.TOUCH_TAP, () => {
      const { describe, detail } = this._record ?? {};
      App.ui.popup(null, CelebrityPopup, words(describe), words(detail));
    });
    this.listen(GEvent.FUNNY_TEMP_UPDATE, () => {
      const { _record: record } = this;
      // Another run of the same activity takes the place of the last one. Without one the page says that it is over.
      if (record) this.funnyData = App.funny.findFunnyVoById(record.id) ?? record;
      // What begins only now is looked up by pages that know their activity.
      else this.initData();
    });
    this.listen(GEvent.FUNNY_USER_UPDATE, (changed?: readonly number[]) => {
      if (this._record && (changed?.includes(this._record.id) ?? true)) this.drawState(this._record);
    });
  }

  override initData(): void {
    this.drawAll();
  }

  /** For what others bring on, too: asks how it stands now, after the player's own deeds, and when the page comes back. */
  protected askAnew(type: number): void {
    const ask = () => FunnyMsgProxy.sendFunnyData([type]);
    ask();
    keepNew(this, ask);
  }

  /** What its scene says: its name, or where the title of the frame is just that, what there is to have until it ends. */
  protected promiseOf(record: FunnyVo): Scene {
    const [name, title] = [words(record.describe), words(record.backname)];
    const isOver = this.endOf(record) <= App.clock.serverSecond;
    const prize = isOver || (title && title !== name) ? undefined : bestOf(this.offersOf(record));
    return { name: prize ? '' : name, prize };
  }

  /** Until when it counts for this player. */
  protected timeOf(_record: FunnyVo): Time {
    return this.time;
  }

  /** What is still to be had, of which it names the best. */
  protected offersOf({ bagList }: FunnyVo): readonly FunnyBagData[] {
    return bagList.filter(({ status }) => status !== BagStatus.DONE);
  }

  /** What the page shows beside the parts that it has by itself. */
  protected draw(_record: FunnyVo): void {}

  /** The bags of the list, in their order. */
  protected bagsOf({ bagList }: FunnyVo): readonly FunnyBagData[] {
    return bagList;
  }

  private drawAll(): void {
    const { _record: record } = this;
    if (!record || !this.initFinish) return;
    this.drawScene(record);
    if (this.descLab) {
      this.descLab.text = words(record.detail);
      showPart(this.descLab, !!record.detail);
    }
    this.count(record);
    this.drawState(record);
  }

  protected drawScene(record: FunnyVo): void {
    const promise = this.promiseOf(record);
    this.promised = promise.prize?.goods.tid;
    setScene(this, { ...promise, relic: bannerOf(record) });
  }

  /** The last second still counts. */
  private endOf(record: FunnyVo): number {
    const { until, early = 0 } = this.timeOf(record);
    return record[until] + 1 - early;
  }

  private count(record: FunnyVo): void {
    const time = this.timeOf(record);
    const { left = 'public050', over } = time;
    this.counted = time;
    const note = (seconds: number) =>
      seconds > 0
        ? Language.getString(left, DateUtil.formatDateBySec4(seconds - 1))
        : Language.getString(over);
    this.stopCount?.();
    this.stopCount = countdown(
      this,
      this.endOf(record),
      (seconds) => setScene(this, { time: note(seconds) }),
      () => {
        this.drawScene(record);
        this.drawState(record);
      },
    );
  }

  /** The rows stay where they are. */
  private drawState(record: FunnyVo): void {
    if (this.timeOf(record) !== this.counted) this.count(record);
    // The best may have been taken.
    if (this.promiseOf(record).prize?.goods.tid !== this.promised) this.drawScene(record);
    this.bags.replaceAll(this.bagsOf(record));
    this.showGoal(this.bags.source);
    this.draw(record);
  }

  private showGoal(bags: readonly FunnyBagData[]): void {
    const next = bags.find(({ haveFinish, totalFinish }) => haveFinish < totalFinish) ?? bags.at(-1);
    const { goalLab, goalProLab, goalBar } = this;
    if (!goalLab || !goalProLab || !goalBar || !next) return;
    const { haveFinish, totalFinish } = next;
    goalLab.text = titleOf(next);
    const written = amountIn(next) ?? ((amount) => amount);
    goalProLab.text = Language.getString(
      'public022',
      written(Math.min(haveFinish, totalFinish)),
      written(totalFinish),
    );
    goalBar.value = (100 * haveFinish) / (totalFinish || 1);
  }
}

/** The best of all that there is to have. */
export function bestOf(bags: readonly FunnyBagData[]): Prize | undefined {
  const offers = bags.flatMap((bag) => bag.getGoods().map((goods) => ({ goods, isSold: !!priceOf(bag) })));
  const [best] = offers
    .filter(({ goods }) => !purseField(goods.tid))
    .sort((a, b) => b.goods.quality - a.goods.quality);
  return (
    best && { goods: best.goods, note: Language.getString(best.isSold ? 'activity_sells' : 'activity_wins') }
  );
}

const ORDER = [1, 0, 2];

/** What can be claimed comes first, then what is still open, then what is done. */
export function claimableFirst(bags: readonly FunnyBagData[]): FunnyBagData[] {
  return [...bags].sort((a, b) => ORDER[a.status] - ORDER[b.status] || a.sort - b.sort);
}
