import { TemplateManager } from '../data/TemplateManager.ts';
import { gate } from '../gates/passes.ts';
import type { TextKey } from '../text/TextTable.ts';
import { templateOf } from './attributes.ts';
import type { Growth, Raiser } from './Growth.ts';
import type { Reached } from './membersAbove.ts';
import { player } from './raiseState.ts';

type Own = 'top' | 'attributes';

export interface MasterOptions<State extends object>
  extends Omit<Growth<State>, Own | 'cost' | 'gates'>,
    Partial<Pick<Growth<State>, Own>> {
  /** The field of a phase's template that names its threshold, where it isn't `p5`. */
  field?: 'p1' | 'p5';
  /** What a phase asks for, where all of them share one template. They go up to its `maxgrade`, and grow from it. */
  asks?(part: number, phase: number): number | undefined;
  /** How far the group is towards a phase. */
  reach(state: State, part: number, threshold: number, phase: number, who: Raiser): Reached;
  /** Read while the group is behind, by the phase that it has. */
  behind?: TextKey | ((phase: number) => TextKey);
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
  asks,
  ...row
}: MasterOptions<State>): Master<State> {
  const askedBy = asks ?? ((part: number, phase: number) => templateOf(master, part, phase)?.[field]);
  const progress = (part: number, who: Raiser = player, phase = master.grade(who.stateOf(master), part)) => {
    const threshold = phase < master.top(part) ? askedBy(part, phase + 1) : undefined;
    return threshold === undefined
      ? undefined
      : reach(who.stateOf(master), part, Number(threshold), phase + 1, who);
  };
  const master: Master<State> = {
    top: (part) => (asks ? Number(templateOf(master, part)?.maxgrade) || 0 : phasesOf(master, part)),
    attributes: asks
      ? undefined
      : (part, phase) => TemplateManager.getAttriTempsById(templateOf(master, part, phase)?.attrid ?? 0),
    ...row,
    cost: () => undefined,
    // Whoever is as far as it goes for now reads so, and not that the group is behind.
    gates: (who, part, phase) => [
      !!row.texts?.limit &&
        gate(() => phase < (row.limit?.(who, part) ?? Number.POSITIVE_INFINITY), row.texts.limit),
      gate(() => !!progress(part, who, phase)?.all, typeof behind === 'function' ? behind(phase) : behind),
    ],
    progress: (part, who) => progress(part, who),
    threshold: (part, phase) => Number(askedBy(part, phase)) || 0,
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
