import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { GrowthCell } from './GrowthCell.ts';
import { RaiseButton } from './RaiseButton.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    GrowthCell: GrowthCell;
    RaiseButton: RaiseButton;
  }
}

registerPart('GrowthCell', GrowthCell);
registerPart('RaiseButton', RaiseButton);

export default defineFeature({});
