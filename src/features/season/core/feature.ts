/*
 * Joins the season to the rest of the game: its service, activities, records, dot rules and jumps.
 * The `declare module` blocks only add types, so each must agree with what is registered below.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { activities } from './activities.ts';
import { seasonRules } from './dots.ts';
import { seasonRecords } from './records.ts';
import { SeasonManager } from './SeasonManager.ts';
import { SeasonTab, Way } from './tabs.ts';

declare module '#core/App' {
  interface Services {
    season: SeasonManager;
  }
}

/**
 * An interface can't extend a `typeof` expression directly, so the type gets a name first.
 */
type Records = typeof seasonRecords;

declare module '#activities/FunnyManager' {
  interface FunnyRecords extends Records {}
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSeasonBossRedpoint(): boolean;
  }
}

export default defineFeature({
  services: { season: SeasonManager },
  activities,
  funny: () => seasonRecords,
  rules: seasonRules,
  jumps: {
    // The keys are the numbers that quests carry as `skipType`.
    [Way.SEALS]: () => App.ui.open('SeasonSignFrame'),
    [Way.COPY]: () => App.ui.lead(UIConst.SEASON_BOSS, SeasonTab.COPY),
    [Way.BOSS]: () => App.ui.lead(UIConst.SEASON_BOSS, SeasonTab.BOSS),
  },
});
