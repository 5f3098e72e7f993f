/*
 * Plugs the seals and the house gods into the game: a service and a message proxy for calling
 * gods, two activities, two frames, the red point rules and two buttons in the top bar. A button
 * opens its frame, and its dot follows a rule that asks the running records of its activity. The
 * rules are looked at again after the events listed with each button, so whatever a rule reads
 * needs its event there.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { callGod, sealOfGods } from './activities.ts';
import { CallGodManager } from './CallGodManager.ts';
import { CallGodMsgProxy } from './CallGodMsgProxy.ts';
import { checkCallGodPoint, isCallDue } from './calls.ts';
import { isCollected } from './seals.ts';
import { WAKING } from './waking.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    callGod: CallGodManager;
  }
}

const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];
const CALL = 'CallGodFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkCallGodPoint(): boolean;
    checkSealOfGodsRed(): boolean;
    checkSealOfGodsOneRed(activity: object): boolean;
  }
}

/**
 * `callGod` gets its `dot` here and not in activities.ts, because calls.ts imports `callGod` from
 * there and the two files would otherwise import each other.
 */
export default defineFeature({
  services: { callGod: CallGodManager },
  proxies: [CallGodMsgProxy],
  activities: [sealOfGods, { ...callGod, dot: isCallDue }],
  frames: {
    SealOfGodsFrame: () => import('./SealOfGodsFrame.ts'),
    [CALL]: () => import('./CallGodFrame.ts'),
  },
  ways: { openCallGod: () => App.ui.open(CALL) },
  rules: {
    // The rule is declared for a plain object, hence the cast to what `isCollected` takes.
    checkSealOfGodsOneRed: (record) => isCollected(record as Parameters<typeof isCollected>[0]),
    checkSealOfGodsRed: () => App.funny.running(sealOfGods).some(isCollected),
    checkCallGodPoint,
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.SEALOFGODS,
      place: 660,
      label: 'seals_entry',
      // The records name the gods by their icons.
      icon: TopButtonType.SEALOFGODS,
      open: () => App.ui.open('SealOfGodsFrame'),
      // The seals are about woken gods, so their button also needs this condition; the hearth has
      // none of its own.
      show: () => App.godwill.checkCond(),
      activity: sealOfGods,
      dot: 'checkSealOfGodsRed',
      events: [...events, ...WAKING],
    },
    {
      bar: 'top',
      type: TopButtonType.CALLGOD,
      place: 860,
      label: 'callgod_entry',
      icon: TopButtonType.CALLGOD,
      open: () => App.ui.open(CALL),
      activity: callGod,
      dot: 'checkCallGodPoint',
      events: [...events, GEvent.CALL_GOD_ITEM, ...HELD_EVENTS],
    },
  ],
});
