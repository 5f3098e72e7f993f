/*
 * Registers the wheel with the game: its service, its messages, two activities, two windows that
 * are loaded when they are needed, and two buttons in the top bar. Both buttons open the same
 * window and differ in the kind they pass on, which picks the activity and the icon.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import type { Entry } from '#hud/base/entries';
import { findSuperTurnFunny, hasVideo, skyWheel, videoWheel } from './activities.ts';
import { SuperTurnManager } from './SuperTurnManager.ts';
import { SuperTurnMsgProxy } from './SuperTurnMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    superTurn: SuperTurnManager;
  }
}

const entry = (kind: 0 | 1): Entry => ({
  bar: 'top',
  type: TopButtonType.SUPER_TURN,
  place: 500,
  label: 'skywheel_entry',
  icon: kind ? 'super_turn2' : 'super_turn',
  // Just one of the two buttons passes this test for a given player.
  show: () => hasVideo() === !!kind,
  open: () => App.ui.openMain(UIConst.SUPER_TURN, kind),
  activity: kind ? videoWheel : skyWheel,
  events: [GEvent.SUPER_TURN_UPDATE],
});

export default defineFeature({
  services: { superTurn: SuperTurnManager },
  proxies: [SuperTurnMsgProxy],
  activities: [skyWheel, videoWheel],
  funny: () => ({ findSuperTurnFunny }),
  frames: { [UIConst.SUPER_TURN]: () => import('./SuperTurnFrame.ts') },
  popups: { SuperturnRecordView: () => import('./SuperturnRecordView.ts') },
  entries: [entry(0), entry(1)],
});
