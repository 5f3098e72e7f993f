/*
 * Shows one group of cards on two pages, the cards themselves and a ranking. The group is kept
 * here and handed to a page when it is shown or when the group changes.
 */
import { GEvent } from '#core/tables/GEvent';
import type { ToggleButton } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { PageArea } from '#widgets/base/PageArea';
import { ExclusiveRankView } from './ExclusiveRankView.ts';
import { ExclusiveView } from './ExclusiveView.ts';

const GATHER = 0;

/** A group of cards: to gather them, or to see whose they are. */
export class ExclusiveAllView extends PageArea {
  declare pageBtn1: ToggleButton;
  /** The group. */
  private p1 = 0;
  private page: BaseUI | null = null;
  protected override readonly pages = [
    {
      view: ExclusiveView,
      rule: () => this.calls(),
      events: [GEvent.GOODS_UPDATE, GEvent.EXCLUSIVE_INFO_UPDATE],
    },
    { view: ExclusiveRankView },
  ];

  /** Another group opens with its cards. */
  override preData(group?: number): void {
    // Zero or no group keeps the one shown before.
    if (group) this.p1 = group;
    super.preData(GATHER);
    this.page?.preData(this.p1);
    // Before the view is set up the button cannot be relied on, so the dot waits.
    if (this.initFinish) showDot(this.pageBtn1, this.calls());
  }

  protected override pageShown(page: BaseUI): void {
    this.page = page;
    page.preData(this.p1);
  }

  /**
   * Reads the group at the time of the call, so the page rule follows a change of group.
   */
  private calls(): boolean {
    return RedPointUtils.checkExclusiveItemRed(this.p1);
  }
}
