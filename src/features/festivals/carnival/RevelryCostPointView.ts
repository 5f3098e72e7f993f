/*
 * Shows the goals of one stage, sorted, with a countdown, the next goal in words and a button to
 * the stage's source. The subclasses supply nothing but the `type`, by which everything else is
 * looked up in `stages`. initView sets what stays, and initData rebuilds what depends on progress,
 * both at the start and after each event.
 */
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, parseMarkup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { lastSecond } from './calendar.ts';
import { type CarnivalGoal, goalsOf, needOf } from './goals.ts';
import { stageText } from './RevelryCostPointItem.ts';
import { stages } from './stages.ts';

/**
 * A row in the list sees nothing but its own entry, so the goal takes its stage and its key along.
 */
type Row = CarnivalGoal & { type: number; index: number };

/** Rewards for what is spent or won anyway. */
export abstract class RevelryCostPointView extends BaseUI {
  declare leftTime: TimeLabel;
  declare strategyBtn: Button;
  /** The next goal in words. */
  declare goalLab: Label;
  declare itemList: List;
  readonly isShort = true;

  /** One of `stages`. */
  protected abstract readonly type: number;
  private readonly rows = new ArrayCollection<Row>();

  override initView(): void {
    const { source, relic } = stages[this.type];
    setScene(this, { name: Language.getString(`revelry_name_stage${this.type}`), relic });
    this.strategyBtn.label = source ? Language.getString(source.label) : '';
    this.itemList.dataProvider = this.rows;
    const format = DateUtil.formatDateBySec4_1;
    this.leftTime.countTo(lastSecond(), { left: 'revelry18', over: 'revelry19', format });
  }

  override initEvent(): void {
    // The source is looked up at the tap and may be missing, in which case nothing happens.
    this.strategyBtn.addEventListener(Events.TOUCH_TAP, () => stages[this.type].source?.open());
    // HIDE_IN_IOS belongs here because initData reads HIDE_RECHARGE to show or hide the button.
    this.listen([GEvent.REVELRY_STAGEREW_UPDATE, GEvent.HIDE_IN_IOS], this.initData);
  }

  /** What can be had comes first, of that the nearest. */
  override initData(): void {
    const { type } = this;
    const { kind, count, state, source } = stages[type];
    showPart(this.strategyBtn, !!source && !StaticData.HIDE_RECHARGE);
    const rows = [...goalsOf(kind)].map(([index, goal]): Row => ({ ...goal, type, index }));
    // The lower state number goes first, then the smaller need. The sort changes `rows` itself, so
    // the search below runs in this order too: needs of 200 and 100 in the same state become 100
    // and 200, and a count of 60 makes 100 the next goal.
    this.rows.replaceAll(rows.sort((a, b) => state(a.index) - state(b.index) || needOf(a) - needOf(b)));
    const next = rows.find((goal) => needOf(goal) > count()) ?? rows.at(-1);
    this.goalLab.textFlow = parseMarkup(next ? stageText(type, next) : '');
  }
}

export class RevelryPointView extends RevelryCostPointView {
  protected readonly type = 1;
}

export class RevelryJadeView extends RevelryCostPointView {
  protected readonly type = 2;
}

export class RevelryTresureView extends RevelryCostPointView {
  protected readonly type = 3;
}
