import { contributedTable } from '../contributions.ts';
import type { Gate } from '../gates/passes.ts';
import { msgTip } from '../globals.ts';
import { whenConnected } from '../net/whenConnected.ts';
import { Language } from '../text/Language.ts';
import type { Deed } from './deeds.ts';
import { TaskManager } from './TaskManager.ts';
import { TaskMsgProxy } from './TaskMsgProxy.ts';

declare module '#core/contributions' {
  interface Feature {
    /** The ways to where tasks are done, by the number that a task's template has in `p4`. */
    jumps?: Record<number, Way>;
  }
}

export interface Way {
  (): void;
  /** What it asks for, where somebody wants to know that before he takes it. */
  gates?: () => readonly (Gate | false)[];
}

/** A way that says what it asks for. */
export const gatedWay = (gates: NonNullable<Way['gates']>, open: () => void): Way =>
  Object.assign(() => open(), { gates });

export const TaskHelp = {
  /** Takes the player to where a task can be done. */
  skip(key: number | string | undefined): void {
    const jump = contributedTable('jumps')[Number(key)];
    if (jump) jump();
    else msgTip(Language.getString('teamcopy11'));
  },

  /** Tells the server of a deed that it can't see by itself, for each task that still asks for it. */
  report(deed: Deed): void {
    for (const { tid, taskTemplate, taskOver } of TaskManager.instance.allTasks)
      if (taskTemplate.type === deed && !taskOver) whenConnected(() => TaskMsgProxy.sendNewTaskOver(tid));
  },
};
