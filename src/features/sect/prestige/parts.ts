/*
 * Registers PrestigeView as a part, so that skins can embed it by name.
 */
import { registerPart } from '#engine';
import { PrestigeView } from './PrestigeView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    PrestigeView: PrestigeView;
  }
}

registerPart('PrestigeView', PrestigeView);
