import { registerPart } from '#engine';
import { GalleryCell } from '#widgets/bodies/GalleryCell';

/** A card of a collection on its little stage. */
export class KnightCollectionItemRender extends GalleryCell {}

declare module '#engine/ui/parts' {
  interface PartKinds {
    KnightCollectionItemRender: KnightCollectionItemRender;
  }
}

registerPart('KnightCollectionItemRender', KnightCollectionItemRender);
