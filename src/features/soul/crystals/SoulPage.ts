import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List, type Scroller } from '#engine';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { yearsFor } from '../core/souls.ts';
import { entryLit, type SoulEntry } from './SoulItem.ts';

/** A page with all souls in a line, of which one is on show. */
export abstract class SoulPage extends BaseUI {
  declare itemList: List;
  declare itemScroller: Scroller;
  declare leftBtn: Button;
  declare rightBtn: Button;
  /** Tells what is missing where the soul isn't active. */
  declare unlockBtn: Button;
  /** The soul on show, counted from 0. */
  currIndex = 0;
  protected readonly datas = new ArrayCollection<SoulEntry>([]);
  /** What the page is about: 0 crystals, 1 the force. */
  protected abstract readonly type: SoulEntry['type'];

  /** The same counted from 1, as messages and templates do. */
  protected get soul(): number {
    return this.currIndex + 1;
  }

  protected get isActive(): boolean {
    return App.soul.soulIsLock(this.currIndex);
  }

  override initView(): void {
    this.itemList.dataProvider = this.datas;
    this.unlockBtn.label = Language.getString('rune010');
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on } = this;
    new ArrowList<SoulEntry>({ scroller, back, on, dot: entryLit });
    this.itemList.addEventListener(Events.CHANGE, () => this.showSoul(this.itemList.selectedIndex));
    this.unlockBtn.addEventListener(Events.TOUCH_TAP, () => {
      msgTip(Language.getString('store120', yearsFor(this.soul)));
    });
    this.listen([GEvent.SOUL_INFO_UPDATE, GEvent.GOODS_UPDATE], this.refresh);
  }

  override initData(): void {
    this.showSoul(0);
  }

  /** Shows another soul. */
  protected showSoul(index: number): void {
    this.currIndex = Math.max(index, 0);
    this.refresh();
  }

  /** Draws all souls and the one on show. */
  protected refresh(): void {
    if (!this.initFinish) return;
    const souls = App.soul.info.soulListVO.map((_, index) => ({
      index,
      type: this.type,
      isActivate: App.soul.soulIsLock(index),
    }));
    this.datas.replaceAll(souls);
    this.itemList.selectedIndex = this.currIndex;
    this.updateSoul();
  }

  protected abstract updateSoul(): void;
}
