import { contributedTable } from '../contributions.ts';
import { msgTip } from '../globals.ts';
import { Language } from '../text/Language.ts';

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
};
