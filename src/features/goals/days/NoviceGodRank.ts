import { TopButtonType } from '#core/tables/TopButtonType';
import { Lesson } from '#guide/Lesson';
import { TopRightBar } from '#hud/top/TopRightBar';

/** Seconds: longer than anybody looks at it. */
const FOR_GOOD = 9999;

/** Points at the goals. Nothing starts it by itself. */
export class NoviceGodRank extends Lesson {
  override next(): void {
    const column = TopRightBar.instance;
    const goals = column.getBtnByType(TopButtonType.GOAL);
    this.point(goals, { on: column, direction: 'up', wait: FOR_GOOD, text: 'godrank13' });
  }
}
