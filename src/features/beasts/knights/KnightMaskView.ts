import { masks } from './collections.ts';
import { KnightCollectionView } from './KnightCollectionView.ts';

/** The masks of gods and demons. */
export class KnightMaskView extends KnightCollectionView {
  protected override readonly collection = masks;
}
