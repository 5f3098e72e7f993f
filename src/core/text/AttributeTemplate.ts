import type { AttrTemp } from '../tables/templates.ts';

/** An attribute record that the game puts together itself: one number for each attribute it gives. */
export class AttributeTemplate implements AttrTemp {
  tid = 0;
  [attribute: string]: number | undefined;
}

/** One row of an attribute list. */
export class AttrDataItem {
  attrKey = '';
  attrName = '';
  attrValue: number | string = 0;
  /** The whole line. */
  text = '';
}
