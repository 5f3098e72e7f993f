/*
 * Combines the open cards of the record with the task list of `App.task`. `draw` rebuilds the
 * cards, the points and the tasks, while a task update refreshes the tasks alone. A tap on a card
 * goes through `turn`, which sends a request and leaves the card face down until a new record is
 * drawn.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type Label, type List } from '#engine';
import { CARDS, mayTurn, openCards } from './activities.ts';
import type { TurnedCard } from './TurnBrandCard.ts';

/** Tasks bring points, and these turn the cards over. */
export class TurnBrandView extends ActivityPage {
  declare cardList: List;
  declare taskList: List;
  declare pointsLab: Label;
  private readonly cards = new ArrayCollection<TurnedCard>();
  private readonly tasks = new ArrayCollection<TaskVO>();

  override initView(): void {
    super.initView();
    this.cardList.dataProvider = this.cards;
    this.taskList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    super.initEvent();
    this.cardList.addEventListener(Events.ITEM_TAP, () => this.turn(this.cardList.selectedIndex));
    this.listen(GEvent.TURNBRAND_TASK_UPDATE, this.showTasks);
  }

  protected override draw(record: FunnyVo): void {
    // Keyed by place, so a row of 3, tid and count opens the fourth card, and places without a row
    // have no prize.
    const open = new Map(openCards(record).map(([place, tid, count]) => [place, { tid, count }]));
    const isReady = mayTurn(record);
    this.cards.replaceAll(Array.from({ length: CARDS }, (_, place) => ({ prize: open.get(place), isReady })));
    this.pointsLab.text = Language.getString('brand_points', Number(record.p1) || 0, Number(record.p2));
    this.showTasks();
  }

  /** What waits comes first, what is done last. */
  private showTasks(): void {
    // Completion is tested first, because a completed task may also have `taskOver` set.
    const place = ({ isComp, taskOver }: TaskVO) => (isComp ? 2 : taskOver ? 0 : 1);
    // The list is copied because sort works in place and would reorder the one that `App.task`
    // holds.
    this.tasks.replaceAll([...App.task.turnBrandTaskList].sort((a, b) => place(a) - place(b)));
  }

  private turn(place: number): void {
    const { record } = this;
    // Clearing the selection lets the same card be tapped again; `place` was read before and keeps
    // its index.
    this.cardList.selectedIndex = -1;
    if (!record || place < 0 || this.cards.source[place].prize) return;
    const mayGo = passes(
      gate(() => record.isProcessing, 's4'),
      gate(() => mayTurn(record), 'brand_short', Number(record.p2)),
    );
    const [deck] = record.bagList;
    if (!mayGo) return;
    // Places count from 0 here and in `p4`, but from 1 in the message: the card at 3 is sent as 4.
    sendOnce(this, () => FunnyMsgProxy.sendReceiveReward(deck.id, place + 1), GEvent.FUNNY_USER_UPDATE);
  }
}
