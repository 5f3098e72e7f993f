/*
 * Registers the titles with the rest of the program: the manager as a service, the message proxy,
 * the rules for red dots, a popup and a tab of PersonalFrame. The two views are imported only when
 * they are asked for, while the manager and its rules load with this module.
 */
import { defineFeature } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import type { AppellTemp } from '#core/tables/templates';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { AppellManager, isActivatable, isRaisable } from './AppellManager.ts';
import { AppellMsgProxy } from './AppellMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    appell: AppellManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAppellActive(title: AppellTemp): boolean;
    checkAppellUpgrade(title: AppellTemp): boolean;
  }
}

export default defineFeature({
  services: { appell: AppellManager },
  proxies: [AppellMsgProxy],
  rules: {
    checkAppellActive: isActivatable,
    checkAppellUpgrade: isRaisable,
    checkAppellRedPoint: (titles) =>
      Object.values(titles).some((title) => isActivatable(title) || isRaisable(title)),
  },
  popups: { AppellPreviewPopui: () => import('./AppellPreviewPopui.ts') },
  tabs: {
    PersonalFrame: [
      {
        id: 'AppellView',
        index: 4,
        label: 'titles_tab',
        view: () => import('./AppellView.ts'),
        dot: {
          // Without loaded templates the rule gets an empty object, some() finds nothing and the
          // dot stays off.
          rule: () => RedPointUtils.checkAppellRedPoint(TemplateManager.allTemplateData?.appelltemp ?? {}),
          events: [GEvent.GOODS_UPDATE, GEvent.APPELL_INFO_UPDATE],
        },
      },
    ],
  },
});
