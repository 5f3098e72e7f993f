import { contributedTable } from '../contributions.ts';
import { msgTip } from '../globals.ts';
import { whenConnected } from '../net/whenConnected.ts';
import { Language } from '../text/Language.ts';
import type { Deed } from './deeds.ts';
import { TaskManager } from './TaskManager.ts';
import { TaskMsgProxy } from './TaskMsgProxy.ts';

declare module '#core/contributions' {
  interface Feature {
    /** The ways to where tasks are done, by the number that a task's template has in `p4`. */
    jumps?: Record<number, () => void>;
  }
}

export const TaskHelp = {
  /** Takes the player to where a task can be done. */
  skip(key: number | string | undefined): void {
    const jump = contributedTable('jumps')[Number(key)];
    if (jump) jump();
    else msgTip(Language.getString('teamcopy11'));
  },

  /** Tells the server of a deed that it can't see by itself, when the realm's present task asks for it. */
  report(deed: Deed): void {
    const { tid, taskTemplate, taskOver } = TaskManager.instance.taskTurnVo;
    if (taskTemplate.type === deed && !taskOver) whenConnected(() => TaskMsgProxy.sendNewTaskOver(tid));
  },
};
