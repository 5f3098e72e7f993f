/*
 * Registers the mirror with the client: its state, messages, window, red dot and the entry in the
 * top bar. The entry is offered from a certain chapter on and while the mirror is open, with the
 * same end time that the window counts down to.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { FairyHonourManager } from './FairyHonourManager.ts';
import { FairyHonourMsgProxy } from './FairyHonourMsgProxy.ts';
import { boxes, isHonourOn } from './rules.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    fairyHonour: FairyHonourManager;
  }
}

/** From here on players know what they could wear. */
const CHAPTER = 8;
const isOffered = () => standing.chapter() >= CHAPTER && isHonourOn();

/**
 * Asks whether a reached box is still unclaimed; draws that the player could afford do not light
 * this dot.
 */
const CheckFairyHonourRedPoint = (): boolean => isHonourOn() && boxes().claimable.length > 0;

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    CheckFairyHonourRedPoint(): boolean;
  }
}

export default defineFeature({
  services: { fairyHonour: FairyHonourManager },
  proxies: [FairyHonourMsgProxy],
  frames: { [UIConst.FAIRY_HONOUR]: () => import('./FairyHonourView.ts') },
  rules: { CheckFairyHonourRedPoint },
  entries: [
    {
      bar: 'top',
      type: 'fairy_honour',
      label: 'honour_entry',
      open: UIConst.FAIRY_HONOUR,
      show: isOffered,
      until: () => App.fairyHonour.funnyEndTime(),
      dot: 'CheckFairyHonourRedPoint',
      events: [GEvent.FAIRY_HONOUR_INFO],
    },
  ],
});
