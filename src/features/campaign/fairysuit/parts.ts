/*
 * Registers the level renderer under the name that the road's list asks for.
 */
import { registerPart } from '#engine';
import { FairySuitCamLevelView } from './FairySuitCamLevelView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FairySuitCamLevelView: FairySuitCamLevelView;
  }
}

registerPart('FairySuitCamLevelView', FairySuitCamLevelView);
