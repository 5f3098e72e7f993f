import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';

const BUBBLE = 1;

interface Trigger {
  type: typeof BUBBLE;
  handler: () => void;
}

/** Announces what is on the calendar for as long as it runs, until the player has heard of it. `App.timeTrigger` */
export class TimingTriggerManager {
  taskList: Record<string, Trigger | undefined> = {};
  /** What the player has heard of. It stays silent until the game starts anew. */
  readonly shieldTaskList: Record<string, Trigger | undefined> = {};
  lastTime = 0;

  init(): void {
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.__heartbeatHandler, this);
    this.initConf();
  }

  end(): void {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.__heartbeatHandler, this);
  }

  updateShield(key: string): void {
    const trigger = this.taskList[key];
    if (trigger) this.shieldTaskList[key] ??= trigger;
  }

  /** Looks what there is to announce now. */
  initConf(): void {
    const { calendar } = App;
    const { running } = calendar;
    calendar.isHadFunnyOpen = running.length > 0;
    this.taskList = {};
    for (const [key, entry] of running) {
      if (entry.isQuiet || this.shieldTaskList[key] || !calendar.isCanShow(entry)) continue;
      const { bubbleTxt, jump } = entry;
      this.taskList[key] = {
        type: BUBBLE,
        handler: () => App.rightToolsBar.showCalensarTip(bubbleTxt, key, jump),
      };
    }
  }

  private __heartbeatHandler(): void {
    const { serverSecond } = App.clock;
    // The clock may also be set back: the device's was ahead of the server's.
    if (serverSecond === this.lastTime) return;
    this.lastTime = serverSecond;
    this.initConf();
    for (const trigger of Object.values(this.taskList)) trigger?.handler();
    if (App.calendar.isHadFunnyOpen) DispatcherManager.dispatch(GEvent.CALENDAR_SHOW);
  }
}
