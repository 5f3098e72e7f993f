/*
 * Plugs the map into the game: its two services, the proxy for map messages, the teleport as a
 * timed action and the handler of the back button.
 */
import { defineFeature } from '#core/contributions';
import { backButton } from '#engine';
import { ActionConst } from './ActionConst.ts';
import { ActionTeleport } from './ActionTeleport.ts';
import { AvatarLayer } from './AvatarLayer.ts';
import { BattleAction } from './BattleAction.ts';
import type { PlayerHandler as PlayerFighter } from './fighters/PlayerHandler.ts';
import { goBack } from './goBack.ts';
import { MapMsgProxy } from './MapMsgProxy.ts';
import { SceneManager } from './SceneManager.ts';

/**
 * Merging gives the core's `PlayerHandler` the fighter's members, for types only.
 */
declare module '#core/player/PlayerManager' {
  interface PlayerHandler extends PlayerFighter {}
}

/**
 * These names must match the keys of `services` below, which create the real entries.
 */
declare module '#core/App' {
  interface Services {
    scene: SceneManager;
    avatarLayer: AvatarLayer;
  }
}

export default defineFeature({
  services: { scene: SceneManager, avatarLayer: AvatarLayer },
  proxies: [MapMsgProxy],
  setup() {
    BattleAction.instance.addAction(ActionConst.ACTION_TELEPORT, ActionTeleport);
    backButton.listen(goBack);
  },
});
