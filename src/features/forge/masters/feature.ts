/*
 * Registers the growths, red point rules, store tab and popup of casting, and loads each view only
 * when it is asked for.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { storeTabs } from '../core/storeTabs.ts';
import { allSouls, casting, luckyCastings, souls } from './casting.ts';
import { castingRules } from './rules.ts';

/**
 * The first row is the one that takes the plainest soul stone.
 */
const [luckyCasting] = luckyCastings;

export default defineFeature({
  growth: { casting, luckyCasting, souls, allSouls },
  rules: castingRules,
  tabs: {
    [UIConst.STORE]: [
      { ...storeTabs.casting, id: 'CastingSoulView', view: () => import('./CastingSoulView.ts') },
    ],
  },
  popups: { CastingSoulItemView: () => import('./CastingSoulItemView.ts') },
});
