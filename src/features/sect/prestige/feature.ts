import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { turnupTabs } from '../../character/ladders/turnupTabs.ts';

export default defineFeature({
  tabs: {
    [UIConst.TURNPALL]: [
      { ...turnupTabs.prestige, id: 'PrestigeView', view: () => import('./PrestigeView.ts') },
    ],
  },
  popups: { PrestigePopui: () => import('./PrestigePopui.ts') },
});
