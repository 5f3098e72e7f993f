/*
 * Registers the red bags with the program: a service, a proxy, three popups and the tabs of the
 * list. Frames and views are given as functions with a dynamic import, so their code is loaded
 * only when one is called for.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { FlyRedBagManager } from './flying/FlyRedBagManager.ts';
import { MarryRedBagMsgProxy } from './flying/MarryRedBagMsgProxy.ts';
import './parts.ts';

/**
 * Types App.FlyRedBag for the compiler; the object itself comes from `services` below, under the
 * same name.
 */
declare module '#core/App' {
  interface Services {
    FlyRedBag: FlyRedBagManager;
  }
}

export default defineFeature({
  services: { FlyRedBag: FlyRedBagManager },
  proxies: [MarryRedBagMsgProxy],
  popups: {
    RedBagListFrame: () => import('./RedBagListFrame.ts'),
    OpenRedBagFrame: () => import('./OpenRedBagFrame.ts'),
    SendRedBagFrame: () => import('./SendRedBagFrame.ts'),
  },
  tabs: {
    RedBagListFrame: [
      {
        id: 'RedBagsView',
        label: 'bags_chat',
        view: () => import('./RedBagsView.ts'),
        dot: {
          // The rule is a plain yes or no; the events beside it name the changes it depends on.
          rule: () => !!App.chat.redbagInfo.closedBag,
          events: [GEvent.RED_BAG_UPDATE, GEvent.RED_BAG_NUM_UPDATE, GEvent.RED_BAG_COUNT_UPDATE],
        },
      },
      {
        id: 'FlyRedBagsView',
        label: 'bags_air',
        view: () => import('./flying/FlyRedBagsView.ts'),
        dot: {
          // One bag that isn't caught yet is enough for a dot.
          rule: () => App.FlyRedBag.bags.some(({ get }) => !get),
          events: [GEvent.FLY_RED_BAG],
        },
      },
      { id: 'RedBagLuckView', label: 'bags_luck', view: () => import('./RedBagLuckView.ts') },
    ],
  },
});
