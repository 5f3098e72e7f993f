/*
 * Joins the festival to the client: its manager, message proxy, three activities, screens and the
 * button in the top bar. The import of parts.ts is there for its effect alone, as it registers the
 * list rows.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { isValentinesLit, valentines, valentinesReward, valentinesSort } from './activities.ts';
import './parts.ts';
import { ValentinesManager } from './ValentinesManager.ts';
import { ValentinesMsgProxy } from './ValentinesMsgProxy.ts';

/**
 * Types `App.valentines`; the key must match the one under `services`.
 */
declare module '#core/App' {
  interface Services {
    valentines: ValentinesManager;
  }
}

export default defineFeature({
  services: { valentines: ValentinesManager },
  proxies: [ValentinesMsgProxy],
  activities: [valentines, valentinesReward, valentinesSort],
  // Both getters take the first running activity of their type and give undefined when there is
  // none, so callers must check.
  funny: () => ({
    getValentinesFunny: () => App.funny.running(valentines)[0],
    getValentinesRewardFunny: () => App.funny.running(valentinesReward)[0],
  }),
  frames: { [UIConst.VALENTINES]: () => import('./ValentinesFrame.ts') },
  popups: {
    // Popups are opened by these names, and each module loads on first use.
    ValentinesAlert: () => import('./ValentinesAlert.ts'),
    ValentinesRewardFrame: () => import('./ValentinesRewardFrame.ts'),
    ValentinesRewardTips: () => import('./ValentinesRewardTips.ts'),
    ValentinesSortFrame: () => import('./ValentinesSortFrame.ts'),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.VALENTINES,
      place: 240,
      label: 'valentines_entry',
      open: () => App.ui.openMain(UIConst.VALENTINES),
      activity: valentines,
      dot: isValentinesLit,
      events: [GEvent.GOODS_UPDATE, GEvent.VALENTINES_INFO],
    },
  ],
});
