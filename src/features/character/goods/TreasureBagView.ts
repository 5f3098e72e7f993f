import { BagView } from './BagView.ts';

/** What is set into other things: gems, talismans, runes, crystals and what fairies wear. */
export class TreasureBagView extends BagView {
  protected readonly masterTypes = [4, 6, 7, 10, 11, 14];
}
