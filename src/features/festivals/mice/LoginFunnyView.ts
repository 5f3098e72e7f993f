/*
 * Shows a row of days and the rewards of the selected one. Each draw groups the bags of the record
 * by day, and the selected index of the day list then decides which group goes into the reward
 * list. Both collections are bound once in `initView` and refilled in place.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { ArrayCollection, Events, type List } from '#engine';
import type { LoginDay } from './LoginDayItem.ts';
import type { LoginReward } from './LoginFunnyItem.ts';

/**
 * A bag without a condition counts as day 0.
 */
const dayOf = ({ conditionList: [condition] }: FunnyBagData): number => condition?.value ?? 0;

/** A reward for each day. The day on which the player stands is open. */
export class LoginFunnyView extends ActivityPage {
  declare dayList: List;
  declare itemList: List;
  private readonly days = new ArrayCollection<LoginDay>();
  private readonly rewards = new ArrayCollection<LoginReward>();
  private today = -1;

  override initView(): void {
    super.initView();
    this.dayList.dataProvider = this.days;
    this.itemList.dataProvider = this.rewards;
  }

  override initEvent(): void {
    super.initEvent();
    this.dayList.addEventListener(Events.CHANGE, this.showDay, this);
  }

  protected override draw(funnyVo: FunnyVo): void {
    // Without the comparator, sort would compare as text and put 10 before 2.
    const days = [...new Set(funnyVo.bagList.map(dayOf))].sort((a, b) => a - b);
    this.days.replaceAll(
      days.map((day) => ({ day, funnyVo, bagList: funnyVo.bagList.filter((bag) => dayOf(bag) === day) })),
    );
    // Past the last day the last one stays selected: with 5 days, a `p1` of 9 gives index 4.
    const today = Math.min(Number(funnyVo.p1) || 0, days.length - 1);
    // The selection moves only when the day itself has changed, so a redraw within the same day
    // keeps the one that the player has picked.
    if (today !== this.today) this.dayList.selectedIndex = this.today = today;
    this.showDay();
  }

  private showDay(): void {
    const { bagList = [], funnyVo } = this.days.source[this.dayList.selectedIndex] ?? {};
    if (funnyVo) this.rewards.replaceAll(bagList.map((bvo) => ({ bvo, fvo: funnyVo })));
  }
}
