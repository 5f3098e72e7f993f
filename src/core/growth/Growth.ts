import type { Gate } from '../gates/passes.ts';
import type { standing } from '../gates/standing.ts';
import type { Cost } from '../goods/enough.ts';
import type { AttrTemp } from '../tables/templates.ts';

/** How far somebody is, as far as client and server can both tell. */
export type Standing = Pick<typeof standing, 'chapter' | 'level' | 'realm' | 'rebirth' | 'vip'>;

/** Whoever raises something: the player of this client, or any player at the server. Both answer alike. */
export interface Raiser extends Standing {
  /** Goods and money. */
  held(tid: number): number;
  /** The record that a growth keeps of this player. */
  stateOf<State extends object>(growth: Growth<State>): State;
}

/**
 * Something that the player raises grade by grade: skills, gear, companions. A system may have many parts, such as the
 * single skills; each is raised by itself. Screens, red dots and the sample server read the same description:
 *
 *     export const wings: Growth<Grades> = {
 *       master: MasterType.WINGS,
 *       state: () => App.wings.grades,
 *       grade: (grades, wing) => grades[wing] ?? 0,
 *       top: () => MaxLevel.PINION_MAX_LEVEL,
 *       cost: (wing, grade) => ({ tid: feathersOf(wing), count: growthCurve('cost', grade) }),
 *       send: Outgoing.WingsMsgProxy.sendRaise,
 *       event: GEvent.WINGS_UPDATE,
 *     };
 *
 * It loads with the server, so it names nothing that has a display.
 */
export interface Growth<State extends object = object> {
  /** The growth system of its upgrade templates. */
  master: number;
  /** The client's record. The server keeps one of the same shape. */
  state(): State;
  /** How far a part is; 0 while the player has none of it. */
  grade(state: State, part: number): number;
  /** The highest grade there is. */
  top(part: number): number;
  /** How far it may be raised for now, where that is less. */
  limit?(who: Raiser, part: number): number;
  /** What leads from a grade to the next. Where goods can stand in for others, it depends on what is held. */
  cost(part: number, grade: number, who: Raiser): Cost | undefined;
  /** Must be open before a part can be raised from this grade. */
  gates?(who: Raiser, part: number, grade: number): readonly (Gate | false)[];
  /** What a part gives at a grade. Without it, the attributes of its first template grow as its system's do. */
  attributes?(part: number, grade: number): AttrTemp | undefined;
  /** The request, with what stands before the part where several kinds share one. */
  send: number | readonly [id: number, ...first: unknown[]];
  /** The most grades that one request covers. It names their number after the part, unless there is only one. */
  atOnce?: number;
  /** There is one part, and its request names none. */
  single?: true;
  /** Raised when a grade has changed. */
  event: string;
  /** What the player reads at the highest grade, and at the limit. */
  texts?: { top?: string; limit?: string };
}

/** The id of its request, and what stands before the part. */
export function requestOf({ send }: Growth): [id: number, ...first: unknown[]] {
  return typeof send === 'number' ? [send] : [...send];
}

declare module '#core/contributions' {
  interface Feature {
    /** What can be raised, by names of their own. */
    growth?: Record<string, Growth>;
  }
}
