import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { mascots, triggerBox } from './activities.ts';
import './parts.ts';

/** What the pictures of the eggs are called: those with a mascot, who hatches, and the small ones by their price. */
const PICTURES: Record<string, string> = {
  name1: 'monster-hen',
  name2: 'monster-owl',
  name3: 'monster-toad',
  name4: 'monster-calf',
  name5: 'dragon',
  gift0: 'bronze-egg',
  gift6: 'silver-egg',
  gift30: 'jade-egg',
};

export default defineFeature({
  activities: [mascots, triggerBox],
  frames: { TriggerBoxFrame: () => import('./TriggerBoxFrame.ts') },
  ways: { openTriggerBox: (index) => App.ui.openMain('TriggerBoxFrame', index) },
  icons: { getMascotIcon: (key) => `relic/${PICTURES[String(key)] ?? 'egg'}.png` },
});
