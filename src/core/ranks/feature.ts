/*
 * Puts the store of rankings at `App.rank` and registers the proxy that fills it.
 */
import { defineFeature } from '../contributions.ts';
import { RankManager } from './RankManager.ts';
import { RankMsgProxy } from './RankMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    rank: RankManager;
  }
}

export default defineFeature({ services: { rank: RankManager }, proxies: [RankMsgProxy] });
