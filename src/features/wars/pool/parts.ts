/*
 * Makes PeachView a part that skins can place by name.
 */
import { registerPart } from '#engine';
import { PeachView } from './PeachView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    PeachView: PeachView;
  }
}

registerPart('PeachView', PeachView);
