import { standing } from '#core/gates/standing';
import { later } from '#core/time/later';
import { ArrayCollection, type List, type Scroller, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { earlyOpenings } from './earlyOpenings.ts';
import { COLLAPSED } from './VipOpenItemView.ts';

/** The grades that open something early, one under the other. The next one for the player is unfolded. */
export class VipOpenView extends BaseUI {
  declare gradeScroller: Scroller;
  declare gradeList: List;

  override initData(): void {
    this.updateConfig();
  }

  private updateConfig(): void {
    const grades = Object.keys(earlyOpenings())
      .map(Number)
      .sort((a, b) => a - b);
    this.gradeList.dataProvider = new ArrayCollection(grades);
    const start = Math.max(
      grades.findIndex((grade) => grade >= standing.vip()),
      0,
    );
    later(this, 500, () => {
      const scrollV = Math.min(start * COLLAPSED, this.gradeScroller.maxScrollV);
      Tween.get(this.gradeScroller).to({ scrollV }, 100);
      this.gradeList.selectedIndex = start;
    });
  }
}
