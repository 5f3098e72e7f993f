/*
 * Builds the two popups that raise the shared level of all weapons or of all wings. The abstract
 * class does the work and reads what differs from the entry of ARMS that each subclass names. On
 * opening, initData ties the bar, the comparison and the button to the companion's levels, then
 * updateView draws the rest; followGrowth gets the same method to redraw with. Opening and closing
 * also move the companion's lesson on by a step.
 */
import type { Companion } from '#core/companions/Companion';
import { templateOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { costToNext, reachesNext } from '#core/growth/pointsProgress';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { followGrowth } from '#widgets/growth/followGrowth';
import type { LevelBar } from '#widgets/growth/LevelBar';
import { figureOf } from '#widgets/growth/looks/figureOf';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { guide } from '../../character/skills/guide.ts';
import type { ImmortalVO } from '../core/ImmortalVO.ts';
import { ARMS, type Arms } from './arms.ts';

const { STEP_2, STEP_3 } = GuideConst;

/** Raises all weapons, or all wings, together: as far as the goods go. */
abstract class ArmsLevels extends PopUI {
  declare culPro: LevelBar;
  declare nowNext: NowNext;
  declare costIcon: CostLine;
  declare refinementBtn: RaiseButton;
  protected abstract readonly arms: Arms;
  /** The key of their level in words. */
  protected abstract readonly levelText: 'artifact3' | 'pinion3';

  /**
   * Read on demand, because the subclass sets its arms field only after the constructor of this
   * class has run. A field initialised here from arms would find it undefined.
   */
  private get row(): Companion {
    return this.arms.row;
  }

  override initData(): void {
    const { levels, lesson = '' } = this.row;
    this.culPro.follow(levels, SHARED);
    this.nowNext.follow(levels, SHARED, {
      grade: (level) => Language.getString('goaltype2', level),
      lines: 3,
    });
    this.refinementBtn.isDue = () => reachesNext(levels, SHARED);
    // Goods that don't suffice end in an alert about them, and this popup closes first.
    this.refinementBtn.whenShort = ({ tid, count }) => {
      this.dispose();
      OutputAlert.show(tid, count);
    };
    followGrowth(this, levels, () => this.updateView());
    this.updateView();
    guide.execute(lesson, STEP_2, this.refinementBtn);
  }

  override removeEvent(): void {
    guide.execute(this.row.lesson ?? '', STEP_3);
  }

  private updateView(): void {
    const { row } = this;
    // The state may lack a grade or power, hence the partial type; both then count as 0 below.
    const line = row.state() as Partial<ImmortalVO>;
    const cost = costToNext(row.levels, SHARED);
    // Whoever has none yet sees the first of them.
    const worn = templateOf(row.raise, row.worn() || 1);
    // If no template is found, the spread adds no figure key and the scene gets its texts and
    // value alone.
    setScene(this, {
      name: Language.getString(this.levelText, line.grade ?? 0),
      note: Language.getString('power_held'),
      value: line.cap ?? 0,
      ...(worn && { figure: figureOf(row, worn) }),
    });
    this.refinementBtn.raise(row.levels, SHARED);
    // An empty cost means there is nothing to list, so the line is hidden.
    this.costIcon.cost = cost;
    showPart(this.costIcon, cost.length > 0);
  }
}

export class RefinementFrame extends ArmsLevels {
  protected override readonly arms = ARMS.weapons;
  protected override readonly levelText = 'artifact3';
}

export class FixsoulFrame extends ArmsLevels {
  protected override readonly arms = ARMS.wings;
  protected override readonly levelText = 'pinion3';
}
