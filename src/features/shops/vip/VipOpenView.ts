import { standing } from '#core/gates/standing';
import { later } from '#core/time/later';
import { ArrayCollection, type List, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { earlyOpenings } from './earlyOpenings.ts';

/** By then the rows stand. */
const SETTLED = 50;

/** The grades that open something early, one under the other. The next one for the player is marked. */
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
    this.gradeList.selectedIndex = start;
    later(this, SETTLED, () => {
      const { y = 0 } = this.gradeList.children[start] ?? {};
      this.gradeScroller.scrollV = Math.min(y, this.gradeScroller.maxScrollV);
    });
  }
}
