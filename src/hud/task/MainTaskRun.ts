import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { Language } from '#core/text/Language';
import { later, type Owner } from '#core/time/later';
import { PowerSaver } from '#widgets/personal/settings/PowerSaver';
import { toMainBoss } from './toMainBoss.ts';

/** How long the server takes to empty the bag. */
const SMELTING = 300;
/** How often an automatic run looks whether the player has closed his screens. */
export const LOOK_AGAIN = 1000;
/** Whoever has just tapped something may tap again, and a fight takes most buttons away. */
const BUSY = 3000;
/** So often the run gives way to him before it goes on. */
const MANNERS = 3;

const goods = neighbour('goods', { onekeySmeltingEquip: (): void => {} });
const story = neighbour('story', { storyInfo: { currNameId: null as string | null } });

interface Runner extends Owner {
  autoTaskSelected: boolean;
  /** Ends the run for good. */
  stopAuto(): void;
}

/** Drives the main task on: claims it when it is finished and, in an automatic run, takes the player to each boss. */
export class MainTaskRun {
  /** The task that the last news were of. */
  private _taskId = 0;
  /** How often the bag was smelted for it. */
  private _count = 0;
  /** The boss task for which the player has been taken to the boss. */
  private challenged = 0;
  private stopWaiting = () => {};
  /** How often it has given way. */
  private waits = 0;

  constructor(private readonly bar: Runner) {}

  /** Does what the task asks for now. */
  update(): void {
    this.stopWaiting();
    const { tid, taskOver, taskTemplate } = App.task.taskVo;
    const before = this._taskId;
    if (tid !== before) this._count = 0;
    this._taskId = tid;
    const isBoss = taskTemplate.type === Deed.CHAPTER_BOSS;
    if (taskOver) this.claim();
    else if (isBoss && this.bar.autoTaskSelected) this.challenge();
    if (before > 0 && tid !== before) DispatcherManager.dispatch(GEvent.COMPLETE_TASK, before);
  }

  /** On the road again. Whoever comes back from a boss that still stands goes on by himself. */
  arrive(): void {
    const { tid, taskOver } = App.task.taskVo;
    if (!this.bar.autoTaskSelected || !App.player.isShowMap()) return;
    if (this.challenged === tid && !taskOver) this.bar.stopAuto();
    else this.update();
  }

  /**
   * Only an automatic run melts gear without a question. What a boss leaves waits until the player has made room; the bar
   * asks him to.
   */
  private claim(): void {
    const { tid, taskTemplate } = App.task.taskVo;
    const isFull = isBagFull();
    if (isFull && this.bar.autoTaskSelected) this.smelt();
    else if (isFull && taskTemplate.type === Deed.CHAPTER_BOSS) this.updateIn(LOOK_AGAIN);
    else TaskMsgProxy.taskComplete(tid);
  }

  /** Whoever fights elsewhere isn't called away: the run goes on once he is back on the road. */
  private challenge(): void {
    if (!App.player.isShowMap()) return;
    if (isBagFull()) this.smelt();
    else if (isReading() || this.givesWay()) this.updateIn(LOOK_AGAIN);
    else if (!App.scene.isCanSwitc(false)) this.bar.autoTaskSelected = false;
    else if (toMainBoss()) this.challenged = App.task.taskVo.tid;
  }

  /** Only for a moment: whoever keeps on tapping wants to get on, too. */
  private givesWay(): boolean {
    const isTapping = PowerSaver.instance.untouched < BUSY && this.waits < MANNERS;
    this.waits = isTapping ? this.waits + 1 : 0;
    return isTapping;
  }

  /** Makes room in the bag and goes on. What is still full after that holds pieces that only the player can judge. */
  private smelt(): void {
    if (this._count > 0) {
      if (this.bar.autoTaskSelected) msgTip(Language.getString('equip_bag_full'));
      this.bar.stopAuto();
      return;
    }
    this._count++;
    goods.onekeySmeltingEquip();
    this.updateIn(SMELTING);
  }

  private updateIn(milliseconds: number): void {
    this.stopWaiting = later(this.bar, milliseconds, () => this.update());
  }
}

/** The player looks at a screen or a popup, or somebody speaks. */
const isReading = () => App.ui.existUI || App.layer.topLayer.isCovered || !!story.storyInfo.currNameId;

function isBagFull(): boolean {
  return App.player.isBagFull(false, StaticData.CHECK_BAG_SIZE);
}
