import type { AttrTemp } from '../tables/templates.ts';

/** An attribute record that the game puts together itself: one number for each attribute it gives. */
export class AttributeTemplate implements AttrTemp {
  tid = 0;
  [attribute: string]: number | undefined;
}

/** One row of an attribute list: an attribute, its value, and the text that shows both. */
export class AttrDataItem {
  static readonly TYPE_NUMBER = 'number';
  static readonly TYPE_RATE = 'rate';

  attrId = 0;
  attrKey = '';
  attrName = '';
  /** What the value comes from, where the row shows it. */
  attrLevel = 0;
  attrValue: number | string = 0;
  attrType: typeof AttrDataItem.TYPE_NUMBER | typeof AttrDataItem.TYPE_RATE = AttrDataItem.TYPE_NUMBER;

  /** The whole line. */
  text = '';
  textColor = '0xd23d8e';
  /** A second text, such as a chance. */
  successRateText = '';
  successRateTextColor = '';

  /** Whatever the list keeps with the row. */
  p_Si: unknown = undefined;
  sortNumber = 0;
  isNewAdd = false;
}
