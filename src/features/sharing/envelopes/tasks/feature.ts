/*
 * Registers the envelope event: its service, its message proxy, the window and the button in the
 * top bar. The dot on that button asks `checkRedEnvelope`, and the button lists the events for
 * tasks and for the envelope count, the two things the rule looks at.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { redEnvelopes } from './activity.ts';
import { RedEnvelopeManager } from './RedEnvelopeManager.ts';
import { RedEnvelopeMsgProxy } from './RedEnvelopeMsgProxy.ts';
import { mayClaimEnvelopes } from './RedEnvelopeTaskItem.ts';

declare module '#core/App' {
  interface Services {
    /** Envelopes for tasks. Those with cash are `redEnvelopes`. */
    redEnvelop: RedEnvelopeManager;
  }
}

/**
 * A task with `isComp` set has been claimed, so it no longer counts.
 */
const isTaskDone = () => App.task.redEnvelopeTaskList.some((task) => task.taskOver && !task.isComp);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkRedEnvelope(): boolean;
  }
}

export default defineFeature({
  services: { redEnvelop: RedEnvelopeManager },
  proxies: [RedEnvelopeMsgProxy],
  activities: [redEnvelopes],
  frames: { RedEnvelopeFrame: () => import('./RedEnvelopeFrame.ts') },
  rules: {
    // Unopened envelopes count at any VIP grade, finished tasks just for those who may claim them.
    // With no envelopes and one finished task, grade 2 gives false and grade 3 true.
    checkRedEnvelope: () => App.redEnvelop.num > 0 || (mayClaimEnvelopes() && isTaskDone()),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.REDENVELOPE,
      place: 910,
      label: 'envelope_entry',
      open: () => App.ui.openMain('RedEnvelopeFrame'),
      activity: redEnvelopes,
      dot: 'checkRedEnvelope',
      events: [GEvent.TASK_REDENVELOPE_UPDATE, GEvent.REDENVELOPE_MONEY_UPDATE],
    },
  ],
});
