/*
 * Registers the relic with the game: its manager, message proxy, activities, windows, maps, top
 * bar entries and red point rules. Windows and map observers are given as functions with a dynamic
 * import, so their code loads when first asked for, while `parts.ts` is imported for its side
 * effect of registering the parts. The two module declarations give types to what `services` and
 * `rules` supply at run time, so the names must agree on both sides.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import type { MapRow } from '#scene/maps';
import { higherRelic, higherRelicBonus, relic, relicBonus } from './activities.ts';
import {
  checkSouthChallengeBtnRed,
  checkSouthRelicHigherPoint,
  checkSouthRelicPoint,
  checkSouthrelicShopPoint,
  isShopDue,
} from './dots.ts';
import { RELIC_EVENTS } from './relics.ts';
import { HIGHER_MAP, RELIC_MAP, STAR } from './rules.ts';
import { SouthRelicManager } from './SouthRelicManager.ts';
import { SouthRelicMsgProxy } from './SouthRelicMsgProxy.ts';
import { relicShop } from './shop/activity.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    southRelic: SouthRelicManager;
  }
}

/**
 * Holds what both relic maps have in common. `observer` is left out of the type because each map
 * adds its own below.
 */
const map: Omit<MapRow, 'observer'> = {
  server: true,
  exitText: 'exit_try',
  bars: ['MainToolBar', 'BottomToolsBar'],
  dungeon: { list: 'team', revival: () => ({ waiting: 'pboss27' }) },
};

/**
 * All three entries take the same type and place, which works because their `show` conditions are
 * meant to exclude one another. The events cover what the dots and conditions read: the bosses,
 * the day's reward count and the goods held.
 */
const entry = {
  bar: 'top' as const,
  type: TopButtonType.SOUTH_RELIC,
  place: 750,
  events: [...RELIC_EVENTS, GEvent.REWARD_COUNT_UPDATE, GEvent.GOODS_UPDATE, GEvent.TOTAL_FIGHT_CHANGE],
};

/**
 * The `dot` strings of the entries name these rules, so the spelling has to match exactly,
 * including the small r in `checkSouthrelicShopPoint`.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSouthRelicHigherPoint(): boolean;
    checkSouthRelicPoint(): boolean;
    checkSouthChallengeBtnRed(): boolean;
    checkSouthrelicShopPoint(): boolean;
  }
}

const isAnyRelicOpen = () => SwitchHelps.openSouthRelic.isOpen() || SwitchHelps.openSouthRelicHigher.isOpen();

export default defineFeature({
  services: { southRelic: SouthRelicManager },
  proxies: [SouthRelicMsgProxy],
  activities: [relic, higherRelic, relicBonus, higherRelicBonus],
  frames: {
    [UIConst.SOUTH_RELIC]: () => import('./SouthRelicBossView.ts'),
    [UIConst.SOUTH_RELIC_HIGHER]: () => import('./SouthRelicHigherView.ts'),
  },
  popups: {
    SouthRelicShopView: () => import('./shop/SouthRelicShopView.ts'),
    SouthRelicDamageRankView: () => import('./SouthRelicDamageRankView.ts'),
    SouthRelicRwardPrePopUI: () => import('./SouthRelicRwardPrePopUI.ts'),
  },
  maps: {
    [RELIC_MAP]: { ...map, observer: () => import('./map/MapSouthRelicObiter.ts') },
    [HIGHER_MAP]: { ...map, observer: () => import('./map/MapSouthHigherObjiter.ts') },
  },
  // They never run on the same day.
  entries: [
    {
      ...entry,
      label: 'relic_entry',
      activity: relic,
      dot: 'checkSouthRelicPoint',
      open: () => SwitchHelps.openSouthRelic(),
      show: () => SwitchHelps.openSouthRelic.isOpen(),
    },
    {
      ...entry,
      label: 'relic_higher',
      activity: higherRelic,
      dot: 'checkSouthRelicHigherPoint',
      open: () => SwitchHelps.openSouthRelicHigher(),
      show: () => SwitchHelps.openSouthRelicHigher.isOpen(),
    },
    // On the days between them whoever has stars left still finds the shop.
    {
      ...entry,
      label: 'relic_shop',
      activity: relicShop,
      dot: 'checkSouthrelicShopPoint',
      open: () => void App.ui.popupByName(null, 'SouthRelicShopView'),
      // With neither relic open, 5 stars are enough to show the shop. With 0 stars it still shows
      // while a great reward waits to be claimed, and otherwise it disappears.
      show: () =>
        isFrameOpen(UIConst.SOUTH_RELIC) && !isAnyRelicOpen() && (heldCount(STAR) > 0 || isShopDue()),
    },
  ],
  rules: {
    checkSouthChallengeBtnRed,
    checkSouthRelicHigherPoint,
    checkSouthRelicPoint,
    checkSouthrelicShopPoint,
  },
});
