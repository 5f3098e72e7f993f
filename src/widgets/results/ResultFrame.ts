import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { neighbour } from '#core/neighbours';
import { screenStands } from '#core/screens/screenMotion';
import { SoundIds } from '#core/tables/SoundIds';
import { Language } from '#core/text/Language';
import { ClockManager } from '#core/time/ClockManager';
import { countdown } from '#core/time/later';
import {
  ArrayCollection,
  Button,
  type DisplayObject,
  type EngineEvent,
  Events,
  type Label,
  type List,
  now,
  type Scroller,
} from '#engine';
import { PopUI } from '../base/PopUI.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import { GoodsItemView } from '../goods/GoodsItemView.ts';
import { ResultRow, SlidingResultRow } from './ResultRow.ts';

/** How a fight ended. */
export interface FightResult {
  title: string;
  won?: boolean;
  text?: string;
  goods?: readonly GoodsInfo[];
  /** After so many seconds it closes by itself. */
  seconds?: number;
  /** Runs when it has closed, in whatever way. */
  next?: () => void;
}

const PER_ROW = 4;
/** Of the rows, as their skins have it. Their frame doesn't wait for them to be as high as it will be. */
const ROW = { height: 108, gap: 2, most: 440 };
const SECONDS = 10;
/** Whoever reads what a prize is good for has as much time as he needs. */
const READS = 60;
/**
 * For so many milliseconds only its button closes it: the fight ends when it likes, and a finger may have been on its way to
 * something else.
 */
const UNREAD = 3000;
const bag = neighbour('goods', { forgetNotices: (_goods: readonly GoodsInfo[]): void => {} });
/** On the ribbon. */
const TITLE_ROOM = 190;

/** The end of a fight, with what it has brought. It leaves by a tap on anything that has no use of its own, or by itself. */
export class ResultFrame extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  /** Rows of four goods. */
  declare rowList: List;
  declare rowScroller: Scroller;
  declare confirmBtn: Button;
  protected result: FightResult = { title: '' };
  private readonly finds: GoodsInfo[] = [];
  private readonly since = now();
  private stopWaiting = () => {};

  protected override draw(result?: FightResult): void {
    // Some know by themselves what has come of the fight.
    if (!result) return;
    this.result = result;
    this.initData();
    this.wait(result.seconds);
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.leave, this);
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    this.wait();
  }

  override initData(): void {
    if (!this.initFinish) return;
    const { text = '', won } = this.result;
    const goods = [...(this.result.goods ?? []), ...this.finds];
    this.showTitle();
    this.descLab.text = text;
    this.descLab.includeInLayout = text !== '';
    const rows = Array.from({ length: Math.ceil(goods.length / PER_ROW) }, (_, row) =>
      goods.slice(row * PER_ROW, (row + 1) * PER_ROW),
    );
    this.rowList.itemRenderer = won ? SlidingResultRow : ResultRow;
    this.rowList.dataProvider = new ArrayCollection(rows);
    this.rowScroller.includeInLayout = rows.length > 0;
    this.rowScroller.height = Math.min(rows.length * (ROW.height + ROW.gap) - ROW.gap, ROW.most);
  }

  override joinGoods(goods: readonly GoodsInfo[]): boolean {
    if (!this.rowList) return false;
    this.finds.push(...goods);
    this.initData();
    return true;
  }

  protected showTitle(): void {
    this.skinState = this.result.won ? 'won' : 'lost';
    this.titleLab.text = this.result.title;
    shrinkToFit(this.titleLab, TITLE_ROOM);
  }

  override show(): void {
    super.show();
    screenStands(this);
    App.sound.playEffect(this.result.won ? SoundIds.VICTORY : SoundIds.DEFEAT);
  }

  override dispose(): void {
    if (this.destory) return;
    super.dispose();
    bag.forgetNotices(this.result.goods ?? []);
    this.result.next?.();
  }

  /** A tap beside it. */
  override __closeHandler(): void {
    if (now() - this.since >= UNREAD) this.leave();
  }

  protected leave(): void {
    super.__closeHandler();
  }

  private __tapHandler({ target }: EngineEvent): void {
    for (let part = target as DisplayObject | null; part && part !== this; part = part.parent) {
      if (part instanceof GoodsItemView) this.wait(READS);
      if (part instanceof Button || part instanceof GoodsItemView) return;
    }
    this.__closeHandler();
  }

  private wait(seconds = SECONDS): void {
    this.stopWaiting();
    const end = ClockManager.instance.serverSecond + seconds;
    const show = (left: number) => this.showSeconds(left);
    this.stopWaiting = countdown(this, end, show, () => this.leave());
  }

  protected showSeconds(seconds: number): void {
    this.confirmBtn.label = Language.getString('fightingwin001', seconds);
  }
}
