/*
 * Registers the chat manager as the `chat` service, typed on `App`, along with its message proxy.
 */
import { defineFeature } from '../contributions.ts';
import { ChatManager } from './ChatManager.ts';
import { ChatMsgProxy } from './ChatMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    chat: ChatManager;
  }
}

export default defineFeature({ services: { chat: ChatManager }, proxies: [ChatMsgProxy] });
