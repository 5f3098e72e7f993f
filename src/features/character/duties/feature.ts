import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { turnupTabs } from '../ladders/turnupTabs.ts';

export default defineFeature({
  tabs: {
    [UIConst.TURNPALL]: [{ ...turnupTabs.evday, id: 'DayTaskView', view: () => import('./DayTaskView.ts') }],
  },
});
