import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';

/** A page of rewards, and how long it lasts. */
export abstract class GoBackPage<Row> extends BaseUI {
  declare itemList: List;
  declare timeLab: TimeLabel;
  private readonly rows = new ArrayCollection<Row>();

  /** What its list shows. */
  protected abstract get items(): readonly Row[];

  override initView(): void {
    this.itemList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen(GEvent.GOBACK_INFO, this.count);
  }

  override initData(): void {
    this.rows.replaceAll(this.items);
    this.count();
  }

  /** The last second still counts. */
  private count(): void {
    this.timeLab.countTo(App.goback.gobackVo.end_time + 1, {
      left: 'public050',
      over: 'public035',
      format: (seconds) => DateUtil.formatDateBySec4(seconds - 1),
    });
  }
}

/** The numbers of so many rows. */
export const numbers = (count = 0): number[] => Array.from({ length: count }, (_, index) => index + 1);
