import type { Gate } from '../gates/passes.ts';
import type { standing } from '../gates/standing.ts';
import type { Cost } from '../goods/enough.ts';
import type { TextKey } from '../text/TextTable.ts';

/** How far somebody is, as far as client and server can both tell. */
export type Standing = Pick<
  typeof standing,
  | 'chapter'
  | 'greatPrizes'
  | 'hijacking'
  | 'level'
  | 'petTower'
  | 'realm'
  | 'rebirth'
  | 'tower'
  | 'vip'
  | 'vows'
>;

/** Whoever raises something: the player of this client, or any player at the server. Both answer alike. */
export interface Raiser extends Standing {
  /** Goods and money. */
  held(tid: number): number;
  /** How far this player has raised a part of another feature, by its master type; 0 for nothing. */
  raised(master: number, part: number): number;
  /** The record that a growth keeps of this player. */
  stateOf<State extends object>(growth: Growth<State>): State;
}

/** Attributes by their keys; `p1` is their fighting power. An attribute template is such a record. */
export type Attributes = Readonly<Record<string, number | string | undefined>>;

/** What a request says of the part that it raises. */
export type Argument = (part: number, grade: number, times: number) => unknown;

export const thePart: Argument = (part) => part;
export const theTimes: Argument = (_part, _grade, times) => times;

/**
 * A request: an id, which names the part, and the number of grades where one request covers several; or an id with all
 * that it says, as in `[Ask.sendMountUpState, thePart, feathersFor]` or `[Ask.upImm, 47]`.
 */
export type Request = number | readonly [id: number, ...says: unknown[]];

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
 * Where there is another way to raise the same, dearer and surer, it is a row of its own that differs in a few fields:
 * `{ ...wings, cost, chance, send }`. The server's book takes it as one of its `ways`.
 *
 * It loads with the server, so it names nothing that has a display.
 */
export interface Growth<State extends object = object> {
  /** The growth system of its upgrade templates. */
  master: number;
  /** Its parts, where they aren't the sub types of its templates. */
  parts?: readonly number[];
  /** The sub type of the templates that stand for a part, where it isn't the part itself. */
  subType?(part: number): number;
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
  /** In percent, where a raise may fail. It costs the same. */
  chance?(part: number, grade: number, who: Raiser): number;
  /** Where a raise brings points, which add up to grades. */
  points?: Points<State>;
  /**
   * What a part gives at a grade. Without it, the attributes of its first template grow as its system's do. What gives
   * something else, such as a skill, says `() => undefined`.
   */
  attributes?(part: number, grade: number): Attributes | undefined;
  /** The request. A table has one for each grade from which another one is due: `{ 0: activate, 1: raise }`. */
  send: Request | Readonly<Record<number, Request>>;
  /** The most raises that one request covers. */
  atOnce?: number;
  /** One request raises as often as goods and money go, up to `atOnce`. */
  fills?: true;
  /**
   * Its parts share their goods, and bring most when they rise together: red dots lead to the lowest, and a held button
   * runs only a little ahead. Otherwise whoever follows them gives everything to the first part.
   */
  evenly?: true;
  /** Raised when a grade has changed or a raise has failed, and when something else has moved its gates. */
  event: string | readonly string[];
  /** Heard as the request goes out, one of `SoundIds`. */
  sound?: string;
  /** What the player reads at the highest grade, at the limit, and as the request goes out from a grade. */
  texts?: { top?: TextKey; limit?: TextKey; sent?: TextKey | ((grade: number) => TextKey) };
}

export interface Points<State extends object = object> {
  /** All that a part has gathered so far. */
  have(state: State, part: number): number;
  /** All that lead up to a grade. */
  total(part: number, grade: number): number;
  /** What one raise brings, or the least and the most of it. */
  gain(part: number, grade: number, who: Raiser): number | readonly [least: number, most: number];
}

/** A request as a growth describes it. */
export interface RequestForm {
  /** The grade from which it is due. */
  from: number;
  id: number;
  says: readonly unknown[];
}

export function requestsOf({ send, atOnce }: Growth): RequestForm[] {
  const bySteps = typeof send === 'number' || Array.isArray(send) ? { 0: send as Request } : send;
  const named = [thePart, ...(atOnce ? [theTimes] : [])];
  return Object.entries(bySteps).map(([from, request]) => {
    const [id, ...says] = typeof request === 'number' ? [request, ...named] : (request as readonly [number]);
    return { from: Number(from), id, says };
  });
}

/** What raises a part from a grade: the request's id, and its values. */
export function requestOf(
  growth: Growth,
  part: number,
  grade: number,
  times = 1,
): [id: number, ...unknown[]] {
  const forms = requestsOf(growth);
  const { id, says } = forms.findLast(({ from }) => from <= grade) ?? forms[0];
  return [
    id,
    ...says.map((one) => (typeof one === 'function' ? (one as Argument)(part, grade, times) : one)),
  ];
}

declare module '#core/contributions' {
  interface Feature {
    /** What can be raised, by names of their own. */
    growth?: Record<string, Growth>;
  }
}
