import { OptionalAllAItem } from './OptionalAllAItem.ts';

/** A row of the board. */
export class OptionalGemItem extends OptionalAllAItem {
  protected override readonly popup = 'OptionalGemPopUi';
}
