/*
 * Makes `TriesView` known to skins, by type and at run time.
 */
import { registerPart } from '#engine';
import { TriesView } from './TriesView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    TriesView: TriesView;
  }
}

registerPart('TriesView', TriesView);
