import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import { type Bounty, State } from './bounties.ts';
import { PayTaskItem } from './PayTaskItem.ts';
import { isTaker } from './PayTaskManager.ts';

/** The bounties that the player may take, and those that he has taken. */
export class PayTaskView extends BaseUI {
  declare heldLab: Label;
  declare taskList: List;
  declare emptyLab: DisplayObject;

  private readonly tasks = new ArrayCollection<Bounty>();

  override initView(): void {
    this.taskList.itemRenderer = PayTaskItem;
    this.taskList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    this.listen(GEvent.PAYTASK_UPDATE, this.initData);
    this.listen(GEvent.PAYTASK_UPDATE_ITEM, this.__itemHandler);
  }

  override initData(): void {
    const tasks = App.paytask.taskInfo.i ?? [];
    this.tasks.replaceAll(
      tasks.filter((task) => isKnown(task) && (!task.ruid || isTaker(task))).sort(byUrgency),
    );
    this.emptyLab.visible = !this.tasks.length;
    this.showCounts();
    this.seeNews();
  }

  /** Whoever looks at the board needs no reminder of what is new there. */
  private seeNews(): void {
    if (!App.paytask.newtask) return;
    App.paytask.newtask = false;
    DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE_ITEM);
  }

  /** A bounty that has changed stays where the player has just seen it. */
  private __itemHandler(changed?: Bounty): void {
    if (!changed) return;
    const place = this.tasks.source.findIndex(({ id }) => String(id) === String(changed.id));
    this.tasks.replaceItemAt(changed, place);
    this.showCounts();
  }

  private showCounts(): void {
    const { taskInfo, conDict } = App.paytask;
    const { bgc = 0 } = taskInfo;
    const held = App.paytask.getCurrTaskNum();
    setScene(this, { note: Language.getString('bounty_left'), value: bgc });
    const colour = conDict.cando > held ? Color.B_S : Color.C_S;
    this.heldLab.textFlow = Language.getFlow('paytask21', colour, held, conDict.cando);
  }
}

/** The server may have bounties that this client has not heard of yet. */
const isKnown = ({ tid }: Bounty) => !!TemplateManager.getBoYoTempsById(tid);

/** What waits to be claimed first, what is over last; the player's own before the others, and what friends ask for. */
function byUrgency(one: Bounty, other: Bounty): number {
  const rank = (task: Bounty) => {
    if (task.s === State.DONE) return 0;
    return task.s === State.REWARDED ? 3 : isTaker(task) ? 1 : 2;
  };
  return rank(one) - rank(other) || (other.first ?? 0) - (one.first ?? 0) || one.tid - other.tid;
}
