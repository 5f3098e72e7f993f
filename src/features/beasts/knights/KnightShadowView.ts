import { shadows } from './collections.ts';
import { KnightCollectionView } from './KnightCollectionView.ts';

/** The plays of light and shadow. */
export class KnightShadowView extends KnightCollectionView {
  protected override readonly collection = shadows;
}
