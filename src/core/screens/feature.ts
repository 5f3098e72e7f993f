import { defineFeature } from '../contributions.ts';
import type { FrameLoad, PopupLoad } from './Frame.ts';
import { LayerManager } from './LayerManager.ts';
import { UIManager } from './UIManager.ts';

export interface FrameEntry {
  load: FrameLoad;
  /** Opens without closing the frame that is open. */
  coexists?: boolean;
  /** The first opening in a run is told to the callback of `setFristOpen`. */
  firstOpen?: boolean;
}

declare module '#core/App' {
  interface Services {
    ui: UIManager;
    /** The registration side of the screen manager. */
    uiset: UIManager;
    layer: LayerManager;
  }
}

declare module '#core/contributions' {
  interface Feature {
    /** Frames by their screen id. The code of a frame loads when it is first opened. */
    frames?: Record<string, FrameLoad | FrameEntry>;
    /** Popups that lower rooms open by name. */
    popups?: Record<string, PopupLoad>;
  }
}

export default defineFeature({
  services: { ui: UIManager, uiset: () => UIManager.instance, layer: LayerManager },
});
