import { TemplateManager } from '../data/TemplateManager.ts';
import { gate } from '../gates/passes.ts';
import { templateOf } from './attributes.ts';
import type { Growth, Raiser } from './Growth.ts';
import type { Reached } from './membersAbove.ts';
import { player } from './raiseState.ts';

type Given = 'top' | 'cost' | 'gates' | 'attributes';

export interface MasterOptions<State extends object> extends Omit<Growth<State>, Given> {
  /** The field of a phase's template that names its threshold, where it isn't `p5`. */
  field?: 'p1' | 'p5';
  /** How far the group is towards a phase. */
  reach(state: State, part: number, threshold: number, phase: number, who: Raiser): Reached;
  /** Read while the group is behind. */
  behind?: string;
}

export interface Master<State extends object = object> extends Growth<State> {
  /** How far the group is on the way to the next phase; nothing where there is none. */
  progress(part: number, who?: Raiser): Reached | undefined;
  /** What a phase asks for. */
  threshold(part: number, phase: number): number;
}

/**
 * A master rewards raising a whole group together: its next phase can be taken once all members have reached the grade
 * that it names, and costs nothing. Each phase has its own template, with the threshold in `p5`, and `attrid`.
 *
 *     export const gearMaster = masterGrowth<Phases>({
 *       master: 32,
 *       …
 *       reach: ({ slots }, _part, grade) => membersAbove(Object.values(slots), grade),
 *     });
 */
export function masterGrowth<State extends object>({
  reach,
  behind,
  field = 'p5',
  ...row
}: MasterOptions<State>): Master<State> {
  const progress = (part: number, who: Raiser = player, phase = master.grade(who.stateOf(master), part)) => {
    const threshold = templateOf(master, part, phase + 1)?.[field];
    return threshold === undefined
      ? undefined
      : reach(who.stateOf(master), part, Number(threshold), phase + 1, who);
  };
  const master: Master<State> = {
    ...row,
    top: (part) => phasesOf(master, part),
    cost: () => undefined,
    // Whoever is as far as it goes for now reads so, and not that the group is behind.
    gates: (who, part, phase) => [
      !!row.texts?.limit &&
        gate(() => phase < (row.limit?.(who, part) ?? Number.POSITIVE_INFINITY), row.texts.limit),
      gate(() => !!progress(part, who, phase)?.all, behind),
    ],
    attributes: (part, phase) =>
      TemplateManager.getAttriTempsById(templateOf(master, part, phase)?.attrid ?? 0),
    progress: (part, who) => progress(part, who),
    threshold: (part, phase) => Number(templateOf(master, part, phase)?.[field]) || 0,
  };
  return master;
}

function phasesOf({ master, subType }: Growth, part: number): number {
  const phases = TemplateManager.upgradeTempCate?.getGradeTempByMasTypeAndSubType(
    master,
    subType?.(part) ?? part,
  );
  return Math.max(0, ...Object.keys(phases ?? {}).map(Number));
}
