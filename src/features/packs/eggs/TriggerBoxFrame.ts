import type { FunnyVo } from '#activities/FunnyVo';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { later } from '#core/time/later';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { boxesNow } from './triggers.ts';

/** Boxes that something has triggered. The one that was asked for comes first. */
export class TriggerBoxFrame extends BaseUI {
  declare boxList: List;
  private readonly boxes = new ArrayCollection<FunnyVo>();
  private first = 0;

  override preData(index?: unknown): void {
    this.first = boxesNow()[Number(index) || 0]?.id ?? 0;
    if (this.initFinish) this.showBoxes();
  }

  override initView(): void {
    this.boxList.dataProvider = this.boxes;
  }

  override initEvent(): void {
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.showBoxes);
  }

  override initData(): void {
    this.showBoxes();
  }

  /** Goes with the last of them. */
  showBoxes(): void {
    const boxes = boxesNow();
    const isLast = this.boxes.length > 0 && !boxes.length;
    const isFirst = ({ id }: FunnyVo) => id === this.first;
    this.boxes.replaceAll([...boxes.filter(isFirst), ...boxes.filter((box) => !isFirst(box))]);
    if (isLast) later(this, 0, () => GObj.disposeObject(this));
  }
}
