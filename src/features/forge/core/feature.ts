/*
 * Declares the forge to the rest of the program: its two services, its message proxy, its masters,
 * its dot rules and its window. The type declarations here go in pairs with the runtime
 * registrations, so a service or part has to be added in both places. The window's code is loaded
 * only when its import function is called.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { registerPart } from '#engine';
import { ComposeManager } from './ComposeManager.ts';
import { forgeMasters } from './masters.ts';
import { forgeRules } from './rules.ts';
import { SlotGrid } from './SlotGrid.ts';
import { StoreItemView } from './StoreItemView.ts';
import { StoreManager } from './StoreManager.ts';
import { StoreMsgProxy } from './StoreMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    /** The forge. */
    store: StoreManager;
    compose: ComposeManager;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SlotGrid: SlotGrid;
    StoreItemView: StoreItemView;
  }
}

// Runs when the module loads, under the names that the skins use in `is`.
registerPart('SlotGrid', SlotGrid);
registerPart('StoreItemView', StoreItemView);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAllUpStoreRedPoint(tab: number, part: number): boolean;
  }
}

export default defineFeature({
  services: { store: StoreManager, compose: ComposeManager },
  proxies: [StoreMsgProxy],
  growth: { forgeMasters },
  rules: forgeRules,
  // Looks up `App.store` at the call, not while the module loads.
  goodsCounted: () => App.store.bagChanged(),
  frames: { [UIConst.STORE]: () => import('./StoreFrame.ts') },
});
