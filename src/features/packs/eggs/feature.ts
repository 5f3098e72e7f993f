/*
 * Registers the two activities, the box frame with its way in, the entry in the left bar and the
 * mascot pictures. Importing the parts registers the item renderers as a side effect. Picture keys
 * without an entry in PICTURES, such as egg1, get the common egg.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { activeBoxes } from '#hud/side/leftTests';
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
  entries: [
    {
      bar: 'left',
      type: 'trigger_box',
      place: 50,
      family: 'shop',
      label: 'trigger_box_entry',
      // Index 0 puts the first box on offer at the top.
      open: () => App.ui.openMain('TriggerBoxFrame', 0),
      // No entry without an active box; the events below are those that can change this.
      show: () => activeBoxes().length > 0,
      events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.HIDE_IN_IOS],
      effect: true,
    },
  ],
  icons: { getMascotIcon: (key) => `relic/${PICTURES[String(key)] ?? 'egg'}.png` },
});
