/*
 * Registers the red dot rules and adds DayTaskView as a tab of the TURNPALL screen, loaded by
 * dynamic import.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { turnupTabs } from '../ladders/turnupTabs.ts';
import { dutyRules } from './rules.ts';

export default defineFeature({
  rules: dutyRules,
  tabs: {
    [UIConst.TURNPALL]: [{ ...turnupTabs.evday, id: 'DayTaskView', view: () => import('./DayTaskView.ts') }],
  },
});
