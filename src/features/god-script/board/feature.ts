/*
 * Registers the script board as a feature: its manager, message proxy, red dot rules, openers,
 * guide lesson and a screen of three tabs. A way, the button on the tool bar or a due measure
 * leads to the screen `UIConst.GOD_SCRIPT`, whose frame and tab views are loaded on demand. Each
 * tab pairs a dot rule with the events after which that rule may answer differently, so a rule
 * that reads new state needs its event added here.
 */
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { GodScriptManager } from './GodScriptManager.ts';
import { GodScriptMsgProxy } from './GodScriptMsgProxy.ts';
import { NoviceActiveGod } from './lessons.ts';
import { boardRules, isManualDue, isScriptDue } from './rules.ts';
import { scriptWays } from './ways.ts';

declare module '#core/App' {
  interface Services {
    /**
     * `App.godScript` gets its type here and its value from `services` below, so both have to use
     * the same key.
     */
    godScript: GodScriptManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkManualRewardPoint(): boolean;
  }
}

export default defineFeature({
  services: { godScript: GodScriptManager },
  proxies: [GodScriptMsgProxy],
  rules: boardRules,
  ways: scriptWays,
  jumps: { [way.godScript]: () => SwitchHelps.openGodscript(1) },
  guides: { ID_AVTIVE_GOD: NoviceActiveGod },
  fulfilments: { [Measure.GOD_SCRIPT]: { screen: UIConst.GOD_SCRIPT, when: isScriptDue } },
  frames: { [UIConst.GOD_SCRIPT]: () => import('./GodScriptFrame.ts') },
  tabs: {
    [UIConst.GOD_SCRIPT]: [
      {
        id: 'RiverModView',
        label: 'script_board',
        sign: 'river',
        // The import sits in a function, so this module doesn't load the view before somebody asks
        // for it.
        view: () => import('./RiverModView.ts'),
        dot: { rule: () => RedPointUtils.checkRiverModRedPoint(), events: [GEvent.GOD_SCRIPT_RED_UPDATE] },
      },
      {
        id: 'GodScriptTaskView',
        label: 'script_tasks',
        sign: 'scroll-unfurled',
        view: () => import('./GodScriptTaskView.ts'),
        dot: { rule: isScriptDue, events: [GEvent.TASK_GOD_SCRIPT_UPDATE, GEvent.GOD_SCRIPT_UPDATE] },
      },
      {
        id: 'ManualView',
        label: 'script_manuals',
        sign: 'spell-book',
        view: () => import('./ManualView.ts'),
        dot: {
          rule: isManualDue,
          events: [GEvent.GOD_SCRIPT_MANUAL_UPDATE, GEvent.TASK_MANUAL_UPDATE],
        },
      },
    ],
  },
});
