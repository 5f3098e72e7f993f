/*
 * Lists the first twenty places of a day, vacant ones included. A draw keeps the day, shows what
 * it holds and asks for the ranking; each GOAL_SINGLE_INFO then fills the rows again from that
 * day.
 */
import { keepNew } from '#core/ranks/askRank';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { askDay } from './askDay.ts';
import type { GoalDayInfo } from './GoalDayInfo.ts';
import type { GoalPlace } from './GoalRankItemRenderer.ts';

const PLACES = 20;

/** The whole ranking of a day. */
export class GoalRankFrame extends PopUI {
  declare titleLab: Label;
  declare rankList: List;
  private day: GoalDayInfo | null = null;
  private readonly places = new ArrayCollection<GoalPlace>();

  override initView(): void {
    this.rankList.dataProvider = this.places;
  }

  override initEvent(): void {
    this.listen(GEvent.GOAL_SINGLE_INFO, this.updateView);
    keepNew(this, () => this.day && askDay(this.day));
  }

  protected override draw(record?: unknown): void {
    const day = record as GoalDayInfo;
    this.day = day;
    this.titleLab.text = Language.getString(`goal_rank_title_${day.type}`);
    this.updateView();
    askDay(day);
  }

  private updateView(): void {
    const { type, data } = this.day ?? {};
    // The event can come before a day is drawn. There is no type then, and the rows stay as they
    // are.
    if (type === undefined) return;
    // The number of rows is fixed: with 3 entries, indexes 0 to 2 carry one and 3 to 19 get
    // undefined, which stands for a vacant place.
    this.places.replaceAll(
      Array.from({ length: PLACES }, (_, index) => ({ type, index, entry: data?.[index] })),
    );
  }
}
