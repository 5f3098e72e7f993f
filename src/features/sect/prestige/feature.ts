/*
 * Offers the prestige as a tab of the TURNPALL screen and as a popup by itself. The jump opens the
 * tab by the index taken from turnupTabs.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { way } from '#core/tasks/sample/ways';
import { turnupTabs } from '../../character/ladders/turnupTabs.ts';

export default defineFeature({
  tabs: {
    [UIConst.TURNPALL]: [
      { ...turnupTabs.prestige, id: 'PrestigeView', view: () => import('./PrestigeView.ts') },
    ],
  },
  jumps: { [way.prestige]: () => App.ui.openMain(UIConst.TURNPALL, turnupTabs.prestige.index) },
  popups: { PrestigePopui: () => import('./PrestigePopui.ts') },
});
