/** One part of a skin as plain data. It can be written as JSON and needs no class to be made. */
export interface PartData {
  /** The registered name of the part's class. */
  kind: string;
  /** The component's field that holds the part. */
  id?: string;
  props?: Record<string, unknown>;
  /** Properties that differ in a state of the component. */
  states?: Record<string, Record<string, unknown>>;
  children?: PartData[];
}

/** A whole skin: its `props` are the sizes that the component has unless it is given others. */
export type SkinData = PartData;

export type PartChildren = PartData | false | null | undefined | readonly PartChildren[];

/** Several parts in the place of one; dissolved by the part around it. */
export const FRAGMENT = 'Fragment';

export function flatten(children: PartChildren): PartData[] {
  if (!children) return [];
  if (isList(children)) return children.flatMap(flatten);
  return children.kind === FRAGMENT ? (children.children ?? []) : [children];
}

function isList(children: PartData | readonly PartChildren[]): children is readonly PartChildren[] {
  return Array.isArray(children);
}

/** Leaves out what is empty: the theme holds tens of thousands of parts. */
export function makePart(part: PartData): PartData {
  const made: PartData = { kind: part.kind };
  if (part.id) made.id = part.id;
  if (part.props && Object.keys(part.props).length) made.props = part.props;
  if (part.states && Object.keys(part.states).length) made.states = part.states;
  if (part.children?.length) made.children = part.children;
  return made;
}
