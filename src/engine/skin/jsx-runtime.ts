import { FRAGMENT, flatten, type PartChildren, type PartData } from './data.ts';

/** The compiler turns `<Label text="a" />` into `jsx(Label, { text: 'a' })`: a part is what its function returns. */
export function jsx<P>(part: (props: P) => PartData, props: P): PartData {
  return part(props);
}

export { jsx as jsxDEV, jsx as jsxs };

export function Fragment({ children }: { children?: PartChildren }): PartData {
  return { kind: FRAGMENT, children: flatten(children) };
}

export namespace JSX {
  export type Element = PartData;
  export type ElementType = (props: never) => PartData;
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  /** There are no lower-case tags. */
  export type IntrinsicElements = Record<never, never>;
}
