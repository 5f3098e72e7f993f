import { App } from '../App.ts';
import { contributedTable, defineFeature } from '../contributions.ts';
import type { FrameEntry } from '../screens/feature.ts';
import { openFrameCheck, openViewCheck } from './frameCheck.ts';
import { type Gate, passes } from './passes.ts';
import { waivers } from './waivers.ts';

declare module '#core/App' {
  interface Services {
    /** Tests that let the player pass gates, by name. */
    compatible: typeof waivers;
  }
}

declare module '#core/screens/feature' {
  interface FrameEntry {
    /** What the player must have reached, beside the thresholds of the constant tables. */
    gates?: () => (Gate | false)[];
  }
}

export default defineFeature({
  services: { compatible: () => waivers },
  setup() {
    const frames = contributedTable('frames') as Record<string, FrameEntry | undefined>;
    App.uiset.setOpenCheck((id) => openFrameCheck(id) && passes(...(frames[id]?.gates?.() ?? [])));
    App.uiset.setTabCheck(openViewCheck);
  },
});
