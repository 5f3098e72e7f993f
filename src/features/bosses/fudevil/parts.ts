/*
 * Registers both devil item views with the engine by name, and adds the same names to its part
 * types.
 */
import { registerPart } from '#engine';
import { FuDevilItemView, FuDevilItemViewNew } from './FuDevilItemView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FuDevilItemView: FuDevilItemView;
    FuDevilItemViewNew: FuDevilItemViewNew;
  }
}

registerPart('FuDevilItemView', FuDevilItemView);
registerPart('FuDevilItemViewNew', FuDevilItemViewNew);
