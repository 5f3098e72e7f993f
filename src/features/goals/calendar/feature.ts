/*
 * Registers the calendar: its two services, a frame with one tab for today and one for the week,
 * the jumps, and an entry in the right bar. The frame and its views come through dynamic imports,
 * so nothing here loads them before those functions are called.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { CalendarBtn } from './CalendarBtn.ts';
import { CalendarManager } from './CalendarManager.ts';
import { TimingTriggerManager } from './TimingTriggerManager.ts';
import { ways } from './ways.ts';

declare module '#core/App' {
  interface Services {
    calendar: CalendarManager;
    timeTrigger: TimingTriggerManager;
  }
}

/**
 * Frame, tabs and entry share this name and have to agree.
 */
const FRAME = 'CalendarFrame';

export default defineFeature({
  services: { calendar: CalendarManager, timeTrigger: TimingTriggerManager },
  /** It listens from the beginning. */
  setup: () => void App.timeTrigger,
  frames: { [FRAME]: () => import('./CalendarFrame.ts') },
  tabs: {
    [FRAME]: [
      { id: 'CopyCalendarView', label: 'calendar_today', view: () => import('./CopyCalendarView.ts') },
      { id: 'CalendarWeekView', label: 'calendar_week', view: () => import('./CalendarWeekView.ts') },
    ],
  },
  jumps: ways,
  entries: [
    {
      bar: 'right',
      type: 'calendar',
      family: 'festival',
      label: 'calendar_entry',
      open: () => App.ui.openMain(FRAME),
      button: CalendarBtn,
    },
  ],
});
