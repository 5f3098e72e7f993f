/*
 * Brings the activities into the core: the manager as the service `funny`, its proxy, a popup that
 * is imported on demand, and the rules. The type declarations merge with those of other modules,
 * so that `App.funny` is typed with the manager's members and the rules alike.
 */
import { defineFeature } from '#core/contributions';
import { hasVacancy } from './choices/choices.ts';
import { FunnyManager, type FunnyRecords } from './FunnyManager.ts';
import { FunnyMsgProxy } from './FunnyMsgProxy.ts';
import type { FunnyVo } from './FunnyVo.ts';
import { rules } from './rules/index.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    /** All timed activities. */
    funny: FunnyManager & FunnyRecords;
  }
}

type Rules = typeof rules;

declare module './FunnyManager.ts' {
  // Takes its members from the type of `rules`, so a rule added there needs no declaration here.
  interface FunnyRecords extends Rules {}
}

export default defineFeature({
  services: { funny: FunnyManager },
  proxies: [FunnyMsgProxy],
  funny: () => rules,
  popups: { OptionalGemPopUi: () => import('./choices/OptionalGemPopUi.ts') },
  rules: {
    checkOptionalGemSelRed: (activity, tier) => {
      const record = activity as FunnyVo;
      return record.isExist && hasVacancy(record, tier);
    },
  },
  /** The pictures of activities are things to look at. */
  icons: { getFunnyContentByType: (name) => `relic/${name}.png` },
});
