/*
 * Makes the two attribute rows known as parts, to the type checker and at run time, and loads the
 * popup on demand.
 */
import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { CurrentAttrItem } from './CurrentAttrItem.ts';
import { LegendAttrItem } from './LegendAttrItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    CurrentAttrItem: CurrentAttrItem;
    LegendAttrItem: LegendAttrItem;
  }
}

// The name must match the key in `PartKinds` above.
registerPart('CurrentAttrItem', CurrentAttrItem);
registerPart('LegendAttrItem', LegendAttrItem);

export default defineFeature({ popups: { AttrPopui: () => import('./AttrPopui.ts') } });
