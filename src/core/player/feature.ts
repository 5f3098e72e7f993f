/*
 * Registers the player manager, its record and its message proxy; the record is taken from the
 * manager's instance, so both services share one state.
 */
import { defineFeature } from '../contributions.ts';
import { PlayerManager } from './PlayerManager.ts';
import { PlayerMsgProxy } from './PlayerMsgProxy.ts';
import type { PlayerVO } from './PlayerVO.ts';

declare module '#core/App' {
  interface Services {
    player: PlayerManager;
    /** The record of the player manager. */
    playerVo: PlayerVO;
  }
}

export default defineFeature({
  services: { player: PlayerManager, playerVo: () => PlayerManager.instance.playerVo },
  proxies: [PlayerMsgProxy],
});
