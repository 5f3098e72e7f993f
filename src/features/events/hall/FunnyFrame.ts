/*
 * Shows the activities of one group as tabs, with a counter for the goods that an exchange takes.
 * `preData` settles the group and the first tab, `shown` lists the group's activities anew at each
 * reading, and `tabShown` sets title and counter. Changes in the goods held refresh the counter
 * alone.
 */
import { ActivityFrame } from '#activities/ActivityFrame';
import type { FunnyVo } from '#activities/FunnyVo';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type DisplayObject, Events, type Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { Tab } from '#widgets/base/tabs';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { festivalsNow } from './activities.ts';

const EXCHANGE = 10003;

/**
 * All activities of a group, such as a festival: the first that runs unless told otherwise. It opens with the place of a
 * tab, or with the type of an activity.
 */
export class FunnyFrame extends ActivityFrame {
  /** The goods that an exchange takes, and how many the player has. */
  declare coinGroup: DisplayObject;
  declare coinImg: ImageIcon;
  declare coinLab: Label;
  /**
   * Undefined means that no group was asked for; 0 is a group like others.
   */
  private wanted: number | undefined;
  /**
   * The id of the goods, not their number. 0 hides the counter.
   */
  private coin = 0;

  override initEvent(): void {
    super.initEvent();
    this.coinGroup.addEventListener(Events.TOUCH_TAP, () => OutputAlert.show(this.coin, 1));
    this.listen(HELD_EVENTS, this.updateMoney);
  }

  override preData(target?: unknown, byType?: unknown, group?: unknown): void {
    // Set before anything reads `shown`, which filters by it.
    this.wanted = group === undefined ? undefined : Number(group) || 0;
    this.readTabs();
    // If the wanted type is third in the list, this gives 2. A type that isn't there gives -1, and
    // a missing target NaN; both open the first tab.
    const place = byType ? this.shown.findIndex(({ type }) => type === Number(target)) : Number(target);
    super.preData(Math.max(place || 0, 0));
  }

  protected override get shown(): FunnyVo[] {
    const { group } = this;
    return festivalsNow()
      .filter((record) => groupOf(record) === group)
      .sort((a, b) => a.sort - b.sort);
  }

  private get group(): number {
    // Falls back to the lowest group that runs. If nothing runs, the minimum is Infinity, which
    // matches no record, and `shown` is empty.
    return this.wanted ?? Math.min(...festivalsNow().map(groupOf));
  }

  protected override tabShown(tab: Tab): void {
    super.tabShown(tab);
    // Comes after `super.tabShown`, whose title remains if the group has no text of its own.
    this.titleLab.text = Language.getPattern(`festival_group_${this.group}`) || this.titleLab.text;
    const { type, p1 } = this.recordOf(tab) ?? {};
    // For an exchange `p1` names the goods. Other types reset this to 0, or the counter of the tab
    // before would stay.
    this.coin = type === EXCHANGE ? Number(p1 ?? 0) : 0;
    this.updateMoney();
  }

  private updateMoney(): void {
    showPart(this.coinGroup, this.coin > 0);
    if (!this.coin) return;
    this.coinImg.source = IconManager.getSmallIcon(this.coin);
    this.coinLab.text = NumberUtil.goodsCount(heldCount(this.coin));
  }
}

const groupOf = ({ p3 }: FunnyVo) => Number(p3 ?? 0);
