import type { DisplayObject } from '../display/index.ts';
import type { PartKinds } from '../ui/parts.ts';
import { flatten, makePart, type PartChildren, type PartData, type SkinData } from './data.ts';
import type { Layout } from './layouts.ts';

export type { PartChildren, PartData, SkinData } from './data.ts';
export { columns, type Layout, ring, rows, spots, tiles } from './layouts.ts';

/** What a skin can write down for a property whose class takes more than plain values. */
interface WrittenValues {
  layout: Layout | null;
  nineSlice: RectData | null;
  skinName: string | SkinData;
  itemRendererSkinName: string | SkinData;
  itemRenderer: keyof PartKinds;
}

export interface RectData {
  x: number;
  y: number;
  width: number;
  height: number;
}

type Plain = string | number | boolean;
/** Equal only for properties that can be written. */
type Same<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;
type IsWritable<T, K extends keyof T> = Same<{ [P in K]: T[P] }, { -readonly [P in K]: T[P] }>;
type SettableKey<T, K extends keyof T> = K extends keyof WrittenValues
  ? K
  : [Extract<T[K], Plain>] extends [never]
    ? never
    : IsWritable<T, K> extends true
      ? K
      : never;

/** The properties of a class that a skin can set: all that can be written and take a plain value. */
export type Settable<T> = {
  [K in keyof T as SettableKey<T, K>]?: K extends keyof WrittenValues
    ? WrittenValues[K]
    : Extract<T[K], Plain | null | undefined>;
};

interface PartOptions {
  /** The component's field that will hold the part. */
  id?: string;
  /** Keeps all four sides at the parent's edges. */
  fill?: boolean;
  /** The part is there only in these states of the component; else it takes no room. */
  showIn?: string | readonly string[];
}

export type PartProps<K extends keyof PartKinds> = Settable<PartKinds[K]> &
  PartOptions & {
    /** Properties that differ in a state, by the state's name: `states={{ down: { alpha: 0.6 } }}`. */
    states?: Record<string, Settable<PartKinds[K]>>;
  };

type WithChildren<P> = P & { children?: PartChildren };

const EDGES = { left: 0, right: 0, top: 0, bottom: 0 };

function describe(
  kind: string,
  options: WithChildren<PartOptions & { states?: Record<string, object>; style?: string }>,
): PartData {
  const { id, fill, showIn, states: given, children, ...own } = options;
  const props: Record<string, unknown> = { ...(fill ? EDGES : undefined), ...own };
  const states: Record<string, Record<string, unknown>> = {};
  for (const [state, values] of Object.entries(given ?? {})) states[state] = { ...values };
  if (showIn !== undefined) {
    Object.assign(props, { visible: false, includeInLayout: false });
    for (const state of [showIn].flat())
      states[state] = { ...states[state], visible: true, includeInLayout: true };
  }
  for (const name in props) if (props[name] === undefined) delete props[name];
  return makePart({ kind, id, props, states, children: flatten(children) });
}

function leaf<K extends keyof PartKinds>(kind: K): (props: PartProps<K>) => PartData {
  return (props) => describe(kind, props);
}

function holder<K extends keyof PartKinds>(kind: K): (props: WithChildren<PartProps<K>>) => PartData {
  return (props) => describe(kind, props);
}

type SkinProps = WithChildren<Pick<Settable<DisplayObject>, 'width' | 'height' | 'minWidth' | 'minHeight'>>;

/** The root of a skin. Its sizes hold until the component is given others. */
export function Skin({ children, ...props }: SkinProps): SkinData {
  return makePart({ kind: 'Skin', props, children: flatten(children) });
}

export const Group = holder('Group');
export const Scroller = holder('Scroller');
export const Panel = holder('Panel');
export const ViewStack = holder('ViewStack');
/** The style comes first, whatever the order: the other properties hold against it. */
export function Label(props: PartProps<'Label'>): PartData {
  return describe('Label', { style: undefined, ...props });
}
export const Image = leaf('Image');
export const Button = leaf('Button');
export const ToggleButton = leaf('ToggleButton');
export const CheckBox = leaf('CheckBox');
export const ProgressBar = leaf('ProgressBar');
export const List = leaf('List');
export const TextInput = leaf('TextInput');
export const Rectangle = leaf('Rectangle');
export const Path = leaf('Path');

/** A part of any registered class: `<Part is="GoodsItemRenderer" id="itemView" />`. */
export function Part<K extends keyof PartKinds>({
  is,
  ...props
}: { is: K } & WithChildren<PartProps<K>>): PartData {
  return describe(is, props as WithChildren<PartOptions>);
}
