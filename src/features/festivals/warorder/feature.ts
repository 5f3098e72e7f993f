import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { checkAdvanceStatusByType, warFunny, warLevels, warPacks, warScores } from './activities.ts';
import { orders } from './orders.ts';
import './parts.ts';

export default defineFeature({
  activities: [warLevels, warPacks, warScores],
  funny: warFunny,
  frames: { [UIConst.ADVANCE]: () => import('./AdvanceFrame.ts') },
  rules: { checkAdvanceStatusByType },
  jumps: Object.fromEntries(
    Object.values(orders).map(({ way, screen }) => [way, () => void App.ui.open(screen)]),
  ),
});
