import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List, type Scroller } from '#engine';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { intoSight } from '#widgets/base/intoSight';
import { setScene } from '#widgets/figure/SceneView';
import { type ChildEntry, type ChildLine, childStrip, kindOf } from './lines.ts';

/** A page that raises children in one way: all of them in a line, the chosen one in the scene of the frame. */
export abstract class ChildPage extends BaseUI {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  /** The template of the chosen child. */
  currTemp: UpgradeTemp | undefined;
  /** Its kind. */
  subType = 0;
  protected defaultIndex = 0;
  protected readonly entries = new ArrayCollection<ChildEntry>([]);
  protected abstract readonly line: ChildLine;
  /** What the page shows of the chosen child. */
  protected abstract showChild(child: UpgradeTemp): void;

  override initView(): void {
    this.itemList.dataProvider = this.entries;
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on, line } = this;
    new ArrowList<ChildEntry>({ scroller, back, on, dot: (entry) => line.isDue(kindOf(entry)) });
    this.itemList.addEventListener(Events.CHANGE, this.__childHandler, this);
    this.addEventListener(Events.ADDED_TO_STAGE, this.lineUp, this);
    this.listen([GEvent.CHILD_INFO_UPDATE, GEvent.CHILD_SKIN_UPGRADE], this.updateView);
  }

  override initData(): void {
    this.lineUp();
  }

  /** Puts the children in order, as the page comes. Nothing moves under the finger afterwards. */
  protected lineUp(): void {
    if (!this.initFinish) return;
    const entries = childStrip(this.line);
    this.defaultIndex = this.firstIn(entries);
    this.entries.replaceAll(entries);
    this.itemList.selectedIndex = Math.min(this.defaultIndex, this.entries.length - 1);
    intoSight(this.itemScroller, this.itemList);
    this.updateView();
  }

  /** The place that is chosen then. */
  protected firstIn(_entries: readonly ChildEntry[]): number {
    return 0;
  }

  protected __childHandler(): void {
    this.updateView();
  }

  protected updateView(): void {
    const entry = this.entries.source[this.itemList.selectedIndex];
    if (!entry) return;
    this.currTemp = entry.temp;
    this.subType = kindOf(entry);
    this.updateScene(entry.temp);
    this.showChild(entry.temp);
  }

  private updateScene(child: UpgradeTemp): void {
    const { power } = this;
    const model = App.child.childModel(child);
    setScene(this, {
      name: App.child.nameOf(child),
      note: power ? Language.getString('power_held') : '',
      value: power || '',
      scale: this.scale,
      ...(model ? { beast: model } : { relic: App.child.childImg(child) }),
    });
  }

  /** The power of the chosen child, as far as this page is about it. */
  protected get power(): number {
    return App.child.childInfo.getChildVo(this.subType)?.fight ?? 0;
  }

  /** How large the child stands there. */
  protected get scale(): number {
    return 1.2;
  }
}
